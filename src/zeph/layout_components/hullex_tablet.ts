/*
 * Describes a screen split in three columns, where the ship list takes one and the area for the
 * chosen ship takes two, each scrolling on its own; an outer layout embeds the split, and the area
 * starts with a line of text asking for a choice.
 */
import type { LayoutConfig, LayoutTable } from '../../core/tilex/layout_types.ts'

/**
 * Spread before a layout's own keys, which lets hullex_main_sub replace the single column with
 * three and keep the rest.
 */
const grid = { numColumns: 1, tileAspectRatio: 4, borderSize: 0 } satisfies Partial<LayoutConfig>
const loadingLayout = 'genericLoadingScreen'

/** The encyclopedia in two panes. Nothing opens it yet: tablets show the same screens as phones. */
export const layoutdefs = {
  hullex_main_tablet: {
    default: {
      layout: { ...grid, layoutList: [[1, '*']] },
      background: { color: '#0D3F51' },
      loadingLayout,
      elements: [{ id: 'container_no_scroll', content: 'hullex_main_sub' }],
    },
  },
  hullex_main_sub: {
    default: {
      layout: {
        ...grid,
        numColumns: 3,
        layoutList: [
          [1, '#'],
          [2, '*'],
        ],
      },
      loadingLayout,
      elements: [
        { id: 'sidbar', allowscroll: true, content: 'encyclopediaShipList' },
        { id: 'main_area', allowscroll: true, content: 'hullex_Tablet_Select_Sub' },
      ],
    },
  },
  hullex_Tablet_Select_Sub: {
    default: {
      layout: { ...grid, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [
        {
          renderer: 'HtmlTemplate',
          layout: { marginBottom: 1 },
          data: { html: '<div>Select a Warship to view stats.</div>' },
        },
      ],
    },
  },
} satisfies LayoutTable
