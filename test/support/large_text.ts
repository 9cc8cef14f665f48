import type { Page } from 'playwright'

/**
 * Loads the app anew on a phone whose owner has chosen larger letters. Its web view enlarges every font size that the page
 * sets, also those of canvases, but no other length. The page has to be a mobile one.
 */
export async function enlargeTexts(page: Page, percent: number): Promise<void> {
  await page.addInitScript((percent) => {
    const sheet = document.createElement('style')
    sheet.textContent = `body { text-size-adjust: ${percent}% !important }`
    addEventListener('DOMContentLoaded', () => document.head.append(sheet))
    const { prototype } = CanvasRenderingContext2D
    const font = Object.getOwnPropertyDescriptor(prototype, 'font')!
    Object.defineProperty(prototype, 'font', {
      ...font,
      set(value: string) {
        font.set!.call(
          this,
          value.replace(/[\d.]+(?=px)/, (size) => String((Number(size) * percent) / 100)),
        )
      },
    })
  }, percent)
  await page.reload()
}
