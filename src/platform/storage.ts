/** Named texts. */
export interface TextStorage {
  getItem(name: string): string | null
  setItem(name: string, value: string): void
  removeItem(name: string): void
}

class MemoryStorage implements TextStorage {
  private readonly items = new Map<string, string>()

  getItem(name: string): string | null {
    return this.items.get(name) ?? null
  }

  setItem(name: string, value: string): void {
    this.items.set(name, value)
  }

  removeItem(name: string): void {
    this.items.delete(name)
  }
}

/** Items that outlive the app. A browser that forbids them keeps them until the page closes. */
export const storage: TextStorage = openLocalStorage()

function openLocalStorage(): TextStorage {
  try {
    return window.localStorage
  } catch {
    return new MemoryStorage()
  }
}
