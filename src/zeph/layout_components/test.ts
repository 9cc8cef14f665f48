/*
 * Builds a table of trial screens as plain data, keyed by the names through which buttons and
 * nested tiles open them. A press hands on a targetLayout and often a targetContext, and the
 * screen it opens reads that context or fetches its own data through resolvers. In tavinTest, for
 * example, three resolvers run in a pipeline, and the statGroups of the result are copied to a
 * nested layout that lists them. Small functions make the repeated parts, so that a screen states
 * little more than its settings. The statistics screens are spread in first, so an entry here with
 * the same name replaces theirs.
 */
import type {
  LayoutConfig,
  LayoutDefinition,
  LayoutElement,
  LayoutTable,
  TileData,
} from '../../core/tilex/layout_types.ts'
import { iconPopUp } from './app.ts'
import { allShips, lightChosen, matchingShips, tiers } from './ship_list.ts'
import { testStatistics } from './test_statistics.ts'
import { always, alwaysFrom, screenTitle } from './title.ts'

/**
 * Screens take this in as a shorthand property, so the name of the constant is also the key in the
 * layout. Renaming it would rename that key wherever the shorthand stands. The value is the name
 * of a layout, which debugMenu also offers as a button so that it can be looked at by itself.
 */
const loadingLayout = 'genericLoadingScreen'

/** A screen of a single tile. */
const single = (element: LayoutElement, layout?: Partial<LayoutConfig>): { default: LayoutDefinition } => ({
  default: { layout: { numColumns: 4, layoutList: [[4, '#']], ...layout }, loadingLayout, elements: [element] },
})

/**
 * The look and behaviour come from the shared definition 'debugButtons', and just the data is
 * given here. The extra data is spread last, so it can add to the text and target or replace them:
 * 'otherRecorder' adds a targetContext with a statId this way. The target is typed as a plain
 * string, so a misspelt or renamed layout passes the type check and shows up when the button is
 * pressed.
 */
const button = (text: string, targetLayout: string, data?: TileData) =>
  ({ elementDef: 'debugButtons', data: { text, targetLayout, ...data } }) satisfies LayoutElement

/**
 * The name is no more than the label; the screen is told which ship to show by the shipId in the
 * context. A wrong pair therefore opens another ship under the expected label. The number given
 * for Yamato, 4276041424, is also the ship_id that upgradeTest uses, so the two screens can be
 * compared for one ship.
 */
const ship = (name: string, shipId: number) => button(name, 'encyclopediaShipScreen', { targetContext: { shipId } })

/**
 * Partial, because the rows are left to each menu: oskelTestA and ferroTest spread this and add a
 * layoutList of their own. Both start with a row of height 0 across all three columns for the tile
 * that sets the title, followed by the height for their buttons, 0.5 in one and 0.25 in the other.
 * A layoutList added here would be replaced by theirs, since the spread comes first.
 */
const menuGrid = {
  numColumns: 3,
  tileAspectRatio: 1,
  borderSize: 0,
  sideGutters: false,
} satisfies Partial<LayoutConfig>
/**
 * Resolvers that put fixed values under two keys, for a Text tile that has no text of its own and
 * sits in the row of height 0. ferroTest uses this very array, while oskelTestA spreads it into a
 * new one and appends the name of the selected country. Changing the array in place would
 * therefore alter ferroTest, and a value added here appears in both menus.
 */
const menuTitle = [always('backButton', 1), always('TopTitle', 'Debug Menu 2')]

/** Two lines on a panel. */
const note = (title: string, value: string) => ({
  renderer: 'HtmlTemplate',
  data: {
    html: `<div class="modulePopUp center" style="font-size: 1.5em"><b>${title}</b><br><b>{{data.${value}}}</b></div>`,
  },
})

/** The record prefers `statId`, which the player search has written. */
const openPlayer = (targetLayout: string) =>
  ['61000001', '61000003', '61000002 (No Battle)'].map((text) => {
    // The id is the first eight characters of the label, so '61000002 (No Battle)' gives
    // '61000002' and a bare id is kept whole. Labels have to begin with an id of exactly eight
    // digits: a ninth digit would be cut off without any error, and a shorter id would take in
    // part of the text after it.
    const id = text.slice(0, 8)
    // Both keys carry the same id. With stat_id alone, a statId left in the context by an earlier
    // search would win, and the button would open that player instead. The text box of
    // oskelTestPopup writes stat_id too, so both ways of choosing a player meet in the same
    // context item.
    const targetContext = { stat_id: id, statId: id }
    // Aimed at 'maincontent', so the record opens in the main page although the buttons stand in a
    // pop-up. The rows of oskelTestPopup count on three tiles from each call: one text box, two
    // typed buttons, three players, the 'Ship Stats' heading and three players again fill its ten
    // entries. A fourth label would push the heading out of its full-width entry and shift the
    // tiles after it.
    return {
      renderer: 'Text',
      touchHandler: 'Button',
      data: { text, target: 'maincontent', targetLayout, targetContext },
    }
  })
