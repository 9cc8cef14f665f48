/*
 * Loads looks through `loadLooks` and reads from `document.fonts` which letter ranges have come.
 */
import { afterEach, expect, test } from 'vitest'
import { loadLanguage, locstrings } from './core/locstr.ts'
import { loadLooks } from './style_sheets.ts'

afterEach(() => {
  locstrings.locstr = undefined
})

const loadedRanges = () =>
  [...document.fonts].filter(({ status }) => status === 'loaded').map((font) => font.unicodeRange)

test("waits for the fonts of the language's own letters", async () => {
  locstrings.locstr = { en: { '::a': 'Tanks' }, ru: { '::a': 'Танки' } }
  // The first name matches no sheet and is skipped; the second must load all the same.
  await loadLooks(['no_such.css', 'vrkx.css'], 'de')()
  const latin = loadedRanges()
  expect(latin.length).toBeGreaterThan(0)
  // U+400 begins the Cyrillic letters, which this language doesn't need.
  expect(latin.filter((range) => /U\+400/i.test(range))).toEqual([])

  await loadLanguage('ru')
  expect(loadedRanges().some((range) => /U\+400/i.test(range))).toBe(true)
})
