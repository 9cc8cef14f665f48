import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, leftFigure, rightFigure } from './texts.ts'

/** The lower rows of the comparison of two vehicles. */
export const comparisonRows: CompositeTable = {
  TankStatComparisonSmall: {
    cols: 4,
    rows: 0.75,
    components: [
      {
        design: {
          id: 'TankComparison',
          type: 'ComparisonBarsComponent',
          x: 0,
          y: 0,
          width: 1,
          height: 0.89,
          font: 'fontbold',
        },
        runtime: { biggerIsBetter: true },
        styles: {
          loserColor: style('TankCompareLoser'),
          loserTextColor: style('666666'),
          leftWinnerColor: style('FF6600'),
          leftWinnerTextColor: style('FFFFFF'),
          leftWinnerGlow: style('FF6600'),
          rightWinnerColor: style('FF6600'),
          rightWinnerTextColor: style('FFFFFF'),
          rightWinnerGlow: style('FF6600'),
          circleColor: style('7F3300'),
        },
      },
      {
        design: { id: 'Icon', type: 'ImageComponent', x: 0.46, y: 0.29, width: 0.08, height: 0.31 },
        runtime: image,
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0, y: 0.83, width: 1, height: 0.18, ...caption },
        styles: { TextColor: style('666666') },
      },
    ],
  },

  TankComparePrice: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: {
          id: 'LeftNumber',
          type: 'TextComponent',
          x: 0.06,
          y: 0.35,
          width: 0.31,
          height: 0.38,
          ...rightFigure,
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'LeftCoin', type: 'ImageComponent', x: 0.39, y: 0.27, width: 0.06, height: 0.47 },
        runtime: image,
      },
      {
        design: { id: 'line', type: 'ShapeComponent', x: 0.5, y: 0.18, width: 0.003, height: 0.64 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('313131') },
      },
      {
        design: { id: 'RightCoin', type: 'ImageComponent', x: 0.55, y: 0.27, width: 0.06, height: 0.47 },
        runtime: image,
      },
      {
        design: {
          id: 'RightNumber',
          type: 'TextComponent',
          x: 0.63,
          y: 0.35,
          width: 0.31,
          height: 0.38,
          ...leftFigure,
        },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },
}
