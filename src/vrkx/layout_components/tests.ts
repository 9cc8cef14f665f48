import type { LayoutTable } from '../../core/tilex/layout_types.ts'

/** What the options screens show of the developers' test screens: room for their buttons, of which there are none. */
export const layoutdefs = {
  testButtonList_Test: {
    default: {
      layout: {
        numColumns: 3,
        layoutList: [
          [3, 0.1],
          [3, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: ['pageSpacer'],
    },
  },
} satisfies LayoutTable
