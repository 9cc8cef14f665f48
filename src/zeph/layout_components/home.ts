/*
 * Builds the start page from nested layouts that refer to each other by name: the screen holds a
 * scroll container, and that holds the player's badge, the news, and either his best ships or a
 * thin spacer. Each block fetches its own data, so none waits for a neighbour's result. A
 * statistics resolver in the container computes a contentKey from the number of random battles,
 * and that key picks the last block. The best ships come from a pipeline whose steps hand on
 * player_ship_stats, so their order matters: fetch, then Unique_Flags, then the rows, cut to
 * three.
 */
import type { LayoutConfig, LayoutElement, LayoutTable, ResolverSpec } from '../../core/tilex/layout_types.ts'
import { shipElements } from '../element_definitions/ships.ts'
import { seaBackground } from './app.ts'
import { articleFields } from './news.ts'
import { shipFields, shipRows } from './service_record.ts'
import { always, alwaysFrom, menuButton } from './title.ts'

/**
 * For the blocks inside the page. It is partial because layoutList is missing, and each user has
 * to add one, after the spread if it also changes a value from here, as homeStatBar_Sub does with
 * borderSize. Checking with satisfies instead of a type annotation keeps numColumns and the others
 * known as present, where an annotation would make them optional in each layout that spreads them.
 */
const block = { numColumns: 1, tileAspectRatio: 4, sideGutters: true } satisfies Partial<LayoutConfig>
/**
 * For the frames around the blocks. It has neither border nor padding and asks for no side
 * gutters, so the space at the sides comes from the blocks alone and isn't added twice. The
 * five-column home screen overrides numColumns and tileAspectRatio after the spread; its tiles of
 * 1, 3 and 1 columns then make up one full line.
 */
const page = { numColumns: 1, tileAspectRatio: 4, borderSize: 0, padding: 0 } satisfies Partial<LayoutConfig>

/** Draws nothing. The records that the screen leads to are the player's own. */
const titleTile = {
  renderer: 'Text',
  dataResolver: [
    menuButton,
    always('TopTitle', '::label_home'),
    alwaysFrom('stat_id', 'loggedInId'),
    always('refreshButton', 0),
  ],
} satisfies LayoutElement

/** Its buttons report on the channel that the data name. */
const buttons = { renderer: 'SimpleComposite', touchHandler: 'MultiComponent' } as const

/**
 * Names no player. The screen it opens depends on the context, where titleTile ties stat_id to
 * loggedInId, so without that tile on the page the record shown could be that of a player looked
 * at before. The badge uses it as it stands, and the title above the ships adds a context value to
 * it.
 */
const ownRecord = { controller: 'ButtonController', target: 'maincontent', targetLayout: 'serviceRecordLogIn' }

/**
 * The target belongs to the image component and not to the whole tile, which is why the tile needs
 * the MultiComponent handler. compositeId is left out on purpose for the layouts to add,
 * homeSectionTitle or homeSectionTitle_Tablet, and both must know components called title and
 * image. The guest's home screen nests homeNews_Sub as well, so nothing in here may rely on a
 * logged-in player.
 */
const newsTitle = {
  buttonGroup: 'newbutton',
  components: {
    title: { text: '::header_news' },
    image: { controller: 'ButtonController', target: 'maincontent', targetLayout: 'newsScreen' },
  },
}

/**
 * Leads to the same record as the badge, but with playerStats set to 'ships' in the context on the
 * way. The spread makes a new object, so the badge's own button stays without that value. Only
 * homeShipStat_Sub draws this title, and contentKey picks that layout only when there is at least
 * one random battle.
 */
const shipsTitle = {
  buttonGroup: 'shipButton',
  components: {
    title: { text: '::header_warship_stats' },
    image: { ...ownRecord, targetContext: { playerStats: 'ships' } },
  },
}

/** Lays the first entry of the tile's feed over its data. */
const showNewest = {
  sourceDataRef: 'data',
  transforms: { root: 'listdata.0', transform: { expression: '$value' } },
}

/** Without an article the tile says so, and leads to the list of news. The page stands without either. */
const newestArticle = {
  elementDef: 'homeNewsElement',
  dataResolver: {
    resolver: 'RSSFeed',
    feed: 'zeph/news',
    maxArticles: 1,
    mapping: articleFields,
    placeholder: { components: { NewsTitle: { text: '::text_no_news_items_available' } } },
    errorPlaceholder: { components: { NewsTitle: { text: '::networkInitFailureErrorScreen' } } },
    // Where the network is quick, nothing changes under the eyes.
    patience: 500,
  },
  data: { ...showNewest, components: { NewsTitle: { text: '' } } },
} satisfies LayoutElement

