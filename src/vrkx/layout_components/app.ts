import type { LayoutTable } from '../../core/tilex/layout_types.ts'

/** The frames of the app, its first screens and the error screens. */
export const layoutdefs = {
  splashScreen: {
    default: {
      layout: { numColumns: 1, layoutList: [[1, '*']] },
      elements: [{ renderer: 'LoadingAnim', data: { styleClass: 'loading' } }],
    },
  },
  genericLoadingScreen: {
    default: {
      layout: { numColumns: 1, layoutList: [[1, '*']] },
      elements: [{ renderer: 'LoadingAnim', data: { styleClass: 'loading' } }],
    },
  },
  EulaScreen: {
    default: {
      layout: { numColumns: 1, layoutList: [[1, '*']] },
      elements: [{ renderer: 'Text', data: { text: 'Steelward', fontEm: 3, styleClass: 'font1 color2' } }],
    },
  },
} satisfies LayoutTable
