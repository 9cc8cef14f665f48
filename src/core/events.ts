/** Whatever is sent through a dispatcher names its kind in `type`; the other members belong to that kind. */
export interface AppEvent {
  type: string
  [field: string]: unknown
}

export type Listener = (event: never) => void

/** Named events with their listeners. */
export class EventDispatcher {
  /** Event name to listeners, in the order of registration; none after `destroy`. */
  listeners: Map<string, Listener[]> | undefined = new Map()

  /** Adds a listener, or puts that of a handle back, and returns the handle that switches it off. */
  onEvent<E = AppEvent>(eventName: string, func: (event: E) => void): EventHandle
  onEvent(handle: EventHandle): EventHandle
  onEvent(event: string | EventHandle, func?: Listener): EventHandle {
    const handle = typeof event === 'string' ? new EventHandle(this, func, event) : event
    if (handle.eventName !== undefined && handle.func) this._registerHandler(handle.eventName, handle.func)
    return handle
  }

  offEvent(event: string | EventHandle, func?: Listener): void {
    const [eventName, listener] = typeof event === 'string' ? [event, func] : [event.eventName, event.func]
    if (eventName !== undefined && listener) this._unregisterHandler(eventName, listener)
  }

  /** Listeners may come and go meanwhile: that counts from the next event on. */
  emit(event: AppEvent): void {
    for (const listener of this.getListeners(event.type)) listener(event as never)
  }

  hasListeners(eventName?: string): boolean {
    if (eventName !== undefined) return this.getListeners(eventName, true).length > 0
    return [...(this.listeners?.values() ?? [])].some((list) => list.length > 0)
  }

  filterListeners(eventName: string, test: (listener: Listener) => boolean): void {
    const kept = this.listeners?.get(eventName)?.filter(test)
    if (kept?.length) this.listeners?.set(eventName, kept)
    else this.listeners?.delete(eventName)
  }

  getListeners(eventName: string, dontCopy = false): Listener[] {
    const list = this.listeners?.get(eventName) ?? []
    return dontCopy ? list : [...list]
  }

  destroy(): void {
    this.listeners = undefined
  }

  protected _registerHandler(eventName: string, func: Listener): void {
    const list = this.listeners?.get(eventName)
    if (list) list.push(func)
    else this.listeners?.set(eventName, [func])
  }

  protected _unregisterHandler(eventName: string, func: Listener): void {
    const list = this.listeners?.get(eventName)
    const index = list?.indexOf(func) ?? -1
    if (index >= 0) list?.splice(index, 1)
  }
}

/** Switches one listener off and on again. */
export class EventHandle {
  constructor(
    public dispatcher: EventDispatcher | undefined,
    public func: Listener | undefined,
    public eventName: string | undefined,
  ) {}

  on(): void {
    if (this.func) this.dispatcher?.onEvent(this)
  }

  /** Without `persist` the handle forgets its listener and can't be switched on again. */
  off(persist = false): void {
    this.dispatcher?.offEvent(this)
    if (persist) return
    this.dispatcher = undefined
    this.func = undefined
    this.eventName = undefined
  }
}
