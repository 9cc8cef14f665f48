/*
 * Checks how token strings become the text on screen: keys, substitutions, escapes, debug words
 * and the fallbacks for missing entries. Language, configuration and string tables are global
 * state, so they are set before each test and restored after it. The last test feeds in random and
 * very long input to show that resolving ends.
 */
import fc from 'fast-check'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../test/support/config.ts'
import { AppConfig } from '../config.ts'
import { app, type Controller } from './app.ts'
import { doesKeyExist, getLanguages, localize, textResolve, textResolveForLanguage } from './localization.ts'
import { locstrings } from './locstr.ts'

const { controller } = app

beforeEach(() => {
  app.controller = { language: 'en', userStatedCountry: 'DE' } as Controller
  AppConfig['debugLocalizationStrings'] = false
  AppConfig['defaultEnglishLocalizationStrings'] = true
  // `::label_new` is missing from the Russian table on purpose: it tells a missing key from a
  // missing language.
  locstrings.locstr = {
    en: {
      '::label_tanks': 'Tanks',
      '::label_rate_of_fire': 'Rate of fire',
      '::measurement_r_min': 'r/min',
      '::label_coefficient': '${value} faster',
      '::label_new': 'New',
    },
    ru: { '::label_tanks': 'Танки' },
  }
})
afterEach(() => {
  app.controller = controller
  restoreConfig()
  delete locstrings.locstr
  vi.restoreAllMocks()
})

const data = { a: { b: '::label_tanks' }, zero: 0, yes: true, nothing: null }

// Substituted values are resolved again, so `${a.b}` gives "::label_tanks" and then "Tanks". Texts
// from the tables are not, so `::label_coefficient` keeps its `${value}`. Of the other values 0
// shows as "0", while true, null and undefined show as nothing.
test.each<[key: unknown, text: string]>([
  ['', ''],
  [null, ''],
  [true, ''],
  [['::label_tanks'], ''],
  [42, '42'],
  [-3, '-3'],
  ['::label_rate_of_fire ??(::measurement_r_min??)', 'Rate of fire (r/min)'],
  ['::label_tanks-old\n<b>ряд</b>', 'Tanks-old\n<b>ряд</b>'],
  ['??_ ??a ??: ??\\ ::', '??_ ??a :  ::'],
  ['!!debug', 'debug'],
  ['${a.b}${none}${zero}${yes}${nothing}.', 'Tanks0.'],
  ['${a.constructor}${__proto__}${a.b.length}', ''],
  ['::label_coefficient', '${value} faster'],
  ['#{color:#ff6600} 12 points', '#{color:#ff6600} 12 points'],
  ['${unclosed ::label_tanks', '${unclosed Tanks'],
  ['::label_no_thanks', 'label no thanks'],
])('%j shows as %j', (key, text) => {
  expect(textResolve(key, data)).toBe(text)
})

test('debug words show as written outside debug layouts', () => {
  AppConfig.debugLayout = false
  expect(textResolve('!!debug')).toBe('!!debug')
})

test('a substitution needs data, and a handler replaces the look-up on every level', () => {
  expect(() => textResolve('${a}')).toThrow('Variable substitution was not given any data to work with.')
  // The handler gets the raw text between the braces, here "a + 1", which need not be a path into
  // the data. Its answer `${b}` goes through the handler again.
  const handler = vi.fn((symbol: string) => ({ 'a + 1': '${b}', b: '::label_tanks' })[symbol])
  expect(textResolve('${a + 1}', data, handler)).toBe('Tanks')
  expect(handler).toHaveBeenCalledWith('b', data)
})

test('a text that refers to itself ends', () => {
  expect(textResolve('${name}', { name: '${name}' })).toBe('')
  // Each round adds one "Bob " until the 100 nested substitutions are used up. The pattern leaves
  // their number open.
  expect(textResolve('${name}', { name: 'Bob ${name}' })).toMatch(/^(Bob )+$/)
  // All branches draw on one shared count. Each value holds 150 substitutions, so a limit on depth
  // alone would let the work multiply by 150 at each level.
  const many = '${name}${name}${other}'.repeat(50)
  expect(textResolve(many, { name: many, other: many })).toBe('')
})

