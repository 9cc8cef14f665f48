import type { Locator } from 'playwright'

/** Draws a finger over the element's middle, px to the right and down. */
export async function swipe(over: Locator, right: number, down = 0): Promise<void> {
  const { x, y, width, height } = (await over.boundingBox())!
  const page = over.page()
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ways: number[]) =>
    client.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: ways.map((way) => ({ x: x + width / 2 + way * right, y: y + height / 2 + way * down })),
    })
  await touch('touchStart', -0.5)
  for (const way of [-0.25, 0, 0.25, 0.5]) await touch('touchMove', way)
  await touch('touchEnd')
}
