import { onEvent } from '../../core/groups.ts'
import { type Tween, tween } from '../../platform/tween.ts'
import type { Composite } from './composite.ts'

/** Composites this close to the screen are drawn already, in screen heights. */
const MARGIN = 0.5

/** Those this close load what they show. */
const LOADING_MARGIN = 2

/** Seconds. */
const ANIMATION_TIME = 1

/** More than any component ever saves at once. */
const MAX_SAVED_STATES = 100

/** Decides when a composite is drawn, and draws its components. */
export class CompositeRenderer {
  /** The animation value of the last draw. A composite that was never animated stays at 0. */
  lastPct = 0
  animationRequested = false
  private tween: Tween | undefined
  /** From the screen, in screen heights; 0 on it. */
  private distance = Number.POSITIVE_INFINITY

  constructor(readonly composite: Composite) {
    renderers.add(this)
  }

  configure(): void {
    this.cancelAnimation()
    this.lastPct = 0
  }

  /** Draws once with the next frame, however often it is called before. */
  requestDraw(pct = this.lastPct): void {
    this.lastPct = pct
    if (!requested.size) requestAnimationFrame(drawRequested)
    requested.add(this)
  }

  /** Lets all values grow from 0, as soon as the composite is loaded. */
  requestAnimation(): void {
    this.animationRequested = true
    if (this.composite.loaded) this.startAnimation()
  }

  onLoaded(): void {
    if (this.animationRequested) this.startAnimation()
  }

  private startAnimation(): void {
    this.cancelAnimation()
    const state = { pct: 0 }
    this.tween = tween(state, {
      pct: 1,
      duration: ANIMATION_TIME,
      onUpdate: () => this.draw(state.pct),
      onComplete: () => {
        this.tween = undefined
      },
    })
  }

  cancelAnimation(): void {
    this.animationRequested = false
    this.forceCompleteAnimations()
  }

  /** Brings the composite's own animation to its end, else those of its components. */
  forceCompleteAnimations(): void {
    if (this.tween) this.tween.complete()
    else if (!this.composite.components.filter(({ component }) => component.forceCompleteAnimations()).length) return
    this.requestDraw()
  }

  findPlace(screenHeight: number): void {
    const box = this.composite.container?.getBoundingClientRect()
    this.distance = box ? Math.max(0, -box.bottom, box.top - screenHeight) / screenHeight : Number.POSITIVE_INFINITY
  }

  /** Whether the composite was that close to the screen when its place was last found. */
  isOnScreen(margin: number): boolean {
    return this.distance <= margin
  }

  draw(pct = this.lastPct): void {
    this.lastPct = pct
    const { canvas, ctx } = this.composite
    if (!canvas || !ctx) return
    clear(canvas, ctx)
    for (const { component } of this.composite.components) {
      if (!component.isVisible()) continue
      try {
        ctx.save()
        // Lines and letters are sharp only where they stand on whole pixels.
        ctx.translate(Math.round(component.x), Math.round(component.y))
        component.update(pct)
        ctx.restore()
      } catch (error) {
        this.report(error as Error)
        // How many states the component has left open can't be told; restoring one too many does nothing.
        for (let state = 0; state < MAX_SAVED_STATES; state++) ctx.restore()
      }
    }
    this.composite.emit({ type: 'draw', ctx })
  }

  private report({ message, stack }: Error): void {
    this.composite.logging?.logErrorMsg(message, 'CompositeRender', null, stack)
    console.log(stack)
  }

  destroy(): void {
    this.tween?.kill()
    renderers.delete(this)
    requested.delete(this)
  }
}

/** Settings that the last draw has left behind go too. Older web views know only the slower way. */
function clear(canvas: HTMLCanvasElement, ctx: CanvasRenderingContext2D): void {
  const { width } = canvas
  if ('reset' in ctx) ctx.reset()
  else canvas.width = width
}

const renderers = new Set<CompositeRenderer>()
const requested = new Set<CompositeRenderer>()

/**
 * Gives a canvas to each composite that has come near the screen, and takes it from those that have left. All places are
 * read first: once a canvas has been put on the page, the next reading would lay the whole page out again.
 *
 * @returns those that have come
 */
function updateCanvases(checked: readonly CompositeRenderer[]): CompositeRenderer[] {
  // Even the height of the screen isn't to be had without a layout of the page.
  if (!checked.length) return []
  const screenHeight = document.documentElement.clientHeight
  for (const renderer of checked) renderer.findPlace(screenHeight)
  const gone = checked.filter((renderer) => renderer.composite.canvas && !renderer.isOnScreen(MARGIN))
  const come = checked.filter((renderer) => !renderer.composite.canvas && renderer.isOnScreen(MARGIN))
  for (const { composite } of gone) composite.onVisible(false)
  for (const { composite } of come) composite.onVisible(true)
  const soon = checked.filter((renderer) => renderer.isOnScreen(LOADING_MARGIN))
  // The page shows before they take their time.
  requestAnimationFrame(() => {
    for (const { composite } of soon) composite.wake()
  })
  return come
}

function drawRequested(): void {
  const renderers = [...requested]
  requested.clear()
  updateCanvases(renderers)
  for (const renderer of renderers) renderer.draw()
}

function drawNewlyVisible(): void {
  for (const renderer of updateCanvases([...renderers])) renderer.draw()
}

onEvent('scroll', 'scroll', drawNewlyVisible)
// Tiles have been placed anew, which can bring a composite into view without any scrolling.
window.addEventListener('transitionEvent', drawNewlyVisible)
// The keyboard has gone.
window.addEventListener('resize', drawNewlyVisible)
// Until its typeface has come, a text is drawn in another one.
document.fonts.addEventListener('loadingdone', () => {
  for (const renderer of renderers) renderer.requestDraw()
})
