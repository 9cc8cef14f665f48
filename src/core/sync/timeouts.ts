/** How long a callback or a wait may take, ms. */
const TIMEOUT = 20_000
const POLL_PERIOD = 250

export interface Timeout {
  expires: number
  run: () => void
}

/**
 * In the order of expiry, since all take equally long. Hundreds are handed out while a page is built, so they share one
 * interval instead of a timer each.
 */
const timeouts: Timeout[] = []

export function addTimeout(run: () => void): Timeout {
  const timeout = { expires: Date.now() + TIMEOUT, run }
  timeouts.push(timeout)
  return timeout
}

export function removeTimeout(timeout: Timeout | undefined): void {
  // Most end soon after they began: the search is short from the back.
  const index = timeout ? timeouts.lastIndexOf(timeout) : -1
  if (index >= 0) timeouts.splice(index, 1)
}

function runExpired(): void {
  const now = Date.now()
  const pending = timeouts.findIndex(({ expires }) => expires >= now)
  const expired = timeouts.splice(0, pending < 0 ? timeouts.length : pending)
  for (const { run } of expired) {
    try {
      run()
    } catch (error) {
      console.log(error)
    }
  }
}

setInterval(runExpired, POLL_PERIOD)