/** Random battles, whatever the records have shown last. */
const randomBattles = (fields: Record<string, string>): ResolverSpec => ({
  pipeline: [
    always('battleType', 'pvp'),
    { resolver: 'Player_Stats', optional: true, account_idRef: 'loggedInId', gameType: 'pvp', fields },
  ],
})

/** The player's name takes the place of the words. */
const badge = {
  buttonGroup: 'statsButton',
  components: {
    userName: { text: '::text_no_statistics_available' },
    title: { text: '::header_my_vehicles' },
    statsButton: ownRecord,
  },
}

/**
 * Maps a path in the tile's data, on the left, to an expression over the player's statistics, on
 * the right. With 200 battles, 110 wins and 240000 experience the badge gets 200, a mean of 1200
 * and a win rate of 55. With 0 battles the guard stops before the division and both means become
 * 0, where 0 / 0 would be no number. The battle count itself has no such fallback, so
 * homeCenterBadge adds a field of its own that has one. The tablet badge writes its own
 * expressions without guards, so changes here don't reach it.
 */
const badgeFields = {
  'components.userName.text': 'nickname',
  'components.statValueLeft.value': 'statistics.pvp.battles',
  'components.statValueCenter.value': '(statistics.pvp.battles && statistics.pvp.xp / statistics.pvp.battles) || 0',
  'components.statValueRight.value':
    '(statistics.pvp.battles && (statistics.pvp.wins / statistics.pvp.battles) * 100) || 0',
}

/** The three ships that have sunk the most. */
const bestShips = {
  dataResolver: {
    pipeline: [
      {
        resolver: 'Player_Ship_Stats',
        optional: true,
        account_idRef: 'loggedInId',
        includeShipInfo: true,
        fields: shipFields,
        saveToRef: 'player_ship_stats',
      },
      { resolver: 'Unique_Flags', ship_idRef: 'data.player_ship_stats', saveToRef: 'player_ship_stats' },
      { ...shipRows, limit: 3 },
    ],
  },
  data: { battleType: 'pvp' },
  content: { targetLayout: 'myShipList_Sub', copyDataToContent: { members: 'listdata' } },
} satisfies LayoutElement

/** The encyclopedia's card of a ship. */
const shipCard = (shipId: number) => ({
  ...shipElements.shipListElement,
  data: { ...shipElements.shipListElement.data, shipId },
})

