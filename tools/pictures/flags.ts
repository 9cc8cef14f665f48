import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Flag, Nation, State } from '../../assets/picture.ts'
import { BOX, cast, gradient, type Metal, radiance } from './paint.ts'

/** Codes of the flag set. */
const codes: Partial<Record<Nation, string>> = {
  germany: 'de',
  uk: 'gb',
  usa: 'us',
  france: 'fr',
  japan: 'jp',
  china: 'cn',
  poland: 'pl',
  russia: 'ru',
  spain: 'es',
}

const STAR = 'm0-1 .2245.691h.7265l-.5878.427.2245.691L0 .382l-.5878.427.2245-.691-.5878-.427h.7265Z'

/** Flags that the set doesn't have, 640 by 480. */
const ownFlags: Partial<Record<Nation, string>> = {
  ussr: `<path fill="#c4170c" d="M0 0h640v480H0z"/><path fill="#ffd23f" d="${STAR}" transform="translate(176 168) scale(104)"/><path fill="#c4170c" d="${STAR}" transform="translate(176 168) scale(64)"/>`,
  fleet: `<path fill="#123f6b" d="M0 0h640v480H0z"/><path fill="#e8eef0" d="M0 200h640v80H0z"/><path fill="#fbb041" d="${STAR}" transform="translate(320 240) scale(110)"/>`,
  panasia: `<path fill="#0f6e78" d="M0 0h640v480H0z"/><path fill="#f4e3b2" d="M0 196h640v88H0z"/><circle cx="320" cy="240" r="104" fill="#d7402b"/>`,
}

/** A nation's flag, stretched over a width and a height. */
function flagOf(nation: Nation, width: number, height: number): string {
  const code = codes[nation]
  const file = code && createRequire(import.meta.url).resolve(`flag-icons/flags/4x3/${code}.svg`)
  const content = file ? readFileSync(file, 'utf8').replace(/^\s*<svg[^>]*>|<\/svg>\s*$/g, '') : ownFlags[nation]
  return `<svg width="${width}" height="${height}" viewBox="0 0 640 480" preserveAspectRatio="none">${content}</svg>`
}

const disc = (radius: number, color: string) => `<circle cx="256" cy="256" r="${radius}" fill="${color}"/>`

/** A round badge in a metal ring, dark until it is lit. */
export function drawBadge({ nation }: Flag, state: State | undefined, ring: Metal): string {
  const flag = `<svg x="60" y="60" width="392" height="392" viewBox="64 0 512 512" preserveAspectRatio="xMidYMid slice">${flagOf(nation, 640, 512)}</svg>`
  return [
    cast('ring', disc(218, '#fff') + disc(186, '#000'), ring),
    `<clipPath id="round"><circle cx="256" cy="256" r="182"/></clipPath>`,
    radiance(
      'dome',
      [
        ['#ffffff', 0, 0.34],
        ['#ffffff', 0.45, 0],
        ['#000000', 1, 0.5],
      ],
      { cx: 256, cy: 150, r: 330 },
    ),
    `<g clip-path="url(#round)">${flag}${state ? '' : '<path fill="#16181a" opacity=".38" d="M0 0h512v512H0z"/>'}`,
    '<path fill="url(#dome)" d="M0 0h512v512H0z"/></g>',
  ].join('')
}

/** A small flag, 2 by 1, with a fold. */
export function drawFlag({ nation }: Flag): string {
  const width = BOX
  const height = BOX / 2
  return [
    gradient(
      'fold',
      [
        ['#fff', 0, 0.22],
        ['#000', 0.3, 0.16],
        ['#fff', 0.55, 0.2],
        ['#000', 1, 0.3],
      ],
      { x2: width, y2: 60 },
    ),
    `<clipPath id="cloth"><rect width="${width}" height="${height}" rx="14"/></clipPath>`,
    `<g clip-path="url(#cloth)">${flagOf(nation, width, height)}<path fill="url(#fold)" d="M0 0h${width}v${height}H0z"/></g>`,
  ].join('')
}

export const CLOTH = { width: 720, height: 360 }

/** Heavy cloth in the dark, which leaves the eye to the vehicle before it. */
export function drawCloth({ nation }: Flag): string {
  const { width, height } = CLOTH
  const area = `M0 0h${width}v${height}H0z`
  const folds = Array.from({ length: 9 }, (_, index): [string, number, number] =>
    index % 2 ? ['#000', index / 8, 0.42] : ['#fff', index / 8, 0.1],
  )
  return [
    gradient('folds', folds, { x2: width, y2: height * 0.4 }),
    radiance(
      'shade',
      [
        ['#0a0b0c', 0, 0.36],
        ['#0a0b0c', 0.6, 0.68],
        ['#0a0b0c', 1, 0.94],
      ],
      {
        cx: width / 2,
        cy: height * 0.45,
        r: width * 0.62,
        flat: 0.8,
      },
    ),
    `<g transform="rotate(-3 ${width / 2} ${height / 2}) translate(${-width * 0.05} ${-height * 0.1}) scale(1.1 1.2)">${flagOf(nation, width, height)}</g>`,
    `<path d="${area}" fill="url(#folds)"/><path d="${area}" fill="url(#shade)"/>`,
  ].join('')
}
