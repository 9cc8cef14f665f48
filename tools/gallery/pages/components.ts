import { style } from '../../../src/compositelayouts/vrkx/palette.ts'
import type { CompositeTable } from '../../../src/compositelayouts/written_composite.ts'
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

const whole = { x: 0, y: 0, width: 1, height: 1 }
const font = 'fontbold'

/** Each type of component on its own. */
export const componentSamples = {
  dots: {
    cols: 4,
    rows: 0.25,
    components: [0, 1, 2].map((row) => ({
      design: {
        ...whole,
        id: `row${row}`,
        type: 'DotRowComponent' as const,
        y: row / 3,
        height: row === 2 ? 0.1 : 0.3,
        radius: row === 0 ? 0.4 : 0.1,
        rowType: row as 0 | 1 | 2,
      },
      styles: { style: style('greyGradient') },
    })),
  },
  silhouettes: {
    cols: 2,
    rows: 1,
    components: [
      {
        design: { ...whole, id: 'fill', type: 'ObjectFillComponent' },
        runtime: { value: 3.5, maskImage: 'gen_infographic_tank' },
        styles: { fillColor: style('FF6600') },
      },
    ],
  },
  shareBar: {
    cols: 2,
    rows: 0.75,
    components: [
      {
        design: { ...whole, id: 'bar', type: 'BargraphImageText', font },
        runtime: { value: 0.62, text: 'Victories', barHeightRatio: 0.3 },
      },
    ],
  },
  uprightBars: {
    cols: 2,
    rows: 1,
    components: [
      {
        design: { ...whole, id: 'bar', type: 'VerticalBarValue', font, height: 0.8, x: 0.1, width: 0.4 },
        runtime: { value: 0.25, barWidthRatio: 0.25, valueOffsetY: 1.03 },
        styles: { valueColor: style('999999') },
      },
      {
        design: { ...whole, id: 'rotated', type: 'VerticalBarValue', font, height: 0.8, x: 0.5, width: 0.4 },
        runtime: { value: 0.75, barWidthRatio: 0.25, rotateValue: true, valueOffsetY: 0.05 },
        styles: { valueColor: style('FFFFFF') },
      },
    ],
  },
  disc: {
    cols: 1,
    rows: 1,
    components: [
      {
        design: { ...whole, id: 'disc', type: 'StaticCircleImageTextComponent', valueFont: font, textFont: font },
        runtime: { value: 1234, text: 'Battles' },
      },
    ],
  },
  deltas: {
    cols: 4,
    rows: 0.6,
    components: [
      { start: 0.25, end: 0.5 },
      { start: 0.9, end: 0.6 },
      { start: 0.6, end: 1, rowType: 1 as const },
    ].map((runtime, row) => ({
      design: {
        ...whole,
        id: `bar${row}`,
        type: 'DeltaBarComponent' as const,
        y: row * 0.35,
        height: 0.25,
        borderPct: 0.3,
      },
      runtime,
      styles: {
        backgroundColor: style('1E1E1E'),
        barColor: style('cG_DeltaBar'),
        gainDeltaColor: style('FFD657'),
        loseDeltaColor: style('990000'),
      },
    })),
  },
  gauge: {
    cols: 2,
    rows: 2,
    components: [
      {
        design: { ...whole, id: 'ring', type: 'CircleValueComponent', font, labelfont: font },
        runtime: {
          value: 0.53,
          segments: 12,
          units: '??%',
          label: 'Victories',
          startAngleRadians: 2.426,
          endOffsetAngleRadians: 1.728,
        },
      },
    ],
  },
  comparison: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { ...whole, id: 'bars', type: 'ComparisonBarsComponent', font },
        runtime: { biggerIsBetter: true, units: ' ::measurement_m' },
        styles: { loserColor: style('TankCompareLoser'), leftWinnerColor: style('FF6600') },
      },
    ],
  },
  shares: {
    cols: 2,
    rows: 2,
    components: [
      {
        design: { ...whole, id: 'ring', type: 'WeightedCircleComponent', font },
        runtime: { values: [0.05, 0.1, 0.2, 0.3, 0.35], showInnerCircle: true, showPercentageText: true },
      },
    ],
  },
  shapes: {
    cols: 4,
    rows: 1,
    components: [
      { shape: 'box' as const, borderBottom: true },
      {
        shape: 'box' as const,
        borderTop: true,
        borderBottom: true,
        borderLeft: true,
        borderRight: true,
        lineWidth: 0.03,
      },
      { shape: 'circle' as const, lineWidth: 0.1, shadowScale: 0.2 },
    ].map((runtime, index) => ({
      design: {
        id: `shape${index}`,
        type: 'ShapeComponent' as const,
        x: index / 3 + 0.05,
        y: 0.2,
        width: 0.23,
        height: 0.6,
      },
      runtime: { ...runtime, border: true, scaleMode: 'stretch' as const },
      styles: { fillStyle: style('1a1a1a'), strokeStyle: style('666666'), shadowColor: style('FF6600') },
    })),
  },
  choice: {
    cols: 4,
    rows: 0.75,
    captureInputEvents: true,
    components: [
      {
        design: { ...whole, id: 'wheel', type: 'ScrollWheelComponent', height: 0.9 },
        runtime: {
          itemClass: 'generic',
          items: ['usa', 'uk', 'fr', 'ussr', 'germany', 'japan', 'china', 'poland'].map((value) => ({
            image: value,
            value,
          })),
          itemSize: 1,
          itemSeparation: 0.03,
          allowDrag: true,
          drawUnderline: true,
        },
        styles: { selectionColor: style('FF6600') },
      },
    ],
  },
  change: {
    cols: 2,
    rows: 0.5,
    components: [
      {
        design: { ...whole, id: 'arrow', type: 'ImageComponent', x: 0.1, width: 0.2 },
        runtime: { scaleMode: 'fit', halign: 'center', valign: 'center' },
      },
      {
        design: { ...whole, id: 'value', type: 'TextComponent', font, x: 0.35, y: 0.2, width: 0.6, height: 0.6 },
        runtime: { valueMode: 'normal', signMode: 'always', valign: 'center' },
      },
    ],
  },
} satisfies CompositeTable

