import { logErrorMsg } from '../logging.ts'

/**
 * Calls a plug-in, given itself or by name. What it throws is logged and ends there: one failing plug-in never stops a
 * page.
 */
export function callPlugin<T>(plugin: object | string, call: () => T): T | undefined {
  try {
    return call()
  } catch (error) {
    const name = typeof plugin === 'string' ? plugin : plugin.constructor.name
    const { message, stack } = error instanceof Error ? error : new Error(String(error))
    logErrorMsg(`${name} failed: ${message}`, 'tilex', undefined, stack)
    return undefined
  }
}
