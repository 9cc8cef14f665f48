import { roundDecimal, scaleNumber, simplifyDecimal } from '../render_helper.ts'

export interface ScaleData {
  numLabels?: number
  /** "round", "truncate" or "scale", which shortens the labels above `beginScalePoint`. */
  roundingMode?: string
  digits?: number
  beginScalePoint?: number
  /** The values are shares and the labels percentages. */
  multiplyBy100?: boolean
}

/** The values at the lowest and the highest label, and all labels from the bottom. */
export interface GraphScale {
  low: number
  high: number
  labels: string[]
}

/** A scale that reaches past the values by a third of their range at both ends. */
export function createScale(values: readonly number[], data: ScaleData): GraphScale {
  const { roundingMode, digits = 0, beginScalePoint = 1, multiplyBy100 } = data
  const simplify = (value: number) => simplifyDecimal(value, digits, roundingMode)
  const lowest = Math.min(...values)
  const highest = Math.max(...values)
  const margin = roundDecimal((highest - lowest) / 3, 2)
  const low = simplify(lowest - margin)
  const high = simplify(highest + margin)
  const count = highest === lowest ? 1 : data.numLabels || 4
  if (count === 1) return { low, high, labels: [String(low)] }

  const toLabel = (value: number) => {
    const shown = simplify(multiplyBy100 ? value * 100 : value)
    const text = roundingMode === 'scale' ? scaleNumber(shown, beginScalePoint, digits) : shown
    return `${text}${multiplyBy100 ? '%' : ''}`
  }
  const step = (high - low) / (count - 1)
  const labels = Array.from({ length: count - 1 }, (_, index) => toLabel(lowest - margin + index * step))
  return { low, high, labels: [...labels, toLabel(highest + margin)] }
}
