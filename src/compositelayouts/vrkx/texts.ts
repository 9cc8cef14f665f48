/** The kinds of texts in the tank applet's composites. */

const centered = { halign: 'center', valign: 'center' } as const

export const title = { font: 'fontbold', ...centered, valueMode: 'text' } as const
export const caption = { font: 'fontnormal', ...centered, valueMode: 'text' } as const
export const figure = { font: 'fontbold', ...centered, valueMode: 'normal' } as const

export const leftTitle = { ...title, halign: 'min' } as const
export const leftCaption = { ...caption, halign: 'min' } as const
export const leftFigure = { ...figure, halign: 'min' } as const

export const rightTitle = { ...title, halign: 'max' } as const
export const rightCaption = { ...caption, halign: 'max' } as const
export const rightFigure = { ...figure, halign: 'max' } as const
