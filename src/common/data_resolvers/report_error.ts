import { app } from '../../core/app.ts'
import type { DataResolver } from '../../core/elementBase.ts'

/** Shows the error page, unless the user has left the page that asked meanwhile. False when there is no error. */
export function reportError({ dataController }: DataResolver, error: unknown): boolean {
  if (dataController.transController?.cancelled) return !!error
  return !!app.controller.getPapi()?.handleError(error)
}
