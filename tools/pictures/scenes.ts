import type { Header } from '../../assets/picture.ts'
import { stencilOf } from './figures.ts'
import { BOX, blur, cast, gradient, radiance } from './paint.ts'
import { GROUND, vehicles } from './vehicles.ts'

const FIRE = '#ff6600'

/** Fine slanting lines, which keep dark areas from looking empty. */
const hatch = (id: string, size: number, opacity: number) =>
  `<pattern id="${id}" width="${size}" height="${size}" patternUnits="userSpaceOnUse" patternTransform="rotate(35)"><path d="M0 0v${size}" stroke="#fff" stroke-width="${size / 3}" opacity="${opacity}"/></pattern>`

/** Hills up to a height, drawn from left to right; the same at every build. */
function ridge(width: number, ground: number, height: number, steps: number, seed: number): string {
  const points = Array.from({ length: steps + 1 }, (_, index) => {
    const rise = Math.abs(Math.sin(index * 1.7 + seed) * 0.6 + Math.sin(index * 0.63 + seed * 2) * 0.4)
    return `L${Math.round((index * width) / steps)} ${Math.round(ground - rise * height)}`
  })
  return `M0 ${ground}${points.join('')}L${width} ${ground}Z`
}

export const HEADER = { width: 1440, height: 360 }

export function drawHeader({ left, right }: Header): string {
  const { width, height } = HEADER
  const area = `M0 0h${width}v${height}H0z`
  const horizon = 286
  const figure = (id: string, stencil: string, x: number, mirrored: boolean) => {
    const scale = 0.66
    const y = horizon + 26 - 366 * scale
    const flip = mirrored ? `translate(${BOX} 0) scale(-1 1)` : ''
    return `<g transform="translate(${x} ${y}) scale(${scale})"><g transform="${flip}">${cast(id, stencil, 'dusk', { edge: 5 })}</g></g>`
  }
  return [
    gradient('sky', ['#0d0e10', '#1d1a19', '#2b1a10'], { y2: horizon }),
    radiance(
      'fire',
      [
        [FIRE, 0, 0.62],
        ['#c23c00', 0.35, 0.3],
        ['#3a1200', 1, 0],
      ],
      { cx: width / 2, cy: horizon, r: 760, flat: 0.34 },
    ),
    gradient('ground', ['#171412', '#070707'], { y1: horizon, y2: height }),
    gradient(
      'foot',
      [
        ['#000', 0, 0],
        ['#000', 1, 0.66],
      ],
      { y1: 150, y2: height },
    ),
    hatch('lines', 9, 0.035),
    `<path d="${area}" fill="url(#sky)"/><path d="${area}" fill="url(#fire)"/>`,
    `<path d="${ridge(width, horizon + 4, 60, 26, 2)}" fill="#1a110c" opacity=".8"/>`,
    `<path d="${ridge(width, horizon + 4, 30, 40, 5)}" fill="#0e0b0a"/>`,
    `<path d="M0 ${horizon}h${width}V${height}H0z" fill="url(#ground)"/>`,
    figure('left', stencilOf(left), 60, false),
    figure('right', stencilOf(right), width - 60 - BOX * 0.66, true),
    `<path d="${area}" fill="url(#lines)"/><path d="${area}" fill="url(#foot)"/>`,
  ].join('')
}

export const LOGIN = { width: 1080, height: 1920 }

