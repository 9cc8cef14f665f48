/*
 * Runs the `List_Filter` resolver on small lists and compares what it saves. The table covers
 * filters, search, sorting and limits, one setting or a few at a time; the later tests cover
 * failing expressions, reshaping, lists of texts and a missing list. The app is made anew before
 * each test, so context values don't carry over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { resolve } from '../../../test/support/resolve.ts'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { DataRecord } from '../../core/data.ts'

/**
 * The last ship has no name: it passes without a search text, but no search finds it.
 */
const ships = [
  { name: 'Yukikaze', tier: 8, nation: 'japan' },
  { name: 'St. Louis', tier: 3, nation: 'usa' },
  { name: 'Yorck (B)', tier: 7, nation: 'germany' },
  { name: 'Texas', tier: 5, nation: 'usa' },
  { tier: 9, nation: 'japan' },
]
const names = (list: unknown) => (list as DataRecord[]).map((ship) => ship['name'])
/**
 * Lets everything through until a nation is chosen; `__count` of 0 or no `chosen` at all means no
 * choice.
 */
const chosenNations = '!chosen || !chosen.__count || chosen[item.nation]'

let context: DataRecord

beforeEach(() => {
  context = createTestApp().context
})
afterEach(() => {
  vi.restoreAllMocks()
})

// One letter must begin the name, so "y" finds two ships and "." none, while ". l" may stand
// anywhere and finds "St. Louis". The icon and outer blanks don't count as search text. With
// `least` at 8 only the ship of tier 9 is above it, and `ITEM` works like `item`.
test.each<[settings: DataRecord, left: unknown[]]>([
  [{}, ['Yukikaze', 'St. Louis', 'Yorck (B)', 'Texas', undefined]],
  [{ filters: 'item.tier > 5' }, ['Yukikaze', 'Yorck (B)', undefined]],
  [{ filters: ['ITEM.tier > least', 'item.nation == "japan"'], least: 8 }, [undefined]],
  [{ filters: chosenNations }, ['Yukikaze', 'St. Louis', 'Yorck (B)', 'Texas', undefined]],
  [{ filters: chosenNations, chosen: { usa: true, japan: false, __count: 1 } }, ['St. Louis', 'Texas']],
  [{ searchFilter: 'y' }, ['Yukikaze', 'Yorck (B)']],
  [{ searchFilter: ' 🔍 YO ' }, ['Yorck (B)']],
  [{ searchFilter: '.' }, []],
  [{ searchFilter: '. l' }, ['St. Louis']],
  [{ searchFilter: 'k (' }, ['Yorck (B)']],
  [{ searchFilter: '🔍' }, ['Yukikaze', 'St. Louis', 'Yorck (B)', 'Texas', undefined]],
  [{ searchFilter: '?ex', embeddedIconText: '?' }, ['Texas']],
  [{ sort: 'tier', limit: 2 }, ['St. Louis', 'Texas']],
  [{ sort: { field: 'tier', order: -1 }, filters: 'item.name', limit: '1' }, ['Yukikaze']],
  [{ sort: [{ field: 'nation', fixed: ['usa', 'japan'] }, 'name'], limit: 3 }, ['St. Louis', 'Texas', undefined]],
  [{ limit: 0 }, []],
  [{ limit: -1 }, []],
])('%j keeps %j', (settings, left) => {
  // Compared afterwards, to show that sorting and cutting leave the source list as it was.
  const before = structuredClone(ships)
  const { saveTo } = resolve({ resolver: 'List_Filter', ...settings }, { listData: [null, ...ships] })
  expect(names(saveTo)).toEqual(left)
  expect(ships).toEqual(before)
})

test('a filter that fails for an item drops this one and says why', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  // `b` has no captain, so reading the rank fails for it alone and is logged once.
  const crews = [{ name: 'a', captain: { rank: 2 } }, { name: 'b' }, { name: 'c', captain: { rank: 1 } }]
  const { saveTo } = resolve({ resolver: 'List_Filter', listData: crews, filters: 'item.captain.rank > 0' })
  expect(names(saveTo)).toEqual(['a', 'c'])
  expect(log).toHaveBeenCalledExactlyOnceWith(expect.any(Error))
})

test('items come out as they are, or under other addresses with or without the rest', () => {
  const [ship] = ships
  // The list may also be a record; its values are the items.
  const filter = (settings: DataRecord) => resolve({ resolver: 'List_Filter', listData: { 7: ship }, ...settings })
  // Without a map `copyRest` changes nothing.
  expect(filter({ copyRest: true })['saveTo']).toEqual([ship])
  const map = { 'label.text': 'name', gone: 'none' }
  expect(filter({ map })['saveTo']).toEqual([{ label: { text: 'Yukikaze' } }])
  expect(filter({ map, copyRest: true })['saveTo']).toEqual([{ ...ship, label: { text: 'Yukikaze' } }])
  // The nested `label` was built in a new record, not in the ship.
  expect(ship).not.toHaveProperty('label')
})

test('plain texts can be searched; without a list the earlier result stays', () => {
  const settings = { resolver: 'List_Filter', searchFilterRef: 'typed', saveToRef: 'found' }
  context['typed'] = 'ru'
  expect(resolve({ ...settings, listData: ['Aurora', 'Kirov', 'Bruix'] })['found']).toEqual(['Bruix'])
  // A null list writes nothing, so `found` keeps its value.
  expect(resolve(settings, { found: 'before', listData: null })['found']).toBe('before')
})
