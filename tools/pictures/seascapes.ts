import { silhouette } from './figures.ts'
import { sequence } from './landscape.ts'
import { blur, cover, gradient, radiance, type Sheet } from './paint.ts'

const DEEP = '#001e28'

/** From the horizon to the viewer. */
const WATER = ['#1c6a73', '#175a64', '#124b56', '#0d3d48', '#08303b', '#04262f', DEEP]

/** A line of waves, and the water below it. */
function waves(width: number, y: number, height: number, length: number, shift: number, foot: number): string {
  const half = length / 2
  const start = shift - length
  const count = Math.ceil((width + length - start) / length)
  return `M${start} ${foot}V${y}${`q${half / 2} ${-height} ${half} 0t${half} 0`.repeat(count)}V${foot}Z`
}

/** Waves that grow and darken towards the viewer. */
function sea(width: number, horizon: number, foot: number): string {
  return WATER.map((color, row) => {
    const depth = (row / WATER.length) ** 1.5
    const y = horizon + depth * (foot - horizon) * 0.8
    const path = waves(width, y, 5 + depth * 34, 70 + depth * 420, row * 37, foot)
    const crest = `stroke="#8fd8d6" stroke-opacity="${0.34 * (1 - depth)}" stroke-width="${1.5 + depth * 2}"`
    return `<path d="${path}" fill="${color}" ${crest}/>`
  }).join('')
}

const spark = (x: number, y: number, size: number, opacity: number) =>
  `<circle cx="${x.toFixed()}" cy="${y.toFixed()}" r="${size.toFixed(1)}" opacity="${opacity.toFixed(2)}"/>`

const sparks = (count: number, draw: () => string) =>
  `<g fill="#cce5e2">${Array.from({ length: count }, draw).join('')}</g>`

/** On both sides of the sky: beside the texts in its middle they would read as punctuation. */
function stars(width: number, height: number, count: number): string {
  const next = sequence(19)
  return sparks(count, () => {
    const x = next() * 0.56
    return spark((x < 0.28 ? x : x + 0.44) * width, next() ** 1.6 * height, 0.8 + next() * 1.6, 0.15 + next() * 0.6)
  })
}

/** They fade as they rise, for the same reason: most texts stand in the upper half. */
function bubbles(width: number, height: number, count: number): string {
  const next = sequence(19)
  return sparks(count, () => {
    const depth = next() ** 0.5
    return spark(next() * width, depth * height, 0.8 + next() * 1.6, (0.1 + next() * 0.5) * depth ** 3)
  })
}

const dawn = (cx: number, cy: number, r: number) =>
  radiance('dawn', ['#fff0cf .95 0%', '#fbb041 .75 12%', '#2f9c9c .42 42%', `${DEEP} 0 100%`], {
    cx,
    cy,
    r,
    flat: 0.46,
  })

/** Ships against the dawn, between the choice of language and the login button. The agreements begin at the horizon. */
export function drawFleet(): Sheet {
  const width = 1080
  const height = 1920
  const horizon = 810
  const ground = horizon + 6
  const content = [
    gradient('sky', ['#00141b', '#0a3440', '#1d6169'], { y2: horizon }),
    dawn(340, horizon, 880),
    gradient('deep', [`${DEEP} 0`, `${DEEP} .8`], { y1: horizon, y2: horizon + 600 }),
    blur('far', 1.6),
    cover(width, height, 'url(#sky)'),
    stars(width, horizon, 60),
    cover(width, height, 'url(#dawn)'),
    '<g filter="url(#far)" opacity=".7">',
    silhouette('left', { ship: 'cruiser' }, 'abyss', { x: 690, ground, scale: 0.34 }),
    silhouette('right', { ship: 'carrier' }, 'abyss', { x: 920, ground, scale: 0.4, facesLeft: true }),
    '</g>',
    silhouette('first', { ship: 'battleship' }, 'abyss', { x: 340, ground: horizon + 18, scale: 0.8 }),
    sea(width, horizon + 4, height),
    cover(width, height, 'url(#deep)'),
  ]
  return { width, height, content: content.join('') }
}

/** Light that falls into water. It lies over the page's colour, and over the picture at its foot. */
export function drawSkyAbove(): Sheet {
  const width = 640
  const height = 1136
  const shafts = [90, 230, 330, 470, 560].map((x, index) => {
    const spread = 26 + ((index * 29) % 40)
    return `<path d="M${x} -20h${spread}L${x + spread * 3 - 120} 760H${x - spread - 160}Z"/>`
  })
  const content = [
    gradient('water', ['#1f6f78 .85 0%', '#13414d .5 40%', '#13414d 0 80%'], { y2: height }),
    gradient('shaft', ['#bdf0ec .2', '#bdf0ec 0'], { y2: 740 }),
    blur('soft', 12),
    cover(width, height, 'url(#water)'),
    `<g fill="url(#shaft)" filter="url(#soft)">${shafts.join('')}</g>`,
    bubbles(width, 1000, 24),
  ]
  return { width, height, fileWidth: 960, content: content.join('') }
}

/** The sea at the foot of a page, clear above the dawn. */
export function drawSeaBelow(): Sheet {
  const width = 640
  const height = 825
  const horizon = 400
  const content = [
    dawn(width / 2, horizon, 420),
    gradient('deep', [`${DEEP} 0`, `${DEEP} .8`], { y1: horizon, y2: height }),
    cover(width, horizon + 12, 'url(#dawn)'),
    silhouette('far', { ship: 'destroyer' }, 'abyss', { x: 130, ground: horizon + 6, scale: 0.34 }),
    silhouette('near', { ship: 'battleship' }, 'abyss', { x: 440, ground: horizon + 9, scale: 0.6, facesLeft: true }),
    sea(width, horizon + 4, height),
    `<path d="M0 ${horizon}h${width}V${height}H0z" fill="url(#deep)"/>`,
  ]
  return { width, height, fileWidth: 960, content: content.join('') }
}

export function drawWater(): Sheet {
  const width = 720
  const height = 240
  const air = gradient('air', ['#0d3a45', '#13505b'], { y2: 70 }) + cover(width, height, 'url(#air)')
  return { width, height, content: air + sea(width, 50, height) }
}

/** A ship in the light of the dawn, near enough for its guns to be counted. */
export function drawShipAtSea(): Sheet {
  const width = 640
  const height = 320
  const horizon = 210
  const content = [
    gradient('sky', ['#0a3440', '#1d6169'], { y2: horizon }),
    dawn(width * 0.6, horizon, 420),
    cover(width, height, 'url(#sky)'),
    cover(width, height, 'url(#dawn)'),
    silhouette('ship', { ship: 'battleship' }, 'foam', { x: width / 2, ground: horizon + 28, scale: 1.1 }),
    sea(width, horizon + 14, height),
  ]
  return { width, height, content: content.join('') }
}
