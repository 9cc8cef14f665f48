/** A line that `npm run bench` prints. */
export interface Measurement {
  name: string
  value: number
  /** A value above it is too much. */
  limit?: number
  unit?: string
}

export const median = (values: readonly number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0

/** Lets the page draw what has come. */
export const pause = (ms = 5): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms))
