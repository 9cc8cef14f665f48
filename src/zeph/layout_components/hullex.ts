/*
 * Builds the table of layouts behind the encyclopedia's page for one ship: the page with its
 * sections, the screens that its stat bars open, and the drawing of neighbouring ships. Layouts
 * refer to one another by their keys in the table, so renaming a key means changing the strings
 * that name it. Resolvers look up the ship by shipId in the context and write what they find to
 * dotted addresses in an element's data, where the composites pick it up. The helpers run while
 * the table is built; shipBody reads description, which is declared after it, so it can't be
 * called before that constant is set.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { DataRecord } from '../../core/data.ts'
import type {
  LayoutConfig,
  LayoutDefinition,
  LayoutElement,
  LayoutTable,
  ResolverDefinition,
  ResolverSpec,
  TileData,
} from '../../core/tilex/layout_types.ts'
import { iconPopUp, seaBackground } from './app.ts'
import { shipTabs } from './record_parts.ts'
import { always, screenTitle, subscreenTitle } from './title.ts'

/**
 * Used as a shorthand property, so the constant's name has to remain equal to the key in
 * LayoutDefinition. Helpers such as shipBody, details and researchLine put it into what they
 * return, so their callers need not add it; layouts written out in the table name it themselves,
 * except encyclopedia_ShipItem, which does without.
 */
const loadingLayout = 'genericLoadingScreen'
/**
 * The common grid is only partial because the list of cells differs from layout to layout. It is
 * spread first and layoutList follows, so a key written after the spread wins over one from here.
 * With a single column, the first number of a cell in these layouts is 1, and the second gives its
 * height: [1, 0.25] is a fixed gap, while '#' makes the cell as high as its content. The research
 * line and the selector bar don't use it, since they need 4 and 7 columns.
 */
const page = { numColumns: 1, tileAspectRatio: 4 } satisfies Partial<LayoutConfig>

// The ship's page

/** Shows the picture of the ship between what is fixed above and the figures below. */
const shipBody = (header: string | LayoutElement): LayoutDefinition => ({
  background: seaBackground,
  loadingLayout,
  ...tilesOnGrid(page, [
    [[1, 0], subscreenTitle('::header_ships')],
    [[1, '#'], header],
    [[1, '#'], description],
    [[1, '#'], { id: 'encyclopediaStats_section', content: 'encyclopedia_shipStats_Unified' }],
    [[1, 0.25], 'pageSpacer'],
    [[1, '#'], { id: 'encyclopediaModule_section', content: 'encyclopedia_ship_module_sub' }],
    [[1, '#'], { id: 'encyclopediaUpgrade_section', content: 'encyclopedia_upgrade_Sub', styleClass: 'tilex12' }],
    [[1, '#'], { id: 'encyclopediaNextShip_section', content: 'encyclopedia_nextShip_Sub', styleClass: 'tilex12' }],
    [[1, '#'], 'pageSpacer'],
  ]),
})

/** Price and hit points of the ship as it is bought. They unfold to its description. */
const description = {
  renderer: 'Accordion',
  touchHandler: 'Accordion',
  layout: { marginBottom: 1 },
  dataResolver: [
    {
      pipeline: [
        {
          resolver: 'Ship_Stats',
          shipDataArray: [
            {
              contextShip: 'shipId',
              modules: {},
              shipData: {
                'components.hpValue.value': 'armour.health',
                'components.crValue.value': 'price_value',
                'components.crImage.image': 'price_currency',
                shipDescription: 'description',
              },
            },
          ],
        },
      ],
    },
    { resolver: 'Ship_Prerequisite', ship_idRef: 'context.shipId', saveToRef: { 'components.xpValue.value': 'xp' } },
  ],
  data: {
    accordionGroup: 'accountHeader',
    disableBodyTouch: true,
    disableParentContainerRerender: false,
    headerElement: {
      renderer: 'SimpleComposite',
      data: {
        compositeId: 'shipHeader_Stats',
        components: {
          dropArrow: {
            events: {
              group: 'headerGroup',
              prefix: 'headerGroup',
              listen: { enable: 'enable', disable: 'disable' },
            },
          },
        },
      },
    },
    bodyElement: {
      renderer: 'HtmlTemplate',
      data: { html: '<div class="shipDescription">{{data.shipDescription}}</div>' },
    },
    events: {
      emit: {
        open: [{ group: 'headerGroup', prefix: 'headerGroup', eventName: 'enable' }],
        close: [{ group: 'headerGroup', prefix: 'headerGroup', eventName: 'disable' }],
      },
    },
  },
} satisfies LayoutElement

