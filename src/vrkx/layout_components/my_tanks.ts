/*
 * Builds the list of a player's vehicles and the page of a single vehicle, whose parts communicate
 * through context items. The sort picker and the garage button set sortTanksBy and garagefilter,
 * and the grouping pipeline takes both up. The page of one vehicle finds the vehicle through
 * tank_id and the player through stat_id, so both must be in the context when it opens. Its wheel
 * sets stattypeTank, which switches the tiles of tankStatsTab_Sub between averages and totals.
 * Tiles that are the same in both variants of that page come from one record, and small functions
 * build those that differ.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutDefinition, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { withThisVehicle } from './vehicle_figures.ts'

/** What the player whose record is open has achieved with the chosen vehicle. */
const tankStatistics = { resolver: 'PlayerTankStat', account_idRef: 'stat_id', contextTank: 'tank_id' }

/** Means or totals, as the wheel above them says. */
const chosenStatistics = { ...tankStatistics, statTypeContext: 'stattypeTank' }

/**
 * Puts the mastery achievement into context.achievements. Both pipelines that use it place it in a
 * step before the resolver that delivers the player's mastery image, one for the rows of the list
 * and one for the picture of a single vehicle. Keep that order, so that the context is filled by
 * the time the player's data arrives.
 */
const masteryMark = {
  resolver: 'AllAchievements',
  optional: true,
  select: ['markOfMastery'],
  saveTo: 'context.achievements',
}

/** Output addresses of a row to what they show. */
const rowMapping = {
  'components.tankName.text': 'name',
  'components.tankBG.image': 'tankBG',
  'components.tankImage.image': 'tankImage',
  'components.tankIcon.image': 'tankIcon',
  'components.tankTier.value': 'tankTier',
  'components.victoryValue.value': 'winpct',
  'components.battleFoughtValue.value': 'battles',
  'components.tankMastery.image': 'tankMastery',
  id: 'id',
  name: 'name',
  tankInfo: 'tankInfo',
  playerStats: 'playerStats',
  winpct: 'winpct',
  battles: 'battles',
  victories: 'victories',
}

/** Groups the vehicles of the open record, those of the garage alone if the screen says so. */
export const groupedTanks = (garageFilter?: { garagefilterContext: string }) => ({
  pipeline: [
    [
      'AllTiers',
      { resolver: 'AllTypes', fieldMap: { name: 'title' } },
      { resolver: 'AllNations', fieldMap: { name: 'title' } },
      masteryMark,
    ],
    { resolver: 'ContextInitializer', contextItem: 'sortTanksBy' },
    'ContextualTileList',
    { resolver: 'PlayerTankList', account_idRef: 'stat_id', ...garageFilter, mapping: rowMapping },
  ],
})

/**
 * These become the keys of the contexts object: groupPlugins('ExpandingTankList') yields six
 * entries, from Name to Tier, all with equal content. Their order has no effect on what is shown.
 * The names must agree with the values in sortPicker and with the keys of the drop-down for
 * another player's vehicles. A new sorting therefore needs an entry in all three places, or its
 * groups have no plug-in.
 */
const sortings = ['Name', 'Victories', 'Battles', 'Nation', 'Class', 'Tier']

/** However the vehicles are sorted, the same plug-ins show and open their groups. */
const groupPlugins = (listItemRenderer: string) =>
  Object.fromEntries(
    sortings.map((sorting) => [
      sorting,
      { listItemRenderer, listItemTouchHandler: 'TankPicker', listItemStyleClass: 'tankgroup' },
    ]),
  )

/**
 * Belongs to the template of a single vehicle, which sits at a different depth in the two lists.
 * In tankListData it goes into the inner listDataTemplate, because the outer one describes the
 * expanding row. The list of squares has no such inner level and spreads it straight into its only
 * template.
 */
const textClasses = {
  defaultTextClass: 'font2 bold color2',
  textClasses: ['font2 bold color8', 'font2 bold color1', 'font2 bold color20'],
}

/** What a list of a player's vehicles holds beside its own groups. */
export const tankListData = {
  embeddedList: true,
  contextItemRef: 'sortTanksBy',
  selectedItemId: 'Class',
  numColumns: 1,
  contexts: groupPlugins('ExpandingTankList'),
  listDataTemplate: {
    listItemRenderer: 'SimpleComposite',
    listItemStyleClass: 'tankrow',
    listDataTemplate: { compositeId: 'myTankList', ...textClasses, targetLayout: 'tankStatScreen' },
    targetLayout: 'tankStatScreen',
  },
  collapseNonSelected: true,
  autoscrollSelected: true,
  listdata: [],
}

