/*
 * Renders a title tile in a test app and measures the result in the browser: which background is
 * chosen for the context, and where icon and text stand.
 */
import { expect, test } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'

// `fr` is listed with null, which falls back to the general background just as a missing nation
// does.
test.each([
  [{}, /sea\.png/],
  [{ nation: 'uk' }, /uk\.png/],
  [{ nation: 'fr' }, /sea\.png/],
])('a title stands beside its icon, in the middle, on the background for %j', (context, background) => {
  const data = {
    title: 'Ships',
    icon: 'ship',
    background: 'sea',
    contextItem: 'nation',
    contextBackground: { uk: 'uk', fr: null },
    bottomdivider: 'scanlight',
  }
  const layout = { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, 1]] as const }
  const elements = [{ renderer: 'ContentTitle', id: 'title', data }]
  const controller = createTestApp({ layouts: { app: { default: { layout, elements } } } })
  controller.UpdateContext(context, true)

  const { element } = controller.elementMap['title']!
  const blocks = element!.querySelectorAll<HTMLElement>('div:has(> .title-icon)')
  // One block only, also after the context update: a new rendering replaces the old block.
  expect(blocks).toHaveLength(1)
  expect(blocks[0]!.style.backgroundImage).toMatch(background)
  const icon = element!.querySelector('img')!.getBoundingClientRect()
  const text = element!.querySelector('p')!.getBoundingClientRect()
  expect(text.left - icon.right).toBe(10)
  // The free room left and right may differ by a pixel, as positions are rounded down.
  expect(Math.abs(icon.left - (360 - text.right))).toBeLessThanOrEqual(1)
})
