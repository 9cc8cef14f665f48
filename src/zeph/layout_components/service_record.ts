/*
 * Lays out the service record of the logged-in player, and the statistics, achievements, graphs
 * and ship list that the records of others show too. Control runs along layout names: the screen
 * stores the player's id as `stat_id`, the body checks whether there are battles of the chosen
 * type, and the tab then leads to the statistics or to the ships. The steps share the context keys
 * `stat_id`, `battleType` and `playerStats`, so the first two have to stand before any figures are
 * asked for. A name in a string has to match a key of a layout table.
 */
import { type SizedElement, tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutDefinition, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { averageFigures, bannerFigures, highestFigures, overallFigures } from '../element_definitions/battle_figures.ts'
import { iconPopUp, seaBackground } from './app.ts'
import {
  battleCheck,
  battleTypes,
  block,
  contentByBattles,
  foldingBlock,
  foldingFigures,
  foldingFiguresOnTablets,
  nameHeader,
  playersBattles,
  randomBattlesFirst,
  recordTabs,
  statisticsOrShips,
} from './record_parts.ts'
import { always, alwaysFrom } from './title.ts'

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

/**
 * Ties the rows to the fields that `shipFields` produces. `shipListItem` and the sort of
 * `shipRows` are checked against it with `satisfies`, so renaming a key such as `frags` fails the
 * type check there instead of leaving a cell without its value. The filter `item.battles > 0`
 * further down is plain text and stays unchecked.
 */
type ShipField = keyof typeof shipFields

/** A row of such a list. */
const shipListItem = {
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
} satisfies Record<string, ShipField>

/** The rows, first those of the ships that have sunk the most. */
export const shipRows = {
  resolver: 'List_Filter',
  listDataRef: 'data.player_ship_stats',
  sort: [{ field: 'frags' satisfies ShipField, order: -1 }],
  saveToRef: { members: shipListItem },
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
        noDataText: '::text_no_statistics_available',
        noDataStyleClass: 'font3 news_none_message',
        listDataTemplate: { compositeId, target: 'maincontent', targetLayout: 'player_ship_screen' },
      },
    },
  ],
})

/**
 * Goes into the definitions below as a shorthand property, so the constant has to keep the name of
 * the field. `shipList` above and `foldingFigures` in record_parts.ts spell the same id out, and a
 * change here doesn't reach them.
 */
const loadingLayout = 'genericLoadingScreen'

/** @param rowHeight of the line with the tabs and the battle types */
const ownRecord = (rowHeight: number): LayoutDefinition => ({
  layout: {
    numColumns: 7,
    tileAspectRatio: 1,
    // biome-ignore format: a line is a row of the screen
    layoutList: [
      [7, 0],
      [7, 0.15],
      [2, rowHeight], [5, rowHeight],
      [7, '*'],
    ],
    sideGutters: false,
    noBottomMargin: true,
    containerBorderSize: 0,
    borderSize: 0,
    paddingTop: 0,
  },
  scrolling: false,
  background: { color: seaBackground.color },
  loadingLayout,
  elements: [
    {
      renderer: 'Text',
      dataResolver: [
        always('TopTitle', '::header_service_record'),
        alwaysFrom('stat_id', 'loggedInId'),
        always('refreshButton', 1),
      ],
    },
    'pageSpacer',
    recordTabs('player_user_StatCheck_Sub'),
    battleTypes({ payload: 'serviceRecordLogIn', listAlign: 'center' }),
    { id: 'serviceMain_Body', content: 'serviceRecordMainBody_Sub', allowscroll: true },
  ],
})

/** None when it has run out. */
const premiumDays = 'premiumdays(private.premium_expires_at)'