/**
 * The id is not known when the layout is written, so targetContextRef gives a path to read where
 * openPlayer gives a value. The path 'context.stat_id' is the item that the text box fills through
 * updateContext, and it is passed on as statId, the key the record prefers. If the name changes in
 * the text box, it has to change here as well. The text is just a label: both buttons made this
 * way open serviceRecordOther.
 */
const openTypedPlayer = (text: string) => ({
  renderer: 'Text',
  touchHandler: 'Button',
  data: {
    text,
    target: 'maincontent',
    targetLayout: 'serviceRecordOther',
    targetContextRef: { statId: 'context.stat_id' },
  },
})

/** Unfolds to the buttons that choose; its header names what is chosen. */
const filter = (kind: string, label: string, header: TileData, data: TileData, selector: TileData) =>
  ({
    renderer: 'Accordion',
    touchHandler: 'Accordion',
    data: {
      ...data,
      listenForContextChange: true,
      headerElement: {
        renderer: 'FilterHeader',
        data: { label, noSelectionsItem: { label: '::label_any' }, ...header },
      },
      bodyElement: {
        renderer: 'SimpleComposite',
        touchHandler: 'FilterSelectionController',
        data: { buttonTypeName: kind, ...selector },
      },
    },
  }) satisfies LayoutElement

/** Lights its icon and darkens that of the other one. */
const section = (prefix: string, other: string, targetLayout: string) =>
  ({
    renderer: 'SimpleComposite',
    touchHandler: 'Button',
    data: {
      compositeId: 'statTypeSelector',
      components: { icon: { enabled: false, events: { prefix, listen: { enable: true, disable: true } } } },
      events: {
        emit: {
          on: [
            { prefix, eventName: 'enable' },
            { prefix: other, eventName: 'disable' },
          ],
        },
      },
      target: 'playerStatSection',
      targetLayout,
    },
  }) satisfies LayoutElement

/**
 * Made in pairs with the arguments swapped: the first button writes 'bytier' when lit and 'byname'
 * when put out, and the second does the reverse, so the context holds one of the two values
 * whichever is pressed. The tile 'playerStatSection' maps 'bytier' to optionsScreen and 'byname'
 * to optionMenuPage_Sub, and has optionsScreen as its default. In testerB the first button also
 * carries a resolver that names 'bytier' as the value to begin with. A new value needs an entry in
 * that tile's targetLayout, or the default is what it gets.
 */
const sectionToggle = (on: string, off: string) =>
  ({
    renderer: 'Button',
    touchHandler: 'Button',
    data: {
      img: 'icon_button1',
      haslit: true,
      litState: 0,
      buttonGroup: 'playerStatGroup',
      contextToggle: { on: { statLayoutType: on }, off: { statLayoutType: off } },
      target: 'playerStatSection',
      contextItem: 'statLayoutType',
    },
  }) satisfies LayoutElement

/**
 * The text is what the user reads, and the second argument is the value handed to the touch
 * handler, so a label can change freely while the lower-case value cannot. Inside the function the
 * parameter hides the function's own name, which is what lets the shorthand property pick up the
 * string.
 */
const imageSize = (text: string, imageSize: string) => ({
  renderer: 'Text',
  touchHandler: 'ImageSizeButton',
  data: { text, imageSize },
})

/**
 * Without a touchHandler the tile is there to be looked at; section uses the same
 * 'statTypeSelector' composite but adds the handler and events that make it a button. Each call
 * returns a new object, so the two 'statGametypeSelector' tiles of testerB share no data. There
 * each one takes five of the seven columns, after two tiles of one column, which fills the row
 * exactly.
 */
const composite = (compositeId: string) => ({ renderer: 'SimpleComposite', data: { compositeId } })

/**
 * Developers' screens: menus, and small screens that each try a plug-in with fixed settings. No user gets there.
 * `debugMenu` is the first; the console opens it by `app.controller.transition('maincontent', 'debugMenu')`.
 */
