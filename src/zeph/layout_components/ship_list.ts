/*
 * Shows the ships of the game as a list that can be searched and filtered, and a page on which the
 * filters are chosen. The list and the counter of the filter page run the same steps: fetch the
 * ships, filter and sort them, then count what is left. The search text and the three choices live
 * in the context, which is how a choice made on one page takes effect on the other. Counting has
 * to come last, because it reads the filtered rows and writes the numbers that the counters and
 * the message for an empty list depend on.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type {
  LayoutConfig,
  LayoutDefinition,
  LayoutElement,
  LayoutTable,
  TileData,
} from '../../core/tilex/layout_types.ts'
import { seaBackground } from './app.ts'
import { always, alwaysFrom, menuButton } from './title.ts'

/**
 * Used through shorthand properties, so its name has to stay that of the field.
 */
const loadingLayout = 'genericLoadingScreen'
/**
 * Not the `block` of record_parts.ts, which also sets the side gutters, the container's border and
 * the padding at the top. It has no `layoutList`, so each layout that spreads it adds its own.
 */
const block = { numColumns: 1, tileAspectRatio: 4, borderSize: 0, noBottomMargin: true } satisfies Partial<LayoutConfig>

/** Every kind of which nothing is chosen lets all ships pass. */
const isChosen = (chosen: string, field: string) => `!${chosen} || !${chosen}.__count || ${chosen}[item.${field}]`

/**
 * The first step of both pipelines. `matchingShips` reads the result as `data.list_data`, and the
 * step with the flags reads and rewrites `list_data`, so the name can't be changed here alone.
 */
export const allShips = { resolver: 'Ship_List', saveToRef: 'list_data' }

/** By tier, nation, type and name. */
export const matchingShips = {
  resolver: 'List_Filter',
  listDataRef: 'data.list_data',
  searchFilterRef: 'shipSearch',
  filters: [
    isChosen('filterNationsSelected', 'nation'),
    isChosen('filterTiersSelected', 'tier'),
    isChosen('filterTypesSelected', 'type'),
  ],
  sort: [
    { field: 'tier' },
    { field: 'nation', fixed: ['japan', 'usa', 'ussr', 'germany', 'uk', 'poland'] },
    { field: 'type', fixed: ['Destroyer', 'Cruiser', 'Battleship', 'AirCarrier'] },
    { field: 'name' },
  ],
}

/**
 * Reads `members`, so it has to follow the step in which `matchingShips` saves its rows under that
 * name. The numbers go to the context instead of the tile's data, since other tiles show them:
 * with a total of 300 and 12 shown, `subTotal` is 300, `shipShown` is 12 and `remainingShip` is
 * 288, and the counter reads "12 / 300". A `shipShown` of 0 brings up the message that no ship
 * matches.
 */
const countShips = {
  resolver: 'Ship_Count',
  listDataRef: 'members',
  saveToRef: { 'context.subTotal': 'total', 'context.shipShown': 'shown', 'context.remainingShip': 'total - shown' },
}

/** The palette's brass for premium ships, else white. */
const nameColor = "(is_premium && '377utv8um8') || '9a4shsnj0g'"

/**
 * Turns a ship into a row: the keys are paths in the row, the values are read from the ship.
 * `targetContext.shipId` hands the ship to the page that a tap opens, so without it the page
 * wouldn't learn which one was meant. The name and the tier share one colour expression and
 * therefore change together. `nation_flag` is the field that the step with the flags works on,
 * which is why that step stands before the rows are made. The counter of the filter page needs no
 * more than the number of rows and saves just `ship_id`.
 */
const shipItem = {
  'components.name.text': 'name',
  'components.name.styles.TextColor.id': nameColor,
  'components.tier.value': 'tier',
  'components.tier.styles.TextColor.id': nameColor,
  'components.image.image': 'ship_image',
  'components.typeIcon.image': 'type_icon',
  'components.nation.image': 'nation_flag',
  'components.nationIcon.image': 'nation_icon',
  ship_id: 'ship_id',
  nation: 'nation',
  type: 'type',
  premium: 'is_premium',
  'targetContext.shipId': 'ship_id',
}

/** How many of the ships the list shows; the context has the numbers. */
const counter = { text: '${context.shipShown} / ${context.subTotal}' }

/**
 * The first tile depends on `shipShown`: 0 brings the message, and another number falls to the
 * default, `blankContent_Sub` from service_record.ts, which takes no room. The count therefore has
 * to be in the context before this layout is chosen, and it is, as `countShips` ends the pipeline
 * of the tile that loads it. The rows come from that same tile, which copies `members` to
 * `listdata`. The template holds what the rows have in common, the row itself brings the id of its
 * ship.
 */
