/**
 * What an editor of composites needs to know of each component type. The app has no use for it and never loads it: who
 * imports this module finds the lists in the types' descriptors.
 */

import type { DataRecord } from '../../core/data.ts'
import { RAD2DEG } from '../../core/mathtools.ts'
import { type ComponentValues, getComponentDescriptors } from '../infographic_components.ts'
import { getFontList, textComponentSelectScalePoint } from '../infographic_tools.ts'

/** One value of a component, as an editor offers it. */
export interface DescriptorField {
  /** The data key. */
  id: string
  /**
   * "group" holds further fields in `group`, which code that walks a list has to descend into;
   * "range" also serves small choices, where `onLabel` turns the number into a name.
   */
  type: 'select' | 'range' | 'localetext' | 'text' | 'checkbox' | 'group' | 'list'
  /** The choices of a "select". */
  values?: readonly string[] | (() => string[])
  /** What a new component begins with. The app has defaults of its own. */
  initial?: unknown
  /**
   * The limits and the step count in the stored value, before `scale`: a range of 0 to 1 with
   * scale 100 shows as 0 to 100.
   */
  min?: number
  max?: number
  step?: number
  /** How a "range" shows its value: times `scale`, with so many decimals and the unit behind them. */
  scale?: number
  /**
   * Counted after scaling: 0.125 with scale 100 and one digit reads 12.5.
   */
  digits?: number
  unit?: string
  /** Offered only while the other values are like this. */
  condition?: DataRecord
  /** The fields of a "group". */
  group?: readonly DescriptorField[]
  /** From a value to what shows of it, and back from what was typed. */
  onLabel?: (value: number) => unknown
  /**
   * Has to undo `onLabel` and return the stored unit. Labels made by `named` have no such way
   * back.
   */
  onManual?: (text: string) => number
  comment?: string
}

/**
 * Colours are bare names, without type, limits or initial value. All three lists are required,
 * though one may be empty, as `styles` is for ImageComponent.
 */
export interface DesignFields {
  /** What no tile can change. */
  design: readonly DescriptorField[]
  /** What tiles can change. */
  runtime: readonly DescriptorField[]
  /** The names of the colours. */
  styles: readonly string[]
}

/**
 * Merges into the interface of base.ts for the type checker alone; the values arrive when the loop
 * at the end runs. The merge holds even where this module is not imported, so the lists are
 * partial and a reader has to expect undefined.
 */
declare module './base.ts' {
  interface ComponentDescriptor extends Partial<DesignFields> {}
}

/**
 * `id` and `type` are left out because `select` and `range` spread this last, where it replaces
 * what they set. All else may be replaced, `initial` included.
 */
type More = Omit<DescriptorField, 'id' | 'type'>

/**
 * A function given as `values` is stored as it is and not called here. The `!` takes away the
 * undefined that comes with the optional property's type.
 */
const select = (id: string, values: DescriptorField['values'], initial?: unknown, more?: More): DescriptorField => ({
  id,
  type: 'select',
  values: values!,
  initial,
  ...more,
})
/**
 * The limits are stored, not applied, so an `initial` outside them passes unnoticed.
 */
const range = (id: string, min: number, max: number, initial?: number, more?: More): DescriptorField => ({
  id,
  type: 'range',
  min,
  max,
  initial,
  ...more,
})
/**
 * With no condition the spread adds nothing, so the field has no `condition` key at all.
 */
const checkbox = (id: string, initial?: boolean, condition?: DataRecord): DescriptorField => ({
  id,
  type: 'checkbox',
  initial,
  ...(condition && { condition }),
})
const text = (id: string, initial = '', condition?: DataRecord): DescriptorField => ({
  id,
  type: 'text',
  initial,
  ...(condition && { condition }),
})
/**
 * The type has to follow the spread, or the "text" of the helper would win. Each id used here must
 * also stand in the `localeTexts` of the component's descriptor, and the other way round; the test
 * compares both.
 */
const localeText = (id: string, condition?: DataRecord): DescriptorField => ({
  ...text(id, '', condition),
  type: 'localetext',
})
/**
 * A group's id may recur within it: TextComponent has a group `value` that holds a field `value`.
 * Code that looks fields up by id has to tell the two apart by type.
 */
const group = (id: string, fields: readonly DescriptorField[], condition?: DataRecord): DescriptorField => ({
  id,
  type: 'group',
  group: fields,
  ...(condition && { condition }),
})

/**
 * Hands over `getFontList` itself, so the fonts are listed when the function is called and not
 * when this module loads.
 */
