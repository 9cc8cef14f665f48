import './built_in_formats.ts'
import { app } from '../app.ts'
import { tool_isTool } from '../apptools.ts'
import { formatWholeNumber } from './grouping.ts'

const currentLocale = () => (tool_isTool() ? 'en-US' : app.controller.locale)

/**
 * Makes a format for a locale as phones name it: "de_DE", "sr__#Latn", "en_US.UTF-8", even "C". What no format takes is
 * left out, from the end on.
 */
function createFormat<Format>(locale: string | undefined, create: (languageTag?: string) => Format): Format {
  const parts = (locale ?? '').split(/[_-]|[#@.].*/).filter(Boolean)
  for (; parts.length; parts.pop()) {
    try {
      return create(parts.join('-'))
    } catch {}
  }
  return create()
}

/** Making a format costs far more than using it, so each locale's is made once. */
function keepFormats<Format>(create: (languageTag?: string) => Format): (locale: string | undefined) => Format {
  const formats = new Map<string | undefined, Format>()
  return (locale) => {
    const format = formats.get(locale) ?? createFormat(locale, create)
    formats.set(locale, format)
    return format
  }
}

const shortDate = {
  year: '2-digit',
  month: '2-digit',
  day: '2-digit',
  hour: 'numeric',
  minute: '2-digit',
} as const
const inDays = { style: 'unit', unit: 'day', unitDisplay: 'long' } as const

const dateFormat = keepFormats((tag) => new Intl.DateTimeFormat(tag, shortDate))
const numberFormat = keepFormats((tag) => new Intl.NumberFormat(tag))
const dayFormat = keepFormats((tag) => new Intl.NumberFormat(tag, inDays))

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

/** "3 days" in the app's language, which is not always that of the phone. */
export const formatDays = (days: number): string => dayFormat(app.controller?.language).format(days)

/** What is no number gives the empty text. */
export function formatNumberForLocale(number?: number | string, locale: string | undefined = currentLocale()): string {
  const value = Number(number)
  if (Number.isNaN(value)) return ''
  return formatWholeNumber(value, locale) ?? numberFormat(locale).format(value)
}