const shipItems = (compositeId: string): LayoutDefinition => ({
  layout: { ...block, layoutList: [[1, '#']] },
  loadingLayout,
  elements: [
    {
      id: 'shipList_Body',
      content: {
        defaultLayout: 'blankContent_Sub',
        contextItem: 'shipShown',
        targetLayout: { 0: 'shipListItem_noItem_Sub' },
      },
    },
    {
      renderer: 'TileList',
      data: {
        listItemRenderer: 'SimpleComposite',
        listItemTouchHandler: 'Button',
        listDataTemplate: { compositeId, target: 'maincontent', targetLayout: 'encyclopediaShipScreen' },
      },
    },
  ],
})

/** What the three filters have in common: each tap on one of their buttons counts the ships anew. */
const selector = {
  renderer: 'SimpleComposite',
  touchHandler: 'FilterSelectionController',
} as const

/**
 * A tap reloads the counter, whose id on the filter page has to stay `shipfilterCounter_section`;
 * the list is on another screen and filters when that is opened. Each filter adds its own context
 * key, once to read and once, with `context.` before it, to write. A choice is read as a table by
 * item id with a `__count`: `{ Cruiser: true, __count: 1 }` passes cruisers alone, and a count of
 * 0 passes all types. Filters of different kinds have to agree, so cruisers and tier 5 leave the
 * cruisers of tier 5.
 */
const selectorData = {
  listenForContextChange: true,
  refreshContainer: { target: 'shipfilterCounter_section', targetLayout: 'shipfilterCounter' },
  eventName: 'tap',
}

/** Lights the buttons whose items stand as chosen in the context. */
export const lightChosen = (buttonTypeName: string, chosen: string, count: number) => ({
  transform: Object.fromEntries(
    Array.from({ length: count }, (_, index) => [
      `components.${buttonTypeName}${index + 1}Button.enabled`,
      { expression: `items[${index}] && ${chosen}[items[${index}].id] == true` },
    ]),
  ),
})

/**
 * The id is the number that `isChosen` looks up with `item.tier`, so it has to count from 1 while
 * the index counts from 0: index 6 gives id 7 and the label VII. Keys of objects are strings, so
 * the number 7 and the key "7" meet. The filter lights ten buttons, `tier1Button` to
 * `tier10Button`, by position: a longer list needs a higher count there too.
 */
export const tiers = ['I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII', 'IX', 'X'].map((label, index) => ({
  id: index + 1,
  label,
}))

/**
 * For headings that fill both columns. The one for the types shares its row with the counter and
 * uses the composite `filter_header_single` instead.
 */
const heading = (text: string): LayoutElement => ({
  renderer: 'SimpleComposite',
  data: { compositeId: 'filter_header', components: { label: { text } } },
})

/**
 * `data` is spread last, so a caller can replace the target, but `components` given there would
 * replace the label too. The reset button sets the three choices to null, which `isChosen` treats
 * like no choice, so all ships pass again; the search text isn't among them and stays. It then
 * opens the filter page anew, which redraws the lit buttons and the counter.
 */
const button = (text: string, data: TileData): LayoutElement => ({
  renderer: 'SimpleComposite',
  touchHandler: 'Button',
  data: { compositeId: 'filterButton_Single', components: { label: { text } }, target: 'maincontent', ...data },
})

