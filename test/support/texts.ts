import { afterAll, beforeAll } from 'vitest'
import { type LanguageFiles, loadLanguage, locstrings, type StringTable, type Texts } from '../../src/core/locstr.ts'

/** An applet's texts are in force while a file's tests run, those of all languages. */
export function useTexts(locstr: StringTable, files: LanguageFiles): void {
  beforeAll(async () => {
    Object.assign(locstrings, { locstr, files })
    await Promise.all(Object.keys(files).map(loadLanguage))
  })
  afterAll(() => {
    delete locstrings.locstr
    delete locstrings.files
  })
}

/** What a text holds besides words: tags, substitutions, styling runs, keys. */
const marksIn = (text: string) => text.match(/<[^>]*>?|[$#]?\{[^}]*\}?|%\w|::\w+/g) ?? []

/** A translation has the same keys as the English texts, and the same marks in each. */
export const marksByKey = (texts: Texts = {}) =>
  Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, marksIn(text)]))

const count = (text: string, char: string) => text.split(char).length

const hasWrongPunctuation: Record<string, (text: string) => boolean> = {
  fr: (text) => /[^\u00a0][:;?!»]|«[^\u00a0]/.test(text),
  es: (text) => count(text, '¿') !== count(text, '?') || count(text, '¡') !== count(text, '!'),
}

/** French texts without the blank before a high mark, and Spanish questions and calls that nothing opens. */
export const findWrongPunctuation = (language: 'fr' | 'es', texts: Texts = {}) =>
  Object.values(texts).filter((text) => hasWrongPunctuation[language]?.(text))
