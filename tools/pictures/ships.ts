/*
 * Holds side views of ships as SVG fragments, one string for each ship class, joined from small
 * helpers that return path markup. y grows downwards, so a deck at 200 lies 40 above the waterline
 * and heights are subtracted. Later parts are painted over earlier ones. The strings have no svg
 * element of their own, so whoever uses them must wrap them.
 */
import type { ShipClass } from '../../assets/picture.ts'
import { seam } from './paint.ts'

/*
 * The four ship classes from the side, sailing to the right, as stencils. They are 480 wide and float on a waterline at
 * 240.
 */

const area = (path: string) => `<path d="${path}" fill="#fff"/>`
const wire = (path: string, width = 3) => `<path d="${path}" fill="none" stroke="#fff" stroke-width="${width}"/>`

/** A gun turret on a deck, with its barrels to the bow (1) or to the stern (-1). */
function turret(x: number, deck: number, size: number, side: 1 | -1, rise = 0): string {
  // The base of a raised turret lies above the deck: deck 197 with rise 14 gives 183, and the
  // barbette fills the 14 between.
  const y = deck - rise
  // The barrel tapers from 0.32 of the size at its root to 0.2 at the muzzle, which points
  // slightly upwards. Size 13 makes it about 30 long.
  const barrel = `M${x} ${y - size * 0.66}l${side * size * 2.3} ${-size * 0.3}v${size * 0.2}l${-side * size * 2.3} ${size * 0.42}Z`
  // Only the horizontal steps carry `side`, so -1 mirrors the house around x and leaves its
  // heights alone.
  const house = `M${x - side * size * 0.9} ${y}l${side * size * 0.12} ${-size}h${side * size * 1.3}l${side * size * 0.5} ${size * 0.5}v${size * 0.5}Z`
  const barbette = rise ? area(`M${x - size * 0.6} ${y}h${size * 1.3}v${rise}h-${size * 1.3}Z`) : ''
  return area(barrel) + area(house) + barbette
}

/**
 * The foot is 10 wider than the top: x 214 and width 20 give 214 to 244 below, 220 to 240 above.
 * The height must be positive, as the minus sign before it is part of the path text.
 */
const funnel = (x: number, deck: number, width: number, height: number) =>
  area(`M${x} ${deck}l6-${height}h${width}l4 ${height}Z`) + seam(`M${x} ${deck - height + 9}h${width + 10}`, 3)

/**
 * Two yards cross the pole at 72% and 88% of its height: deck 168 and height 100 put them at 96
 * and 80.
 */
const mast = (x: number, deck: number, height: number) =>
  wire(`M${x} ${deck}v-${height}M${x - 14} ${deck - height * 0.72}h28M${x - 8} ${deck - height * 0.88}h16`)

/** Stern and bow rise above the deck between them. */
const hull = (deck: number, stern: number, bow: number) =>
  area(`M${stern} ${deck}L${stern + 12} 240H${bow - 42}L${bow} ${deck - 14}L${bow - 90} ${deck - 3}Z`) +
  seam(`M${stern + 4} 226H${bow - 26}`, 3)

export const ships: Record<ShipClass, string> = {
  destroyer: [
    mast(286, 190, 84),
    turret(376, 199, 13, 1),
    turret(336, 197, 13, 1, 14),
    area('M262 200V166h12v-14h30v14h10v34Z'),
    funnel(214, 200, 20, 40),
    funnel(160, 200, 20, 36),
    area('M112 200v-14h34v14Z'),
    turret(96, 199, 13, -1),
    hull(200, 40, 452),
  ].join(''),

  cruiser: [
    mast(288, 168, 100),
    mast(150, 180, 60),
    turret(388, 191, 16, 1),
    turret(344, 189, 16, 1, 17),
    area('M252 192v-48h14v-20h36v22h14v46Z'),
    funnel(206, 192, 26, 56),
    area('M128 192v-26h62v26Z'),
    turret(108, 191, 16, -1, 15),
    turret(66, 191, 16, -1),
    hull(192, 24, 462),
  ].join(''),

  battleship: [
    mast(270, 110, 78),
    turret(394, 185, 22, 1),
    turret(336, 183, 22, 1, 23),
    area('M232 186v-58h16V98h-6V84h52v14h-6v32h16v56Z'),
    seam('M248 112h40M248 128h52', 3),
    funnel(180, 186, 32, 66),
    area('M116 186v-30h14v-20h28v20h18v30Z'),
    turret(74, 185, 22, -1),
    hull(186, 12, 472),
  ].join(''),

  carrier: [
    mast(282, 120, 70),
    area('M232 166v-30h16v-22h56v22h14v30Z'),
    funnel(204, 166, 18, 40),
    area('M6 178l10-16H462l10 8-8 8Z'),
    seam('M24 181H452', 4),
    area('M34 184H442L418 240H56Z'),
    seam('M52 204H430', 3),
    ...[80, 130, 180, 330, 380].map((x) => area(`M${x} 162l4-9h12l3-8h5l-1 8h12v9Z`)),
  ].join(''),
}
