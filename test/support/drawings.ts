import type { Page } from 'playwright'
import { expect } from 'vitest'

/** Reads from now on what the page writes into its drawings. */
export async function watchDrawings(page: Page) {
  const lastFrames = await page.evaluateHandle(() => {
    const { prototype } = CanvasRenderingContext2D
    const { fillText, reset } = prototype
    const frames = new WeakMap<HTMLCanvasElement, { time: unknown; texts: string[] }>()
    prototype.fillText = function (text, ...place) {
      const time = document.timeline.currentTime
      if (frames.get(this.canvas)?.time !== time) frames.set(this.canvas, { time, texts: [] })
      frames.get(this.canvas)?.texts.push(text)
      fillText.call(this, text, ...place)
    }
    // On a busy machine two frames can come at the same time.
    prototype.reset = function () {
      frames.delete(this.canvas)
      reset.call(this)
    }
    return () => [...document.querySelectorAll('canvas')].map((canvas) => frames.get(canvas)?.texts ?? [])
  })
  const readTexts = async () => (await lastFrames.evaluate((read) => read())).flat()
  return {
    readTexts,
    /** Waits until the drawings show all these texts at once. They count up to their figures. */
    async shows(...texts: string[]): Promise<void> {
      await expect.poll(readTexts).toEqual(expect.arrayContaining(texts))
    },
    /** Puts a finger on the first drawing that shows the text, there at these shares of its width and height. */
    async tap(text: string, x = 0.5, y = 0.5): Promise<void> {
      const find = () => lastFrames.evaluate((read, text) => read().findIndex((texts) => texts.includes(text)), text)
      await expect.poll(find).toBeGreaterThanOrEqual(0)
      const drawing = page.locator('canvas').nth(await find())
      await drawing.scrollIntoViewIfNeeded()
      const { width, height } = (await drawing.boundingBox())!
      await drawing.tap({ position: { x: x * width, y: y * height } })
    },
  }
}
