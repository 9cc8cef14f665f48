/*
 * Lays out a player's statistics as a tree of named layouts that hand over to one another through
 * `content`. The container leads to battle performance, which leads to the wheel and the figures
 * below it, and to the ratios, which end with the vehicle usage; renaming a layout means changing
 * the `content` that names it too. Tiles that spread `statistics` ask for the player under
 * `stat_id` and add the fields that they need. The wheel puts `avg` or `total` into the context as
 * `stattype`. The figures below it name no `stattype` themselves, while the breakdowns of the
 * ratios fix theirs to `total`.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutDefinition, LayoutTable } from '../../core/tilex/layout_types.ts'

/** Of the player whose record is open. */
const statistics = { resolver: 'PlayerStat', account_idRef: 'stat_id' }

/** Half of what the meters show at most. */
const halved = { value: { min: 0, max: 2 } }

/**
 * Both ratio headings spread this and add just their text, so they keep the same size and the same
 * `fontGroup`. They stand over two columns of figures: tiles of width 2 fill a grid of 4 in pairs,
 * so the headings come first, then the two meters, then the two breakdowns. Within each pair the
 * kill and death ratio comes first and the damage ratio second. Swapping the tiles of one pair
 * alone would put a meter or a breakdown under the wrong heading.
 */
const ratioLabel = { styleClass: 'font2 color3', fontEm: 1.4, fontGroup: 'statDamageGraphLabels' }

/**
 * The steps of the pipeline must keep their order: the first saves the vehicles, grouped by type,
 * as `source`, and the second reads them back as `data.source` to weigh them in the given order of
 * types. The first step is optional, so `source` may be absent, and the notice covers that case.
 * With a source the expression gives a single space, which counts as true and hides the label;
 * without one it falls through to the text for unavailable statistics. An empty string in place of
 * the space would fall through too, and show that text over a graph that has data.
 */
const vehicleUsageGraph = {
  renderer: 'SimpleComposite',
  dataResolver: {
    pipeline: [
      {
        resolver: 'VehicleDemographics',
        optional: true,
        account_idRef: 'stat_id',
        saveTo: 'source',
        groupBy: 'type',
        battleType: 'all',
      },
      {
        resolver: 'WeightedGraph',
        sourceRef: 'data.source',
        sortOrder: ['lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG'],
      },
    ],
  },
  data: {
    compositeId: 'vehicleUsedGraph',
    sourceDataRef: 'data',
    transforms: {
      transform: { 'components.notice.text': { expression: "(source && ' ') || '::button_label_stats_unavailable'" } },
    },
  },
}

/**
 * The first entry of `layoutList` belongs to the graph and the second to its label, so the two
 * lists must keep the same order. Here both take all 5 columns, the graph 5 high and the label
 * 1.25 high below it. The tablet layout spreads this object and then replaces `layout` and
 * `elements`, which leaves just the loading layout in common; there the graph takes 3 columns and
 * a larger label the other 2, and 3 + 2 fills the row. The replacements must come after the
 * spread, or the values from here would win. Both layouts hold the same graph object, so a change
 * to it reaches both.
 */
const vehicleUsage = {
  layout: {
    numColumns: 5,
    layoutList: [
      [5, 5],
      [5, 1.25],
    ],
  },
  loadingLayout: 'genericLoadingScreen',
  elements: [vehicleUsageGraph, { renderer: 'SimpleComposite', data: { compositeId: 'vehicleUsedSmLabel' } }],
} satisfies LayoutDefinition

