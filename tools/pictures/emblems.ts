import type { Figure } from '../../assets/picture.ts'

export type EmblemName = Extract<Figure, { emblem: unknown }>['emblem']

const SHIELD = 'M256 14 464 78V252C464 380 374 458 256 500 138 458 48 380 48 252V78Z'

const scaled = (path: string, scale: number, color: string) =>
  `<path d="${path}" fill="${color}" transform="translate(${256 * (1 - scale)} ${250 * (1 - scale)}) scale(${scale})"/>`

/** The marks of the two games, as stencils. */
export const emblems: Record<EmblemName, string> = {
  // A tank that comes straight out of a shield.
  tank: [
    scaled(SHIELD, 1, '#fff'),
    scaled(SHIELD, 0.88, '#000'),
    '<g fill="#fff"><path d="M176 150h160l26 68H150Z"/><path d="M120 232h272l22 62H98Z"/>',
    '<path d="M104 308h66v88q-46-30-66-80ZM342 308h66v8q-20 50-66 80ZM184 308h144v100q-36 26-72 40-36-14-72-40Z"/></g>',
    '<circle cx="256" cy="206" r="52" fill="#000"/><circle cx="256" cy="206" r="42" fill="#fff"/><circle cx="256" cy="206" r="20" fill="#000"/>',
  ].join(''),

  // A bow that cuts the sea, in a ring.
  naval: [
    '<circle cx="256" cy="256" r="242" fill="#fff"/><circle cx="256" cy="256" r="212" fill="#000"/>',
    '<path d="M256 84 300 190 344 176 318 344Q290 372 256 388 222 372 194 344L168 176 212 190Z" fill="#fff"/>',
    '<path d="M256 130V372" stroke="#000" stroke-width="10"/>',
    '<path d="M70 330q46-34 93 0t93 0 93 0 93 0M108 392q37-28 74 0t74 0 74 0 74 0" fill="none" stroke="#000" stroke-width="52"/>',
    '<path d="M70 330q46-34 93 0t93 0 93 0 93 0M108 392q37-28 74 0t74 0 74 0 74 0" fill="none" stroke="#fff" stroke-width="24"/>',
  ].join(''),
}

/** A padded helmet with ear flaps, the face in it, and the shoulders. */
const BODY = [
  'M158 206Q154 62 256 62 358 62 354 206V270Q352 290 332 290H322V204H190V290H180Q160 290 158 270Z',
  'M204 218H308V262Q302 322 256 322 210 322 204 262Z',
  'M60 496Q64 356 190 338 256 376 322 338 448 356 452 496Z',
].join('')
const RIBS = 'M216 70Q204 120 206 190M296 70Q308 120 306 190M256 62V190'

function person(scale: number, x: number, y: number): string {
  const outline = `<path d="${BODY}" fill="#000" stroke="#000" stroke-width="${26 / scale}" stroke-linejoin="round"/>`
  return `<g transform="translate(${x} ${y}) scale(${scale})">${outline}<path d="${BODY}" fill="#fff"/><path d="${RIBS}" fill="none" stroke="#000" stroke-width="9"/></g>`
}

/** People in tank helmets, the first of them in front. */
export function crew(size: 1 | 2 | 3): string {
  if (size === 1) return person(1, 0, -26)
  if (size === 2) return person(0.72, 150, 60) + person(0.84, -12, 50)
  return person(0.62, -34, 110) + person(0.62, 228, 110) + person(0.8, 51, 66)
}
