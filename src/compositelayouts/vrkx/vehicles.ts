/*
 * Tables of composites around a player's vehicles: three selector wheels, a list row, a title, a
 * picture and two XP summaries. Each entry gives proportions in `cols` and `rows` and places its
 * components by shares of that area, so 0.67 of `MyTanksSort` is 0.67 × 0.8 = 0.536 rows. The
 * wheels differ mainly in `itemClass` and measures, and spread `fadingEdges` last because later
 * components are drawn over earlier ones. Shared parts come first in a component, since a
 * `runtime` or `styles` written after them replaces theirs whole. Tiles address components by
 * their keys, so renaming a key breaks whatever names it.
 */
import { image, picture, solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import {
  caption,
  figure,
  grey,
  leftCaption,
  leftFigure,
  leftTitle,
  light,
  orange,
  rightCaption,
  white,
} from './texts.ts'

/**
 * Shared by the total, average and maximum of both XP composites, which use the same component ids
 * and differ only in arrangement: the phone sets the total above the other two, the tablet puts
 * three columns at x 0.03, 0.35 and 0.67, each 0.31 wide, leaving gaps of 0.01. Being `runtime`
 * values, these give way to the tile's data. As `runtime: experience` stands after the spread of a
 * figure, it replaces a `runtime` from there altogether; anything to be kept has to be spread in
 * beside it. `as const` keeps 'round' a literal type instead of a plain string.
 */
const experience = { roundingMode: 'round', digits: 0, pctScaleValue: true } as const

/** The chosen entry stands in the middle, underlined. */
const wheel = { allowDrag: true, drawUnderline: true, minScrollTime: 300, maxScrollTime: 900 } as const

/** Over a wheel, whose entries fade out towards both sides. */
const fadingEdges = {
  leftEdge: { ...picture('gen_linegradL', { scaleMode: 'stretch' }), at: [0, 0, 0.17, 1] },
  rightEdge: { ...picture('gen_linegradR', { scaleMode: 'stretch' }), at: [0.83, 0, 0.17, 1] },
} as const

/** A player's vehicles, and what leads to them. */
export const vehicles = {
  MyTanksSort: {
    cols: 4,
    rows: 0.8,
    components: {
      sortItems: {
        type: 'ScrollWheelComponent',
        at: [0, 0.17, 1, 0.67],
        runtime: { ...wheel, itemClass: 'generic', itemSize: 0.8, itemSeparation: 0.075 },
        styles: { selectionColor: style('FF6600') },
      },
      ...fadingEdges,
    },
  },

  NationSelector: {
    cols: 4,
    rows: 0.6,
    components: {
      TankNation: {
        type: 'ScrollWheelComponent',
        at: [0, 0.07, 1, 0.85],
        runtime: { ...wheel, itemClass: 'nation', itemSize: 0.9, itemSeparation: 0.06 },
        styles: { selectionColor: style('FF6600') },
      },
      ...fadingEdges,
    },
  },

  PackageSelector: {
    cols: 4,
    rows: 1,
    components: {
      TankPackage: {
        type: 'ScrollWheelComponent',
        at: [0, 0.13, 1, 0.73],
        runtime: { ...wheel, itemClass: 'package', itemSize: 0.8, itemSeparation: 0.07 },
        styles: { selectionColor: style('FF6600') },
      },
      ...fadingEdges,
    },
  },

  /** The flag lies behind the vehicle. */
  myTankList: {
    cols: 4,
    rows: 1,
    components: {
      tankBG: { type: 'ImageComponent', at: [0, 0.1, 0.4, 0.8], runtime: { ...image, alpha: 0.5 } },
      tankImage: { ...picture('tempTankImage'), at: [0.03, 0.07, 0.34, 0.87] },
      tankName: { ...leftTitle, at: [0.44, 0.16, 0.43, 0.2] },
      tankMastery: { ...picture(), at: [0.88, 0.11, 0.08, 0.33] },
      tankIcon: { ...picture(), at: [0.43, 0.37, 0.08, 0.31] },
      tankTier: { ...leftFigure, at: [0.53, 0.46, 0.17, 0.16], valueMode: 'romanize', styles: grey },
      victories: { ...picture('gen_icon_victory'), at: [0.44, 0.72, 0.04, 0.16] },
      victoryValue: { ...leftFigure, at: [0.49, 0.74, 0.15, 0.16], runtime: { units: '%' }, styles: light },
      battles: { ...picture('gen_icon_fight'), at: [0.67, 0.72, 0.04, 0.16] },
      battleFoughtValue: { ...leftFigure, at: [0.72, 0.74, 0.25, 0.16], styles: light },
    },
  },

  tankTitle: {
    cols: 4,
    rows: 0.4,
    components: {
      TankType: { ...picture(), at: [0.04, 0, 0.11, 1] },
      TankTier: { ...figure, at: [0.16, 0.29, 0.09, 0.5], valueMode: 'romanize', styles: grey },
      TankName: { ...leftTitle, at: [0.28, 0.25, 0.53, 0.61], styles: white },
      TankImage: { ...picture(), at: [0.82, 0.06, 0.14, 0.89] },
    },
  },

  /** The flag is higher than the picture: its foot stands on that of the picture. */
  tankStatPic: {
    cols: 4,
    rows: 1.5,
    components: {
      TankBG: { type: 'ImageComponent', at: [0, -0.333, 1, 1.333], runtime: { ...image, alpha: 0.6 } },
      shade: { ...picture('gen_linegradB', { scaleMode: 'stretch' }), at: [0, 0.556, 1, 0.444] },
      TankImage: { ...picture('tempTankImage'), at: [0.23, 0.059, 0.53, 0.889] },
      TankMastery: { ...picture(), at: [0.83, 0.385, 0.13, 0.356] },
      mastery: { ...rightCaption, at: [0.59, 0.823, 0.37, 0.096], runtime: { text: '${name}' }, styles: light },
    },
  },

  MyTanksXP_Phone: {
    cols: 4,
    rows: 2.5,
    components: {
      total: { ...picture('gen_icon_xp'), at: [0.07, 0.107, 0.18, 0.293] },
      totalXPValue: { ...leftFigure, at: [0.3, 0.123, 0.66, 0.187], runtime: experience, styles: orange },
      totalXPLabel: { ...leftCaption, at: [0.3, 0.335, 0.66, 0.071], runtime: { text: '::label_xp' } },
      line: { ...solidLine(style('222222'), 0.125), at: [0.04, 0.516, 0.92, 0.018] },
      avg: { ...picture('gen_icon_avgxp'), at: [0.04, 0.667, 0.11, 0.178] },
      avgXPValue: { ...leftFigure, at: [0.18, 0.676, 0.31, 0.107], runtime: experience },
      avgXPLabel: { ...leftCaption, at: [0.18, 0.805, 0.34, 0.053], runtime: { text: '::label_avg_xp_per_battle' } },
      max: { ...picture('gen_icon_maxxp'), at: [0.53, 0.667, 0.11, 0.178] },
      maxXPValue: { ...leftFigure, at: [0.67, 0.676, 0.31, 0.107], runtime: experience },
      maxXPLabel: { ...leftCaption, at: [0.67, 0.805, 0.31, 0.053], runtime: { text: '::label_max_xp_per_battle' } },
    },
  },

  MyTanksXP_Tablet: {
    cols: 4,
    rows: 1.5,
    components: {
      total: { ...picture('gen_icon_xp'), at: [0.03, 0.104, 0.31, 0.311] },
      totalXPValue: { ...figure, at: [0.03, 0.505, 0.31, 0.178], runtime: experience, styles: orange },
      totalXPLabel: { ...caption, at: [0.03, 0.734, 0.31, 0.089], runtime: { text: '::label_xp' } },
      avg: { ...picture('gen_icon_avgxp'), at: [0.35, 0.104, 0.31, 0.311] },
      avgXPValue: { ...figure, at: [0.35, 0.505, 0.31, 0.178], runtime: experience },
      avgXPLabel: { ...caption, at: [0.35, 0.734, 0.31, 0.089], runtime: { text: '::label_avg_xp_per_battle' } },
      max: { ...picture('gen_icon_maxxp'), at: [0.67, 0.104, 0.31, 0.311] },
      maxXPValue: { ...figure, at: [0.67, 0.505, 0.31, 0.178], runtime: experience },
      maxXPLabel: { ...caption, at: [0.67, 0.734, 0.31, 0.089], runtime: { text: '::label_max_xp_per_battle' } },
    },
  },
} satisfies CompositeTable
