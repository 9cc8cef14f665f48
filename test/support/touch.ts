import { commands, page } from 'vitest/browser'

declare module 'vitest/browser' {
  interface BrowserCommands {
    /** Puts a real finger on the element's middle and takes it off again. */
    tap(selector: string): Promise<void>
  }
}

/** Taps the element as a finger does, through the browser's own input. */
export const tap = (element: Element): Promise<void> => commands.tap(page.elementLocator(element).selector)
