/** The tile data of a button that asks before it acts. */
export const confirmation = (titleHtml: string, msgHtml: string) => ({
  popUpLayout: 'clanConfirmationDialog',
  popupData: { titleHtml, msgHtml, okayText: '::button_yes', closeText: '::label_no' },
})
