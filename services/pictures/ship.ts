/*
 * Builds a ship's side view from a table of proportions for its type, its tier and a paint picked
 * by its id. Superstructure and turrets are gathered in one list and drawn before the hull.
 * Everything is placed in a box of 320 by 200 units, and the size asked for changes only the width
 * and height of the result.
 */
import type { Ship, ShipType } from '../data/naval/ships.ts'
import { Random } from '../data/random.ts'
import { drawing, gradient, polygon, shade } from './svg.ts'

const figures: Record<ShipType, { length: number; freeboard: number; towers: number; turrets: number }> = {
  Destroyer: { length: 210, freeboard: 15, towers: 1, turrets: 3 },
  Cruiser: { length: 250, freeboard: 18, towers: 2, turrets: 4 },
  Battleship: { length: 280, freeboard: 24, towers: 2, turrets: 4 },
  AirCarrier: { length: 285, freeboard: 26, towers: 1, turrets: 0 },
}

/**
 * Heights are counted upwards from here by subtraction, since y grows downwards in SVG.
 */
const waterline = 128

/** How large a picture is, as the app's settings name it. */
const widths: Record<string, number> = { small: 200, medium: 400, large: 800 }

/** The ship from the side, above the water. */
export function shipPicture({ ship_id, type, tier }: Ship, size = 'medium'): string {
  const random = new Random('picture', ship_id)
  const { length, freeboard, towers, turrets } = figures[type]
  const paint = random.pick(['#6f7c86', '#7c8790', '#5f7078', '#858b88'])
  // The hull is centred on 160, the middle of the box: a destroyer of 210 units reaches from 55 to
  // 265.
  const [stern, bow] = [160 - length / 2, 160 + length / 2]
  const deck = waterline - freeboard
  const edge = 'stroke="#20262b" stroke-width="1"'

  const hull = polygon(
    [
      [stern, deck],
      [bow - 30, deck],
      [bow + 4, deck - 9],
      [bow - 14, waterline],
      [stern + 10, waterline],
    ],
    `fill="url(#hull)" ${edge}`,
  )
  const works: string[] = []
  // A block stands on the deck; its height goes up from there.
  const block = (x: number, width: number, height: number) =>
    works.push(
      `<rect x="${x}" y="${deck - height}" width="${width}" height="${height}" rx="1.5" fill="url(#works)" ${edge}/>`,
    )

  // A carrier gets a flight deck that overhangs the stern by four units, and an island of two
  // blocks.
  if (type === 'AirCarrier') {
    works.push(`<rect x="${stern - 4}" y="${deck - 7}" width="${length - 4}" height="7" fill="url(#works)" ${edge}/>`)
    block(170, 34, 34)
    block(178, 14, 50)
  }
  // The test for turrets keeps the carrier, whose figure does name a tower, out of this loop.
  for (let tower = 0; tower < towers && turrets; tower++) {
    // The first tower stands at 164, the second at 96 and eight units lower. At tier 5 they are 38
    // and 30 high.
    const x = 148 + (tower ? -52 : 16)
    const height = 30 + tier * 1.6 - tower * 8
    block(x, 34, height * 0.5)
    block(x + 7, 18, height)
    works.push(
      `<path d="M${x + 16} ${deck - height}V${deck - height - 20}M${x + 10} ${deck - height - 12}H${x + 22}" stroke="${shade(paint, -0.3)}" stroke-width="1.6"/>`,
    )
    block(x - 22, 13, height * 0.75)
  }
  for (let turret = 0; turret < turrets; turret++) {
    // Even turrets go forward and odd ones aft, each pair nearer the middle than the one before.
    // On a cruiser they stand at 233, 65, 207 and 91.
    const isForward = turret % 2 === 0
    const place = Math.floor(turret / 2)
    const x = isForward ? bow - 52 - place * 26 : stern + 30 + place * 26
    // Inner turrets sit seven units higher to fire over the outer ones. Their boxes are taller by
    // the same amount, so all of them end exactly at the deck.
    const y = deck - 8 - place * 7
    const reach = (isForward ? 1 : -1) * (20 + tier)
    works.push(
      `<path d="M${x} ${y + 1}L${x + reach} ${y - 3}" stroke="#3b444b" stroke-width="2.6"/>`,
      `<rect x="${x - 10}" y="${y - 4}" width="20" height="${12 + place * 7}" rx="3" fill="url(#works)" ${edge}/>`,
    )
  }
  // An unknown size counts as medium. The factor below keeps the box's proportions: 400 wide is
  // 250 high.
  const width = widths[size] ?? 400
  return drawing(
    width,
    width * 0.625,
    [
      `<defs>${gradient('hull', shade(paint, 0.1), shade(paint, -0.5))}${gradient('works', shade(paint, 0.35), shade(paint, -0.15))}</defs>`,
      ...works,
      hull,
      `<path d="M${stern + 8} ${waterline}H${bow - 12}" stroke="#8b2f28" stroke-width="3"/>`,
      `<path d="M${stern - 12} ${waterline + 4}Q160 ${waterline - 1} ${bow + 14} ${waterline + 4}" stroke="#cfe3ea" stroke-width="2" fill="none" opacity=".7"/>`,
    ],
    [0, 0, 320, 200],
  )
}
