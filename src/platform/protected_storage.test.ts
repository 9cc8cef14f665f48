import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { pause } from '../../test/support/pause.ts'

beforeEach(async () => {
  localStorage.clear()
  await new Promise((resolve) => {
    indexedDB.deleteDatabase('protected_storage').onsuccess = resolve
  })
})

afterEach(() => {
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

test('an item whose key the browser has dropped is dropped too, and other items are left alone', async () => {
  const storage = await restart()
  storage.setItem('token', 'secret')
  localStorage.setItem('language', 'de')
  await stored('token')
  await new Promise((resolve) => {
    indexedDB.deleteDatabase('protected_storage').onsuccess = resolve
  })
  expect((await restart()).getItem('token')).toBe(null)
  expect(Object.keys(localStorage)).toEqual(['language'])
})

test('without the browser’s cryptography an item lives until the page closes', async () => {
  vi.stubGlobal('crypto', {})
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const storage = await restart()
  storage.setItem('token', 'secret')
  expect(storage.getItem('token')).toBe('secret')
  expect(localStorage.length).toBe(0)
})
