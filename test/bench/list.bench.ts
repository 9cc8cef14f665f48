/*
 * Measures what long lists of tiles cost to build and redraw, and what pages leave behind after
 * many transitions. Both parts open a fresh test app from the same layout table and swap layouts
 * in its 'maincontent' container. `measureList` sets each build against writing the finished
 * markup straight into the same element, which leaves only the browser's own share.
 * `measureLeftovers` empties the container and counts what is still there, early and late in a
 * long run, so that only growth shows.
 */
import { DataResolver, TileRenderer, TouchHandler } from '../../src/core/elementBase.ts'
import { onEvent } from '../../src/core/groups.ts'
import type { Tile } from '../../src/core/tilex/index.ts'
import type { LayoutElement, LayoutTable } from '../../src/core/tilex/layout_types.ts'
import { pause } from '../support/pause.ts'
import { column, createTestApp } from '../support/testApp.ts'
import { type Measurement, median, timeLayout } from './measurement.ts'

const ROWS = 300
const ROUNDS = 40
const TRANSITIONS = 200
/**
 * Used twice: as the rounds that `measureList` runs without recording, and as the number of
 * transitions after which `measureLeftovers` takes its first count.
 */
const WARM_UP = 20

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

/**
 * Serves the `vehicles` layout, whose `copyDataToContent` names the same 'rows' key and passes it
 * on as 'listdata'. `data` is declared further down, which works because it is read only when
 * `Resolve` runs, after the module has loaded.
 */
class Rows_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue('rows', data.slice(0, 20))
    callback()
  }
}

const data = Array.from({ length: ROWS }, (_, index) => ({
  name: `Vehicle ${index}`,
  type: 'Heavy tank',
  battles: index * 37,
  wins: index * 19,
  rating: index / 7,
}))
const row: LayoutElement = { renderer: 'Row', touchHandler: 'Row' }
const rows = data.map((data) => ({ ...row, data }))

/**
 * `contentHeights` and `givenHeights` hold the same 300 elements and differ only in the row
 * height, so their results can be compared. `vehicles` and `profile` are the two pages that
 * `measureLeftovers` alternates between; together they bring in a resolver, a nested list, a
 * background and a tile that listens for context changes, each of which could leave something
 * behind.
 */
const layouts = {
  app: {
    default: {
      layout: { numColumns: 1, layoutList: [[1, '*']], pinBottom: true },
      elements: [{ id: 'maincontent', content: 'empty', allowscroll: true }],
    },
  },
  empty: { default: { layout: { numColumns: 1, layoutList: [] }, elements: [] } },
  contentHeights: { default: { layout: { numColumns: 1, layoutList: [[1, '#']] }, elements: rows } },
  givenHeights: { default: { layout: { numColumns: 1, layoutList: [[1, 0.15]] }, elements: rows } },

  profile: {
    default: {
      layout: {
        numColumns: 2,
        layoutList: [
          [2, 1],
          [1, 0.5],
        ],
        padding: 4,
      },
      background: { styleClass: 'night' },
      elements: [
        { ...row, id: 'header', data: { name: 'listens', listenForContextChange: true } },
        { ...row, id: 'stats', data: { name: 'stats' } },
      ],
    },
  },
  vehicles: column('#', {
    id: 'list',
    dataResolver: 'Rows',
    content: { targetLayout: 'rows', copyDataToContent: { rows: 'listdata' } },
  }),
  rows: column('#', { content: { list: true, dataPropertyName: '', targetLayout: 'row' }, allowscroll: true }),
  row: column('#', row),
} satisfies LayoutTable

const open = () =>
  createTestApp({
    layouts,
    renderers: { Row_Renderer },
    touchHandlers: { Row_TouchHandler },
    resolvers: { Rows_Resolver },
  })

/** Only a browser that was started for it lets a page do this; without it the heap says nothing. */
const collectGarbage = (globalThis as { gc?: () => void }).gc
/**
 * `performance.memory` is not a standard property; Chromium has it, and TypeScript's types don't,
 * hence the cast. `turn` reads it even where `collectGarbage` is undefined.
 */
