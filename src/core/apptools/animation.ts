/*
 * Supplies easing curves, which map progress from 0 to 1 onto a share of the way, and a wrapper
 * that tweens a bare number.
 */
import { type Easing, type Tween, tween } from '../../platform/tween.ts'

/**
 * Overshoots before it settles: at 0.5 it already gives about 1.088, so values pass their target
 * for a while.
 */
export const BackEaseOut: Easing = (p) => {
  const overshoot = 1.70158
  const q = p - 1
  return q * q * ((overshoot + 1) * q + overshoot) + 1
}

/**
 * Four parabolas that meet at 1; the later ones dip to 0.75, 0.9375 and 0.984375, each shallower
 * than the last.
 */
export const BounceEaseOut: Easing = (p) => {
  if (p < 1 / 2.75) return 7.5625 * p ** 2
  if (p < 2 / 2.75) return 7.5625 * (p - 1.5 / 2.75) ** 2 + 0.75
  if (p < 2.5 / 2.75) return 7.5625 * (p - 2.25 / 2.75) ** 2 + 0.9375
  return 7.5625 * (p - 2.625 / 2.75) ** 2 + 0.984375
}

export const CircEaseOut: Easing = (p) => Math.sqrt(1 - (p - 1) ** 2)

/** Stops a thousandth short of the end. */
export const ExpoEaseOut: Easing = (p) => 1 - 2 ** (-10 * p)

export const SineEaseOut: Easing = (p) => Math.sin((p * Math.PI) / 2)

/** Moves one number and calls back with it at every step. Times in seconds. */
export function DoTween(
  duration: number,
  initialValue: number | null | undefined,
  targetValue: number,
  ease: Easing | undefined,
  updateFunc: (value: number) => void,
  delay = 1,
): Tween {
  // The tween needs an object to write into, so the number is wrapped; a blank start counts as 0.
  const state = { value: initialValue || 0 }
  return tween(state, { value: targetValue, duration, delay, ease, onUpdate: () => updateFunc(state.value) })
}
