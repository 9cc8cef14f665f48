/*
 * Checks the digits that a counter shows after each new value, by measuring where its ribbons
 * stand. The element must be in the page, since the measuring needs a layout.
 */
import { expect, test } from 'vitest'
import { createDigitCounter } from './digit_counter.ts'

test('shows whole numbers behind fill characters and rolls on to another', async () => {
  const element = document.createElement('div')
  document.body.append(element)
  const counter = createDigitCounter(element, { value: 0, minDigits: 4, fill: '-' })
  /** What stands in each wheel's window, read from where the ribbons are heading. */
  const shown = () =>
    [...element.children]
      .map((wheel) => {
        const ribbon = wheel.firstElementChild as HTMLElement
        // Finished at once, the animation leaves the ribbon at its goal. The offset divided by the
        // wheel's height then gives the line in the window.
        for (const animation of ribbon.getAnimations()) animation.finish()
        const offset = wheel.getBoundingClientRect().top - ribbon.getBoundingClientRect().top
        return ribbon.textContent?.split('\n')[Math.round(offset / wheel.clientHeight)]
      })
      .join('')
  expect(shown()).toBe('---0')
  counter.show(120.4)
  // From ---0 to -120 two wheels turn; the last one stays at 0.
  expect(element.getAnimations({ subtree: true })).toHaveLength(2)
  expect(shown()).toBe('-120')
  counter.show(98765)
  expect(shown()).toBe('98765')
  counter.show(7)
  expect(shown()).toBe('---7')
  element.remove()
})
