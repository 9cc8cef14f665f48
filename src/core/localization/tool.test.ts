/*
 * Tests what an editor does with a field of token strings: cutting it into tokens, correcting it
 * after a change, judging whether it can be stored and resolving it with test strings. Whether the
 * code runs as a tool depends on the shared `app` object, so the tests set or delete its `type`
 * and `controller`. The hooks make a tool before each test and clear strings and language after
 * it.
 */
import fc from 'fast-check'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { AppConfig } from '../../config.ts'
import { app, type Controller } from '../app.ts'
import { formatDate, formatNumberForLocale, getLanguages, textResolve } from '../localization.ts'
import { locstrings } from '../locstr.ts'
import {
  tool_FormatLocalizationField,
  tool_GetTestString,
  tool_IsValidId,
  tool_SetTestLanguage,
  tool_SetTestString,
  tool_TokenizeLocaleString,
} from './tool.ts'

beforeEach(() => {
  app.type = 'tool'
})
afterEach(() => {
  delete app.type
  delete locstrings.locstr
  tool_SetTestLanguage('en')
})

test.each<[field: unknown, tokens: string[]]>([
  [
    '::label_rate_of_fire ??(::measurement_r_min??)',
    ['::label_rate_of_fire', ' ', '??(', '::measurement_r_min', '??)'],
  ],
  ['Rate, of fire', ['Rate,', ' ', 'of', ' ', 'fire']],
  ['${a.${b}.c}d #{#{x}}', ['${a.${b}.c}', 'd', ' ', '#{#{x}}']],
  ['$a #', ['$', 'a', ' ', '#']],
  ['${open', ['${open']],
  [':::a:b', [':::a', ':b']],
  ['!!a!!b', ['!!a', '!!b']],
  ['??\\?x?y', ['??\\?x', '?y']],
  ['a\\n\\tb', ['a', '\\n\\t', 'b']],
  [undefined, []],
  [12, ['12']],
])('the field %j has the tokens %j', (field, tokens) => {
  expect(tool_TokenizeLocaleString(field)).toEqual(tokens)
})

test('tokens put together give the field', () => {
  // Made of markers, "\" and blanks, so that runs often open, nest and break off. "::" and "${"
  // are also drawn whole to come up more often.
  const field = fc
    .array(fc.constantFrom(...':?!$#{}\\ ab\n', '::', '${'), { maxLength: 30 })
    .map((list) => list.join(''))
  fc.assert(
    fc.property(field, (text) => {
      const tokens = tool_TokenizeLocaleString(text)
      expect(tokens).not.toContain('')
      // Escapes come back in their own form.
      expect(tokens.join('')).toBe(text.replace(/\\./g, (pair) => (pair === '\\b' ? '\b' : pair)).replace(/\n/g, '\\n'))
    }),
  )
})

test('in the app fields have the tokens of the app', () => {
  // The comma stands alone here, while the tokens of a field keep it with its word.
  const own = ['Rate', ',', ' ', 'of']
  expect(tool_TokenizeLocaleString('Rate, of', true)).toEqual(own)
  delete app.type
  app.controller = {} as Controller
  expect(tool_TokenizeLocaleString('Rate, of')).toEqual(own)
})

test('a tool needs nothing of the app', () => {
  const { controller } = app
  delete app.type
  delete (app as Partial<typeof app>).controller
  expect(textResolve('${name}')).toBe('^name^')
  // The formats are those of "en-US". Asking the missing controller for its locale would throw.
  expect([formatNumberForLocale(1234.5), formatDate('2020-05-17T12:00')]).toEqual(['1,234.5', '05.17.20'])
  app.controller = controller
})

test('a field is valid when all of it can be stored', () => {
  // An empty field has no tokens, so nothing in it can fail.
  for (const field of ['', undefined, '::label ??(\\n${a.b}#{red}??\\\\']) expect(tool_IsValidId(field)).toBe(true)
  // One bad token is enough: "??\" ends in a "\" that escapes nothing, and "::a-b" holds a "-",
  // which no key can.
  for (const field of ['word', '::', '??a', '??\\', '$', '::a-b']) expect(tool_IsValidId(field)).toBe(false)
  AppConfig.debugLayout = false
  expect(tool_IsValidId('!!debug')).toBe(false)
  AppConfig.debugLayout = true
  expect(tool_IsValidId('!!debug')).toBe(true)
})

// The text before tells typing from deleting: ":" in an empty field grows to "::", but ":" left
// over from "::" clears the key. Tokens are compared by their place, so the "?" in "::a ?" has no
// forerunner and is doubled.
test.each([
  ['', ':', '::'],
  ['::', ':', ''],
  ['::label', ':label', ''],
  ['::label', ':', ''],
  [' ', ':', '::'],
  ['::label', '::Label-New', '::label_new'],
  ['', ':Label', ':label'],
  ['::a', '::a ?', '::a ??'],
  ['??', '?', '?'],
  ['', '!', '!!'],
  ['', '$', '${}'],
  ['${a}', '${a b}', '${a_b}'],
  ['${a', '${a+b', '${a_b'],
  ['::a', '::a #{Red+} ', '::a #{Red+} '],
])('"%s" changed to "%s" becomes "%s"', (before, after, corrected) => {
  expect(tool_FormatLocalizationField(before, after)).toBe(corrected)
})

test('a tool resolves texts with its own strings, language and markers', () => {
  expect(tool_GetTestString('::label')).toBeUndefined()
  tool_SetTestString('::label', 'Label')
  expect(tool_GetTestString('::label')).toBe('Label')
  // The string was stored under "test", so the tool has to switch to that language before it
  // resolves the key.
  tool_SetTestLanguage('test')
  expect(textResolve('::label ${a.b}')).toBe('Label ^a.b^')
  AppConfig['supportedLanguages'] = ['en']
  expect(getLanguages()).toEqual(['en', 'test'])
  delete AppConfig['supportedLanguages']
})
