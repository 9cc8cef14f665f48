/** A page or a menu waits no longer for what it can do without, ms. */
const PATIENCE = 2000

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
