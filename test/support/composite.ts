import { onTestFinished } from 'vitest'
import { Composite } from '../../src/common/composite/composite.ts'
import type { ComponentDefinition, CompositeDefinition } from '../../src/common/composite/definitions.ts'
import { compositeScaleFactor } from '../../src/common/infographic_tools.ts'
import { Color } from '../../src/core/colortools.ts'
import type { DataRecord } from '../../src/core/data.ts'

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
  const composite = new Composite(definitionOf(components, tileSettings), logging)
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

/** The colour at a place of the composite, px; the empty text where nothing is drawn. */
export function colorAt({ ctx }: Composite, x: number, y: number): string {
  const [r = 0, g = 0, b = 0, a] = ctx!.getImageData(x * compositeScaleFactor, y * compositeScaleFactor, 1, 1).data
  return a ? new Color(r, g, b).toHex() : ''
}