/**
 * The name sortTanksBy stands here three times: for the resolver that initializes it, for reading
 * the initial selection and for storing the choice. All three must stay equal to the name in
 * groupedTanks and in tankListData, or the picker would change a value that the list doesn't
 * follow. Each item's value must be one of the sortings above. Another player's list offers the
 * same six choices as a drop-down with texts instead of icons.
 */
export const sortPicker = {
  renderer: 'GenericPicker',
  dataResolver: { resolver: 'ContextInitializer', contextItem: 'sortTanksBy' },
  data: {
    compositeId: 'MyTanksSort',
    pickerComponentName: 'sortItems',
    initialSelectionRef: 'sortTanksBy',
    contextItem: 'sortTanksBy',
    selectedItemId: 'Name',
    items: [
      { image: 'gen_icon_bya-z', value: 'Name' },
      { image: 'gen_icon_byvictory', value: 'Victories' },
      { image: 'gen_icon_bybattle', value: 'Battles' },
      { image: 'gen_icon_bynation', value: 'Nation' },
      { image: 'gen_icon_bytype', value: 'Class' },
      { image: 'gen_icon_bytier', value: 'Tier' },
    ],
  },
} satisfies LayoutElement

/**
 * The filter starts out as true, and the toggle then writes true or false into garagefilter. The
 * button has no direct link to the list: that works only because the same name is passed to
 * groupedTanks as garagefilterContext. The list of another player calls groupedTanks without an
 * argument, and spreading undefined adds no key, so its resolver gets no garage filter at all.
 */
const garageButton = {
  renderer: 'Button',
  touchHandler: 'Button',
  dataResolver: { resolver: 'ContextInitializer', contextItem: 'garagefilter', value: true, always: false },
  data: {
    title: '::button_label_garage_only',
    titleAlign: 'right',
    titlePct: 0.75,
    textAlign: 'left',
    imgTight: true,
    fontEm: 1.4,
    img: 'gen_radiobutton',
    haslit: true,
    litClass: 'in_garage_lit',
    unlitClass: 'in_garage_unlit',
    contextToggle: { on: { garagefilter: true }, off: { garagefilter: false } },
  },
} satisfies LayoutElement

/**
 * Five sizes for the five elements that each list adds. The picker takes the first row, and the
 * garage button and a pageSpacer share the second, two columns each. That spacer fills the right
 * half: without it the divider would move up beside the button and the list would get the flat
 * 0.15 tile. The type leaves out elements, so the compiler can check the rest before a screen
 * completes it.
 */
const vehicleList = {
  layout: {
    numColumns: 4,
    borderSize: 0,
    sideGutters: true,
    // biome-ignore format: a line is a row of the screen
    layoutList: [
      [4, 0.8],
      [2, 0.3], [2, 0.3],
      [4, 0.15],
      [4, '#'],
    ],
  },
  loadingLayout: 'genericLoadingScreen',
} satisfies Omit<LayoutDefinition, 'elements'>

/**
 * One tile for the awards and one for the ribbons of a vehicle, told apart by the category alone.
 * The first resolver supplies the achievements that exist, the second the player's own under
 * playerAchievements, and both are optional. The account reference stands in the resolver and
 * again in the tile's data, and the two must name the same player.
 */
const awards = (category: string, text: string): LayoutElement => ({
  renderer: 'PlayerTankAchievement',
  touchHandler: 'PlayerAchievement',
  dataResolver: [
    { resolver: 'AllAchievements', optional: true, group: true },
    {
      resolver: 'PlayerStat',
      optional: true,
      account_idRef: 'stat_id',
      playerDataRequired: { playerAchievements: 'TankAchievements' },
    },
  ],
  data: { category, text, account_idRef: 'stat_id' },
})

/**
 * Asks the same resolver twice because a request carries one statType, while the tile shows both
 * kinds. The field all.xp is therefore mapped twice: under total it fills totalXPValue, under avg
 * it fills avgXPValue. Since the types are fixed here, these figures don't follow the wheel
 * further down the page, unlike those made from chosenStatistics. Any composite named here needs
 * all three value components, as the phone's and the tablet's do.
 */
const experience = (compositeId: string): LayoutElement => ({
  renderer: 'SimpleComposite',
  dataResolver: [
    {
      ...tankStatistics,
      statType: 'total',
      playerTankDataRequired: {
        'components.totalXPValue.value': 'all.xp',
        'components.maxXPValue.value': 'max_xp',
      },
    },
    { ...tankStatistics, statType: 'avg', playerTankDataRequired: { 'components.avgXPValue.value': 'all.xp' } },
  ],
  data: { compositeId },
})

