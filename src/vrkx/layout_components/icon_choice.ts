/** The look of a choice between two icons, for the data of an item picker. */
export const twoIcons = {
  numVisibleItems: 2,
  gutterSize: 0,
  imgPct: 0.8,
  selectedBorderColor: '#7F3300',
  selectedBackgroundColor: '#000000',
  unselectedBorderColor: '#313131',
  unselectedBackgroundColor: '#161616',
}
