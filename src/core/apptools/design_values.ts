import type { DataRecord } from '../data.ts'

/** The values of one use win over the tile's, and those over the defaults. A key that holds null counts as given. */
export function getValue(
  property: string,
  tileData: DataRecord | null | undefined,
  instanceData: DataRecord | null | undefined,
  defaultValue?: unknown,
): unknown {
  const source = [instanceData, tileData].find((data) => data && Object.hasOwn(data, property))
  return source ? source[property] : defaultValue
}

export function getValues(
  tileData: DataRecord | null | undefined,
  instanceData: DataRecord | null | undefined,
  defaultValues: DataRecord | null | undefined,
  ignoreProperties: readonly string[] = [],
): DataRecord {
  const keys = Object.keys({ ...tileData, ...instanceData, ...defaultValues })
  return Object.fromEntries(
    keys
      .filter((key) => !ignoreProperties.includes(key))
      .map((key) => [key, getValue(key, tileData, instanceData, defaultValues?.[key])])
      .filter(([, value]) => value !== undefined),
  )
}

/** The colour texts of a component; a value of another kind is passed over. */
export function getColors(
  tileData: DataRecord | null | undefined,
  instanceData: DataRecord | null | undefined,
  defaultColors: DataRecord,
): Record<string, string | undefined> {
  const sources = [instanceData?.['colors'], tileData?.['colors'], defaultColors] as (DataRecord | undefined)[]
  const color = (key: string) => sources.map((colors) => colors?.[key]).find((value) => typeof value === 'string')
  return Object.fromEntries(Object.keys(defaultColors).map((key) => [key, color(key) as string | undefined]))
}

export interface Size {
  width: number
  height: number
}

export interface Rect extends Size {
  x: number
  y: number
}

/**
 * Places a rectangle given in shares of a tile's size. One that would reach past the right or bottom edge is moved back
 * inside.
 */
export function calcRect(
  { width, height }: Size,
  rect: Rect,
  func: (value: number) => number = (value) => value,
): Rect {
  return {
    x: func(width * (rect.x + rect.width > 1 ? 1 - rect.width : rect.x)),
    y: func(height * (rect.y + rect.height > 1 ? 1 - rect.height : rect.y)),
    width: func(width * rect.width),
    height: func(height * rect.height),
  }
}
