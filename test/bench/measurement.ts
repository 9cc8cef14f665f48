/** A line that `npm run bench` prints. */
export interface Measurement {
  name: string
  value: number
  /** A value above it is too much. */
  limit?: number
  unit?: string
}

export const median = (values: readonly number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0
