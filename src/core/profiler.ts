import { app } from './app.ts'

interface ProfileEntry {
  /** The frame's name and the number of frames started under it so far. */
  name: string
  id: string
  /** Start, end and duration, ms. */
  s: number
  e?: number
  d?: number
  /** The frames that were open when this one started. */
  stack: string
  meta?: unknown
  frameEnd?: number
}

/** A device's console cuts longer lines. */
const MAX_LINE = 1000

export function doLogMsg(message: string): void {
  if (app.ripple !== false) {
    console.log(message)
    return
  }
  for (let start = 0; start < message.length; start += MAX_LINE) console.log(message.slice(start, start + MAX_LINE))
}

/**
 * Times named stretches of the app's work. A frame is open until `endFrame`, which says what runs inside what; its own
 * end function says how long it took, and may be called much later.
 */
export const appProfile = {
  /** Set it in the console and call `print` there. */
  doProfile: false,
  profileEntries: [] as ProfileEntry[],
  profileStack: [] as ProfileEntry[],
  profileCount: {} as Record<string, number>,

  startFrame(name: string, ignoreStack = false): (meta?: unknown) => void {
    if (!this.doProfile) return () => {}
    const count = (this.profileCount[name] ?? 0) + 1
    this.profileCount[name] = count
    const entry: ProfileEntry = {
      name: `${name}_${count}`,
      id: (Math.random() * 0xffffffff).toString(16),
      s: Date.now(),
      stack: this.profileStack.map((frame) => frame.name).join('.'),
    }
    this.profileEntries.push(entry)
    if (!ignoreStack) this.profileStack.push(entry)
    return (meta) => {
      entry.e = Date.now()
      entry.d = entry.e - entry.s
      if (meta !== undefined) entry.meta = meta
    }
  },

  endFrame(): void {
    if (!this.doProfile) return
    const entry = this.profileStack.pop()
    if (entry) entry.frameEnd = Date.now()
    else console.log('Mismatched profile stack. Someone called endFrame twice.')
  },

  print(): void {
    if (!this.doProfile) return
    doLogMsg(JSON.stringify(this.profileCount))
    doLogMsg(JSON.stringify(this.profileEntries))
  },
}

/** Ends the time until the device is ready. The frame leaves the stack at once: nothing of the start-up belongs to it. */
export const loadProfileEndFunc = appProfile.startFrame('ToDeviceReady')
appProfile.endFrame()
