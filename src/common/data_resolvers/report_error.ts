import { app } from '../../core/app.ts'
import { getMessageAndStack } from '../../core/apptools.ts'
import type { DataResolver } from '../../core/elementBase.ts'
import { logErrorMsg } from '../../core/logging.ts'
import type { SyncPromise } from '../../core/syncObject.ts'
import { isExpired } from '../auth.ts'
import type { PAPIError } from '../papi/method_definition.ts'

/** False once the page that asked has been left, or has asked anew. */
export const isAwaited = ({ tile, dataController, controller }: DataResolver): boolean =>
  !tile.destroyed && !dataController.transController?.cancelled && !controller.isOutdated?.()

/** For what the user is not told, because he can do without it. */
export function logFailure(error: unknown): void {
  logErrorMsg(`${(error as PAPIError).meta?.method}: ${getMessageAndStack(error)}`, 'PAPI')
}

/**
 * Shows the error page, unless nobody waits for the answer any more or the page can do without it. An expired login
 * always shows: its error page leads to the login. False for no error.
 */
export function reportError(resolver: DataResolver, error: unknown): boolean {
  if (!error || !isAwaited(resolver)) return !!error
  if (!resolver.def.optional || isExpired(error)) return !!app.controller.getPapi()?.handleError(error)
  logFailure(error)
  return true
}

/** Undefined for an answer that fails and that the page can do without. */
export const orNothing = <Answer>(resolver: DataResolver, answer: SyncPromise<Answer>) =>
  resolver.def.optional ? answer.catch((error) => void reportError(resolver, error)) : answer

/**
 * Ends a resolver's run with the answer that it has asked for: uses it, or reports the error, then calls back. What fails
 * in the use is only logged.
 */
export function resolveWith<Answer>(
  resolver: DataResolver,
  callback: () => void,
  answer: SyncPromise<Answer>,
  use: (answer: Answer) => void,
): void {
  answer.then(use, (error) => reportError(resolver, error)).finally(() => callback())
}
