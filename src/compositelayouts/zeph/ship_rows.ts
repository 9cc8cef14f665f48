/*
 * Describes three ship tiles as plain data: the same three statistics in a tall and in a flat
 * shape, and a title tile for lists. Each tile opens with `plate` and closes with `horizon`; what
 * lies between spreads a shared preset and then adds `at`, a box of x, y, width and height as
 * shares of the tile. Keys written after a spread win. `name` and `tier` arrive with `styles:
 * undefined`, so a tile that wants a fixed colour must give one, as `main_ShipTitle` does with
 * `leftTitle` and `white`.
 */
import { picture, solidLine, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { plate } from './plate.ts'
import { flag, name, tier } from './ship_parts.ts'
import { caption, figure, leftFigure, leftTitle, rightCaption, white } from './texts.ts'

/**
 * Carries its own `at` because the three tiles use it unchanged: 0.985 + 0.015 = 1 sets it on the
 * bottom edge. Its height is a share of the tile, so 1.15, 0.5 and 1.8 rows make it about 0.017,
 * 0.0075 and 0.027 rows high.
 */
const horizon = { ...solidLine(style('#115159'), 0.5), at: [0, 0.985, 1, 0.015] } as const

const rounded = { roundingMode: 'round', digits: 0, pctScaleValue: true } as const
/**
 * Spreads `rounded`, so a change to `digits` there reaches the victories as well as the counts
 * beside them.
 */
const percent = { ...rounded, units: '??%' } as const
/**
 * Hangs the text from the top of its box. `label1` of the taller tile has `twoLines`, and its
 * neighbours, whose boxes also start at 0.63, stay level with its first line; centred, they would
 * sink beside it.
 */
const label = { ...caption, valign: 'min' } as const

/** Ships as entries of a log. */
export const shipRows = {
  playerShipStats: {
    cols: 4,
    rows: 1.15,
    components: {
      plate,
      nation: { ...flag, at: [0, 0, 0.38, 1] },
      image: { ...picture(), at: [0.01, 0.14, 0.36, 0.72] },
      name: { ...name, at: [0.42, 0.12, 0.36, 0.16] },
      tier: { ...tier, at: [0.78, 0.12, 0.08, 0.16] },
      typeIcon: { ...picture(), at: [0.87, 0.05, 0.1, 0.3] },
      value1: { ...figure, at: [0.41, 0.4, 0.2, 0.18], runtime: rounded },
      label1: { ...label, at: [0.41, 0.63, 0.2, 0.125], runtime: { ...twoLines, text: '::text_warships_destroyed' } },
      value2: { ...figure, at: [0.615, 0.4, 0.185, 0.18], runtime: percent },
      label2: { ...label, at: [0.615, 0.63, 0.185, 0.125], runtime: { text: '::label_victories' } },
      value3: { ...figure, at: [0.805, 0.4, 0.18, 0.18], runtime: rounded },
      label3: { ...label, at: [0.805, 0.63, 0.18, 0.125], runtime: { text: '::label_battles' } },
      horizon,
    },
  },

  playerShipStats_Tablet: {
    cols: 4,
    rows: 0.5,
    components: {
      plate,
      nation: { ...flag, at: [0, 0, 0.2, 1] },
      image: { ...picture(), at: [0.01, 0.1, 0.18, 0.8] },
      name: { ...name, at: [0.22, 0.39, 0.21, 0.22] },
      tier: { ...tier, at: [0.43, 0.39, 0.045, 0.22] },
      typeIcon: { ...picture(), at: [0.485, 0.3, 0.05, 0.4] },
      value1: { ...figure, at: [0.55, 0.22, 0.2, 0.26], runtime: rounded },
      label1: { ...label, at: [0.55, 0.58, 0.2, 0.16], runtime: { text: '::text_warships_destroyed' } },
      value2: { ...figure, at: [0.76, 0.22, 0.11, 0.26], runtime: percent },
      label2: { ...label, at: [0.76, 0.58, 0.11, 0.16], runtime: { text: '::label_victories' } },
      value3: { ...figure, at: [0.88, 0.22, 0.11, 0.26], runtime: rounded },
      label3: { ...label, at: [0.88, 0.58, 0.11, 0.16], runtime: { text: '::label_battles' } },
      horizon,
    },
  },

  /** A ship as the encyclopedia's lists introduce it: with its price, and what it takes to research it. */
  main_ShipTitle: {
    cols: 4,
    rows: 1.8,
    components: {
      plate,
      nation: { ...flag, at: [0, 0, 1, 1] },
      image: { ...picture(), at: [0.1, 0.18, 0.8, 0.58] },
      name: { ...leftTitle, at: [0.04, 0.06, 0.46, 0.11] },
      typeName: { ...rightCaption, at: [0.5, 0.075, 0.27, 0.085] },
      tier: { ...tier, at: [0.78, 0.06, 0.08, 0.11], styles: white },
      typeIcon: { ...picture(), at: [0.87, 0.02, 0.1, 0.18] },
      hpIcon: { ...picture('icon_hp'), at: [0.04, 0.83, 0.05, 0.1] },
      hpValue: { ...leftFigure, at: [0.1, 0.83, 0.2, 0.1] },
      xpIcon: { ...picture('gen_icon_xp'), at: [0.34, 0.83, 0.05, 0.1] },
      xpValue: { ...leftFigure, at: [0.4, 0.83, 0.22, 0.1] },
      crImage: { ...picture(), at: [0.66, 0.83, 0.05, 0.1] },
      crValue: { ...leftFigure, at: [0.72, 0.83, 0.25, 0.1] },
      horizon,
    },
  },
} satisfies CompositeTable
