/*
 * Tests how expressions are filled, run and written to their destinations, from address templates
 * up to whole maps. Plain objects stand behind the symbol handlers, and small fakes take the place
 * of resolvers. The last table sends expressions the way of the screens: templates are filled
 * first, then the text is run over the same data.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getObjectValue } from './apptools.ts'
import {
  executeExpression,
  extractVariables,
  generateAddress,
  generateAddresses,
  getLocalizationSymbolHandler,
  processExpression,
  processExpressions,
  regexIndexOf,
  resolverProcessExpressions,
} from './expression_helper.ts'

/**
 * Makes a symbol handler that reads names, dotted ones too, from a plain object.
 */
const from = (data: object) => (name: string) => getObjectValue(data, name)

// Keeps failures that are meant to happen out of the output, and lets the tests ask what was
// logged.
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
})
// Without this, calls logged in one test would still count in the next.
afterEach(() => {
  vi.restoreAllMocks()
})

// There are as many rounds as the text has different templates at first. '${a} ${b}' has two: the
// first gives '${b} x', the second 'x x'. '${a}' has one, so the templates that its value brings
// along stay. Null and records become 'undefined', a name with a blank isn't a template, and '$&'
// has to arrive as plain text, not as a replacement pattern.
test.each<[template: string, data: object, address: string]>([
  ['${a}.b', { a: 'pvp' }, 'pvp.b'],
  ['${a}.b', { a: 3 }, '3.b'],
  ['${a.b}-${a.b}', { a: { b: true } }, 'true-true'],
  ['in(${list})', { list: [1, 'x', null] }, 'in(1,x,undefined)'],
  ['${a b} ${}', {}, '${a b} ${}'],
  ['${missing}.wins', {}, 'undefined.wins'],
  ['${record}.wins', { record: {} }, 'undefined.wins'],
  ['${price}', { price: '$&' }, '$&'],
  // Templates that a value brings in are filled while rounds remain.
  ['${a} ${b}', { a: '${b}', b: 'x' }, 'x x'],
  ['${a}', { a: '${a}${a}' }, '${a}${a}'],
])('%s with %o is the address %s', (template, data, address) => {
  expect(generateAddress(template, from(data))).toBe(address)
})

test('a template is asked for once', () => {
  const read = vi.fn(() => 'x')
  generateAddress('${a}.${a}.${b}', read)
  // Two templates mean two rounds, yet each name is read once because its value is kept.
  expect(read.mock.calls).toEqual([['a'], ['b']])
  expect(extractVariables('${a}.${a}.${b-c}')).toEqual(['a', 'b-c'])
})

test('a list in the destination makes one pair for each entry, the first list changing slowest', () => {
  const source = 'statistics.${mode}.${battery}.shots'
  const destination = 'shots_${battery}_${mode}'
  const data = { battery: ['main', 'second'], mode: ['pve', 'pvp'] }
  // The order comes from the destination, not the source: `battery` stands first there, so 'main'
  // is used with both modes before 'second' begins.
  expect(generateAddresses(source, destination, from(data))).toEqual([
    { src: 'statistics.pve.main.shots', dest: 'shots_main_pve' },
    { src: 'statistics.pvp.main.shots', dest: 'shots_main_pvp' },
    { src: 'statistics.pve.second.shots', dest: 'shots_second_pve' },
    { src: 'statistics.pvp.second.shots', dest: 'shots_second_pvp' },
  ])
  // A single value is filled in without adding pairs, so just the two batteries count. An empty
  // list leaves no pair at all, whatever the other list holds.
  expect(generateAddresses(source, destination, from({ ...data, mode: 'pve' }))).toHaveLength(2)
  expect(generateAddresses(source, destination, from({ ...data, mode: [] }))).toEqual([])
  // With `mode` missing from the destination, both modes would be written to the same address.
  expect(() => generateAddresses(source, 'shots_${battery}', from(data))).toThrow(
    'Expression mapping error: Destination Address must contain Variable \'mode\' because the value is an array: ["pve","pvp"]',
  )
})

