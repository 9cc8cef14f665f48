import type { LanguageFiles, StringTable } from '../core/locstr.ts'
import { en } from './strings/en.ts'

/** A language that isn't loaded yet speaks English, but says its own name: the language buttons show it. */
export const locstr: StringTable = {
  ru: { ...en, '::button_label_russian': 'Русский' },
  fr: { ...en, '::button_label_french': 'Français' },
  en,
  de: { ...en, '::button_label_german': 'Deutsch' },
  es: { ...en, '::button_label_spanish': 'Español' },
  pl: { ...en, '::button_label_polish': 'Polski' },
}

/** A user needs one of these at most. All together they would double what the applet loads. */
export const languageFiles: LanguageFiles = {
  ru: () => import('./strings/ru.ts'),
  fr: () => import('./strings/fr.ts'),
  de: () => import('./strings/de.ts'),
  es: () => import('./strings/es.ts'),
  pl: () => import('./strings/pl.ts'),
}
