/*
 * Holds colour stops and mixes the two around a position in proportion to its distance from them.
 * Stops may be added in any order: adding marks the list as unsorted, and the next request for a
 * colour sorts it first, since the search relies on ascending positions.
 */
import { Color, lerpColor } from '../../core/colortools.ts'

interface Stop {
  pos: number
  c: Color
}

/** Colours at positions, and what lies between them. */
export class LinearGradient {
  stops: Stop[] = []
  private dirty = false

  addStop(position: number, color: Color | string): void {
    this.stops.push({ pos: position, c: color instanceof Color ? color : new Color(color) })
    this.dirty = true
  }

  sort(): void {
    this.stops.sort((a, b) => a.pos - b.pos)
    this.dirty = false
  }

  /** The colours of the first and the last stop go on beyond them. */
  getColor(position: number): string {
    if (this.dirty) this.sort()
    // Of several stops at the requested position the first added is taken, because sorting keeps
    // the order of equals.
    const upper = this.stops.find(({ pos }) => pos >= position)
    const lower = this.stops.findLast(({ pos }) => pos < position)
    if (upper && lower && upper.pos > position) {
      return lerpColor(lower.c, upper.c, (position - lower.pos) / (upper.pos - lower.pos)).toRGBA()
    }
    const stop = upper ?? lower
    // Reached without stops, or with NaN, for which both comparisons fail.
    if (!stop) throw new Error(`The gradient has no colour for ${position}.`)
    return stop.c.toRGBA()
  }
}

export function createGradient(stops: readonly (readonly [position: number, color: string])[]): LinearGradient {
  const gradient = new LinearGradient()
  for (const [position, color] of stops) gradient.addStop(position, color)
  return gradient
}