/** The kinds of strength that the page has a bar for, with their places in a ship's profile. */
const statSources = {
  armour: 'armour.total',
  artillery: 'weaponry.artillery',
  aircraft: 'weaponry.aircraft',
  anti_aircraft: 'weaponry.anti_aircraft',
  torpedoes: 'weaponry.torpedoes',
  mobility: 'mobility.total',
  concealment: 'concealment.total',
}

/**
 * Taken from the keys above, so a misspelt kind in a call of statBar or barValues fails to
 * compile. A new key in statSources widens the type and has its values fetched without further
 * work, but no bar follows from that alone: encyclopedia_shipStats_Unified also needs an entry of
 * the same name made by statBar, and the name in its own statTypes list, which is written out by
 * hand.
 */
type StatType = keyof typeof statSources

/** From what the ship comes with to what the chosen modules make of it. */
const barValues = (statType: StatType) => {
  // The place is the same in both profiles, and only the prefix tells them apart. For 'torpedoes'
  // it is 'weaponry.torpedoes', so graph.start reads 'default_profile.weaponry.torpedoes' while
  // graph.end reads 'weaponry.torpedoes' from the profile worked out with the selected modules.
  // The figure and its text use the latter too, so the number beside the bar agrees with the bar's
  // end. With no module changed, start and end would be expected to coincide, which leaves nothing
  // to colour as a gain or loss.
  const source = statSources[statType]
  // This is where the bar's components lie inside the data of the ShipStatsGraph element. That
  // data holds each bar under its kind, and the bar made by statBar has its own data.components,
  // which gives 'torpedoes.data.components' for torpedoes. The keys of the returned object are
  // therefore targets and its values are sources, the same direction as in saveToRef. If a bar
  // were stored under another key than its kind, its values would be written beside it and the bar
  // would stay without them.
  const values = `${statType}.data.components`
  return {
    [`${values}.graphValue.value`]: source,
    [`${values}.graphValue.text`]: source,
    [`${values}.graph.start`]: `default_profile.${source}`,
    [`${values}.graph.end`]: source,
  }
}

/**
 * Object.keys is typed as returning plain strings, so the cast brings back the union; it holds
 * because statSources is a literal with just these keys. The page maps the list through barValues
 * and merges the results into one shipData: 7 kinds with 4 addresses each make 28 entries, plus
 * the one that saves the ship's type to the context. Nothing is overwritten in the merge, since
 * each address begins with its own kind. The order here doesn't set the order of the bars.
 */
const statTypes = Object.keys(statSources) as StatType[]

/** Zeros there mean that the ship has nothing of the kind, and no bar. */
const hideZeroStats = Object.fromEntries(
  [barValues('torpedoes'), barValues('aircraft')].flatMap(Object.keys).map((address) => [address, true]),
)

/**
 * The kind passed in has to be the key under which the bar is stored, because barValues fills
 * graphValue and graph by that key. A touch opens targetLayout and hands over two things: the kind
 * as a fixed value, and the chosen modules by reference. That reference is the address the page
 * itself reads as contextModules, so the detail screen works with the same modules as the bar. It
 * arrives there as moduleSelectedId, the name that shipProfile expects in configurationRef; change
 * the two together.
 */
const statBar = (statType: StatType, text: string, targetLayout: string) => ({
  renderer: 'SimpleComposite',
  touchHandler: 'Button',
  data: {
    compositeId: 'shipStatBarGraph',
    components: { label: { text }, graphValue: { styled: true } },
    targetContext: { shipStatType: statType },
    targetContextRef: { moduleSelectedId: 'module_selection_context.moduleIds' },
    target: 'maincontent',
    targetLayout,
  },
})

// What is behind the bars

const shipProfile = { resolver: 'Ship_Profile', ship_idRef: 'shipId', configurationRef: 'moduleSelectedId' }

