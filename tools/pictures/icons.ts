import type { Icon, State } from '../../assets/picture.ts'
import { stencilOf } from './figures.ts'
import { cast, type Metal, place } from './paint.ts'

/** An applet's own metals. */
export interface Metals {
  plain: Metal
  lit: Metal
  disable: Metal
}

/** The share of the box that figures fill: a glow needs the rest. */
const SIZE = 0.88

const disc = (radius: number, color: string) => `<circle cx="256" cy="256" r="${radius}" fill="${color}"/>`

const MARK = { scale: 0.42, offset: 122 }

export function drawIcon(icon: Icon, state: State | undefined, metals: Metals): string {
  const figure = (state !== undefined && state !== 'disable' && icon.whenLit) || icon
  const metal = metalOf(icon, state, metals)
  if (icon.on === 'coin') return drawCoin(icon, metal)
  const { mark } = icon
  const stencil = place(stencilOf(figure), SIZE)
  if (!mark) return cast('figure', stencil, metal)

  const { scale, offset } = MARK
  const markStencil = place(stencilOf(mark), scale, offset, offset)
  // The mark stands clear of the figure behind it.
  const gap = place(disc(290, '#000'), scale, offset, offset)
  return cast('figure', stencil + gap, metal) + cast('mark', markStencil, state ? metal : (mark.finish ?? metal))
}

function metalOf({ finish, whenLit }: Icon, state: State | undefined, metals: Metals): Metal {
  if (!state) return finish ?? metals.plain
  return state === 'disable' ? metals.disable : (whenLit?.finish ?? metals.lit)
}

function drawCoin(icon: Icon, metal: Metal): string {
  const rim = disc(226, '#fff') + disc(186, '#000')
  const field = `<g opacity=".62">${cast('field', disc(206, '#fff'), metal)}</g>`
  return field + cast('rim', rim + place(stencilOf(icon), 0.54), metal)
}
