import { storage, type TextStorage } from './storage.ts'

/** Begins every encrypted item, so that the start knows them among the others. */
const MARK = 'protected:'
const ALGORITHM = 'AES-GCM'
const IV_BYTES = 12
const DATABASE = 'protected_storage'
const KEYS = 'keys'

/** The start goes on without the items when the browser's database takes longer, ms. */
const TIME_LIMIT = 3000

const items = new Map<string, string>()
let key: Promise<CryptoKey> | undefined

/**
 * Items that outlive the app like those of `storage` and lie there under the same names, but encrypted. Without the
 * browser's cryptography they live until the page closes.
 */
export const protectedStorage: TextStorage = {
  getItem: (name) => items.get(name) ?? null,

  setItem(name, value) {
    items.set(name, value)
    // Until the new value is encrypted none is stored: the old one must not come back.
    storage.removeItem(name)
    const store = async () => {
      const text = key && (await encrypt(await key, value))
      if (text && items.get(name) === value) storage.setItem(name, MARK + text)
    }
    store().catch(() => {})
  },

  removeItem(name) {
    items.delete(name)
    storage.removeItem(name)
  },
}

/** Reads all protected items at each start of the app, which then has them without waiting. */
export async function loadProtectedStorage(): Promise<void> {
  key = loadKey()
  const loading = loadItems(key).catch((error) => console.log('Credentials are not stored:', error))
  await Promise.race([loading, new Promise((resolve) => setTimeout(resolve, TIME_LIMIT))])
}

async function loadItems(loadingKey: Promise<CryptoKey>): Promise<void> {
  const decryptionKey = await loadingKey
  for (const [name, text] of Object.entries(window.localStorage)) {
    if (!text.startsWith(MARK)) continue
    // The browser may have dropped the key that this was encrypted with.
    const value = await decrypt(decryptionKey, text.slice(MARK.length)).catch(() => null)
    // When the database was late, the app may have changed the item meanwhile.
    if (storage.getItem(name) !== text) continue
    if (value === null) storage.removeItem(name)
    else items.set(name, value)
  }
}

/** The key can be used and not read out, so it lives in the browser's database: nothing else could keep it. */
async function loadKey(): Promise<CryptoKey> {
  const newKey = await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, ['encrypt', 'decrypt'])
  const opening = indexedDB.open(DATABASE)
  opening.onupgradeneeded = () => opening.result.createObjectStore(KEYS)
  const database = await answerOf(opening)
  try {
    const keys = database.transaction(KEYS, 'readwrite').objectStore(KEYS)
    // Null when the database is from another phone's backup: what opens the key has stayed in that phone's keychain.
    const stored: CryptoKey | null | undefined = await answerOf(keys.get(ALGORITHM))
    if (!stored) await answerOf(keys.put(newKey, ALGORITHM))
    return stored ?? newKey
  } finally {
    database.close()
  }
}

const answerOf = <Answer>(request: IDBRequest<Answer>) =>
  new Promise<Answer>((accept, reject) => {
    request.onsuccess = () => accept(request.result)
    request.onerror = () => reject(request.error)
  })

async function encrypt(encryptionKey: CryptoKey, value: string): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(IV_BYTES))
  const data = await crypto.subtle.encrypt({ name: ALGORITHM, iv }, encryptionKey, new TextEncoder().encode(value))
  return btoa(String.fromCharCode(...iv, ...new Uint8Array(data)))
}

async function decrypt(decryptionKey: CryptoKey, text: string): Promise<string> {
  const bytes = Uint8Array.from(atob(text), (character) => character.charCodeAt(0))
  const [iv, data] = [bytes.slice(0, IV_BYTES), bytes.slice(IV_BYTES)]
  return new TextDecoder().decode(await crypto.subtle.decrypt({ name: ALGORITHM, iv }, decryptionKey, data))
}
