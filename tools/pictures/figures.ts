import { createRequire } from 'node:module'
import type { Figure } from '../../assets/picture.ts'
import { crew, emblems } from './emblems.ts'
import { BOX, place } from './paint.ts'
import { ships } from './ships.ts'
import { GROUND, VEHICLE_WIDTH, vehicles } from './vehicles.ts'

type Icons = Record<string, { body: string } | undefined>

let icons: Icons | undefined

/** Read when the first figure is drawn: the set is large. */
function glyph(name: string): string {
  icons ??= (createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as { icons: Icons }).icons
  const icon = icons[name]
  if (!icon) throw new Error(`The icon set has no "${name}"`)
  return icon.body.replaceAll('currentColor', '#fff')
}

const fromSmallBox = (content: string) => `<g transform="scale(${BOX / 24})">${content}</g>`

/** The figure's stencil, filling the box. */
export function stencilOf(figure: Figure): string {
  if ('glyph' in figure) return glyph(figure.glyph)
  if ('lines' in figure) return fromSmallBox(`<path d="${figure.lines}" fill="none" stroke="#fff" stroke-width="2.8"/>`)
  if ('solid' in figure) return fromSmallBox(`<path d="${figure.solid}" fill="#fff" fill-rule="evenodd"/>`)
  if ('vehicle' in figure) return standing(vehicles[figure.vehicle], 1.06, 366)
  if ('ship' in figure) return standing(ships[figure.ship], 1.04, 350)
  if ('crew' in figure) return crew(figure.crew)
  if ('emblem' in figure) return place(emblems[figure.emblem], 1)
  const [upper, lower] = figure.versus
  const facingLeft = `<g transform="translate(${BOX} 0) scale(-1 1)">${standing(vehicles[lower], 0.9, 480)}</g>`
  return standing(vehicles[upper], 0.9, 240) + facingLeft
}

/** @param ground where the tracks stand */
function standing(vehicle: string, scale: number, ground: number): string {
  return `<g transform="translate(${(BOX - VEHICLE_WIDTH * scale) / 2} ${ground - GROUND * scale}) scale(${scale})">${vehicle}</g>`
}
