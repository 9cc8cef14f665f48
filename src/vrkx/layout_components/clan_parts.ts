import type { LayoutElement } from '../../core/tilex/layout_types.ts'

/** Reads the player's own place in a clan. */
export const ownMembership = { resolver: 'PlayerClan', account_idRef: 'loggedInId' }

export const clanHeader: LayoutElement = {
  elementDef: 'pageHeader',
  data: { icon: 'clanIcon', title: '::label_clan', background: 'header_page_clans' },
}

export const clanTitle = (text: string): LayoutElement => ({ elementDef: 'clanPageTitles', data: { text } })

/** The tile data of a button that asks before it acts. */
export const confirmation = (titleHtml: string, msgHtml: string) => ({
  popUpLayout: 'clanConfirmationDialog',
  popupData: { titleHtml, msgHtml, okayText: '::button_yes', closeText: '::label_no' },
})
