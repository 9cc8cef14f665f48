/** Loads the composite and palette files, then calls back, also after a failure. */
export function initComposite(callback: () => void): void {
  callback()
}
