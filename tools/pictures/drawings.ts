import type { DrawingName } from '../../assets/picture.ts'
import { stencilOf } from './figures.ts'
import { lettering } from './lettering.ts'
import { BOX, cast, gradient, place, radiance } from './paint.ts'
import { drawLogin, LOGIN } from './scenes.ts'
import { vehicles } from './vehicles.ts'

export interface Sheet {
  width: number
  height: number
  content: string
}

/** A console platform's name on its colour, with a gamepad of no maker's. */
function signIn(lines: [string, number][], top: string, bottom: string): Sheet {
  const width = 960
  const height = 256
  const text = lines.map(([line, size], index) => {
    const y = lines.length === 1 ? (height - size) / 2 : 52 + index * 88
    return lettering(line, 580, y, { height: size, weight: 1.9 })
  })
  return {
    width,
    height,
    content: [
      gradient('plate', [top, bottom], { y2: height }),
      gradient(
        'sheen',
        [
          ['#fff', 0, 0.26],
          ['#fff', 0.5, 0.04],
          ['#fff', 0.501, 0],
        ],
        { y2: height },
      ),
      `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="22" fill="url(#plate)" stroke="#ffffff" stroke-opacity=".28" stroke-width="4"/>`,
      `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="22" fill="url(#sheen)"/>`,
      `<path d="M262 44V212" stroke="#000" stroke-opacity=".28" stroke-width="4"/><path d="M266 44V212" stroke="#fff" stroke-opacity=".2" stroke-width="3"/>`,
      `<g transform="translate(40 34) scale(.37)">${cast('pad', stencilOf({ glyph: 'gamepad' }), 'silver')}</g>`,
      cast('name', text.join(''), 'silver', { width, edge: 3 }),
    ].join(''),
  }
}

export const drawings: Record<DrawingName, () => Sheet> = {
  login: () => ({ ...LOGIN, content: drawLogin() }),

  logo() {
    const width = 1140
    const height = 600
    const at = (x: number, y: number, scale: number, content: string) =>
      `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`
    return {
      width,
      height,
      content: [
        at(410, 0, 0.63, cast('emblem', stencilOf({ emblem: 'tank' }), 'lit', { edge: 8 })),
        at(
          0,
          330,
          1,
          cast('name', lettering('STEELWARD', 570, 10, { height: 150, weight: 2.5 }), 'steel', { width, edge: 5 }),
        ),
        at(
          0,
          505,
          1,
          cast('kind', lettering('COMPANION', 570, 8, { height: 56, weight: 1.7, spacing: 7 }), 'lit', {
            width,
            edge: 2,
          }),
        ),
      ].join(''),
    }
  },

  xbox: () => signIn([['XBOX LIVE', 84]], '#1c9a1c', '#0b5a0b'),
  playstation: () =>
    signIn(
      [
        ['PLAYSTATION', 72],
        ['NETWORK', 56],
      ],
      '#1f6fd1',
      '#0a3a80',
    ),

  // The needle's point runs from (9, 52) by (125, 22) to (241, 52) in a picture of 256 by 89.
  speedometer: () => ({ width: 768, height: 267, content: '' }),

  silhouette: () => ({
    width: BOX,
    height: BOX,
    content: cast('tank', place(`<g transform="translate(16 130)">${vehicles.heavy}</g>`, 1), 'dim', { edge: 4 }),
  }),

  // It is stretched to whatever shape is awaited.
  blank: () => ({
    width: 128,
    height: 128,
    content: `${radiance(
      'light',
      [
        ['#3a3d40', 0, 0.9],
        ['#3a3d40', 1, 0],
      ],
      { cx: 64, cy: 64, r: 64 },
    )}<path d="M0 0h128v128H0z" fill="url(#light)"/>`,
  }),

  scanlines: () => ({
    width: 256,
    height: 256,
    content: `<path d="${Array.from({ length: 64 }, (_, line) => `M0 ${line * 4 + 1}h256`).join('')}" stroke="#000" stroke-opacity=".4" stroke-width="2"/>`,
  }),
}
