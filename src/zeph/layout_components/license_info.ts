import { introduction, type Notice, notices } from '../../common/open_source_notices.ts'
import type { LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { seaPage } from './app.ts'
import { subscreenTitle } from './title.ts'

/** A tap anywhere on a notice opens the terms that it names. */
function noticeTile({ name, rights, terms, link }: Notice): LayoutElement {
  const title = name ? `<div class="legalHeader">${name}</div>` : ''
  const owner = rights ? `<p>${rights}</p>` : ''
  const words = link ? ` <legalLink>${link.words}</legalLink>` : ''
  const tile = {
    renderer: 'HtmlTemplate',
    data: { html: `${title}<div class="legalBody">${owner}<p>${terms}${words}</p></div>` },
  }
  if (!link) return tile
  return {
    ...tile,
    touchHandler: 'ExternalLink',
    dataResolver: { resolver: 'Config', value: link.setting, saveToRef: 'link' },
  }
}

/** What the app's makers owe to others. */
export const layoutdefs = {
  licenseContainer_Sub: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        borderSize: 0,
        layoutList: [
          [1, 0],
          [1, 0.3],
          [1, '#'],
          [1, 0.2],
          [1, '#'],
        ],
      },
      ...seaPage,
      elements: [
        subscreenTitle('::header_legal_information'),
        'pageSpacer',
        noticeTile({ terms: introduction }),
        'pageSpacer',
        ...notices.map(noticeTile),
      ],
    },
  },
} satisfies LayoutTable
