/*
 * Describes a page that switches between a friend list and a player search, and the record of the
 * player picked there. Context items carry the control: the picker sets friendsGroup, and the
 * friendsDetail tile shows friendList or friendSearch by its value, with friendList as the
 * default. A tap on a row of either list points stat_idRef at other_id, stores the row's
 * account_id there and opens friendStat in maincontent. The resolvers of the record name stat_id
 * rather than an account, which is why tabs and vehicle groups written for the player's own record
 * work here too.
 */
import type { LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { horizon } from './app.ts'
import { twoIcons } from './icon_choice.ts'
import { groupedTanks, tankListData } from './my_tanks.ts'
import { foundPlayers, playerSearchBox, providerHint } from './player_search.ts'
import { recordTabs } from './service_record.ts'

/**
 * Turns a map of sort keys to labels into a drop-down. With Name: '::label_name' as the first
 * entry of texts, the first item is { context: 'Name', text: '::label_name' }. Object.entries
 * keeps the written order for such keys, so the order in the call is the order of the items. The
 * contextItem goes both to the resolver that initializes it and to the data, and whatever sorts by
 * it must use the same name. The selectedItemId has to be a key of texts. For sortTanksBy, the
 * keys must also be among the contexts of tankListData, which supply the plug-ins for the groups.
 */
const sorting = (contextItem: string, selectedItemId: string, texts: Record<string, string>): LayoutElement => ({
  renderer: 'DropDownList',
  touchHandler: 'DropDownList',
  dataResolver: { resolver: 'ContextInitializer', contextItem },
  data: {
    label: '::label_sort_by',
    labelStyleClass: 'font2 color3',
    listStyleClass: 'font2 color2',
    listTextAlign: 'center',
    contextItem,
    selectedItemId,
    items: Object.entries(texts).map(([context, text]) => ({ context, text })),
  },
})

/** For the data of a list: a tap on a row opens that player's record. */
const opensRecord = (compositeId: string) => ({
  listItemTouchHandler: 'Button',
  listDataTemplate: { compositeId, target: 'maincontent', targetLayout: 'friendStat' },
})

/** What a row's tap writes into the context: the record screens then show this player. */
const shownPlayer = { 'targetContext.stat_idRef': "'other_id'", 'targetContext.other_id': 'account_id' }

/** The page's picture doesn't show between the rows of a list. */
const ground = { color: '#000000' }

/** The player's friends on his console's network, the search for other players, and their records. */
export const layoutdefs = {
  friendScreen: {
    default: {
      layout: {
        numColumns: 4,
        sideGutters: true,
        layoutList: [
          [4, 1],
          [4, 1.13],
          [4, '#'],
        ],
      },
      background: horizon,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          elementDef: 'pageHeader',
          data: { icon: 'friendsIcon', title: '::header_friends', background: 'header_page_friends' },
        },
        {
          renderer: 'ItemPicker',
          touchHandler: 'ModuleGroupPicker',
          data: {
            contextItem: 'friendsGroup',
            selectedItemId: 'list',
            ...twoIcons,
            listdata: [
              { id: 'list', img: 'soc_friend', haslit: true, target: 'friendsDetail', targetLayout: 'friendList' },
              {
                id: 'search',
                img: 'soc_friendsearch',
                haslit: true,
                target: 'friendsDetail',
                targetLayout: 'friendSearch',
              },
            ],
          },
        },
        {
          id: 'friendsDetail',
          content: {
            contextItem: 'friendsGroup',
            defaultLayout: 'friendList',
            targetLayout: { list: 'friendList', search: 'friendSearch' },
          },
        },
      ],
    },
  },

  friendList: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 0,
        layoutList: [
          [4, '#'],
          [4, 0.5],
          [4, '*'],
        ],
      },
      background: ground,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        providerHint('providerSpacer', 'providerPs4'),
        sorting('sortFriendsBy', 'Name', {
          Name: '::label_name',
          Victories: '::label_victories',
          Battles: '::label_battles_fought',
          XP: '::label_avg_xp_per_battle',
          Rating: '::label_global_rating',
        }),
        {
          renderer: 'MultiColumnTileList',
          dataResolver: {
            resolver: 'FriendsList',
            saveTo: {
              listdata: {
                'components.friendPic.image': 'GameDisplayPicRaw',
                'components.friendName.text': 'gamertagwithclan',
                'components.lastPlayedLabel.lastPlayDate': { data: 'info.last_battle_time', format: 'papidate' },
                'components.lastPlayedLabel.visible': 'account_id != null',
                presenceState: 'presence.state',
                disableButton: 'account_id == null',
                ...shownPlayer,
              },
            },
          },
          data: {
            numColumns: 1,
            listAspectRatio: 5,
            listItemGutter: 4,
            listItemRenderer: 'SimpleComposite',
            ...opensRecord('friendListing'),
            listItemStyleClassSelector: { hasAccount: 'friendVrkPlayer', notAccount: 'friendNotVrkPlayer' },
            noDataText: '::text_no_friends_available',
          },
        },
      ],
    },
  },

  friendSearch: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 1,
        layoutList: [
          [4, 0.5],
          [4, '#'],
          [4, 0.1],
          [4, '#'],
        ],
      },
      background: ground,
      loadingLayout: 'genericLoadingScreen',
      elements: [
        playerSearchBox('playerSearch'),
        providerHint('providerSearchHint', 'providerSearchHintPs4'),
        'pageDottedGreyLine',
        {
          renderer: 'MultiColumnTileList',
          dataResolver: {
            resolver: 'Find_Players',
            minLength: 3,
            saveTo: { listdata: { 'components.friendName.text': 'nicknamewithclan', ...shownPlayer } },
          },
          data: { ...foundPlayers('playerSearch'), ...opensRecord('friendSearchList') },
        },
      ],
    },
  },

  /** Another player's record. It shares its tabs, and the choices in them, with the player's own. */
  friendStat: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 0,
        layoutList: [
          [4, 0.1],
          [4, 1],
          [4, 0.35],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        'pageSpacer',
        {
          renderer: 'SimpleComposite',
          dataResolver: [
            {
              resolver: 'PlayerStat',
              account_idRef: 'stat_id',
              playerDataRequired: {
                'components.friendName.text': 'UserNameWithClan',
                'components.friendPic.image': 'GameDisplayPicRaw',
                'components.lastPlayedLabel.lastplayedTime': 'last_battle_time',
              },
            },
            {
              resolver: 'PlayerClan',
              optional: true,
              patience: 2000,
              account_idRef: 'stat_id',
              dataRequired: { 'components.clanRole.text': 'RoleDisplayName' },
            },
          ],
          data: { compositeId: 'friendsHeader' },
        },
        ...recordTabs('ServiceRecordFR_tab', { label: 'label_tanks', layout: 'otherPlayerVehicleList' }),
      ],
    },
  },

  otherPlayerVehicleList: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 0,
        sideGutters: true,
        layoutList: [
          [4, 0.15],
          [4, 0.3],
          [4, 0.2],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        'pageSpacer',
        sorting('sortTanksBy', 'Class', {
          Battles: '::label_battles_fought',
          Class: '::label_type',
          Name: '::label_name',
          Nation: '::label_nation',
          Tier: '::label_tier',
          Victories: '::label_victories',
        }),
        { renderer: 'Text', data: { text: '', bottomdivider: 'scanlight' } },
        { renderer: 'ContextualTileList', dataResolver: groupedTanks(), data: tankListData },
      ],
    },
  },
} satisfies LayoutTable
