/** One text in the app's six languages. */
export type Text = readonly [en: string, ru: string, de: string, es: string, fr: string, pl: string]

/** The same change to each of a text's languages. */
export const mapText = (text: Text, change: (words: string, column: number) => string): Text =>
  text.map(change) as unknown as Text

/** Puts a value in the place of a text's "%". */
export const fillText = (pattern: Text, value: Text | string): Text =>
  mapText(pattern, (words, column) => words.replace('%', typeof value === 'string' ? value : value[column]!))

const written = ['en', 'ru', 'de', 'es', 'fr', 'pl']

/** In the other languages of the web API the English text bears the language's code, so that a change can be seen. */
export function inLanguage(text: Text, language: string): string {
  const column = written.indexOf(language.split(/[-_]/, 1)[0]!)
  return text[column] ?? `${text[0]} (${language})`
}

export function translateAll<Key extends string>(texts: Record<Key, Text>, language: string): Record<Key, string> {
  const entries = Object.entries<Text>(texts).map(([key, text]) => [key, inLanguage(text, language)])
  return Object.fromEntries(entries)
}
