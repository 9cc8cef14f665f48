/**
 * Letters cut from plate: strokes on a grid, 10 high, with the corners taken off. Each letter has its width, then its
 * strokes.
 */
const letters: Record<string, [width: number, strokes: string]> = {
  ' ': [3, ''],
  A: [6, 'M0 10V1.6L1.6 0H4.4L6 1.6V10M0 6.4H6'],
  B: [6, 'M0 0H4.8L6 1.2V3.8L4.8 5 6 6.2V8.8L4.8 10H0ZM0 5H4.8'],
  C: [5.6, 'M5.6 0H1.2L0 1.2V8.8L1.2 10H5.6'],
  D: [6, 'M0 0H4.4L6 1.6V8.4L4.4 10H0Z'],
  E: [5.2, 'M5.2 0H0V10H5.2M0 5H4.4'],
  I: [0, 'M0 0V10'],
  K: [5.6, 'M0 0V10M5.6 0 1.4 5 5.6 10M0 5H1.4'],
  L: [5, 'M0 0V10H5'],
  M: [8, 'M0 10V0L4 5.6 8 0V10'],
  N: [6.4, 'M0 10V0L6.4 10V0'],
  O: [6, 'M1.2 0H4.8L6 1.2V8.8L4.8 10H1.2L0 8.8V1.2Z'],
  P: [5.8, 'M0 10V0H4.6L5.8 1.2V4.4L4.6 5.6H0'],
  R: [5.8, 'M0 10V0H4.6L5.8 1.2V4.2L4.6 5.4H0M3.2 5.4 5.8 10'],
  S: [5.8, 'M5.8 0H1.2L0 1.2V3.8L1.2 5H4.6L5.8 6.2V8.8L4.6 10H0'],
  T: [6, 'M0 0H6M3 0V10'],
  V: [6.4, 'M0 0 3.2 10 6.4 0'],
  W: [9, 'M0 0V8.8L1.2 10H3.3L4.5 8.8V3.4M4.5 8.8 5.7 10H7.8L9 8.8V0'],
  X: [6, 'M0 0 6 10M6 0 0 10'],
  Y: [6, 'M0 0 3 5V10M6 0 3 5'],
}

interface Lettering {
  height: number
  /** Of the strokes, where letters are 10 high. */
  weight?: number
  spacing?: number
}

/** A stencil of the text, its middle at x and its top at y. */
export function lettering(text: string, x: number, y: number, { height, weight = 2, spacing = 2 }: Lettering): string {
  const scale = height / (10 + weight)
  let end = 0
  const drawn = [...text].map((letter) => {
    const [width, strokes] = letters[letter] ?? letters[' ']!
    const at = end
    end += width + weight + spacing
    return `<path transform="translate(${at} 0)" d="${strokes}"/>`
  })
  const width = (end - spacing - weight) * scale
  const id = `line-${text.replaceAll(' ', '-')}-${height}`
  // Strokes end square, and slanted ones would reach beyond the line.
  return [
    `<clipPath id="${id}"><path d="M-50 ${-weight / 2}H500V${10 + weight / 2}H-50z"/></clipPath>`,
    `<g transform="translate(${x - width / 2} ${y + (weight / 2) * scale}) scale(${scale})">`,
    `<g clip-path="url(#${id})" fill="none" stroke="#fff" stroke-width="${weight}" stroke-linecap="square" stroke-miterlimit="12">`,
    `${drawn.join('')}</g></g>`,
  ].join('')
}
