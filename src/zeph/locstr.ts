/*
 * Pairs a table of texts per language with functions that load the full texts. Until its file is
 * loaded, an entry such as ru is a copy of the English table in which one later key wins over the
 * spread: '::button_label_russian' gives the Russian name, any other key the English text. English
 * is imported directly and so has no loader.
 */
import type { LanguageFiles, StringTable } from '../core/locstr.ts'
import { en } from './strings/en.ts'

/** A language that isn't loaded yet speaks English, but says its own name: the language buttons show it. */
export const locstr: StringTable = {
  en,
  ru: { ...en, '::button_label_russian': 'Русский' },
  de: { ...en, '::button_label_german': 'Deutsch' },
  es: { ...en, '::button_label_spanish': 'Español' },
  fr: { ...en, '::button_label_french': 'Français' },
  pl: { ...en, '::button_label_polish': 'Polski' },
  be: { ...en, '::button_label_belarusian': 'Беларуская' },
  cs: { ...en, '::button_label_czech': 'Čeština' },
  es_MX: { ...en, '::button_label_spanishmexico': 'Español (México)' },
  ja: { ...en, '::button_label_japanese': '日本語' },
  kk: { ...en, '::button_label_kazakh': 'Қазақша' },
  ko: en,
  pt_BR: { ...en, '::button_label_portuguesebrazil': 'Português (Brasil)' },
  th: { ...en, '::button_label_thai': 'ไทย' },
  tr: { ...en, '::button_label_turkish': 'Türkçe' },
  uk: { ...en, '::button_label_ukrainian': 'Українська' },
  zh_CN: { ...en, '::button_label_simplified_chinese': '简体中文' },
  zh_TW: { ...en, '::button_label_traditional_chinese': '繁體中文' },
}

/** A user needs one of these at most. */
export const languageFiles: LanguageFiles = {
  // The import sits inside a function, so a language is fetched only when its loader is called.
  // The paths are written out as literals, which lets a bundler make a separate chunk of each
  // file.
  ru: () => import('./strings/ru.ts'),
  de: () => import('./strings/de.ts'),
  es: () => import('./strings/es.ts'),
  fr: () => import('./strings/fr.ts'),
  pl: () => import('./strings/pl.ts'),
  be: () => import('./strings/be.ts'),
  cs: () => import('./strings/cs.ts'),
  es_MX: () => import('./strings/es_MX.ts'),
  ja: () => import('./strings/ja.ts'),
  kk: () => import('./strings/kk.ts'),
  ko: () => import('./strings/ko.ts'),
  pt_BR: () => import('./strings/pt_BR.ts'),
  th: () => import('./strings/th.ts'),
  tr: () => import('./strings/tr.ts'),
  uk: () => import('./strings/uk.ts'),
  zh_CN: () => import('./strings/zh_CN.ts'),
  zh_TW: () => import('./strings/zh_TW.ts'),
}