/** The first tab of a player's record: experience, battles, ratios, and the vehicles used. */
export const layoutdefs = {
  playerStatsContainer: {
    default: {
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, sideGutters: true, borderSize: 1 }, [
        [[4, 0.2], 'pageSpacer'],
        [
          [4, 1],
          {
            renderer: 'SimpleComposite',
            dataResolver: { ...statistics, playerDataRequired: { value: 'Global_Rating' } },
            data: { compositeId: 'statGlobalRating', value: 0 },
          },
        ],
        [[4, 0.5], { renderer: 'Text', data: { text: '::label_xp', styleClass: 'font1 color2', fontEm: 2 } }],
        [
          [4, 0.75],
          {
            renderer: 'OdometerInfographic',
            dataResolver: { ...statistics, playerDataRequired: { value: 'XPTotal' } },
            data: { value: 0 },
          },
        ],
        [
          [2, 1.35],
          {
            elementDef: 'homeTabletStats',
            dataResolver: { ...statistics, playerDataRequired: { value: 'battle_avg_xp' } },
            data: { text: '::label_avg_xp_per_battle', image: 'gen_icon_avgxp', value: 0 },
          },
        ],
        [
          [2, 1.35],
          {
            elementDef: 'homeTabletStats',
            dataResolver: { ...statistics, playerDataRequired: { value: 'max_xp' } },
            data: { text: '::label_max_xp_per_battle', image: 'gen_icon_maxxp', value: 0 },
          },
        ],
        [[4, 0.2], 'pageSpacer'],
        [[4, '#'], { id: 'playerBattlePerformance', content: 'playerBattlePerformance_Sub' }],
        [[4, '#'], { id: 'playerStatsContainerBottom', content: 'playerStatsRatio_Sub' }],
      ]),
    },
  },

  playerBattlePerformance_Sub: {
    default: {
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, borderSize: 0 }, [
        [[4, 0.2], 'pageSpacer'],
        [[4, 0.5], { elementDef: 'statsSubHeader', data: { text: '::label_battle_performance' } }],
        [[4, 0.07], 'pageSpacer'],
        [
          [4, 1.5],
          {
            renderer: 'SimpleComposite',
            dataResolver: {
              ...statistics,
              playerDataRequired: {
                'components.graph1.value': 'VictoryPct',
                'components.graph2.value': 'Battles',
                'components.graph3.value': 'SurvivalPct',
              },
            },
            data: { compositeId: 'tripleGauge' },
          },
        ],
        [[4, 0.1], 'pageSpacer'],
        [[4, '#'], { id: 'playerStatsAvgContatiner', content: 'playerStatsAvgContatiner_Sub' }],
        [
          [4, 0.75],
          {
            renderer: 'SimpleComposite',
            dataResolver: { ...statistics, playerDataRequired: { value: 'HitPct' } },
            data: { compositeId: 'barGraph', text: '::label_hit_ratio', image: 'gen_icon_target', value: 0 },
          },
        ],
      ]),
    },
  },

  /** Statistics for each battle or for all time. */
  playerStatsAvgContatiner_Sub: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 0.5],
          [4, 0.05],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'TabDataWheelSelector',
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'stattype' },
          data: {
            compositeId: 'TabTextWheel',
            selectedItemId: 'avg',
            TabText: 0,
            tabs: ['::button_label_per_battle', '::button_label_all_time'],
            tabContext: [{ stattype: 'avg' }, { stattype: 'total' }],
            dividerstyle: 'flat width:2',
          },
        },
        { renderer: 'SimpleComposite', data: { compositeId: 'DarkOrangeLine' } },
        { id: 'playerStatsContainerForTab', content: 'playerStatsContainerForTab_Sub' },
      ],
    },
  },

  playerStatsContainerForTab_Sub: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 0,
        layoutList: [
          [4, 1.4],
          [4, 0.5],
          [4, 0.5],
          [4, 0.05],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'SimpleComposite',
          dataResolver: {
            ...statistics,
            playerDataRequired: {
              'components.vehicleDestroyValue.value': 'Kills',
              'components.spottedVehiclesValue.value': 'Spotted',
              'components.baseCaptureValue.value': 'CapturePoints',
              'components.baseDefenseValue.value': 'DefensePoints',
            },
          },
          data: { compositeId: 'playerStatAvgStats' },
        },
        {
          renderer: 'SimpleComposite',
          dataResolver: { ...statistics, playerDataRequired: { value: 'DamageDealt' } },
          data: { compositeId: 'imageStat', text: '::label_damage_caused', image: 'gen_icon_damagecaused', value: 0 },
        },
        {
          renderer: 'SimpleComposite',
          dataResolver: { ...statistics, playerDataRequired: { value: 'ShotsFired' } },
          data: { compositeId: 'imageStat', text: '::label_shots_fired', image: 'gen_icon_shotsfired', value: 0 },
        },
        { renderer: 'SimpleComposite', data: { compositeId: 'DarkOrangeLine' } },
      ],
    },
  },

  playerStatsRatio_Sub: {
    default: {
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, borderSize: 0 }, [
        [[2, 0.5], { renderer: 'Text', data: { ...ratioLabel, text: '::label_kill_death_ratio' } }],
        [[2, 0.5], { renderer: 'Text', data: { ...ratioLabel, text: '::label_damage_caused_received' } }],
        [
          [2, 0.5],
          {
            renderer: 'MeterInfographic',
            dataResolver: { ...statistics, playerDataRequired: { value: 'KillDeathRatio' }, dataScale: halved },
            data: { value: 0, maxValue: 2 },
          },
        ],
        [
          [2, 0.5],
          {
            renderer: 'MeterInfographic',
            dataResolver: {
              ...statistics,
              playerDataRequired: { value: 'DamageDealtReceivedRatio' },
              dataScale: halved,
            },
            data: { value: 0, maxValue: 2 },
          },
        ],
        [
          [2, 0.5],
          {
            elementDef: 'statRatioStatValue',
            dataResolver: {
              ...statistics,
              stattype: 'total',
              playerDataRequired: {
                'components.ratio.value': 'KillDeathRatio',
                'components.ratioTop.value': 'Kills',
                'components.ratioBottom.value': 'Deaths',
              },
            },
          },
        ],
        [
          [2, 0.5],
          {
            elementDef: 'statRatioStatValue',
            dataResolver: {
              ...statistics,
              stattype: 'total',
              playerDataRequired: {
                'components.ratio.value': 'DamageDealtReceivedRatio',
                'components.ratioTop.value': 'DamageDealt',
                'components.ratioBottom.value': 'DamageReceived',
              },
            },
          },
        ],
        [[4, 0.4], 'pageSpacer'],
        [[4, 0.5], { elementDef: 'statsSubHeader', data: { text: '::label_mastery_badges' } }],
        [[4, 0.2], 'pageSpacer'],
        [
          [4, 1],
          {
            renderer: 'SimpleComposite',
            dataResolver: {
              ...statistics,
              optional: true,
              playerDataRequired: {
                'components.valueMasterClass.value': 'MasteryAceTotal',
                'components.value1stClass.value': 'Mastery1stClassTotal',
                'components.value2ndClass.value': 'Mastery2ndClassTotal',
                'components.value3rdClass.value': 'Mastery3rdClassTotal',
              },
            },
            data: { compositeId: 'MasteryBadges' },
          },
        ],
        [[4, 0.2], 'pageSpacer'],
        [[4, 0.5], { elementDef: 'statsSubHeader', data: { text: '::label_vehicles_used' } }],
        [[4, '#'], { id: 'playerStatsVehicleUsage', content: 'playerStatsVehicleUsage_Sub' }],
      ]),
    },
  },

  playerStatsVehicleUsage_Sub: {
    default: vehicleUsage,
    tablet_noNav: {
      ...vehicleUsage,
      // biome-ignore format: a line is a row of the screen
      layout: { numColumns: 5, layoutList: [[3, 3], [2, 3]] },
      elements: [vehicleUsageGraph, { renderer: 'SimpleComposite', data: { compositeId: 'vehicleUsedLrgLabel' } }],
    },
  },
} satisfies LayoutTable
