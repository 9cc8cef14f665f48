import { Tile } from '../../src/core/tilex/index.ts'
import { createTestApp } from '../support/testApp.ts'
import { type Measurement, median } from './measurement.ts'

const SHIPS = 400
const ROUNDS = 200
/** ms */
const FRAME = 1000 / 60

const nations = ['japan', 'usa', 'ussr', 'germany', 'uk', 'poland', 'panasia']
const types = ['Destroyer', 'Cruiser', 'Battleship', 'AirCarrier']
const tiers = Array.from({ length: 10 }, (_, index) => index + 1)

const ships = Array.from({ length: SHIPS }, (_, index) => ({
  ship_id: 4_000_000_000 + index,
  name: `Ship ${(index * 97) % SHIPS}`,
  tier: tiers[(index * 7) % tiers.length],
  nation: nations[index % nations.length],
  type: types[index % types.length],
  image: `ships/${index}.png`,
}))

/** A filter selection in which everything is chosen, so that no ship saves the later steps any work. */
const selection = (ids: readonly (string | number)[]) => ({
  ...Object.fromEntries(ids.map((id) => [id, true])),
  __count: ids.length,
})
const filter = (selected: string, field: string) => `!${selected} || !${selected}.__count || ${selected}[item.${field}]`

/** As the list of ships uses it: three filters, the text of the search box, four criteria, and a row for each ship. */
const listFilter = {
  resolver: 'List_Filter',
  listDataRef: 'data.ships',
  filters: [filter('nationsSelected', 'nation'), filter('tiersSelected', 'tier'), filter('typesSelected', 'type')],
  searchFilterRef: 'shipSearch',
  sort: [{ field: 'tier' }, { field: 'nation', fixed: nations }, { field: 'type', fixed: types }, { field: 'name' }],
  limit: SHIPS,
  saveToRef: {
    members: {
      'components.name.text': 'name',
      'components.tier.value': 'tier',
      'components.image.image': 'image',
      'targetContext.shipId': 'ship_id',
    },
  },
}

/** What a key press in the search box above a long list costs, up to the drawing of the list. */
export async function bench(): Promise<Measurement[]> {
  const { context } = createTestApp()
  context['nationsSelected'] = selection(nations)
  context['tiersSelected'] = selection(tiers)
  context['typesSelected'] = selection(types)
  const press = (typed: string) => {
    context['shipSearch'] = typed
    const tile = new Tile('list')
    tile.SetData({ ships })
    tile.SetDataResolver(listFilter)
    const start = performance.now()
    tile.Resolve()
    const time = performance.now() - start
    if ((tile.data['members'] as unknown[]).length !== SHIPS) throw new Error('Ships are missing.')
    return time
  }
  const times = Array.from({ length: ROUNDS }, (_, round) => press(round % 2 ? '🔍 sh' : '🔍 shi'))
  return [{ name: `a key press over a list of ${SHIPS}`, value: median(times), unit: 'ms', limit: FRAME }]
}