/**
 * Extra output addresses are spread last, so they add to the three fixed ones or replace one of
 * the same name. The default page passes nothing and gets name, type and tier; the tablet page
 * adds the vehicle's image as a fourth. These are facts about the vehicle itself, so the resolver
 * needs tank_id but no account.
 */
const title = (values?: Record<string, string>): LayoutElement => ({
  renderer: 'SimpleComposite',
  dataResolver: {
    resolver: 'TankStat',
    tankDataArray: [
      {
        contextTank: 'tank_id',
        tankData: {
          'components.TankName.text': 'name',
          'components.TankType.image': 'type',
          'components.TankTier.value': 'level',
          ...values,
        },
      },
    ],
  },
  data: { compositeId: 'tankTitle' },
})

/**
 * The tiles that both variants of tankStatScreen place unchanged; the header also serves
 * playerVehicleScreen. In the picture, the order within each pipeline matters. TankStat first
 * delivers the nation, and NationFetcher then reads it from data.nation to put the matching flag
 * behind the vehicle. The second pipeline loads the mastery achievement before the player's
 * figures. The satisfies clause keeps the exact keys, so a mistyped vehicle.header fails to
 * compile.
 */
const vehicle = {
  header: {
    elementDef: 'pageHeader',
    data: { icon: 'vehiclesIcon', title: '::header_my_tanks', background: 'header_page_vehicles' },
  },
  picture: {
    renderer: 'SimpleComposite',
    dataResolver: [
      {
        pipeline: [
          {
            resolver: 'TankStat',
            tankDataArray: [
              { contextTank: 'tank_id', tankData: { 'components.TankImage.image': 'image', nation: 'nation' } },
            ],
          },
          { resolver: 'NationFetcher', sourceRef: 'data.nation', saveToRef: { 'components.TankBG.image': 'flag' } },
        ],
      },
      {
        pipeline: [
          masteryMark,
          {
            ...tankStatistics,
            playerTankDataRequired: { name: 'masteryName', 'components.TankMastery.image': 'masteryImage' },
          },
        ],
      },
    ],
    data: { compositeId: 'tankStatPic' },
  },
  battles: { id: 'tankBattleStats', content: 'tankStatBattlePerformance_Sub' },
  awards: awards('achievements', '::label_awards'),
  ribbons: awards('ribbons', '::button_label_battle_ribbons'),
  comparison: {
    renderer: 'SimpleComposite',
    touchHandler: 'Button',
    data: {
      compositeId: 'textButton',
      text: '::button_label_compare_tanks',
      target: 'maincontent',
      targetLayout: 'tankComparisonScreen',
      ...withThisVehicle,
    },
  },
} satisfies Record<string, LayoutElement>

/**
 * Only the wording differs between the two callers, which use the button label on the default page
 * and the header text on the tablet. The tile closes the page in both and is as high as the
 * comparison above it, 0.75 or 0.65. Unlike that one, it adds nothing about the vehicle to its
 * data.
 */
const encyclopedia = (text: string): LayoutElement => ({
  renderer: 'SimpleComposite',
  touchHandler: 'Button',
  data: { compositeId: 'textButton', text, target: 'maincontent', targetLayout: 'encyclopediaTankScreen' },
})

