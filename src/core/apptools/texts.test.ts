/*
 * Checks the text helpers: joining and padding, error and request messages, the blanking of
 * tokens, JSON that may not parse, class lists, templates and identifiers. Expected texts are
 * written out in full, so a change in spacing or line breaks shows up here. The self-referring
 * record `cycle` serves two tests as a value that JSON cannot write.
 */
import { expect, test } from 'vitest'
import {
  addClass,
  blankTokens,
  createId,
  extractHTTPRequestError,
  getMessageAndStack,
  join,
  join_char,
  pad,
  removeClass,
  safeParse,
  safeStringify,
  templateStringSplit,
} from './texts.ts'

/**
 * `JSON.stringify` throws on a record that contains itself, which forces the fallback to `String`.
 */
const cycle: Record<string, unknown> = {}
cycle['self'] = cycle

test('values of every kind share a line', () => {
  const error = new Error('broken')
  // A stack without the message makes the result show both; otherwise the stack alone would do.
  error.stack = 'at work'
  expect(join_char('|', ['a', 1, false, null, undefined, () => {}, { b: [1] }, error, cycle])).toBe(
    'a|1|false||||{"b":[1]}|broken \nat work|[object Object]',
  )
  expect(join('a', 1)).toBe('a1')
})

// The filler repeats and is cut to fit: 'a' up to 6 needs five characters, 'xyxyx'. Null counts as
// blank text, and length 0 returns the number itself.
test.each([
  [5, 3, '0', false, '005'],
  [5, 3, '0', true, '500'],
  ['abc', 2, '0', false, 'abc'],
  ['a', 6, 'xy', false, 'xyxyxa'],
  [null, 2, ' ', false, '  '],
  [5, 0, '0', false, 5],
])('%s padded to %s', (message, length, filler, right, text) => {
  expect(pad(message, length, filler, right)).toBe(text)
})

test('an error text holds both the message and the stack', () => {
  const error = new Error('broken')
  expect(getMessageAndStack(error)).toBe(error.stack)
  error.stack = 'at work'
  expect(getMessageAndStack(error)).toBe('broken \nat work')
  expect(getMessageAndStack({ message: 'refused', stack: null })).toBe('refused \n')
  expect(getMessageAndStack(null)).toBe('')
})

test('a failed request is told with its answer, if there was one', () => {
  expect(extractHTTPRequestError({ status: 0, responseText: '' }, 'error', 'refused')).toBe('\n(0): error: refused')
  expect(extractHTTPRequestError({ status: 503, responseText: 'later' }, 'error', 'busy', '/list')).toBe(
    '/list\n(503): error: busy\nResponse Text:later',
  )
})

// A token ends at a plain or encoded & or #, at a quote or at white space; other encoded
// characters such as %2B belong to it. A JSON null has no opening quote and is left alone.
test.each([
  ['/a?access_token=secret&b=1#c', '/a?access_token=&b=1#c'],
  ['/a?psn_access_token=secret', '/a?psn_access_token='],
  [
    '<a href="/a?Access_Token=se-cr.et%2B">/a?access_token=secret</a> gone',
    '<a href="/a?Access_Token=">/a?access_token=</a> gone',
  ],
  ['/login?next=%2Fa%3Faccess_token%3Dsecret%26b%3D1&c=2', '/login?next=%2Fa%3Faccess_token%3D%26b%3D1&c=2'],
  ['{"access_token":"secret","b":1}', '{"access_token":"","b":1}'],
  [String.raw`"{\"psn_access_token\": \"se\/cret\"}"`, String.raw`"{\"psn_access_token\": \"\"}"`],
  ['{"access_token":null,"b":"c"}', '{"access_token":null,"b":"c"}'],
  ['access_token expired', 'access_token expired'],
])('of %s the log may hold %s', (text, blanked) => {
  expect(blankTokens(text)).toBe(blanked)
})

test('what is no JSON stays as it is', () => {
  const record = {}
  expect(safeParse('{"a":[1]}')).toEqual({ a: [1] })
  expect(safeParse('{a')).toBe('{a')
  expect(safeParse(record)).toBe(record)
  expect(safeParse([5])).toEqual([5])
  expect(safeStringify(cycle)).toBe('[object Object]')
})

test('class lists gain and lose single words', () => {
  expect(addClass('scroll')).toBe('scroll')
  expect(addClass('scroll', 'noscroll lit')).toBe('noscroll lit scroll')
  expect(addClass('scroll', 'lit scroll')).toBe('lit scroll')
  // Only the first match is removed.
  expect(removeClass('lit', 'lit scroll lit')).toBe('scroll lit')
})

test('a template gives the texts between its braces', () => {
  // Empty braces give undefined, and an unclosed one is not matched.
  expect(templateStringSplit('${name} of ${} ${clan.tag')).toEqual(['name', undefined])
})

test('identifiers are short and differ', () => {
  const ids = Array.from({ length: 1000 }, createId)
  expect(new Set(ids).size).toBe(1000)
  // The largest number drawn is just below 2 ** 52, which takes 11 digits in base 36.
  for (const id of ids) expect(id).toMatch(/^[0-9a-z]{1,11}$/)
})
