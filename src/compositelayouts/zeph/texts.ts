/*
 * Builds text presets in layers: a centred base, three kinds with font, value mode and colour,
 * then left and right variants that change only `halign`. Spreads are shallow, so a variant shares
 * the `styles` object of its source: replace `styles` in a copy, but don't write into it, or the
 * colour changes everywhere.
 */
import { style } from './palette.ts'

/** The kinds of texts in the naval applet's composites, and their colours. */

export const white = { TextColor: style('#FFFFFF') }
export const pale = { TextColor: style('#CCE5E2') }
export const brass = { TextColor: style('#FBB041') }

const centered = { type: 'TextComponent', halign: 'center', valign: 'center' } as const

export const title = { ...centered, font: 'roboto-medium', valueMode: 'text', styles: white } as const
export const caption = { ...centered, font: 'roboto-regular', valueMode: 'text', styles: pale } as const
export const figure = { ...centered, font: 'roboto-bold', valueMode: 'normal', styles: brass } as const

/** On the teal of a button. */
export const buttonTitle = { ...title, styles: { TextColor: style('#001E28') } } as const

export const leftTitle = { ...title, halign: 'min' } as const
export const leftCaption = { ...caption, halign: 'min' } as const
export const leftFigure = { ...figure, halign: 'min' } as const

export const rightTitle = { ...title, halign: 'max' } as const
export const rightCaption = { ...caption, halign: 'max' } as const
export const rightFigure = { ...figure, halign: 'max' } as const
