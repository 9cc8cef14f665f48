import type {
  ContentChoice,
  LayoutConfig,
  LayoutDefinition,
  LayoutElement,
  ResolverSpec,
  TileData,
} from '../../core/tilex/layout_types.ts'
import { recordElements } from '../element_definitions/records.ts'

/** What the records of players have in common: the own one, those of others, and those of single ships. */

/** A list of blocks without frames. */
export const block = {
  numColumns: 1,
  tileAspectRatio: 4,
  sideGutters: false,
  containerBorderSize: 0,
  borderSize: 0,
  paddingTop: 0,
} satisfies Partial<LayoutConfig>

/** Containers choose their content before the drop-down list has chosen anything. */
export const randomBattlesFirst = { resolver: 'ContextInitializer', contextItem: 'battleType', selectedItemId: 'pvp' }

/** Of the player whose record is open, in battles of the chosen type. */
export const playersBattles = { resolver: 'Player_Stats', account_idRef: 'stat_id', gameTypeRef: 'battleType' }

const tabs = {
  renderer: 'TabDataSelector',
  touchHandler: 'TabDataSelector',
} as const

/** With pictures for names the titles only count the tabs. */
const tabLooks = {
  tabs: ['A', 'B'],
  addPageToNavHistory: false,
  selectedColor: '#19a5a5',
  underlineThickness: 5,
  iconPadding: 10,
}

/** Statistics or ships. */
export const recordTabs = (targetLayout: string) =>
  ({
    ...tabs,
    dataResolver: { resolver: 'ContextInitializer', contextItem: 'playerStats' },
    data: {
      ...tabLooks,
      icons: ['icon_players', 'icon_vehicles'],
      tabContext: [{ playerStats: 'stats' }, { playerStats: 'ships' }],
      selectedItemId: 'stats',
      target: 'playerStatsSelect_sub',
      targetLayout: [targetLayout, targetLayout],
    },
  }) satisfies LayoutElement

/**
 * The ship's page in the encyclopedia, or what a player has done with it.
 *
 * @param selectedItemId the page that the tabs stand on: it can be opened without them
 */
export const shipTabs = (selectedItemId: 'playerStats' | 'shipsStats') =>
  ({
    ...tabs,
    dataResolver: { resolver: 'ContextInitializer', contextItem: 'shipStatsStats', always: true },
    data: {
      ...tabLooks,
      icons: ['icon_stats', 'icon_performance'],
      tabContext: [{ shipStatsStats: 'playerStats' }, { shipStatsStats: 'shipsStats' }],
      selectedItemId,
      target: 'maincontent',
      targetLayout: ['encyclopediaShipScreen', 'player_ship_screen'],
    },
  }) satisfies LayoutElement

/** Chooses the type of the battles, and shows the screen anew: the one that the looks name as `payload`. */
export const battleTypes = (looks: { payload: string; listAlign?: string; labelTextAlign?: string }) =>
  ({
    renderer: 'DropDownList',
    touchHandler: 'DropDownList',
    dataResolver: { resolver: 'ContextInitializer', contextItem: 'battleType' },
    data: {
      contextItem: 'battleType',
      selectedItemId: 'pvp',
      items: [
        { context: 'pvp', text: '::text_random_battles' },
        { context: 'pve', text: '::text_coop_battles' },
        { context: 'rank_solo', text: '::text_ranked_battles' },
        { context: 'club', text: '::text_team_battles' },
      ],
      label: '',
      labelTextAlign: 'right',
      arrowImage: 'icon_arrow_right_03',
      enabledArrowImage: 'icon_arrow_down_03',
      rightAlignArrow: true,
      listWidth: 'full',
      fullHeightList: true,
      listTextAlign: 'center',
      controlStyle: 'dropdown',
      transitionOnUpdate: true,
      target: 'maincontent',
      addPageToNavHistory: false,
      ...looks,
    },
  }) satisfies LayoutElement

const level = 'levels[leveling_tier]'
const nextLevel = 'levels[leveling_tier + 1]'

