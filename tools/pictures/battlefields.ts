/*
 * Composes two battlefields by firelight as SVG text, a wide header and a tall login picture. Each
 * content list begins with definitions such as gradients and the hatch, then adds layers that
 * refer to them by id; later layers paint over earlier ones, from the sky to the final shading.
 * Hills, ruins, ground and figures are placed from the horizon, so that they move with it. The
 * joined text goes back to the caller as a sheet with its size.
 */
import type { Figure, Header } from '../../assets/picture.ts'
import { silhouette } from './figures.ts'
import { hills, ruins, sequence } from './landscape.ts'
import { blur, cover, gradient, radiance, type Sheet } from './paint.ts'

/**
 * Each stop gives a colour, an opacity and a position, from the middle outwards. The last has no
 * opacity, so the glow ends without an edge.
 */
const FIRE = ['#ffc080 .95 0%', '#ff7a1f .8 14%', '#d14a00 .42 40%', '#3a1200 0 100%']

/**
 * Fine slanting lines, which keep dark areas from looking empty. They repeat themselves pixel by pixel: at another angle
 * they would take most of the picture's file.
 */
const hatch = (id: string, size: number, opacity: number) => {
  const [line, rest] = [size / 3, (size / 3) * 2]
  // With a size of 9 the band enters at the top from 0 to 3 and leaves on the right from 6 to 9.
  // The small triangle at the lower left carries on the band of the tile to the left and meets the
  // one below, so the lines run on without a break.
  const path = `M0 0h${line}L${size} ${rest}v${line}zM0 ${rest}v${line}h${line}z`
  return `<pattern id="${id}" width="${size}" height="${size}" patternUnits="userSpaceOnUse"><path d="${path}" fill="#fff" opacity="${opacity}"/></pattern>`
}

export function drawHeader({ left, right, isFar }: Header): Sheet {
  const width = 1440
  const height = 360
  const horizon = 290
  const distance = isFar ? 0.5 : 1
  // A near vehicle stands at 320 with a scale of 0.74, a far one at 305 with 0.37. Figures other
  // than vehicles are drawn smaller.
  const stand = (figure: Figure) => ({
    ground: horizon + 30 * distance,
    scale: distance * ('vehicle' in figure ? 0.74 : 0.5),
  })
  const content = [
    gradient('sky', ['#000', '#17120f', '#4a230c'], { y2: horizon }),
    radiance('fire', FIRE, { cx: width / 2, cy: horizon, r: 980, flat: 0.2 }),
    gradient('ground', ['#1d130c', '#060606'], { y1: horizon, y2: height }),
    gradient('foot', ['#000 0', '#000 .5'], { y1: 130, y2: height }),
    // The picture comes out of the page's black, and goes back into it at the sides.
    gradient('night', ['#000', '#000 0'], { y2: 170 }),
    gradient('sides', ['#000 1 0%', '#000 0 10%', '#000 0 90%', '#000 1 100%'], { x2: width }),
    hatch('lines', 9, 0.03),
    cover(width, height, 'url(#sky)'),
    cover(width, height, 'url(#fire)'),
    `<path d="${hills(width, horizon + 2, 88, 11)}" fill="#5c2a0d" opacity=".55"/>`,
    `<path d="${ruins(440, 1010, horizon + 2, 92, 5)}" fill="#2b150a" fill-rule="evenodd" opacity=".9"/>`,
    `<path d="${hills(width, horizon + 4, 30, 29)}" fill="#130c08"/>`,
    `<path d="M0 ${horizon}h${width}V${height}H0z" fill="url(#ground)"/>`,
    silhouette('left', left, 'dusk', { x: 236, ...stand(left) }),
    silhouette('right', right, 'dusk', { x: width - 236, ...stand(right), facesLeft: 'vehicle' in right }),
    cover(width, height, 'url(#lines)'),
    cover(width, height, 'url(#foot)'),
    cover(width, height, 'url(#night)'),
    cover(width, height, 'url(#sides)'),
  ]
  return { width, height, content: content.join('') }
}

