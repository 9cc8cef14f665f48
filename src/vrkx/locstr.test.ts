/*
 * Checks the language tables against English, against the flags and against the texts that the
 * sources name. Order matters at both ends: the languages' own names are read before `useTexts` is
 * given the table, and the last test points the shared `locstrings` at a table of its own and
 * leaves it there, so a test that relies on the real one belongs above it.
 */
import { expect, test } from 'vitest'
import { knownPicture } from '../../assets/index.ts'
import { findWrongPunctuation, marksByKey, useTexts } from '../../test/support/texts.ts'
import { AppConfig as config } from '../config.ts'
import { GetLanguageNameId, getLanguageFlag } from '../core/localization.ts'
import { type LanguageFiles, loadLanguage, locstrings, type StringTable } from '../core/locstr.ts'
import { VrkXImageResolver } from './image_helper.ts'
import { layoutdefs } from './layout_components/settings.ts'
import { languageFiles, locstr } from './locstr.ts'
import { AppConfig } from './vrkx_config.ts'

const languages = AppConfig['supportedLanguages'] as string[]
/**
 * A function, because the names are read twice, before and after loading. A language without a
 * table gives undefined here, and the test reports it instead of this line throwing.
 */
const ownNames = () => languages.map((language) => locstr[language]?.[GetLanguageNameId(language)])
/**
 * Has to run while the module is evaluated. Read inside the test, the names would be compared with
 * themselves.
 */
const namesAtFirst = ownNames()

useTexts(locstr, languageFiles)

test.each(languages)('%s has all texts, each with the same marks as in English', (language) => {
  expect(marksByKey(locstr[language])).toEqual(marksByKey(locstr['en']))
  const empty = Object.entries(locstr[language]!).filter(([, text]) => !text.trim())
  // Exactly this one key may be blank, and it must be: giving it words fails the test as well.
  expect(empty.map(([key]) => key)).toEqual(['::_'])
})

test('a language says its own name before it is loaded', () => {
  // Without this check, two lists of undefined would be equal in the next line and the test would
  // pass.
  expect(namesAtFirst).toEqual(languages.map(() => expect.any(String)))
  expect(namesAtFirst).toEqual(ownNames())
})

test.each(languages)('%s can be chosen by its flag', (language) => {
  const { elements } = layoutdefs.languageSelectionScreen.default
  expect(elements).toContainEqual({ elementDef: 'languageMenuButton', data: { languageCode: language } })
  config['imagePath'] = 'vrkx'
  const name = getLanguageFlag(language)
  const flag = new VrkXImageResolver().intelligentResolver(name)
  // An unresolved flag stops at `flag &&` and fails as a value that isn't true.
  expect(flag && knownPicture(flag), `languages.ts names "${name}", and there is such a picture`).toBe(true)
})

test.each(['fr', 'es'] as const)('the punctuation in %s is complete', (language) => {
  expect(findWrongPunctuation(language, locstr[language])).toEqual([])
})

/** Defaults that every use replaces, and texts that no screen shows. Their own words stand in for them. */
const unwritten = ['label_log_out', 'header_map_guide', 'button_delete', 'label_clan_invite', 'clanop', 'iv']

test('the screens name no text that is missing', () => {
  // Vite expands the patterns at build time, so they have to be literals. `?raw` gives the source
  // as text, and `eager` gives it at once instead of a function to load it. Tests are left out
  // because the `::a` below would count as a missing text.
  const sources = import.meta.glob<string>(
    ['./**/*.ts', '!./strings/*.ts', '!./**/*.test.ts', '../compositelayouts/vrkx/*.ts'],
    { query: '?raw', import: 'default', eager: true },
  )
  // Sample entries of news and videos begin with a capital letter or a digit.
  const named = Object.values(sources).flatMap((source) => source.match(/(?<=::)[a-z]\w*/g) ?? [])
  // The pattern above matches without the colons, so the keys lose theirs too: `::label_gun`
  // becomes `label_gun`.
  const known = new Set([...Object.keys(locstr['en']!).map((key) => key.slice(2)), ...unwritten])
  // If the patterns matched no file, the next check would pass on an empty list.
  expect(named.length).toBeGreaterThan(0)
  expect([...new Set(named)].filter((name) => !known.has(name))).toEqual([])
})

test('a language that does not load leaves the table as it is', async () => {
  const table: StringTable = { en: { '::a': 'A' } }
  const files: LanguageFiles = { ru: () => Promise.reject(new Error('offline')) }
  Object.assign(locstrings, { locstr: table, files })
  // Three ways to fail: a loader that rejects, a language without a loader, and a name that every
  // plain object inherits, which a simple lookup would take for a loader.
  await Promise.all(['ru', 'xx', 'constructor'].map(loadLanguage))
  expect(table).toEqual({ en: { '::a': 'A' } })
})
