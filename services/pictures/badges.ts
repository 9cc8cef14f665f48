/*
 * Each painter here turns a name or number into a finished SVG string. The choices that no table
 * settles come from a Random made from the kind of picture and its name, and the sign in the
 * middle comes from the icon function that the caller passes in. The pieces are joined in the
 * order of the list, so whatever stands later in a list covers what stands before it. Keys without
 * an entry in the symbol tables get a stock icon instead of an error.
 */
import { awards } from '../data/awards.ts'
import type { awardSections } from '../data/glossary.ts'
import { Random } from '../data/random.ts'
import type { DrawIcon } from './packages.ts'
import { drawing, gradient, shade } from './svg.ts'
import { symbols } from './symbols.ts'

/** An icon in a square of the given side, its middle at the given point. */
export const placed = (icon: string, x: number, y: number, side: number, colour: string) =>
  `<g transform="translate(${x - side / 2} ${y - side / 2}) scale(${side / 512})" color="${colour}">${icon}</g>`

/**
 * Used for awards without a stage. The key type follows the glossary's sections, so a section
 * added there needs a metal here before the types check.
 */
const metals: Record<keyof typeof awardSections, string> = {
  battle: '#e2b23c',
  special: '#b9c0c6',
  epic: '#e2b23c',
  group: '#c07a3c',
  memorial: '#8fa3ad',
  class: '#b9c0c6',
  action: '#c9563a',
}

/** From the lowest stage up. */
const stageMetals = ['#a8683a', '#9aa4ab', '#d9a935', '#f1dc8a']

/**
 * Corners alternate between the outer and the inner radius, hence twice as many corners as points.
 * The quarter turn taken off the angle puts the first one straight above the middle:
 * starPoints(64, 56, 5, 50, 24) begins at 64.0,6.0 and has ten corners.
 */
export const starPoints = (x: number, y: number, points: number, outer: number, inner: number) =>
  Array.from({ length: points * 2 }, (_, index) => {
    const [radius, angle] = [index % 2 ? inner : outer, (index * Math.PI) / points - Math.PI / 2]
    return `${(x + radius * Math.cos(angle)).toFixed(1)},${(y + radius * Math.sin(angle)).toFixed(1)}`
  }).join(' ')

/** A disc or star on a striped band; an award in stages gets a better metal and one more bar with each. */
export function medal(id: string, stage: number, icon: DrawIcon): string {
  const award = awards.find((candidate) => candidate.id === id)
  // The stage is not among the arguments, so an award keeps its band through all its stages.
  const random = new Random('medal', id)
  // Stage 0 looks up index -1, finds nothing and falls back to the section's metal; an id that is
  // not in the awards counts as special.
  const metal = stageMetals[stage - 1] ?? metals[award?.section ?? 'special']
  const [band, stripe] = [random.pick(['#8c2f25', '#2c4a6e', '#39593a', '#5a3b6b', '#6b5a2a']), '#e8e2d0']
  const symbol = icon(symbols[award?.symbol ?? ''] ?? 'allied-star')
  const isStar = award?.section === 'special' || award?.section === 'action'
  const rim = isStar
    ? `<polygon points="${starPoints(100, 118, 8, 78, 58)}" fill="url(#rim)" stroke="${shade(metal, -0.6)}" stroke-width="2"/>`
    : `<circle cx="100" cy="118" r="72" fill="url(#rim)" stroke="${shade(metal, -0.6)}" stroke-width="2"/>`
  // The row of bars stays centred on 100 however many there are: for stage 3 they start at 81, 95
  // and 109, and the last ends at 119.
  const bars = Array.from(
    { length: stage },
    (_, index) => `<rect x="${100 - stage * 7 + index * 14 + 2}" y="8" width="10" height="22" rx="2" fill="${metal}"/>`,
  )
  // The symbol is placed twice, a light copy two units below a dark one, so that it looks cut into
  // the face. The dark copy has to come last.
  return drawing(200, 200, [
    `<defs>${gradient('rim', shade(metal, 0.45), shade(metal, -0.35))}${gradient('face', shade(metal, -0.3), shade(metal, 0.2))}</defs>`,
    `<path d="M58 4H142L128 64H72Z" fill="${band}"/><path d="M80 4H92V64H84ZM108 4H120L116 64H108Z" fill="${stripe}" opacity=".8"/>`,
    ...bars,
    rim,
    '<circle cx="100" cy="118" r="52" fill="url(#face)"/>',
    placed(symbol, 100, 120, 74, shade(metal, 0.75)),
    placed(symbol, 100, 118, 74, shade(metal, -0.72)),
  ])
}

