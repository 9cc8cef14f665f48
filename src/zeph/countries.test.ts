/*
 * Checks the generated table of country names for completeness, script, a few exact names and the
 * order of the English list. The names come from the runtime's own language data wherever the
 * table doesn't set them, so a runtime with less of that data fails here.
 */
import { expect, test } from 'vitest'
import { CountryDict } from './countries.ts'

const namesIn = (language: string) => Object.values(CountryDict).map((names) => names[language] ?? '')

test('each of the 249 countries has a name of its own in each of the 24 languages', () => {
  const languages = Object.keys(CountryDict['DE']!)
  expect(languages).toHaveLength(24)
  for (const language of languages) {
    // `Intl.DisplayNames` gives back the code itself where it knows no name, so a name that is
    // also a key of the table counts as missing.
    const names = namesIn(language).filter((name) => name && !(name in CountryDict))
    expect(names).toHaveLength(249)
    // The two halves of the island of Saint Martin share a name.
    expect(new Set(names).size).toBe(['es', 'es-mx', 'fr', 'cs'].includes(language) ? 248 : 249)
  }
})

test.each([
  ['ru', /^\p{Script=Cyrillic}/u],
  ['el', /^\p{Script=Greek}/u],
  ['th', /^\p{Script=Thai}/u],
  ['ja', /^[\p{Script=Katakana}\p{Script=Han}]/u],
  ['ko', /^\p{Script=Hangul}/u],
  ['zh-tw', /^\p{Script=Han}/u],
])('the names in %s are in its own script', (language, script) => {
  // Comparing the leftovers with an empty list makes a failure show the names at fault.
  expect(namesIn(language).filter((name) => !script.test(name))).toEqual([])
})

test.each([
  ['DE', { en: 'Germany', de: 'Deutschland', ru: 'Германия', ja: 'ドイツ', pl: 'Niemcy' }],
  ['US', { en: 'United States', de: 'Vereinigte Staaten', ru: 'США', ja: 'アメリカ合衆国', pl: 'USA' }],
  [
    'KR',
    { en: 'Korea, Republic of', de: 'Korea, Republik', ru: 'Республика Корея', ja: '大韓民国', pl: 'Republika Korei' },
  ],
])('%s has its names', (code, names) => {
  expect(CountryDict[code]).toMatchObject(names)
})

test('the English list begins and ends as the standard', () => {
  const names = namesIn('en').sort()
  // The plain sort goes by character code: spelled with "Å", the Aland Islands would come after
  // Zimbabwe.
  expect(names.slice(0, 3)).toEqual(['Afghanistan', 'Aland Islands', 'Albania'])
  expect(names.slice(-2)).toEqual(['Zambia', 'Zimbabwe'])
})
