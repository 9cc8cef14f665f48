/*
 * Turns a figure's description into a white SVG stencil in a square box, and sets such a stencil,
 * cast in metal, into a scene. The key that a figure carries decides where its stencil comes from:
 * the icon set, a bare path, or one of the drawing modules. Silhouettes take the same stencil
 * through the caster before they are moved and scaled.
 */
import { createRequire } from 'node:module'
import type { Figure } from '../../assets/picture.ts'
import { crew, emblems } from './emblems.ts'
import { BOX, cast } from './paint.ts'
import { ships } from './ships.ts'
import { vehicles } from './vehicles.ts'

type Icons = Record<string, { body: string } | undefined>

let icons: Icons | undefined

/** Read when the first figure is drawn: the set is large. */
function glyph(name: string): string {
  icons ??= (createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as { icons: Icons }).icons
  const icon = icons[name]
  if (!icon) throw new Error(`The icon set has no "${name}"`)
  return icon.body.replaceAll('currentColor', '#fff')
}

/**
 * Scales by 512 / 24, about 21.3, so a stroke of 2.8 becomes some 60 wide.
 */
const fromSmallBox = (content: string) => `<g transform="scale(${BOX / 24})">${content}</g>`

const mirrored = (drawing: string) => `<g transform="translate(${BOX} 0) scale(-1 1)">${drawing}</g>`

/** Vehicles and ships are drawn 480 wide, and stand at 240. */
const standing = (drawing: string, scale: number, ground: number) =>
  `<g transform="translate(${(BOX - 480 * scale) / 2} ${ground - 240 * scale}) scale(${scale})">${drawing}</g>`

/** Where they stand in the box. */
const GROUND = 366

/** The figure's stencil, filling the box. */
export function stencilOf(figure: Figure): string {
  if ('glyph' in figure) return glyph(figure.glyph)
  if ('lines' in figure) return fromSmallBox(`<path d="${figure.lines}" fill="none" stroke="#fff" stroke-width="2.8"/>`)
  if ('solid' in figure) return fromSmallBox(`<path d="${figure.solid}" fill="#fff" fill-rule="evenodd"/>`)
  if ('vehicle' in figure) return standing(vehicles[figure.vehicle], 1.06, GROUND)
  if ('ship' in figure) return standing(ships[figure.ship], 1.06, GROUND)
  if ('crew' in figure) return crew(figure.crew)
  if ('emblem' in figure) return emblems[figure.emblem]
  // Two vehicles share the box, at 0.9 each: the upper stands at 240, the lower at 480 and turned
  // round.
  const [upper, lower] = figure.versus
  return standing(vehicles[upper], 0.9, 240) + mirrored(standing(vehicles[lower], 0.9, 480))
}

interface Stand {
  x: number
  ground: number
  scale: number
  facesLeft?: boolean
}

/** A figure against the light. */
export function silhouette(
  id: string,
  figure: Figure,
  metal: 'dusk' | 'abyss' | 'foam',
  { x, ground, scale, facesLeft }: Stand,
): string {
  // The foot is the height in the box that must land on the ground. At scale 0.8 and ground 828, a
  // ship's box starts at 828 - 366 * 0.8 = 535.2.
  const foot = 'vehicle' in figure || 'ship' in figure ? GROUND : 480
  const drawing = cast(id, stencilOf(figure), metal, { edge: 3 })
  return `<g transform="translate(${x - (BOX / 2) * scale} ${ground - foot * scale}) scale(${scale})">${facesLeft ? mirrored(drawing) : drawing}</g>`
}
