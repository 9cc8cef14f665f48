/*
 * Measures how smoothly composites draw, once while a screenful of them animates and once while a
 * long list of them is flung up and down. Both runs start with `prepare`, which registers a small
 * definition under the id 'bench' and adds a page to the document; `addComposite` asks for that
 * id, so it has to come second. Frame times are the gaps between animation frame timestamps, and
 * the slow ones are counted, not averaged. `bench` awaits one run before it starts the other, so
 * their frames don't mix.
 */
import type { Composite } from '../../src/common/composite/composite.ts'
import type { ComponentDefinition } from '../../src/common/composite/definitions.ts'
import { definitions, palette } from '../../src/common/composite/library.ts'
import { getComposite } from '../../src/common/composite_renderer.ts'
import type { DataRecord } from '../../src/core/data.ts'
import { startScrolling } from '../../src/core/tilex/scrolling.ts'
import { createTestApp } from '../support/testApp.ts'
import type { Measurement } from './measurement.ts'

/**
 * `measureAnimation` makes its composites a quarter of the window wide and a tenth of it high, so
 * four columns of ten fill the window once. Another number here needs other fractions there.
 */
const IN_VIEW = 40
const ROWS = 300
const ROW_HEIGHT = 60
/** A frame that takes longer than this is seen as a jerk, ms. */
const SLOW_FRAME = 20

/** The address of a picture like those of the app. */
async function makePicture(): Promise<string> {
  const canvas = new OffscreenCanvas(128, 128)
  canvas.getContext('2d')!.fillRect(16, 16, 96, 96)
  return URL.createObjectURL(await canvas.convertToBlob())
}

const picture = await makePicture()

const text = (id: string, y: number, runtime: DataRecord): ComponentDefinition => ({
  design: { id, type: 'TextComponent', x: 0.3, y, width: 0.7, height: 0.3, font: 'sans-serif', valign: 'center' },
  runtime,
  styles: { TextColor: { id: 'text' } },
})

/** What most rows and cells of the app are made of. */
const components: ComponentDefinition[] = [
  {
    design: { id: 'icon', type: 'ImageComponent', x: 0, y: 0, width: 0.3, height: 1 },
    runtime: { image: picture, scaleMode: 'fit', pctAlpha: true },
  },
  text('name', 0, { valueMode: 'text' }),
  text('battles', 0.33, { valueMode: 'normal', pctScaleValue: true, value: 12345, roundingMode: 'round' }),
  text('victories', 0.66, { valueMode: 'normal', pctScaleValue: true, value: 52.3, units: '%', digits: 1 }),
]

const frame = () => new Promise<number>(requestAnimationFrame)

function prepare(): HTMLElement {
  const controller = createTestApp()
  controller.locale = 'en-US'
  palette.loadStyles({ styles: [{ id: 'text', name: 'text', type: 'color', color: '#cccccc' }] })
  const id = 'bench'
  definitions.set(id, { id, name: id, tileSettings: { cols: 4, rows: 1 }, tileDesign: { components } })
  const page = document.createElement('div')
  // With its own overflow the page scrolls by itself, so `scrollTop` and `clientHeight` in
  // `measureList` have to be read from this element and not from the document.
  page.style.cssText = 'position: absolute; inset: 0; overflow: auto'
  document.body.append(page)
  return page
}

function addComposite(page: HTMLElement, width: number, height: number, data: DataRecord): Composite {
  const composite = getComposite('bench')
  const element = composite.createElement(width, height)
  // Floating puts as many side by side as fit: four at a quarter of the window less a pixel, but
  // one to a line in the list, whose rows are nearly as wide as the window.
  element.style.float = 'left'
  page.append(element)
  composite.create(width, height, data)
  return composite
}

async function measureAnimation(): Promise<Measurement[]> {
  const page = prepare()
  const composites = Array.from({ length: IN_VIEW }, (_, index) =>
    addComposite(page, innerWidth / 4 - 1, innerHeight / 10 - 1, { text: `Vehicle ${index}` }),
  )
  const times: number[] = []
  for (let round = 0; round < 4; round++) {
    for (const composite of composites) composite.requestAnimation()
    // The clock starts with the first frame after the requests, so the wait for that frame is not
    // counted.
    const start = await frame()
    let last = start
    while (last < start + 1000) {
      const now = await frame()
      // The first round warms up.
      if (round) times.push(now - last)
      last = now
    }
  }
  for (const composite of composites) composite.destroy()
  const slow = times.filter((time) => time > SLOW_FRAME).length
  return [{ name: `${IN_VIEW} composites build up, frames over ${SLOW_FRAME} ms of ${times.length}`, value: slow }]
}

/** A list that is scrolled by more than a screen with every frame, as by a strong fling. */
async function measureList(): Promise<Measurement[]> {
  const page = prepare()
  const stopScrolling = startScrolling(page)
  const start = performance.now()
  const rows = Array.from({ length: ROWS }, (_, index) =>
    addComposite(page, innerWidth - 20, ROW_HEIGHT, { text: `Vehicle ${index}` }),
  )
  // Covers only the making of the rows, not the loading of their picture.
  const built = performance.now() - start
  // Until the pictures are there.
  while (rows.some(({ loaded }) => !loaded)) await frame()
  await frame()

  const canvases = new Set<Element>()
  const times: number[] = []
  let blank = 0
  let last = await frame()
  for (let turn = 0; turn < 4; turn++) {
    // Even turns go down and odd ones up. The browser keeps `scrollTop` within its range, and that
    // ends the loop: in a page 600 px high, 300 rows of 60 px end at 17400, which 25 steps of 720
    // px reach.
    while (turn % 2 ? page.scrollTop > 0 : page.scrollTop < page.scrollHeight - page.clientHeight) {
      page.scrollTop += (turn % 2 ? -1.2 : 1.2) * page.clientHeight
      // Browsers dispatch scroll events before the animation callbacks of a frame, so listeners
      // have heard of the new position by the time this resolves.
      const now = await frame()
      times.push(now - last)
      last = now
      const first = Math.floor(page.scrollTop / ROW_HEIGHT)
      // At `scrollTop` 720 in a page 600 px high, `first` is 12 and rows 12 to 21 are looked at.
      // Those without a canvas by now are added to `blank`.
      const inView = rows.slice(first, first + Math.ceil(page.clientHeight / ROW_HEIGHT))
      blank += inView.filter(({ canvas }) => !canvas).length
      // The set keeps distinct elements, so a canvas that passes from row to row counts once. The
      // limit below is three windows of rows: 30 for a height of 600, against 300 rows.
      for (const { canvas } of rows) if (canvas) canvases.add(canvas)
    }
  }
  stopScrolling()
  for (const row of rows) row.destroy()
  const what = `list of ${ROWS} composites`
  const slow = times.filter((time) => time > SLOW_FRAME).length
  return [
    { name: what, value: built, unit: 'ms' },
    { name: `${what}, flung: frames over ${SLOW_FRAME} ms of ${times.length}`, value: slow },
    { name: `${what}, flung: rows that came without their drawing`, value: blank, limit: 0 },
    { name: `${what}, flung: canvases`, value: canvases.size, limit: (3 * innerHeight) / ROW_HEIGHT },
  ]
}

export async function bench(): Promise<Measurement[]> {
  return [...(await measureAnimation()), ...(await measureList())]
}
