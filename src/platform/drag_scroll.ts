export interface DragScrollOptions {
  /** From 0, which follows the finger, to 1, which doesn't move. */
  dragResistance: number
  /** The same for what is dragged past an end of the content. */
  edgeResistance: number
  /** Called at each step of a drag, and of the momentum behind it, that can be seen. */
  onScroll?: () => void
}

type Attachment = { stop?: () => void }

const attachments = new WeakMap<HTMLElement, Attachment>()

/** Lets a finger scroll the element up and down, with momentum, where the web view's own scrolling won't do. */
export function attachDragScroll(element: HTMLElement, options: DragScrollOptions): void {
  detachDragScroll(element)
  const attachment: Attachment = {}
  attachments.set(element, attachment)
  import('./momentum_drag.ts').then(({ startMomentumDrag }) => {
    if (attachments.get(element) === attachment) attachment.stop = startMomentumDrag(element, options)
  })
}

export const hasDragScroll = (element: HTMLElement): boolean => attachments.has(element)

/** Does nothing to an element without it. */
export function detachDragScroll(element: HTMLElement): void {
  attachments.get(element)?.stop?.()
  attachments.delete(element)
}
