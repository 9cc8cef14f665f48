/**
 * The forms of a token, in the order in which they are tried. Every character belongs to exactly one token. Each stretch
 * of a substitution or styling run can be read in one way only, so that a run without an end costs no more than its
 * length.
 */
const forms = [
  /\$\{(?:[^${}]+(?=[${}])|\$\{[\w.[\]]+\}|\$[^{}]+(?=\}|\$\{))+\}/,
  /#\{(?!\})[^#{}]*(?:#[^{}]+)?\}/,
  /\s+/,
  /::\w+/,
  /\?\?[^A-Za-z0-9]/,
  /!!\w+/,
  /\w+/,
  /./,
]
const tokenPattern = new RegExp(forms.map((form) => form.source).join('|'), 'gu')

export const stringSplitter = (text: string): string[] => text.match(tokenPattern) ?? []

export const isKey = (token: string) => token.startsWith('::')
export const isLiteral = (token: string) => /^\?\?[^\w\s]+$/u.test(token)
export const isDebugWord = (token: string) => token.startsWith('!!') && token.length > 2
export const isSubstitution = (token: string) => token.startsWith('${') && token.endsWith('}')
export const isStyling = (token: string) => token.startsWith('#{') && token.endsWith('}')
export const isWhiteSpace = (token: string) => /^\s+$/.test(token)
