import { formatNumberForLocale } from '../../core/localization.ts'

/** One for each division by 1000. */
const SCALE_SUFFIXES = ['', 'K', 'M', 'B', 'T', 'Q']

/** 0 for whatever holds no number: null, the empty text, a word. */
const toNumber = (value: unknown): number =>
  typeof value === 'number' || typeof value === 'string' ? Number(value) || 0 : 0

/** The number as the current locale writes it. Like the other functions here, it gives 0 and non-numbers back as they are. */
export function formatNumber<T>(num: T): T | string {
  const value = toNumber(num)
  return value ? formatNumberForLocale(value) : num
}

/** Shortens a number above the start to thousands ("150K"), millions and so on. */
export function scaleNumber<T>(num: T, beginScaleAmount = 100000, significantDigits = 2): T | string {
  let value = toNumber(num)
  if (!value) return num
  let divisions = 0
  if (value > beginScaleAmount) {
    while (value > 1000 && divisions < SCALE_SUFFIXES.length - 1) {
      value /= 1000
      divisions++
    }
  }
  return `${formatNumber(roundDecimal(value, significantDigits))}${SCALE_SUFFIXES[divisions]}`
}

/**
 * The text of a value that counts up to its full size: `pct` is the share that is reached. Values with a percent unit
 * are shares themselves and show as hundredths.
 */
export function formatText(value: unknown, units?: string | null, pct = 1, includeUnit = false): string {
  const number = typeof value === 'string' && !value.trim() ? Number.NaN : Number(value ?? Number.NaN)
  if (Number.isNaN(number)) return '--'
  const hasFraction = Math.abs(number - Math.round(number)) > 0.01
  const precision = hasFraction ? 10 : 1
  const shown = isPercentage(units) ? Math.round(number * pct * 100) : Math.round(number * pct * precision) / precision
  return `${scaleNumber(shown)}${(includeUnit && units) || ''}`
}

export const isPercentage = (unit?: string | null): boolean => !!unit?.includes('%')

const ROMAN_DIGITS = [
  ['', 'I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII', 'IX'],
  ['', 'X', 'XX', 'XXX', 'XL', 'L', 'LX', 'LXX', 'LXXX', 'XC'],
  ['', 'C', 'CC', 'CCC', 'CD', 'D', 'DC', 'DCC', 'DCCC', 'CM'],
]

/** The Roman numeral of a positive whole number; the empty text for 0 and non-numbers. */
export function romanizeNumber(num: unknown): string {
  const value = Math.max(0, Math.floor(toNumber(num)))
  const [ones, tens, hundreds] = ROMAN_DIGITS.map((digits, place) => digits[Math.floor(value / 10 ** place) % 10])
  return `${'M'.repeat(value / 1000)}${hundreds}${tens}${ones}`
}

/** Cuts the number towards minus infinity. */
export const truncateDecimal = <T>(num: T, significantDigits: number): T | number =>
  toDecimals(num, significantDigits, Math.floor)

/** Rounds the number to the nearest, halves upward. */
export const roundDecimal = <T>(num: T, significantDigits: number): T | number =>
  toDecimals(num, significantDigits, Math.round)

export function simplifyDecimal<T>(num: T, significantDigits: number, mode?: string): T | number {
  if (mode === 'truncate') return truncateDecimal(num, significantDigits)
  return mode === 'round' ? roundDecimal(num, significantDigits) : num
}

function toDecimals<T>(num: T, digits: number, toWhole: (value: number) => number): T | number {
  const value = toNumber(num)
  const scale = Math.max(1, 10 ** digits)
  return value ? toWhole(value * scale) / scale : num
}
