import { isRecord } from './data.ts'
import { type AppEvent, EventDispatcher, type EventHandle, type Listener } from './events.ts'

/** A channel without a name is a channel like any other. */
type ChannelName = string | undefined

const channels = new Map<ChannelName, Group>()

/** A named channel: a dispatcher that anyone can reach, with members that others can enumerate. */
export class Group extends EventDispatcher {
  /** In the order of joining; none after `destroy`. */
  members: unknown[] | undefined = []

  constructor(readonly name: ChannelName) {
    super()
  }

  join(entity: unknown): void {
    if (this.members && !this.members.includes(entity)) this.members.push(entity)
  }

  part(entity: unknown): void {
    if (channels.get(this.name) === this) part(this.name, entity)
  }

  hasMembers(): boolean {
    return !!this.members?.length
  }

  override destroy(): void {
    super.destroy()
    this.members = undefined
  }

  /** Removes a member; true when none is left. */
  _part(entity: unknown): boolean {
    this.members = this.members?.filter((member) => member !== entity)
    return !this.hasMembers()
  }

  protected override _unregisterHandler(eventName: string, func: Listener): void {
    super._unregisterHandler(eventName, func)
    checkDestroyGroup(this)
  }
}

/** A channel lasts as long as anyone is in it or listens to it. */
function checkDestroyGroup(group: Group): void {
  if (channels.get(group.name) !== group || group.hasMembers() || group.hasListeners()) return
  channels.delete(group.name)
  group.destroy()
}

function getGroup(name: ChannelName): Group {
  let group = channels.get(name)
  if (!group) {
    group = new Group(name)
    channels.set(name, group)
  }
  return group
}

export function join(name: ChannelName, entity: unknown): Group {
  const group = getGroup(name)
  group.join(entity)
  return group
}

/** Joins a channel to hear of one of its events. The function that it returns leaves it. */
export function joinAndListen<E = AppEvent>(
  name: ChannelName,
  entity: unknown,
  eventName: string,
  func: (event: E) => void,
): () => void {
  const group = join(name, entity)
  const handle = group.onEvent(eventName, func)
  return () => {
    handle.off()
    group.part(entity)
  }
}

export function part(name: ChannelName, entity: unknown): void {
  const group = channels.get(name)
  if (group?._part(entity)) checkDestroyGroup(group)
}

export function emit(name: ChannelName, event: AppEvent): void {
  channels.get(name)?.emit(event)
}

/** Listening needs no membership. */
export function onEvent<E = AppEvent>(name: ChannelName, eventName: string, func: (event: E) => void): EventHandle {
  return getGroup(name).onEvent(eventName, func)
}

export function offEvent(name: ChannelName, eventName: string, func: Listener): void {
  channels.get(name)?.offEvent(eventName, func)
}

/** One event that an `events` block sends for a trigger. */
interface EmitEntry {
  group?: string
  prefix?: string
  eventName?: string
}

/** The block under the key `events` of a tile's or a composite component's data. */
export interface EventsConfig {
  /** The channel that `listen` listens to. */
  group?: string
  prefix?: string
  listen?: Record<string, unknown>
  /** Trigger name to the events it sends. */
  emit?: Record<string, EmitEntry[] | Record<string, EmitEntry>>
}

const withPrefix = (prefix: string | undefined, name: string) => (prefix ? `${prefix}_${name}` : name)

/** Connects the owner of an `events` block to the channels that the block names. */
export class EventBinding {
  eventsConfig: EventsConfig | undefined
  handlers: Record<string, EventHandle> = {}

  /** Subscribes the listeners that the block asks for; `listeners` is keyed by the event names with their prefix. */
  configureEvents(eventsConfig: EventsConfig, listeners?: Record<string, (event: AppEvent) => void>): void {
    this.eventsConfig = eventsConfig
    for (const key of Object.keys(eventsConfig.listen ?? {})) {
      const eventName = withPrefix(eventsConfig.prefix, key)
      const listener = listeners?.[eventName]
      if (listener) this.handlers[eventName] = onEvent(eventsConfig.group, eventName, listener)
    }
  }

  /** Sends the events that the block names for the trigger. An entry without an `eventName` goes out under its key. */
  emit(trigger: string, payload?: unknown): void {
    for (const [key, entry] of Object.entries(this.eventsConfig?.emit?.[trigger] ?? {})) {
      if (!isRecord(entry)) continue
      const { group, prefix, eventName } = entry as EmitEntry
      emit(group, { type: withPrefix(prefix, eventName ?? key), payload })
    }
  }

  destroy(): void {
    for (const handle of Object.values(this.handlers)) handle.off()
    this.handlers = {}
    this.eventsConfig = undefined
  }
}
