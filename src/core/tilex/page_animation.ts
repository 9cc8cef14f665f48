import { type Tween, tween } from '../../platform/tween.ts'
import { PxToNumber } from './scrolling.ts'

export type Side = 'top' | 'bottom' | 'left' | 'right'

const DELAY = 0.05
const DURATION = 0.25
/** How far beyond its own size a page starts outside, px. */
const FLYIN_MARGIN = 100

/** A page that comes while the one before it still moves takes the element over. */
const running = new WeakMap<HTMLElement, Tween>()

function animate(
  element: HTMLElement,
  to: { opacity?: number; left?: number; top?: number },
  duration = DURATION,
): void {
  running.get(element)?.kill()
  running.set(element, tween(element, { ...to, duration, delay: DELAY }))
}

export function DoFadeIn(element: HTMLElement): void {
  element.style.opacity = '0'
  animate(element, { opacity: 1 })
}

/** @param time seconds */
export function DoFlyIn(element: HTMLElement, fromSide: Side = 'right', time?: number): void {
  const { style } = element
  const [left, top, width, height] = [style.left, style.top, style.width, style.height].map(PxToNumber) as Place
  const far = { x: width + FLYIN_MARGIN, y: height + FLYIN_MARGIN }
  const way = { top: [0, -far.y], bottom: [0, far.y], left: [-far.x, 0], right: [far.x, 0] } as const
  const [dx, dy] = way[fromSide]
  style.left = `${left + dx}px`
  style.top = `${top + dy}px`
  animate(element, { left, top }, time || DURATION)
}

type Place = [left: number, top: number, width: number, height: number]
