import { app } from '../app.ts'

/** Prevents what the page would do and keeps the event from going further. */
export function stopEvent(evt?: Event | null): void {
  evt?.preventDefault()
  evt?.stopPropagation()
}

/** True when a tool for layouts hosts the modules instead of the app, which it may do without anything of `app`. */
export const tool_isTool = (): boolean => !app.controller || app.type === 'tool'
