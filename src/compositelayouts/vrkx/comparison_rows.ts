import { filled, picture } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { barColors } from './comparison.ts'
import { style } from './palette.ts'
import { caption, dim, leftFigure, light, rightFigure } from './texts.ts'

/** The lower rows of the comparison of two vehicles. */
export const comparisonRows = {
  /** The bars are drawn larger than the row, so that their figures can be read: the dashes above the ring fall away. */
  TankStatComparisonSmall: {
    cols: 4,
    rows: 0.75,
    components: {
      TankComparison: {
        type: 'ComparisonBarsComponent',
        at: [0, -0.205, 1, 1.19],
        font: 'fontbold',
        runtime: { biggerIsBetter: true },
        styles: barColors,
      },
      Icon: { ...picture(), at: [0.46, 0.23, 0.08, 0.32] },
      label: { ...caption, at: [0, 0.79, 1, 0.2], styles: dim },
    },
  },

  TankComparePrice: {
    cols: 4,
    rows: 0.5,
    components: {
      LeftNumber: { ...rightFigure, at: [0.06, 0.35, 0.31, 0.38], styles: light },
      LeftCoin: { ...picture(), at: [0.39, 0.27, 0.06, 0.47] },
      line: { ...filled(style('313131')), at: [0.5, 0.18, 0.003, 0.64] },
      RightCoin: { ...picture(), at: [0.55, 0.27, 0.06, 0.47] },
      RightNumber: { ...leftFigure, at: [0.63, 0.35, 0.31, 0.38], styles: light },
    },
  },
} satisfies CompositeTable