export const layoutdefs = {
  ...testStatistics,

  debugMenu: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 0],
          [4, 0.5],
        ],
      },
      loadingLayout,
      elements: [
        screenTitle('::text_debug'),
        button('Tavin Test', 'tavinTest'),
        button('Ferro Tests', 'ferroTest'),
        button('BG TEST', 'backGroundTester'),
        button('Accord Page', 'accordTest'),
        button('Debug Page', 'oskelTestA'),
        button('Test Page', 'oskelTouchTest'),
        button('guest Error', 'guest_shop_error_screen'),
        button('purchaseTest', 'purchaseTest'),
        button('genericLoadingScreen', 'genericLoadingScreen'),
        button('compTest', 'compTest'),
        button('randomTEST', 'PremiumPurchase_EnterSMSCode_TEST'),
      ],
    },
  },

  oskelTestA: {
    default: {
      layout: {
        ...menuGrid,
        layoutList: [
          [3, 0],
          [3, 0.5],
        ],
      },
      loadingLayout,
      elements: [
        { renderer: 'Text', dataResolver: [...menuTitle, alwaysFrom('blah', 'context.selectedCountry.name')] },
        button('graph ', 'graphTest'),
        button('PremiumPurchase_Success ', 'PremiumPurchase_Success'),
        button('languageTest', 'supported_help_text'),
        button('linegraphTester', 'linegraphTester'),
        button('PremiumPurchase_BraintreeLink', 'PremiumPurchase_BraintreeLink'),
        button('testB ', 'testerB'),
        button('PremiumPurchase_EnterSMSCode', 'PremiumPurchase_EnterSMSCode'),
        button('otherRecorder', 'serviceRecordOther', { targetContext: { statId: '61000003' } }),
        button('NeW Touch Test', 'PremiumShop_CountrySelector'),
        ship('Yamato', 4276041424),
        ship('Anshan', 3764270288),
        ship('Essex', 4281317360),
        {
          renderer: 'HtmlTemplate',
          touchHandler: 'PopUp',
          data: { html: '<div class="tilex16 center">Popup Test</div>', popUpLayout: 'module_Stub' },
        },
      ],
    },
  },

  ferroTest: {
    default: {
      layout: {
        ...menuGrid,
        layoutList: [
          [3, 0],
          [3, 0.25],
        ],
      },
      loadingLayout,
      elements: [
        { renderer: 'Text', dataResolver: menuTitle },
        button('Image Size Changer', 'imageSizeTest'),
        button('Module Test ', 'moduleTest'),
        button('Achievement Test ', 'achievements'),
        button('StatsByDate Test ', 'statsbydate'),
        button('Region/Language Test', 'regionTest'),
        button('Next Ships Test', 'nextShipTest'),
        button('Ship Upgrades Test', 'upgradeTest'),
        button('Version Test', 'versionTest'),
        button('SMS Test', 'PremiumPurchase_SMSRequired'),
      ],
    },
  },

  purchaseTest2: {
    default: {
      layout: { numColumns: 4, layoutList: [[4, 0]] },
      loadingLayout,
      elements: [screenTitle('::text_debug'), button('PremiumShop_ItemList_TEST', 'PremiumShop_ItemList_TEST')],
    },
  },

  /** What the transformer makes of its own sample. */
  tavinTest: single({
    dataResolver: {
      pipeline: [
        {
          resolver: 'Account_Level',
          account_idRef: 'loggedInId',
          query: { points_for_level: 'levels[leveling_tier].points' },
        },
        { resolver: 'Ship_Profile', ship_id: 4290689008 },
        { resolver: 'Data_Transformer', saveToRef: 'statData' },
      ],
    },
    content: { targetLayout: 'tavinShipTest', copyDataToContent: { 'statData.statGroups': 'statGroups' } },
  }),
  tavinShipTest: single(
    { content: { list: true, listData: 'statGroups', dataPropertyName: '', targetLayout: 'tavinShipTestItem' } },
    { tileAspectRatio: 1, borderSize: 0, noBottomMargin: true, layoutList: [[4, '#'], '*'] },
  ),
  tavinShipTestItem: {
    default: {
      layout: { numColumns: 4, tileAspectRatio: 1, borderSize: 4, noBottomMargin: true, layoutList: [[4, '#']] },
      elements: [{ renderer: 'Accordion', touchHandler: 'Accordion', data: {} }],
    },
  },

  tavinFilterTest: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        borderSize: 0,
        sideGutters: false,
        noBottomMargin: true,
        layoutList: [
          [1, '#'],
          [1, 0.1],
          [1, '#'],
          [1, 0.1],
          [1, '#'],
          [1, 0.5],
        ],
      },
      loadingLayout,
      elements: [
        filter(
          'type',
          '::label_ship_type??:',
          { imageAfter: true },
          {
            selectedRef: 'filterTypesSelected',
            items: [
              { id: 'Destroyer', label: 'Destroyer', icon: 'Destroyer' },
              { id: 'Cruiser', label: 'Cruiser', icon: 'Cruiser' },
              { id: 'Battleship', label: 'Battleship', icon: 'Battleship' },
              { id: 'AirCarrier', label: 'Carrier', icon: 'AirCarrier' },
            ],
          },
          {
            compositeId: 'filterTypeSelecter',
            saveToRef: 'context.filterTypesSelected',
            transforms: lightChosen('type', 'filterTypesSelected', 4),
          },
        ),
        'pageSpacer',
        filter(
          'tier',
          '::label_tier??:',
          {},
          { selectedRef: 'filterTiersSelected', items: tiers },
          {
            compositeId: 'filterTierSelector',
            saveToRef: 'context.filterTiersSelected',
            transforms: lightChosen('tier', 'filterTiersSelected', 10),
          },
        ),
        'pageSpacer',
        {
          ...filter(
            'nation',
            '::label_nation??:',
            { imageLit: true, imageLitState: 1 },
            { selectedRef: 'filterNationsSelected' },
            {
              compositeId: 'filterNationSelector',
              generateImageNames: true,
              saveToRef: 'context.filterNationsSelected',
              transforms: lightChosen('nation', 'filterNationsSelected', 10),
            },
          ),
          dataResolver: {
            resolver: 'NationFetcher',
            all: true,
            transform: { id: '${id}', label: '${name}', icon: '${id}' },
            saveToRef: 'items',
          },
        },
        {
          renderer: 'SimpleComposite',
          touchHandler: 'Button',
          dataResolver: { pipeline: [allShips, matchingShips] },
          data: {
            compositeId: 'filterButton',
            components: { label: { text: '::button_label_close' } },
            target: '@curr',
            targetLayout: 'tavinFilterTest',
          },
        },
      ],
    },
  },

  oskelTouchTest: {
    default: {
      layout: {
        numColumns: 4,
        tileAspectRatio: 1,
        borderSize: 4,
        noBottomMargin: true,
        layoutList: [
          [4, 0],
          [4, 0.5],
          [4, 0.5],
          [4, '#'],
        ],
      },
      elements: [
        { renderer: 'Text', dataResolver: always('backButton', 1) },
        {
          renderer: 'SimpleComposite',
          touchHandler: 'MultiComponent',
          data: {
            compositeId: 'title_Test',
            text: 'Transition',
            buttonGroup: 'oskelTouchTestA',
            components: {
              image: { controller: 'ButtonController', target: 'maincontent', targetLayout: 'accordTest' },
            },
          },
        },
        {
          renderer: 'SimpleComposite',
          touchHandler: 'MultiComponent',
          data: {
            compositeId: 'title_Test',
            text: 'PopUp',
            buttonGroup: 'oskelTouchTestB',
            components: {
              image: {
                controller: 'ButtonController',
                popUpLayout: 'oskelTestPopup',
                popupData: { closeText: '::button_label_close' },
              },
            },
          },
        },
        {
          renderer: 'HtmlTemplate',
          data: {
            html: `<div class="playerstat">
              <div {{touch.data.battles}}>{{locstr.::label_battles}}<span class="floatright">2</span></div>
              <div {{touch.data.vicpct}}>{{locstr.::label_victories}}<span class="floatright">{{data.victories}} ({{data.victoriespct}}%)</span></div>
            </div>`,
          },
        },
        {
          renderer: 'TabDataWheelSelector',
          layout: { marginBottom: 0 },
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'graphCategory' },
          data: {
            compositeId: 'graphSelector',
            selectedItemId: 'Avg_Damage',
            TabText: 0,
            tabs: ['Avg. Damage', 'Kill/Death', 'Victories/Battle', 'Avg. Exp'],
            tabContext: [
              { graphCategory: '::text_avg_damage' },
              { graphCategory: '::text_kill_death' },
              { graphCategory: '::label_victories' },
              { graphCategory: '::label_avg_xp' },
            ],
          },
        },
        composite('statTypeSelector'),
      ],
    },
  },

  /** Opens the record of any player by his id. */
  oskelTestPopup: {
    default: {
      layout: {
        numColumns: 2,
        tileAspectRatio: 1,
        borderSize: 0,
        sideGutters: false,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [2, 0.3],
          [1, 0.3], [1, 0.3],
          [1, 0.2], [1, 0.2],
          [1, 0.5],
          [2, 0.25],
          [1, 0.5], [1, 0.5],
          [1, 0.5],
        ],
      },
      loadingLayout,
      elements: [
        {
          renderer: 'TextBox',
          data: {
            max: 10,
            autocomplete: false,
            fontScale: 0.8,
            validation: { regex: '[\\d\\r\\n_[\\]-]+' },
            updateContext: 'stat_id',
          },
        },
        openTypedPlayer('Stat'),
        openTypedPlayer('Ship'),
        ...openPlayer('serviceRecordOther'),
        { renderer: 'Text', data: { text: 'Ship Stats' } },
        ...openPlayer('myShipMainScreen'),
      ],
    },
  },

  oskelTest_DataTest: single(
    {
      renderer: 'HtmlTemplate',
      touchHandler: 'Button',
      data: {
        html: `<div class="shopitem" {{touch.data.@data}}>
          <img class="floatright" src="{{img.icon_shop}}"><div>Deepline Sample</div><div>$9.99</div>
        </div>`,
        target: '@curr',
        targetLayout: 'PremiumShop_Item_TEST',
      },
    },
    { numColumns: 1, tileAspectRatio: 1, borderSize: 0, sideGutters: true, gutterPct: 5, layoutList: [[1, '#']] },
  ),

  testerB: {
    default: {
      layout: {
        numColumns: 7,
        tileAspectRatio: 1,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [7, 0.1],
          [1, 1], [1, 1], [5, 1],
          [1, 1], [1, 1], [5, 1],
          [7, '#'],
        ],
      },
      loadingLayout,
      elements: [
        'pageSpacer',
        section('overall', 'shipstats', 'optionsScreen'),
        section('shipstats', 'overall', 'blankContent_Sub'),
        composite('statGametypeSelector'),
        {
          ...sectionToggle('bytier', 'byname'),
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'statLayoutType', value: 'bytier' },
        },
        sectionToggle('byname', 'bytier'),
        composite('statGametypeSelector'),
        {
          id: 'playerStatSection',
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'statLayoutType' },
          content: {
            contextItem: 'statLayoutType',
            targetLayout: { bytier: 'optionsScreen', byname: 'optionMenuPage_Sub' },
            defaultLayout: 'optionsScreen',
          },
        },
      ],
    },
  },

  ranked_battle_Test: single(
    {
      renderer: 'SimpleComposite',
      touchHandler: 'Button',
      data: {
        compositeId: 'statGametypeSelector',
        components: { label: { text: '::text_ranked_battles' } },
        target: 'typeSelectorSection',
        targetLayout: 'team_battle_Test',
      },
    },
    { numColumns: 1, layoutList: [[1, '#']] },
  ),

  imageSizeTest: {
    default: {
      layout: { numColumns: 1, layoutList: [[1, 0.25]] },
      loadingLayout,
      elements: [
        imageSize('Small', 'small'),
        imageSize('Medium', 'medium'),
        imageSize('Large', 'large'),
        imageSize('Contour', 'contour'),
      ],
    },
  },

  versionTest: single({
    ...note('Version Test', '[string].text'),
    dataResolver: { resolver: 'AppVersion', saveTo: 'text' },
  }),
  upgradeTest: single({
    renderer: 'Upgrades',
    touchHandler: 'Pop_Up',
    dataResolver: { resolver: 'Upgrades', saveToRef: 'upgrades' },
    data: { ...iconPopUp, ship_id: 4276041424 },
  }),
  nextShipTest: single({
    ...note('StatsByDate', 'next.nextCount'),
    dataResolver: { resolver: 'Next_Ships', ship_id: 4292786160, saveToRef: 'next' },
  }),
  regionTest: single({
    ...note('StatsByDate', 'region'),
    dataResolver: { resolver: 'Region', saveToRef: 'region' },
  }),

  backGroundTester: {
    default: {
      layout: { numColumns: 4, layoutList: [[4, 1]] },
      background: { styleClass: 'multi_bg_example andsomethingelse' },
      loadingLayout,
      elements: [{ renderer: 'Text', data: { text: 'A + ${context.game_type}' } }],
    },
  },

  achievements: single({
    renderer: 'Accordion',
    touchHandler: 'Accordion',
    dataResolver: {
      pipeline: ['All_Achievements', { resolver: 'Player_Achievements', account_idRef: 'loggedInId' }],
    },
    data: {
      accordionGroup: 'achievements',
      headerElement: { renderer: 'Text', touchHandler: 'Button', data: { text: 'Click for achievements!' } },
      bodyElement: {
        renderer: 'Achievements',
        touchHandler: 'Pop_Up',
        data: { ...iconPopUp, numColumns: 2, iconSizePct: 0.5, popUpHeaderSubText: '::label_number_awarded' },
      },
    },
  }),
} satisfies LayoutTable