/** A drawing of the ship's profile, by component values and their places in it. */
const figures = (compositeId: string, values: Record<string, string>): LayoutElement => ({
  renderer: 'SimpleComposite',
  dataResolver: {
    pipeline: [
      {
        ...shipProfile,
        saveToRef: Object.fromEntries(Object.entries(values).map(([id, place]) => [`components.${id}`, place])),
      },
    ],
  },
  data: { compositeId },
})

/** The profile's slots of one kind, each as a drawing of its own. */
const gunSlots = (shipStatType: string, data: TileData): LayoutElement => ({
  renderer: 'ShipStatsGraph',
  dataResolver: [always('shipStatType', shipStatType), shipProfile],
  data,
})

/**
 * One object serves two screens: it follows the main guns on the artillery screen and stands alone
 * on the carrier's, so an edit here changes both. The bar that leads to them has set shipStatType
 * to 'artillery', which is why gunSlots sets it to 'atbas' before the profile is fetched. The
 * template's key in this data is that same word and has to match it. Its values, such as
 * 'gun_rate', are names within one slot, unlike the full places that figures takes, such as
 * 'artillery.gun_rate'.
 */
const secondaryBattery = gunSlots('atbas', {
  headerElement: {
    renderer: 'SimpleComposite',
    compositeId: 'details_header',
    components: { Header: { text: '::label_secondary_battery' } },
  },
  atbas: {
    renderer: 'SimpleComposite',
    compositeId: 'secondary_detail',
    components: {
      header: { text: 'name' },
      value1: { text: 'type' },
      value2: { value: 'gun_rate' },
      value3: { value: 'damage' },
      value4: { value: 'burn_probability' },
      value5: { value: 'distance' },
    },
  },
})

/**
 * The title and the spacer come first, so the first two cells of layoutList belong to them and the
 * caller's elements start at the third. With belowGap that means heights of 0 and 0.1, then '#'
 * for the figures; the artillery screen appends one more '#' cell because it passes a second
 * element. No background is set here: callers that want one spread the result and add it. The two
 * artillery screens don't, as shipStatsDetail_selector, which embeds them, already has the sea
 * background.
 */
const details = (
  title: string,
  layoutList: LayoutConfig['layoutList'],
  ...elements: LayoutElement[]
): LayoutDefinition => ({
  layout: { ...page, layoutList },
  loadingLayout,
  elements: [screenTitle(title), 'pageSpacer', ...elements],
})

/** The title takes no room, a gap follows, and the rest is as high as its content. */
const belowGap = [
  [1, 0],
  [1, 0.1],
  [1, '#'],
] as const

// The line of research

type Place = 'previous' | 'current' | 'nextCenter' | 'nextTop' | 'nextBottom'

/** What the drawing shows of one of its ships; the key `type` is free again afterwards. */
const shipAt = (place: Place, contextShip: string, more?: Record<string, string>): ResolverDefinition[] => [
  {
    resolver: 'Ship_Stats',
    shipDataArray: [
      {
        contextShip,
        modules: {},
        shipData: {
          [`components.${place}_image.image`]: 'ship_image',
          [`components.${place}_name.text`]: 'name',
          [`components.${place}_tier.value`]: 'tier',
          type: 'type',
        },
      },
    ],
  },
  {
    resolver: 'TypeFetcher',
    sourceRef: 'data.type',
    saveToRef: { [`components.${place}_type.image`]: 'img', ...more },
  },
]

/**
 * Returns entries to be spread into a saveToRef, one for each of the six parts, all with the same
 * expression. partsOf('previous', '(previous && 1) || 0') yields
 * 'components.previous_image.visible' and five more, each becoming 1 if the resolver found a
 * previous ship and 0 if not, so the arrow and the link go together with the picture. For
 * nextCenter the expression is simply 'true'. It is needed there because next_ship_previous uses
 * the same composite, 'next_ship_single', without a following ship, and so doesn't switch those
 * parts on.
 */
const partsOf = (place: Place, visible: string) =>
  Object.fromEntries(
    ['image', 'type', 'tier', 'name', 'arrow', 'link'].map((part) => [`components.${place}_${part}.visible`, visible]),
  )

