/*
 * Stands in for `Intl` in a web view that has none. The last statement puts both classes there
 * when the module is loaded, so it has to be imported before the first format is made. Each class
 * looks up its locale's entry once, in the constructor, and `format` writes from that entry alone.
 */
import { groupDigits } from './grouping.ts'

/** How a locale writes dates, times and numbers. */
interface LocaleFormat {
  dateSep: string
  dateForm: 'mmdd' | 'ddmm'
  hourFormat: 'h' | 'hh'
  /** Hours on the clock. */
  mod: 12 | 24
  /** Stands between the date and the blank before the time. */
  dtSep: string
  decimal: string
  group: string
}

const english: LocaleFormat = {
  dateSep: '.',
  dateForm: 'mmdd',
  hourFormat: 'h',
  mod: 12,
  dtSep: ',',
  decimal: '.',
  group: ',',
}
const european: LocaleFormat = { ...english, dateForm: 'ddmm', hourFormat: 'hh', mod: 24, decimal: ',', group: '.' }

const localeFormats: Record<string, LocaleFormat> = {
  'en-us': english,
  'en-gb': { ...european, decimal: '.', group: ',' },
  en: english,
  pl: { ...european, group: ' ' },
  de: european,
  fr: { ...european, dtSep: '', group: ' ' },
  es: { ...european, hourFormat: 'h', dtSep: '' },
  'es-mx': { ...european, hourFormat: 'h', dtSep: '', decimal: '.', group: ',' },
  tr: { ...european, dateSep: ' ', dtSep: '' },
  ru: { ...european, hourFormat: 'h', group: ' ' },
}

function getLocaleData(name = 'en'): LocaleFormat {
  const locale = name.toLowerCase()
  // The full name is tried first, then its language, then English: "de-AT" ends at `de`, and "pt"
  // at `english`.
  return localeFormats[locale] ?? localeFormats[locale.split('-')[0]!] ?? english
}

const twoDigits = (number: number) => String(number).padStart(2, '0')

function formatTime(date: Date, { hourFormat, mod }: LocaleFormat): string {
  const hours = date.getHours()
  // On a clock of 12 hours both 0 and 12 leave a remainder of 0, which `||` turns into 12.
  const shown = mod === 12 ? hours % 12 || 12 : hours
  const half = hours < 12 ? 'AM' : 'PM'
  return `${hourFormat === 'hh' ? twoDigits(shown) : shown}:${twoDigits(date.getMinutes())}${mod === 12 ? half : ''}`
}

export class DateTimeFormat {
  private readonly data: LocaleFormat

  constructor(locale?: string) {
    this.data = getLocaleData(locale)
  }

  format(date: Date): string {
    const { dateForm, dateSep, dtSep } = this.data
    const day = twoDigits(date.getDate())
    const month = twoDigits(date.getMonth() + 1)
    // 2005 leaves 5, which is padded to "05".
    const year = twoDigits(date.getFullYear() % 100)
    const parts = dateForm === 'mmdd' ? [month, day, year] : [day, month, year]
    return `${parts.join(dateSep)}${dtSep} ${formatTime(date, this.data)}`
  }
}

export class NumberFormat {
  private readonly data: LocaleFormat

  constructor(locale?: string) {
    this.data = getLocaleData(locale)
  }

  format(number: number): string {
    // The sign is set aside here and put back at the end: in English -1234.5 is split into "1234"
    // and "5" and becomes "-1,234.5".
    const [whole = '', fraction] = String(Math.abs(number)).split('.')
    const grouped = groupDigits(whole, this.data.group)
    return `${number < 0 ? '-' : ''}${grouped}${fraction ? this.data.decimal + fraction : ''}`
  }
}

/** Old web views have no formats of their own. */
if (typeof Intl === 'undefined') globalThis.Intl = { DateTimeFormat, NumberFormat } as unknown as typeof Intl
