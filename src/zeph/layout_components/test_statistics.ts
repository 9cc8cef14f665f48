/*
 * Assembles a table of screens as plain data: a key names a screen, and its default entry holds a
 * grid and the elements that fill it in order. Resolvers are descriptions, not calls: they say
 * where values come from and which paths of an element's data receive them. Screens find each
 * other by strings, so a renamed key must be changed wherever it is a target: graphTest's wheel
 * loads graphTest2 into the tile with the id graphscreen and sets graph_data, which graphTest2
 * picks up. AverageTest differs in getting its grid from tilesOnGrid, which takes each tile's size
 * paired with its element.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { averageFigures, bannerFigures, highestFigures, overallFigures } from '../element_definitions/battle_figures.ts'
import { recordElements } from '../element_definitions/records.ts'
import { block, playersBattles, randomBattlesFirst } from './record_parts.ts'
import { rule } from './service_record.ts'

/**
 * The screens take this by shorthand, so the constant must keep the name of the layout property it
 * fills. In AverageTest it stands before the spread of tilesOnGrid, so a property of the same name
 * in that result would win.
 */
const loadingLayout = 'genericLoadingScreen'

/**
 * The single quotes are deliberate: JavaScript must not fill in battleType here, because the
 * placeholder has to stay in the string until the layout is resolved. Template strings below only
 * prepend this text. In accordTest, contentKey becomes 'statistics.${battleType}.battles > 0', and
 * with pvp filled in it asks for statistics.pvp.battles > 0. A result of true leads to
 * accordTest_Sub, false to playerStatNoBattle_Sub.
 */
const statistics = 'statistics.${battleType}'
/**
 * The account key comes after the spread, so it replaces any that playersBattles has, while
 * playersBattles itself stays unchanged. The value is the name of a context key, not an account
 * number. Uses below spread this object once more and add their own fields, so fields don't leak
 * from one tile to another. AverageTest mixes sources: its banner takes playersBattles as it is,
 * its overall block takes this one, and its averages and highest figures take theirBattles.
 */
const ownBattles = { ...playersBattles, account_idRef: 'loggedInId' }
/** Of the record that has been open last. */
const theirBattles = { resolver: 'Player_Stats', account_idRef: 'stat_id' }

/**
 * Asks for the values of one fixed ship. In shipData the key is the path in the element's data
 * that is written, and the value is the path in the ship's data that is read: {
 * 'components.value.value': 'armour.health' } puts the health into the value component. Swapping
 * the two sides would still satisfy the type, as both are strings. Each call returns a new object,
 * so callers can't disturb each other's mapping.
 */
const shipValues = (shipData: Record<string, string>) => ({
  resolver: 'Ship_Stats',
  shipDataArray: [{ shipId: '4290689008', shipData }],
})
/**
 * One figure feeds three places: with an armour.total of 120, the number shown, the start of the
 * graph and its end all become 120. The accordion in accordTest_Sub spreads this map and adds a
 * fourth entry for the health, which leaves the map itself as it is for armourBar.
 */
const armour = {
  'components.graphValue.value': 'armour.total',
  'components.graph.start': 'armour.total',
  'components.graph.end': 'armour.total',
}
/**
 * accordTest_Sub and linegraphTester hold this very object, not copies, so a change here shows in
 * both, and a screen that needs a variant should spread it first. The paths in armour fit the
 * parts of the composite named here; another compositeId would need other paths.
 */
const armourBar = {
  renderer: 'SimpleComposite',
  dataResolver: shipValues(armour),
  data: { compositeId: 'shipStatBarGraph' },
} satisfies LayoutElement

/** Series of the graphs: what a day has brought in each battle. */
const averages = {
  avgXP: 'xp / (battles || 1)',
  avgDamage: 'damage_dealt / (battles || 1)',
  winPercentage: 'wins / (battles || 1)',
}

/**
 * Gives only the label; the number has to come from a resolver that writes to
 * components.value.value. The Battles tile adds one beside the spread. The Health body has none of
 * its own: the entry for that path stands in the resolver of the accordion around it.
 */
const figure = (text: string) => ({
  renderer: 'SimpleComposite',
  data: { compositeId: 'zeph_StatsIdent', components: { label: { text } } },
})

/**
 * Both ends of the accordion's signal spread this, so group and prefix can't drift apart. Opening
 * the accordion emits these two with the eventName enable, closing it emits them with disable, and
 * the drop arrow in the header listens under the same group and prefix for just those two names.
 * An event renamed on one side only would leave the arrow without its signal.
 */
const survivability = { group: 'survivability', prefix: 'survivability' }

/**
 * Taken from the regular record so that AverageTest shows the same block. The header is used as
 * the same object, so it must not be altered here. Of the body only the html is used: replace
 * returns a new string, which leaves the record's own definition intact. Each replace changes just
 * the first match, and if the record's html no longer contains {{data.battles}} or
 * {{data.victories}} in exactly this spelling, the text passes through unchanged without an error
 * and that figure loses its touch mark.
 */
