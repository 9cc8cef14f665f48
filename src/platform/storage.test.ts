/*
 * Spoils localStorage in three ways and checks that `storage` then keeps an item in memory, and
 * that removing it clears that memory too.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { storage } from './storage.ts'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  localStorage.clear()
})

function fill(): void {
  // Replacing this entry frees only 10 characters, name included, where the longer value needs 26.
  localStorage.setItem('language', 'en')
  for (let size = 2 ** 23; size >= 1; size /= 2) {
    try {
      localStorage.setItem(`filling${size}`, 'x'.repeat(size))
    } catch {
      // Half of it may fit.
    }
  }
}

test.each([
  ['missing', () => vi.stubGlobal('localStorage', null)],
  [
    'forbidden',
    () =>
      vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
        throw new DOMException('Access is denied for this document.', 'SecurityError')
      }),
  ],
  ['full', fill],
])('where the browser’s storage is %s, an item lives until the page closes', (_, spoil) => {
  spoil()
  storage.setItem('language', 'a much longer name')
  expect(storage.getItem('language')).toBe('a much longer name')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  // Also null after 'full': the old 'en' was removed before the new value failed.
  expect(localStorage.getItem('language')).toBe(null)
  storage.removeItem('language')
  expect(storage.getItem('language')).toBe(null)
})
