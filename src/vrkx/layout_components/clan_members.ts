/*
 * Lays out the member list, the clan's page and the lists of received and sent invitations. Where
 * buttons depend on rank, buttonsByRole stores InClan in context.clan_context and uses it as the
 * key into a table of layouts, with clanEmptyButton as the default; it also stores the clan_id in
 * context.player_clan_id, which the dismiss button and the commander's line read. Each invitation
 * list saves its rows twice, as listdata to show and as context.invitationsViewed, the scope that
 * the delete-all button names. The delete-selected button names clanInvitationSelections instead,
 * the group that the sent list's row headers carry, so these strings must stay equal.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { Place } from '../membership.ts'
import {
  clanGrid,
  clanHeader,
  clanPage,
  clanPart,
  clanTitle,
  confirmation,
  ownMembership,
  playerRow,
} from './clan_parts.ts'

/** The player's own place in a clan chooses the buttons. */
const buttonsByRole = (targetLayout: Record<string, string>): LayoutElement => ({
  id: 'clan_Test',
  content: { contextItem: 'clan_context', targetLayout, defaultLayout: 'clanEmptyButton' },
  dataResolver: {
    pipeline: [
      {
        ...ownMembership,
        dataRequired: { 'context.clan_context': 'InClan', 'context.player_clan_id': 'clan_id' },
      },
    ],
  },
})

/**
 * The look shared by both buttons that deleteButtons makes; each adds its own enabledIf, so the
 * selected and the all button switch on separately, by deleteSelectedEnabled and deleteAllEnabled.
 * The title gets the full share of 1 because neither button has a picture. The dismiss button does
 * not spread this object: it repeats the two style names and has a fontEm of 2.5, so a size
 * changed here leaves it alone, but a renamed style must be changed there and in submitButton of
 * clan_forms.ts too. For the sent list, selectedItemIdProperty is invite_id, which that list maps
 * from joininvite_id; for received invitations it stays undefined.
 */
const button = {
  titlePct: 1,
  sideMargins: 8,
  fontEm: 1.5,
  fontGroup: 'clanDeleteButtons',
  enabledStyle: 'clanButtonEnabled',
  disabledStyle: 'clanButtonDisabled',
}

/** Below the title of a list of invitations. */
const deleteButtons = (inviteType: 'account' | 'clan', selectedItemIdProperty?: string): LayoutTable[string] => ({
  default: {
    ...clanPart,
    layout: {
      ...clanGrid,
      sideGutters: false,
      layoutList: [
        [2, 0.6],
        [2, 0.6],
      ],
    },
    elements: [
      {
        renderer: 'Button',
        touchHandler: 'ClanInvitationDecline',
        data: {
          ...button,
          title: '::button_delete_selected',
          enabledIf: [{ deleteSelectedEnabled: true }],
          deleteScope: 'clanInvitationSelections',
          inviteType,
          selectedItemIdProperty,
          ...confirmation('::label_warning', '::text_warning_delete_invite'),
        },
      },
      {
        renderer: 'Button',
        touchHandler: 'ClanInvitationDecline',
        data: {
          ...button,
          title: '::button_label_delete_all',
          enabledIf: [{ deleteAllEnabled: true }],
          deleteScope: 'invitationsViewed',
          inviteType,
          ...confirmation('::label_warning', '::text_warning_delete_all_invites'),
        },
      },
    ],
  },
})

/** A name in small letters, and its value in large ones to the right. */
const detail = (label: string, value: string) => `
  <div style="display: flex; justify-content: space-between; align-items: baseline">
    <span class="font2 color3" style="font-size: {{bodyFontEm}}em">{{locstr.${label}}}</span>
    <span class="font1 color2" style="font-size: {{headerFontEm}}em">{{data.${value}}}</span>
  </div>`

/** Another player has chosen the commander's name, which may be long. */
const invitationDetails = `
  <div class="font2 color3" style="font-size: {{bodyFontEm}}em">{{locstr.::label_clan_commander}}</div>
  <div class="font1 color2" style="font-size: {{headerFontEm}}em; padding-left: 1em; overflow: hidden; text-overflow: ellipsis; white-space: nowrap">{{data.[string].clan_commander}}</div>
  ${detail('::label_clan_members', 'clan_members')}
  ${detail('::label_clan_created', 'clan_created')}
`

