import { loadFonts } from '../platform/fonts.ts'

/** "::" key to text. */
export type Texts = Record<string, string>

/** Language code to texts. */
export type StringTable = Record<string, Texts>

/** The languages whose own texts aren't in the table from the start, by code. */
export type LanguageFiles = Record<string, () => Promise<{ texts: Texts }>>

/** The applet in use puts its texts here when it is loaded. */
export const locstrings: { locstr?: StringTable; files?: LanguageFiles } = {}

/** A stored language can have any name, also one that every object knows. */
const entryOf = <Entry>(table: Record<string, Entry> | undefined, language: string): Entry | undefined =>
  table && Object.hasOwn(table, language) ? table[language] : undefined

/** The texts of a language, or the English ones when it has none. */
export const textsOf = (language: string): Texts | undefined =>
  entryOf(locstrings.locstr, language) ?? locstrings.locstr?.['en']

/** Puts a language's own texts into the table. When they can't be loaded, what stands there stays. */
export async function loadTexts(language: string): Promise<void> {
  const { locstr, files } = locstrings
  const file = await entryOf(files, language)?.().catch(console.log)
  if (locstr && file) locstr[language] = file.texts
}

/** Loads a language's own texts and their fonts. */
export async function loadLanguage(language: string): Promise<void> {
  await loadTexts(language)
  await loadTextFonts(language)
}

/** Waits for the fonts of a language's texts: one that was fitted in a stand-in font is cut later. */
export async function loadTextFonts(language: string): Promise<void> {
  await loadFonts(Object.values(textsOf(language) ?? {}).join('') || 'a')
}
