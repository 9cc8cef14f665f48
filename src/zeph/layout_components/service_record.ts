import type { LayoutDefinition, LayoutTable } from '../../core/tilex/layout_types.ts'

/** What the lists of a player's ships show, from the battles of the type that stands in `battleType`. */
export const shipFields = {
  ship_id: 'ship_id',
  frags: '${battleType}.frags',
  battles: '${battleType}.battles',
  victory_pct: '(${battleType}.battles && (${battleType}.wins / ${battleType}.battles) * 100) || 0',
  name: 'name',
  tier: 'tier',
  ship_image: 'ship_image',
  type_icon: 'type_icon',
  flag: 'flag',
  label_color: 'label_color',
}

/** A row of such a list. */
export const shipListItem = {
  ship_id: 'ship_id',
  'targetContext.shipId': 'ship_id',
  'components.value1.value': 'frags',
  'components.value2.value': 'victory_pct',
  'components.value3.value': 'battles',
  'components.image.image': 'ship_image',
  'components.name.text': 'name',
  'components.name.styles.TextColor.id': 'label_color',
  'components.tier.value': 'tier',
  'components.tier.styles.TextColor.id': 'label_color',
  'components.nation.image': 'flag',
  'components.typeIcon.image': 'type_icon',
}

/** A row leads to what the player has achieved with the ship. */
const shipList = (compositeId: string): LayoutDefinition => ({
  layout: { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, '#']], noBottomMargin: true, borderSize: 0 },
  loadingLayout: 'genericLoadingScreen',
  elements: [
    {
      renderer: 'TileList',
      data: {
        listItemRenderer: 'SimpleComposite',
        listItemTouchHandler: 'Button',
        listDataTemplate: { compositeId, target: 'maincontent', targetLayout: 'player_ship_screen' },
      },
    },
  ],
})

/** The parts of a player's record. */
export const layoutdefs = {
  myShipList_Sub: {
    default: shipList('playerShipStats'),
    tablet_noNav: shipList('playerShipStats_Tablet'),
  },

  /** Where there is nothing to show. */
  blankContent_Sub: {
    default: { layout: { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, 0]] }, elements: ['pageSpacer'] },
  },
} satisfies LayoutTable