/** The level with the way to the next one, then the rank of the season, whose insignia take the level's place. */
const levelAndRank: ResolverSpec[] = [
  {
    resolver: 'Account_Level',
    optional: true,
    account_idRef: 'stat_id',
    query: {
      leveling_tier: 'leveling_tier',
      level_icon: `${level}.image`,
      // Behind the last level there is no way to go, only what has been gathered.
      level_xp: `(${nextLevel} && ${nextLevel}.points - ${level}.points) || (leveling_points - ${level}.points)`,
      maxed_level: `(${nextLevel} && 1) || 0`,
      xp_towards_level: `leveling_points - ${level}.points`,
    },
  },
  {
    resolver: 'Player_Stats',
    account_idRef: 'stat_id',
    fields: {
      'components.level.levelValue': 'leveling_tier',
      'components.exp.xpHave': 'xp_towards_level',
      'components.exp.xpNeeded': 'level_xp',
      // Nothing is known without the table of all levels.
      'components.exp.visible': '(maxed_level && 1) || 0',
      'components.expMax.visible': '!maxed_level',
      'components.expMax.value': 'level_xp',
      'components.accountIcon.image': 'level_icon',
      'components.graph.start': '(level_xp && xp_towards_level / level_xp) || 0',
      'components.graph.end': '(level_xp && xp_towards_level / level_xp) || 0',
    },
  },
  { resolver: 'Season_Info', optional: true, saveToRef: 'seasonsList' },
  {
    resolver: 'Account_Stats',
    optional: true,
    account_idRef: 'stat_id',
    season: 'current',
    sourceDataRef: 'seasonsList',
    fields: {
      'components.rankText.value': 'rank_info.rank',
      'components.icon_background.image': 'rank_info.images.background',
      'components.icon_background.visible': 'rank_info.rank != 0',
      'components.accountIcon.image': 'rank_info.images.insignia',
    },
  },
]

/** The player's name, level and rank. A tap shows more of him. */
export const nameHeader = (header: string, body: string, fields: Record<string, string>) =>
  ({
    renderer: 'Accordion',
    touchHandler: 'Accordion',
    layout: { marginBottom: 0 },
    dataResolver: {
      pipeline: [{ resolver: 'Player_Stats', account_idRef: 'stat_id', fields }, ...levelAndRank],
    },
    data: {
      accordionGroup: 'accountHeader',
      disableBodyTouch: true,
      disableParentContainerRerender: true,
      headerElement: {
        renderer: 'SimpleComposite',
        toggleComponent: 'dropArrow',
        data: {
          compositeId: header,
          components: { dropArrow: { toggleImage: { open: 'icon_arrow_down_02', close: 'icon_arrow_right_02' } } },
        },
      },
      bodyElement: { renderer: 'SimpleComposite', data: { compositeId: body } },
    },
  }) satisfies LayoutElement

/** Whether the player has fought in battles of the chosen type. */
export const battleCheck = { contentKey: "(statistics.${battleType}.battles > 0 && 'haveBattles') || 'noBattle'" }

/** What a record shows then, and otherwise that there is nothing to show. */
export const contentByBattles = (haveBattles: string) =>
  ({
    contextItem: 'playerStats',
    targetLayout: { noBattle: 'playerStatNoBattle_Sub', haveBattles },
    defaultLayout: 'playerStatNoBattle_Sub',
  }) satisfies ContentChoice

/** What the tabs choose between. */
export const statisticsOrShips = {
  id: 'playerStatsScreen',
  content: {
    contextItem: 'playerStats',
    targetLayout: { stats: 'playerStat_mainBody_Sub', ships: 'myShipScreen_Sub' },
    defaultLayout: 'playerStat_mainBody_Sub',
  },
} satisfies LayoutElement

/** A block whose state the context keeps under its id. */
export const foldingBlock = (id: string, content: string) =>
  ({ id, content, data: { storeExpandedState: true } }) satisfies LayoutElement

type Figures = keyof typeof recordElements

/** A layout with nothing but a folding block of figures. */
export const foldingFigures = (elementDef: Figures, dataResolver: ResolverSpec, data?: TileData): LayoutDefinition => ({
  layout: { ...block, noBottomMargin: true, layoutList: [[1, '#']] },
  loadingLayout: 'genericLoadingScreen',
  elements: [{ elementDef, dataResolver, data }],
})

/** The same for tablets, whose titles are lower. */
export function foldingFiguresOnTablets(elementDef: Figures, dataResolver: ResolverSpec): LayoutDefinition {
  const { headerElement } = recordElements[elementDef].data
  const data = { ...headerElement.data, compositeId: 'playerStatHeader_Tablet' }
  return foldingFigures(elementDef, dataResolver, { headerElement: { ...headerElement, data } })
}
