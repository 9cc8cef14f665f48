import type { LayoutTable } from '../../core/tilex/layout_types.ts'
import { seaBackground } from './app.ts'
import { always, menuButton } from './title.ts'

/** The app without an account. */
export const layoutdefs = {
  guestApp: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        layoutList: [
          [1, '#'],
          [1, '*'],
        ],
      },
      childStyleClass: 'appcontainer',
      elements: [
        {
          elementDef: 'guestPageTopbar',
          data: { listenForContextChange: true, components: { header: { text: '${context.TopTitle}' } } },
        },
        { id: 'maincontent', content: 'guestHomeScreen', touchHandler: 'Scroll', allowscroll: true },
      ],
    },
  },

  guestHomeScreen: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        layoutList: [
          [1, 0],
          [1, '#'],
        ],
      },
      background: { ...seaBackground, color: '#094c5f' },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        { renderer: 'Text', dataResolver: [menuButton, always('TopTitle', '::label_home')] },
        { content: 'homeNews_Sub' },
      ],
    },
  },
} satisfies LayoutTable
