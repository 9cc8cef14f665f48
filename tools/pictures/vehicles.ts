/*
 * Draws side views of vehicles as SVG fragments in white and black, one string for each vehicle
 * class. The parts are joined in painting order, so a later shape covers an earlier one. The
 * running gear therefore comes last: its black surround cuts the tracks free from the hull, which
 * would otherwise melt into them, white on white. Coordinates are absolute and y grows downwards.
 */
import type { VehicleClass } from '../../assets/picture.ts'
import { seam } from './paint.ts'

/*
 * The five vehicle classes from the side, driving to the right, as stencils: what is white is seen, what is black is
 * cut out. They are 480 wide and stand on a ground at 240.
 */

const GROUND = 240

interface RunningGear {
  /** The first and the last road wheel. */
  from: number
  to: number
  /**
   * At least 2, because the spacing divides by one less than this.
   */
  wheels: number
  wheelRadius: number
  /** How far the wheels at the track's ends stand beyond. */
  reach: number
}

/**
 * Also half the stroke width of the belt, which is how its corners become round.
 */
const END_RADIUS = 19
const END_Y = 196
/**
 * Thickness of the belt, left white between an outer stroke of radius 19 and an inner black one of
 * 11.
 */
const BELT = 8

const circle = (x: number, y: number, radius: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`

/**
 * Discs are painted from the largest to the smallest, so each leaves a ring of the one before. The
 * first, 4 wider than the wheel, parts it from the hull and belt behind.
 */
const wheel = (x: number, y: number, radius: number) =>
  circle(x, y, radius + 4, '#000') +
  circle(x, y, radius, '#fff') +
  circle(x, y, radius * 0.62, '#000') +
  circle(x, y, radius * 0.48, '#fff') +
  circle(x, y, radius * 0.16, '#000')

function runningGear({ from, to, wheels, wheelRadius, reach }: RunningGear): string {
  const rear = from - reach
  const front = to + reach
  // The path is the middle of a thick stroke, so it runs at 221 for the outer edge to touch the
  // ground: 221 + 19 = 240.
  const foot = GROUND - END_RADIUS
  // The belt runs around four wheels of one size.
  const belt = (radius: number, color: string) =>
    `<path d="M${rear} ${END_Y}H${front}L${to} ${foot}H${from}Z" fill="${color}" stroke="${color}" stroke-width="${2 * radius}" stroke-linejoin="round"/>`
  // Spread evenly with both ends included: 4 wheels from 118 to 340 stand at 118, 192, 266 and
  // 340.
  const roadWheels = Array.from({ length: wheels }, (_, index) => from + (index * (to - from)) / (wheels - 1))
  // The order makes the picture: black gap, white belt, black inside, then the wheels. A road
  // wheel of radius 29 has its centre at 202 and ends at 231, 1 above the belt's inner edge.
  return [
    belt(END_RADIUS + 3, '#000'),
    belt(END_RADIUS, '#fff'),
    belt(END_RADIUS - BELT, '#000'),
    ...[rear, front].map((x) => wheel(x, END_Y, END_RADIUS - BELT - 3)),
    ...roadWheels.map((x) => wheel(x, GROUND - BELT - wheelRadius - 1, wheelRadius)),
  ].join('')
}

/**
 * The stroke rounds the corners and also grows the shape by 2 on each side, so a plate reaches a
 * little beyond its points.
 */
const plate = (points: string) =>
  `<path d="${points}" fill="#fff" stroke="#fff" stroke-width="4" stroke-linejoin="round"/>`

/** The barrel, and what is thicker on it: pairs of place and length from its root. */
function gun(x: number, y: number, length: number, width: number, sleeves: [number, number][], angle = 0): string {
  // Sleeves are 1.7 times as thick as the barrel and centred on it. The pair [138, 12] on a length
  // of 150 ends exactly at the muzzle.
  const parts = sleeves.map(
    ([at, size]) =>
      `<rect x="${x + at}" y="${y - width * 0.85}" width="${size}" height="${width * 1.7}" rx="2" fill="#fff"/>`,
  )
  // SVG turns clockwise for positive angles, so the minus lifts the muzzle. It turns around the
  // root, which keeps its place: 24 degrees on a length of 226 raise the tip by about 92.
  return `<g transform="rotate(${-angle} ${x} ${y})"><path d="M${x} ${y - width * 0.62}L${x + length} ${y - width / 2}v${width}L${x} ${y + width * 0.62}Z" fill="#fff"/>${parts.join('')}</g>`
}

/**
 * Leans to the rear by a ninth of its height: 72 gives 8.
 */
const antenna = (x: number, y: number, height: number) =>
  `<path d="M${x} ${y}l-${height / 9}-${height}" stroke="#fff" stroke-width="2.5" fill="none"/>`

export const vehicles: Record<VehicleClass, string> = {
  light: [
    gun(268, 122, 104, 9, [[0, 26]]),
    antenna(150, 120, 66),
    plate('M158 138 L170 102 Q174 94 186 93 L246 93 Q256 94 262 102 L280 138Z'),
    plate('M196 93v-9h34v9Z'),
    plate('M74 178 L88 142 L300 138 L372 166 L392 184 L376 196 L80 196Z'),
    seam('M168 141h112'),
    seam('M96 163h216'),
    runningGear({ from: 118, to: 340, wheels: 4, wheelRadius: 29, reach: 50 }),
  ].join(''),

  medium: [
    gun(284, 106, 150, 10, [
      [0, 34],
      [138, 12],
    ]),
    antenna(140, 106, 74),
    plate('M136 128 L146 92 Q152 76 172 74 L246 72 Q268 74 282 90 L298 112 L292 128Z'),
    plate('M176 74v-12h40v12Z'),
    plate('M46 170 L66 132 L306 128 L410 172 L418 186 L396 198 L56 198Z'),
    seam('M134 131h164'),
    seam('M70 158h286'),
    seam('M226 74l8 52', 3),
    runningGear({ from: 96, to: 370, wheels: 5, wheelRadius: 28, reach: 54 }),
  ].join(''),

  heavy: [
    gun(290, 92, 176, 13, [
      [0, 40],
      [152, 24],
    ]),
    antenna(98, 90, 72),
    plate('M96 118 L100 72 L122 58 L262 56 L296 78 L302 118Z'),
    plate('M138 58v-14h44v14Z'),
    plate('M30 170 L34 126 L60 120 L336 118 L424 152 L438 178 L418 196 L40 196Z'),
    seam('M92 121h216'),
    seam('M34 152h392'),
    seam('M128 60l-4 58', 3),
    seam('M246 58l10 60', 3),
    runningGear({ from: 84, to: 388, wheels: 7, wheelRadius: 21, reach: 52 }),
  ].join(''),

  destroyer: [
    gun(300, 130, 170, 12, [
      [0, 44],
      [148, 22],
    ]),
    plate('M58 166 L92 100 L118 92 L260 92 L324 142 L404 174 L414 188 L396 198 L56 198Z'),
    plate('M138 92v-10h36v10Z'),
    seam('M76 154h260'),
    seam('M214 94v58', 3),
    seam('M104 100l-14 52', 3),
    runningGear({ from: 92, to: 364, wheels: 6, wheelRadius: 23, reach: 52 }),
  ].join(''),

  spg: [
    gun(
      196,
      96,
      226,
      15,
      [
        [0, 60],
        [204, 22],
      ],
      24,
    ),
    plate('M40 170 L36 86 L58 80 L176 72 L214 128 L330 136 L404 172 L412 186 L394 198 L50 198Z'),
    seam('M40 108l152-6'),
    seam('M60 156h292'),
    seam('M128 80v72', 3),
    runningGear({ from: 88, to: 362, wheels: 6, wheelRadius: 23, reach: 50 }),
  ].join(''),
}
