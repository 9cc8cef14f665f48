/*
 * Checks what outlives a restart of the app when items are encrypted with a key that IndexedDB
 * keeps. Each call of `restart` yields a storage with empty memory, so an item it returns has been
 * read from localStorage and decrypted. Since `setItem` encrypts in the background, tests wait
 * with `stored` before they restart or spoil the key.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { pause } from '../../test/support/pause.ts'

/**
 * The deletion waits until open connections are closed. It also clears away the version 2 that one
 * test leaves, on which `open(1)` would fail.
 */
const dropKey = () =>
  new Promise((resolve) => {
    indexedDB.deleteDatabase('protected_storage').onsuccess = resolve
  })

beforeEach(async () => {
  localStorage.clear()
  await dropKey()
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  localStorage.clear()
})

let starts = 0

/** The storage as a new start of the app finds it. */
async function restart() {
  // An address of its own makes the browser run the module again.
  const address = `./protected_storage.ts?start=${starts++}`
  const { protectedStorage, loadProtectedStorage }: typeof import('./protected_storage.ts') = await import(
    /* @vite-ignore */ address
  )
  await loadProtectedStorage()
  return protectedStorage
}

/**
 * `setItem` removes the stored text at once, so this waits for the new value even where an old one
 * lay before.
 */
const stored = (name: string) => vi.waitUntil(() => localStorage.getItem(name))

test('an item comes back after a restart and lies nowhere in the clear', async () => {
  const first = await restart()
  first.setItem('token', 'sécret')
  expect(first.getItem('token')).toBe('sécret')
  expect(await stored('token')).not.toContain('cret')

  const second = await restart()
  expect(second.getItem('token')).toBe('sécret')
  second.removeItem('token')
  expect(second.getItem('token')).toBe(null)
  expect((await restart()).getItem('token')).toBe(null)
})

test('an item changed or removed before it was encrypted stays so', async () => {
  const storage = await restart()
  storage.setItem('token', 'old')
  await stored('token')
  // Each encryption ends by comparing its value with the current item: 'new' is no longer 'newest'
  // and 'gone' has no item, so neither is written. The pause below lets a wrong late write show
  // itself.
  storage.setItem('token', 'new')
  storage.setItem('token', 'newest')
  storage.setItem('gone', 'secret')
  storage.removeItem('gone')
  await stored('token')
  await pause(50)

  const restarted = await restart()
  expect(restarted.getItem('token')).toBe('newest')
  expect(restarted.getItem('gone')).toBe(null)
})

const open = (version: number) =>
  new Promise<IDBDatabase>((resolve) => {
    const opening = indexedDB.open('protected_storage', version)
    opening.onsuccess = () => resolve(opening.result)
  })

/** What becomes of it on a new phone that is set up from a backup. */
async function loseKey(): Promise<void> {
  const database = await open(1)
  const keys = database.transaction('keys', 'readwrite').objectStore('keys')
  await new Promise((resolve) => {
    // `loadKey` takes a null for no key and puts a fresh one in its place.
    keys.put(null, 'AES-GCM').onsuccess = resolve
  })
  database.close()
}

test.each([
  ['the browser has dropped', dropKey],
  ['has stayed on another phone', loseKey],
])('an item whose key %s is dropped too, other items are left alone, and new ones come back', async (_how, endKey) => {
  const storage = await restart()
  storage.setItem('token', 'secret')
  localStorage.setItem('language', 'de')
  await stored('token')
  await endKey()
  // The fresh key can't decrypt the old text, so loading removes it; 'language' lacks the mark and
  // is skipped.
  const second = await restart()
  expect(second.getItem('token')).toBe(null)
  expect(Object.keys(localStorage)).toEqual(['language'])
  second.setItem('token', 'new')
  await stored('token')
  expect((await restart()).getItem('token')).toBe('new')
})

test('the start goes on without a database that is silent; what comes late replaces nothing newer', async () => {
  const first = await restart()
  first.setItem('token', 'old')
  first.setItem('other', 'old')
  await stored('token')
  await stored('other')

  // An upgrade that can't begin keeps all later ones waiting.
  const inUse = await open(1)
  const upgraded = open(2)
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const starting = restart()
  let second: Awaited<typeof starting> | undefined
  // Not awaited: the start goes on only when the faked clock passes its limit of 3000 ms, and the
  // polling below moves that clock.
  starting.then((storage) => {
    second = storage
  })
  await vi.waitUntil(() => second)
  vi.useRealTimers()
  expect(second?.getItem('token')).toBe(null)
  second?.setItem('token', 'new')

  // With both connections closed, the start's waiting request gets the key; 'other' is loaded and
  // 'new' encrypted. The old 'token' is gone since `setItem` removed it.
  inUse.close()
  ;(await upgraded).close()
  await stored('token')
  await vi.waitFor(() => expect(second?.getItem('other')).toBe('old'))
  const third = await restart()
  expect([third.getItem('token'), third.getItem('other')]).toEqual(['new', 'old'])
})

test('without the browser’s cryptography an item lives until the page closes', async () => {
  // Without `crypto.subtle` the key's promise rejects: the start logs that, and `setItem` swallows
  // it and keeps the value in memory.
  vi.stubGlobal('crypto', {})
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const storage = await restart()
  storage.setItem('token', 'secret')
  expect(storage.getItem('token')).toBe('secret')
  expect(localStorage.length).toBe(0)
})
