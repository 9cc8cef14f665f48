import { TileRenderer, TouchHandler } from '../../src/core/elementBase.ts'
import type { Tile } from '../../src/core/tilex/index.ts'
import type { LayoutDefinition, LayoutElement } from '../../src/core/tilex/layout_types.ts'
import { createTestApp } from '../support/testApp.ts'

interface Measurement {
  name: string
  value: number
  limit?: number
  unit?: string
}

const ROWS = 300
const ROUNDS = 25

/** One pixel. */
const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

class Row_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { name, type, battles, wins, rating } = tile.data
    tile.UpdateHTML(
      `<img src="${picture}" width="32" height="32"><b>${name}</b><i>${type}</i>` +
        `<span>${battles}</span><span>${wins}</span><span>${rating}</span>`,
    )
  }
}

class Row_TouchHandler extends TouchHandler {}

const rows = Array.from({ length: ROWS }, (_, index): LayoutElement => {
  const data = { name: `Vehicle ${index}`, type: 'Heavy tank', battles: index * 37, wins: index * 19, rating: index / 7 }
  return { renderer: 'Row', touchHandler: 'Row', data }
})

const list = (height: '#' | 0.15): LayoutDefinition => ({
  layout: { numColumns: 1, layoutList: [[1, height]] },
  elements: rows,
})

const layouts = {
  app: {
    default: {
      layout: { numColumns: 1, layoutList: [[1, '*']], pinBottom: true },
      elements: [{ id: 'maincontent', content: 'empty', allowscroll: true }],
    },
  },
  empty: { default: { layout: { numColumns: 1, layoutList: [] }, elements: [] } },
  list: { default: list('#') },
  fixedList: { default: list(0.15) },
} as const

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0

export async function bench(): Promise<Measurement[]> {
  const controller = createTestApp({ layouts, renderers: { Row_Renderer }, touchHandlers: { Row_TouchHandler } })
  const element = controller.GetContainer('maincontent')?.element
  if (!element) throw new Error('There is no content area.')

  /** Milliseconds until the page has laid itself out. */
  const time = (work: () => void) => {
    const start = performance.now()
    work()
    void element.offsetHeight
    void element.scrollHeight
    return performance.now() - start
  }
  const results: Measurement[] = []
  for (const [layout, name] of Object.entries({ list: 'heights from the content', fixedList: 'given heights' })) {
    const times = { build: [] as number[], markup: [] as number[], again: [] as number[] }
    for (let round = 0; round < ROUNDS; round++) {
      controller.transition('maincontent', 'empty')
      void element.offsetHeight
      times.build.push(time(() => controller.transition('maincontent', layout)))
      const markup = element.innerHTML
      times.again.push(time(() => controller.UpdateContext({ round }, true)))
      controller.transition('maincontent', 'empty')
      void element.offsetHeight
      times.markup.push(time(() => { element.innerHTML = markup }))
      element.replaceChildren()
      await new Promise((resolve) => setTimeout(resolve, 5))
    }
    const [build, markup, again] = [median(times.build), median(times.markup), median(times.again)]
    results.push({ name: `list of ${ROWS} rows, ${name}: engine`, value: build, unit: 'ms' })
    results.push({ name: `list of ${ROWS} rows, ${name}: ready markup`, value: markup, unit: 'ms' })
    results.push({ name: `list of ${ROWS} rows, ${name}: engine to ready markup`, value: build / markup, limit: 2 })
    results.push({ name: `list of ${ROWS} rows, ${name}: drawn again, to first build`, value: again / build, limit: 1 })
  }
  return results
}
