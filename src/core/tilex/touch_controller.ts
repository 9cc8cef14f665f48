import { MASK_ID, topControl } from '../controls/mask.ts'
import { CloseMessageBox } from '../controls/message_box.ts'
import type { DataRecord } from '../data.ts'
import { onEvent } from '../groups.ts'
import { appProfile } from '../profiler.ts'
import type { Tile } from './index.ts'
import { stopsGliding } from './scrolling.ts'

/** What a cancel acts on: the back button or a touch on the mask takes the entry on top. */
export interface CancelEntry {
  /** Told of the cancel, unless the data says what to do instead. */
  tile: Tile | null
  data: CancelData | null
}

export interface CancelData extends DataRecord {
  popupCancelHandler?: (data: never) => void
  popupCancelHandlerData?: unknown
  /** A control shown without a tile: it is closed. */
  control?: HTMLElement
}

const touchEvents = {
  touchstart: 'OnTouchStart',
  touchmove: 'OnTouchMove',
  touchend: 'OnTouchEnd',
  click: 'OnClick',
} as const

/**
 * Turns the page's touches into presses, taps and cancels of the tiles under one outer tile. The root controller
 * listens to the page; each open pop-up adds a child, and the innermost controller gets every touch.
 */
export class TouchController {
  static readonly NO_TOUCH = 0
  static readonly SINGLE_TAP_STARTED = 1

  /** The event that a composite has claimed last. It still reaches the page, for the sake of scrolling. */
  static ignoredEvent: unknown = null
  static shouldIgnoreEvent(event: Event): boolean {
    return event === TouchController.ignoredEvent
  }

  touchState: 0 | 1 = TouchController.NO_TOUCH
  /** Where the last touch began; it stays after the touch, for handlers that act after their feedback. */
  touchElement: HTMLElement | null = null
  touchTile: Tile | null = null
  /** Where the touch began on the page, px. */
  touchStartX: number | null = 0
  touchStartY: number | null = 0
  /** A finger that has moved this far scrolls, px². */
  dragDistThreshold = 20 ** 2

  cancelStack: CancelEntry[] = []
  suspended = false
  parentController: TouchController | null = null
  childController: TouchController | null = null
  private readonly listening = new AbortController()

  constructor(readonly outerTile: Tile) {}

  /** Listens to the page. Child controllers get their events from the root. */
  Initialize(): void {
    const { signal } = this.listening
    for (const type of Object.keys(touchEvents)) {
      document.body.addEventListener(type, (event) => this.handleEvent(type, event), { signal, passive: true })
    }
    document.body.addEventListener('touchend', preventStrayClick, { signal, passive: false })
  }

  Destroy(): void {
    this.listening.abort()
  }

  /** @param overrideTile gets the touch, whatever lies under it */
  handleEvent(eventType: string, event: Event, overrideTile?: Tile | null): void {
    if (TouchController.shouldIgnoreEvent(event) || !Object.hasOwn(touchEvents, eventType)) return
    const controller = this.innermost()
    if (controller.suspended) return
    const operation = touchEvents[eventType as keyof typeof touchEvents]
    const endFrame = appProfile.startFrame(operation.replace('On', 'TouchController-'))
    try {
      controller[operation](event as TouchEvent, overrideTile)
    } finally {
      endFrame()
      appProfile.endFrame()
    }
  }

  OnTouchStart(event: TouchEvent, overrideTile?: Tile | null): void {
    const [touch, another] = event.targetTouches
    // Whatever the state: devices lose touch ends.
    if (!touch || another) return
    this.StartNewTouch(touch, overrideTile)
    if (stopsGliding(event)) this.touchState = TouchController.NO_TOUCH
  }

  OnTouchMove(event: TouchEvent): void {
    const [touch] = event.targetTouches
    if (touch && this.touchState === TouchController.SINGLE_TAP_STARTED) this.DetectScrolling(touch)
  }

  OnTouchEnd(event: TouchEvent, overrideTile?: Tile | null): void {
    const tile = overrideTile ?? this.touchTile
    try {
      if (this.endsAsTap(event) && tile) {
        tile.OnTap(this.touchStartX ?? 0, this.touchStartY ?? 0, this)
      }
    } finally {
      this.EndTouch()
    }
  }

