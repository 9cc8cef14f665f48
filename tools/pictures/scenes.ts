/*
 * Composes the two large land scenes, the header and the login picture, as strings of SVG elements
 * without the outer svg tag; the exported sizes belong to them. Each scene lists its definitions
 * first and then its layers from back to front, so the order of the array is the order of
 * painting. Both use ids such as "sky" and "ground", so they cannot share one document.
 */
import type { Figure, Header, VehicleClass } from '../../assets/picture.ts'
import { stencilOf } from './figures.ts'
import { hills, ruins, sequence } from './landscape.ts'
import { BOX, blur, cast, gradient, radiance } from './paint.ts'

const HORIZON_FIRE: [string, number, number][] = [
  ['#ffc080', 0, 0.95],
  ['#ff7a1f', 0.14, 0.8],
  ['#d14a00', 0.4, 0.42],
  ['#3a1200', 1, 0],
]

/** Fine slanting lines, which keep dark areas from looking empty. */
const hatch = (id: string, size: number, opacity: number) =>
  `<pattern id="${id}" width="${size}" height="${size}" patternUnits="userSpaceOnUse" patternTransform="rotate(35)"><path d="M0 0v${size}" stroke="#fff" stroke-width="${size / 3}" opacity="${opacity}"/></pattern>`

/** A figure against the light, standing on the ground. */
function silhouette(
  id: string,
  figure: Figure,
  middle: number,
  ground: number,
  scale: number,
  facesLeft = false,
): string {
  // Vehicles stand higher in their box than the other figures.
  const foot = 'vehicle' in figure ? 366 : 480
  // Mirrors within the box, so the figure's middle stays put. Both cases open exactly one group,
  // which the return line closes.
  const flip = facesLeft ? `<g transform="translate(${BOX} 0) scale(-1 1)">` : '<g>'
  const drawing = cast(id, stencilOf(figure), 'dusk', { edge: 3 })
  // Puts the box's middle at `middle` and the foot on the ground. A vehicle at 236, ground 320 and
  // scale 0.74 has its box at 46.56 and 49.16, and 49.16 + 366 * 0.74 is 320 again.
  return `<g transform="translate(${middle - (BOX / 2) * scale} ${ground - foot * scale}) scale(${scale})">${flip}${drawing}</g></g>`
}

export const HEADER = { width: 1440, height: 360 }

export function drawHeader({ left, right }: Header): string {
  const { width, height } = HEADER
  const area = `M0 0h${width}v${height}H0z`
  const horizon = 290
  const scaleOf = (figure: Figure) => ('vehicle' in figure ? 0.74 : 0.5)
  // Hills and ruins reach 2 to 4 below the horizon, and the ground, painted after them, hides
  // their feet. The figures come later still, since they stand 30 below the horizon. Only a
  // vehicle is turned round on the right; other figures keep their direction.
  return [
    gradient('sky', ['#0c0d0f', '#1c1613', '#4a230c'], { y2: horizon }),
    radiance('fire', HORIZON_FIRE, { cx: width / 2, cy: horizon, r: 980, flat: 0.2 }),
    gradient('ground', ['#1d130c', '#060606'], { y1: horizon, y2: height }),
    gradient(
      'foot',
      [
        ['#000', 0, 0],
        ['#000', 1, 0.62],
      ],
      { y1: 130, y2: height },
    ),
    hatch('lines', 9, 0.03),
    `<path d="${area}" fill="url(#sky)"/><path d="${area}" fill="url(#fire)"/>`,
    `<path d="${hills(width, horizon + 2, 88, 11)}" fill="#5c2a0d" opacity=".55"/>`,
    `<path d="${ruins(440, 1010, horizon + 2, 92, 5)}" fill="#2b150a" fill-rule="evenodd" opacity=".9"/>`,
    `<path d="${hills(width, horizon + 4, 30, 29)}" fill="#130c08"/>`,
    `<path d="M0 ${horizon}h${width}V${height}H0z" fill="url(#ground)"/>`,
    silhouette('left', left, 236, horizon + 30, scaleOf(left)),
    silhouette('right', right, width - 236, horizon + 30, scaleOf(right), 'vehicle' in right),
    `<path d="${area}" fill="url(#lines)"/><path d="${area}" fill="url(#foot)"/>`,
  ].join('')
}

export const LOGIN = { width: 1080, height: 1920 }

