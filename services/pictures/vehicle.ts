/*
 * Builds a vehicle's side view from the ground up: wheels and track first, then the deck above
 * them, then what the class carries on top. Class, tier and nation set the proportions and the
 * paint, and a Random made from the id varies the details. The gun reports how far it reaches
 * through a shared variable, and the visible box is fitted to that at the end, so the content must
 * be built before the box is measured.
 */
import { Random } from '../data/random.ts'
import type { Nation, Vehicle, VehicleType } from '../data/vehicles.ts'
import { drawing, gradient, polygon, shade } from './svg.ts'

const paints: Record<Nation, string> = {
  ussr: '#5d6b3c',
  germany: '#8a8064',
  usa: '#6b6f45',
  france: '#5f7480',
  uk: '#7a7350',
  china: '#5c7a55',
  japan: '#857049',
}

/** Shares of the hull's length and height that make a class's figure. */
const figures: Record<VehicleType, { length: number; height: number; slope: number; turret: number; gun: number }> = {
  lightTank: { length: 0.82, height: 0.8, slope: 0.24, turret: 0.36, gun: 0.3 },
  mediumTank: { length: 0.94, height: 0.95, slope: 0.2, turret: 0.42, gun: 0.42 },
  heavyTank: { length: 1.08, height: 1.15, slope: 0.13, turret: 0.48, gun: 0.46 },
  'AT-SPG': { length: 1, height: 0.9, slope: 0.3, turret: 0, gun: 0.52 },
  SPG: { length: 0.96, height: 0.75, slope: 0.3, turret: 0, gun: 0.5 },
}

/**
 * The height at which the track meets the ground; the other heights are worked out upwards from
 * it.
 */
const ground = 172

