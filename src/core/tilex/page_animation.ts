import { type Tween, tween } from '../../platform/tween.ts'
import type { LayoutDefinition } from './layout_types.ts'

/** Seconds. */
const DELAY = 0.05
const DURATION = 0.25
/** How far beyond its own size a page starts outside, px. */
const FLYIN_MARGIN = 100

/** The whole number at the start of a style length. */
const PxToNumber = (length: string): number => Number.parseInt(length, 10) || 0

const running = new WeakMap<HTMLElement, Tween>()

export function DoFadeIn(element: HTMLElement): void {
  endRunning(element)
  element.style.opacity = '0'
  animate(element, { opacity: 1 }, DURATION)
}

export function DoFlyIn(element: HTMLElement, fromSide: LayoutDefinition['flyinFrom'], time?: number): void {
  endRunning(element)
  const { style } = element
  const [left = 0, top = 0] = [style.left, style.top].map(PxToNumber)
  const dx = PxToNumber(style.width) + FLYIN_MARGIN
  const dy = PxToNumber(style.height) + FLYIN_MARGIN
  if (fromSide === 'top' || fromSide === 'bottom') style.top = `${fromSide === 'top' ? top - dy : top + dy}px`
  else style.left = `${fromSide === 'left' ? left - dx : left + dx}px`
  animate(element, { left, top }, time || DURATION)
}

/** What comes while the element still moves finds it in its place, and opaque. */
function endRunning(element: HTMLElement): void {
  running.get(element)?.complete()
}

function animate(element: HTMLElement, to: { opacity?: number; left?: number; top?: number }, duration: number): void {
  const onComplete = () => running.delete(element)
  running.set(element, tween(element, { ...to, duration, delay: DELAY, onComplete }))
}
