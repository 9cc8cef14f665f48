import type { LayoutTable } from '../../core/tilex/layout_types.ts'
import { clanGrid, clanHeader, clanPage, clanPart, clanTitle, playerRow } from './clan_parts.ts'
import { twoIcons } from './icon_choice.ts'
import { foundPlayers, playerSearchBox, providerHint } from './player_search.ts'

/** The button that invites a row's player, and what it tells afterwards. */
const invitation = {
  buttonComponent: 'components.mailIcon',
  components: { mailIcon: { controller: 'ButtonController', buttonStopPropagation: true } },
  popUpLayout: 'clanConfirmationDialog',
  popupSuccessData: {
    titleHtml: '::text_congratulations',
    msgHtml: '::text_invitation_sent',
    closeText: '::button_label_close',
  },
  popupFailureData: {
    titleHtml: '::header_error',
    msgHtml: '::text_invitation_error',
    closeText: '::button_label_close',
  },
}

/** Where officers invite friends and other players into the clan. */
export const clanRecruiting = {
  clanInvitationScreen: {
    default: {
      ...clanPage,
      layout: {
        ...clanGrid,
        layoutList: [
          [4, 1],
          [4, 0.6],
          [4, 1.13],
          [4, '#'],
        ],
      },
      elements: [
        clanHeader,
        clanTitle('::button_label_send_clan_invitation'),
        {
          renderer: 'ItemPicker',
          touchHandler: 'ModuleGroupPicker',
          data: {
            contextItem: 'clanInviteManager',
            selectedItemId: 'clanFavorites',
            ...twoIcons,
            gutterSize: 0.5,
            listdata: [
              {
                id: 'clanFavorites',
                img: 'soc_friend',
                haslit: true,
                target: 'clanInviteList',
                targetLayout: 'clanInviteList_Sub',
              },
              {
                id: 'clanSearchPlayer',
                img: 'soc_friendsearch',
                haslit: true,
                target: 'clanInviteList',
                targetLayout: 'clanSearchRecruits_Sub',
              },
            ],
          },
        },
        {
          id: 'clanInviteList',
          content: {
            contextItem: 'clanInviteManager',
            targetLayout: { clanFavorites: 'clanInviteList_Sub', clanSearchPlayer: 'clanSearchRecruits_Sub' },
            defaultLayout: 'clanInviteList_Sub',
          },
        },
      ],
    },
  },

  clanInviteList_Sub: {
    default: {
      ...clanPart,
      layout: {
        numColumns: 4,
        borderSize: 0,
        tileAspectRatio: 1,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [4, '#'],
          [2, 0.6], [2, 0.6],
          [4, 0.1],
          [4, '#'],
        ],
      },
      elements: [
        providerHint('providerSpacer', 'providerPs4'),
        {
          renderer: 'SimpleComposite',
          data: {
            compositeId: 'clanFriendsLabel',
            components: { labelIcon: { image: 'soc_friend' }, labelText: { text: '::label_players' } },
          },
        },
        { renderer: 'SimpleComposite', data: { compositeId: 'clanFriendsLabel' } },
        'pageSpacer',
        {
          content: { targetLayout: 'clan_invite_list', copyDataToContent: { members: 'members' } },
          dataResolver: [
            {
              pipeline: [
                { resolver: 'FriendsList', saveTo: 'data.info', includeNonTankers: false },
                {
                  resolver: 'List_Filter',
                  listDataRef: 'data.info',
                  sort: { field: 'GameDisplayName', order: 1 },
                  copyRest: true,
                  saveToRef: {
                    members: {
                      'components.username.text': 'gamertagwithclan',
                      'components.statValue.value': 'info.statistics.all.battles',
                      account_id: 'account_id',
                      'targetContext.other_id': 'account_id',
                      'targetContext.stat_idRef': "'other_id'",
                      disabled: 'account_id==null',
                      'components.indicator.visible': 'account_id!=null',
                    },
                    account_id: { '': 'account_id' },
                  },
                },
                // The friends' own records may lack it, and nobody is invited out of another clan.
                {
                  resolver: 'PlayerClan',
                  optional: true,
                  dataRequired: { clan_id: 'clan_id', account_id: 'account_id' },
                  mergeTo: 'members',
                  mergeKey: 'account_id',
                },
              ],
            },
            {
              resolver: 'ClanInvites',
              optional: true,
              invitesFor: 'clan',
              mapping: { clan_id: 'clan_id', account_id: 'account_id', state: 'state' },
              saveTo: 'context.clanPendingInvites',
            },
          ],
        },
      ],
    },
  },

  clan_invite_list: {
    default: {
      loadingLayout: 'genericLoadingScreen',
      layout: {
        numColumns: 4,
        borderSize: 0,
        tileAspectRatio: 1,
        noBottomMargin: true,
        layoutList: [[4, '#'], '*'],
      },
      elements: [
        {
          styleClass: 'listbackground',
          content: { targetLayout: 'clanInviteItem', list: true, listData: 'members', dataPropertyName: '' },
        },
      ],
    },
  },

  clanInviteItem: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 4,
        tileAspectRatio: 1,
        noBottomMargin: true,
        layoutList: [[4, '#']],
      },
      elements: [
        {
          renderer: 'Accordion',
          touchHandler: 'Accordion',
          // Here, and not on the row's container: containers ask one after the other.
          dataResolver: {
            resolver: 'PlayerStat',
            playerDataRequired: {
              'components.victory.value': 'VictoryPct',
              'components.battles.value': 'Battles',
              'components.avgXp.value': 'XPAvg',
              'components.rating.value': 'Global_Rating',
            },
          },
          data: {
            accordionGroup: 'ClanInvites',
            enabledClass: 'friendVrkPlayer',
            disabledClass: 'friendNotVrkPlayer',
            headerElement: {
              renderer: 'SimpleComposite',
              touchHandler: 'ClanInvitationSend',
              data: { compositeId: 'Clan_InvitationListItem', ...invitation },
            },
            bodyElement: playerRow,
          },
        },
      ],
    },
  },

  clanSearchRecruits_Sub: {
    default: {
      ...clanPart,
      layout: {
        numColumns: 4,
        borderSize: 1,
        tileAspectRatio: 1,
        layoutList: [
          [4, 0.5],
          [4, '#'],
          [4, 0.1],
          [4, '#'],
        ],
      },
      elements: [
        playerSearchBox('clanInviteSearch'),
        providerHint('providerSearchHint', 'providerSearchHintPs4'),
        'pageDottedGreyLine',
        {
          renderer: 'MultiColumnTileList',
          dataResolver: {
            pipeline: [
              {
                resolver: 'Find_Players',
                minLength: 3,
                saveTo: {
                  listdata: { nickname: 'nickname', account_id: 'account_id' },
                  // The bare ids, for the look-up of all their clans at once
                  account_id: { '': 'account_id' },
                },
              },
              {
                resolver: 'PlayerClan',
                optional: true,
                dataRequired: { clan_id: 'clan_id', account_id: 'account_id', clan_tag: 'clan.tag' },
                mergeTo: 'listdata',
                mergeKey: 'account_id',
              },
            ],
          },
          data: {
            ...foundPlayers('clanInviteSearch'),
            listItemBorderSize: 0,
            listDataTemplate: {
              listItemTouchHandler: 'ClanInvitationSend',
              compositeId: 'friendSearchInviteList',
              ...invitation,
              pendingIconComponent: 'components.pendingIcon',
              clanTagComponent: 'components.clanTag',
            },
          },
        },
      ],
    },
  },
} satisfies LayoutTable
