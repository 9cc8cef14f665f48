import type { LanguageFiles, StringTable } from '../core/locstr.ts'
import { en } from './strings/en.ts'

/** English is always there, since it stands in for a language without texts. */
export const locstr: StringTable = { en }

/** The first screen needs one of these at most. All together they would double what the applet loads. */
export const languageFiles: LanguageFiles = {
  ru: () => import('./strings/ru.ts'),
  fr: () => import('./strings/fr.ts'),
  de: () => import('./strings/de.ts'),
  es: () => import('./strings/es.ts'),
  pl: () => import('./strings/pl.ts'),
}
