/*
 * Rows and buttons for options, settings and languages, the rows and menu buttons in a phone and a
 * tablet form. Tiles address the components by key, and the keys are case-sensitive: the arrow is
 * `dropArrow` in the menu button but `droparrow` in the option buttons. In `shipImage_Button` the
 * text of `size` reads its number by a path through the component `button`, so that key and the
 * path have to change together.
 */
import { framed, picture, solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { plate } from './plate.ts'
import { leftCaption, leftTitle, pale } from './texts.ts'

/**
 * Set at the foot of a row, as 0.96 + 0.04 = 1, and begun where the row's text begins, at 0.2 on
 * the phone and 0.13 on the tablet, so that it leaves the icon's column free.
 */
const rowLine = solidLine(style('#115159'), 0.3)
/**
 * A mere picture at half opacity, not a button, unlike `dropArrow`, which uses the same image for
 * one of its two states.
 */
const arrow = picture('icon_arrow_right_02', { alpha: 0.5 })

/** Opens and closes something: the picture says which comes next. */
const dropArrow = {
  type: 'ButtonComponent',
  runtime: { image: 'icon_arrow_right_02', enabledImage: 'icon_arrow_down_02' },
} as const

/** The two colours of a button's words: while it is off, and while it is on. */
const colors = { textColor: style('#CCE5E2'), enabledColor: style('#FBB041') } as const

/**
 * The picture takes the upper 0.6 of the button, centred by 0.3 + 0.4 + 0.3, and the label runs
 * from 0.75 to 0.97, so the two don't meet. In both option buttons the whole is 0.7 high from 0.1
 * down, which ends the label at 0.1 + 0.97 × 0.7 = 0.779, above the drop arrow at 0.84. These
 * measures stand outside `runtime` and so hold whatever the tile says; picture and label aren't
 * named here.
 */
const toggleIcon = {
  type: 'ButtonComponent',
  font: 'roboto-medium',
  image_x: 0.3,
  image_y: 0,
  image_w: 0.4,
  image_h: 0.6,
  label_y: 0.75,
  label_h: 0.22,
  styles: colors,
} as const

/** Options, settings and languages. */
export const options = {
  /** A row of the options. */
  batman1: {
    cols: 4,
    rows: 0.6,
    components: {
      plate,
      icon: { ...picture(), at: [0.045, 0.2, 0.1, 0.6] },
      text: { ...leftTitle, at: [0.2, 0.35, 0.68, 0.32], styles: pale },
      arrow: { ...arrow, at: [0.9, 0.35, 0.06, 0.3] },
      line: { ...rowLine, at: [0.2, 0.96, 0.8, 0.04] },
    },
  },
  option_list_tablet: {
    cols: 4,
    rows: 0.36,
    components: {
      plate,
      icon: { ...picture(), at: [0.03, 0.2, 0.07, 0.6] },
      text: { ...leftTitle, at: [0.13, 0.35, 0.75, 0.32], styles: pale },
      arrow: { ...arrow, at: [0.93, 0.35, 0.04, 0.3] },
      line: { ...rowLine, at: [0.13, 0.96, 0.87, 0.04] },
    },
  },

  optionMenuButton: {
    cols: 4,
    rows: 0.6,
    components: { plate, label: { ...leftTitle, at: [0.05, 0.35, 0.9, 0.32] } },
  },
  optionMenuButton_Tablet: {
    cols: 4,
    rows: 0.36,
    components: {
      plate,
      label: { ...leftTitle, at: [0.05, 0.35, 0.8, 0.32] },
      dropArrow: { ...dropArrow, at: [0.9, 0.3, 0.06, 0.4] },
    },
  },

  optionButton: {
    cols: 2,
    rows: 1.2,
    components: {
      plate,
      icon: { ...toggleIcon, at: [0.05, 0.1, 0.9, 0.7] },
      droparrow: { ...dropArrow, at: [0.45, 0.84, 0.1, 0.12] },
    },
  },
  optionButton_Tablet: {
    cols: 2,
    rows: 0.7,
    components: {
      plate,
      icon: { ...toggleIcon, at: [0.05, 0.1, 0.9, 0.7] },
      droparrow: { ...dropArrow, at: [0.46, 0.84, 0.08, 0.12] },
    },
  },

  /** A quality of the ships' pictures, and what all of them would take to load. */
  shipImage_Button: {
    cols: 4,
    rows: 1.5,
    components: {
      plate: { ...plate, at: [0.04, 0, 0.92, 1] },
      LitBG: { ...framed(style('#115159'), style('#FBB041')), at: [0.04, 0, 0.92, 1] },
      Image: { ...picture(), at: [0.07, 0.1, 0.42, 0.8] },
      button: {
        type: 'ButtonComponent',
        at: [0.53, 0.3, 0.4, 0.13],
        font: 'roboto-medium',
        labelHalign: 'min',
        label: '${labeltext}',
        styles: colors,
      },
      size: {
        ...leftCaption,
        at: [0.53, 0.55, 0.4, 0.12],
        runtime: { text: '${data.components.button.size} ::measurement_mb' },
      },
    },
  },

  /** Over a list of languages. */
  language_title: {
    cols: 4,
    rows: 0.56,
    components: {
      label: { ...leftTitle, at: [0.04, 0.34, 0.78, 0.32] },
      image: {
        type: 'ButtonComponent',
        at: [0.85, 0, 0.15, 1],
        image_x: 0.25,
        image_y: 0.25,
        image_w: 0.5,
        image_h: 0.5,
        image: 'icon_info',
      },
      line: { ...solidLine(style('#19A5A5'), 0.3), at: [0, 0.95, 1, 0.05] },
    },
  },
} satisfies CompositeTable
