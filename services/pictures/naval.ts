import { seaMedals } from '../data/naval/medals.ts'
import { Random } from '../data/random.ts'
import { placed, starPoints } from './badges.ts'
import type { DrawIcon } from './packages.ts'
import { drawing, gradient, shade } from './svg.ts'
import { symbols } from './symbols.ts'

const brass = '#d9a441'
const rim = gradient('rim', shade(brass, 0.4), shade(brass, -0.45))

/** Enamel in a rim of brass, with rays or a rope around it. */
export function seaMedal(id: string, icon: DrawIcon): string {
  const random = new Random('seamedal', id)
  const enamel = random.pick(['#0f5f73', '#8f2f2b', '#23477c', '#2f6b4d', '#f0ead8'])
  const symbol = seaMedals.find((medal) => medal.id === id)?.symbol
  const frame = random.chance(0.5)
    ? `<polygon points="${starPoints(100, 100, 12, 96, 76)}" fill="url(#rim)"/>`
    : '<circle cx="100" cy="100" r="84" fill="none" stroke="url(#rim)" stroke-width="13" stroke-dasharray="12 3"/>'
  return drawing(200, 200, [
    `<defs>${rim}${gradient('enamel', shade(enamel, 0.25), shade(enamel, -0.35))}</defs>`,
    frame,
    '<circle cx="100" cy="100" r="73" fill="url(#rim)"/><circle cx="100" cy="100" r="64" fill="url(#enamel)"/>',
    placed(icon(symbols[symbol ?? ''] ?? 'anchor'), 100, 102, 88, enamel === '#f0ead8' ? '#23477c' : '#f7dfa4'),
  ])
}

/** A station's sign on a porthole. */
export const porthole = (name: string, icon: DrawIcon): string =>
  drawing(128, 128, [
    `<defs>${rim}${gradient('sea', '#0c4c5f', '#001e28')}</defs>`,
    '<circle cx="64" cy="64" r="62" fill="url(#rim)"/><circle cx="64" cy="64" r="53" fill="url(#sea)"/>',
    placed(icon(symbols[name] ?? 'anchor'), 64, 65, 70, '#cce5e2'),
  ])

/** A part of a ship, what is mounted on it, or another ware. A module has a rivet of brass for each mark. */
export const shipPart = (name: string, icon: DrawIcon, { mark = 0 }): string =>
  drawing(128, 128, [
    `<defs>${rim}${gradient('plate', '#17505d', '#0a2a36')}</defs>`,
    '<rect x="2" y="2" width="124" height="124" rx="10" fill="url(#plate)" stroke="#19a5a5" stroke-width="2"/>',
    placed(icon(symbols[name] ?? 'anchor'), 64, 64, 88, '#e8f4f2'),
    ...Array.from(
      { length: Number(mark) },
      (_, index) => `<circle cx="${16 + index * 18}" cy="16" r="7" fill="url(#rim)"/>`,
    ),
  ])

/** Of a rank the insignia, stripes that grow from the last to the first; of a season the ground behind it. */
export function rank(name: string): string {
  if (name.startsWith('ground')) {
    return drawing(200, 200, [
      `<defs>${rim}${gradient('sea', '#19a5a5', '#094c5f')}</defs>`,
      `<polygon points="${starPoints(100, 100, 8, 98, 82)}" fill="url(#rim)"/>`,
      `<polygon points="${starPoints(100, 100, 8, 88, 74)}" fill="url(#sea)"/>`,
    ])
  }
  const stripes = Math.ceil((26 - Number(name)) / 5)
  return drawing(200, 200, [
    `<defs>${rim}</defs>`,
    ...Array.from(
      { length: stripes },
      (_, index) =>
        `<path d="M60 ${142 - index * 18}L100 ${122 - index * 18}L140 ${142 - index * 18}" stroke="url(#rim)" stroke-width="9" fill="none"/>`,
    ),
  ])
}