test('a language without a table uses the English one, a key missing from a table does not', () => {
  for (const language of ['th', 'constructor']) expect(textResolveForLanguage('::label_new', language)).toBe('New')
  expect(textResolveForLanguage('::label_new', 'ru')).toBe('label new')
  // With the setting off, a missing key gives the empty text instead of its words.
  AppConfig['defaultEnglishLocalizationStrings'] = false
  expect(textResolveForLanguage('::label_new', 'ru')).toBe('')
  delete locstrings.locstr
  expect(textResolveForLanguage('::label_new', 'en')).toBe('')
})

test.each([
  ['::label_tanks ??(::measurement_r_min??)', 'Tanks (r/min)'],
  ['Why ${not}??! ::label_tanks', 'Why ${not}??! ::label_tanks'],
  ['::${a}', '::${a}'],
  ['::Wolves', '::Wolves'],
  ['::label_tanks of ${a}', '::label_tanks of ${a}'],
  [7, '7'],
  [null, ''],
])('where a key or a name may stand, %s shows as %s', (text, shown) => {
  // No data is passed on, so resolving a text with `${` would throw; such texts come back
  // unchanged. "::Wolves" does too, being in no table and having no underscore.
  expect(localize(text)).toBe(shown)
})

test('texts without a key can be made visible', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  AppConfig['debugLocalizationStrings'] = true
  // The marks "??" show words that bypass the tables. Blanks and numbers, even 0x1F, get none, and
  // a missing key shows itself.
  expect(textResolve('::label_tanks of 12 #{red}0x1F ::label_lost')).toBe('Tanks ??of 12 ??#{red}0x1F ::label_lost')
  expect(log.mock.calls).toEqual([['UNKNOWN LOCALIZATION KEY ::::label_lost:: requested for en']])
})

test('the country that the user stated is named in the asked language', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {})
  AppConfig['countryDict'] = { DE: { en: 'Germany', 'pt-br': 'Alemanha' } }
  expect(textResolve('::__user_stated_country!')).toBe('Germany!')
  // The language is lowered and its underscore becomes a hyphen, so "pt_BR" finds "pt-br".
  expect(textResolveForLanguage('::__user_stated_country', 'pt_BR')).toBe('Alemanha')
  expect(log).not.toHaveBeenCalled()
  expect(textResolveForLanguage('::__user_stated_country', 'ru')).toBe('')
  expect(log).toHaveBeenCalledWith('ERROR: no country name found for DE in langset ru')
})

test('a token string is complete when some language has all of its keys', () => {
  // The table "test" is left out of the search, so a key that stands only there doesn't count.
  locstrings.locstr!['test'] = { '::label_test': 'Test' }
  for (const text of ['', '::label_tanks ??(${a}#{red}??)', '::label_new']) expect(doesKeyExist(text)).toBe(true)
  for (const text of ['::label_test', '::constructor', 'Tanks', '12']) expect(doesKeyExist(text)).toBe(false)
})

test('the languages are those of the configuration', () => {
  AppConfig['supportedLanguages'] = ['en', 'ru']
  expect(getLanguages()).toEqual(['en', 'ru'])
})

test('text without markers stays as it is, and no text hangs', () => {
  // Characters that can begin a marker are left out. No data is given here, so a chance `${...}`
  // would throw.
  const plain = fc.string({ unit: 'binary' }).filter((text) => !/[:?!$]/.test(text))
  fc.assert(
    fc.property(plain, (text) => {
      expect(textResolve(text)).toBe(text)
    }),
  )

  // Whole fragments of markers are joined because single random characters would seldom form
  // nested or unclosed ones.
  const parts = fc.constantFrom('$', '{', '}', '#', '${', '#{', 'a', '.', ' ', '::', '??', '!!', '${a}', '\\', '😀')
  const hostile = fc.array(parts, { maxLength: 40 }).map((list) => list.join(''))
  fc.assert(
    fc.property(hostile, hostile, (text, a) => {
      // The value of `a` is hostile as well, so `${a}` in the text leads to more substitutions.
      expect(textResolve(text, { a })).toBeTypeOf('string')
    }),
  )

  // An open `${` is followed by 20,000 repeats. Nothing is compared: a splitter whose time grows
  // with the square of the length would show by running very long.
  for (const part of ['a$', '${a}', '${a', '#{a', 'a#', '${b ${a}']) textResolve(`\${${part.repeat(2e4)}`, data)
})
