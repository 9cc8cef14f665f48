import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'

const centered = { halign: 'center', valueMode: 'text' } as const

const title = { type: 'TextComponent', font: 'roboto-medium', valign: 'center', ...centered } as const

const topBarPlate = {
  design: { id: 'plate', type: 'ShapeComponent', x: 0, y: 0, width: 1, height: 1 },
  runtime: { ...box, borderTop: false, borderLeft: false, borderRight: false },
  styles: { fillStyle: style('#13313C'), strokeStyle: style('#19A5A5') },
} as const

/** As high as the bar, which is more than its picture: so a finger hits it. */
const topBarButton = { type: 'ButtonComponent', y: 0, height: 1 } as const
const pictureOnly = { enabled: true, image_x: 0.3, image_y: 0.3, image_w: 0.4, image_h: 0.4 } as const

const topBar = {
  cols: 4,
  rows: 0.56,
  components: [
    topBarPlate,
    {
      design: { id: 'backButton', ...topBarButton, x: 0, width: 0.15 },
      runtime: { ...pictureOnly, enabledImage: 'icon_hamburger' },
    },
    {
      design: { id: 'header', ...title, x: 0.17, y: 0.33, width: 0.66, height: 0.4 },
      runtime: { text: '${context.TopTitle}' },
      styles: { TextColor: style('#FFFFFF') },
    },
    {
      design: { id: 'refreshButton', ...topBarButton, x: 0.85, width: 0.15 },
      runtime: { ...pictureOnly, enabledImage: 'gen_reseticon' },
    },
  ],
} as const

/** What frames every screen, and the screens that say what has gone wrong. */
export const frame: CompositeTable = {
  appTopBar: topBar,
  guest_appTopBar: topBar,

  appTopBar_Tablet: {
    cols: 4,
    rows: 0.3,
    components: [
      topBarPlate,
      {
        design: { id: 'backButton', ...topBarButton, x: 0, width: 0.09 },
        runtime: { ...pictureOnly, enabledImage: 'icon_hamburger' },
      },
      {
        design: { id: 'header', ...title, x: 0.1, y: 0.33, width: 0.8, height: 0.4 },
        runtime: { text: '${context.TopTitle}' },
        styles: { TextColor: style('#FFFFFF') },
      },
      {
        design: { id: 'refreshButton', ...topBarButton, x: 0.91, width: 0.09 },
        runtime: { ...pictureOnly, enabledImage: 'gen_reseticon' },
      },
    ],
  },

  /** One of the drawer's large buttons. */
  drawMainButton: {
    cols: 1,
    rows: 0.85,
    components: [
      {
        design: { id: 'image', type: 'ImageComponent', x: 0.3, y: 0.16, width: 0.4, height: 0.42 },
        runtime: image,
      },
      {
        design: { id: 'label', ...title, x: 0.05, y: 0.7, width: 0.9, height: 0.15 },
        styles: { TextColor: style('#FFFFFF') },
      },
    ],
  },

  /** One of the drawer's rows. */
  drawerListButton: {
    cols: 4,
    rows: 0.6,
    components: [
      {
        design: { id: 'image', type: 'ImageComponent', x: 0.05, y: 0.26, width: 0.09, height: 0.48 },
        runtime: image,
      },
      {
        design: { id: 'label', ...title, halign: 'min', x: 0.2, y: 0.36, width: 0.75, height: 0.32 },
        styles: { TextColor: style('#CCE5E2') },
      },
    ],
  },

  /** The tile itself is the button. */
  genericButton: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0.12, y: 0.04, width: 0.76, height: 0.88 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('#19A5A5') },
      },
      {
        design: { id: 'button', ...title, x: 0.16, y: 0.3, width: 0.68, height: 0.42 },
        styles: { TextColor: style('#FFFFFF') },
      },
    ],
  },

  errorMessage: {
    cols: 4,
    rows: 2,
    components: [
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0, y: 0, width: 1, height: 1 },
        runtime: box,
        styles: { fillStyle: style('#0D3F51'), strokeStyle: style('#19A5A5') },
      },
      {
        design: {
          id: 'error',
          type: 'TextComponent',
          x: 0.05,
          y: 0.14,
          width: 0.9,
          height: 0.16,
          font: 'roboto-bold',
          valign: 'center',
          ...centered,
        },
        styles: { TextColor: style('#FBB041') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.1, y: 0.36, width: 0.8, height: 0.03 },
        runtime: { rowType: 2, radius: 0.15 },
        styles: { style: style('#19A5A5') },
      },
      {
        design: {
          id: 'description',
          type: 'TextComponent',
          x: 0.07,
          y: 0.46,
          width: 0.86,
          height: 0.095,
          font: 'roboto-regular',
          valign: 'min',
          ...centered,
        },
        runtime: { multiline: true, maxLines: 4 },
        styles: { TextColor: style('#FFFFFF') },
      },
    ],
  },
}
