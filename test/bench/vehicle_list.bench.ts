/*
 * Measures a vehicle list in a test app with the real composites, renderers and image resolver.
 * Each round opens the list in class groups, regroups it into a single list, opens such a list
 * from the empty layout, and finally writes its markup directly. The vehicles travel through the
 * variable that the resolver reads, so a round has to fill it before it starts the transition or
 * update that shows them. Both drawing times are then set against the plain writing of markup.
 */
import { definitions, palette } from '../../src/common/composite/library.ts'
import { vrkx } from '../../src/compositelayouts/vrkx/index.ts'
import type { DataRecord } from '../../src/core/data.ts'
import { DataResolver } from '../../src/core/elementBase.ts'
import { VrkXImageResolver } from '../../src/vrkx/image_helper.ts'
import { tankListData } from '../../src/vrkx/layout_components/my_tanks.ts'
import * as playerRenderers from '../../src/vrkx/player_renderers.ts'
import * as treadexRenderers from '../../src/vrkx/treadex_renderers.ts'
import { pause } from '../support/pause.ts'
import { column, createTestApp } from '../support/testApp.ts'
import { type Measurement, median, timeLayout } from './measurement.ts'

const VEHICLES = 400
const ROUNDS = 40

const types = ['lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG']

/** One pixel. */
const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='

/** As the player's vehicles come out of their resolver. */
const vehicle = (index: number): DataRecord => ({
  id: index,
  name: `Vehicle ${index}`,
  winpct: 40 + (index % 20),
  battles: index * 7,
  components: {
    tankName: { text: `Vehicle ${index}` },
    tankBG: { image: picture },
    tankImage: { image: picture },
    tankIcon: { image: picture },
    tankTier: { value: 1 + (index % 10) },
    victoryValue: { value: 40 + (index % 20) },
    battleFoughtValue: { value: index * 7 },
    tankMastery: { image: picture },
  },
})

/** All in one group, or those of each class. */
function createGroups(sortTanksBy: string): DataRecord[] {
  const vehicles = Array.from({ length: VEHICLES }, (_, index) => vehicle(index))
  // Every sort order except 'Class' gives a single group that holds all the vehicles.
  if (sortTanksBy !== 'Class') return [{ id: sortTanksBy, sortby: sortTanksBy, tanks: vehicles }]
  // Vehicles are dealt out in turn: with five types, vehicle 7 falls into group 2, 'heavyTank',
  // and each group gets 80 of the 400.
  return types.map((type, group) => ({
    id: type,
    title: type,
    sortby: sortTanksBy,
    tanks: vehicles.filter((_, index) => index % types.length === group),
  }))
}

/**
 * Shared between the benchmark, which replaces it before each showing, and the resolver, which
 * hands it to the list.
 */
let groups: DataRecord[] = []

class Groups_Resolver extends DataResolver {
  /**
   * Answers at once, without a request, so that no waiting for data gets into the measured times.
   */
  override Resolve(callback: () => void): void {
    this.setDataValue('listdata', groups)
    callback()
  }
}

/** A player's vehicles: all of them in one list, or in groups that open. */
export async function bench(): Promise<Measurement[]> {
  // Composites and palette are registered before the app is created, so that its layouts can find
  // them from the first drawing on.
  for (const definition of vrkx.composites) definitions.set(definition.name, definition)
  palette.loadStyles(vrkx.palette)
  const controller = createTestApp({
    layouts: {
      app: column('*', { id: 'maincontent', content: 'empty', allowscroll: true }),
      empty: column('#', { renderer: 'Text' }),
      vehicles: column('#', {
        renderer: 'ContextualTileList',
        id: 'vehicles',
        dataResolver: 'Groups',
        data: { ...tankListData },
      }),
    },
    renderers: playerRenderers,
    touchHandlers: treadexRenderers,
    resolvers: { Groups_Resolver },
  })
  controller.imageResolver = new VrkXImageResolver()
  const page = controller.GetContainer('maincontent')?.element as HTMLElement
  const time = (work: () => void) => timeLayout(page, work)
  // The pause lets work that the transition left behind run out before the next measurement
  // begins.
  const clear = async () => {
    controller.transition('maincontent', 'empty')
    await pause(5)
  }

  // Fills the groups and returns the matching context in one step, so the two can't drift apart.
  const sort = (sortTanksBy: string) => {
    groups = createGroups(sortTanksBy)
    return { sortTanksBy }
  }

  const opened: number[] = []
  const regrouped: number[] = []
  const written: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    await clear()
    controller.transition('maincontent', 'vehicles', sort('Class'))
    // Building 400 records happens outside the timed function, here and for 'Battles' below;
    // otherwise it would count as drawing.
    const byName = sort('Name')
    regrouped.push(time(() => controller.UpdateContext(byName, true)))
    await clear()
    const byBattles = sort('Battles')
    opened.push(time(() => controller.transition('maincontent', 'vehicles', byBattles)))
    // The markup is that of the ungrouped list just opened. The regrouped list also ends as one
    // group of 400, so the same yardstick serves both ratios.
    const markup = page.innerHTML
    await clear()
    written.push(
      time(() => {
        page.innerHTML = markup
      }),
    )
  }
  // Divides round by round before taking the median, so a slow spell of the machine that hits a
  // whole round largely cancels out. Times of 30 and 20 against markup times of 15 and 10 both
  // give 2.
  const ratio = (times: number[]) => median(times.map((value, round) => value / written[round]!))
  const what = `list of ${VEHICLES} vehicles`
  return [
    { name: what, value: median(opened), unit: 'ms' },
    { name: `${what}, to ready markup`, value: ratio(opened), unit: 'x', limit: 2 },
    { name: `${what}, regrouped, to ready markup`, value: ratio(regrouped), unit: 'x', limit: 2 },
  ]
}
