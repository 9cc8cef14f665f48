import type { DataRecord } from '../../core/data.ts'

/** A key that is there counts whatever it holds: 0 and the empty text are values. */
export function getValueOrDefault<T>(key: string, data: DataRecord | null | undefined, defaultValue: T): T {
  return data && Object.hasOwn(data, key) ? (data[key] as T) : defaultValue
}

const scalePoints = [0, 1e3, 1e4, 1e5, 1e6, 1e7, 1e8]

/** From which value on a text shortens numbers, by the choice in the composite file. */
export const textComponentSelectScalePoint = (index: number): number | undefined => scalePoints[index]