/** The first picture that a player sees. Its upper third also stands behind the logo. */
export function drawLogin(): string {
  const { width, height } = LOGIN
  const area = `M0 0h${width}v${height}H0z`
  const horizon = 640
  const middle = width / 2
  // One sequence feeds all embers, four numbers each, in the order y, x, radius, opacity. Taking
  // one more or swapping two changes the whole swarm.
  const next = sequence(7)

  // A beam is 6 wide at the horizon and twice the spread at the top, where the lean moves it
  // sideways: 170, -150, 70 runs from 167–173 up to -50–90.
  const beam = (x: number, lean: number, spread: number) =>
    `<path d="M${x - 3} ${horizon}L${x + lean - spread} 0H${x + lean + spread}L${x + 3} ${horizon}Z" fill="url(#beam)"/>`
  const tank = (id: string, vehicle: VehicleClass, x: number, scale: number, facesLeft = false) =>
    silhouette(id, { vehicle }, x, horizon + 30, scale, facesLeft)
  const embers = Array.from({ length: 60 }, () => {
    const y = 60 + next() * 900
    return `<circle cx="${Math.round(next() * width)}" cy="${Math.round(y)}" r="${(1.2 + next() * 2.6).toFixed(1)}" opacity="${(0.2 + next() * 0.6).toFixed(2)}"/>`
  })

  // The ground covers the feet of the beams, hills and ruins. The treads lie on it, the tanks
  // stand over the treads, and the embers drift in front of both.
  return [
    gradient('sky', ['#070809', '#14110f', '#54260b'], { y2: horizon }),
    radiance('fire', HORIZON_FIRE, { cx: middle, cy: horizon, r: 860, flat: 0.52 }),
    gradient(
      'beam',
      [
        ['#ffd9b0', 0, 0],
        ['#ffc089', 1, 0.22],
      ],
      { y2: horizon },
    ),
    gradient('ground', ['#3a1e0e', '#170e09', '#070605', '#000'], { y1: horizon, y2: height - 300 }),
    radiance(
      'frame',
      [
        ['#000', 0.45, 0],
        ['#000', 1, 0.75],
      ],
      { cx: middle, cy: 700, r: 1150 },
    ),
    blur('soft', 6),
    hatch('lines', 12, 0.025),
    `<path d="${area}" fill="url(#sky)"/>`,
    `<g filter="url(#soft)">${beam(170, -150, 70)}${beam(910, 190, 84)}${beam(400, 90, 50)}</g>`,
    `<path d="${area}" fill="url(#fire)"/>`,
    `<path d="${hills(width, horizon + 4, 150, 3)}" fill="#6b300e" opacity=".5"/>`,
    `<path d="${ruins(250, 830, horizon + 4, 104, 5)}" fill="#30170a" fill-rule="evenodd" opacity=".92"/>`,
    `<path d="${hills(width, horizon + 6, 44, 41)}" fill="#1c0f08"/>`,
    `<path d="M0 ${horizon}h${width}V${height}H0z" fill="url(#ground)"/>`,
    treads(middle, horizon, height),
    tank('a', 'medium', 142, 0.52),
    tank('b', 'spg', width - 140, 0.52, true),
    `<g fill="#ffa45c">${embers.join('')}</g>`,
    `<path d="${area}" fill="url(#lines)"/><path d="${area}" fill="url(#frame)"/>`,
  ].join('')
}

/** The prints of two tracks, which run from the viewer to the horizon. */
function treads(middle: number, horizon: number, height: number): string {
  const rows = 84
  // The power crowds the rows at the horizon and spreads them towards the viewer. For the login
  // picture, row 0 lies at 664, row 42 near 907 and row 84 at 1944, just past the lower edge.
  const yAt = (row: number) => horizon + 24 + (row / rows) ** 2.4 * (height - horizon)
  const prints = Array.from({ length: rows }, (_, row) => {
    const top = yAt(row)
    // A print takes 66 % of the way to the next row; the rest is the gap between cleats.
    const bottom = top + (yAt(row + 1) - top) * 0.66
    const cleat = [-1, 1].map((side) => {
      const [near, far] = [0.24, 0.5].map((reach) => reach * side)
      // The sides of both tracks are straight lines that would meet 10 above the horizon. At 664
      // the right track spans about 8 to 17 from the middle, at 1920 about 310 to 645, which is
      // beyond the picture's edge.
      const at = (y: number, reach: number) => `${Math.round(middle + (y - horizon + 10) * reach)} ${y.toFixed(1)}`
      return `M${at(top, near!)}L${at(top, far!)}L${at(bottom, far!)}L${at(bottom, near!)}Z`
    })
    // Prints fade as they near the viewer, from 0.50 in the first row to 0.31 halfway and 0.02 in
    // the last.
    return `<path d="${cleat.join('')}" opacity="${(0.5 * (1 - row / rows) ** 0.7).toFixed(2)}"/>`
  })
  return `<g fill="#0a0604">${prints.join('')}</g>`
}