/** The vehicle from the side, on nothing, as the app lays it over its nation's flag. */
export function vehiclePicture({ tank_id, nation, type, tier }: Vehicle): string {
  // Wheels, turret and muzzle brake draw from this in turn, so a draw added or moved changes those
  // after it.
  const random = new Random('picture', tank_id)
  const figure = figures[type]
  const paint = paints[nation]
  // A medium tank of tier 5 is 0.94 * 180 = 169.2 long and, centred on 146, reaches from 61.4 to
  // 230.6.
  const length = figure.length * (150 + tier * 6)
  const [rear, front] = [146 - length / 2, 146 + length / 2]

  const wheel = random.between(10, 15)
  // The count is rounded to whole wheels, and the step then spreads them over the length. With
  // 169.2 and a radius of 12 that makes 6 wheels 23.2 apart, so neighbours may overlap slightly.
  const count = Math.round((length - 20) / (wheel * 2 + 2))
  const step = (length - 30) / count
  const trackTop = ground - wheel * 2 - 9
  const wheels = Array.from({ length: count }, (_, index) => {
    const x = rear + 15 + step * (index + 0.5)
    return `<circle cx="${x}" cy="${ground - wheel - 4}" r="${wheel}" fill="url(#wheel)" stroke="#15160f" stroke-width="1.5"/>
      <circle cx="${x}" cy="${ground - wheel - 4}" r="${wheel * 0.35}" fill="#1c1d16"/>`
  })
  const track = `<rect x="${rear - 2}" y="${trackTop}" width="${length + 4}" height="${ground - trackTop}" rx="${wheel + 3}" fill="#23241c"/>
    <rect x="${rear - 2}" y="${trackTop}" width="${length + 4}" height="${ground - trackTop}" rx="${wheel + 3}" fill="none" stroke="#3f4034" stroke-width="3" stroke-dasharray="4 2.5"/>`

  const deck = trackTop - 17 * figure.height
  const hull = polygon(
    [
      [rear - 4, trackTop + 6],
      [rear + 4, deck + 2],
      [rear + 12, deck],
      [front - length * figure.slope, deck],
      [front + 5, trackTop + 1],
      [front - 4, trackTop + 9],
    ],
    'fill="url(#hull)" stroke="#1b1c14" stroke-width="1.2"',
  )
  const skirt = `<path d="M${rear - 2} ${trackTop + 6}H${front}" stroke="${shade(paint, 0.25)}" stroke-width="1.6"/>`

  // The rightmost point so far, starting at the hull's nose; barrel moves it on when the gun
  // reaches further.
  let tip = front + 5
  // Takes the angle in degrees above the horizontal. SVG turns clockwise for positive angles,
  // hence the minus in the transform. Everything is drawn level and turned about the gun's root,
  // so only the tip needs the cosine.
  const barrel = (x: number, y: number, angle: number, width: number) => {
    const reach = figure.gun * (110 + tier * 11)
    tip = Math.max(tip, x + reach * Math.cos((angle * Math.PI) / 180))
    const brake = random.chance(0.5)
      ? `<rect x="${x + reach - 9}" y="${y - width * 0.9}" width="10" height="${width * 1.8}" rx="1.5"/>`
      : ''
    return `<g transform="rotate(${-angle} ${x} ${y})" fill="url(#gun)" stroke="#1b1c14" stroke-width=".8">
      <rect x="${x}" y="${y - width / 2}" width="${reach}" height="${width}" rx="1"/>
      <rect x="${x}" y="${y - width * 0.75}" width="${reach * 0.3}" height="${width * 1.5}" rx="2"/>${brake}</g>`
  }
  // Has to be set before the content, because upperWorks reads it while the list is being built.
  const caliber = 4 + tier * 0.45

  // The order is the order of painting: the hull comes after the upper works and covers their
  // lower edges.
  const content = [
    `<defs>${gradient('hull', shade(paint, 0.22), shade(paint, -0.35))}${gradient('turret', shade(paint, 0.34), shade(paint, -0.2))}
    ${gradient('wheel', shade(paint, 0.05), shade(paint, -0.55))}${gradient('gun', shade(paint, 0.3), shade(paint, -0.45))}</defs>`,
    `<ellipse cx="146" cy="${ground + 2}" rx="${length * 0.56}" ry="7" opacity=".45"/>`,
    track,
    ...wheels,
    upperWorks(),
    hull,
    skirt,
  ]
  // Small vehicles are drawn larger, but still look small beside the others.
  const shownWidth = Math.max(215, tip - rear + 20)
  const shownHeight = shownWidth / 1.6
  const shownLeft = (rear + tip - shownWidth) / 2
  return drawing(400, 250, content, [shownLeft, ground + shownHeight * 0.16 - shownHeight, shownWidth, shownHeight])

  // Besides returning the shapes, each branch calls barrel and so may move the tip. The barrel
  // comes first in the string, which hides its root behind the body.
  function upperWorks(): string {
    const edge = 'fill="url(#turret)" stroke="#1b1c14" stroke-width="1.2"'
    if (type === 'SPG') {
      const [left, right, top] = [rear + 8, rear + length * 0.5, deck - 26]
      const box: [number, number][] = [
        [left, deck + 2],
        [left + 3, top + 6],
        [right - 14, top],
        [right, deck + 2],
      ]
      // The gun points up at 24 degrees and is half as thick again as on other classes.
      return barrel(right - 26, top + 14, 24, caliber * 1.5) + polygon(box, edge)
    }
    if (type === 'AT-SPG') {
      // The casemate gets one unit higher with each tier.
      const [left, right, top] = [rear + length * 0.28, front - length * 0.12, deck - 20 - tier]
      const casemate: [number, number][] = [
        [left, deck + 2],
        [left + 14, top],
        [right - length * 0.16, top],
        [right, deck + 4],
      ]
      return barrel(right - length * 0.1, deck - 7, 1, caliber) + polygon(casemate, edge)
    }
    const width = length * figure.turret
    const height = 19 + tier * 1.1
    // The turret sits somewhat behind the middle, shifted at random by a few units.
    const left = 146 - width * 0.55 + random.between(-6, 10)
    const top = deck - height
    const bulge = random.between(2, 9)
    const turret = `<path d="M${left} ${deck + 2}Q${left - bulge} ${top + 5} ${left + 16} ${top}H${left + width * 0.72}Q${left + width + bulge} ${top + 5} ${left + width} ${deck + 2}Z" ${edge}/>`
    const cupola = `<rect x="${left + width * 0.24}" y="${top - 6}" width="${width * 0.24}" height="8" rx="3" ${edge}/>`
    // The cupola reaches two units below the turret's top, and the turret, drawn after it, covers
    // that part.
    return barrel(left + width * 0.88, top + height * 0.5, 2, caliber) + cupola + turret
  }
}
