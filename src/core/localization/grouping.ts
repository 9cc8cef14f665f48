interface Grouping {
  separator: string
  /** Shorter numbers stay in one piece. */
  fewestDigits: number
  locales: readonly string[]
}

/** Where the web view's own formats are the same everywhere. */
const groupings: readonly Grouping[] = [
  {
    separator: ',',
    fewestDigits: 4,
    // biome-ignore format: a line is enough
    locales: ['en', 'en-US', 'en-GB', 'en-AU', 'en-CA', 'es-MX', 'es-US', 'ja', 'ja-JP', 'ko', 'ko-KR', 'th', 'th-TH', 'zh', 'zh-CN', 'zh-TW'],
  },
  { separator: '.', fewestDigits: 4, locales: ['de', 'de-DE', 'pt', 'pt-BR', 'tr', 'tr-TR'] },
  { separator: '.', fewestDigits: 5, locales: ['es', 'es-ES'] },
  { separator: '\u00a0', fewestDigits: 4, locales: ['cs', 'cs-CZ', 'ru', 'ru-RU', 'uk', 'uk-UA'] },
  { separator: '\u00a0', fewestDigits: 5, locales: ['pl', 'pl-PL'] },
  { separator: '\u202f', fewestDigits: 4, locales: ['fr', 'fr-FR'] },
]

let ownLocale: string | undefined

/** The web view's own when none is given. Of all that could tell it, the plural rules alone take no time to make. */
function languageTag(locale: string | undefined): string {
  if (locale) return locale.replace('_', '-')
  ownLocale ??= 'PluralRules' in Intl ? new Intl.PluralRules().resolvedOptions().locale : ''
  return ownLocale
}

export const groupDigits = (digits: string, separator: string): string => digits.replace(/\B(?=(\d{3})+$)/g, separator)

/**
 * Writes a whole number as `Intl.NumberFormat` does, whose first use takes a cheap phone longer than drawing a page.
 * Undefined where only that knows how.
 */
export function formatWholeNumber(number: number, locale: string | undefined): string | undefined {
  if (!Number.isSafeInteger(number) || Object.is(number, -0)) return undefined
  const tag = languageTag(locale)
  const grouping = groupings.find(({ locales }) => locales.includes(tag))
  if (!grouping) return undefined
  const { separator, fewestDigits } = grouping
  return Math.abs(number) < 10 ** (fewestDigits - 1) ? String(number) : groupDigits(String(number), separator)
}
