import type { ShipClass } from '../../assets/picture.ts'
import { sequence } from './landscape.ts'
import { BOX, blur, cast, gradient, radiance, type Sheet } from './paint.ts'
import { ships } from './ships.ts'

const DEEP = '#001e28'

/** A line of waves, and the water below it. */
function waves(width: number, y: number, height: number, length: number, shift: number, foot: number): string {
  const half = length / 2
  let path = `M${-length + shift} ${foot}V${y}`
  for (let x = -length + shift; x < width + length; x += length) path += `q${half / 2} ${-height} ${half} 0t${half} 0`
  return `${path}V${foot}Z`
}

/** A ship against the light, up to its waterline. */
function silhouette(id: string, ship: ShipClass, middle: number, waterline: number, scale: number, facesLeft = false) {
  const flip = facesLeft ? `<g transform="translate(${BOX} 0) scale(-1 1)">` : '<g>'
  const stencil = `<g transform="translate(16 200)">${ships[ship]}</g>`
  return `<g transform="translate(${middle - (BOX / 2) * scale} ${waterline - 436 * scale}) scale(${scale})">${flip}${cast(id, stencil, 'abyss', { edge: 3 })}</g></g>`
}

/** Water from a line downwards, in layers that grow and darken towards the viewer. */
function sea(width: number, top: number, bottom: number): string {
  const layers = 7
  const colors = ['#1c6a73', '#175a64', '#124b56', '#0d3d48', '#08303b', '#04262f', DEEP]
  return colors
    .map((color, layer) => {
      const depth = (layer / layers) ** 1.5
      const y = top + depth * (bottom - top) * 0.8
      const path = waves(width, y, 5 + depth * 34, 70 + depth * 420, layer * 37, bottom)
      const crest = `stroke="#8fd8d6" stroke-opacity="${(0.34 * (1 - depth)).toFixed(2)}" stroke-width="${(1.5 + depth * 2).toFixed(1)}"`
      return `<path d="${path}" fill="${color}" ${crest}/>`
    })
    .join('')
}

function stars(width: number, height: number, count: number): string {
  const next = sequence(19)
  const dots = Array.from(
    { length: count },
    () =>
      `<circle cx="${Math.round(next() * width)}" cy="${Math.round(next() ** 1.6 * height)}" r="${(0.8 + next() * 1.6).toFixed(1)}" opacity="${(0.15 + next() * 0.6).toFixed(2)}"/>`,
  )
  return `<g fill="#cce5e2">${dots.join('')}</g>`
}

const dawn = (cx: number, cy: number, r: number) =>
  radiance(
    'dawn',
    [
      ['#fff0cf', 0, 0.95],
      ['#fbb041', 0.12, 0.75],
      ['#2f9c9c', 0.42, 0.42],
      [DEEP, 1, 0],
    ],
    {
      cx,
      cy,
      r,
      flat: 0.46,
    },
  )

export function drawFleet(): Sheet {
  const width = 1080
  const height = 1920
  const horizon = 700
  const area = `M0 0h${width}v${height}H0z`
  return {
    width,
    height,
    content: [
      gradient('sky', ['#00141b', '#0a3440', '#1d6169'], { y2: horizon }),
      dawn(width / 2, horizon, 880),
      gradient(
        'deep',
        [
          [DEEP, 0, 0],
          [DEEP, 1, 1],
        ],
        { y1: horizon + 260, y2: height - 500 },
      ),
      blur('far', 1.6),
      `<path d="${area}" fill="url(#sky)"/>${stars(width, horizon, 90)}<path d="${area}" fill="url(#dawn)"/>`,
      `<g filter="url(#far)" opacity=".7">${silhouette('a', 'cruiser', 250, horizon + 4, 0.34)}${silhouette('b', 'carrier', 850, horizon + 4, 0.4, true)}</g>`,
      silhouette('c', 'battleship', width / 2, horizon + 22, 1.06),
      sea(width, horizon + 4, height),
      `<path d="${area}" fill="url(#deep)"/>`,
    ].join(''),
  }
}

/** Lies at the head of a page, over its colour and whatever picture lies at its foot. */
export function drawSkyAbove(): Sheet {
  const width = 640
  const height = 1136
  const area = `M0 0h${width}v${height}H0z`
  const shafts = [90, 230, 330, 470, 560].map((x, index) => {
    const spread = 26 + ((index * 29) % 40)
    return `<path d="M${x} -20L${x + spread} -20L${x + spread * 3 - 120} 760H${x - spread - 160}Z"/>`
  })
  return {
    width,
    height,
    fileWidth: 960,
    content: [
      gradient(
        'water',
        [
          ['#1f6f78', 0, 0.85],
          ['#13414d', 0.4, 0.5],
          ['#13414d', 0.8, 0],
        ],
        { y2: height },
      ),
      gradient(
        'shaft',
        [
          ['#bdf0ec', 0, 0.2],
          ['#bdf0ec', 1, 0],
        ],
        { y2: 740 },
      ),
      blur('soft', 12),
      `<path d="${area}" fill="url(#water)"/><g fill="url(#shaft)" filter="url(#soft)">${shafts.join('')}</g>`,
      stars(width, 700, 50),
    ].join(''),
  }
}

export function drawSeaBelow(): Sheet {
  const width = 640
  const height = 825
  const horizon = 400
  return {
    width,
    height,
    fileWidth: 960,
    content: [
      dawn(width / 2, horizon, 420),
      gradient(
        'deep',
        [
          [DEEP, 0, 0],
          [DEEP, 1, 0.8],
        ],
        { y1: horizon, y2: height },
      ),
      `<path d="M0 0h${width}v${horizon + 12}H0z" fill="url(#dawn)" opacity=".8"/>`,
      silhouette('a', 'destroyer', 130, horizon + 6, 0.34),
      silhouette('b', 'battleship', 440, horizon + 9, 0.62, true),
      sea(width, horizon + 4, height),
      `<path d="M0 ${horizon}h${width}V${height}H0z" fill="url(#deep)"/>`,
    ].join(''),
  }
}

export function drawWater(): Sheet {
  const width = 720
  const height = 240
  return {
    width,
    height,
    content: [
      gradient('air', ['#0d3a45', '#13505b'], { y2: 70 }),
      `<path d="M0 0h${width}v${height}H0z" fill="url(#air)"/>${sea(width, 50, height)}`,
    ].join(''),
  }
}
