import type { LayoutElement, LayoutGroup, SizeEntry } from '../../../src/core/tilex/layout_types.ts'

/** A size in four columns, and rows of 90 px on phones; then what stands there. */
type Entry = readonly [size: SizeEntry, element: LayoutElement]

export function page(...entries: Entry[]): LayoutGroup {
  const elements = entries.map(([, element]) => element)
  const layout = { numColumns: 4, layoutList: entries.map(([size]) => size), gutterPct: 1.5, sideGutters: true }
  return {
    default: { layout: { ...layout, tileAspectRatio: 1 }, elements },
    tablet_noNav: { layout: { ...layout, tileAspectRatio: 2 }, elements },
  }
}

/** What is special about the widgets below. */
export const note = (text: string): Entry => [
  [4, 0.3],
  { renderer: 'Text', data: { text, textAlign: 'left', verticalAlign: 'bottom', styleClass: 'font2 color4' } },
]
