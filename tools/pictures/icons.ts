import type { Icon, State } from '../../assets/picture.ts'
import { stencilOf } from './figures.ts'
import { BOX, cast, disc, type Metal, place, type Sheet } from './paint.ts'

/** An applet's own metals. */
export interface Metals {
  plain: Metal
  lit: Metal
  disable: Metal
}

/** The share of the box that figures fill: a glow needs the rest. */
const SIZE = 0.88

const MARK = { scale: 0.42, offset: 122 }

export function drawIcon(icon: Icon, state: State | undefined, metals: Metals): Sheet {
  const metal = metalOf(icon, state, metals)
  const content = icon.on === 'coin' ? strike(icon, metal) : castWithMark(icon, state, metal)
  // The largest icons are shown some 100 px wide.
  return { width: BOX, height: BOX, fileWidth: 256, content }
}

function metalOf({ finish, whenLit }: Icon, state: State | undefined, metals: Metals): Metal {
  if (!state) return finish ?? metals.plain
  return state === 'disable' ? metals.disable : (whenLit?.finish ?? metals.lit)
}

function castWithMark(icon: Icon, state: State | undefined, metal: Metal): string {
  const { mark, whenLit } = icon
  const isLit = state !== undefined && state !== 'disable'
  const stencil = place(stencilOf((isLit && whenLit) || icon), SIZE)
  if (!mark) return cast('figure', stencil, metal)

  const { scale, offset } = MARK
  const markStencil = place(stencilOf(mark), scale, offset, offset)
  // The mark stands clear of the figure behind it.
  const gap = place(disc(290, '#000'), scale, offset, offset)
  return cast('figure', stencil + gap, metal) + cast('mark', markStencil, state ? metal : (mark.finish ?? metal))
}

/** A coin with the figure raised on its field. */
function strike(icon: Icon, metal: Metal): string {
  const field = `<g opacity=".62">${cast('field', disc(206, '#fff'), metal)}</g>`
  return field + cast('relief', disc(226, '#fff') + disc(186, '#000') + place(stencilOf(icon), 0.54), metal)
}