/** The first picture that a player sees. The upper third also stands behind the logo. */
export function drawLogin(): string {
  const { width, height } = LOGIN
  const area = `M0 0h${width}v${height}H0z`
  const horizon = 640
  const middle = width / 2
  const beam = (x: number, lean: number, spread: number) =>
    `<path d="M${x - 4} ${horizon}L${x + lean - spread} 0H${x + lean + spread}L${x + 4} ${horizon}Z" fill="url(#beam)"/>`
  const tank = (
    id: string,
    name: keyof typeof vehicles,
    x: number,
    scale: number,
    ground: number,
    mirrored = false,
  ) => {
    const flip = mirrored ? `translate(${BOX} 0) scale(-1 1)` : ''
    const stencil = `<g transform="translate(0 130)">${vehicles[name]}</g>`
    return `<g transform="translate(${x} ${ground - (GROUND + 130) * scale}) scale(${scale})"><g transform="${flip}">${cast(id, stencil, 'dusk', { edge: 6 })}</g></g>`
  }
  // Two tracks, which run from the viewer to the horizon.
  const treads = Array.from({ length: 34 }, (_, index) => {
    const depth = (index / 34) ** 2.1
    const y = horizon + 30 + depth * (height - horizon)
    const reach = 26 + depth * 560
    const length = 14 + depth * 200
    return [-1, 1].map((side) => {
      const x = middle + side * reach
      return `<path d="M${x} ${y}l${side * length} ${length * 0.12}" stroke="#000" stroke-width="${2 + depth * 26}" opacity="${0.25 + depth * 0.5}"/><path d="M${x} ${y + 2 + depth * 15}l${side * length} ${length * 0.12}" stroke="#7a4a2c" stroke-width="${1 + depth * 3}" opacity="${0.4 * (1 - depth)}"/>`
    })
  })
  const embers = Array.from({ length: 46 }, (_, index) => {
    const x = (index * 397) % width
    const y = 120 + ((index * 613) % 900)
    const size = 1.4 + ((index * 7) % 10) / 3.4
    return `<circle cx="${x}" cy="${y}" r="${size}" opacity="${0.25 + ((index * 3) % 7) / 11}"/>`
  })
  return [
    gradient('sky', ['#08090a', '#15130f', '#3a1c0a'], { y2: horizon }),
    radiance(
      'fire',
      [
        ['#ffb066', 0, 0.95],
        [FIRE, 0.16, 0.72],
        ['#a83200', 0.46, 0.34],
        ['#200a00', 1, 0],
      ],
      { cx: middle, cy: horizon, r: 900, flat: 0.5 },
    ),
    gradient(
      'beam',
      [
        ['#ffd9b0', 0, 0],
        ['#ffc089', 1, 0.2],
      ],
      { y2: horizon },
    ),
    gradient('ground', ['#2a1a10', '#120d0a', '#050505'], { y1: horizon, y2: horizon + 760 }),
    gradient(
      'end',
      [
        ['#000', 0, 0],
        ['#000', 1, 1],
      ],
      { y1: horizon + 300, y2: height - 100 },
    ),
    radiance(
      'frame',
      [
        ['#000', 0.5, 0],
        ['#000', 1, 0.7],
      ],
      { cx: middle, cy: 760, r: 1150 },
    ),
    blur('soft', 5),
    blur('haze', 26),
    hatch('lines', 12, 0.03),
    `<path d="${area}" fill="url(#sky)"/>`,
    `<g filter="url(#soft)">${beam(200, -170, 70)}${beam(880, 210, 80)}${beam(420, 60, 46)}</g>`,
    `<path d="${area}" fill="url(#fire)"/>`,
    `<path d="${ridge(width, horizon + 6, 120, 18, 1)}" fill="#2b150a" opacity=".75"/>`,
    `<path d="${ridge(width, horizon + 6, 56, 34, 4)}" fill="#150c07"/>`,
    `<path d="M0 ${horizon}h${width}V${height}H0z" fill="url(#ground)"/>`,
    `<path d="M0 ${horizon - 24}h${width}v60H0z" fill="#ff7a2a" opacity=".2" filter="url(#haze)"/>`,
    treads.flat().join(''),
    tank('a', 'medium', 40, 0.42, horizon + 22),
    tank('b', 'spg', 812, 0.46, horizon + 26, true),
    `<g fill="#ff9a4d">${embers.join('')}</g>`,
    `<path d="${area}" fill="url(#lines)"/><path d="${area}" fill="url(#end)"/><path d="${area}" fill="url(#frame)"/>`,
  ].join('')
}
