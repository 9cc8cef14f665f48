import type { LayoutElement } from '../../core/tilex/layout_types.ts'

/** What the pages of friends and those that recruit for a clan share. */

/** What the login's network wants said near a list of players. */
export const providerHint = (xbox: string, psn: string): LayoutElement => ({
  id: 'psnHint',
  dataResolver: { pipeline: [{ resolver: 'Provider', saveToRef: 'context.providerType' }] },
  content: { contextItem: 'providerType', defaultLayout: xbox, targetLayout: { xbox, psn } },
})

/** @param contextItem the context key that keeps the text */
export const playerSearchBox = (contextItem: string): LayoutElement => ({
  renderer: 'TextBox',
  data: { textType: 'search', updateContext: contextItem, valueRef: contextItem, fontScale: 0.75, minLength: 3 },
})

/** For the data of the list below that box. */
export const foundPlayers = (searchContext: string) => ({
  numColumns: 1,
  listAspectRatio: 10,
  listItemGutter: 4,
  listItemRenderer: 'SimpleComposite',
  searchContext,
  noDataText: '::text_no_search_results',
  // Nobody has been looked for yet.
  noSearchTermText: ' ',
})
