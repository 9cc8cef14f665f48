import type { Finish } from '../../assets/picture.ts'

/**
 * Figures are stencils: SVG in white on nothing, with black where it is cut out again. `cast` makes one of metal. The
 * light is the same for all: it comes from above, so upper edges shine and faces darken downwards.
 */

interface Tones {
  edge: string
  top: string
  bottom: string
  /** The light that a lit figure gives. */
  glow?: string
}

export type Metal = Finish | 'steel' | 'lit' | 'dim' | 'dusk' | 'foam' | 'litNaval' | 'dimNaval' | 'abyss'

const metals: Record<Metal, Tones> = {
  white: { edge: '#ffffff', top: '#ffffff', bottom: '#dfe2e4' },
  steel: { edge: '#ffffff', top: '#d6dadd', bottom: '#858b90' },
  iron: { edge: '#d0d3d5', top: '#9a9fa3', bottom: '#5f6468' },
  gold: { edge: '#fffbe6', top: '#fcd565', bottom: '#b87d13' },
  silver: { edge: '#ffffff', top: '#e3e9ee', bottom: '#8593a0' },
  bronze: { edge: '#ffe7cf', top: '#d8935b', bottom: '#7d4522' },
  red: { edge: '#ffd0c7', top: '#e2412a', bottom: '#8f1606' },
  yellow: { edge: '#fffff0', top: '#ffff89', bottom: '#d6c940' },
  green: { edge: '#e4ffd6', top: '#6fd84a', bottom: '#1f8a14' },

  lit: { edge: '#ffeedd', top: '#ffa356', bottom: '#ff5a00', glow: '#ff6600' },
  dim: { edge: '#5a5d60', top: '#434649', bottom: '#303234' },
  // Against the light of a horizon.
  dusk: { edge: '#8a4a22', top: '#1a1210', bottom: '#060505' },

  foam: { edge: '#ffffff', top: '#e2f1ef', bottom: '#93c2c0' },
  litNaval: { edge: '#fff4de', top: '#ffca73', bottom: '#f39b1f', glow: '#fbb041' },
  dimNaval: { edge: '#5d8088', top: '#426069', bottom: '#2c464f' },
  abyss: { edge: '#3d8f92', top: '#0c2c36', bottom: '#00141b' },
}

/** A finished drawing. Its file can be larger or smaller. */
export interface Sheet {
  width: number
  height: number
  /** px */
  fileWidth?: number
  content: string
}

/** The side of the square that figures are drawn in. */
export const BOX = 512

interface Casting {
  /** How much of the upper edges catches the light. */
  edge?: number
  width?: number
}

/** @param id unlike all others in the picture */
export function cast(id: string, stencil: string, metal: Metal, { edge = 7, width = BOX }: Casting = {}): string {
  const tones = metals[metal]
  const mask = (name: string, content: string) =>
    `<mask id="${name}" maskUnits="userSpaceOnUse" x="0" y="0" width="${width}" height="${BOX}">${content}</mask>`
  const fill = (paint: string, maskName: string) => `<g mask="url(#${maskName})">${cover(width, BOX, paint)}</g>`
  const glow =
    tones.glow && `${blur(`${id}-blur`, 16)}<g filter="url(#${id}-blur)" opacity=".75">${fill(tones.glow, id)}</g>`
  return [
    gradient(`${id}-face`, [tones.top, tones.bottom], { y1: BOX * 0.1, y2: BOX * 0.9 }),
    mask(id, stencil),
    mask(`${id}-inner`, `<g transform="translate(0 ${edge})">${stencil}</g>`),
    glow ?? '',
    `<g mask="url(#${id})">${cover(width, BOX, tones.edge)}${fill(`url(#${id}-face)`, `${id}-inner`)}</g>`,
  ].join('')
}

export const cover = (width: number, height: number, paint: string): string =>
  `<path d="M0 0h${width}v${height}H0z" fill="${paint}"/>`

export const disc = (radius: number, color: string): string =>
  `<circle cx="${BOX / 2}" cy="${BOX / 2}" r="${radius}" fill="${color}"/>`

/** A line that is cut out of a stencil. */
export const seam = (path: string, width = 4): string =>
  `<path d="${path}" fill="none" stroke="#000" stroke-width="${width}"/>`

/** Scales a drawing about the box's middle and moves it. */
export const place = (drawing: string, scale: number, x = 0, y = 0): string =>
  `<g transform="translate(${(BOX / 2) * (1 - scale) + x} ${(BOX / 2) * (1 - scale) + y}) scale(${scale})">${drawing}</g>`

/** @param stops "#000 .5 20%": colour, opacity and place; without places they stand at equal distances */
export function gradient(
  id: string,
  stops: string[],
  { x1 = 0, y1 = 0, x2 = 0, y2 = 0 }: { x1?: number; y1?: number; x2?: number; y2?: number },
): string {
  return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stopsOf(stops)}</linearGradient>`
}

/** The same around a point; `flat` squeezes it to a share of its height. */
export function radiance(
  id: string,
  stops: string[],
  { cx, cy, r, flat = 1 }: { cx: number; cy: number; r: number; flat?: number },
): string {
  const squeeze = `translate(0 ${cy * (1 - flat)}) scale(1 ${flat})`
  return `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${cx}" cy="${cy}" r="${r}" gradientTransform="${squeeze}">${stopsOf(stops)}</radialGradient>`
}

function stopsOf(stops: string[]): string {
  return stops
    .map((stop, index) => {
      const [color, opacity = 1, offset = index / (stops.length - 1)] = stop.split(' ')
      return `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`
    })
    .join('')
}

export const blur = (id: string, size: number): string =>
  `<filter id="${id}" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="${size}"/></filter>`
