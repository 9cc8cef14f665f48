/** A line that `npm run bench` prints. */
export interface Measurement {
  name: string
  value: number
  /** A value above it is too much. */
  limit?: number
  unit?: string
}

/** Milliseconds until the page has laid itself out after the work. */
export function timeLayout(page: Element, work: () => void): number {
  const start = performance.now()
  work()
  void page.scrollHeight
  return performance.now() - start
}

export const median = (values: readonly number[]): number => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0