const { headerElement, bodyElement } = recordElements.playerOverallStats.data

/** The developers' screens for ships, skills and the statistics of players. */
export const testStatistics = {
  moduleTest: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 1],
          [4, '#'],
        ],
      },
      loadingLayout,
      elements: [
        {
          renderer: 'Text',
          touchHandler: 'Button',
          data: { text: 'Home Context Test', target: 'maincontent', targetLayout: 'homeScreen' },
        },
        {
          renderer: 'TileList',
          dataResolver: { resolver: 'Module_List', saveToRef: 'listdata' },
          data: {
            ship_id: 4287510224,
            formatAs: 'listoflists',
            listItemRenderer: 'Modules',
            listDataTemplate: {
              compositeId: 'ModuleSelector',
              text: '(selected module name)',
              popupStyleClass: 'modulePopUp',
            },
          },
        },
      ],
    },
  },

  accordTest: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        borderSize: 0,
        sideGutters: false,
        layoutList: [
          [1, 0.5],
          [1, '#'],
        ],
      },
      loadingLayout,
      elements: [
        {
          renderer: 'DropDownList',
          touchHandler: 'DropDownList',
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'battleType' },
          data: {
            contextItem: 'battleType',
            selectedItemId: 'pvp',
            items: [
              { context: 'pvp', text: '::text_random_battles', imageLeft: 'icon_battle_pvp' },
              { context: 'pve', text: '::text_coop_battles', imageLeft: 'icon_battle_coop' },
              { context: 'rank_solo', text: '::text_ranked_battles', imageLeft: 'icon_battle_ranked' },
            ],
            arrowImage: 'icon_arrow_right_02',
            enabledArrowImage: 'icon_arrow_down_02',
          },
        },
        {
          id: 'playerStats',
          dataResolver: [
            {
              pipeline: [randomBattlesFirst, { ...ownBattles, fields: { contentKey: `${statistics}.battles > 0` } }],
            },
          ],
          content: {
            defaultLayout: 'accordTest_Sub',
            contextItem: 'playerStats',
            targetLayout: { false: 'playerStatNoBattle_Sub', true: 'accordTest_Sub' },
          },
        },
      ],
    },
  },
  accordTest_Sub: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        borderSize: 0,
        sideGutters: false,
        layoutList: [
          [1, 0.4],
          [1, '#'],
          [1, 0.4],
          [1, '#'],
        ],
      },
      loadingLayout,
      elements: [
        armourBar,
        {
          renderer: 'Accordion',
          touchHandler: 'Accordion',
          dataResolver: shipValues({ ...armour, 'components.value.value': 'armour.health' }),
          data: {
            accordionGroup: 'statA',
            headerElement: {
              renderer: 'SimpleComposite',
              data: {
                compositeId: 'shipStatBarGraph',
                components: {
                  label: { text: 'Survivability' },
                  dropArrow: { events: { ...survivability, listen: { enable: true, disable: true } } },
                },
              },
            },
            bodyElement: figure('Health'),
            events: {
              emit: {
                open: [{ ...survivability, eventName: 'enable' }],
                close: [{ ...survivability, eventName: 'disable' }],
              },
            },
          },
        },
        {
          ...figure('Battles'),
          dataResolver: { ...ownBattles, fields: { 'components.value.value': `${statistics}.battles` } },
        },
        {
          elementDef: 'playerHighestStats',
          dataResolver: { pipeline: [{ ...ownBattles, fields: highestFigures(statistics) }] },
          data: { expanded: false },
        },
      ],
    },
  },

  graphTest: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 0.3],
          [4, '#'],
        ],
      },
      loadingLayout,
      elements: [
        {
          renderer: 'TabDataWheelSelector',
          layout: { marginBottom: 0 },
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'graph_data' },
          data: {
            compositeId: 'graphSelector',
            selectedItemId: 'avgDamage',
            TabText: 0,
            tabs: ['Avg Damage', 'Kill/Death', 'Victories', 'Avg XP'],
            tabContext: [
              { graph_data: 'avgDamage' },
              { graph_data: 'killdeath' },
              { graph_data: 'winPercentage' },
              { graph_data: 'avgXP' },
            ],
            target: 'graphscreen',
            targetLayout: ['graphTest2', 'graphTest2', 'graphTest2', 'graphTest2'],
          },
        },
        { id: 'graphscreen', content: 'graphTest2' },
      ],
    },
  },
  graphTest2: {
    default: {
      layout: { numColumns: 4, layoutList: [[4, 4]] },
      loadingLayout,
      elements: [
        {
          renderer: 'LineGraph',
          dataResolver: [
            // The graph plots what the wheel has chosen.
            {
              resolver: 'ContextInitializer',
              contextItem: 'graph_data',
              selectedItemIdRef: 'graphData',
              updateData: true,
            },
            {
              resolver: 'Stats_By_Date',
              account_idRef: 'loggedInId',
              dayRange: 7,
              format: 'DaysWithData',
              graphData: averages,
            },
          ],
          data: { graphData: 'avgDamage', numLabels: 6, roundingMode: 'round', digits: 2 },
        },
      ],
    },
  },
  statsbydate: {
    default: {
      layout: { numColumns: 4, layoutList: [[4, '2']] },
      loadingLayout,
      elements: [
        {
          renderer: 'LineGraph',
          dataResolver: {
            resolver: 'Stats_By_Date',
            account_idRef: 'loggedInId',
            gameType: 'pvp',
            dayRange: 28,
            format: 'DaysWithData',
            graphData: averages,
          },
          data: {
            graphData: 'avgDamage',
            roundingMode: 'round',
            digits: 2,
            multiplyBy100: false,
            numLabels: 4,
            noResultsLabel: '::label_no_results',
            fontEm: 2,
          },
        },
      ],
    },
  },
  linegraphTester: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 0.5],
          [4, 3],
        ],
      },
      loadingLayout,
      elements: [
        armourBar,
        {
          renderer: 'LineGraph',
          dataResolver: {
            resolver: 'Stats_By_Date',
            account_idRef: 'loggedInId',
            dayRange: 28,
            format: 'DaysWithData',
            // The days stay as they are: the name below is the graph's.
            graphData: null,
          },
          data: {
            graphData: 'battles',
            roundingMode: 'round',
            leftPadding: 30,
            lineWidth: 1,
            boxAlpha: 1,
            dotColor: '#fbb041',
            backgroundColor: '#13313c',
            boxColor: '#001e28',
          },
        },
      ],
    },
  },

  skillTester: {
    default: {
      layout: { numColumns: 4, layoutList: [[4, '#']] },
      loadingLayout,
      elements: [
        {
          renderer: 'Captain_Skills',
          touchHandler: 'Pop_Up',
          dataResolver: { resolver: 'Captain_Skills', saveToRef: 'captain_skills' },
          data: { popUpHeaderSubText: '::label_training_cost' },
        },
      ],
    },
  },

  compTest: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, borderSize: 0, noBottomMargin: true, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [
        { elementDef: 'optionMenuButton', data: { targetLayout: 'shopPurchaseComplete' } },
        { renderer: 'SimpleComposite', data: { compositeId: 'optionMenuButton' } },
      ],
    },
  },

  shipStatsDetail_Test: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [
        {
          renderer: 'HtmlTemplate',
          data: { html: '<img src="{{img.Cruiser}}" style="height: 1.5em"> VI Sample Cruiser' },
        },
      ],
    },
  },

  /** A record whose blocks don't remember whether they are open. */
  AverageTest: {
    default: {
      loadingLayout,
      ...tilesOnGrid({ ...block, noBottomMargin: true }, [
        [
          [1, '#'],
          {
            renderer: 'SimpleComposite',
            dataResolver: { ...playersBattles, fields: bannerFigures(statistics) },
            data: { compositeId: 'statsMedalBanner' },
          },
        ],
        ...rule(0.15),
        [
          [1, '#'],
          {
            renderer: 'Accordion',
            touchHandler: 'Accordion',
            dataResolver: { pipeline: [{ ...ownBattles, fields: overallFigures(statistics) }] },
            data: {
              expanded: false,
              accordionGroup: 'statA',
              disableBodyTouch: true,
              headerElement,
              bodyElement: {
                renderer: 'HtmlTemplate',
                touchHandler: 'PopUp',
                data: {
                  html: bodyElement.data.html
                    .replace('{{data.battles}}', '<b {{touch.data.touch1}}>{{data.battles}} ×</b>')
                    .replace('{{data.victories}}', '<b {{touch.data.touch2}}>{{data.victories}}</b>'),
                  touch1: { target: 'maincontent', targetLayout: 'oskelTestPopup' },
                  touch2: { popUpLayout: 'oskelTestPopup' },
                  touch3: { popUpLayout: 'module_Stub' },
                },
              },
            },
          },
        ],
        ...rule(),
        [
          [1, '#'],
          {
            elementDef: 'playerAvgStats',
            dataResolver: { pipeline: [{ ...theirBattles, fields: averageFigures(statistics) }] },
          },
        ],
        ...rule(),
        [
          [1, '#'],
          {
            elementDef: 'playerHighestStats',
            dataResolver: { pipeline: [{ ...theirBattles, fields: highestFigures(statistics) }] },
          },
        ],
        ...rule(),
        [
          [1, '#'],
          {
            id: 'playerStatBottom',
            content: {
              contextItem: 'battleType',
              targetLayout: {
                pvp: 'playerStatAchievements_Sub',
                rank_solo: 'playerStatGraph_Sub',
                pve: 'playerStatGraph_Sub',
                club: 'playerStatGraph_Sub',
              },
              defaultLayout: 'playerStatGraph_Sub',
            },
          },
        ],
      ]),
    },
  },
} satisfies LayoutTable
