/*
 * Checks the resolvers that read ships, modules, upgrades and skills from the encyclopedia. A test
 * sets the answers for the methods it needs, runs a resolver by its name and compares the data
 * that comes back. The app is started anew before each test, so a test has to give its own
 * answers.
 */
import { beforeEach, expect, test } from 'vitest'
import { runResolver, startNavalApp } from '../../../test/support/naval_app.ts'
import type { DataRecord } from '../../core/data.ts'
import type { ModuleGroup } from './module_list.ts'

let navalApp: Awaited<ReturnType<typeof startNavalApp>>

beforeEach(async () => {
  navalApp = await startNavalApp()
})

const icon = (name: string) => `downloaded/assets/zeph/icons/${name}.png`

// Ship 7 is an ordinary cruiser and ship 8 a premium one, so they get different type icons. The
// answer for 9 is null, and the resulting map has no entry for it.
test('the ships with the pictures of lists, without those that the service doesn’t know', async () => {
  const ship = { ship_id: 7, name: 'Otter', type: 'Cruiser', nation: 'poland', images: { small: 'http://host/7.png' } }
  await navalApp.answerWith('encyclopedia/ships', {
    7: ship,
    8: { ...ship, ship_id: 8, is_premium: true, nation: 'atlantis' },
    9: null,
  })
  const { saveTo } = await runResolver({ resolver: 'Ship_List', ship_id: [7, 8, 9] })
  const pictures = { type_icon: icon('icon_cruiser01'), ship_image: 'http://host/7.png' }
  const poland = { nation_icon: 'filter_pl', nation_flag: 'bg/bg_flag_pol' }
  expect(saveTo).toEqual({
    7: { ...ship, ...pictures, ...poland },
    8: expect.objectContaining({ type_icon: icon('icon_prem_cruiser'), nation: 'atlantis' }),
  })
  // The objectContaining above passes over additional properties, so the missing icon of an
  // unknown nation needs a check of its own.
  expect((saveTo as DataRecord)[8]).not.toHaveProperty('nation_icon')
})

// The successors are the keys of next_ships, compared as numbers: as text, '20' would come before
// '3'. Without successors the list is null, not empty, while the count is 0. The current id is
// text because it is read from a key of the answer.
test.each([
  [
    { 20: 500, 3: 90 },
    { nextShips: ['3', '20'], nextCount: 2, currId: '7' },
  ],
  [null, { nextShips: null, nextCount: 0, currId: '7' }],
])('the ships behind one with the successors %j', async (next_ships, saveTo) => {
  await navalApp.answerWith('encyclopedia/ships', { 7: { ship_id: 7, next_ships } })
  expect(await runResolver({ resolver: 'Next_Ships', ship_id: 7 })).toEqual({ saveTo })
})

// Modules are visited by rising id. 1 puts 3 on level 1, 2 puts 4 on level 1, 3 then lifts 4 to
// level 2, and 4 lifts 3 to level 3. The link from 4 back to 1 adds a dependency, but 1 comes with
// the ship and stays on level 0. Each module is visited once, so the circle of 3 and 4 ends there.
test('a ship’s modules in the order of research, also when they lead to each other in a circle', async () => {
  const module = (is_default: boolean, ...next_modules: number[]) => ({ is_default, next_modules })
  const modules_tree = {
    1: module(true, 3),
    2: module(true, 4),
    3: module(false, 4),
    4: module(false, 3, 1),
    6: { is_default: true, next_modules: {} },
    none: null,
  }
  // Module 5 is in this answer but not in the ship's tree, so no group may contain it.
  await navalApp.answerWith('encyclopedia/ships', { 7: { ship_id: 7, modules_tree } })
  await navalApp.answerWith('encyclopedia/modules', {
    1: { module_id: 1, type: 'Hull', name: 'A' },
    2: { module_id: 2, type: 'Artillery', name: 'A' },
    3: { module_id: 3, type: 'Hull', name: 'B' },
    4: { module_id: 4, type: 'Artillery', name: 'B' },
    5: { module_id: 5, type: 'Engine', name: 'of another ship' },
    6: { module_id: 6, type: 'Engine', name: 'A' },
  })
  const data = await runResolver({ resolver: 'Module_List', ship_id: 7, formatAs: 'listoflists', saveToRef: 'groups' })
  const groups = data['groups'] as ModuleGroup[]
  const shown = groups.map(({ localizedModuleType, modules }) => [
    localizedModuleType,
    ...modules.map(({ name, dependencyLevel, dependsOn }) => [name, dependencyLevel, dependsOn.length]),
  ])
  expect(shown).toEqual([
    ['Engine', ['A', 0, 0]],
    ['Hull', ['A', 0, 1], ['B', 3, 2]],
    ['Main Battery', ['A', 0, 0], ['B', 2, 2]],
  ])
})

