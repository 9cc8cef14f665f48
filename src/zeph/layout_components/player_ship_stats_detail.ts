/*
 * Shows one player's figures for one ship, for the battle type in the context. The screen puts a
 * fixed selector above a scrolling body; the body shows the ship, finds out whether there were
 * battles, and then opens either the statistics or a page for none. The statistics are a banner
 * and three folding blocks, whose contents are further layouts of this table, found by name. The
 * figures come from one resolver, which is given the references shipId, stat_id and battleType, so
 * these have to be set before the screen can show anything useful.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutDefinition, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { averageFigures, bannerFigures, highestFigures, overallFigures } from '../element_definitions/battle_figures.ts'
import { shipElements } from '../element_definitions/ships.ts'
import { seaBackground } from './app.ts'
import {
  battleTypes,
  foldingBlock,
  foldingFigures,
  foldingFiguresOnTablets,
  randomBattlesFirst,
  shipTabs,
} from './record_parts.ts'
import { always } from './title.ts'

const loadingLayout = 'genericLoadingScreen'
/**
 * Spread first, so that a later key wins: the selector replaces numColumns with 7, split into 2
 * for the tabs and 5 for the battle types.
 */
const grid = { numColumns: 1, tileAspectRatio: 4, sideGutters: false, borderSize: 0 } as const

/** What the player whose record is open has done with the ship. */
const shipStatistics = <Field extends string>(
  fields: Record<Field, string>,
  saveToRef: Record<string, NoInfer<Field> | '1'>,
) => ({
  resolver: 'Player_Ship_Stats',
  ship_idRef: 'shipId',
  account_idRef: 'stat_id',
  gameTypeRef: 'battleType',
  fields,
  saveToRef,
})

/** Each figure goes into the tile under its own name. */
const figures = (fields: Record<string, string>) =>
  shipStatistics(fields, Object.fromEntries(Object.keys(fields).map((name) => [name, name])))

/**
 * The single quotes matter: the text ${battleType} is passed on as it stands, because these
 * constants are built once, at load, and have to serve whichever battle type is chosen later. In
 * backticks it would be read as a variable of this module.
 */
const overall = figures(overallFigures('${battleType}'))
const average = figures(averageFigures('${battleType}'))
/**
 * Like the two above, one object feeds both the default block and the tablet block, so a figure
 * added to it appears in both.
 */
const highest = figures(highestFigures('${battleType}'))

/**
 * The header below is a copy of this element with one more step at the end of its pipeline, so the
 * shared element keeps its own steps. The added step fills in the days since the last battle, and
 * the constant '1' makes that part visible.
 */
const { ship_image_header } = shipElements

/** The ship, and when the player has last been in battle with it. */
const shipHeader = {
  ...ship_image_header,
  dataResolver: {
    pipeline: [
      ...ship_image_header.dataResolver.pipeline,
      shipStatistics(
        { battleTime: 'daysago(last_battle_time)' },
        { 'components.lastPlayed.battletime': 'battleTime', 'components.lastPlayed.visible': '1' },
      ),
    ],
  },
} satisfies LayoutElement

/** @param tileAspectRatio that of the line with the tabs and the battle types */
const selector = (tileAspectRatio: number): LayoutDefinition => ({
  layout: {
    ...grid,
    numColumns: 7,
    tileAspectRatio,
    // biome-ignore format: a line is a row of the screen
    layoutList: [
      [7, 0.15],
      [2, 0.9], [5, 0.9],
    ],
    noBottomMargin: true,
  },
  loadingLayout,
  elements: ['pageSpacer', shipTabs('shipsStats'), battleTypes({ payload: 'player_ship_screen' })],
})

/**
 * The height is that of the ship's row: '#' by default, 1.25 on tablets. The Text element sits in
 * a row of height 0 and is there for its resolvers, which set the back button, the title and what
 * is saved on going back. In the last element randomBattlesFirst has to come before the
 * statistics, since those depend on battleType. With 12 battles the expression gives 'haveBattles'
 * and so stat_main_sub; with 0 it gives 'noBattle'.
 */
