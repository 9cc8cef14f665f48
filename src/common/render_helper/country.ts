import { app } from '../../core/app.ts'
import { getCountryName } from '../../core/localization.ts'

/** The country's name in the current language; the empty text when the applet has none. */
export const getCountryNameFromCode = (code: string): string => getCountryName(code, app.controller.language)