// The change is the distance from 1 in percent: 0.8 gives -20 and 1.05 gives +5. A rise needs its
// plus sign, no change has no sign, and 0.955, which is 4.5 percent less, is shown as -4%.
test.each([
  [0.8, '-20%'],
  [1.05, '+5%'],
  [1.1, '+10%'],
  [1.12, '+12%'],
  [0.55, '-45%'],
  [0.955, '-4%'],
  [1, '0%'],
])('an upgrade with the coefficient %d changes its value by %s', async (reload_time_coef, change) => {
  await navalApp.answerWith('encyclopedia/ships', { 7: { ship_id: 7, upgrades: [5] } })
  // Just the loading time may reach the description. The zero, the null and the coefficient for
  // backward power stand here to show that they add no line.
  const profile = {
    artillery: { reload_time_coef },
    anti_aircraft: { efficiency_coef: 0 },
    engine: { max_backward_power_coef: 0.5, repair_time_coef: null },
  }
  await navalApp.answerWith('encyclopedia/upgrades', {
    5: { upgrade_id: 5, name: 'Pulley', description: 'Loads', image: 'http://host/5.png', profile },
  })
  const description = `Loads:\n\n${change}  to main battery loading time.`
  const { saveTo } = await runResolver({ resolver: 'Upgrades', ship_id: 7 })
  expect(saveTo).toMatchObject([{ name: 'Pulley', icon: 'http://host/5.png', description }])
})

// An empty list and null mean different things here: the first ship has no upgrades, the second
// names two of which nothing usable is known. The listener collects what the API object reports as
// errors, and must have nothing at the end.
test('a ship without upgrades has an empty list, one whose upgrades nobody knows has none, and neither is an error', async () => {
  const errors: unknown[] = []
  navalApp.controller.getPapi()?.onEvent('error', ({ error }) => errors.push(error))
  await navalApp.answerWith('encyclopedia/ships', {
    7: { ship_id: 7, upgrades: [] },
    8: { ship_id: 8, upgrades: [5, 6] },
  })
  expect(await runResolver({ resolver: 'Upgrades', ship_id: 7 })).toEqual({ saveTo: [] })
  await navalApp.answerWith('encyclopedia/upgrades', { 5: { upgrade_id: 5, description: '' }, 6: null })
  expect(await runResolver({ resolver: 'Upgrades', ship_id: 8 })).toEqual({ saveTo: null })
  expect(errors).toEqual([])
})

// C comes first by id but last by tier. A and B share a tier and keep the order of their ids. The
// empty perk text of A leaves no gap, and C, without perks, gets an empty description.
test('skills from the cheapest on, with all that their perks say', async () => {
  await navalApp.answerWith('encyclopedia/crewskills', {
    1: { name: 'C', tier: 2, perks: [] },
    2: { name: 'A', tier: 1, perks: [{ description: 'More.' }, { description: '' }, { description: 'Faster.' }] },
    3: { name: 'B', tier: 1, perks: [{ description: 'Less.' }] },
  })
  expect((await runResolver({ resolver: 'Captain_Skills' }))['saveTo']).toMatchObject([
    { name: 'A', headerNumber: 1, description: 'More.\n\nFaster.' },
    { name: 'B', description: 'Less.' },
    { name: 'C', headerNumber: 2, description: '' },
  ])
})
