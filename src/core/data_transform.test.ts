/*
 * Runs definitions through `transform` against one shared record, then checks the formatters for
 * dates and time spans. Localized texts depend on module-wide state, the controller, a config
 * switch and the loaded strings, which is set before the first test and cleared after the last.
 * The transform cases go through one table, so each is just a definition and the output it gives.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { AppConfig } from '../config.ts'
import { app, type Controller } from './app.ts'
import { format, formatData, formatMinutesAsDays, type TransformDefinition, transform } from './data_transform.ts'
import { formatDate } from './localization.ts'
import { locstrings } from './locstr.ts'

const { controller } = app

// Only two keys have a text. Others, such as '::measurement_days', come out as the words of the
// key, "measurement days", which the expected time spans below rely on.
beforeAll(() => {
  app.controller = { language: 'en', locale: 'en-US' } as Controller
  AppConfig['defaultEnglishLocalizationStrings'] = true
  locstrings.locstr = { en: { '::measurement_hp': 'HP', '::measurement_day': 'day' } }
})
// Only the controller gets its earlier value back. The other two are removed, which fits as long
// as nothing has set them before.
afterAll(() => {
  app.controller = controller
  delete AppConfig['defaultEnglishLocalizationStrings']
  delete locstrings.locstr
})

/**
 * Slot 1 has no size and slot 3 is left out, so a list made of the slots ends after C.
 */
const ship = {
  name: 'Kamikaze',
  hull: { health: 1200, armour: 0 },
  slots: { 0: { name: 'A', size: 2 }, 1: { name: 'B' }, 2: { name: 'C', size: 3 }, 4: { name: 'beyond the gap' } },
  kind: '::measurement_hp',
  empty: '',
}

// In `sizes`, A gives 2 + 0 and C gives 3 + 2, because `$index` is counted before the entry
// without a size is dropped. In the template case `inner` starts with `lit: false` again, since
// each use parses the stored JSON anew. The sum of 1202 is 1200 from `$value`, 0 from the
// enclosing hull and 2 from the first slot. A 0 or an empty text meets a requirement, but a root
// that leads to 0 gives no output.
test.each<[what: string, definition: TransformDefinition, output: unknown]>([
  [
    'fields under dotted addresses',
    { root: 'hull', transform: { 'stats.text': '${health/2} ::measurement_hp', kind: 3, lit: null } },
    { stats: { text: '600 HP' }, kind: 3, lit: null },
  ],
  [
    'expressions keep their kind, texts show no booleans',
    { root: 'hull', transform: { more: { expression: 'health > 1000' }, text: '${health > 1000}' } },
    { more: true, text: '' },
  ],
  [
    'a failed expression leaves a gap in a text and its field unwritten',
    { transform: { text: '(${none.member})', field: { expression: 'none.member' }, nested: { root: 'none' } } },
    { text: '()' },
  ],
  [
    'entries know their place, also behind one that is dropped',
    {
      transform: {
        list: [{ root: 'slots', srcArray: true, transform: { name: '${name}', at: { expression: '$index' } } }],
        sizes: [{ root: 'slots', srcArray: true, transform: { expression: 'size + $index' } }],
      },
    },
    {
      list: [
        { name: 'A', at: 0 },
        { name: 'B', at: 1 },
        { name: 'C', at: 2 },
      ],
      sizes: [2, 5],
    },
  ],
  [
    'a list takes the results of lists in lists one by one',
    {
      transform: {
        list: [
          { transform: 'first' },
          [{ transform: '${name}' }, { root: 'slots', srcArray: true, transform: '${name}' }],
          { requires: 'none', transform: 'never' },
        ],
      },
    },
    { list: ['first', 'Kamikaze', 'A', 'B', 'C'] },
  ],
  [
    'templates stay known to the definitions that follow',
    {
      templates: { row: { type: 'row', style: { lit: false } } },
      template: 'row',
      transform: {
        'style.lit': { expression: 'hull.armour == 0' },
        inner: { template: 'row', transform: { title: '${kind}' } },
        other: { template: 'unknown', transform: {} },
      },
    },
    { type: 'row', style: { lit: true }, inner: { type: 'row', style: { lit: false }, title: 'HP' }, other: {} },
  ],
  [
    'the enclosing and the whole data are in reach',
    {
      root: 'hull',
      transform: {
        inner: {
          root: 'health',
          transform: { expression: '$value + $parent.transformData.armour + $top.slots[0].size' },
        },
      },
    },
    { inner: 1202 },
  ],
  ['a text', { requires: ['hull.armour', 'empty', 'hull.health > 0'], transform: '${name}' }, 'Kamikaze'],
  ['nothing without a required member', { requires: ['name', 'none'], transform: 'text' }, {}],
  ['nothing when a requirement fails', { requires: 'none.member > 0', transform: 'text' }, {}],
  ['nothing when a requirement is false', { requires: 'hull.armour > 0', transform: 'text' }, {}],
  ['nothing at a blank root', { root: 'hull.armour', transform: 'text' }, {}],
])('%s', (_, definition, output) => {
  // Output is written member by member into a copy of the template; the clone shows whether such a
  // write reached the definition itself.
  const before = structuredClone(definition)
  expect(transform(definition, ship)).toEqual(output)
  expect(definition).toEqual(before)
})

test('no address reaches a prototype', () => {
  const definition = {
    transform: { '__proto__.polluted': 'yes', a: { expression: 'constructor' }, b: { expression: '$value.__proto__' } },
  }
  // `toEqual` counts an undefined member like a missing one, so this holds whether or not the
  // fields were written.
  expect(transform(definition, ship)).toEqual({ a: undefined, b: undefined })
  // A write through the address would land on the prototype that all plain records share, so a
  // fresh one would show it.
  expect(({} as Record<string, unknown>)['polluted']).toBeUndefined()
})

// The unit is chosen before rounding: 1439 is below 1440, so it stays in hours and 23.98 becomes
// 24. Below one minute the smallest unit is used.
test.each<[minutes: number | undefined, text: string]>([
  [2880.5, '3 measurement days'],
  [1441, '2 measurement days'],
  [1440, '1 day'],
  [1439, '24 measurement hours'],
  [60, '1 measurement hour'],
  [59.2, '60 measurement minutes'],
  [0.5, '1 measurement minute'],
  [0, '0 measurement minutes'],
  [Number.NaN, ''],
  [undefined, ''],
])('%d minutes are %s', (minutes, text) => {
  expect(formatMinutesAsDays(minutes)).toBe(text)
})

test('times of the server are seconds, others milliseconds', () => {
  const time = 1.5e12
  expect(formatData(time, 'date')).toBe(formatDate(time))
  expect(formatData(time / 1000, 'papidate')).toBe(formatDate(time))
  expect(formatData(String(time / 1000), 'papidatetime')).toBe(formatDate(time, true))
})

// -1 gives a single space, also when it comes as a text, while a value that is no time gives the
// empty text. 90000 ms are 1.5 minutes, rounded up to 2.
test.each<[format: string | undefined, value: unknown, text: unknown]>([
  ['papidate', -1, ' '],
  ['papidatetime', '-1', ' '],
  ['papidate', 0, ''],
  ['papidate', undefined, ''],
  ['papidate', 'last week', ''],
  ['timespan', -1, ' '],
  ['timespan', 90000, '2 measurement minutes'],
  ['timespan', undefined, ''],
  ['tostring', 5, '5'],
  ['roman', 5, 5],
  [undefined, null, null],
])('%s of %s', (name, value, text) => {
  expect(format(value, name)).toBe(text)
})
