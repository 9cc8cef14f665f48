/*
 * Describes small sample composites and lays them out on two gallery pages. An entry of
 * componentSamples holds component types, places and fixed values; a tile made by sample() names
 * that entry by its key and may add data of its own. The second page names its renderers directly,
 * and its DeltaValueInfographic tiles reach the change composite through changeValue. In both
 * cases page() splits the pairs of size and element into a layout.
 */
import { framed, picture } from '../../../src/compositelayouts/parts.ts'
import { style } from '../../../src/compositelayouts/vrkx/palette.ts'
import type { CompositeTable } from '../../../src/compositelayouts/written_composite.ts'
import type { LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { note, page } from './page.ts'

/**
 * Left, top, width and height as shares of the composite, so this one fills it. The third number
 * is a width, not a right edge: the rotated bar at [0.5, 0, 0.4, 0.8] ends at 0.9. With as const
 * it stays a tuple of four instead of becoming number[].
 */
const at = [0, 0, 1, 1] as const
const font = 'fontbold'

/**
 * Spread into the dots, dashes and solid samples, which add their own place, rowType and radius.
 * Without as const the type would widen to string, because it is written apart from the table that
 * checks it.
 */
const line = { type: 'DotRowComponent', styles: { style: style('greyGradient') } } as const

/**
 * Spread into the three bars of the deltas sample, which add a place, a start and an end. A gain
 * has its end above its start (0.25 to 0.5), a loss below it (0.9 to 0.6). The composite under the
 * key change does not use this constant.
 */
const change = {
  type: 'DeltaBarComponent',
  borderPct: 0.3,
  styles: {
    backgroundColor: style('1E1E1E'),
    barColor: style('cG_DeltaBar'),
    gainDeltaColor: style('FFD657'),
    loseDeltaColor: style('990000'),
  },
} as const

/**
 * Leaves out the kind of shape, so each use has to add shape: 'box' or 'circle' after the spread.
 * The framed sample between those two gets its settings from framed() instead, so a change here
 * does not reach it.
 */
const shape = {
  type: 'ShapeComponent',
  border: true,
  scaleMode: 'stretch',
  styles: { fillStyle: style('1a1a1a'), strokeStyle: style('666666'), shadowColor: style('FF6600') },
} as const

/**
 * Runtime settings for the number in the change composite, which the second page feeds with 27,
 * -1204 and '--'.
 */
const signed = { valueMode: 'normal', signMode: 'always' } as const

/**
 * Each name serves twice in the choice wheel, as the image and as the value of its item, so an
 * entry has to be a picture name too.
 */
const countries = ['usa', 'uk', 'fr', 'ussr', 'germany', 'japan', 'china', 'poland']

/** Each type of component on its own. */
export const componentSamples = {
  dots: {
    cols: 4,
    rows: 0.25,
    components: {
      dots: { ...line, at: [0, 0, 1, 0.3], rowType: 0, radius: 0.4 },
      dashes: { ...line, at: [0, 0.33, 1, 0.3], rowType: 1, radius: 0.1 },
      solid: { ...line, at: [0, 0.67, 1, 0.1], rowType: 2, radius: 0.1 },
    },
  },
  silhouettes: {
    cols: 2,
    rows: 1,
    components: {
      fill: {
        type: 'ObjectFillComponent',
        at,
        runtime: { value: 3.5, maskImage: 'gen_infographic_tank' },
        styles: { fillColor: style('FF6600') },
      },
    },
  },
  shareBar: {
    cols: 2,
    rows: 0.75,
    components: {
      bar: { type: 'BargraphImageText', at, font, runtime: { value: 0.62, text: 'Victories', barHeightRatio: 0.3 } },
    },
  },
  uprightBars: {
    cols: 2,
    rows: 1,
    components: {
      bar: {
        type: 'VerticalBarValue',
        at: [0.1, 0, 0.4, 0.8],
        font,
        runtime: { value: 0.25, barWidthRatio: 0.25, valueOffsetY: 1.03 },
        styles: { valueColor: style('999999') },
      },
      rotated: {
        type: 'VerticalBarValue',
        at: [0.5, 0, 0.4, 0.8],
        font,
        runtime: { value: 0.75, barWidthRatio: 0.25, rotateValue: true, valueOffsetY: 0.05 },
        styles: { valueColor: style('FFFFFF') },
      },
    },
  },
  disc: {
    cols: 1,
    rows: 1,
    components: {
      disc: {
        type: 'StaticCircleImageTextComponent',
        at,
        valueFont: font,
        textFont: font,
        runtime: { value: 1234, text: 'Battles' },
      },
    },
  },
  deltas: {
    cols: 4,
    rows: 0.6,
    components: {
      gain: { ...change, at: [0, 0, 1, 0.25], start: 0.25, end: 0.5 },
      loss: { ...change, at: [0, 0.35, 1, 0.25], start: 0.9, end: 0.6 },
      strip: { ...change, at: [0, 0.7, 1, 0.25], start: 0.6, end: 1, rowType: 1 },
    },
  },
  gauge: {
    cols: 2,
    rows: 2,
    components: {
      ring: {
        type: 'CircleValueComponent',
        at,
        font,
        labelfont: font,
        runtime: {
          value: 0.53,
          segments: 12,
          units: '??%',
          label: 'Victories',
          startAngleRadians: 2.426,
          endOffsetAngleRadians: 1.728,
        },
      },
    },
  },
  comparison: {
    cols: 4,
    rows: 1,
    components: {
      bars: {
        type: 'ComparisonBarsComponent',
        at,
        font,
        runtime: { biggerIsBetter: true, units: ' ::measurement_m' },
        styles: { loserColor: style('TankCompareLoser'), leftWinnerColor: style('FF6600') },
      },
    },
  },
  shares: {
    cols: 2,
    rows: 2,
    components: {
      ring: {
        type: 'WeightedCircleComponent',
        at,
        font,
        runtime: { values: [0.05, 0.1, 0.2, 0.3, 0.35], showInnerCircle: true, showPercentageText: true },
      },
    },
  },
  shapes: {
    cols: 4,
    rows: 1,
    components: {
      underlined: { ...shape, at: [0.05, 0.2, 0.23, 0.6], shape: 'box', borderBottom: true },
      framed: { ...framed(style('1a1a1a'), style('666666')), at: [0.38, 0.2, 0.23, 0.6], lineWidth: 0.03 },
      disc: { ...shape, at: [0.72, 0.2, 0.23, 0.6], shape: 'circle', lineWidth: 0.1, shadowScale: 0.2 },
    },
  },
  choice: {
    cols: 4,
    rows: 0.75,
    captureInputEvents: true,
    components: {
      wheel: {
        type: 'ScrollWheelComponent',
        at: [0, 0, 1, 0.9],
        runtime: {
          itemClass: 'generic',
          items: countries.map((value) => ({ image: value, value })),
          itemSize: 1,
          itemSeparation: 0.03,
          allowDrag: true,
          drawUnderline: true,
        },
        styles: { selectionColor: style('FF6600') },
      },
    },
  },
  change: {
    cols: 2,
    rows: 0.5,
    components: {
      arrow: { ...picture(), at: [0.1, 0, 0.2, 1] },
      value: { type: 'TextComponent', at: [0.35, 0.2, 0.6, 0.6], font, valign: 'center', runtime: signed },
    },
  },
} satisfies CompositeTable

/**
 * Spread in front of the value in three tiles. The two arrays run in parallel: the arrow and
 * colour for an increase come first, those for a decrease second. The compositeId is a plain
 * string here, so it has to be changed by hand together with the key in componentSamples.
 */
const changeValue = {
  compositeId: 'change',
  images: ['gen_arrow_increase', 'gen_arrow_decrease'],
  colors: ['#ffff89', '#ff8989'],
}

/**
 * Accepts only keys of componentSamples, which satisfies keeps exact, so a misspelt name fails to
 * compile. The extra data lands beside the id: sample('disc', { value: 0 }) gives { compositeId:
 * 'disc', value: 0 }. It is spread last, so a compositeId within it would win.
 */
const sample = (compositeId: keyof typeof componentSamples, data = {}) =>
  ({ renderer: 'SimpleComposite', data: { compositeId, ...data } }) as const

/**
 * The widths of neighbouring tiles add up to the four columns of page(), for example 2 + 1 + 1 for
 * the silhouettes and the two discs. The comparison design of 4 by 1 also stands in tiles of 2 by
 * 0.7, a narrower shape than its own. Several tiles hold edge cases: a disc at 0, '--' in place of
 * a number, and a meter at 3 whose maximum is 2.
 */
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
    [[2, 0.5], { renderer: 'DeltaValueInfographic', data: { ...changeValue, value: 27 } }],
    [[2, 0.5], { renderer: 'DeltaValueInfographic', data: { ...changeValue, value: -1204 } }],
    [[2, 0.5], { renderer: 'DeltaValueInfographic', data: { ...changeValue, value: '--' } }],
    note('Gauges, as page graphics and on a canvas'),
    [[2, 2], { renderer: 'CircleInfographic', data: { value: 53, svg: true } }],
    [[2, 2], { renderer: 'CircleInfographic', data: { value: 53 } }],
  ),
} satisfies LayoutTable