/** A player's vehicles: the record's third tab, and the page of one vehicle. */
export const layoutdefs = {
  playerVehicleList: {
    default: {
      ...vehicleList,
      elements: [
        sortPicker,
        garageButton,
        'pageSpacer',
        { renderer: 'Text', data: { text: '', bottomdivider: 'scanlight' } },
        {
          renderer: 'ContextualTileList',
          dataResolver: groupedTanks({ garagefilterContext: 'garagefilter' }),
          data: tankListData,
        },
      ],
    },
  },

  /** The list as a page of its own. No screen leads there. */
  playerVehicleScreen: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 1],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [vehicle.header, { id: 'playerVehicles', content: 'playerVehicleList' }],
    },
  },

  /** The list with a square for each vehicle. No screen leads there. */
  playerVehicleListX: {
    default: {
      ...vehicleList,
      elements: [
        sortPicker,
        garageButton,
        'pageSpacer',
        { renderer: 'Text', data: { text: '', bottomdivider: 'scanlight' } },
        {
          renderer: 'ContextualTileList',
          dataResolver: groupedTanks({ garagefilterContext: 'garagefilter' }),
          data: {
            ...tankListData,
            numColumns: 3,
            contexts: groupPlugins('PlayerTankPicker'),
            listDataTemplate: { ...textClasses, targetLayout: 'tankStatScreen' },
          },
        },
      ],
    },
  },

  tankStatScreen: {
    default: {
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, sideGutters: true, containerBorderSize: 0 }, [
        [[4, 1], vehicle.header],
        [[4, 0.3], title()],
        [[4, 1.5], vehicle.picture],
        [[4, 2.5], experience('MyTanksXP_Phone')],
        [[4, '#'], vehicle.battles],
        [[4, '#'], vehicle.awards],
        [[4, '#'], vehicle.ribbons],
        [[4, 0.75], vehicle.comparison],
        [[4, 0.75], encyclopedia('::button_label_treadex')],
      ]),
    },
    tablet_noNav: {
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, sideGutters: true, containerBorderSize: 0 }, [
        [[4, 1], vehicle.header],
        [[4, 0.3], title({ 'components.TankImage.image': 'image' })],
        [[4, 1.5], vehicle.picture],
        [[4, 1.5], experience('MyTanksXP_Tablet')],
        [[4, '#'], vehicle.battles],
        [[4, '#'], vehicle.awards],
        [[4, '#'], vehicle.ribbons],
        [[4, 0.65], vehicle.comparison],
        [[4, 0.65], encyclopedia('::header_treadex')],
      ]),
    },
  },

  tankStatBattlePerformance_Sub: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 0,
        padding: 0,
        containerBorderSize: 0,
        layoutList: [
          [4, 0.5],
          [4, 0.07],
          [4, 1.5],
          [4, 0.07],
          [4, '#'],
          [4, 1],
        ],
      },
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [
        { elementDef: 'statsSubHeader', data: { text: '::label_battle_performance' } },
        'pageSpacer',
        {
          renderer: 'SimpleComposite',
          dataResolver: {
            ...tankStatistics,
            statType: 'total',
            playerTankDataRequired: {
              'components.graph1.value': 'all.victorypct',
              'components.graph2.value': 'all.battles',
              'components.graph3.value': 'all.survivalpct',
            },
          },
          data: { compositeId: 'tripleGauge' },
        },
        'pageSpacer',
        { id: 'tankStatsAvg', content: 'tankStatsAvgContainer_Sub' },
        {
          renderer: 'SimpleComposite',
          dataResolver: { ...tankStatistics, statType: 'total', playerTankDataRequired: { value: 'all.hitpct' } },
          data: {
            compositeId: 'barGraph',
            value: 0,
            text: '::label_hit_ratio',
            image: 'gen_icon_target',
            topdivider: 'scanlight',
          },
        },
      ],
    },
  },

  tankStatsAvgContainer_Sub: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 0.5],
          [4, '#'],
        ],
      },
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'TabDataWheelSelector',
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'stattypeTank' },
          data: {
            compositeId: 'TabTextWheel',
            selectedItemId: 'avg',
            TabText: 0,
            tabs: ['::button_label_per_battle', '::button_label_all_time'],
            tabContext: [{ stattypeTank: 'avg' }, { stattypeTank: 'total' }],
            bottomdivider: 'scanlight',
          },
        },
        { id: 'tankStatsTab', content: 'tankStatsTab_Sub' },
      ],
    },
  },

  tankStatsTab_Sub: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 0,
        padding: 0,
        containerBorderNoTop: true,
        layoutList: [
          [4, 1.4],
          [4, 0.5],
          [4, 0.5],
        ],
      },
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'SimpleComposite',
          dataResolver: {
            ...chosenStatistics,
            playerTankDataRequired: {
              'components.vehicleDestroyValue.value': 'all.frags',
              'components.spottedVehiclesValue.value': 'all.spotted',
              'components.baseCaptureValue.value': 'all.capture_points',
              'components.baseDefenseValue.value': 'all.dropped_capture_points',
            },
          },
          data: { compositeId: 'playerStatAvgStats' },
        },
        {
          renderer: 'SimpleComposite',
          dataResolver: { ...chosenStatistics, playerTankDataRequired: { value: 'all.damage_dealt' } },
          data: {
            compositeId: 'imageStat',
            value: 0,
            text: '::label_damage_caused',
            image: 'gen_icon_damagecaused',
          },
        },
        {
          renderer: 'SimpleComposite',
          dataResolver: { ...chosenStatistics, playerTankDataRequired: { value: 'all.shots' } },
          data: { compositeId: 'imageStat', value: 0, text: '::label_shots_fired', image: 'gen_icon_shotsfired' },
        },
      ],
    },
  },
} satisfies LayoutTable