/** What a player sees first: himself, the news, and his best ships. */
export const layoutdefs = {
  homeScreen: {
    default: {
      layout: {
        ...page,
        layoutList: [
          [1, 0],
          [1, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      // Here, and not behind the blocks alone: these may end above the foot of the page.
      background: seaBackground,
      elements: [titleTile, { content: 'homeScrollContainer_Sub' }],
    },
    tablet_noNavX: {
      layout: {
        ...page,
        numColumns: 5,
        tileAspectRatio: 5,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [5, 0],
          [1, '#'], [3, '#'], [1, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        titleTile,
        { content: 'homeSideFillers' },
        { content: 'homeScrollContainer_Sub' },
        { content: 'homeSideFillers' },
      ],
    },
  },

  homeScrollContainer_Sub: {
    default: {
      layout: { ...page, layoutList: [[1, '#']] },
      elements: [
        { content: 'homeStatBar_Sub' },
        { content: 'homeNews_Sub' },
        {
          id: 'playerStatsSelect',
          dataResolver: randomBattles({ contentKey: "(statistics.pvp.battles > 0 && 'haveBattles') || 'noBattle'" }),
          content: {
            defaultLayout: 'homenoShipStat_Sub',
            contextItem: 'playerStats',
            targetLayout: { noBattle: 'homenoShipStat_Sub', haveBattles: 'homeShipStat_Sub' },
          },
        },
      ],
    },
  },

  homeStatBar_Sub: {
    default: {
      layout: { ...block, layoutList: [[1, '#']], borderSize: 0 },
      elements: [
        { ...buttons, dataResolver: randomBattles(badgeFields), data: { ...badge, compositeId: 'homeStatBadge' } },
      ],
    },
    tablet_noNav: {
      layout: { ...block, layoutList: [[1, '#']], borderSize: 0 },
      elements: [
        {
          ...buttons,
          // Without battles a mean is no number, and shows as a dash.
          dataResolver: randomBattles({
            'components.userName.text': 'nickname',
            'components.statValueLeftLeft.value': 'statistics.pvp.battles',
            'components.statValueLeft.value': '(statistics.pvp.wins / statistics.pvp.battles) * 100',
            'components.statValueCenter.value': 'statistics.pvp.xp / statistics.pvp.battles',
            'components.statValueRight.value': 'statistics.pvp.damage_dealt / statistics.pvp.battles',
            'components.statValueRightRight.value':
              'statistics.pvp.frags / (statistics.pvp.battles - statistics.pvp.survived_battles)',
          }),
          data: { ...badge, compositeId: 'homeStatBadge_Tablet' },
        },
      ],
    },
  },

  homeNews_Sub: {
    default: {
      layout: { ...block, layoutList: [[1, '#']] },
      elements: [{ ...buttons, data: { ...newsTitle, compositeId: 'homeSectionTitle' } }, newestArticle],
    },
    tablet_noNav: {
      layout: { ...block, layoutList: [[1, '#']] },
      elements: [
        { ...buttons, data: { ...newsTitle, compositeId: 'homeSectionTitle_Tablet' } },
        { ...newestArticle, data: { ...newestArticle.data, compositeId: 'NewsComponentTextOnly_tablet' } },
      ],
    },
  },

  homeShipStat_Sub: {
    default: {
      layout: { ...block, layoutList: [[1, '#']] },
      elements: [{ ...buttons, data: { ...shipsTitle, compositeId: 'homeSectionTitle' } }, bestShips],
    },
    tablet_noNav: {
      layout: { ...block, layoutList: [[1, '#']] },
      elements: [{ ...buttons, data: { ...shipsTitle, compositeId: 'homeSectionTitle_Tablet' } }, bestShips],
    },
  },

  /** In the place of the ships while there are none. */
  homenoShipStat_Sub: {
    default: { layout: { ...block, layoutList: [[1, 0.05]] }, elements: ['pageSpacer'] },
  },

  // Nothing shows the rest yet.

  homeSideFillers: {
    default: { layout: { ...block, layoutList: [[1, '*']] }, elements: ['pageSpacer'] },
  },

  homeVideo_Sub: {
    default: {
      layout: { ...block, layoutList: [[1, '#']] },
      elements: [
        {
          renderer: 'SimpleComposite',
          data: {
            compositeId: 'homeSectionTitle',
            components: { title: { text: '::header_videos' }, image: { visible: false } },
          },
        },
        {
          elementDef: 'videoGuideLink',
          dataResolver: {
            resolver: 'RSSFeed',
            feed: 'videos',
            maxArticles: 1,
            mapping: {
              'components.videoImage.image': 'enclosure_Attributes.url',
              'components.videoName.text': 'title',
              embeddedSrc: 'link',
            },
          },
          data: { ...showNewest, components: { videoName: { text: '' } } },
        },
      ],
    },
  },

  homeRotator_Sub: {
    default: {
      layout: { ...block, layoutList: [[1, 1.8]] },
      elements: [
        {
          renderer: 'RotatingElement',
          dataResolver: 'RotatingElement',
          touchHandler: 'Button',
          data: { rotateDelay: 2, elements: [4291737040, 4276041424, 4272830448].map(shipCard) },
        },
      ],
    },
  },

  sidebarTablet: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        layoutList: [
          [1, 0],
          [1, 1],
        ],
      },
      elements: [titleTile, { renderer: 'Text', data: { text: 'TEST PlaceHolder', fontEm: 3 } }],
    },
  },

  homeCenterBadge: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        pinBottom: true,
        layoutList: [
          [1, '#'],
          [1, 0.1],
        ],
      },
      elements: [
        {
          renderer: 'HtmlTemplate',
          dataResolver: randomBattles({ ...badgeFields, battles: 'statistics.pvp.battles || 0' }),
          data: { html: '<div>{{locstr.::label_battles}}<span class="floatright">{{data.battles}}</span></div>' },
        },
        'pageSBluelineLong',
      ],
    },
  },
} satisfies LayoutTable
