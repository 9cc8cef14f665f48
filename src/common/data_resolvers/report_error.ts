import { app } from '../../core/app.ts'
import type { DataResolver } from '../../core/elementBase.ts'

/** False once the page that asked has been left, or has asked anew. */
export const isAwaited = ({ dataController, controller }: DataResolver): boolean =>
  !dataController.transController?.cancelled && !controller.isOutdated?.()

/** Shows the error page, unless nobody waits for the answer any more. False for no error. */
export function reportError(resolver: DataResolver, error: unknown): boolean {
  return isAwaited(resolver) ? !!app.controller.getPapi()?.handleError(error) : !!error
}
