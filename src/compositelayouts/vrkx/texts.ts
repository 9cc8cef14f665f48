/*
 * Builds nine text presets from three kinds, each centred, then aligned left and right. A user
 * spreads a preset and adds `at`; its own `styles` replaces the colour whole.
 */
import { style } from './palette.ts'

/** The kinds of texts in the tank applet's composites, and their colours. */

export const white = { TextColor: style('FFFFFF') }
export const light = { TextColor: style('CCCCCC') }
export const grey = { TextColor: style('999999') }
export const dim = { TextColor: style('666666') }
export const dark = { TextColor: style('444444') }
export const orange = { TextColor: style('FF6600') }
export const amber = { TextColor: style('FF9900') }

const text = { type: 'TextComponent' } as const
const centered = { halign: 'center', valign: 'center' } as const

/**
 * A title and a caption hold words and a figure holds a number, which `valueMode` tells the
 * component.
 */
export const title = { ...text, font: 'fontbold', ...centered, valueMode: 'text', styles: light } as const
export const caption = { ...text, font: 'fontnormal', ...centered, valueMode: 'text', styles: grey } as const
export const figure = { ...text, font: 'fontbold', ...centered, valueMode: 'normal', styles: white } as const

/**
 * `halign` follows the spread, or the centring would win; `valign` stays centred.
 */
export const leftTitle = { ...title, halign: 'min' } as const
export const leftCaption = { ...caption, halign: 'min' } as const
export const leftFigure = { ...figure, halign: 'min' } as const

export const rightTitle = { ...title, halign: 'max' } as const
export const rightCaption = { ...caption, halign: 'max' } as const
export const rightFigure = { ...figure, halign: 'max' } as const
