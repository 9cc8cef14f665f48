import type { Rect } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'

/** Names the palette style of one colour of a component. The empty id leaves the colour to the component. */
export interface StyleSlotRef {
  id: string
  fill?: true
}

/** By the names that the component type gives its colours. */
export type StyleSlots = Record<string, StyleSlotRef>

/** One component of a composite. */
export interface ComponentDefinition {
  /** What no data can change. The rectangle is given in shares of the composite's size. */
  design: Rect & { id: string; type: string } & DataRecord
  /** Values for what the tile's data doesn't give. */
  runtime?: DataRecord
  styles?: StyleSlots
}

/** One entry of the composite file. */
export interface CompositeDefinition {
  id: string
  /** Layouts ask for the composite by this name. */
  name: string
  tileSettings: {
    /** The composite's proportions; they give the height that a host doesn't name. */
    cols: number
    rows: number
    /** Touches on the composite never scroll the page. */
    captureInputEvents?: boolean
  }
  tileDesign: {
    /** Later ones are drawn over earlier ones. */
    components: readonly ComponentDefinition[]
  }
}

export interface GradientStop {
  /** 0 to 1 */
  pct: number
  color: string
}

/** None in a style that an editor has just made. */
export type StyleType = 'color' | 'valuegradient' | 'canvasgradient' | 'pattern' | ''

/** One entry of the palette. Only the keys of its own type count. */
export interface PaletteStyle {
  id: string | number
  name: string
  type: StyleType
  color?: string
  /** The colours of a value ("valuegradient") or across the component ("canvasgradient"). */
  gradient?: readonly GradientStop[]
  /** "canvasgradient": from top to bottom. */
  vertical?: boolean
  /** The ground and the lines of a hatch. */
  backgroundColor?: string
  strokeColor?: string
  /** Degrees. */
  strokeAngle?: number
  /** Drawing pixels. */
  strokeSeparation?: number
  strokeWidth?: number
}

/** The palette file. */
export interface PaletteFile {
  styles: readonly PaletteStyle[]
}