/**
 * The order matters: the first step saves the id to the context as previousId, and the steps from
 * shipAt then look up the ship by that name, as does the link made by linkTo('previousId').
 * forgetPrevious has to run before all this, as it does in each of the three research lines; after
 * it, its 0 would wipe out the id just found. Each Ship_Stats step must also keep its TypeFetcher
 * directly behind it, because the next ship writes to the same data.type and the icon would then
 * be that ship's.
 */
const previousShip: ResolverDefinition[] = [
  {
    resolver: 'Ship_Prerequisite',
    ship_idRef: 'shipId',
    saveToRef: { 'context.previousId': 'previous', ...partsOf('previous', '(previous && 1) || 0') },
  },
  ...shipAt('previous', 'previousId'),
]

/** The first ship of a line has none, and the context would keep that of an earlier page. */
const forgetPrevious = always('previousId', 0)

/**
 * The caller decides what to keep of the answer. The section on the ship page saves nextCount as
 * contentKey to choose between layouts for 0, 1 and 2 following ships, with
 * encyclopedia_next_none_test as the default. The research lines save the ids instead:
 * 'nextShips[0]' goes to nextShipId0 and, where the line forks, 'nextShips[1]' to nextShipId1.
 * Those names are repeated as strings in shipAt and linkTo, so they have to agree, and this step
 * has to come before the shipAt steps that use them.
 */
const nextShips = (saveToRef: Record<string, string>) => ({ resolver: 'Next_Ships', ship_idRef: 'shipId', saveToRef })

/** The other ship takes this one's place, also in the history. */
const linkTo = (shipId: string): DataRecord => ({
  controller: 'ButtonController',
  target: 'maincontent',
  targetLayout: 'encyclopediaShipScreen',
  targetContextRef: { shipId },
  updateCurrNavContext: true,
})

/**
 * The pipeline runs in the order given, so callers list the steps that find ids before those that
 * use them. The components they pass hold just the links; pictures, names, tiers and type icons
 * are added by the pipeline at addresses such as 'components.current_name.text'. The keys of the
 * links must therefore follow the same pattern of place and part, as in nextTop_link. The current
 * ship gets no link, since its page is already open. The single cell [4, '#'] spans all four
 * columns, leaving the arrangement of the ships to the composite.
 */
const researchLine = (
  pipeline: ResolverSpec[],
  data: { compositeId: string; buttonGroup: string; components: DataRecord },
): LayoutDefinition => ({
  layout: { numColumns: 4, tileAspectRatio: 1, borderSize: 0, layoutList: [[4, '#']] },
  loadingLayout,
  elements: [
    {
      renderer: 'SimpleComposite',
      touchHandler: 'MultiComponent',
      layout: { marginBottom: 0 },
      dataResolver: { pipeline },
      data: { ...data, addPageToNavHistory: false, hideZeroStats: { is_premium: false } },
    },
  ],
})