test('a failing expression is logged and reported, and leaves its destination unwritten', () => {
  const onError = vi.fn()
  const data = { battleType: 'pvp', pvp: { wins: 3, battles: 4 } }
  const expressions = {
    'components.wins.value': '${battleType}.wins / ${battleType}.battles',
    'components.lost.value': 'club.wins',
  }
  // The first source becomes 'pvp.wins / pvp.battles', which is 3 / 4. The second fails because
  // the data has no `club` to read `wins` from.
  expect(processExpressions(expressions, from(data), onError)).toEqual({ components: { wins: { value: 0.75 } } })
  expect(onError).toHaveBeenCalledTimes(1)
  // A map logs the pair of addresses after filling; a single expression, further down, is logged
  // with its template still in it.
  expect(console.log).toHaveBeenCalledWith('Error: ', { src: 'club.wins', dest: 'components.lost.value' })

  // In the flat form the whole address is one key. The failure is left out here too, although no
  // handler hears of it.
  expect(processExpressions(expressions, from(data), undefined, true)).toEqual({ 'components.wins.value': 0.75 })
  expect(processExpressions(undefined, from(data))).toEqual({})

  expect(processExpression('${battleType}.wins + 1', from(data), onError)).toBe(4)
  expect(processExpression('${battleType}.wins + none', from(data), onError)).toBeUndefined()
  // One call comes from the first map and one from `none`, which is undefined and can't be added.
  expect(onError).toHaveBeenCalledTimes(2)
  expect(console.log).toHaveBeenCalledWith('Error: ', '${battleType}.wins + none')
})

test('a resolver writes what its expressions read from the data, then from its own values', () => {
  const written: [string, unknown][] = []
  const resolver = {
    // The data answers for `wins` and `gone`, so these values must not show up. Null counts as an
    // answer; just undefined sends a name on to the resolver, as with `imageSize`.
    getValue: (name: string) => ({ imageSize: 'small', wins: 'not asked for', gone: 'not asked for' })[name],
    setValue: (name: string, value: unknown) => written.push([name, value]),
  }
  const expressions = { 'context.lit': "(imageSize == 'small') || 0", 'data.wins': 'wins', gone: 'gone' }
  resolverProcessExpressions({ wins: 7, gone: null }, expressions, resolver)
  // Destinations reach `setValue` as whole addresses, in the order of the map.
  expect(written).toEqual([
    ['context.lit', true],
    ['data.wins', 7],
    ['gone', null],
  ])
})

test('a substitution handler gives the value or the error', () => {
  const handler = getLocalizationSymbolHandler(from({ a: 2 }))
  expect(handler('a * 2', {})).toBe(4)
  // The error is returned, not thrown, so a caller has to look at what it gets.
  expect(handler('b.c', {})).toBeInstanceOf(Error)
})

test('a pattern is found at or behind a position', () => {
  expect(regexIndexOf('a1b2', /\d/)).toBe(1)
  // The search sees 'b2' and finds 1; adding the start of 2 gives the position in the whole text.
  // A miss has to stay -1, without the start added.
  expect(regexIndexOf('a1b2', /\d/, 2)).toBe(3)
  expect(regexIndexOf('a1b2', /\d/, 4)).toBe(-1)
})

