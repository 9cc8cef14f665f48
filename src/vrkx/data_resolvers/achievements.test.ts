/*
 * Runs the two award resolvers against a bare controller whose web API answers from `catalogue`
 * and `counts`. A resolver is configured on a tile with an empty data record, and that record is
 * what the tests compare. The answers are SyncPromises, so what a resolver writes is there as soon
 * as Resolve returns. The last test puts its own counts in before it resolves.
 */
import { beforeEach, expect, test } from 'vitest'
import { app, type Controller } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import type { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import type { DataController, Tile } from '../../core/tilex/index.ts'
import { AllAchievements_Resolver, type AwardSection } from './all_achievements.ts'
import { PlayerAchievement_Resolver } from './player_achievement.ts'

/**
 * Lion stands before boar, so the expected order of sections can't come from the catalogue's own
 * order. Nothing describes the section `unheard of`, so newcomer lands in `action`.
 */
const catalogue = {
  /** Any service may have an entry that is none. */
  7: null,
  spotting: { category: 'ribbons', name: 'Spotting' },
  lion: { category: 'achievements', section: 'epic', name: 'Lion' },
  spgSpotting: { category: 'ribbons', name: 'Spotting from afar' },
  boar: { category: 'achievements', section: 'battle', name: 'Boar' },
  newcomer: { category: 'achievements', section: 'unheard of', name: 'Newcomer' },
}
const counts: DataRecord = {}

beforeEach(() => {
  const answer = (data: unknown) => ({ promise: () => SyncPromise.resolve(data) })
  const papi = {
    handleError: () => false,
    encyclopedia: { achievements: answer(catalogue) },
    account: { achievements: answer(counts) },
  }
  app.controller = { context: {}, getPapi: () => papi } as unknown as Controller
})

function resolve(resolver: DataResolver, definition: DataRecord): DataRecord {
  const data: DataRecord = {}
  resolver.configure(definition, { data } as Tile, app.controller, {} as DataController)
  resolver.Resolve(() => {})
  return data
}

const outline = (sections: unknown) =>
  (sections as AwardSection[]).map(({ name, medals }) => [name, ...medals.map(({ id }) => id)])

test('awards are grouped in the order of their sections, by the names that the game gives', () => {
  const sections = () => outline(resolve(new AllAchievements_Resolver(), { group: true })['achievements'])
  const ribbons = ['::button_label_battle_ribbons', 'spotting']
  const others = [['::label_special', 'newcomer'], ribbons]
  expect(sections()).toEqual([['::label_battle_hero', 'boar'], ['::label_epic_medals', 'lion'], ...others])

  // Given titles replace the built-in ones: `epic` moves from 2 to 0 and `battle` from 0 to 2.
  // Order 1 has no awards, and its hole must not show up as a section.
  app.controller.achievement_sections = { epic: { name: 'Legends', order: 0 }, battle: { name: 'Heroes', order: 2 } }
  expect(sections()).toEqual([['Legends', 'lion'], ['Heroes', 'boar'], ...others])
})

test('a screen can ask for ribbons alone, or for awards by name', () => {
  const data = resolve(new AllAchievements_Resolver(), { category: 'ribbons', group: true })
  expect([data['category'], outline(data['achievements'])]).toEqual([
    'ribbons',
    [['::button_label_battle_ribbons', 'spotting']],
  ])
  expect(resolve(new AllAchievements_Resolver(), { select: ['lion'], saveTo: 'badges' })).toEqual({
    category: 'achievements',
    badges: { lion: catalogue.lion },
  })
})

// Both kinds of spotting are added up: 3 and 2 make 5, and 4 from afar alone make 4. Without
// ribbons no `spotting` appears.
test.each([
  [
    { spotting: 3, spgSpotting: 2 },
    { boar: 1, spotting: 5 },
  ],
  [{ spgSpotting: 4 }, { boar: 1, spotting: 4 }],
  [undefined, { boar: 1 }],
])('ribbons %o are counted among the awards, each time anew', (ribbons, achievements) => {
  counts['52'] = { achievements: { boar: 1 }, ribbons, max_series: {} }
  // Both runs get the same `counts` object, so a sum written back into it would make the second
  // run differ.
  for (const _run of [1, 2]) {
    const data = resolve(new PlayerAchievement_Resolver(), { account_id: '52' })
    expect(data).toEqual({ playerAchievements: { achievements, max_series: {} } })
  }
})
