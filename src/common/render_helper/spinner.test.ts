/*
 * Checks the size, the delay and the fading of the loading spinner. Fake timers step over the
 * delay of 50 ms without waiting; the last test returns to real ones, since a CSS transition needs
 * real time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createLoadingDiv, removeLoadingDiv } from './spinner.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  document.body.replaceChildren()
})

function createParent(width: number, height: number) {
  const parent = document.createElement('div')
  parent.style.cssText = `width:${width}px;height:${height}px`
  parent.append(document.createElement('p'))
  document.body.append(parent)
  return parent
}

// A side of 50 is under 60 and gets 18 px, with 25 - 9 = 16 above; a side of 100 gets 40 px, with
// 50 - 20 = 30.
test.each([
  [50, 200, '18px', '16px'],
  [100, 100, '40px', '30px'],
])('in %s x %s px the spinner is %s large and %s down', (width, height, size, top) => {
  const { style } = createLoadingDiv(createParent(width, height)) as HTMLElement
  expect([style.width, style.height, style.marginTop]).toEqual([size, size, top])
})

test('only content that takes longer than a moment gets a spinner', () => {
  const parent = createParent(100, 100)
  removeLoadingDiv(createLoadingDiv(parent))
  vi.advanceTimersByTime(60)
  expect(parent.innerHTML).toBe('<p></p>')

  const spinner = createLoadingDiv(parent)
  vi.advanceTimersByTime(60)
  expect([...parent.children].map(({ className }) => className)).toEqual(['spinner fadein', 'fadeout'])
  removeLoadingDiv(spinner)
  expect([...parent.children].map(({ className }) => className)).toEqual(['fadein'])
  // A second removal finds no record of the spinner and changes nothing.
  removeLoadingDiv(spinner)
  expect(createLoadingDiv(null)).toBeNull()
})

test('the spinner stays until it has faded out', async () => {
  vi.useRealTimers()
  const sheet = document.createElement('style')
  // The turning never ends, so removal must wait for the transition alone.
  sheet.textContent = `
    @keyframes turn { to { rotate: 1turn } }
    .spinner { animation: turn 1s linear infinite; transition: opacity 30ms }
    .fadeout { opacity: 0 }`
  document.body.append(sheet)
  const parent = createParent(100, 100)
  const spinner = createLoadingDiv(parent) as HTMLElement
  await vi.waitFor(() => expect(spinner.parentElement).toBe(parent))
  // Reading the opacity also settles the style at 1, from which the fade can then start.
  expect(getComputedStyle(spinner).opacity).toBe('1')
  removeLoadingDiv(spinner)
  expect(spinner.parentElement).toBe(parent)
  await vi.waitFor(() => expect(spinner.parentElement).toBeNull())
})
