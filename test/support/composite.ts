import { afterAll, beforeAll, onTestFinished, vi } from 'vitest'
import { Composite } from '../../src/common/composite/composite.ts'
import type { ComponentDefinition, CompositeDefinition } from '../../src/common/composite/definitions.ts'
import { palette } from '../../src/common/composite/library.ts'
import type { CompositeRenderer } from '../../src/common/composite/renderer.ts'
import { compositeScaleFactor } from '../../src/common/infographic_tools.ts'
import { app, type Controller } from '../../src/core/app.ts'
import { Color } from '../../src/core/colortools.ts'
import type { DataRecord } from '../../src/core/data.ts'
import { ImageResolver } from '../../src/core/image_resolver.ts'

interface Options {
  /** px */
  width?: number
  height?: number
  /** The tile's data. */
  data?: DataRecord
  tileSettings?: Partial<CompositeDefinition['tileSettings']>
  logging?: Composite['logging']
}

/** A component that fills its composite, unless the design says otherwise. */
export const component = (type: string, design: DataRecord = {}): ComponentDefinition => ({
  design: { id: type, type, x: 0, y: 0, width: 1, height: 1, ...design },
})

/** A component that is one coloured box. Its style is one of the palette. */
export const box = (id: string, style: string, design: DataRecord = {}): ComponentDefinition => ({
  ...component('CheckboxComponent', { id, graphicStyle: 'box', lineWidth: 1, ...design }),
  styles: { outerColor: { id: style } },
})

export const definitionOf = (
  components: readonly ComponentDefinition[],
  tileSettings?: Partial<CompositeDefinition['tileSettings']>,
): CompositeDefinition => ({
  id: '',
  name: 'test',
  tileSettings: { cols: 1, rows: 1, ...tileSettings },
  tileDesign: { components },
})

/** A composite of these components at the end of the page, 100 px square unless the options say otherwise. */
export function showComposite(components: readonly ComponentDefinition[], options: Options = {}): Composite {
  const { width = 100, height = 100, data, tileSettings, logging } = options
  const composite = new Composite(definitionOf(components, tileSettings), 'test', logging)
  const container = composite.createElement(width, height)
  document.body.append(container)
  composite.create(width, height, data)
  onTestFinished(() => {
    composite.destroy()
    container.remove()
  })
  return composite
}

/** Waits for the next frame that draws the composite. */
export const drawn = (composite: Composite): Promise<unknown> =>
  new Promise((resolve) => {
    composite.onEvent('draw', resolve)
  })

/** Draws the composite as it looks when a share of its animation has passed. */
export async function drawAt(composite: Composite, pct: number): Promise<void> {
  if (!composite.canvas) await drawn(composite)
  const renderer: CompositeRenderer = Reflect.get(composite, 'renderer')
  renderer.draw(pct)
}

/** The texts that the composite writes at that share of its animation, in their order. */
export async function textsAt(composite: Composite, pct: number): Promise<string[]> {
  await drawAt(composite, pct)
  const fillText = vi.spyOn(composite.ctx!, 'fillText')
  await drawAt(composite, pct)
  const texts = fillText.mock.calls.map(([text]) => text)
  fillText.mockRestore()
  return texts.filter(Boolean)
}

/** Texts and pictures need a little of the app's controller. Restores the one before when the file's tests are over. */
export function stubController(members: Partial<Controller> = {}): void {
  const { controller } = app
  beforeAll(() => {
    app.controller = { language: 'en', locale: 'en-US', imageResolver: new ImageResolver(), ...members } as Controller
  })
  afterAll(() => {
    app.controller = controller
  })
}

/** Fills the palette with colours that bear their own names. */
export const loadColors = (...colors: string[]): void =>
  palette.loadStyles({ styles: colors.map((color) => ({ id: color, name: color, type: 'color', color })) })

/** The address of a picture in one colour. */
export function picture(color: string, width = 10, height = 10): string {
  const size = `width="${width}" height="${height}"`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${size}><rect ${size} fill="${color}"/></svg>`
  return URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }))
}

/** The colour at a place of the composite, px; the empty text where nothing is drawn. */
export function colorAt({ ctx }: Composite, x: number, y: number): string {
  const [r = 0, g = 0, b = 0, a] = ctx!.getImageData(x * compositeScaleFactor, y * compositeScaleFactor, 1, 1).data
  return a ? new Color(r, g, b).toHex() : ''
}