/** What only the player himself sees stands under his name. */
const privateFields = {
  'components.name.text': 'nickname',
  'components.goldValue.value': 'private.gold',
  'components.xpValue.value': 'private.free_xp',
  'components.silverValue.value': 'private.credits',
  'components.premValue.value': 'floor((private.premium_expires_at - datenow / 1000) / 86400)',
  'components.premValue.visible': `(${premiumDays} && 1) || 0`,
  'components.premLabel.visible': `(${premiumDays} && 1) || 0`,
  'components.standardLabel.visible': `(!${premiumDays} && 1) || 0`,
}

/**
 * The header and the battles below it, one tile for each row of the list. The id
 * `playerStatsSelect_sub` is the target that `recordTabs` names, so a tab replaces the second tile
 * and leaves the name standing. What the tab brings uses the id `playerStatsSelect` instead, which
 * keeps the target from occurring again inside itself. `ownBattles` is a constant declared further
 * down: that works because this function first runs when `layoutdefs` is built, while a call
 * placed above `ownBattles` would throw a ReferenceError.
 */
const ownRecordBody = (header: string): LayoutDefinition => ({
  layout: {
    numColumns: 1,
    tileAspectRatio: 4,
    layoutList: [
      [1, '#'],
      [1, '#'],
    ],
    sideGutters: false,
    noBottomMargin: true,
    borderSize: 0,
  },
  background: seaBackground,
  loadingLayout,
  elements: [nameHeader(header, 'playerPrivateInfo_WIP', privateFields), ownBattles('playerStatsSelect_sub')],
})

/** Tabs fill it anew. */
const ownBattles = (id: string) =>
  ({
    id,
    dataResolver: {
      pipeline: [alwaysFrom('stat_id', 'loggedInId'), randomBattlesFirst, { ...playersBattles, fields: battleCheck }],
    },
    content: contentByBattles('playerStat_stat_type_check'),
  }) satisfies LayoutElement

/**
 * The quotes around `statistics.${battleType}` are plain ones, so JavaScript fills in nothing and
 * the placeholder reaches the resolver as text. With `pve` in the context the path means
 * `statistics.pve`. That lets one constant, built when the module loads, serve all battle types;
 * with backticks the name `battleType` would be looked up here, where there is no such variable.
 */
const banner = {
  renderer: 'SimpleComposite',
  dataResolver: { ...playersBattles, fields: bannerFigures('statistics.${battleType}') },
  data: { compositeId: 'statsMedalBanner_phone2' },
} satisfies LayoutElement

/** The line between two blocks, and the room around it. */
export const rule = (gapAbove = 0.05): SizedElement[] => [
  [[1, gapAbove], 'pageSpacer'],
  [[1, 0.08], 'pageSBlueline'],
  [[1, 0.13], 'pageSpacer'],
]

/**
 * Pairs each size with its element, so that a block can be added or moved without a second list
 * getting out of step. The first rule takes 0.15 + 0.08 + 0.13 = 0.36 in height, the later ones
 * 0.05 + 0.08 + 0.13 = 0.26. The suffix changes the layouts of the folding blocks but not their
 * ids, under which their state is kept. The last tile depends on the battle type: `pve` goes
 * straight to the graphs, the other three to the achievements, which end with the same graphs. A
 * type without an entry gets the graphs alone.
 */
const statisticsBody = (bannerHeight: number | '#', suffix: '' | '_tablet'): LayoutDefinition => ({
  loadingLayout,
  ...tilesOnGrid({ ...block, noBottomMargin: true }, [
    [[1, bannerHeight], banner],
    ...rule(0.15),
    [[1, '#'], foldingBlock('playerStatAccordion_Overall', `playerStat_accordion_overall${suffix}`)],
    ...rule(),
    [[1, '#'], foldingBlock('playerStatAccordion_Average', `playerStat_accordion_average${suffix}`)],
    ...rule(),
    [[1, '#'], foldingBlock('playerStatAccordion_Highest', `playerStat_accordion_highest${suffix}`)],
    ...rule(),
    [
      [1, '#'],
      {
        id: 'playerStatBottom',
        content: {
          contextItem: 'battleType',
          targetLayout: {
            pvp: 'playerStatAchievements_Sub',
            rank_solo: 'playerStatAchievements_Sub',
            pve: 'playerStatGraph_Sub',
            club: 'playerStatAchievements_Sub',
          },
          defaultLayout: 'playerStatGraph_Sub',
        },
      },
    ],
  ]),
})

