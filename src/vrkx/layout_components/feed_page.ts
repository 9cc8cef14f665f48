import type { LayoutConfig, LayoutDefinition, TileData } from '../../core/tilex/layout_types.ts'

interface Feed {
  header: { icon: string; title: string; background: string }
  feed: string
  /** Output addresses of an entry to the fields of the feed's item. */
  mapping: Record<string, string>
  listItemTouchHandler: string
  noDataText: string
}

/** A page with the entries of a feed below its title. */
export const feedPage = (
  { header, feed, mapping, ...answers }: Feed,
  list: TileData,
  grid?: Partial<LayoutConfig>,
): LayoutDefinition => ({
  layout: {
    numColumns: 4,
    borderSize: 1,
    layoutList: [
      [4, 1],
      [4, '#'],
    ],
    ...grid,
  },
  loadingLayout: 'genericLoadingScreen',
  elements: [
    { elementDef: 'pageHeader', data: header },
    {
      renderer: 'MultiColumnTileList',
      dataResolver: { resolver: 'RSSFeed', feed, saveToRef: 'listdata', mapping },
      data: { listItemGutter: 4, listItemRenderer: 'SimpleComposite', ...answers, ...list },
    },
  ],
})
