/** Small sums that the drawing code shares. */

export const DEG2RAD = Math.PI / 180
export const RAD2DEG = 180 / Math.PI

export const clamp = (value: number, min: number, max: number): number => Math.min(Math.max(value, min), max)

export const lerp = (from: number, to: number, t: number): number => from + (to - from) * t

/** 0 for what differs from it by no more than a rounding error. */
export const nearZero = (value: number): number => (Math.abs(value) < 1e-6 ? 0 : value)

/** The distance of two points, squared: enough to compare distances. */
export const dist2DSquared = (x1: number, y1: number, x2: number, y2: number): number => (x2 - x1) ** 2 + (y2 - y1) ** 2
