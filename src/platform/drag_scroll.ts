export interface DragScrollOptions {
  /** From 0, which follows the finger, to 1, which doesn't move. */
  dragResistance: number
  /** The same for what is dragged past an end of the content. */
  edgeResistance: number
  /** Called at each step of a drag, and of the momentum behind it, that can be seen. */
  onScroll?: () => void
  signal: AbortSignal
}

/** Lets a finger scroll the element up and down, with momentum, until the signal aborts. */
export function attachDragScroll(element: HTMLElement, options: DragScrollOptions): void {
  import('./momentum_drag.ts').then(({ startMomentumDrag }) => {
    if (!options.signal.aborted) startMomentumDrag(element, options)
  })
}
