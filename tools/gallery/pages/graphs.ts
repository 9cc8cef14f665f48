/*
 * Draws line graphs from made-up daily values, including gaps, equal values and no data at all.
 */
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * Dates are made by adding to a number, so they stay real only within March, up to 31 values;
 * fourteen values end at '20150314'. A null keeps its date and marks a day without a value.
 */
const days = (...values: (number | null)[]) =>
  values.map((damage, index) => ({ date: String(20150301 + index), damage }))

const looks = {
  graphData: 'damage',
  backgroundColor: '#0F0F0F',
  boxColor: '#1A1A1A',
  dotColor: '#FF6600',
  labelColor: '#999999',
  dotRadius: 3,
  noResultsLabel: 'No battles in these days',
  styleClass: 'font2 color2',
}

/**
 * A saveTo of null stands for no data, unlike a null within days().
 */
export const graphPages = {
  graphs: page(
    note('A week'),
    [
      [4, 1.75],
      {
        renderer: 'LineGraph',
        data: { ...looks, saveTo: days(820, 1310, 990, 1502, 1200, 640, 1105), roundingMode: 'round' },
      },
    ],
    note('Two weeks with days off'),
    [
      [4, 1.75],
      {
        renderer: 'LineGraph',
        data: {
          ...looks,
          saveTo: days(0.41, 0.45, null, 0.52, 0.5, 0.47, null, null, 0.55, 0.61, 0.58, 0.49, 0.5, 0.53),
          roundingMode: 'round',
          digits: 2,
          multiplyBy100: true,
        },
      },
    ],
    note('Equal values; no values'),
    [[2, 1], { renderer: 'LineGraph', data: { ...looks, saveTo: days(7, 7, 7) } }],
    [[2, 1], { renderer: 'LineGraph', data: { ...looks, saveTo: null } }],
  ),
} satisfies LayoutTable
