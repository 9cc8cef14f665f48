import { type IsMeant, watchDoubleTap } from '../../platform/double_tap.ts'
import { app } from '../app.ts'
import { toggleClasses } from '../render/classes.ts'
import { styleSizeString } from '../render/fonts.ts'
import type { Tile } from '../tilex/index.ts'

/** Style classes, or inline style properties. */
export type ControlStyle = string | Partial<CSSStyleDeclaration>

/** Room that a panel leaves free at both sides and takes for its border, px. */
export const PANEL_MARGINS = 22
/** Wider screens get panels of a fixed shape. */
export const WIDE_SCREEN = 600

export const MASK_ID = 'controlmask'
const OUT_OF_SIGHT = '-9999px'
const ABOVE_MASK = '4'

interface ShownControl {
  tile: Tile | null
  ignoresTouchController: boolean
  /** The element that stays visible next to the control, and its own z-order. */
  anchor: HTMLElement | null
  anchorZ: string
  routing: AbortController
}

/** The controls that are shown; the mask holds them in the order of showing. */
const shownControls = new WeakMap<Element, ShownControl>()

let ignoreTouch = false
/**
 * Whether the last tap means the control on top. Who opens or uncovers one by a double tap would answer it by the second
 * half.
 */
export let isMeant: IsMeant = () => true

/** Puts the dimming mask into the page. Everything that shows over a screen lies on it. */
export function InitControls(): void {
  ignoreTouch = false
  const mask = document.createElement('div')
  mask.id = MASK_ID
  Object.assign(mask.style, {
    position: 'absolute',
    width: '100vw',
    height: '100vh',
    border: 'none',
    overflow: 'hidden',
    background: 'rgba(0, 0, 0, 0.8)',
  })
  mask.addEventListener('touchend', OnControlMaskTouchEnd)
  document.body.append(mask)
  app.controller.controlMask = mask
}

/** A touch ends on the element that it began on: the mask itself, or something in a control. */
function OnControlMaskTouchEnd({ target, currentTarget }: TouchEvent): void {
  if (target === currentTarget && !ignoreTouch && isMeant()) app.controller.OnCancel()
}

/** While set, touches on the mask cancel nothing. */
export function SetIgnoreControlMaskTouch(ignore: boolean): void {
  ignoreTouch = ignore
}

export function ShowControlMask(): void {
  const { controlMask } = app.controller
  if (controlMask) Object.assign(controlMask.style, { zIndex: '3', left: '0px', top: '0px' })
}

/** Hides the control that was shown last, and with the last one the mask. */
export function HideControlMask(): void {
  hideControl(app.controller.currentControl)
}

/** A new element on the mask, not yet in sight. */
export function CreateControl(controlStyle?: ControlStyle | null): HTMLElement {
  const control = document.createElement('div')
  if (!applyStyleToElement(control, controlStyle)) {
    Object.assign(control.style, { border: '2px solid #1e1e1e', background: '#000000' })
  }
  Object.assign(control.style, { position: 'absolute', left: OUT_OF_SIGHT, top: '0px', zIndex: ABOVE_MASK })
  app.controller.controlMask?.append(control)
  return control
}

/**
 * Shows a control over the screen, px from its upper left corner. The back button and a touch on the mask cancel it.
 *
 * @param tile gets the touches on the control and is told of the cancel; without a tile a cancel closes the control
 * @param anchor an element of the page that stays in sight beside the control
 * @param ignoreTouchController leaves the touches on the control to whatever it holds
 */
