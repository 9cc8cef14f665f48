/*
 * Paints a sky, a far hill, a dark subject and two nearer hills, one over the other, so the nearer
 * hills hide the subject's foot. All choices come from one Random made from the name.
 */
import { Random } from '../data/random.ts'
import type { DrawIcon } from './packages.ts'
import { drawing, gradient, shade } from './svg.ts'

/** The picture of an article or film: a subject before hills at some hour of the day. */
export function scene(name: string, icon: DrawIcon): string {
  const random = new Random('scene', name)
  const glow = random.pick(['#c25a1d', '#b8862b', '#4d7ea8', '#8a4a6b', '#5d8a5a'])
  // Two waves of different length make an uneven ridge, at most 4/3 of the height from the base.
  // The 41 points, 16 units apart, reach from 0 to 640.
  const hill = (base: number, height: number, colour: string) => {
    const shift = random.between(0, 300)
    const top = (x: number) => base - height * (Math.sin((x + shift) / 90) + Math.sin((x + shift) / 37) / 3)
    const line = Array.from({ length: 41 }, (_, index) => `L${index * 16} ${top(index * 16).toFixed(1)}`)
    return `<path d="M0 360${line.join('')}L640 360Z" fill="${colour}"/>`
  }
  const subject = random.pick([
    'battle-tank',
    'tank',
    'observatory',
    'radar-dish',
    'windmill',
    'pine-tree',
    'watchtower',
  ])
  // The entries draw from the same Random as they are evaluated, so a new order here also changes
  // shapes and places.
  return drawing(640, 360, [
    `<defs>${gradient('sky', '#1a2230', glow)}</defs><rect width="640" height="360" fill="url(#sky)"/>`,
    hill(230, 34, shade(glow, -0.62)),
    `<g transform="translate(${random.whole(200, 330)} 108) scale(.32)" color="${shade(glow, -0.85)}">${icon(subject)}</g>`,
    hill(275, 16, shade(glow, -0.78)),
    hill(318, 7, '#0f0d0e'),
  ])
}
