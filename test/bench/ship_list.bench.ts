/*
 * Measures the encyclopedia's ship list as a full screen transition and sets it against drawing
 * the same rows without a screen. The list runs first in each round, because `drawRows` takes its
 * items from the data that the list has produced. Both are timed in the same container, which is
 * emptied in between. The ratio thus shows what tiles, resolver and layout add to the bare
 * drawings.
 */
import type { Composite } from '../../src/common/composite/composite.ts'
import { definitions, palette } from '../../src/common/composite/library.ts'
import { getComposite } from '../../src/common/composite_renderer.ts'
import { zeph } from '../../src/compositelayouts/zeph/index.ts'
import type { DataRecord } from '../../src/core/data.ts'
import { layoutdefs } from '../../src/zeph/layout_components/ship_list.ts'
import { pause } from '../support/pause.ts'
import { column, createTestApp } from '../support/testApp.ts'
import { type Measurement, median, timeLayout } from './measurement.ts'

const SHIPS = 300
const ROUNDS = 40

const nations = ['japan', 'usa', 'ussr', 'germany', 'uk', 'poland', 'france']
const types = ['Destroyer', 'Cruiser', 'Battleship', 'AirCarrier']

const list_data = Object.fromEntries(
  Array.from({ length: SHIPS }, (_, index) => {
    const ship_id = 4_000_000_000 + index
    // 97 and 300 share no factor, so the 300 names are all different but out of order: index 1
    // gives Ship 97 and index 4 gives Ship 88. The sorting therefore has work to do.
    const name = `Ship ${(index * 97) % SHIPS}`
    return [ship_id, { ship_id, name, tier: 1 + (index % 10), nation: nations[index % 7], type: types[index % 4] }]
  }),
)

/** The list as the screen has it, with ships at hand instead of the service's. */
const body = layoutdefs.encyclopediaList_mainBody_Sub.default.elements[0]!
/**
 * Taken by position: the first two steps of the pipeline are skipped, as `list_data` is given
 * directly. If the steps are reordered, this has to follow.
 */
const [, , filter] = body.dataResolver.pipeline
const listScreen = column('#', { ...body, id: 'list', data: { list_data }, dataResolver: filter })

/** The drawings of the rows alone, from the data that the list has made for them. */
function drawRows(page: HTMLElement, items: readonly DataRecord[]): Composite[] {
  const width = page.clientWidth
  const rows = items.map((item) => {
    const row = getComposite(String(item['compositeId']))
    page.append(row.createElement(width, null, item))
    row.create(width, null, item)
    row.requestAnimation()
    return row
  })
  // No transition takes place here, so the event is sent by hand. `dispatchEvent` runs its
  // listeners before it returns, so their work falls within the measured time.
  window.dispatchEvent(new Event('transitionEvent'))
  return rows
}

/** What the list of the encyclopedia costs beside the same drawings without a screen around them. */
export async function bench(): Promise<Measurement[]> {
  const controller = createTestApp({
    layouts: {
      ...layoutdefs,
      app: column('*', { id: 'maincontent', content: 'empty', allowscroll: true }),
      empty: column('#', { renderer: 'Text' }),
      blankContent_Sub: column(0, { renderer: 'Text' }),
      listScreen,
    },
  })
  // Colours and definitions have to be in place before the first round, since `drawRows` gets its
  // composites by id alone.
  palette.loadStyles(zeph.palette)
  for (const composite of zeph.composites) definitions.set(composite.name, composite)
  const page = controller.GetContainer('maincontent')?.element as HTMLElement
  const time = (work: () => void) => timeLayout(page, work)
  const clear = async () => {
    controller.transition('maincontent', 'empty')
    await pause(5)
  }

  const measure = async (shipSearch: string) => {
    const times: number[] = []
    const ratios: number[] = []
    for (let round = 0; round < ROUNDS; round++) {
      const built = time(() => controller.transition('maincontent', 'listScreen', { shipSearch }, false, true))
      const items = controller.GetContainer('list')?.data['members'] as DataRecord[]
      const rowCount = page.querySelectorAll('[id*=_listitem_]').length
      // A list that came out empty or incomplete would look fast, so each round checks that there
      // is one element for every member.
      if (!rowCount || rowCount !== items.length) throw new Error(`The list has ${rowCount} rows.`)
      await clear()
      let rows: Composite[] = []
      const drawn = time(() => {
        rows = drawRows(page, items)
      })
      // Destroyed outside the timed function, so that the clean-up doesn't count as drawing.
      for (const row of rows) row.destroy()
      await clear()
      times.push(built)
      // Both times come from the same round, so a busy machine slows both: 30 ms against 20 ms
      // gives 1.5, within the limit of 2.
      ratios.push(built / drawn)
    }
    return { time: median(times), ratio: median(ratios) }
  }
  const all = await measure('')
  // 111 of the names begin with Ship 1: 1, 10 to 19 and 100 to 199. The ratio stays comparable,
  // because `drawRows` draws only the rows that the narrowed list has kept.
  const narrowed = await measure('ship 1')
  return [
    { name: `list of ${SHIPS} ships`, value: all.time, unit: 'ms' },
    { name: `list of ${SHIPS} ships, to the drawings alone`, value: all.ratio, unit: 'x', limit: 2 },
    { name: 'the same narrowed by a letter, to the drawings alone', value: narrowed.ratio, unit: 'x', limit: 2 },
  ]
}
