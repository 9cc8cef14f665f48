import type { HeightCode, LayoutElement, LayoutGroup, LayoutTable } from '../../core/tilex/layout_types.ts'

const searchHint = '{{locstr.::label_search_hint}}'
const poweredBy = '{{locstr.::label_powered_by_playstation}}'

/** As small as a text can be. */
const note = (html: string): LayoutElement => ({
  renderer: 'HtmlTemplate',
  data: { html: `<div>${html}</div>`, styleClass: 'font2 color3 center', fontEm: 0.1 },
})

const notes = (...rows: [HeightCode, string | LayoutElement][]): LayoutGroup => ({
  default: {
    layout: { numColumns: 4, borderSize: 0, tileAspectRatio: 1, layoutList: rows.map(([height]) => [4, height]) },
    childStyleClass: '',
    elements: rows.map(([, element]) => element),
  },
})

/** The clans, and what their screens share with those of the friends. */
export const layoutdefs = {
  // What the login's platform wants said above lists of players and below the boxes that search for them
  providerSpacer: notes([0.1, 'pageSpacer']),
  providerPs4: notes([0.1, 'pageSpacer'], ['#', note(poweredBy)]),
  providerSearchHint: notes(['#', note(searchHint)]),
  providerSearchHintPs4: notes(['#', note(`${searchHint}<br>${poweredBy}`)]),
} satisfies LayoutTable
