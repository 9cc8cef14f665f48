import { app } from '../../core/app.ts'
import { SyncPromise, WAIT_LIMIT } from '../../core/syncObject.ts'
import { PAPIError } from './method_definition.ts'

/** How long a page lets its resolvers wait, ms. */
const PAGE_PATIENCE = WAIT_LIMIT - 500

/**
 * Fails shortly before the page that is being built would go on without the answer: "no vehicles" must not stand where
 * they are still on their way. The answer itself may come later, and fill the cache. A page waits only once for a service
 * that is silent.
 *
 * @param name of what was asked
 */
export function inTimeForPage<T>(answer: SyncPromise<T>, name: string): SyncPromise<T> {
  const page = app.controller.activeTransition
  if (answer.state !== 'pending' || page?.waitingSince === undefined) return answer
  const { unanswered, waitingSince } = page
  return new SyncPromise((accept, reject) => {
    const fail = (error: unknown) => {
      if ((error as PAPIError).timedOut) unanswered.add(name)
      reject(error)
    }
    const giveUp = () => fail(new PAPIError('The page has waited long enough', undefined, true))
    if (unanswered.has(name)) {
      giveUp()
      return
    }
    const timer = setTimeout(giveUp, waitingSince + PAGE_PATIENCE - performance.now())
    answer.then(accept, fail).finally(() => clearTimeout(timer))
  })
}
