import type { LayoutElement } from '../../core/tilex/layout_types.ts'
import { horizon } from './app.ts'

/** Reads the player's own place in a clan. */
export const ownMembership = { resolver: 'PlayerClan', account_idRef: 'loggedInId' }

export const clanHeader = {
  elementDef: 'pageHeader',
  data: { icon: 'clanIcon', title: '::label_clan', background: 'header_page_clans' },
} satisfies LayoutElement

export const clanTitle = (text: string): LayoutElement => ({ elementDef: 'clanPageTitles', data: { text } })

/** The frame of what stands on a clan's page, and the frame and the grid of the page itself. */
export const clanPart = { childStyleClass: 'tilex3noborder', loadingLayout: 'genericLoadingScreen' }
export const clanPage = { ...clanPart, background: horizon }
export const clanGrid = { numColumns: 4, borderSize: 2, tileAspectRatio: 1, sideGutters: true }

/** What a player's row opens to: his figures, which lead to his record. */
export const playerRow = {
  renderer: 'SimpleComposite',
  touchHandler: 'Button',
  data: {
    compositeId: 'clan_PersonalStats',
    topdivider: 'scanlight',
    dividerstyle: 'dashed:7,4 grey flat width:4',
    target: 'maincontent',
    targetLayout: 'friendStat',
  },
}

/** The tile data of a button that asks before it acts. */
export const confirmation = (titleHtml: string, msgHtml: string) => ({
  popUpLayout: 'clanConfirmationDialog',
  popupData: { titleHtml, msgHtml, okayText: '::button_yes', closeText: '::label_no' },
})
