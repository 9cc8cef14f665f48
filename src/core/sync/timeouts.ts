/** How long a callback or a wait may take, ms. */
export const WAIT_LIMIT = 20_000
const POLL_PERIOD = 250

export interface Timeout {
  /** By `performance.now()`. */
  expires: number
  run: () => void
}

/**
 * In the order of expiry, since all take equally long. Hundreds are handed out while a page is built, so they share one
 * interval instead of a timer each.
 */
const timeouts = new Set<Timeout>()

export function addTimeout(run: () => void): Timeout {
  const timeout = { expires: performance.now() + WAIT_LIMIT, run }
  timeouts.add(timeout)
  return timeout
}

export function removeTimeout(timeout: Timeout | undefined): void {
  if (timeout) timeouts.delete(timeout)
}

function runExpired(): void {
  const now = performance.now()
  for (const timeout of timeouts) {
    if (timeout.expires >= now) return
    timeouts.delete(timeout)
    try {
      timeout.run()
    } catch (error) {
      console.log(error)
    }
  }
}

setInterval(runExpired, POLL_PERIOD)
