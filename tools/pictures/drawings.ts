/*
 * Gives each drawing name a function that returns its sheet, so nothing is drawn until a picture
 * is asked for. Logos and sign-in plates combine lettering and stencils cast in metal, the dial is
 * calculated cell by cell, and simple shapes are written in place. A sheet's units can differ from
 * its file's width, which lets a drawing be kept in handy numbers or delivered in several sizes.
 */
import type { DrawingName } from '../../assets/picture.ts'
import { drawLogin } from './battlefields.ts'
import { type EmblemName, emblems } from './emblems.ts'
import { stencilOf } from './figures.ts'
import { lettering } from './lettering.ts'
import { BOX, cast, cover, gradient, type Metal, radiance, type Sheet } from './paint.ts'
import { drawFleet, drawSeaBelow, drawShipAtSea, drawSkyAbove, drawWater } from './seascapes.ts'

function logo(emblem: EmblemName, name: string, light: Metal, metal: Metal): Sheet {
  const width = 1140
  // The content is scaled first and moved afterwards, so x and y count in the sheet's units. The
  // emblem's middle, 256, lands at 410 + 256 * 0.63, about 571, next to the sheet's middle at 570.
  const at = (x: number, y: number, scale: number, content: string) =>
    `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`
  const title = lettering(name, width / 2, 10, { height: 150, weight: 2.5 })
  const kind = lettering('COMPANION', width / 2, 8, { height: 56, weight: 1.7, spacing: 7 })
  return {
    width,
    height: 600,
    content: [
      at(410, 0, 0.63, cast('emblem', emblems[emblem], light, { edge: 8 })),
      at(0, 330, 1, cast('name', title, metal, { width, edge: 5 })),
      at(0, 505, 1, cast('kind', kind, light, { width, edge: 2 })),
    ].join(''),
  }
}

/** A console platform's name on its colour, with a gamepad of no maker's. */
function signIn(lines: [text: string, height: number][], color: string, shade: string): Sheet {
  const width = 960
  const height = 204
  const side = 236
  const gap = 24
  // The sum starts at minus one gap because each line adds one, though none follows the last.
  // Heights of 66 and 46 make a block of 136, which then starts at 34.
  const block = lines.reduce((sum, [, size]) => sum + size + gap, -gap)
  let y = (height - block) / 2
  const text = lines.map(([line, size]) => {
    // Centred in the space to the right of the gamepad's darker field, at 598, not on the whole
    // plate.
    const drawn = lettering(line, (side + width) / 2, y, { height: size, weight: 1.9 })
    y += size + gap
    return drawn
  })
  return {
    width,
    height,
    content: [
      gradient('plate', [color, shade], { y2: height }),
      `<clipPath id="outline"><rect width="${width}" height="${height}" rx="20"/></clipPath>`,
      `<g clip-path="url(#outline)">${cover(width, height, 'url(#plate)')}`,
      `<path d="M0 0h${side}v${height}H0z" fill="#000" opacity=".24"/><path d="M0 2h${width}" stroke="#fff" stroke-width="4" opacity=".3"/></g>`,
      `<g transform="translate(34 18) scale(.33)">${cast('pad', stencilOf({ glyph: 'gamepad' }), 'silver')}</g>`,
      cast('name', text.join(''), 'silver', { width, edge: 2 }),
    ].join(''),
  }
}