/** The first picture that a player sees. Its upper third also stands behind the logo. */
export function drawLogin(): Sheet {
  const width = 1080
  const height = 2520
  const horizon = 839
  const middle = width / 2
  // The embers share this one sequence and take four values each, in the order x, y, size and
  // opacity. Another draw in between would shift every ember after it.
  const next = sequence(7)

  // A beam is 6 wide at the horizon and twice its spread at the top. The first one, at 170 with a
  // lean of -150 and a spread of 70, reaches the top between -50 and 90, partly outside the
  // picture.
  const beam = (x: number, lean: number, spread: number) =>
    `<path d="M${x - 3} ${horizon}L${x + lean - spread} 0H${x + lean + spread}L${x + 3} ${horizon}Z" fill="url(#beam)"/>`
  const ember = () => {
    const [x, y, size, opacity] = [next() * width, horizon - 580 + next() * 900, 1.2 + next() * 2.6, 0.2 + next() * 0.6]
    return `<circle cx="${x.toFixed()}" cy="${y.toFixed()}" r="${size.toFixed(1)}" opacity="${opacity.toFixed(2)}"/>`
  }
  const stand = { ground: horizon + 30, scale: 0.52 }

  const content = [
    gradient('sky', ['#070809', '#14110f', '#54260b'], { y2: horizon }),
    radiance('fire', FIRE, { cx: middle, cy: horizon, r: 860, flat: 0.52 }),
    gradient('beam', ['#ffd9b0 0', '#ffc089 .22'], { y2: horizon }),
    gradient('ground', ['#3a1e0e', '#170e09', '#070605', '#000'], { y1: horizon, y2: horizon + 980 }),
    radiance('frame', ['#000 0 45%', '#000 .75 100%'], { cx: middle, cy: horizon + 60, r: 1150 }),
    blur('soft', 6),
    hatch('lines', 12, 0.025),
    cover(width, height, 'url(#sky)'),
    `<g filter="url(#soft)">${beam(170, -150, 70)}${beam(910, 190, 84)}${beam(400, 90, 50)}</g>`,
    cover(width, height, 'url(#fire)'),
    `<path d="${hills(width, horizon + 4, 150, 3)}" fill="#6b300e" opacity=".5"/>`,
    `<path d="${ruins(230, 850, horizon + 4, 118, 2)}" fill="#30170a" fill-rule="evenodd" opacity=".92"/>`,
    `<path d="${hills(width, horizon + 6, 24, 41)}" fill="#1c0f08"/>`,
    `<path d="M0 ${horizon}h${width}V${height}H0z" fill="url(#ground)"/>`,
    trackPrints(middle, horizon, height),
    silhouette('left', { vehicle: 'medium' }, 'dusk', { x: 142, ...stand }),
    silhouette('right', { vehicle: 'spg' }, 'dusk', { x: width - 140, ...stand, facesLeft: true }),
    `<g fill="#ffa45c">${Array.from({ length: 60 }, ember).join('')}</g>`,
    cover(width, height, 'url(#lines)'),
    cover(width, height, 'url(#frame)'),
  ]
  return { width, height, content: content.join('') }
}

/** Two tracks have passed here, from the viewer to the horizon. */
function trackPrints(middle: number, horizon: number, height: number): string {
  const rows = 84
  // The power makes the steps grow towards the viewer. Row 0 lies 24 below the horizon, and the
  // end of the last row falls 24 below the picture's edge, so the tracks run out of view.
  const yAt = (row: number) => horizon + 24 + (row / rows) ** 2.4 * (height - horizon)
  const prints = Array.from({ length: rows }, (_, row) => {
    const top = yAt(row)
    // A print fills about two thirds of its step, and the rest stays open as the gap to the next.
    const bottom = top + (yAt(row + 1) - top) * 0.66
    // The distance from the middle grows with the depth below a point 10 above the horizon, where
    // both tracks would meet. A negative reach gives the left track.
    const at = (y: number, reach: number) => `${(middle + (y - horizon + 10) * reach).toFixed()} ${y.toFixed(1)}`
    const print = (near: number, far: number) =>
      `M${at(top, near)}L${at(top, far)}L${at(bottom, far)}L${at(bottom, near)}Z`
    // Falls from 0.50 at the horizon to 0.02 in the nearest row.
    const opacity = 0.5 * (1 - row / rows) ** 0.7
    return `<path d="${print(0.24, 0.5)}${print(-0.24, -0.5)}" opacity="${opacity.toFixed(2)}"/>`
  })
  return `<g fill="#0a0604">${prints.join('')}</g>`
}
