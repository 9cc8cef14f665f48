import { copyObject, createId, type Size } from '../../core/apptools.ts'
import type { PaletteFile, PaletteStyle, StyleType } from '../composite/definitions.ts'
import { getScratchCanvas } from './canvas.ts'
import { LinearGradient } from './gradient.ts'
import { generateFillPatterns } from './hatch.ts'

/** What a canvas takes as a colour. It ignores the empty text and keeps the colour in force. */
export type DrawingStyle = string | CanvasGradient | CanvasPattern

/** A palette style on one component: the colour for a value from 0 to 1, mostly the animation value. */
export type StyleInstance = (value: number) => DrawingStyle

/** The colours that the applet's composites share. */
export class StylePalette {
  private styles = new Map<string, PaletteStyle>()

  loadStyles({ styles }: PaletteFile): void {
    this.styles = new Map(styles.map((style) => [String(style.id), style]))
  }

  /**
   * Numbers and texts name the same styles.
   *
   * @param overrideTypes draws styles of one type as those of another, from what their records hold for that
   */
  getStyle(id: string | number, overrideTypes?: Readonly<Record<string, StyleType>>): PaletteStyle | undefined {
    const style = this.styles.get(String(id))
    const type = style && overrideTypes?.[style.type]
    return type ? { ...copyObject(style), type } : style
  }

  // For a palette's editor

  createStyle(): PaletteStyle {
    const style: PaletteStyle = { id: createId(), name: '', type: '' }
    this.styles.set(String(style.id), style)
    return style
  }

  deleteStyle(id: string | number): void {
    this.styles.delete(String(id))
  }

  /** By name. */
  getStyleList(): PaletteStyle[] {
    return [...this.styles.values()].sort((a, b) => Number(a.name > b.name) - Number(a.name < b.name))
  }

  getStyleSaveData(): PaletteFile {
    return { styles: this.getStyleList() }
  }
}

/** @param size the component's, in drawing pixels */
export function createStyleInstance(style: PaletteStyle, size: Size): StyleInstance | undefined {
  switch (style.type) {
    case 'color':
      return () => style.color ?? ''
    case 'valuegradient':
      return createValueGradient(style)
    case 'canvasgradient': {
      const gradient = createCanvasGradient(style, size)
      return () => gradient
    }
    case 'pattern': {
      const pattern = createHatch(style)
      return () => pattern
    }
    default:
      console.log(`no such style type ${style.type}`)
      return undefined
  }
}

function createValueGradient({ gradient: stops }: PaletteStyle): StyleInstance {
  const gradient = new LinearGradient()
  guardGradient(stops, () => {
    for (const { pct, color } of stops!) gradient.addStop(pct, color)
  })
  let color = ''
  return (value) => {
    guardGradient(stops, () => {
      color = gradient.getColor(value)
    })
    return color
  }
}

/** Runs from the component's left edge to its right one, or downwards. */
function createCanvasGradient({ gradient: stops, vertical }: PaletteStyle, { width, height }: Size): CanvasGradient {
  const ctx = getScratchCanvas().getContext('2d')!
  const gradient = vertical
    ? ctx.createLinearGradient(0, 0, 0, height || 1)
    : ctx.createLinearGradient(0, 0, width || 1, 0)
  guardGradient(stops, () => {
    for (const { pct, color } of stops!) gradient.addColorStop(pct, color)
  })
  return gradient
}

function createHatch({
  backgroundColor = '',
  strokeColor = '',
  strokeAngle,
  strokeSeparation = 0,
  strokeWidth = 0,
}: PaletteStyle): DrawingStyle {
  const [hatch] = generateFillPatterns([backgroundColor], [strokeColor], strokeAngle, strokeSeparation, strokeWidth)
  return hatch ?? ''
}

/** A gradient with a mistake in it paints with what is right of it. */
function guardGradient(stops: PaletteStyle['gradient'], paint: () => void): void {
  try {
    paint()
  } catch (error) {
    console.log('Error in color gradient')
    console.log((error as Error).message)
    console.log(stops)
  }
}
