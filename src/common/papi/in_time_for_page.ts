import { app } from '../../core/app.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { PAPIError } from './method_definition.ts'

/** How long a page lets its resolvers wait, ms. After 20 s it goes on without their data. */
const PAGE_PATIENCE = 19_500

/**
 * Fails shortly before the page that is being built would go on without the answer: "no vehicles" must not stand where
 * they are still on their way. The answer itself may come later, and fill the cache.
 */
export function inTimeForPage<T>(answer: SyncPromise<T>): SyncPromise<T> {
  const waitingSince = app.controller.activeTransition?.waitingSince
  if (answer.state !== 'pending' || waitingSince === undefined) return answer
  return new SyncPromise((accept, reject) => {
    const giveUp = () => reject(new PAPIError('The page has waited long enough', undefined, true))
    const timer = setTimeout(giveUp, waitingSince + PAGE_PATIENCE - Date.now())
    answer.then(accept, reject).finally(() => clearTimeout(timer))
  })
}