  /** Devices send clicks after touches. */
  OnClick(): void {}

  StartNewTouch(touch: Touch, overrideTile?: Tile | null): void {
    this.touchState = TouchController.SINGLE_TAP_STARTED
    this.touchElement = touch.target as HTMLElement
    this.touchTile = overrideTile ?? this.outerTile.FindTileByElementId(this.touchElement)
    this.touchStartX = touch.pageX
    this.touchStartY = touch.pageY
    this.touchTile?.OnPress(touch.pageX, touch.pageY, this)
  }

  DetectScrolling(touch: Touch): void {
    const dx = touch.pageX - (this.touchStartX ?? 0)
    const dy = touch.pageY - (this.touchStartY ?? 0)
    if (dx * dx + dy * dy >= this.dragDistThreshold) this.touchState = TouchController.NO_TOUCH
  }

  EndTouch(): void {
    this.touchStartX = null
    this.touchStartY = null
    this.touchTile = null
    this.touchState = TouchController.NO_TOUCH
  }

  private endsAsTap({ changedTouches }: TouchEvent): boolean {
    // Web views hold back the moves of a finger that scrolls: of a quick flick the page hears the end alone.
    const touch = [...changedTouches].find(({ target }) => target === this.touchElement)
    if (touch) this.DetectScrolling(touch)
    return this.touchState === TouchController.SINGLE_TAP_STARTED
  }

  /** Whether the touch that ends is a tap: the finger hasn't moved as far as a scroll. */
  isTapping(touchEnd: TouchEvent): boolean {
    return this.innermost().endsAsTap(touchEnd)
  }

  /** The controller that gets the touches now. */
  innermost(): TouchController {
    let controller: TouchController = this
    while (controller.childController) controller = controller.childController
    return controller
  }

  pushController(newController: TouchController): void {
    if (this.childController) throw new Error("Can't have multiple child controllers on one Touch Controller")
    // A finger that is down now lifts on the child. Kept, this touch would tap when a later one ends here.
    this.EndTouch()
    this.childController = newController
    newController.parentController = this
  }

  /** Takes this controller or its child out of the chain. What was pushed on the one popped moves up to its place. */
  popController(controller?: TouchController | null): void {
    if (!controller) return
    if (controller === this) {
      this.parentController?.popController(this)
    } else if (controller === this.childController) {
      this.childController = controller.childController
      if (this.childController) this.childController.parentController = this
      controller.parentController = null
      controller.childController = null
    } else {
      throw new Error("Tried to pop a controller that isn't our child. ")
    }
  }

  Suspend(): void {
    this.suspended = true
  }

  Unsuspend(): void {
    this.suspended = false
  }

  RegisterForCancel(tile: Tile | null, data: CancelData | null = null): void {
    this.cancelStack.push({ tile, data })
  }

  /** Takes entries off the top, down to and including the tile's. */
  PopCancelStack(tile: Tile): void {
    while (this.cancelStack.length) if (this.cancelStack.pop()?.tile?.elementId === tile.elementId) return
  }

  forgetCancel(isForgotten: (entry: CancelEntry) => boolean): void {
    this.cancelStack = this.cancelStack.filter((entry) => !isForgotten(entry))
  }

  /** Cancels whatever was opened last; false when there is nothing to cancel. */
  Cancel(): boolean {
    const innermost = this.innermost()
    const control = topControl()
    // A list or message is registered with the root, also when it lies over a pop-up.
    const isCovered = control && !control.contains(innermost.outerTile.element)
    const entry = (isCovered ? this : innermost).cancelStack.pop()
    if (!entry) return false
    const { tile, data } = entry
    if (tile) {
      if (data?.popupCancelHandler) data.popupCancelHandler(data.popupCancelHandlerData as never)
      else tile.OnCancel(data, this)
      return true
    }
    if (!data?.control) return false
    CloseMessageBox(data.control)
    return true
  }
}

/** A tap can take away what it has touched: the click would press whatever is under the finger now. */
function preventStrayClick(event: TouchEvent): void {
  const element = event.target as Element
  const isGone = !element.isConnected || element.id === MASK_ID
  if (event.cancelable && isGone) event.preventDefault()
}

onEvent('ignoreEvent', 'ignoreEvent', ({ event }) => {
  TouchController.ignoredEvent = event
})
