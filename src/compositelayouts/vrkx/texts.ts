/** The kinds of texts in the tank applet's composites. */

const centered = { halign: 'center', valign: 'center' } as const

export const title = { font: 'fontbold', ...centered, valueMode: 'text' } as const
export const caption = { font: 'fontnormal', ...centered, valueMode: 'text' } as const
export const figure = { font: 'fontbold', ...centered, valueMode: 'normal' } as const