/** The dial of the ratio meters, 256 by 89: the app moves a needle of 3 by 23 along its cells. */
function speedometer(): Sheet {
  const cells = 29
  // Where the needle's middle is at a share of the scale, moved along the needle.
  const point = (share: number, along: number) => {
    // The lean goes from minus to plus a seventh of a half turn and is zero in the middle of the
    // scale. At a share of 0.5 the point is 126.5 by 33.5; a positive shift along the needle moves
    // it up and outwards.
    const angle = (Math.PI / 7) * (2 * share - 1)
    const x = 10.5 + 232 * share + along * Math.sin(angle)
    const y = 63.5 - 30 * Math.sin(Math.PI * share) - along * Math.cos(angle)
    return `${x.toFixed(2)} ${y.toFixed(2)}`
  }
  const dial = Array.from({ length: cells }, (_, cell) => {
    // Taking 0.005 off both ends leaves a gap of a hundredth of the scale between neighbours, a
    // little over 2 units.
    const [start, end] = [cell / cells + 0.005, (cell + 1) / cells - 0.005] as const
    // Cells 0, 7, 14, 21 and 28 are longer, which marks both ends, the middle and the quarters.
    // Another number of cells would lose that symmetry.
    const outer = cell % 7 === 0 ? 13 : 9
    return `<path d="M${point(start, -7)}L${point(start, outer)}L${point(end, outer)}L${point(end, -7)}Z"/>`
  })
  // Forty steps need 41 points to reach both ends. At -11 the line runs just below the cells,
  // which begin at -7.
  const line = Array.from({ length: 41 }, (_, step) => point(step / 40, -11)).join('L')
  return {
    width: 256,
    height: 89,
    fileWidth: 768,
    content: [
      gradient('scale', ['#4d4f52', '#8a3a0c', '#ff6600', '#ffb066'], { x2: 256 }),
      `<g fill="url(#scale)">${dial.join('')}</g><path d="M${line}" fill="none" stroke="#444" stroke-width="1.5"/>`,
    ].join(''),
  }
}

/** A knob in its slot, 2 by 1. */
const slideSwitch = (knobX: number, slot: string, knob: string): Sheet => ({
  width: 128,
  height: 64,
  content: [
    `<rect x="3" y="3" width="122" height="58" rx="29" fill="${slot}" stroke="${knob}" stroke-opacity=".5" stroke-width="4"/>`,
    `<circle cx="${knobX}" cy="32" r="21" fill="${knob}"/>`,
  ].join(''),
})

export const drawings: Record<DrawingName, () => Sheet> = {
  login: drawLogin,

  logo: () => logo('tank', 'STEELWARD', 'lit', 'steel'),
  navalLogo: () => logo('naval', 'DEEPLINE', 'litNaval', 'foam'),

  xbox: () => signIn([['XBOX LIVE', 78]], '#17851a', '#0e5f12'),
  playstation: () =>
    signIn(
      [
        ['PLAYSTATION', 66],
        ['NETWORK', 46],
      ],
      '#1f6fd1',
      '#0a3a80',
    ),

  speedometer,

  silhouette: () => ({
    width: BOX,
    height: BOX,
    fileWidth: 384,
    content: cast('tank', stencilOf({ vehicle: 'heavy' }), 'dim', { edge: 4 }),
  }),

  // It is stretched to whatever shape is awaited.
  blank: () => ({
    width: 128,
    height: 128,
    content: radiance('light', ['#3a3d40 .9', '#3a3d40 0'], { cx: 64, cy: 64, r: 64 }) + cover(128, 128, 'url(#light)'),
  }),

  fleet: drawFleet,
  skyAbove: drawSkyAbove,
  seaBelow: drawSeaBelow,
  water: drawWater,
  // The same drawing as the fine one, with nothing but the file's width replaced.
  shipCoarse: () => ({ ...drawShipAtSea(), fileWidth: 40 }),
  shipFair: () => ({ ...drawShipAtSea(), fileWidth: 110 }),
  shipFine: drawShipAtSea,

  textBar: () => ({
    width: 256,
    height: 64,
    content: gradient('bar', ['#115159 .95', '#13313c .8', '#13313c 0'], { x2: 256 }) + cover(256, 64, 'url(#bar)'),
  }),

  // The knob's middle is 32 from the left end here and 32 from the right end when on, so the two
  // pictures mirror each other.
  switchOff: () => slideSwitch(32, '#13313c', '#cce5e2'),
  switchOn: () => slideSwitch(96, '#19a5a5', '#ffffff'),

  scanlines: () => ({
    width: 256,
    height: 256,
    content: `<path d="${Array.from({ length: 64 }, (_, line) => `M0 ${line * 4 + 1}h256`).join('')}" stroke="#000" stroke-opacity=".4" stroke-width="2"/>`,
  }),
}
