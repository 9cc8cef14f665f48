/** A figure as the app writes it. */
export const write = (value = 0, digits = 0): string => value.toLocaleString('en-US', { maximumFractionDigits: digits })

/** The day of a time in ms or of a date text, as the app writes it on a phone with that locale and our time zone. */
export const writeDay = (time: number | string, locale = 'en-US'): string =>
  new Date(time).toLocaleDateString(locale, { year: '2-digit', month: '2-digit', day: '2-digit' }).replaceAll('/', '.')
