/*
 * Wraps single elements and existing layouts in a minimal screen, so that each can be opened under
 * a name of its own. Most entries pass through trial, directly or by way of shows, and refer to
 * other layouts by their keys.
 */
import type { ContainerContent, LayoutElement, LayoutGroup, LayoutTable } from '../../core/tilex/layout_types.ts'

/**
 * Gives the elements a grid whose list has one tile of full width; the calls here pass one element
 * each.
 */
const trial = (...elements: LayoutElement[]): LayoutGroup => ({
  default: { layout: { numColumns: 4, layoutList: [[4, '#']] }, loadingLayout: 'genericLoadingScreen', elements },
})

/** Another screen, or a part of it, by itself. */
const shows = (content: ContainerContent) => trial({ content })

/**
 * The layout's name is a plain string, so the compiler won't notice one that doesn't exist.
 */
const button = (text: string, targetLayout: string) => ({ elementDef: 'wideButton', data: { text, targetLayout } })

/** Developers' screens. Only the first one shows: as room for buttons, of which the options have none. */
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

  testMenu_Test: trial(button('Provider Hint', 'providerHint_Test')),
  providerHint_Test: shows('providerSearchHint'),
  testContainer_Test: shows('testButtonList_Test'),
  testScreen2_Test: trial({ renderer: 'Text', data: { text: 'Test Screen 2' } }),
  ratings_Test: shows('ratingsHelp'),
  login_Test: shows('loginScreen'),
  clanTestScreenHome_Test: shows('clan_Test'),
  clanMemberItem_Test: shows('clan_member_test'),
  clanErrorMsg_Test: trial({ renderer: 'Text', data: { text: '::header_error' } }),
  popup_Test_Layout: trial({
    renderer: 'Text',
    touchHandler: 'PopUp',
    data: { text: 'Popup Test', popUpLayout: 'simplePopup' },
  }),
  simplePopup: trial({ renderer: 'Text', data: { text: 'Popup' } }),
} satisfies LayoutTable