/** Lists of a clan's members and of invitations, and the clan's page. */
export const clanMembers = {
  clanPersonnelList: {
    default: {
      ...clanPage,
      ...tilesOnGrid(clanGrid, [
        [[4, 1], clanHeader],
        [[4, 0.6], clanTitle('::button_label_military_personnel')],
        [
          [4, '#'],
          buttonsByRole({
            [Place.none]: 'clanEmptyButton',
            [Place.commander]: 'clanDismissButton',
            [Place.executiveOfficer]: 'clanDismissButton',
            [Place.private]: 'clanEmptyButton',
            [Place.changePending]: 'clanEmptyButton',
          }),
        ],
        [[4, 0.15], 'pageDottedGreyLine'],
        [[4, 0.6], { renderer: 'SimpleComposite', data: { compositeId: 'clanMilitaryPersonnelLabel' } }],
        [[4, 0.15], 'pageDottedGreyLine'],
        [[4, '#'], { content: { targetLayout: 'clan_member_test' } }],
      ]),
    },
  },

  clanDismissButton: {
    default: {
      layout: { numColumns: 2, borderSize: 2, tileAspectRatio: 2, layoutList: [[2, 0.6]] },
      elements: [
        {
          renderer: 'Text',
          touchHandler: 'ClanMemberSelect',
          data: {
            text: '::button_label_dismiss_selected',
            styleClass: 'font1',
            fontEm: 2.5,
            enabledIf: [{ enabled: true }],
            enabledStyle: 'clanButtonEnabled',
            disabledStyle: 'clanButtonDisabled',
            group: 'clan_member_select',
            selectedItemIdProperty: 'account_id',
            clan_idRef: 'context.player_clan_id',
            action: 'delete',
            ...confirmation('::button_dismiss', '::text_warning_dismiss_clan_member'),
            target: 'maincontent',
            targetLayout: 'clanCommander',
          },
        },
      ],
    },
  },

  clanInfoScreen: {
    default: {
      ...clanPage,
      ...tilesOnGrid(clanGrid, [
        [[4, 1], clanHeader],
        [
          [4, '#'],
          {
            // The players have chosen the name, so it must not count as markup.
            renderer: 'HtmlTemplate',
            dataResolver: { ...ownMembership, dataRequired: { clanName: 'clan.name' } },
            data: {
              html: '{{data.[string].clanName}}',
              clanName: '--',
              styleClass: 'font1 color2 center clanname',
              fontEm: 2.75,
              multiline: true,
            },
          },
        ],
        [
          [4, 0.3],
          {
            renderer: 'SimpleComposite',
            dataResolver: {
              ...ownMembership,
              dataRequired: { 'components.clanName.text': 'clan.name', 'components.clanTag.tag': 'clan.tag' },
            },
            data: { compositeId: 'clanPageInfo2' },
          },
        ],
        [[4, 0.1], 'pageSpacer'],
        [
          [4, 0.7],
          {
            renderer: 'SimpleComposite',
            dataResolver: {
              resolver: 'ClanInfo',
              clan_idRef: 'context.player_clan_id',
              saveTo: { 'components.commanderName.text': 'leader_name' },
            },
            data: { compositeId: 'clanCommander' },
          },
        ],
        [[4, 0.2], 'pageSpacer'],
        [
          [4, 1],
          {
            renderer: 'SimpleComposite',
            dataResolver: {
              ...ownMembership,
              dataRequired: {
                'components.memberValue.value': 'clan.members_count',
                'components.createdDate.text': { data: 'clan.created_at', format: 'papidate' },
              },
            },
            data: { compositeId: 'clanInfoMembers' },
          },
        ],
        [[4, 0.3], 'pageRedline'],
        [[4, 0.05], 'pageSpacer'],
        [
          [4, '#'],
          buttonsByRole({
            [Place.none]: 'clanEmptyButton',
            [Place.commander]: 'clanLeaveDisbandButton',
            [Place.executiveOfficer]: 'clanLeaveButton',
            [Place.private]: 'clanLeaveButton',
            [Place.changePending]: 'clanEmptyButton',
          }),
        ],
      ]),
    },
  },

  /** What clans have sent to the player. */
  clanPlayerReviewInvite: {
    default: {
      ...clanPage,
      layout: {
        ...clanGrid,
        layoutList: [
          [4, 1],
          [4, 0.6],
          [4, 0.7],
          [4, '#'],
        ],
      },
      elements: [
        clanHeader,
        clanTitle('::label_invitation_from_clan'),
        { content: 'clanDeclineButton_Sub' },
        {
          renderer: 'TileList',
          dataResolver: [
            {
              resolver: 'ClanInvites',
              invitesFor: 'account',
              mapping: {
                clanName: 'clan.name',
                clanTag: 'clan.tag',
                clanId: 'clan_id',
                inviteId: 'joininvite_id',
                invite_id: 'joininvite_id',
                clan_members: 'clan.members_count',
                clan_commander: 'clan.leader_name',
                clan_created: { data: 'clan.created_at', format: 'papidate' },
                expires_at: { data: 'expiresAt', format: 'papidatetime' },
              },
              saveTo: 'listdata,context.invitationsViewed',
            },
          ],
          data: {
            listItemRenderer: 'ClanInvitation',
            listItemTouchHandler: 'ClanInvitation',
            listAspectRatio: 5,
            listItemBorderSize: 0,
            rerenderOnUpdate: true,
            noDataText: '::text_noinvites',
            target: 'maincontent',
            targetLayout: 'clanop_test',
            listDataTemplate: {
              showClanTagInHeader: true,
              action: 'join',
              ...confirmation('::button_label_pending_invites', '::text_warning_accept_invite'),
              headerFontEm: 2,
              bodyFontEm: 1.5,
              listItemExpandedHTMLTemplate: invitationDetails,
            },
          },
        },
      ],
    },
  },

  clanDeclineButton_Sub: deleteButtons('account'),

  /** What the player's clan has sent. */
  clanViewSentInvitationScreen: {
    default: {
      ...clanPage,
      layout: {
        ...clanGrid,
        layoutList: [
          [4, 1],
          [4, 0.6],
          [4, 0.65],
          [4, '#'],
        ],
      },
      elements: [
        clanHeader,
        clanTitle('::text_view_clan_invites'),
        { content: 'clanDeleteButton_Sub' },
        {
          renderer: 'TileList',
          dataResolver: {
            resolver: 'ClanInvites',
            invitesFor: 'clan',
            mapping: {
              clanId: 'clan_id',
              inviteId: 'joininvite_id',
              invite_id: 'joininvite_id',
              account_id: 'account_id',
              clan_created: { data: 'created_at', format: 'papidate' },
              expires_at: { data: 'expiresAt', format: 'papidatetime' },
              'components.username.text': 'player.nickname',
              'components.role.text': "''",
              'components.selected.selected': 'isTicked',
              'components.victory.value': 'player.statistics.all.wins/player.statistics.all.battles',
              'components.avgXp.value': 'player.statistics.all.xp/player.statistics.all.battles',
              'components.rating.value': 'player.global_rating',
              'components.battles.value': 'player.statistics.all.battles',
              'targetContext.other_id': 'account_id',
              'targetContext.stat_idRef': "'other_id'",
            },
            saveTo: 'listdata,context.invitationsViewed',
          },
          data: {
            listItemRenderer: 'Accordion',
            listItemTouchHandler: 'Accordion',
            listAspectRatio: 5,
            listItemBorderSize: 0,
            rerenderOnUpdate: true,
            listDataTemplate: {
              accordionGroup: 'ClanInvites',
              headerElement: {
                renderer: 'SimpleComposite',
                data: { compositeId: 'Clan_PersonnelHeader', group: 'clanInvitationSelections', selected: false },
              },
              bodyElement: playerRow,
            },
          },
        },
      ],
    },
  },

  clanDeleteButton_Sub: deleteButtons('clan', 'invite_id'),
} satisfies LayoutTable
