/** From the share of the time that has passed to the share of the way; both run from 0 to 1. */
export type Easing = (progress: number) => number

interface TweenOptions {
  /** Seconds. */
  duration: number
  /** Seconds; 0 when not given. */
  delay?: number
  /** A quadratic ease-out when not given. */
  ease?: Easing
  onUpdate?: () => void
  onComplete?: () => void
}

/** Where the change ends: styles of a page element (its place in px), or any numbers of a record. */
type TweenValues<Target> = Target extends HTMLElement
  ? { opacity?: number; left?: number; top?: number }
  : { [Field in keyof Target as Target[Field] extends number ? Field : never]?: number }

export interface Tween {
  /** May be replaced until it is called. */
  onComplete: (() => void) | undefined
  /** False before its delay has passed and once it has ended. */
  isActive(): boolean
  /** Jumps to the end: the last update and the completion are called at once. */
  complete(): void
  /** Leaves everything as it stands and calls nothing more. */
  kill(): void
}

const quadraticEaseOut: Easing = (progress) => 1 - (1 - progress) ** 2

/** No frame is drawn while a screen is built; a change then goes on from where it was seen last. In ms. */
const LONGEST_STEP = 100

/** Changes the target frame by frame, from what it is when the delay has passed. */
export function tween<Target extends object>(target: Target, to: TweenValues<Target> & TweenOptions): Tween {
  const { duration, delay = 0, ease = quadraticEaseOut, onUpdate, onComplete, ...values } = to
  const ends = Object.entries(values as Record<string, number>)
  let begins: number[] | undefined
  let elapsed = -delay * 1000
  let lastFrame: number | undefined

  const show = (progress: number) => {
    begins ??= ends.map(([name]) => read(target, name))
    const share = ease(progress)
    for (const [index, [name, end]] of ends.entries()) write(target, name, begins[index]! * (1 - share) + end * share)
    onUpdate?.()
  }
  /** Where it should end, even when the easing falls short of that. Reading styles would make the page lay itself out. */
  const showEnd = () => {
    for (const [name, end] of ends) write(target, name, end)
    onUpdate?.()
  }
  const step = (now: number) => {
    elapsed += Math.min(now - (lastFrame ?? now), LONGEST_STEP)
    lastFrame = now
    if (elapsed >= duration * 1000) {
      handle.complete()
      return
    }
    frame = requestAnimationFrame(step)
    if (elapsed >= 0) show(elapsed / 1000 / duration)
  }
  let frame = requestAnimationFrame(step)

  const handle: Tween = {
    onComplete,
    isActive: () => frame !== 0 && begins !== undefined,
    complete() {
      handle.kill()
      showEnd()
      handle.onComplete?.()
    },
    kill() {
      cancelAnimationFrame(frame)
      frame = 0
    },
  }
  return handle
}

function read(target: object, name: string): number {
  if (!(target instanceof HTMLElement)) return Reflect.get(target, name)
  return Number.parseFloat(getComputedStyle(target).getPropertyValue(name)) || 0
}

function write(target: object, name: string, value: number): void {
  if (target instanceof HTMLElement) target.style.setProperty(name, name === 'opacity' ? `${value}` : `${value}px`)
  else Reflect.set(target, name, value)
}