const heapSize = () => (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize

/** Both times of a round were taken under the same load of the machine. */
const medianRatio = (values: readonly number[], others: readonly number[]) =>
  median(values.map((value, round) => value / (others[round] ?? value)))

/** A list of rows, each a tile of its own, beside the same elements from ready markup. */
async function measureList(layoutName: 'contentHeights' | 'givenHeights', name: string): Promise<Measurement[]> {
  const controller = open()
  const element = controller.GetContainer('maincontent')?.element as HTMLElement
  const time = (work: () => void) => timeLayout(element, work)
  const clear = () => {
    controller.transition('maincontent', 'empty')
    // Reading the height forces the layout of the emptied page now. Otherwise that work would fall
    // into the next timing.
    void element.scrollHeight
  }

  const built: number[] = []
  const redrawn: number[] = []
  const written: number[] = []
  const build = () => controller.transition('maincontent', layoutName)
  // The browser compiles the engine on the way.
  for (let round = 0; round < WARM_UP; round++) {
    clear()
    time(build)
    await pause(5)
  }
  for (let round = 0; round < ROUNDS; round++) {
    clear()
    built.push(time(build))
    // Taken before the context update, so that it is the markup of the first build.
    const markup = element.innerHTML
    // The new round number gives the context a changed value. No row in these two layouts sets
    // `listenForContextChange`, and the limit below allows a tenth of the build time: 2 ms after a
    // build of 20 ms.
    redrawn.push(time(() => controller.UpdateContext({ round }, true)))
    // The markup has to go into an emptied element, as the build did, or the time would include
    // removing the old rows.
    clear()
    written.push(
      time(() => {
        element.innerHTML = markup
      }),
    )
    await pause(5)
  }
  const what = `list of ${ROWS} rows, ${name}`
  return [
    { name: what, value: median(built), unit: 'ms' },
    { name: `${what}, to ready markup`, value: medianRatio(built, written), unit: 'x', limit: 1.4 },
    { name: `${what}, drawn again, to its first build`, value: medianRatio(redrawn, built), unit: 'x', limit: 0.1 },
  ]
}

/** What pages leave behind once they are gone. */
async function measureLeftovers(): Promise<Measurement[]> {
  const controller = open()
  const listeners = (channel: string, event: string) => {
    // Subscribing is the way to the dispatcher, so the probe counts itself: with three listeners
    // it finds four and returns three. The count has to be read before `off`.
    const handle = onEvent(channel, event, () => {})
    const count = handle.dispatcher?.getListeners(event).length ?? 0
    handle.off()
    return count - 1
  }
  const turn = async (from: number, to: number) => {
    for (let count = from; count < to; count++) {
      // Even counts open `vehicles` and odd ones `profile`. Every fifth transition passes true as
      // the last argument, and as 5 is odd this falls on both pages in turn.
      controller.transition('maincontent', count % 2 ? 'profile' : 'vehicles', { count }, count % 5 === 0)
      if (count % 10 === 0) await pause(5)
    }
    // History and page are cleared before anything is counted, so pages that are still in use
    // don't pass for leftovers.
    controller.clearNavHistory()
    controller.transition('maincontent', 'empty')
    // Until the last pages have faded in.
    await pause(400)
    collectGarbage?.()
    // The cast goes round the controller's type, so the compiler won't notice here if either field
    // is renamed.
    const { elementMap, listeningTiles } = controller as unknown as {
      elementMap: object
      listeningTiles: { size: number }
    }
    const counts: Record<string, number> = {
      'entries of the element map': Object.keys(elementMap).length,
      'listening tiles': listeningTiles.size,
      'listeners on channels': listeners('global', 'resize') + listeners('scroll', 'scroll'),
      'page elements': document.getElementsByTagName('*').length,
    }
    return { counts, heap: heapSize() }
  }
  // The browser goes on compiling for a while, and keeps what it has made.
  await turn(0, 2 * TRANSITIONS)
  // This run makes 20 transitions and the next one 180 more, to 200 in all. Both end on the
  // emptied page, so a count that rises between them has grown with the transitions.
  const before = await turn(0, WARM_UP)
  const after = await turn(WARM_UP, TRANSITIONS)
  const growth = Object.entries(after.counts).map(([what, count]) => ({
    name: `${what} after ${TRANSITIONS} transitions, beyond those after ${WARM_UP}`,
    value: count - (before.counts[what] ?? 0),
    limit: 0,
  }))
  // Without a forced collection the heap would still hold garbage, so only the counts are
  // returned. With one, a heap of 20 MB may grow to 21 MB.
  if (!collectGarbage) return growth
  const name = `heap after ${TRANSITIONS} transitions, to that after ${WARM_UP}`
  return [...growth, { name, value: after.heap / before.heap, unit: 'x', limit: 1.05 }]
}

export async function bench(): Promise<Measurement[]> {
  return [
    ...(await measureList('contentHeights', 'high as their content')),
    ...(await measureList('givenHeights', 'of given height')),
    ...(await measureLeftovers()),
  ]
}