export function ShowControl(
  control: HTMLElement,
  left: number,
  top: number,
  tile: Tile | null = null,
  anchor: HTMLElement | null = null,
  ignoreTouchController = false,
): void {
  const { controlMask, touchController } = app.controller
  hideControl(control)
  // Of two controls the later one lies on top.
  if (controlMask && controlMask.lastElementChild !== control) controlMask.append(control)
  Object.assign(control.style, {
    display: 'block',
    left: styleSizeString(left, 'px'),
    top: styleSizeString(top, 'px'),
  })
  const routing = new AbortController()
  const anchorZ = anchor?.style.zIndex || '1'
  shownControls.set(control, { tile, ignoresTouchController: ignoreTouchController, anchor, anchorZ, routing })
  if (anchor) anchor.style.zIndex = ABOVE_MASK
  touchController?.RegisterForCancel(tile, tile ? null : { control })
  if (!ignoreTouchController) routeTouches(control, tile, routing.signal)
  updateCurrentControl()
  ShowControlMask()
}

/** Takes a control away, shown or not, and leaves all others as they are. */
export function DestroyControl(control?: HTMLElement | null): void {
  if (!control) return
  if (!app.controller.currentControlIgnoreTouch) app.controller.touchController?.Unsuspend()
  hideControl(control)
  control.remove()
}

/** Gives the element a style; false when there is none. */
export function applyStyleToElement(element: HTMLElement, style?: ControlStyle | null): boolean {
  if (!style) return false
  if (typeof style === 'string') toggleClasses(element, style, true)
  else Object.assign(element.style, style)
  return true
}

/**
 * The largest panel that the screen has room for: all of it but an edge, or on a screen wider than `wideFrom` one of
 * `wideWidth` and a fixed shape. All px.
 */
export function largestPanel(wideFrom: number, wideWidth: number): { width: number; height: number; top: number } {
  const { curWidth, curHeight } = app.controller
  // A screen held sideways has no height to spare.
  const edge = curWidth > curHeight ? PANEL_MARGINS : Math.floor(curWidth / 8)
  if (curWidth <= wideFrom) return { width: curWidth - PANEL_MARGINS, height: curHeight - 2 * edge, top: edge }
  const width = wideWidth - PANEL_MARGINS
  const height = Math.min(curHeight - 2 * edge, Math.floor(1.33 * width))
  return { width, height, top: Math.floor((curHeight - height) / 2) }
}

/** Runs the action when a touch on the element ends as a tap, not as a scroll. */
export function onTap(element: HTMLElement, action: () => void): void {
  element.addEventListener('touchend', (event) => {
    if (app.controller.touchController?.isTapping(event)) action()
  })
}

/** Whether the control is in sight. */
export const isShown = (control: Element): boolean => shownControls.has(control)

/** The shown control that lies over all others. */
export const topControl = (): HTMLElement | undefined =>
  [...(document.getElementById(MASK_ID)?.children ?? [])].findLast(isShown) as HTMLElement | undefined

function routeTouches(control: HTMLElement, tile: Tile | null, signal: AbortSignal): void {
  for (const type of ['touchstart', 'touchend', 'touchmove']) {
    const handle = (event: Event) => {
      app.controller.touchController?.handleEvent(type, event, tile)
      // The page's listener would find another tile under the control.
      if (type === 'touchstart') event.stopPropagation()
    }
    control.addEventListener(type, handle, { signal, passive: true })
  }
}

function hideControl(control: HTMLElement | null): void {
  const { controlMask, touchController } = app.controller
  const shown = control && shownControls.get(control)
  if (shown) {
    const { tile, anchor, anchorZ, routing } = shown
    shownControls.delete(control)
    routing.abort()
    control.style.display = 'none'
    if (anchor) anchor.style.zIndex = anchorZ
    touchController?.forgetCancel((entry) =>
      tile ? entry.tile?.elementId === tile.elementId : entry.data?.control === control,
    )
  }
  updateCurrentControl()
  if (!app.controller.currentControl && controlMask)
    Object.assign(controlMask.style, { left: OUT_OF_SIGHT, top: '0px' })
}

function updateCurrentControl(): void {
  const { controller } = app
  const current = topControl() ?? null
  if (current !== controller.currentControl) isMeant = watchDoubleTap()
  controller.currentControl = current
  controller.currentControlIgnoreTouch = !!current && !!shownControls.get(current)?.ignoresTouchController
}
