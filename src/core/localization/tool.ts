/**
 * What an editor of token strings needs while somebody types into its fields. The app itself uses none of it.
 */
import { AppConfig } from '../../config.ts'
import { tool_isTool } from '../apptools.ts'
import { locstrings } from '../locstr.ts'
import { isDebugWord, isKey, isLiteral, isStyling, isSubstitution, isWhiteSpace, stringSplitter } from './tokens.ts'

/** The language of a tool, which has no controller to ask. */
export let testLanguage = 'en'

export function tool_SetTestLanguage(lang: string): void {
  testLanguage = lang
}

export function tool_SetTestString(id: string, value: string): void {
  locstrings.locstr ??= {}
  locstrings.locstr['test'] ??= {}
  locstrings.locstr['test'][id] = value
}

export const tool_GetTestString = (id: string): string | undefined => locstrings.locstr?.['test']?.[id]

const characters: Record<string, string> = {
  '\\n': '\n',
  '\\t': '\t',
  '\\r': '\r',
  '\\f': '\f',
  '\\b': '\b',
  '\\g': 'g',
}
const escapes: Record<string, string> = { '\n': '\\n', '\t': '\\t', '\r': '\\r', '\f': '\\f' }

/** An escaped "\" stays as it is, so that it doesn't escape what follows. */
const fromField = (text: string) => text.replace(/\\./g, (pair) => characters[pair] ?? pair)
const toField = (text: string) => text.replace(/[\n\t\r\f]/g, (char) => escapes[char]!)

/** Cuts a token string into its tokens; a tool gets those of a field that is being typed, unless `override` is set. */
export function tool_TokenizeLocaleString(str: unknown, override = false): string[] {
  const text = str === undefined || str === null ? '' : String(str)
  return override || !tool_isTool() ? stringSplitter(text) : fieldTokens(text)
}

/** Half-typed markers stay together with what follows them, and a "\" keeps a marker from beginning a token. */
function fieldTokens(field: string): string[] {
  const text = fromField(field)
  const tokens: string[] = []
  for (let start = 0, end = 0; start < text.length; start = end) {
    end = tokenEnd(text, start)
    tokens.push(toField(text.slice(start, end)))
  }
  return tokens
}

const isBlank = (char: string) => char <= ' '

function tokenEnd(text: string, start: number): number {
  const first = text[start]!
  if (first === '$' || first === '#') return text[start + 1] === '{' ? runEnd(text, start) : start + 1
  if (':?!'.includes(first)) return tagEnd(text, start)
  const isOther = isBlank(first)
    ? (char: string) => !isBlank(char)
    : (char: string) => isBlank(char) || ':?!$#'.includes(char)
  let end = start + 1
  while (end < text.length && !isOther(text[end]!)) end++
  return end
}

/** A key or literal may hold markers among its first three characters; a debug word holds none behind its own. */
function tagEnd(text: string, start: number): number {
  const marker = text[start]!
  const escapable = marker === '!' ? /[:?$!\\\s]/ : /[:?$!\\]/
  let end = start + 1
  while (end < text.length && !isBlank(text[end]!)) {
    const char = text[end]!
    const length = end - start
    const isPrefix = length <= 2 && char === marker && text[end - 1] === marker
    if (':?$!'.includes(char) && !isPrefix && (marker === '!' || length > 2)) return end
    end++
    if (char !== '\\') continue
    if (!escapable.test(text[end] ?? '')) return end
    end++
  }
  return end
}

/** A substitution or styling run ends with the "}" that closes it, whatever is nested in it. */
function runEnd(text: string, start: number): number {
  const marker = text[start]
  let depth = 0
  for (let at = start + 2; at < text.length; at++) {
    const char = text[at]
    if (char === '}' && depth-- === 0) return at + 1
    if (char === '\\' || char === marker) at++
    if (char === marker && text[at] === '{') depth++
  }
  return text.length
}

/** "??" and punctuation, in which a "\" may only stand before a marker or another "\". */
const isWellFormedLiteral = (token: string) => isLiteral(token) && !/\\[^\\$!?:]|[^\\]\\$/.test(token)

/** Substitutions, styling runs, literals and white space need no entry in a string table. */
export const needsNoKey = (token: string) =>
  isWellFormedLiteral(token) || isSubstitution(token) || isStyling(token) || isWhiteSpace(fromField(token))

/** Whether a field can be stored: plain words can't. */
export const tool_IsValidId = (id: unknown): boolean =>
  tool_TokenizeLocaleString(id).every(
    (token) => /^::\w+$/.test(token) || needsNoKey(token) || (AppConfig.debugLayout && isDebugWord(token)),
  )

/** Corrects a field after each change: completes markers, and replaces what a key or an address can't hold. */
export function tool_FormatLocalizationField(oldField: unknown, newField: unknown): string {
  const oldTokens = tool_TokenizeLocaleString(oldField)
  return tool_TokenizeLocaleString(newField)
    .map((token, index) => formatToken(oldTokens[index] ?? '', token))
    .join('')
}

function formatToken(oldToken: string, token: string): string {
  if (isWhiteSpace(fromField(token)) || ['??', '::', '!!'].includes(token)) return token
  if (token[0] === '?' || token[0] === '!') return formatMarker(oldToken, token)
  if (token[0] === ':') return formatKey(oldToken, token)
  if (token[0] === '$') return formatSubstitution(oldToken, token)
  return token
}

/** The first "?" or "!" brings the second with it, unless the second was just deleted. */
function formatMarker(oldToken: string, token: string): string {
  const prefix = token[0]! + token[0]
  return token.length === 1 && oldToken !== prefix ? prefix : token
}

function formatKey(oldToken: string, token: string): string {
  // Without its prefix a key is gone.
  if (isKey(oldToken) && !isKey(token)) return ''
  if (token === ':') return '::'
  const key = token.toLowerCase()
  return key.slice(0, 2) + key.slice(2).replace(/[^\w\s]/g, '_')
}

function formatSubstitution(oldToken: string, token: string): string {
  if (!oldToken && token === '$') return '${}'
  const [, address, close] = /^\$\{(.*?)(\}?)$/s.exec(token) ?? []
  if (address === undefined) return token
  return `\${${address.replace(/[^\w.${}-]/g, '_')}${close}`
}