const font = (id = 'font') => select(id, getFontList)
const fine = { step: 0.01 }
/**
 * A share shown as whole percent: 0.3 reads 30%, and one step of 0.01 is 1%. Where tenths matter,
 * `digits: 1` is put behind the spread, as for `lineWidth`.
 */
const percent = { ...fine, scale: 100, digits: 0, unit: '%' }
/**
 * The data stay in radians, while an editor shows and takes degrees. A value of 1 reads 57.3, and
 * a typed 90 is stored as about 1.571.
 */
const degrees = {
  onLabel: (radians: number) => Math.round(radians * RAD2DEG * 10) / 10,
  onManual: (text: string) => Number(text) / RAD2DEG,
}
/**
 * For a range that is really a choice: the number is stored and the name at that index shows. The
 * order must follow the component's numbering; for `linecap` that is `lineCaps` in dotrow.ts,
 * where 1 is round.
 */
const named = (names: readonly string[]) => ({ onLabel: (index: number) => names[index] })
const alignments = ['min', 'center', 'max']
/**
 * The part becomes the prefix of four ids: `place('label')` gives label_x, label_y, label_w and
 * label_h, beginning at 0, 0, 1 and 1. ButtonComponent uses it twice, and the prefix keeps the two
 * sets apart.
 */
const place = (part: string) => [
  range(`${part}_x`, 0, 1, 0, fine),
  range(`${part}_y`, 0, 1, 0, fine),
  range(`${part}_w`, 0, 1, 1, fine),
  range(`${part}_h`, 0, 1, 1, fine),
]
/** Of a value that stands beside a bar. */
const barValue = [
  range('value', 0, 1, 0, fine),
  range('valueOffsetX', -1, 1, 0, fine),
  range('valueOffsetY', -1, 1, 0, fine),
]

const isNot = (value: string) => ({ $ne: value })
const fits = { scaleMode: 'fit' }
/**
 * ImageComponent reads `halign` and `valign` in these two modes alone; a stretched picture fills
 * the box and has nothing to align.
 */
const aligned = { $or: [fits, { scaleMode: 'fixed' }] }
/**
 * Covers "normal", "romanize" and "scale", and would cover a mode added later.
 */
const isNumber = { valueMode: isNot('text') }

/**
 * The record type demands an entry for every key of `ComponentValues`, so a new type does not
 * compile without its lists. An `initial` need not equal the component's fallback: `borderPct`
 * begins at 0 here, while deltabar.ts takes 0.02 when the key is absent. Changing one does not
 * change the other.
 */
