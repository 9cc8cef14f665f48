import { app } from '../../core/app.ts'
import { isRecord } from '../../core/data.ts'

/** The country's name in the current language; the empty text when the applet has none. */
export function getCountryNameFromCode(code: string): string {
  const { config, language } = app.controller
  const countries = config['countryDict']
  const names = isRecord(countries) ? countries[code] : undefined
  const name = isRecord(names) ? names[language] : undefined
  return typeof name === 'string' ? name : ''
}