/** Every form of expression that the screens of both games use, over data as their resolvers hold it. */
const screenData = {
  item: { nation: 'japan', tier: 5, type: 'Cruiser', battles: 12 },
  filterNationsSelected: { japan: true, usa: false, __count: 1 },
  filterTiersSelected: { 5: false, 6: true, __count: 1 },
  context: { filterTypesSelected: { Cruiser: true, __count: 1 } },
  items: [{ id: 'Cruiser' }],
  battleType: 'pvp',
  statistics: {
    pvp: {
      ...{ battles: 4, wins: 3, xp: 1000, frags: 6, survived_battles: 2 },
      main_battery: { hits: 5, shots: 20 },
      torpedoes: { hits: 1, shots: 10 },
      second_battery: { hits: 6, shots: 10 },
    },
  },
  pvp: { battles: 4, wins: 3 },
  pve: { battles: 0, wins: 0 },
  leveling_tier: 2,
  leveling_points: 150,
  levels: { 2: { points: 100, image: 'two.png' }, 3: { points: 300, image: 'three.png' } },
  level_xp: 200,
  xp_towards_level: 50,
  percentages: [0.51234],
  account_id: 7,
  data: { role: 'private' },
  delegateRole: 'commander',
  imageSize: 'small',
  private: { premium_expires_at: 0, gold: 5 },
}

/**
 * The escaped "$" keeps the `battleType` template in the text for `generateAddress`; `kind` and
 * `count` are put in right here.
 */
const overWeapons = (count: string) =>
  ['main_battery', 'torpedoes', 'second_battery']
    .map((kind) => `statistics.\${battleType}.${kind}.${count}`)
    .join(' + ')
/** The longest of all: 60 tokens. */
const hitRatio = `round(((${overWeapons('hits')}) / (${overWeapons('shots')})) * 10000) / 100`

// Some cases depend on what is not computed. `filterNone` is missing, so its first "!" has to
// settle the result before a member is read. With 0 battles in `pve`, "&&" has to stop before the
// division, which would fail, and "|| 0" then gives 0. The longest one adds 12 hits and 40 shots:
// 0.3 * 10000 / 100 is 30.
test.each<[expression: string, value: unknown]>([
  ['!filterNationsSelected || !filterNationsSelected.__count || filterNationsSelected[item.nation]', true],
  ['!filterTiersSelected || !filterTiersSelected.__count || filterTiersSelected[item.tier]', false],
  ['!filterNone || !filterNone.__count || filterNone[item.type]', true],
  ['context.filterTypesSelected[items[0].id]', true],
  ['item.battles > 0', true],
  ['item.tier > 5', false],
  ['levels[leveling_tier].image', 'two.png'],
  ['levels[leveling_tier + 1].points - leveling_points', 150],
  ['(level_xp && xp_towards_level / level_xp) || 0', 0.25],
  ['round(percentages[0]*10000)/100', 51.23],
  ['round((${battleType}.wins/${battleType}.battles)*10000)/100 ', 75],
  ['(${battleType}.battles && (${battleType}.wins / ${battleType}.battles) * 100) || 0', 75],
  ['(pve.battles && (pve.wins / pve.battles) * 100) || 0', 0],
  [hitRatio, 30],
  ['statistics.${battleType}.xp / (statistics.${battleType}.battles || 1)', 250],
  [
    'statistics.${battleType}.frags / ((statistics.${battleType}.battles - statistics.${battleType}.survived_battles) || 1)',
    3,
  ],
  ["(statistics.${battleType}.battles > 0 && 'haveBattles') || 'noBattle'", 'haveBattles'],
  ["(backButton && 'icon_arrow_left_02') || 'icon_hamburger'", 'icon_hamburger'],
  ["(imageSize == 'small') || 0", true],
  ['data.role == "commander" || delegateRole != "commander"', false],
  ['account_id == null', false],
  ['account_id!=null', true],
  ["'other_id'", 'other_id'],
  ['floor((private.premium_expires_at - (datenow / 1000)) / 86400) < 0', true],
  ["(private.premium_expires_at > 0 && 'icon_premaccount') || 'icon_standardaccount'", 'icon_standardaccount'],
])('screens use %s', (expression, value) => {
  const read = from(screenData)
  // Comparing the whole result makes a failing expression show its error in the report.
  expect(executeExpression(generateAddress(expression, read), read)).toEqual({ ok: true, result: value })
})