/**
 * Serves both the phone and the tablet layout of the block, so a change to the request reaches the
 * two at once. The player and the type of battles come from the references in `playersBattles`,
 * and the path in the fields follows the same `battleType`: the request and the place where its
 * answer is read can't name different types.
 */
const overall = { ...playersBattles, fields: overallFigures('statistics.${battleType}') }
/**
 * Differs from `overall` in the fields alone. It still carries its own resolver, because each
 * folding block is a layout by itself and can't count on another block having fetched the figures.
 */
const average = { ...playersBattles, fields: averageFigures('statistics.${battleType}') }
/**
 * The third block built on `playersBattles`: whatever is changed there, such as the reference to
 * the player, changes the banner, these three blocks and the check for battles together.
 */
const highest = { ...playersBattles, fields: highestFigures('statistics.${battleType}') }

/**
 * The achievements, then a gap, a line and the graphs: the four rows of the list belong to the
 * four elements in this order. `numColumns` goes to the medals inside the accordion, 4 on phones
 * and 6 on tablets, while the grid around them keeps the single column of `block`. Both resolvers
 * are optional, and the table of all achievements is asked for before those of the player. The
 * graphs are named instead of built in, so they are the same layout that `pve` shows directly,
 * with its own variant for tablets.
 */
const medals = (headerId: string, numColumns: number): LayoutDefinition => ({
  layout: {
    ...block,
    layoutList: [
      [1, '#'],
      [1, 0.1],
      [1, 0.08],
      [1, '#'],
    ],
  },
  loadingLayout,
  elements: [
    {
      renderer: 'Accordion',
      touchHandler: 'Accordion',
      dataResolver: {
        pipeline: [
          { resolver: 'All_Achievements', optional: true },
          { resolver: 'Player_Achievements', optional: true, account_idRef: 'stat_id' },
        ],
      },
      data: {
        expanded: true,
        accordionGroup: 'statA4',
        disableBodyTouch: true,
        buttonStopPropagation: true,
        headerElement: {
          renderer: 'SimpleComposite',
          toggleComponent: 'dropArrow',
          data: {
            compositeId: headerId,
            components: {
              header: { text: '::header_achievements' },
              dropArrow: { toggleImage: { open: 'icon_arrow_down_02', close: 'icon_arrow_right_02' } },
            },
          },
        },
        bodyElement: {
          renderer: 'Achievements',
          touchHandler: 'Pop_Up',
          data: {
            numColumns,
            countStyleClass: 'medalCount',
            textStyleClass: 'medalCount',
            popUpHeaderSubText: '::label_number_awarded',
            errorText: '::text_no_statistics_available',
            errorStyleClass: 'missingIcons',
            controlStyle: iconPopUp.controlStyle,
          },
        },
      },
    },
    'pageSpacer',
    'pageSBlueline',
    { content: 'playerStatGraph_Sub' },
  ],
})

/**
 * Writes an expression that turns a fraction into a percentage with two decimals: 0.12345 becomes
 * round(1234.5) / 100, about 12.35. The rounding comes before the division, since rounding
 * afterwards would lose the decimals. Each share is rounded alone, so the sum can miss 100: three
 * equal thirds show 33.33 each, 99.99 together. The index is the position in the `sortOrder` of
 * the graph that uses it.
 */
const share = (index: number) => `round(percentages.${index} * 10000) / 100`

/**
 * Spread first into both graphs. The spread is shallow, so a graph that brought a `layout` of its
 * own would replace this one whole and lose the margin of 0.
 */
