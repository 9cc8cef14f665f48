/** What can be done without is waited for no longer, ms. */
const PATIENCE = 9000

/**
 * Has the callback wait for some work, but not for long.
 *
 * @returns is called when the work is done, and tells whether the callback has waited for that
 */
export function inTime(callback: () => void, patience = PATIENCE): () => boolean {
  let isWaiting = true
  const goOn = () => {
    if (!isWaiting) return false
    isWaiting = false
    clearTimeout(timer)
    callback()
    return true
  }
  const timer = setTimeout(goOn, patience)
  return goOn
}
