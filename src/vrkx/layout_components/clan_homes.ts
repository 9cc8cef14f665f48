/*
 * Builds the clan start pages for a player without a clan, for a private and for a commander,
 * mostly as tiles that open another layout in maincontent. The page for a player without a clan
 * keeps sizes and elements in two lists that match by position, so a new tile needs an entry at
 * the same place in both; the other two pair them through tilesOnGrid. The commander's edit tile
 * works in steps: the first resolver finds the clan_id, then ClanCanEdit turns can_edit into its
 * opposite, disableButton, and puts the time into the context. The disabled tile's message names
 * that time in a single-quoted string, so TypeScript leaves the placeholder as text.
 */
import { type SizedElement, tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutTable } from '../../core/tilex/layout_types.ts'
import { clanHeader, ownMembership } from './clan_parts.ts'

/**
 * The common part of each tile on these pages that leads somewhere, whether its renderer is
 * Button, ButtonWithNotification or SimpleComposite. It names the target but no targetLayout, so a
 * tile that spreads it must add its own. It is spread first, which lets a later key in the tile
 * win: a fontEm of 2 written after the spread would replace 1.6, while one written before it would
 * be lost. The values are plain strings, numbers and booleans, so each spread gives the tile its
 * own copy. A change here reaches all three pages at once, clanPageLink included.
 */
const link = {
  target: 'maincontent',
  delightOnSelect: true,
  haslit: false,
  styleClass: 'font1 color2',
  fontEm: 1.6,
  fontGroup: 'clanHomeButtons',
}

/**
 * Used by both the private's and the commander's page, so the two tiles keep the same picture,
 * title and destination. It leaves out imgPct because the tiles differ in size: the private's, at
 * [2, 2.5], adds 0.5 and the commander's, at [4, 1.5], adds 0.6. With the private's addition the
 * result holds maincontent and 1.6 from link, clanInfoScreen from here and 0.5 from the tile. One
 * destination can serve both players because clanInfoScreen picks its leave or disband button by
 * the player's place in the clan.
 */
const clanPageLink = {
  ...link,
  img: 'clan_management_clanpage',
  title: '::button_label_view_clan_page',
  targetLayout: 'clanInfoScreen',
}

/** Above what the members may do stands who they are. */
const memberHeader: SizedElement[] = [
  [[4, 1], clanHeader],
  [[4, '#'], 'clanHomePageTitleName'],
  [[4, '#'], 'clanHomePageTitleInfo'],
  [[4, 0.1], 'pageDottedGreyLine'],
]

/** Where a player's clan begins: what he may do in it, or how he gets into one. */
export const clanHomes = {
  clanHomeNotIn: {
    default: {
      childStyleClass: 'tilex3noborder',
      layout: {
        numColumns: 4,
        borderSize: 1,
        sideGutters: true,
        tileAspectRatio: 1,
        layoutList: [
          [4, 1],
          [4, 1.75],
          [4, 1.75],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        clanHeader,
        {
          renderer: 'Button',
          touchHandler: 'Button',
          data: {
            ...link,
            img: 'clan_icon_createclan',
            title: '::button_label_create_clan',
            titlePct: 0.25,
            imgPct: 1,
            targetLayout: 'clanCreate',
          },
        },
        {
          renderer: 'ButtonWithNotification',
          touchHandler: 'Button',
          dataResolver: {
            resolver: 'ClanInviteCount',
            patience: 2000,
            invitesFor: 'account',
            saveTo: 'notificationValue',
          },
          data: {
            ...link,
            img: 'clan_icon_invitationfromclan',
            title: '::label_invitation_from_clan',
            titlePct: 0.25,
            imgPct: 0.6,
            targetLayout: 'clanPlayerReviewInvite',
            notificationImg: 'clan_notificationribbon',
            notificationScale: 0.3,
            notificationPos: 'upperright',
            notificationHorzMargin: 0.05,
            notificationVertMargin: -0.02,
            notificationStyleClass: 'font1 color10',
          },
        },
      ],
    },
  },

  clanPrivate: {
    default: {
      childStyleClass: 'tilex3noborder',
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, borderSize: 1, sideGutters: true, tileAspectRatio: 1 }, [
        ...memberHeader,
        [
          [2, 2.5],
          {
            renderer: 'Button',
            touchHandler: 'Button',
            data: { ...clanPageLink, imgPct: 0.5 },
          },
        ],
        [
          [2, 2.5],
          {
            renderer: 'Button',
            touchHandler: 'Button',
            data: {
              ...link,
              img: 'clan_management_militarypersonnel',
              title: '::button_label_military_personnel',
              imgPct: 0.5,
              targetLayout: 'clanPersonnelList',
            },
          },
        ],
      ]),
    },
  },

  clanCommander: {
    default: {
      // After a change, this comes in place of the way into the clan.
      returnsTo: 'clan_Test',
      childStyleClass: 'tilex3noborder',
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, borderSize: 1, sideGutters: true, tileAspectRatio: 1 }, [
        ...memberHeader,
        [
          [2, 2.5],
          {
            renderer: 'SimpleComposite',
            touchHandler: 'Button',
            dataResolver: {
              pipeline: [
                { ...ownMembership, dataRequired: { clan_id: 'clan_id' } },
                {
                  resolver: 'ClanCanEdit',
                  not: true,
                  saveToRef: { disableButton: 'can_edit', 'context.clan_can_edit_time': 'can_edit_time' },
                },
              ],
            },
            data: {
              ...link,
              compositeId: 'clanLargeButton',
              img: 'clan_icon_clanmanagement',
              title: '::button_edit_clan_data',
              targetLayout: 'clanModifyData',
              buttonDisabledAction: {
                popUpLayout: 'clanConfirmationDialog',
                popupData: {
                  titleHtml: '::header_error',
                  msgHtml:
                    '::label_changes_can_not_be_made_to_clan_name_and_tag_until <h3> ${clan_can_edit_time} </h3>',
                  closeText: '::button_label_close',
                },
              },
            },
          },
        ],
        [
          [2, 2.5],
          {
            renderer: 'SimpleComposite',
            touchHandler: 'Button',
            data: {
              ...link,
              compositeId: 'clanLargeButton',
              image: 'clan_management_militarypersonnel',
              text: '::button_label_military_personnel',
              targetLayout: 'clanPersonnelList',
            },
          },
        ],
        [
          [4, 1.5],
          {
            renderer: 'Button',
            touchHandler: 'Button',
            data: {
              ...link,
              img: 'clan_management_invitation',
              title: '::button_label_send_clan_invitation',
              imgPct: 0.8,
              targetLayout: 'clanInvitationScreen',
            },
          },
        ],
        [
          [4, 1.5],
          {
            renderer: 'Button',
            touchHandler: 'Button',
            data: {
              ...link,
              img: 'clan_management_view_invites',
              title: '::text_view_clan_invites',
              imgPct: 0.7,
              targetLayout: 'clanViewSentInvitationScreen',
            },
          },
        ],
        [
          [4, 1.5],
          {
            renderer: 'Button',
            touchHandler: 'Button',
            data: { ...clanPageLink, imgPct: 0.6 },
          },
        ],
      ]),
    },
  },
} satisfies LayoutTable
