import type { FunctionEntry, FunctionTable } from './expression.ts'
import { formatDays } from './localization/formats.ts'
import { clamp } from './mathtools.ts'

const SECONDS_A_DAY = 86400

/** From the time stamp `from` to `to`, in seconds: whole days, rounded up, never below 0. */
const fullDays = (from: number, to: number) => Math.max(0, Math.ceil((to - from) / SECONDS_A_DAY))
const now = () => Date.now() / 1000

/** Each takes as many arguments as it declares. Values of other kinds turn into numbers as they enter the sum. */
const calculations: Record<string, (...values: number[]) => unknown> = {
  floor: Math.floor,
  ceil: Math.ceil,
  round: Math.round,
  trunc: Math.trunc,
  abs: Math.abs,
  sign: Math.sign,
  sqrt: Math.sqrt,
  pow: Math.pow,
  log: Math.log,
  min: Math.min,
  max: Math.max,
  clamp: (min: number, max: number, value: number) => clamp(value, min, max),
  premiumdays: (time: number) => fullDays(now(), time),
  datenow: () => Date.now(),
  daysago: (time: number) => (time ? formatDays(fullDays(time, now())) : '--'),
  pi: () => Math.PI,
  cos: Math.cos,
  sin: Math.sin,
  tan: Math.tan,
  atan: Math.atan,
  atan2: Math.atan2,
  acos: Math.acos,
  asin: Math.asin,
}

/** The function table of every expression that a screen holds. */
export const functions: FunctionTable = Object.fromEntries(
  Object.entries(calculations).map(([name, calculate]) => [
    name,
    {
      type: 'function',
      name,
      param_count: calculate.length,
      implementation: calculate as FunctionEntry['implementation'],
    },
  ]),
)
