import { afterAll, beforeAll, expect, test } from 'vitest'
import { GetLanguageNameId } from '../core/localization.ts'
import { type LanguageFiles, loadLanguage, locstrings, type StringTable } from '../core/locstr.ts'
import { languageFiles, locstr } from './locstr.ts'
import { AppConfig } from './vrkx_config.ts'

const languages = AppConfig['supportedLanguages'] as string[]
const ownNames = () => languages.map((language) => locstr[language]?.[GetLanguageNameId(language)])
const namesAtFirst = ownNames()

beforeAll(async () => {
  Object.assign(locstrings, { locstr, files: languageFiles })
  await Promise.all(languages.map(loadLanguage))
})
afterAll(() => {
  delete locstrings.locstr
  delete locstrings.files
})

/** What a text holds besides words: tags, substitutions, styling runs, keys. */
const marksIn = (text: string) => text.match(/<[^>]*>?|[$#]\{[^}]*\}?|%\w|::\w+/g) ?? []

const marksByKey = (texts: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, marksIn(text)]))

test.each(languages)('%s has all texts, each with the same marks as in English', (language) => {
  expect(marksByKey(locstr[language])).toEqual(marksByKey(locstr['en']))
  const empty = Object.entries(locstr[language]!).filter(([, text]) => !text.trim())
  expect(empty.map(([key]) => key)).toEqual(['::_'])
})

test('a language says its own name before it is loaded', () => {
  expect(namesAtFirst).toEqual(ownNames())
})

test('French and Spanish punctuation is complete', () => {
  const wrong = (language: string, isWrong: (text: string) => unknown) =>
    Object.values(locstr[language]!).filter((text) => isWrong(text))
  expect(wrong('fr', (text) => /[^\u00a0][:;?!»]|«[^\u00a0]/.test(text))).toEqual([])
  const count = (text: string, char: string) => text.split(char).length
  const isOpen = (text: string) => count(text, '¿') !== count(text, '?') || count(text, '¡') !== count(text, '!')
  expect(wrong('es', isOpen)).toEqual([])
})

/** Defaults that every use replaces, and texts that no screen shows. Their own words stand in for them. */
const unwritten = [
  'label_log_out',
  'header_map_guide',
  'logout_error',
  'button_delete',
  'label_clan_invite',
  'clanop',
  'iv',
]

test('the screens name no text that is missing', () => {
  const sources = import.meta.glob<string>(
    ['./**/*.ts', '!./strings/*.ts', '!./**/*.test.ts', '../compositelayouts/vrkx/*.ts'],
    { query: '?raw', import: 'default', eager: true },
  )
  // Sample entries of news and videos begin with a capital letter or a digit.
  const named = Object.values(sources).flatMap((source) => source.match(/(?<=::)[a-z]\w*/g) ?? [])
  const known = new Set([...Object.keys(locstr['en']!).map((key) => key.slice(2)), ...unwritten])
  expect(named.length).toBeGreaterThan(0)
  expect([...new Set(named)].filter((name) => !known.has(name))).toEqual([])
})

test('a language that does not load leaves the table as it is', async () => {
  const table: StringTable = { en: { '::a': 'A' } }
  const files: LanguageFiles = { ru: () => Promise.reject(new Error('offline')) }
  Object.assign(locstrings, { locstr: table, files })
  await Promise.all(['ru', 'xx', 'constructor'].map(loadLanguage))
  expect(table).toEqual({ en: { '::a': 'A' } })
})
