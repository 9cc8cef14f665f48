import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure } from './texts.ts'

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
          height: 0.889,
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
        design: { id: 'Icon', type: 'ImageComponent', x: 0.461, y: 0.289, width: 0.078, height: 0.311 },
        runtime: image,
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0, y: 0.815, width: 1, height: 0.178, ...caption },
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
          x: 0.056,
          y: 0.311,
          width: 0.311,
          height: 0.378,
          ...figure,
          halign: 'max',
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'LeftCoin', type: 'ImageComponent', x: 0.389, y: 0.267, width: 0.058, height: 0.467 },
        runtime: image,
      },
      {
        design: { id: 'line', type: 'ShapeComponent', x: 0.499, y: 0.178, width: 0.003, height: 0.644 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('313131') },
      },
      {
        design: { id: 'RightCoin', type: 'ImageComponent', x: 0.553, y: 0.267, width: 0.058, height: 0.467 },
        runtime: image,
      },
      {
        design: {
          id: 'RightNumber',
          type: 'TextComponent',
          x: 0.633,
          y: 0.311,
          width: 0.311,
          height: 0.378,
          ...figure,
          halign: 'min',
        },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },
}