/** A ship of the encyclopedia. */
export const layoutdefs = {
  encyclopediaShipScreen: {
    default: {
      layout: {
        ...page,
        layoutList: [
          [1, '#'],
          [1, '*'],
        ],
      },
      scrolling: false,
      loadingLayout,
      elements: [
        {
          id: 'encyclopediaShip_screen',
          content: {
            contextItem: 'loggedInId',
            targetLayout: { null: 'blankContent_Sub' },
            defaultLayout: 'encyclopediaShipStat_Selector_Sub',
          },
        },
        { id: 'encyclopedia_mainBody', allowscroll: true, content: 'encyclopediaShipScreen_body' },
      ],
    },
  },

  /** This page, and what the player has achieved with the ship. */
  encyclopediaShipStat_Selector_Sub: {
    default: {
      layout: {
        numColumns: 7,
        tileAspectRatio: 1,
        borderSize: 0,
        noBottomMargin: true,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [7, 0.15],
          [2, 0.9], [5, 0.9],
        ],
      },
      loadingLayout,
      background: { color: '#0D3F51' },
      elements: ['pageSpacer', shipTabs('playerStats'), 'pageSpacer'],
    },
  },

  encyclopediaShipScreen_body: {
    default: shipBody('ship_image_header'),
    tablet_noNav: shipBody({ elementDef: 'ship_image_header', data: { compositeId: 'shipHeader_image_tablet' } }),
  },

  encyclopedia_shipStats_Unified: {
    default: {
      layout: { ...page, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [
        {
          renderer: 'ShipStatsGraph',
          dataResolver: {
            resolver: 'Ship_Stats',
            delta: { posColor: '#00ff00', negColor: '#ff0000' },
            shipDataArray: [
              {
                contextShip: 'shipId',
                contextModules: 'module_selection_context.moduleIds',
                shipData: Object.assign({ 'context.selectShipType': 'type' }, ...statTypes.map(barValues)),
              },
            ],
          },
          data: {
            // Bars, also while the context still holds the kind whose figures were shown last.
            statTypes: ['armour', 'aircraft', 'artillery', 'torpedoes', 'anti_aircraft', 'mobility', 'concealment'],
            hideZeroStats,
            armour: statBar('armour', '::text_survivability', 'shipStatsDetail_survivability'),
            artillery: statBar('artillery', '::module_text_artillery', 'shipStatsDetail_selector'),
            aircraft: statBar('aircraft', '::label_aircraft', 'shipStatsDetail_aircraft'),
            anti_aircraft: statBar('anti_aircraft', '::text_aa_guns', 'shipStatsDetail_anti_air'),
            torpedoes: statBar('torpedoes', '::module_text_torpedoes', 'shipStatsDetail_torpedos'),
            mobility: statBar('mobility', '::text_maneuverability', 'shipStatsDetail_maneuverability'),
            concealment: statBar('concealment', '::text_concealment', 'shipStatsDetail_concealment'),
          },
        },
      ],
    },
  },

  encyclopedia_ship_module_sub: {
    default: {
      layout: { ...page, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [
        {
          renderer: 'TileList',
          dataResolver: { resolver: 'Module_List', optional: true, saveToRef: 'listdata' },
          data: {
            ship_idRef: 'shipId',
            formatAs: 'listoflists',
            listItemRenderer: 'Modules',
            listDataTemplate: {
              compositeId: 'ModuleSelector',
              text: '(selected module name)',
              popupStyleClass: 'modulePopUp',
              popupButtonClass: 'tilebackground1',
              popupButtonTextClass: 'font3 colorw2 fontsizeBig',
            },
          },
        },
      ],
    },
  },

  encyclopedia_upgrade_Sub: {
    default: {
      layout: {
        ...page,
        layoutList: [
          [1, 0.1],
          [1, 0.3],
          [1, '#'],
        ],
      },
      loadingLayout,
      elements: [
        'pageSBlueline',
        {
          renderer: 'HtmlTemplate',
          data: { html: '<div class="sectionTitle">{{locstr.::label_upgrades}}</div>' },
        },
        {
          renderer: 'Upgrades',
          touchHandler: 'Pop_Up',
          dataResolver: { resolver: 'Upgrades', optional: true, ship_idRef: 'shipId', saveToRef: 'upgrades' },
          data: { ...iconPopUp, errorText: '::upgrades_not_available', errorStyleClass: 'missingIcons' },
        },
      ],
    },
  },

  /** The ships before and after this one, as far as there is room for them. */
  encyclopedia_nextShip_Sub: {
    default: {
      layout: {
        ...page,
        layoutList: [
          [1, 0.1],
          [1, '#'],
        ],
      },
      loadingLayout,
      elements: [
        'pageSBlueline',
        {
          id: 'playerStatsSelect',
          dataResolver: [{ pipeline: [nextShips({ contentKey: 'nextCount' })] }],
          content: {
            contextItem: 'playerStats',
            targetLayout: { 0: 'encyclopedia_next_none_test', 1: 'next_ship_single', 2: 'next_ship_multi' },
            defaultLayout: 'encyclopedia_next_none_test',
          },
        },
      ],
    },
  },
  encyclopedia_next_none_test: {
    default: {
      layout: { ...page, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [
        {
          id: 'playerNextLayout',
          dataResolver: [
            {
              pipeline: [
                {
                  resolver: 'Ship_Prerequisite',
                  ship_idRef: 'shipId',
                  saveToRef: { contentKey: "(previous && 1) || '0'" },
                },
              ],
            },
          ],
          content: {
            contextItem: 'playerStatsNext',
            targetLayout: { 0: 'blankContent_Sub', 1: 'next_ship_previous' },
            defaultLayout: 'blankContent_Sub',
          },
        },
      ],
    },
  },
  next_ship_previous: {
    default: researchLine([forgetPrevious, ...previousShip, ...shipAt('current', 'shipId')], {
      compositeId: 'next_ship_single',
      buttonGroup: 'nextShip1',
      components: { previous_link: linkTo('previousId') },
    }),
  },
  next_ship_single: {
    default: researchLine(
      [
        forgetPrevious,
        nextShips({ nextShipId0: 'nextShips[0]' }),
        ...previousShip,
        ...shipAt('current', 'shipId'),
        ...shipAt('nextCenter', 'nextShipId0', partsOf('nextCenter', 'true')),
      ],
      {
        compositeId: 'next_ship_single',
        buttonGroup: 'nextShip1',
        components: { previous_link: linkTo('previousId'), nextCenter_link: linkTo('nextShipId0') },
      },
    ),
  },
  next_ship_multi: {
    default: researchLine(
      [
        forgetPrevious,
        nextShips({ nextShipId0: 'nextShips[0]', nextShipId1: 'nextShips[1]' }),
        ...previousShip,
        ...shipAt('current', 'shipId'),
        ...shipAt('nextTop', 'nextShipId0'),
        ...shipAt('nextBottom', 'nextShipId1'),
      ],
      {
        compositeId: 'next_ship_twolink',
        buttonGroup: 'newbutton',
        components: {
          previous_link: linkTo('previousId'),
          nextTop_link: linkTo('nextShipId0'),
          nextBottom_link: linkTo('nextShipId1'),
        },
      },
    ),
  },

  shipStatsDetail_survivability: {
    default: {
      ...details(
        '::text_survivability',
        belowGap,
        figures('survivability_detail', {
          'value1.value': 'armour.health',
          'value2.min': 'armour.citadel.min',
          'value2.max': 'armour.citadel.max',
          'value3.min': 'armour.extremities.min',
          'value3.max': 'armour.extremities.max',
          'value4.min': 'armour.deck.min',
          'value4.max': 'armour.deck.max',
          'value5.min': 'armour.casemate.min',
          'value5.max': 'armour.casemate.max',
        }),
      ),
      background: seaBackground,
    },
  },

  /** A carrier has no main battery. */
  shipStatsDetail_selector: {
    default: {
      layout: { ...page, layoutList: [[1, '#']] },
      background: seaBackground,
      loadingLayout,
      elements: [
        {
          id: 'otherplayernoStatX',
          content: {
            contextItem: 'selectShipType',
            targetLayout: { AirCarrier: 'shipStatsDetail_artillery_carrier' },
            defaultLayout: 'shipStatsDetail_artillery',
          },
        },
      ],
    },
  },
  shipStatsDetail_artillery: {
    default: details(
      '::module_text_artillery',
      [...belowGap, [1, '#']],
      figures('primary_armament_detail', {
        'value0.guns': 'artillery.slots[0].guns',
        'value0.barrels': 'artillery.slots[0].barrels',
        'value1.value': 'artillery.gun_rate',
        'value2.value': 'artillery.rotation_time',
        'value3.value': 'artillery.max_dispersion',
        'value4.value': 'artillery.distance',
        'value5.value': 'artillery.shells.HE.damage',
        'value6.value': 'artillery.shells.HE.burn_probability',
        'value7.value': 'artillery.shells.AP.damage',
      }),
      secondaryBattery,
    ),
  },
  shipStatsDetail_artillery_carrier: {
    default: details('::module_text_artillery', belowGap, secondaryBattery),
  },

  shipStatsDetail_aircraft: {
    default: {
      ...details(
        '::label_aircraft',
        [
          [1, 0],
          [1, 0.2],
          [1, '#'],
        ],
        figures('aircraft_top_detail', {
          'value1.value': 'hull.planes_amount',
          'value3.value': 'torpedo_bomber.squadrons',
          'value4.value': 'dive_bomber.squadrons',
          'value5.value': 'fighters.squadrons',
        }),
        figures('torpedo_bomber_detail', {
          'value1.value': 'torpedo_bomber.prepare_time',
          'value2.text': 'torpedo_bomber.name',
          'value3.value': 'torpedo_bomber.cruise_speed',
          'value4.value': 'torpedo_bomber.max_health',
          'value5.value': 'torpedo_bomber.count_in_squadron.max',
          'value6.value': 'torpedo_bomber.max_damage',
          'value7.value': 'torpedo_bomber.torpedo_max_speed',
          'value8.value': 'torpedo_bomber.torpedo_distance',
        }),
        figures('dive_bomber_detail', {
          'value1.value': 'dive_bomber.prepare_time',
          'value2.text': 'dive_bomber.name',
          'value3.value': 'dive_bomber.cruise_speed',
          'value4.value': 'dive_bomber.max_health',
          'value5.value': 'dive_bomber.count_in_squadron.max',
          'value6.value': 'dive_bomber.max_damage',
          'value7.min': 'dive_bomber.accuracy.min',
          'value7.max': 'dive_bomber.accuracy.max',
        }),
        figures('fighter_detail', {
          'value1.value': 'fighters.prepare_time',
          'value2.text': 'fighters.name',
          'value3.value': 'fighters.cruise_speed',
          'value4.value': 'fighters.max_health',
          'value5.value': 'fighters.count_in_squadron.max',
          'value6.value': 'fighters.max_ammo',
          'value7.value': 'fighters.avg_damage',
        }),
      ),
      background: seaBackground,
    },
  },

  shipStatsDetail_anti_air: {
    default: {
      ...details(
        '::label_antiaircraft',
        [
          [1, 0.1],
          [1, '#'],
        ],
        gunSlots('anti_aircraft', {
          anti_aircraft: {
            renderer: 'SimpleComposite',
            compositeId: 'aa_ship_details',
            components: {
              Header: { text: 'name' },
              value1: { value: 'distance' },
              value2: { value: 'avg_damage' },
            },
          },
          anti_aircraftZero: {
            renderer: 'SimpleComposite',
            compositeId: 'zero_aa',
            components: { Text: { text: '::text_zero_aa' } },
          },
        }),
      ),
      background: seaBackground,
    },
  },

  shipStatsDetail_torpedos: {
    default: {
      ...details(
        '::module_text_torpedoes',
        belowGap,
        figures('torpedo_detail', {
          'value1.guns': 'torpedoes.slots[0].guns',
          'value1.barrels': 'torpedoes.slots[0].barrels',
          'value1.caliber': 'torpedoes.slots[0].caliber',
          'value2.text': 'torpedoes.slots[0].name',
          'value3.value': 'torpedoes.reload_time',
          'value4.value': 'torpedoes.rotation_time',
          'value5.value': 'torpedoes.max_damage',
          'value6.value': 'torpedoes.torpedo_speed',
          'value7.value': 'torpedoes.distance',
        }),
      ),
      background: seaBackground,
    },
  },

  shipStatsDetail_maneuverability: {
    default: {
      ...details(
        '::text_maneuverability',
        belowGap,
        figures('maneuverability_details', {
          'value1.value': 'mobility.max_speed',
          'value2.value': 'mobility.turning_radius',
          'value3.value': 'mobility.rudder_time',
        }),
      ),
      background: seaBackground,
    },
  },

  shipStatsDetail_concealment: {
    default: {
      ...details(
        '::text_concealment',
        belowGap,
        figures('concealment_ship_details', {
          'value1.value': 'concealment.detect_distance_by_plane',
          'value2.value': 'concealment.detect_distance_by_ship',
        }),
      ),
      background: seaBackground,
    },
  },

  // Nothing shows the rest yet.

  encyclopedia_shipStatLayout: {
    default: {
      layout: { numColumns: 4, tileAspectRatio: 1, borderSize: 0, noBottomMargin: true, layoutList: [[4, '#'], '*'] },
      loadingLayout,
      elements: [
        {
          content: {
            targetLayout: 'encyclopedia_ShipItem',
            list: true,
            listData: 'statGroups',
            dataPropertyName: '',
          },
        },
      ],
    },
  },
  encyclopedia_ShipItem: {
    default: {
      layout: { numColumns: 4, tileAspectRatio: 1, borderSize: 4, noBottomMargin: true, layoutList: [[4, '#']] },
      elements: [{ renderer: 'Accordion', touchHandler: 'Accordion', data: {} }],
    },
  },
} satisfies LayoutTable
