import type { HttpFailure } from '../../platform/http.ts'

/** Blank or missing errors give the empty text; else the result holds both the message and the stack. */
export function getMessageAndStack(err: unknown): string {
  if (!err) return ''
  const { message, stack } = err as Partial<Error>
  const text = message ?? String(err)
  return stack?.includes(text) ? stack : `${text} \n${stack ?? ''}`
}

/**
 * Blanks the access tokens of the addresses and JSON records in a text, encoded ones too: a failing server may repeat
 * what it was asked, and what is logged leaves the phone.
 */
export const blankTokens = (text: string): string =>
  text.replace(/(access_token(?:=|%3D|\\*"\s*:\s*\\*"))(?:(?!%26|%23|\\+")[^&#\s"'<>])*/gi, '$1')

/** Says what has become of a failed HTTP request. */
export function extractHTTPRequestError(
  { status, responseText }: { status: number; responseText?: string },
  textStatus: string,
  errorThrown: string,
  fullURI = '',
): string {
  const response = responseText ? `\nResponse Text:${responseText}` : ''
  return `${fullURI}\n(${status}): ${textStatus}: ${errorThrown}${response}`
}

export const describeHttpFailure = ({ status, statusText, error, body }: HttpFailure, url: string): string =>
  extractHTTPRequestError({ status, responseText: body }, statusText, error, url)

export const getCallstack = (): string => new Error().stack ?? ''

/** A short random identifier of digits and lower-case letters. */
export const createId = (): string => Math.round(Math.random() * (2 ** 52 - 1)).toString(36)

/** Reads a JSON text; what is none comes back as it is. */
export function safeParse(v: unknown): unknown {
  try {
    return typeof v === 'string' ? JSON.parse(v) : v
  } catch {
    return v
  }
}

export function safeStringify(v: unknown): string {
  try {
    return JSON.stringify(v) ?? String(v)
  } catch {
    return String(v)
  }
}

/** Fills a text up to a length, in front unless `right` is set. A length of 0 leaves even a number as it is. */
export function pad<T>(msg: T, len: number | null | undefined, pc = ' ', right = false): string | T {
  if (!len) return msg
  const text = String(msg ?? '')
  return right ? text.padEnd(len, pc) : text.padStart(len, pc)
}

function toText(value: unknown): string {
  if (value === null || value === undefined || typeof value === 'function') return ''
  if (value instanceof Error) return getMessageAndStack(value)
  return typeof value === 'object' ? safeStringify(value) : String(value)
}

/** Joins values of any kind into one line. */
export const join_char = (j: string, args: readonly unknown[]): string => (args || []).map(toText).join(j)

export const join = (...args: unknown[]): string => join_char('', args)

const words = (classList: string | null | undefined) => (classList ?? '').split(' ')

export function addClass(cls: string, classList?: string | null): string {
  const list = classList ? words(classList) : []
  return (list.includes(cls) ? list : [...list, cls]).join(' ')
}

export function removeClass(cls: string, classList?: string | null): string {
  const list = words(classList)
  const index = list.indexOf(cls)
  return (index < 0 ? list : list.toSpliced(index, 1)).join(' ')
}

/** The texts between "${" and "}". */
export const templateStringSplit = (templateString: string): (string | undefined)[] =>
  [...templateString.matchAll(/\$\{([^}]*)\}/g)].map(([, text]) => text || undefined)
