import { app } from './app.ts'

export interface PhoneVerdict {
  valid: boolean
  /** The digits alone. */
  phone: string
}

/** Letters stand for the digits of a telephone's keys. */
const keys = ['abc', 'def', 'ghi', 'jkl', 'mno', 'pqrs', 'tuv', 'wxyz']

/** The digit of a typed character, the empty text for a separator, undefined for what no number holds. */
function digitOf(character: string): string | undefined {
  if (/[ ()\-+,]/.test(character)) return ''
  if (/[0-9]/.test(character)) return character
  const key = keys.findIndex((letters) => letters.includes(character.toLowerCase()))
  return key < 0 ? undefined : String(key + 2)
}

/** By a number's first digit, the second digits that lengthen its country code to three digits. */
const longCodes: Record<string, string> = {
  2: '12345689',
  3: '578',
  4: '2',
  5: '09',
  6: '789',
  8: '58',
  9: '679',
}

/** The country code that a number begins with. */
export function getRegionPrefix(digits: string): string {
  const [first = '', second = ''] = digits
  if (first === '1' || first === '7') return first
  const longSeconds = longCodes[first]
  if (!longSeconds) return ''
  return digits.slice(0, longSeconds.includes(second) ? 3 : 2)
}

/** Only North America's rules are known: no area begins with 0 or ends with 11, and 555-0 belongs to films. */
export const isValidNumberForRegion = (prefix: string, rest: string): boolean =>
  prefix !== '1' || !/^(0|.11|5550)/.test(rest)

/** Judges a number as it was typed, and gives what the purchase host wants of it. */
export function ValidatePhoneNumber(typed: string | null | undefined): PhoneVerdict {
  let phone = ''
  for (const character of typed ?? '') {
    const digit = digitOf(character)
    if (digit === undefined) return { valid: false, phone }
    phone += digit
  }
  const isNational = app.controller.userStatedCountry?.toUpperCase() === 'US' && !typed?.trim().startsWith('+')
  if (isNational && phone.length === 10) phone = `1${phone}`
  const prefix = getRegionPrefix(phone)
  return { valid: phone !== '' && isValidNumberForRegion(prefix, phone.slice(prefix.length)), phone }
}
