import type { ElementTable } from '../../core/tilex/layout_types.ts'

/** The parts that most screens have. Each screen gives the header its own icon, title and background. */
export const pageElements = {
  pageHeader: {
    renderer: 'ContentTitle',
    data: {
      icon: 'mapGuideIcon',
      title: '::header_map_guide',
      background: 'header_page_treadex',
      bottomdivider: 'scanlight',
      fontEm: 2.4,
    },
  },
  pageTitle: { renderer: 'Text', data: { text: '', fontEm: 3.2, styleClass: 'font1 color2' } },
  pageSpacer: { renderer: 'Text', styleClass: 'spacer' },
  pageRedline: { renderer: 'Text', data: { text: '', bottomdivider: 'scanlight' } },
  pageDottedGreyLine: { renderer: 'SimpleComposite', data: { compositeId: 'greyDashLine' } },
  pageDottedLine: { renderer: 'SimpleComposite', data: { compositeId: 'dottedLine' } },
  pageGreySolid: { renderer: 'SimpleComposite', data: { compositeId: 'gradientLine' } },
  pageBackButton: {
    renderer: 'SimpleComposite',
    touchHandler: 'BackButton',
    data: { compositeId: 'appBackButton' },
  },
} satisfies ElementTable
