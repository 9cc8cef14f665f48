import { AppConfig } from '../config.ts'
import { app } from './app.ts'
import { getObjectValue, tool_isTool } from './apptools.ts'
import { readText } from './data.ts'
import { isDebugWord, isKey, isLiteral, isSubstitution, isWhiteSpace, stringSplitter } from './localization/tokens.ts'
import { needsNoKey, testLanguage, tool_TokenizeLocaleString } from './localization/tool.ts'
import { locstrings, textsOf } from './locstr.ts'

export { formatDate, formatNumberForLocale } from './localization/formats.ts'
export { GetLanguageNameId, getLanguageFlag, getLegalPolicyLink } from './localization/languages.ts'
export {
  tool_FormatLocalizationField,
  tool_GetTestString,
  tool_IsValidId,
  tool_SetTestLanguage,
  tool_SetTestString,
  tool_TokenizeLocaleString,
} from './localization/tool.ts'

/** Gives the value of a substitution: the text between "${" and "}". */
export type SubstitutionHandler = (symbol: string, data: unknown) => unknown

/** Substituted values may hold substitutions themselves. This many of those are filled, so that no text goes on forever. */
const maxNestedSubstitutions = 100

/**
 * The text that a token string shows in the current language: "::" keys are looked up, "${...}" is filled from the data
 * or by the handler, "??(" gives "(", plain words and styling runs "#{...}" stay. What is neither text nor number gives
 * the empty text.
 */
export function textResolve(key: unknown, data?: unknown, symbolHandler?: SubstitutionHandler): string {
  const language = tool_isTool() ? testLanguage : app.controller.language
  let nestedLeft = maxNestedSubstitutions

  const resolve = (value: unknown, nested: boolean): string => {
    if (typeof value !== 'string' && typeof value !== 'number') return ''
    return stringSplitter(String(value))
      .map((token) => {
        if (isLiteral(token)) return token === '??\\' ? '' : token.slice(2)
        if (AppConfig.debugLayout && isDebugWord(token)) return token.slice(2)
        if (isSubstitution(token)) {
          if (nested && nestedLeft-- <= 0) return ''
          return resolve(performVariableSubstitution(token.slice(2, -1), data, symbolHandler), true)
        }
        if (isWhiteSpace(token) || isNumber(token)) return token
        return textResolveForLanguage(token, language)
      })
      .join('')
  }
  return resolve(key, false)
}

/**
 * The text that a screen shows for what is either a token string or a text from outside: the name of a clan, or an answer
 * in the user's language. Only what begins with a key of the game, or with a blank before one, and needs no data, is
 * resolved; the rest shows as it came.
 */
export function localize(text: unknown): string {
  if (typeof text !== 'string') return textResolve(text)
  const [, key] = /^ ?(::\w+)/.exec(text) ?? []
  // One that no table has shows as words where the configuration says so, if it is made of several, unlike "::Wolves".
  const isKey = key && (isInTables(key) || (AppConfig['defaultEnglishLocalizationStrings'] && key.includes('_')))
  return isKey && !text.includes('${') ? textResolve(text) : text
}

/** The token string that shows a text as it is. */
export const asLiteral = (text: string): string => text.replace(/[:?!$#]/g, '??$&')

const isNumber = (token: string) => /^(\d+|0x[\da-f]+)$/i.test(token)

function performVariableSubstitution(id: string, data: unknown, symbolHandler?: SubstitutionHandler): unknown {
  if (tool_isTool()) return `^${id}^`
  if (data === undefined || data === null) throw new Error('Variable substitution was not given any data to work with.')
  return symbolHandler ? symbolHandler(id, data) : getObjectValue(data, id)
}

/** The text of one key in a language. A language without a table uses the English one; a single missing key does not. */
export function textResolveForLanguage(key: string, language: string): string {
  if (!isKey(key)) return AppConfig['debugLocalizationStrings'] ? `??${key}` : key
  if (key === '::__user_stated_country') return userStatedCountry(language)
  const text = textsOf(language)?.[key]
  if (text !== undefined) return text
  if (AppConfig['debugLocalizationStrings']) {
    console.log(`UNKNOWN LOCALIZATION KEY ::${key}:: requested for ${language}`)
    return key
  }
  return AppConfig['defaultEnglishLocalizationStrings'] ? key.slice(2).replaceAll('_', ' ') : ''
}

function userStatedCountry(language: string): string {
  const country = app.controller.userStatedCountry
  const name = getCountryName(String(country), language)
  if (!name) console.log(`ERROR: no country name found for ${country} in langset ${language}`)
  return name
}

/** The empty text when the applet has no name for the country. Its table spells languages like "pt-br". */
export const getCountryName = (code: string, language: string): string =>
  readText(getObjectValue(AppConfig['countryDict'], `${code}.${language.toLowerCase().replace('_', '-')}`))

/** Whether every key of a token string stands in the table of some language. */
export const doesKeyExist = (keyString: unknown): boolean =>
  tool_TokenizeLocaleString(keyString).every((token) => needsNoKey(token) || isInTables(token))

function isInTables(key: string): boolean {
  const { test: _, ...tables } = locstrings.locstr ?? {}
  return Object.values(tables).some((table) => Object.hasOwn(table, key))
}

export function getLanguages(): string[] {
  const languages = AppConfig['supportedLanguages'] as string[]
  return tool_isTool() ? [...new Set([...languages, 'test'])] : languages
}
