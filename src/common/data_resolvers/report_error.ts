import { app } from '../../core/app.ts'
import type { DataResolver } from '../../core/elementBase.ts'

/** Shows the error page, unless the page that asked has been left, or has asked anew, meanwhile. False for no error. */
export function reportError({ dataController, controller }: DataResolver, error: unknown): boolean {
  if (dataController.transController?.cancelled || controller.isOutdated?.()) return !!error
  return !!app.controller.getPapi()?.handleError(error)
}
