/** Named texts. */
export interface TextStorage {
  getItem(name: string): string | null
  setItem(name: string, value: string): void
  removeItem(name: string): void
}

/** The items that the browser has not taken. */
const unsaved = new Map<string, string>()

/**
 * Items that outlive the app. One that the browser can't keep, because its storage is full or switched off, lives until
 * the page closes.
 */
export const storage: TextStorage = {
  getItem: (name) => unsaved.get(name) ?? attempt(() => localStorage.getItem(name)) ?? null,

  setItem(name, value) {
    // Removed first, an old value can't come back at the next start when there is no room for the new one.
    storage.removeItem(name)
    const isSaved = attempt(() => {
      localStorage.setItem(name, value)
      return true
    })
    if (!isSaved) unsaved.set(name, value)
  },

  removeItem(name) {
    unsaved.delete(name)
    attempt(() => localStorage.removeItem(name))
  },
}

/** Switched off, the storage may be missing or throw at any use. */
function attempt<Result>(use: () => Result): Result | undefined {
  try {
    return use()
  } catch {
    return undefined
  }
}