/** All ships of the game, with a search and a filter. */
export const layoutdefs = {
  encyclopediaShipList: {
    default: {
      layout: {
        numColumns: 5,
        tileAspectRatio: 1.25,
        sideGutters: false,
        borderSize: 0,
        noBottomMargin: true,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [5, 0],
          [5, 0.2],
          [5, 0.75],
          [5, 0.1],
          [2, 0.75], [3, 0.75],
          [5, '*'],
        ],
      },
      scrolling: false,
      background: seaBackground,
      loadingLayout,
      elements: [
        {
          renderer: 'Text',
          // The pages of the ships show the user's own battles, also after he has looked at somebody else's.
          dataResolver: [menuButton, always('TopTitle', '::header_ships'), alwaysFrom('stat_id', 'loggedInId')],
        },
        'pageSpacer',
        {
          renderer: 'TextBox',
          data: {
            updateContext: 'shipSearch',
            valueRef: 'shipSearch',
            textType: 'search',
            updateOnChange: true,
            minLength: 0,
            refreshContainer: { target: 'shipListMain_body_section', targetLayout: 'encyclopediaList_mainBody_Sub' },
            defaultText: '::header_search',
            fontScale: 0.5,
            boxPadding: 10,
            style: {
              boxSizing: 'border-box',
              padding: '0 12px',
              border: '1px solid #19a5a5',
              borderRadius: '4px',
              backgroundColor: '#001e28',
              color: '#ffffff',
              fontFamily: 'roboto-regular, sans-serif',
            },
          },
        },
        'pageSpacer',
        {
          renderer: 'SimpleComposite',
          touchHandler: 'Button',
          data: { compositeId: 'mainFilterButton', target: 'maincontent', targetLayout: 'encyclopediaFilter_Sub' },
        },
        { renderer: 'SimpleComposite', data: { compositeId: 'filterHint', components: { filtered: counter } } },
        { id: 'shipListMain_body_section', allowscroll: true, content: 'encyclopediaList_mainBody_Sub' },
      ],
    },
  },

  encyclopediaList_mainBody_Sub: {
    default: {
      layout: { numColumns: 1, tileAspectRatio: 4, borderSize: 0, layoutList: [[1, '#']] },
      background: seaBackground,
      childStyleClass: '',
      loadingLayout,
      elements: [
        {
          dataResolver: {
            pipeline: [
              allShips,
              {
                resolver: 'Unique_Flags',
                ship_idRef: 'list_data',
                flagLocation: 'nation_flag',
                saveToRef: 'list_data',
              },
              { ...matchingShips, saveToRef: { members: shipItem } },
              countShips,
            ],
          },
          content: { targetLayout: 'shipListItem_Sub', copyDataToContent: { members: 'listdata' } },
        },
      ],
    },
  },

  shipListItem_Sub: {
    default: shipItems('shipListItem'),
    tablet_noNav: shipItems('shipListItem_Tablet'),
  },

  shipListItem_noItem_Sub: {
    default: {
      layout: { ...block, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [
        {
          renderer: 'HtmlTemplate',
          data: {
            html:
              '<div style="padding: 24px 6%"><div style="margin-bottom: 0.6em; font-weight: bold; font-size: 1.3em; text-align: center">' +
              '{{locstr.::text_no_matching_ships_found}}</div><div>{{locstr.::text_no_matching_message}}</div></div>',
          },
        },
      ],
    },
  },

  encyclopediaFilter_Sub: {
    default: {
      background: { color: '#0D3F51' },
      childStyleClass: '',
      loadingLayout,
      ...tilesOnGrid({ numColumns: 2, tileAspectRatio: 2, borderSize: 0, sideGutters: false, noBottomMargin: true }, [
        [[2, 0], { renderer: 'Text', dataResolver: [menuButton, always('TopTitle', '::header_ships')] }],
        [
          [1, '#'],
          {
            renderer: 'SimpleComposite',
            data: { compositeId: 'filter_header_single', components: { label: { text: '::label_ship_type??:' } } },
          },
        ],
        [[1, '#'], { id: 'shipfilterCounter_section', content: 'shipfilterCounter' }],
        [
          [2, '#'],
          {
            ...selector,
            data: {
              ...selectorData,
              compositeId: 'filterTypeSelecter',
              buttonTypeName: 'type',
              selectedRef: 'filterTypesSelected',
              saveToRef: 'context.filterTypesSelected',
              transforms: lightChosen('type', 'filterTypesSelected', 4),
              items: [
                { id: 'Destroyer', label: '::label_destroyers' },
                { id: 'Cruiser', label: '::label_cruisers' },
                { id: 'Battleship', label: '::label_battleships' },
                { id: 'AirCarrier', label: '::label_carrier' },
              ],
            },
          },
        ],
        [[2, '#'], 'pageSBlue_long_centered'],
        [[2, '#'], heading('::label_tier??:')],
        [
          [2, '#'],
          {
            ...selector,
            data: {
              ...selectorData,
              compositeId: 'filterTierSelector',
              buttonTypeName: 'tier',
              selectedRef: 'filterTiersSelected',
              saveToRef: 'context.filterTiersSelected',
              transforms: lightChosen('tier', 'filterTiersSelected', 10),
              items: tiers,
            },
          },
        ],
        [[2, '#'], 'pageSBlue_long_centered'],
        [[2, '#'], heading('::label_nation??:')],
        [
          [2, '#'],
          {
            ...selector,
            dataResolver: {
              resolver: 'NationFetcher',
              all: true,
              transform: { id: '${id}', label: '${name}', icon: '${id}' },
              saveToRef: 'items',
            },
            data: {
              ...selectorData,
              compositeId: 'filterNationSelector',
              buttonTypeName: 'nation',
              generateImageNames: true,
              selectedRef: 'filterNationsSelected',
              saveToRef: 'context.filterNationsSelected',
              transforms: lightChosen('nation', 'filterNationsSelected', 10),
            },
          },
        ],
        [[2, '#'], 'pageSBlue_long_centered'],
        [
          [1, '#'],
          button('::header_reset_filters', {
            targetContext: { filterTypesSelected: null, filterNationsSelected: null, filterTiersSelected: null },
            targetLayout: 'encyclopediaFilter_Sub',
            // No step back undoes it.
            addPageToNavHistory: false,
          }),
        ],
        [[1, '#'], button('::button_label_done', { targetLayout: 'encyclopediaShipList' })],
      ]),
    },
  },

  shipfilterCounter: {
    default: {
      layout: { ...block, layoutList: [[1, '#']] },
      loadingLayout,
      elements: [
        {
          renderer: 'SimpleComposite',
          dataResolver: {
            pipeline: [allShips, { ...matchingShips, saveToRef: { members: { ship_id: 'ship_id' } } }, countShips],
          },
          data: {
            compositeId: 'filter_header_merged',
            components: { label: { text: '::label_ship_type??:' }, filtered: counter },
          },
        },
      ],
    },
  },
} satisfies LayoutTable