/** A bar of stripes, three times as wide as it is high. */
export function ribbon(id: string, icon: DrawIcon): string {
  const random = new Random('ribbon', id)
  const ground = random.pick(['#7c2a22', '#27415f', '#324f33', '#4f345f', '#5f4f25', '#2e5a5a'])
  // One path holds a stripe and its mirror image, at 18 and 282 for the first, so both share
  // colour and width and the ribbon stays symmetrical.
  const stripes = [18, 34, 50].map((x) => {
    const colour = random.pick(['#e2b23c', '#e8e2d0', shade(ground, 0.35)])
    return `<path d="M${x} 0V100M${300 - x} 0V100" stroke="${colour}" stroke-width="${random.whole(4, 10)}"/>`
  })
  return drawing(300, 100, [
    `<defs>${gradient('light', '#ffffff', '#000000')}</defs><rect width="300" height="100" fill="${ground}"/>`,
    ...stripes,
    '<rect width="300" height="100" fill="url(#light)" opacity=".18"/>',
    placed(icon(symbols[id] ?? 'allied-star'), 150, 51, 76, '#f4ecd8'),
  ])
}

/** What the clans' shields show, by emblem set. */
const charges: [colour: string, icon: string][] = [
  ['#c8501e', 'campfire'],
  ['#3f5f9c', 'raven'],
  ['#7a5a36', 'oak'],
  ['#2f8069', 'lantern'],
  ['#a03333', 'thor-hammer'],
  ['#7d858c', 'gears'],
  ['#6b4a8a', 'hedgehog'],
  ['#a88a28', 'anvil'],
]

export function emblem(set: string, size: number, icon: DrawIcon): string {
  // Sets count from 1, so '3' gives the oak. A number outside the table, or text that is no
  // number, gives grey gears.
  const [colour, charge] = charges[Number(set) - 1] ?? ['#666666', 'gears']
  const shield = 'M128 8C170 26 206 30 236 30V128C236 190 190 230 128 250C66 230 20 190 20 128V30C50 30 86 26 128 8Z'
  // The shield is laid out in a box of 256 units and scaled to the size asked for, so its
  // coordinates don't depend on the size.
  return drawing(
    size,
    size,
    [
      `<defs>${gradient('field', shade(colour, 0.2), shade(colour, -0.4))}</defs>`,
      `<path d="${shield}" fill="url(#field)" stroke="#e8e2d0" stroke-width="10"/>`,
      placed(icon(charge), 128, 126, 150, '#f4ecd8'),
    ],
    [0, 0, 256, 256],
  )
}

/** A player's picture on the console network. */
export function avatar(name: string, icon: DrawIcon): string {
  const random = new Random('avatar', name)
  const colour = random.pick(['#d2691e', '#3a7ca5', '#81a34a', '#9b5094', '#c2a13a', '#4f8f86'])
  const figure = random.pick([
    'hedgehog',
    'raven',
    'walrus-head',
    'heron',
    'brodie-helmet',
    'robot-helmet',
    'gears',
    'lantern',
    'seagull',
  ])
  return drawing(128, 128, [
    `<defs>${gradient('sky', shade(colour, 0.25), shade(colour, -0.35))}</defs><rect width="128" height="128" fill="url(#sky)"/>`,
    placed(icon(figure), 64, 68, 100, '#ffffff'),
  ])
}

/** A consumable, a piece of equipment, a kind of news: one sign on a plate of steel. */
export const plate = (key: string, icon: DrawIcon): string =>
  drawing(128, 128, [
    `<defs>${gradient('steel', '#4a4f54', '#1d1f22')}</defs>`,
    '<rect x="2" y="2" width="124" height="124" rx="12" fill="url(#steel)" stroke="#5d636a" stroke-width="2"/>',
    placed(icon(symbols[key] ?? 'gears'), 64, 64, 92, '#e6ded0'),
  ])

/** An account level's badge: a star, and a dot for each level within its colour. */
export function level(number: number): string {
  // Four levels share a metal, and from 13 on it stays the fourth. Level 7 gives floor(6 / 4) = 1,
  // the second metal, and 6 % 4 + 1 = 3 dots.
  const metal = stageMetals[Math.min(3, Math.floor((number - 1) / 4))]!
  const dots = ((number - 1) % 4) + 1
  // The dots are spread evenly about the middle, 18 units apart: three of them stand at 46, 64 and
  // 82.
  return drawing(128, 128, [
    `<defs>${gradient('rim', shade(metal, 0.4), shade(metal, -0.35))}</defs>`,
    `<polygon points="${starPoints(64, 56, 5, 50, 24)}" fill="url(#rim)"/>`,
    ...Array.from(
      { length: dots },
      (_, index) => `<circle cx="${64 + (index - (dots - 1) / 2) * 18}" cy="116" r="6" fill="${metal}"/>`,
    ),
  ])
}
