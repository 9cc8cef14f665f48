interface Finger {
  /** px on the page */
  x?: number
  y?: number
  /** Fingers on the same element. */
  fingers?: number
  /** False while the page glides. */
  cancelable?: boolean
}

/**
 * Sends a touch event of a finger that went down on the element. `touch.ts` has real taps; this is for moves, several
 * fingers and single events.
 */
export function sendTouch(
  type: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel',
  element: Element,
  { x = 0, y = 0, fingers = 1, cancelable = true }: Finger = {},
): TouchEvent {
  const touches = Array.from(
    { length: fingers },
    (_, identifier) => new Touch({ identifier, target: element, clientX: x, clientY: y, pageX: x, pageY: y }),
  )
  const held = type === 'touchend' || type === 'touchcancel' ? touches.slice(1) : touches
  const event = new TouchEvent(type, {
    bubbles: true,
    cancelable,
    touches: held,
    targetTouches: held,
    changedTouches: touches.slice(0, 1),
  })
  element.dispatchEvent(event)
  return event
}

/** The finger drifts by some px, as all do. */
export function sendTap(element: Element, finger: Finger = {}): void {
  const { x = 0, y = 0 } = finger
  const drifted = { ...finger, x: x + 1, y: y + 3 }
  sendTouch('touchstart', element, finger)
  sendTouch('touchmove', element, drifted)
  sendTouch('touchend', element, drifted)
}

/** A finger that goes down on the element, moves up by the distance and lifts. */
export function sendDrag(element: Element, distance: number): void {
  sendTouch('touchstart', element, { y: distance })
  sendTouch('touchmove', element)
  sendTouch('touchend', element)
}
