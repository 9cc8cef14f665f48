/*
 * Checks the order in which values and colours are looked up, and how a rectangle given in shares
 * becomes pixels.
 */
import { expect, test } from 'vitest'
import { calcRect, getColors, getValue, getValues } from './design_values.ts'

test('the values of one use win over the tile, and those over the defaults', () => {
  const tile = { a: 1, b: 2, n: 5 }
  const instance = { b: 3, c: undefined, n: null }
  // The undefined c is dropped while the null n stays and hides both 5 and 6.
  expect(getValues(tile, instance, { d: 4, n: 6 }, ['a'])).toStrictEqual({ b: 3, n: null, d: 4 })
  expect(getValue('constructor', tile, instance, 'none')).toBe('none')
})

test('a colour that is no text gives way to the next', () => {
  const colors = getColors(
    { colors: { fill: 'red', line: 5 } },
    { colors: { fill: 7 } },
    { fill: 'black', line: 'white' },
  )
  expect(colors).toEqual({ fill: 'red', line: 'white' })
})

test('a rectangle that would leave its tile is moved back inside', () => {
  const tile = { width: 200, height: 99 }
  // 0.9 + 0.2 passes 1, so x becomes 0.8 of 200, which is 160; the height of 49.5 is floored.
  expect(calcRect(tile, { x: 0.9, y: 0, width: 0.2, height: 0.5 }, Math.floor)).toEqual({
    x: 160,
    y: 0,
    width: 40,
    height: 49,
  })
})
