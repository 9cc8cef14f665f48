import type { Page } from 'playwright'
import { expect } from 'vitest'
import { waitForRest } from './rest.ts'

/** Reads from now on what the page writes into its drawings. */
export async function watchDrawings(page: Page) {
  const drawings = await page.evaluateHandle(() => {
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
    return () =>
      [...document.querySelectorAll('canvas')].map((canvas) => ({ canvas, texts: frames.get(canvas)?.texts ?? [] }))
  })
  const readTexts = () => drawings.evaluate((read) => read().flatMap(({ texts }) => texts))
  /** Waits until the drawings show all these texts at once. They count up to their figures. */
  const shows = async (...texts: string[]): Promise<void> => {
    const readAtRest = () => waitForRest(page).then(readTexts)
    await expect.poll(readAtRest).toEqual(expect.arrayContaining(texts))
  }
  return {
    readTexts,
    shows,
    /** Puts a finger on the first drawing that shows the text, there at these shares of its width and height. */
    async tap(text: string, x = 0.5, y = 0.5): Promise<void> {
      await shows(text)
      // By its number it could be another one once the page has scrolled: what is far out of sight has no drawing.
      const found = await page.waitForFunction(
        ([drawings, text]) => drawings().find(({ texts }) => texts.includes(text))?.canvas,
        [drawings, text] as const,
      )
      const drawing = found.asElement()!
      const { width, height } = (await drawing.boundingBox())!
      await drawing.tap({ position: { x: x * width, y: y * height } })
    },
  }
}
