import { join_char, pad } from './texts.ts'

/** When the app was loaded, ms since 1970. */
export const start = Date.now()

/** The time since then, such as "01:02:03.004"; leading parts that are 0 are left out. */
function getTimestamp(since: number): string {
  let rest = Date.now() - since
  const parts = [86_400_000, 3_600_000, 60_000, 1000].map((unit) => {
    const part = Math.floor(rest / unit)
    rest %= unit
    return part
  })
  while (parts.length > 1 && parts[0] === 0) parts.shift()
  return `${parts.map((part) => pad(part, 2, '0')).join(':')}.${pad(rest, 3, '0')}`.padStart(12)
}

/**
 * Makes a function that writes its values in one console line, for developers to switch on.
 *
 * @param timestamp the time that the stamps count from, ms since 1970
 */
export function getLogFunction(
  enabled: boolean,
  timestamp?: number | null,
  label?: string,
  separator?: string,
): (...values: unknown[]) => void {
  if (!enabled) return () => {}
  return (...values) => {
    const line = [
      ...(typeof timestamp === 'number' ? [getTimestamp(timestamp)] : []),
      ...(label ? [label] : []),
      ...values,
    ]
    if (separator === undefined) console.log(...line)
    else console.log(join_char(separator, line))
  }
}
