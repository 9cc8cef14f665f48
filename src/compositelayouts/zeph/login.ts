import { framed, picture } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { buttonPlate } from './plate.ts'
import { title } from './texts.ts'

const logo = picture('zeph_logo')

/** A button in a row a fifth as high as wide. Without its plate only the frame is left. */
const loginButton = {
  cols: 5,
  rows: 1,
  components: {
    frame: { ...framed(style('#13313C'), style('#19A5A5')), at: [0.12, 0.1, 0.76, 0.7] },
    plate: { ...buttonPlate, at: [0.12, 0.1, 0.76, 0.7] },
    // Its colour is the tile's to change.
    label: {
      ...title,
      styles: undefined,
      at: [0.16, 0.36, 0.68, 0.22],
      runtime: { text: '::lg_button_label_log_in', color: '#001E28' },
    },
  },
} as const

/** The screens before the app itself. */
export const login = {
  loginTitle: {
    cols: 4,
    rows: 2.3,
    components: { logo: { ...logo, at: [0.2, 0.07, 0.6, 0.6] } },
  },
  loginTitle_Tablet: {
    cols: 6,
    rows: 2,
    components: { logo: { ...logo, at: [0.25, 0.07, 0.5, 0.5] } },
  },
  loginButton1: loginButton,
  loginButton2: {
    ...loginButton,
    components: {
      frame: loginButton.components.frame,
      label: { ...title, at: loginButton.components.label.at, runtime: { text: '::header_guest' } },
    },
  },
} satisfies CompositeTable
