/*
 * Draws a nation's flag in three settings: a round badge, a small folded flag and a wide dark
 * cloth. Each takes the flag's artwork, from the flag-icons package or from the drawings here,
 * stretched to the size it needs, and lays gradients over it for light and folds. Gradients and
 * clip paths are found by id, so the ids must stay unique within one sheet.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import type { Flag, Nation, State } from '../../assets/picture.ts'
import { BOX, cast, cover, disc, gradient, type Metal, radiance, type Sheet } from './paint.ts'

/**
 * A five-pointed star around the origin whose points lie at distance 1, so the size given to it is
 * its outer radius: at y 168 and size 104 the top point is at 64.
 */
const STAR = 'm0-1 .2245.691h.7265l-.5878.427.2245.691L0 .382l-.5878.427.2245-.691-.5878-.427h.7265Z'

const star = (x: number, y: number, size: number, color: string) =>
  `<path d="${STAR}" transform="translate(${x} ${y}) scale(${size})" fill="${color}"/>`

/** A code of the flag set, or a flag of our own that is 640 by 480. */
const flags: Record<Nation, { code: string } | { drawing: string }> = {
  germany: { code: 'de' },
  uk: { code: 'gb' },
  usa: { code: 'us' },
  france: { code: 'fr' },
  japan: { code: 'jp' },
  china: { code: 'cn' },
  poland: { code: 'pl' },
  russia: { code: 'ru' },
  spain: { code: 'es' },
  ussr: { drawing: cover(640, 480, '#c4170c') + star(176, 168, 104, '#ffd23f') + star(176, 168, 64, '#c4170c') },
  panasia: {
    drawing: `${cover(640, 480, '#0f6e78')}<path fill="#f4e3b2" d="M0 196h640v88H0z"/><circle cx="320" cy="240" r="104" fill="#d7402b"/>`,
  },
  fleet: {
    drawing: `${cover(640, 480, '#123f6b')}<path fill="#e8eef0" d="M0 200h640v80H0z"/>${star(320, 240, 110, '#fbb041')}`,
  },
}

function flagOf(nation: Nation, width: number, height: number): string {
  const flag = flags[nation]
  // The inner svg maps 640 by 480 onto the wanted size without keeping the proportions: at 256 by
  // 128, widths shrink to 0.4 and heights to 0.27.
  return `<svg width="${width}" height="${height}" viewBox="0 0 640 480" preserveAspectRatio="none">${'code' in flag ? readFlag(flag.code) : flag.drawing}</svg>`
}

function readFlag(code: string): string {
  const file = createRequire(import.meta.url).resolve(`flag-icons/flags/4x3/${code}.svg`)
  // Drops the file's own outer svg tag, so that the viewBox of the wrapper in flagOf governs the
  // artwork. The opening tag is matched only at the very start of the file, after white space at
  // most.
  return readFileSync(file, 'utf8').replace(/^\s*<svg[^>]*>|<\/svg>\s*$/g, '')
}

/** A round badge in a metal ring, dark until it is lit. */
export function drawBadge({ nation }: Flag, state: State | undefined, ring: Metal): Sheet {
  // The pieces depend on their order: the group clipped to the round opens with the flag and
  // closes after the dome, so the darkening and the dome stay inside it. The clip radius of 182
  // leaves a gap of 4 to the ring, which begins at 186.
  const content = [
    cast('ring', disc(218, '#fff') + disc(186, '#000'), ring),
    `<clipPath id="round"><circle cx="256" cy="256" r="182"/></clipPath>`,
    radiance('dome', ['#fff .34 0%', '#fff 0 45%', '#000 .5 100%'], { cx: 256, cy: 150, r: 330 }),
    `<g clip-path="url(#round)"><g transform="translate(11 60)">${flagOf(nation, 490, 392)}</g>`,
    state ? '' : `<g opacity=".38">${cover(BOX, BOX, '#16181a')}</g>`,
    `${cover(BOX, BOX, 'url(#dome)')}</g>`,
  ]
  return { width: BOX, height: BOX, fileWidth: 256, content: content.join('') }
}

/** A small flag, with a fold. */
export function drawFlag({ nation }: Flag): Sheet {
  const width = 256
  const height = 128
  const content = [
    gradient('fold', ['#fff .22 0%', '#000 .16 30%', '#fff .2 55%', '#000 .3 100%'], { x2: width, y2: 30 }),
    `<clipPath id="cloth"><rect width="${width}" height="${height}" rx="7"/></clipPath>`,
    `<g clip-path="url(#cloth)">${flagOf(nation, width, height)}${cover(width, height, 'url(#fold)')}</g>`,
  ]
  return { width, height, content: content.join('') }
}

/** Heavy cloth in the dark, which leaves the eye to the vehicle before it. */
export function drawCloth({ nation }: Flag): Sheet {
  const width = 720
  const height = 360
  // Nine stops without places spread evenly, one at each eighth, light and dark by turns.
  const folds = Array.from({ length: 9 }, (_, index) => (index % 2 ? '#000 .42' : '#fff .1'))
  const light = { cx: width / 2, cy: height * 0.45, r: width * 0.62, flat: 0.8 }
  // The flag is drawn larger than the sheet, from -36 to 756 across and -36 to 396 down, so that
  // its tilt of 3 degrees bares no corner.
  const content = [
    gradient('folds', folds, { x2: width, y2: height * 0.4 }),
    radiance('shade', ['#0a0b0c .36 0%', '#0a0b0c .68 60%', '#0a0b0c .94 100%'], light),
    `<g transform="rotate(-3 360 180) translate(-36 -36) scale(1.1 1.2)">${flagOf(nation, width, height)}</g>`,
    cover(width, height, 'url(#folds)'),
    cover(width, height, 'url(#shade)'),
  ]
  return { width, height, content: content.join('') }
}
