/*
 * Holds the bars at the top of a screen, the drawer's buttons, a generic button and the error
 * message. The parts at the head carry look and behaviour but mostly no place, so phone and tablet
 * bars can set them at their own shares. In each composite the plate comes first, since later
 * components are drawn over earlier ones. Colours come from the palette through `style`, and texts
 * from the shared parts, with `styles` or `runtime` replaced where a component differs.
 */
import { box, fourLines, framed, picture, solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { buttonPlate } from './plate.ts'
import { brass, buttonTitle, caption, leftTitle, pale, title, white } from './texts.ts'

/**
 * The three borders are switched off after `box` is spread, so these values win over its own; the
 * lower border stays as `box` has it. The place is included because the plate fills the phone bar
 * and the tablet bar alike.
 */
const topBarPlate = {
  type: 'ShapeComponent',
  at: [0, 0, 1, 1],
  runtime: { ...box, borderTop: false, borderLeft: false, borderRight: false },
  styles: { fillStyle: style('#13313C'), strokeStyle: style('#19A5A5') },
} as const

/** As high as the bar, which is more than its picture: so a finger hits it. */
const topBarButton = (enabledImage: string) =>
  ({
    type: 'ButtonComponent',
    runtime: { enabled: true, image_x: 0.3, image_y: 0.3, image_w: 0.4, image_h: 0.4, enabledImage },
  }) as const

/**
 * The quotes are plain ones, so JavaScript leaves `${context.TopTitle}` in the string as it
 * stands. Turning them into backticks would look for a variable `context` here instead.
 */
const topBarTitle = { ...title, runtime: { text: '${context.TopTitle}' } } as const

/**
 * Listed below under two names, from which `compositeFile` makes two entries, each with its own
 * id; a change here reaches both. The buttons take 0.15 at either side, and the header runs from
 * 0.17 to 0.83, so 0.02 stays free next to each. A button is thereby 0.15 × 4 = 0.6 wide and 0.56
 * high, nearly square.
 */
const topBar = {
  cols: 4,
  rows: 0.56,
  components: {
    plate: topBarPlate,
    backButton: { ...topBarButton('icon_hamburger'), at: [0, 0, 0.15, 1] },
    header: { ...topBarTitle, at: [0.17, 0.33, 0.66, 0.4] },
    refreshButton: { ...topBarButton('gen_reseticon'), at: [0.85, 0, 0.15, 1] },
  },
} as const

/** What frames every screen, and the screens that say what has gone wrong. */
export const frame = {
  appTopBar: topBar,
  guest_appTopBar: topBar,

  appTopBar_Tablet: {
    cols: 4,
    rows: 0.3,
    components: {
      plate: topBarPlate,
      backButton: { ...topBarButton('icon_hamburger'), at: [0, 0, 0.09, 1] },
      header: { ...topBarTitle, at: [0.1, 0.33, 0.8, 0.4] },
      refreshButton: { ...topBarButton('gen_reseticon'), at: [0.91, 0, 0.09, 1] },
    },
  },

  /** One of the drawer's large buttons. */
  drawMainButton: {
    cols: 1,
    rows: 0.85,
    components: {
      image: { ...picture(), at: [0.3, 0.16, 0.4, 0.42] },
      label: { ...title, at: [0.05, 0.7, 0.9, 0.15] },
    },
  },

  /** One of the drawer's rows. */
  drawerListButton: {
    cols: 4,
    rows: 0.6,
    components: {
      image: { ...picture(), at: [0.045, 0.21, 0.1, 0.58] },
      label: { ...leftTitle, at: [0.2, 0.36, 0.75, 0.32], styles: pale },
      line: { ...solidLine(style('#115159'), 0.3), at: [0.2, 0.96, 0.8, 0.04] },
    },
  },

  /** The tile itself is the button. */
  genericButton: {
    cols: 4,
    rows: 0.35,
    components: {
      plate: { ...buttonPlate, at: [0.04, 0, 0.92, 1] },
      button: { ...buttonTitle, at: [0.08, 0.27, 0.84, 0.46] },
    },
  },

  errorMessage: {
    cols: 4,
    rows: 2,
    components: {
      plate: { ...framed(style('#0D3F51'), style('#19A5A5')), at: [0.04, 0, 0.92, 0.94] },
      error: { ...title, at: [0.08, 0.12, 0.84, 0.15], font: 'roboto-bold', styles: brass },
      line: { ...solidLine(style('#19A5A5'), 0.15), at: [0.12, 0.33, 0.76, 0.03] },
      description: { ...caption, at: [0.09, 0.43, 0.82, 0.095], valign: 'min', runtime: fourLines, styles: white },
    },
  },
} satisfies CompositeTable
