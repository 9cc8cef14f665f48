/*
 * Lays out vehicle modules as named tiles, sized in columns and rows, whose parts are placed by
 * `at`: left, top, width and height as shares of the tile. A part spreads a preset first and its
 * own settings after it, because the later key wins; `styles: amber` thus replaces the white of
 * `leftFigure`. In `TreadexConfig` four modules form a two by two grid with a step of 0.5, so the
 * gun picture at 0.04, 0.089 is matched by the suspension picture at 0.54, 0.589. Moving one block
 * alone breaks that grid.
 */
import { filled, picture, solidLine, threeLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { amber, caption, leftCaption, leftFigure, leftTitle, rightFigure, rightTitle, title, white } from './texts.ts'

/**
 * Rounding for the numeric values in `moduleStatInfo`, its tablet form and both sides of
 * `moduleValueCompare`. The entries for words use titles instead, whose `valueMode` is 'text', and
 * take no rounding. The four parts share this one object, and `as const` guards it in the type
 * checker alone, so changing it at run time would change them all. A part holds a single
 * `runtime`: to add a setting, spread this into a new object, since a second `runtime` key would
 * replace the first whole. In the comparisons the label between spans 0.24 to 0.76, leaving 0.02
 * free on either side.
 */
const upToTwoDecimals = { roundingMode: 'round', digits: 2 } as const

/** Says what the values on its two sides are. */
const labelBetween = { ...caption, at: [0.24, 0.1, 0.52, 0.84] } as const

/** What a vehicle is made of, with its figures. */
export const modules = {
  treadexModuleItem: {
    cols: 2,
    rows: 1,
    components: {
      picture: { ...picture(), at: [0.32, 0.11, 0.36, 0.51] },
      moduleTier: { ...leftFigure, at: [0.06, 0.13, 0.22, 0.16], valueMode: 'romanize', styles: amber },
      moduleName: { ...title, at: [0.06, 0.73, 0.89, 0.18] },
    },
  },

  TreadexConfig: {
    cols: 4,
    rows: 2,
    components: {
      Gun: { ...picture('top_modules_gun'), at: [0.04, 0.089, 0.14, 0.322] },
      ConfigGunTier: { ...leftFigure, at: [0.22, 0.119, 0.26, 0.089], valueMode: 'romanize', styles: amber },
      ConfigGunName: { ...leftTitle, at: [0.22, 0.251, 0.26, 0.078], valign: 'min', runtime: threeLines },
      Turret: { ...picture('top_modules_turret'), at: [0.54, 0.089, 0.14, 0.322] },
      ConfigTurretTier: { ...leftFigure, at: [0.72, 0.119, 0.26, 0.089], valueMode: 'romanize', styles: amber },
      ConfigTurretName: { ...leftTitle, at: [0.72, 0.251, 0.26, 0.078], valign: 'min', runtime: threeLines },
      Engine: { ...picture('top_modules_engine'), at: [0.04, 0.589, 0.14, 0.322] },
      ConfigEngineTier: { ...leftFigure, at: [0.22, 0.619, 0.26, 0.089], valueMode: 'romanize', styles: amber },
      ConfigEngineName: { ...leftTitle, at: [0.22, 0.751, 0.26, 0.078], valign: 'min', runtime: threeLines },
      Suspension: { ...picture('top_modules_suspension'), at: [0.54, 0.589, 0.14, 0.322] },
      ConfigSuspensionTier: { ...leftFigure, at: [0.72, 0.619, 0.26, 0.089], valueMode: 'romanize', styles: amber },
      ConfigSuspensionName: { ...leftTitle, at: [0.72, 0.751, 0.26, 0.078], valign: 'min', runtime: threeLines },
      acrossLine: { ...solidLine(style('313131'), 0.125), at: [0.04, 0.489, 0.92, 0.022] },
      uprightLine: { ...filled(style('313131')), at: [0.5, 0.078, 0.003, 0.844] },
    },
  },

  moduleDetailPhone: {
    cols: 4,
    rows: 0.9,
    components: {
      modulePic: { ...picture(), at: [0.39, 0.02, 0.22, 0.95] },
      moduleTier: { ...leftFigure, at: [0.65, 0.37, 0.19, 0.3], valueMode: 'romanize', styles: amber },
    },
  },

  moduleInfoTablet: {
    cols: 2,
    rows: 0.8,
    components: {
      modulePic: { ...picture(), at: [0.06, 0.14, 0.28, 0.72] },
      moduleTier: { ...leftFigure, at: [0.4, 0.17, 0.54, 0.19], valueMode: 'romanize', styles: amber },
      moduleName: { ...leftTitle, at: [0.4, 0.45, 0.54, 0.18], valign: 'min', runtime: threeLines },
    },
  },

  moduleStatInfo: {
    cols: 4,
    rows: 0.25,
    components: {
      label: { ...leftCaption, at: [0.04, 0.23, 0.63, 0.62] },
      value: { ...rightFigure, at: [0.68, 0.24, 0.28, 0.67], runtime: upToTwoDecimals },
    },
  },

  moduleStatInfoText: {
    cols: 4,
    rows: 0.25,
    components: {
      label: { ...leftCaption, at: [0.04, 0.23, 0.49, 0.62] },
      value: { ...rightTitle, at: [0.54, 0.24, 0.42, 0.67], styles: white },
    },
  },

  moduleStatInfoTablet: {
    cols: 2,
    rows: 0.18,
    components: {
      label: { ...leftCaption, at: [0.02, 0.16, 0.8, 0.74] },
      value: { ...rightFigure, at: [0.83, 0.14, 0.15, 0.78], runtime: upToTwoDecimals },
    },
  },

  moduleStatInfoTextTablet: {
    cols: 2,
    rows: 0.18,
    components: {
      label: { ...leftCaption, at: [0.02, 0.16, 0.5, 0.74] },
      value: { ...rightTitle, at: [0.55, 0.14, 0.43, 0.78], styles: white },
    },
  },

  moduleValueCompare: {
    cols: 4,
    rows: 0.18,
    components: {
      valueLeft: { ...rightFigure, at: [0.02, 0.1, 0.2, 0.84], runtime: upToTwoDecimals },
      label: labelBetween,
      valueRight: { ...leftFigure, at: [0.78, 0.1, 0.2, 0.84], runtime: upToTwoDecimals },
    },
  },

  moduleTextCompare: {
    cols: 4,
    rows: 0.18,
    components: {
      valueLeft: { ...rightTitle, at: [0.02, 0.1, 0.2, 0.84], styles: white },
      label: labelBetween,
      valueRight: { ...leftTitle, at: [0.78, 0.1, 0.2, 0.84], styles: white },
    },
  },
} satisfies CompositeTable