const shipUsage = { renderer: 'SimpleComposite', layout: { marginBottom: 0 } } as const

/** How many battles the player has fought with ships of each type or nation. */
const shipBattles = {
  resolver: 'Player_Ship_Stat_Summary',
  optional: true,
  account_idRef: 'stat_id',
  gameTypeRef: 'battleType',
  // Never sent, since the answers are cached: all ships count, not only those that are sold.
  in_garage: '0',
  stat: '${battleType}.battles',
}

/** Until the services say more, and when they don't. */
const notKnown = { count: '--', pct: '--' }

/**
 * The answer is read by position, in the order of `sortOrder`: carriers at 0, battleships at 1,
 * cruisers at 2, destroyers at 3. The parts of the picture are numbered differently, and so
 * `value1` takes position 1 and `value2` position 0. With fractions of 0.1, 0.4, 0.3 and 0.2,
 * `value1` shows 40 for the battleships and `value2` shows 10 for the carriers. The count and the
 * share of a part have to use the same position, and a change to `sortOrder` has to be followed in
 * all eight lines.
 */
const usageByType = {
  ...shipUsage,
  dataResolver: {
    ...shipBattles,
    groupBy: 'type',
    sortOrder: { type: ['AirCarrier', 'Battleship', 'Cruiser', 'Destroyer'] },
    saveToRef: {
      values: 'percentages',
      'components.graphValue.value': 'total',
      'components.value1.count': 'values.1',
      'components.value1.pct': share(1),
      'components.value2.count': 'values.0',
      'components.value2.pct': share(0),
      'components.value3.count': 'values.2',
      'components.value3.pct': share(2),
      'components.value4.count': 'values.3',
      'components.value4.pct': share(3),
    },
  },
  data: {
    compositeId: 'VehicleUsageGraph',
    components: { value1: notKnown, value2: notKnown, value3: notKnown, value4: notKnown },
  },
} satisfies LayoutElement

/**
 * Here the parts are named after the nations and follow `sortOrder` straight from 0 to 6, except
 * that `pan_asia` is written `value_panasia`. A fraction of 0.25 at position 4 gives `value_usa` a
 * share of 25. A further nation needs an entry in `sortOrder`, a count and a share with its
 * position, a `notKnown` to start with, and a part in the composite. Put at the end it leaves the
 * other positions alone; put in between, it shifts those behind it, and their figures would appear
 * under the wrong nation.
 */
const usageByNation = {
  ...shipUsage,
  dataResolver: {
    ...shipBattles,
    groupBy: 'nation',
    sortOrder: { nation: ['germany', 'japan', 'poland', 'uk', 'usa', 'ussr', 'pan_asia'] },
    saveToRef: {
      values: 'percentages',
      'components.graphValue.value': 'total',
      'components.value_germany.count': 'values.0',
      'components.value_germany.pct': share(0),
      'components.value_japan.count': 'values.1',
      'components.value_japan.pct': share(1),
      'components.value_poland.count': 'values.2',
      'components.value_poland.pct': share(2),
      'components.value_uk.count': 'values.3',
      'components.value_uk.pct': share(3),
      'components.value_usa.count': 'values.4',
      'components.value_usa.pct': share(4),
      'components.value_ussr.count': 'values.5',
      'components.value_ussr.pct': share(5),
      'components.value_panasia.count': 'values.6',
      'components.value_panasia.pct': share(6),
    },
  },
  data: {
    compositeId: 'NationUsageGraph',
    components: {
      value_germany: notKnown,
      value_japan: notKnown,
      value_poland: notKnown,
      value_uk: notKnown,
      value_usa: notKnown,
      value_ussr: notKnown,
      value_panasia: notKnown,
    },
  },
} satisfies LayoutElement