const change = {
  compositeId: 'change',
  images: ['gen_arrow_increase', 'gen_arrow_decrease'],
  colors: ['#ffff89', '#ff8989'],
}

const sample = (compositeId: keyof typeof componentSamples, data = {}) =>
  ({ renderer: 'SimpleComposite', data: { compositeId, ...data } }) as const

export const componentPages = {
  components: page(
    note('Lines and shapes'),
    [[4, 0.25], sample('dots')],
    [[4, 1], sample('shapes')],
    note('Shares and amounts'),
    [[2, 1], sample('shareBar')],
    [[2, 1], sample('uprightBars')],
    [[2, 1], sample('silhouettes')],
    [[1, 1], sample('disc')],
    [[1, 1], sample('disc', { value: 0 })],
    [[2, 2], sample('gauge')],
    [[2, 2], sample('shares')],
    note('Changes and comparisons'),
    [[4, 0.6], sample('deltas')],
    [[4, 1], sample('comparison', { left: 445, right: 380 })],
    [[2, 0.7], sample('comparison', { left: 7.5, right: 7 })],
    [[2, 0.7], sample('comparison', { left: '--', right: 12 })],
    note('A choice'),
    [[4, 0.75], sample('choice')],
  ),

  'meters and counters': page(
    note('Needles, within the scale and beyond it'),
    [[2, 1], { renderer: 'MeterInfographic', data: { value: 1.2, maxValue: 2 } }],
    [[2, 1], { renderer: 'MeterInfographic', data: { value: 3, maxValue: 2 } }],
    note('A counter'),
    [[4, 0.6], { renderer: 'OdometerInfographic', data: { value: 1234567 } }],
    note('Gains, losses and neither'),
    [[2, 0.5], { renderer: 'DeltaValueInfographic', data: { ...change, value: 27 } }],
    [[2, 0.5], { renderer: 'DeltaValueInfographic', data: { ...change, value: -1204 } }],
    [[2, 0.5], { renderer: 'DeltaValueInfographic', data: { ...change, value: '--' } }],
    note('Gauges, as page graphics and on a canvas'),
    [[2, 2], { renderer: 'CircleInfographic', data: { value: 53, svg: true } }],
    [[2, 2], { renderer: 'CircleInfographic', data: { value: 53 } }],
  ),
} satisfies LayoutTable
