import { logErrorMsg } from '../logging.ts'

/** Calls a plug-in. What it throws is logged and ends there: one failing plug-in never stops a page. */
export function callPlugin<T>(what: string, call: () => T): T | undefined {
  try {
    return call()
  } catch (error) {
    const { message, stack } = error instanceof Error ? error : new Error(String(error))
    logErrorMsg(`${what} failed: ${message}`, 'tilex', undefined, stack)
    return undefined
  }
}