/** @param reason why there are none */
const noStatistics = (reason: string): LayoutDefinition => ({
  layout: { ...block, layoutList: [[1, 3]] },
  loadingLayout,
  elements: [
    {
      renderer: 'HtmlTemplate',
      data: {
        html: `<div class="font2 notice"><h1>{{locstr.::text_no_statistics_available}}</h1><p>{{locstr.${reason}}}</p></div>`,
      },
    },
  ],
})

/** The own record, and the parts that it shares with the records of others. */
export const layoutdefs = {
  serviceRecordLogIn: { default: ownRecord(0.9), tablet_noNav: ownRecord(0.6) },
  serviceRecordMainBody_Sub: { default: ownRecordBody('nameHeader'), tablet_noNav: ownRecordBody('nameHeader_Tablet') },

  /** What a tab brings. */
  player_user_StatCheck_Sub: {
    default: {
      layout: { ...block, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [ownBattles('playerStatsSelect')],
    },
  },

  playerStat_stat_type_check: {
    default: { layout: { ...block, layoutList: [[1, '#']] }, loadingLayout, elements: [statisticsOrShips] },
  },
  playerStat_mainBody_Sub: { default: statisticsBody('#', ''), tablet_noNav: statisticsBody(1, '_tablet') },

  playerStat_accordion_overall: { default: foldingFigures('playerOverallStats', overall) },
  playerStat_accordion_average: { default: foldingFigures('playerAvgStats', average) },
  playerStat_accordion_highest: { default: foldingFigures('playerHighestStats', highest) },
  playerStat_accordion_overall_tablet: { default: foldingFiguresOnTablets('playerOverallStats', overall) },
  playerStat_accordion_average_tablet: { default: foldingFiguresOnTablets('playerAvgStats', average) },
  playerStat_accordion_highest_tablet: { default: foldingFiguresOnTablets('playerHighestStats', highest) },

  playerStatAchievements_Sub: {
    default: medals('playerStatHeader', 4),
    tablet_noNav: medals('playerStatHeader_Tablet', 6),
  },
  playerStatGraph_Sub: {
    default: {
      layout: {
        ...block,
        noBottomMargin: true,
        layoutList: [
          [1, '#'],
          [1, 0.1],
          [1, '#'],
        ],
      },
      loadingLayout,
      elements: [usageByType, 'pageSBlueline', usageByNation],
    },
    tablet_noNav: {
      layout: {
        ...block,
        numColumns: 2,
        tileAspectRatio: 2,
        noBottomMargin: true,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [1, '2.0'], [1, '2.15'],
        ],
      },
      loadingLayout,
      elements: [usageByType, usageByNation],
    },
  },

  playerStatNoBattle_Sub: { default: noStatistics('::text_need_more_battle') },
  playerStatNoBattleShip_Sub: { default: noStatistics('::text_need_more_shipbattle') },
  /** Takes no room. */
  blankContent_Sub: {
    default: { layout: { ...block, layoutList: [[1, 0]] }, loadingLayout, elements: ['pageSpacer'] },
  },

  myShipScreen_Sub: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, '#']], sideGutters: false, borderSize: 0 },
      loadingLayout,
      elements: [
        {
          dataResolver: {
            pipeline: [
              {
                resolver: 'Player_Ship_Stats',
                optional: true,
                account_idRef: 'stat_id',
                gameTypeRef: 'battleType',
                includeShipInfo: true,
                fields: shipFields,
                saveToRef: 'player_ship_stats',
              },
              { resolver: 'Unique_Flags', ship_idRef: 'player_ship_stats', saveToRef: 'player_ship_stats' },
              { ...shipRows, filters: ['item.battles > 0'] },
            ],
          },
          content: { targetLayout: 'myShipList_Sub', copyDataToContent: { members: 'listdata' } },
        },
      ],
    },
  },
  myShipList_Sub: {
    default: shipList('playerShipStats'),
    tablet_noNav: shipList('playerShipStats_Tablet'),
  },
} satisfies LayoutTable
