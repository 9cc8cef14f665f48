import './built_in_formats.ts'
import { app } from '../app.ts'
import { tool_isTool } from '../apptools.ts'

/** Making a format costs far more than using it. */
const dateFormats = new Map<string | undefined, Intl.DateTimeFormat>()
const numberFormats = new Map<string | undefined, Intl.NumberFormat>()

const currentLocale = () => (tool_isTool() ? 'en-US' : app.controller.locale)

/** Some phones write "de_DE", "zh_TW_#Hant" or "de_DE@calendar=gregorian", which the formats refuse. */
const languageTag = (locale: string | undefined) => locale?.replace(/[_-]?[#@].*/, '').replaceAll('_', '-') || undefined

function dateFormat(locale: string | undefined): Intl.DateTimeFormat {
  let format = dateFormats.get(locale)
  if (!format) {
    format = new Intl.DateTimeFormat(languageTag(locale), {
      year: '2-digit',
      month: '2-digit',
      day: '2-digit',
      hour: 'numeric',
      minute: '2-digit',
    })
    dateFormats.set(locale, format)
  }
  return format
}

/**
 * The short date of a time in ms since 1970 or of a date text, such as "31.12.19", on demand the locale's date and
 * time. What is no date gives the empty text.
 */
export function formatDate(timestamp: unknown, showTime = false): string {
  const time = Number(timestamp)
  const date = new Date(Number.isNaN(time) ? String(timestamp) : time)
  if (time === 0 || Number.isNaN(date.getTime())) return ''
  const text = dateFormat(currentLocale()).format(date)
  if (showTime) return text
  return (text.match(/\p{Nd}+/gu) ?? []).slice(0, 3).join('.')
}

export function formatNumberForLocale(number: number | string, locale: string | undefined = currentLocale()): string {
  let format = numberFormats.get(locale)
  if (!format) {
    format = new Intl.NumberFormat(languageTag(locale))
    numberFormats.set(locale, format)
  }
  return format.format(Number(number))
}