const fields: Record<keyof ComponentValues, DesignFields> = {
  BargraphImageText: {
    design: [font()],
    runtime: [
      range('barHeightRatio', 0, 1, 0.3, fine),
      localeText('text'),
      ...barValue,
      range('shadowSize', 0, 100, 0),
    ],
    styles: ['barBackground', 'barColor', 'barGlowColor', 'borderStyle', 'textColor', 'valueColor'],
  },

  ButtonComponent: {
    design: [],
    runtime: [
      localeText('label'),
      font(),
      select('labelHalign', alignments, 'center'),
      select('labelValign', alignments, 'center'),
      select('labelFitMode', ['scale', 'truncate'], 'scale'),
      checkbox('labelMultiline', false),
      range('labelMaxLines', 0, 10, 0),
      group('labelPosition', place('label')),
      text('image', 'top_modules_suspension'),
      checkbox('lit', false),
      text('litState', '0'),
      text('enabledImage'),
      checkbox('enabledLit', false),
      text('enabledLitState', '0'),
      group('imagePosition', place('image')),
      range('enabledShadowSize', 0, 0.4, 0, percent),
      checkbox('enabled', false),
      select('disableBehavior', ['disable', 'darken'], 'disable'),
      text('value'),
    ],
    styles: ['textColor', 'enabledColor', 'shadowColor'],
  },

  CheckboxComponent: {
    design: [],
    runtime: [
      checkbox('selected', false),
      select('graphicStyle', ['box', 'circle'], 'box'),
      checkbox('shadow', false),
      range('shadowWidth', 0, 1, 0.1, fine),
      range('gapWidth', 0, 1, 0.2, fine),
      range('lineWidth', 0, 1, 0.1, fine),
      range('margin', 0, 1, 0.05, fine),
      text('group'),
    ],
    styles: ['outerColor', 'innerColor', 'shadowColor'],
  },

  CircleValueComponent: {
    design: [font(), font('labelfont')],
    runtime: [
      range('value', 0, 1, 0.5, fine),
      range('maxvalue', 0, 1, 1),
      range('segments', 1, 32, 16),
      localeText('label'),
      localeText('units'),
      range('startAngleRadians', 0, 2 * Math.PI, Math.PI, { step: Math.PI / 180, ...degrees }),
      range('endOffsetAngleRadians', 0, 2 * Math.PI, 0, { step: Math.PI / 180, ...degrees }),
    ],
    styles: ['emptyColor', 'circleColor', 'segmentColor', 'valueColor', 'labelColor'],
  },

  ComparisonBarsComponent: {
    design: [font()],
    runtime: [
      localeText('units'),
      range('left', 0, 1000, 0, { step: 1 }),
      range('right', 0, 1000, 0, { step: 1 }),
      checkbox('biggerIsBetter', true),
    ],
    styles: [
      'loserColor',
      'loserTextColor',
      'leftWinnerColor',
      'leftWinnerTextColor',
      'leftWinnerGlow',
      'rightWinnerColor',
      'rightWinnerTextColor',
      'rightWinnerGlow',
      'circleColor',
      'textColor',
    ],
  },

  DeltaBarComponent: {
    design: [
      range('borderPct', 0, 1, 0, { ...percent, comment: '(Pct of height)/2' }),
      range('deltaThickness', 0, 1, 0, percent),
    ],
    runtime: [
      range('start', 0, 1, 0.25, { step: 0.1 }),
      range('end', 0, 1, 0.5, { step: 0.1 }),
      range('maxValue', 0.1, 4500, 1, { step: 0.1 }),
      range('rowType', 0, 1, undefined, named(['dot', 'solid'])),
    ],
    styles: ['backgroundColor', 'barColor', 'gainDeltaColor', 'loseDeltaColor'],
  },

  DotRowComponent: {
    design: [
      range('rowType', 0, 2, undefined, named(['dot', 'dash', 'solid'])),
      range('radius', 0.01, 0.5, 0.4, percent),
      range('separation', 0, 10, 0.2, { ...percent, condition: { $or: [{ rowType: 0 }, { rowType: 1 }] } }),
      range('length', 0.01, 10, 0.4, { ...percent, condition: { rowType: 1 } }),
      range('linecap', 0, 2, undefined, {
        ...named(['butt', 'round', 'square']),
        condition: { $or: [{ rowType: 1 }, { rowType: 2 }] },
      }),
    ],
    runtime: [],
    styles: ['style'],
  },

  ImageComponent: {
    design: [],
    runtime: [
      text('image', 'top_modules_suspension'),
      checkbox('pctAlpha', false),
      range('alpha', 0, 1, 1, fine),
      checkbox('hasLit', false),
      { ...range('litState', 0, 10), initial: '1', condition: { hasLit: true } },
      select('scaleMode', ['fit', 'stretch', 'fixed'], 'fit'),
      select('halign', alignments, 'center', { condition: aligned }),
      select('valign', alignments, 'center', { condition: aligned }),
    ],
    styles: [],
  },

  ObjectFillComponent: {
    design: [range('shadowSize', 0, 20, 20, { step: 1 })],
    runtime: [
      range('value', 0, 10, 0, { step: 0.1 }),
      range('direction', 0, 2 * Math.PI, 0, {
        ...fine,
        ...degrees,
        // Follows the spread and so replaces the label in tenths with whole degrees; `onManual`
        // still comes from `degrees`. A step of 0.01 is about 0.57 degrees, so neighbouring steps
        // can read the same: 0.01 and 0.02 both show 1.
        onLabel: (radians) => Math.round(radians * RAD2DEG),
      }),
      text('maskImage', 'gen_infographic_tank'),
    ],
    styles: ['backgroundColor', 'fillColor', 'shadowColor'],
  },

  ScrollWheelComponent: {
    design: [select('orientation', ['vertical', 'horizontal'], ['vertical'])],
    runtime: [
      range('itemSize', 0, 10, 0.1, { unit: '%', scale: 100, step: 0.001, digits: 1 }),
      range('itemSeparation', 0, 1, 0.05, { unit: '%', scale: 100, step: 0.001, digits: 1 }),
      { id: 'items', type: 'list', initial: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] },
      select('itemClass', ['type', 'tier', 'nation', 'tank', 'tabtext', 'package', 'module', 'generic'], 'tier'),
      font(),
      checkbox('drawSelectionBars', true),
      checkbox('drawUnderline', false, { orientation: 'horizontal' }),
      range('maxItemScroll', 0, 10, 0),
      range('minScrollTime', 1, 1000, 600),
      range('maxScrollTime', 1, 3000, 1500),
      checkbox('allowDrag', true),
      checkbox('dontWrap', false),
      select('sizingBehavior', ['fixed', 'variable'], 'fixed'),
    ],
    styles: ['selectionColor', 'defaultColor'],
  },

  ShapeComponent: {
    design: [],
    runtime: [
      select('shape', ['box', 'circle'], 'box'),
      select('scaleMode', ['fit', 'stretch'], 'fit'),
      select('halign', alignments, 'center', { condition: fits }),
      select('valign', alignments, 'center', { condition: fits }),
      checkbox('pctAlpha', false),
      range('alpha', 0, 1, 1, { ...percent, condition: { pctAlpha: { $ne: true } } }),
      checkbox('border'),
      group(
        'borderEdges',
        ['borderTop', 'borderBottom', 'borderLeft', 'borderRight'].map((edge) => checkbox(edge, true)),
        { shape: 'box', border: true },
      ),
      range('shadowScale', 0, 1, undefined, percent),
      range('shadowOffsetX', -0.5, 0.5, 0, percent),
      range('shadowOffsetY', -0.5, 0.5, 0, percent),
      range('lineWidth', 0, 1, 0, { ...percent, digits: 1 }),
    ],
    styles: ['fillStyle', 'strokeStyle', 'shadowColor'],
  },

  StaticCircleImageTextComponent: {
    design: [
      font('valueFont'),
      font('textFont'),
      range('radius', 0, 0.5, 0.4, { ...percent, comment: 'Circle Radius as % of height' }),
      checkbox('useValue'),
    ],
    runtime: [localeText('text'), range('value', 0, 10_000_000, 1000)],
    styles: [],
  },

  TextComponent: {
    design: [font(), select('halign', alignments, 'min'), select('valign', alignments, 'min')],
    runtime: [
      checkbox('expandingheight', false),
      select('fitMode', ['scale', 'truncate'], 'scale'),
      checkbox('multiline', false),
      range('maxLines', 0, 10, undefined, { condition: { multiline: true } }),
      localeText('text', { valueMode: 'text' }),
      select('badDataHandling', ['ignore', 'replace'], 'replace'),
      text('badDataReplace', '--', { badDataHandling: 'replace' }),
      select('spaceFillStyle', ['none', 'left', 'right', 'both'], 'none'),
      text('spaceFillString', '', { spaceFillStyle: isNot('none') }),
      select('valueMode', ['text', 'normal', 'romanize', 'scale'], 'text'),
      select('signMode', ['normal', 'never', 'always'], 'normal'),
      group(
        'value',
        [
          text('value', '', isNumber),
          checkbox('pctScaleValue', false, { $or: [{ valueMode: 'scale' }, { valueMode: 'normal' }] }),
          localeText('units', isNumber),
          range('beginScalePoint', 0, 7, 1, {
            onLabel: textComponentSelectScalePoint,
            condition: { valueMode: 'scale' },
          }),
          checkbox('multiplyBy100', false, isNumber),
        ],
        isNumber,
      ),
      group(
        'rounding',
        [
          select('roundingMode', ['none', 'truncate', 'round'], 'none', { condition: { valueMode: isNot('scale') } }),
          range('digits', 0, 10, 2, { condition: isNumber }),
        ],
        isNumber,
      ),
      range('shadowScale', 0, 0.4, undefined, percent),
      checkbox('lit', false),
    ],
    styles: ['TextColor', 'shadowColor', 'litTextColor'],
  },

  VerticalBarValue: {
    design: [font()],
    runtime: [
      range('barWidthRatio', 0, 1, 0.3, fine),
      ...barValue,
      checkbox('rotateValue', false),
      range('shadowSize', 0, 100, 0),
    ],
    styles: ['barBackground', 'barColor', 'barGlowColor', 'borderStyle', 'valueColor'],
  },

  WeightedCircleComponent: {
    design: [font()],
    runtime: [
      { id: 'values', type: 'list', initial: [0.05, 0.1, 0.2, 0.3, 0.35] },
      range('outerCircleThickness', 0.01, 0.3, 0.3, fine),
      range('segmentPadding', 0, 3, 3, fine),
      checkbox('showInnerCircle', true),
      checkbox('showPercentageText', true),
    ],
    styles: ['innerCircleColor', ...Array.from({ length: 10 }, (_, arc) => [`color${arc}`, `text${arc}`]).flat()],
  },
}

// Runs once, when the module is first imported. It writes into the component objects that
// `getComponentDescriptors` returns, so it relies on later callers being given the same objects.
for (const [name, ownFields] of Object.entries(fields)) {
  // A name with no component behind it is skipped. The others get a new descriptor made of the old
  // one and the lists; writing into a shared one would leave all its types with the lists of
  // whichever came last.
  const component = getComponentDescriptors()[name]
  // Types without a descriptor of their own share one.
  if (component) Object.assign(component, { descriptor: { ...component.descriptor, ...ownFields } })
}
