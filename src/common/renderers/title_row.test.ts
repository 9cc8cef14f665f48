/*
 * Lays out title rows 200 px wide, with and without pictures, and compares their measured boxes
 * with the sizes that the rows record for themselves.
 */
import { expect, test } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import { getFinaCalcHt, getFinaCalcWd } from '../render_helper.ts'
import { createTitleWithIconsDiv } from './title_row.ts'

test.each([
  ['Light tanks', undefined, undefined],
  ['Light tanks', 'a.png', 'b'],
  ['A title that is much too long for one line of its row', 'a.png', 'b'],
])('a row knows its size and keeps "%s" clear of its icons', (text, picture, icon) => {
  createTestApp()
  const row = createTitleWithIconsDiv(200, picture, text, icon, 2)
  document.body.append(row)
  // The long title wraps, so the recorded height has to come from the wrapped text, not from a
  // single line.
  expect([getFinaCalcWd(row), getFinaCalcHt(row)]).toEqual([row.clientWidth, row.clientHeight])
  const title = row.querySelector('div')!.getBoundingClientRect()
  const [left, right] = [...row.querySelectorAll('img')]
  if (left) expect(title.left).toBeGreaterThan(left.getBoundingClientRect().right)
  if (right) expect(title.right).toBeLessThanOrEqual(right.getBoundingClientRect().left)
  if (right) expect(right.src).toMatch(/b_lit2\.png$/)
  // The icon is positioned absolutely and adds no height; only the row's minimum height keeps it
  // inside.
  if (right) expect(right.getBoundingClientRect().bottom).toBeLessThanOrEqual(row.getBoundingClientRect().bottom)
})