const body = (headerHeight: number | '#'): LayoutDefinition => ({
  layout: {
    ...grid,
    layoutList: [
      [1, 0],
      [1, headerHeight],
      [1, '#'],
    ],
  },
  background: seaBackground,
  loadingLayout,
  elements: [
    {
      renderer: 'Text',
      dataResolver: [
        always('backButton', 1),
        always('TopTitle', '::header_service_record'),
        always('saveContextOnBack', 'battleType'),
      ],
    },
    shipHeader,
    {
      id: 'playerShipStats',
      dataResolver: {
        pipeline: [
          randomBattlesFirst,
          shipStatistics(
            { battleLayout: "(${battleType}.battles > 0 && 'haveBattles') || 'noBattle'" },
            { contentKey: 'battleLayout' },
          ),
        ],
      },
      content: {
        // Without battles there is no key, and nothing ever writes this one.
        contextItem: 'local',
        targetLayout: { noBattle: 'playerStatNoBattleShip_Sub', haveBattles: 'stat_main_sub' },
        defaultLayout: 'playerStatNoBattleShip_Sub',
      },
    },
  ],
})

/**
 * The keys double as places in the banner tile, because figures() saves each value under the name
 * of its field.
 */
const banner = bannerFigures('${battleType}')

/**
 * The suffix picks the contents of the folding blocks: '_tablet' leads to
 * player_shipStat_accordion_overall_tablet, an empty one to the same name without the ending.
 * These names have to match the keys of the table below. Each tile is written next to its size, so
 * a block can be moved or removed together with its row.
 */
const statistics = (suffix: '' | '_tablet'): LayoutDefinition => ({
  loadingLayout,
  ...tilesOnGrid({ ...grid, noBottomMargin: true }, [
    [
      [1, 1],
      {
        renderer: 'SimpleComposite',
        dataResolver: figures(banner),
        data: { compositeId: 'statsMedalBanner_phone2' },
      },
    ],
    [[1, 0.15], 'pageSpacer'],
    [[1, 0.08], 'pageSBlueline'],
    [[1, '#'], foldingBlock('playerShipStatAccordion_Overall', `player_shipStat_accordion_overall${suffix}`)],
    [[1, 0.08], 'pageSBlueline'],
    [[1, '#'], foldingBlock('player_shipStat_accordion_average', `player_shipStat_accordion_average${suffix}`)],
    [[1, 0.08], 'pageSBlueline'],
    [[1, '#'], foldingBlock('playerShipStatAccordion_Highest', `player_shipStat_accordion_highest${suffix}`)],
    [[1, 0.08], 'pageSBlueline'],
  ]),
})

/** What a player has achieved with one ship. */
export const layoutdefs = {
  player_ship_screen: {
    default: {
      layout: {
        ...grid,
        layoutList: [
          [1, '#'],
          [1, '*'],
        ],
        noBottomMargin: true,
      },
      scrolling: false,
      background: { color: seaBackground.color },
      loadingLayout,
      elements: [
        { id: 'playership_stat_seletor', content: 'playerShipStat_Selector_Sub' },
        { id: 'playership_stat_screen', content: 'playership_stat_body', allowscroll: true },
      ],
    },
  },
  playerShipStat_Selector_Sub: { default: selector(1), tablet_noNav: selector(1.5) },
  playership_stat_body: { default: body('#'), tablet_noNav: body(1.25) },
  stat_main_sub: { default: statistics(''), tablet_noNav: statistics('_tablet') },

  player_shipStat_accordion_overall: { default: foldingFigures('playerOverallStats', overall) },
  player_shipStat_accordion_average: { default: foldingFigures('playerAvgStats', average) },
  player_shipStat_accordion_highest: { default: foldingFigures('playerHighestStats', highest) },
  player_shipStat_accordion_overall_tablet: { default: foldingFiguresOnTablets('playerOverallStats', overall) },
  player_shipStat_accordion_average_tablet: { default: foldingFiguresOnTablets('playerAvgStats', average) },
  player_shipStat_accordion_highest_tablet: { default: foldingFiguresOnTablets('playerHighestStats', highest) },
} satisfies LayoutTable
