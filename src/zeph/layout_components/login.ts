import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { fleetBackground, seaBackground } from './app.ts'
import { screenTitle } from './title.ts'

const heading = (text: string) => ({
  renderer: 'HtmlTemplate',
  data: { html: `<div class="font2 color3 center">{{locstr.${text}}}</div>` },
})

/** Shows what is chosen, and leads to the choice. */
const choice = {
  renderer: 'LoginLanguageButton',
  touchHandler: 'LoginLanguageButton',
  data: { textOnly: true, styleClass: 'font5', fontEm: 1.5, buttonClass: 'loginLanguage', buttonId: 'loginLanguage' },
} satisfies LayoutElement

const regionChoice = { ...choice, data: { ...choice.data, layout: 'realmSelectionScreen', isRealm: true } }
const languageChoice = {
  ...choice,
  data: { ...choice.data, layout: 'login_screen_lagnuage_selection', isRealm: false },
}

const loginButton = {
  renderer: 'SimpleComposite',
  touchHandler: 'ProviderLoginButton',
  data: { compositeId: 'loginButton1' },
} satisfies LayoutElement

/** Quieter than the login: it has only the frame. */
const guestButton = {
  renderer: 'SimpleComposite',
  touchHandler: 'LoginGuestButton',
  data: {
    compositeId: 'loginButton1',
    components: { label: { text: '::header_enter_without_login', color: '#FFFFFF' }, plate: { visible: false } },
  },
} satisfies LayoutElement

const legalLines = {
  renderer: 'Text',
  data: {
    text: '::label_copyright\n::label_quelmar_limited',
    multiline: true,
    textAlign: 'center',
    verticalAlign: 'bottom',
    bottomPadding: 10,
    fontEm: 1,
    styleClass: 'font1 color3',
  },
} satisfies LayoutElement

/** What somebody sees who isn't signed in. */
export const layoutdefs = {
  loginScreen: {
    default: {
      background: fleetBackground(0.75, 1.4),
      ...tilesOnGrid({ numColumns: 1, tileAspectRatio: 2, pinBottom: true, leastHeight: 1.4 }, [
        [[1, '10%'], { elementDef: 'pageSpacer', styleClass: 'gamename' }],
        [[1, 0.1], heading('::header_choose_region')],
        [[1, 0.2], regionChoice],
        [[1, '5%'], 'pageSpacer'],
        [[1, 0.1], heading('::header_choose_language')],
        [[1, 0.2], languageChoice],
        [[1, '33%'], 'pageSpacer'],
        [[1, '*'], { id: 'legalInfo', content: 'loginLegalInfo_Sub' }],
      ]),
    },
    // Nothing chooses this set yet.
    tablet_noNavX: {
      layout: {
        numColumns: 3,
        tileAspectRatio: 4,
        leastHeight: 1.4,
        layoutList: [
          [3, 3],
          [3, '#'],
          [3, 1],
          [3, 0.5],
          [3, '#'],
        ],
      },
      background: fleetBackground(0.75, 1.4),
      elements: [
        { renderer: 'SimpleComposite', data: { compositeId: 'loginTitle' } },
        { id: 'loginButtons', content: 'loginButtons_Sub' },
        { ...choice, data: { layout: 'realmSelectionScreen', isRealm: true, styleClass: 'font1', fontEm: 1.5 } },
        'pageSpacer',
        { id: 'legalInfo', content: 'loginLegalInfo_Sub' },
      ],
    },
  },

  loginLegalInfo_Sub: {
    default: {
      layout: {
        numColumns: 1,
        layoutList: [
          [1, 0.2],
          [1, 0.05],
          [1, 0.2],
          [1, 0.05],
          [1, '*'],
        ],
      },
      elements: [loginButton, 'pageSpacer', guestButton, 'pageSpacer', legalLines],
    },
  },

  /** Below the agreements. */
  loginLegalInfo_Eula: {
    default: {
      layout: {
        numColumns: 1,
        layoutList: [
          [1, '*'],
          [1, 0.05],
        ],
      },
      elements: [legalLines],
    },
  },

  /** In place of the shop. */
  guest_shop_error_screen: {
    default: {
      background: seaBackground,
      ...tilesOnGrid({ numColumns: 1, tileAspectRatio: 4 }, [
        [[1, 0], screenTitle('::header_shop')],
        [[1, 0.6], 'pageSpacer'],
        [
          [1, '#'],
          {
            renderer: 'HtmlTemplate',
            data: {
              html: `
              <div class="font3 center" style="margin: 0 5%; font-size: 1.5em">{{locstr.::header_guest_shop}}</div>
              <p style="margin: 1em 5% 0">{{locstr.::text_guest_shop_message}}</p>`,
            },
          },
        ],
        [[1, 0.5], 'pageSpacer'],
        [[1, 0.2], heading('::header_choose_region')],
        [[1, 0.2], regionChoice],
        [[1, 0.4], 'pageSpacer'],
        [[1, 0.75], loginButton],
      ]),
    },
  },

  /** The two ways in, for the set that nothing chooses yet. */
  loginButtons_Sub: {
    default: {
      layout: { numColumns: 2, layoutList: [[2, 0.25]] },
      elements: [
        loginButton,
        { ...guestButton, data: { compositeId: 'loginButton1', components: { label: { text: '::header_guest' } } } },
      ],
    },
    tablet_noNavX: {
      layout: { numColumns: 2, tileAspectRatio: 3, layoutList: [[1, 0.25]] },
      elements: [loginButton, { ...guestButton, data: { compositeId: 'loginButton2' } }],
    },
  },
} satisfies LayoutTable
