/*
 * Describes the clan pages as plain data, with names tying the parts together. The clan_Test page
 * looks up the player's membership, saves the place and the clan id in the context, and picks the
 * layout for that place. The member list runs in stages: clan_member_test loads the clan, reduces
 * its members to rows of account_id and role and copies them to clan_member_list, which repeats
 * clanMemberItem over them. A confirmed change of role leads to clanop_test, whose button returns
 * to clan_Test. Pipeline steps must keep their order, since later ones read what earlier ones
 * saved.
 */
import type { LayoutTable } from '../../core/tilex/layout_types.ts'
import { Place } from '../membership.ts'
import { horizon } from './app.ts'
import { confirmation, ownMembership } from './clan_parts.ts'

/**
 * Where a member action leads once it is confirmed: to the result page clanop_test in maincontent.
 * It is spread after confirmation(...), so its target and targetLayout win over keys of the same
 * name there. The viewProfile action does without it, because it opens friendStat and changes
 * nothing in the clan. The name clanop_test stands here, as a key of layoutdefs and under
 * Place.changePending in clan_Test, so a rename has to reach all three. That page keeps itself out
 * of the navigation history, and its own button sets addPageToNavHistory to false as well.
 */
const followed = { target: 'maincontent', targetLayout: 'clanop_test' }
/**
 * Promotion and demotion ask with the same label and warning, so they share this object and differ
 * only in buttonName. Promotion, for instance, comes out as buttonPromote, the fields of
 * confirmation, target maincontent and targetLayout clanop_test. Delegation has texts of its own
 * and is put together in place. Which button a row can offer is settled by roleComposites: a
 * commander gets clan_PersonalStats_Promote for a member whose role is private,
 * clan_PersonalStats_Demote for an executive_officer and clan_PersonalStats_Private for a
 * commander, while a viewer in another place gets clan_PersonalStats_Private whatever the member's
 * role.
 */
const changeRole = { ...confirmation('::label_modify_position', '::text_warning_change_role'), ...followed }

/** The way into the clan, the page that follows its changes, and the list of its members. */
export const layoutdefs = {
  clan_Test: {
    default: {
      returnsTo: 'clan_Test',
      background: horizon,
      childStyleClass: 'tilex',
      layout: {
        numColumns: 4,
        borderSize: 0,
        tileAspectRatio: 1,
        pinBottom: true,
        layoutList: [
          [4, '#'],
          [4, 0.01],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          id: 'clan_Test',
          dataResolver: {
            pipeline: [
              {
                ...ownMembership,
                dataRequired: { 'context.clan_context': 'InClan', 'context.player_clan_id': 'clan_id' },
              },
            ],
          },
          content: {
            contextItem: 'clan_context',
            defaultLayout: 'clanHomeNotIn',
            targetLayout: {
              [Place.none]: 'clanHomeNotIn',
              [Place.commander]: 'clanCommander',
              [Place.executiveOfficer]: 'clanCommander',
              [Place.private]: 'clanPrivate',
              [Place.changePending]: 'clanop_test',
            },
          },
        },
        'pageSpacer',
      ],
    },
  },

  clanop_test: {
    default: {
      childStyleClass: 'tilex font2',
      neverAddToNavHistory: true,
      layout: {
        numColumns: 4,
        borderSize: 1,
        tileAspectRatio: 1,
        pinBottom: true,
        layoutList: [
          [4, 1],
          [4, '*'],
          [4, 0.01],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          elementDef: 'pageHeader',
          data: { icon: 'clanIcon', title: '::pendingop', background: 'header_page_events' },
        },
        {
          renderer: 'ClanOperationResult',
          touchHandler: 'Button',
          dataResolver: {
            resolver: 'ClanOperationResults',
            clanOpContext: 'clan_last_operation_id',
            mapping: {
              'data.operation_id': 'operation_id',
              'data.operation_state': 'state',
              'data.pendingText': 'PendingTextForType',
              'data.successText': 'SuccessTextForType',
              'data.failedText': 'FailedTextForType',
            },
          },
          data: {
            errorMsg: '',
            bodyFontEm: 2,
            headerFontEm: 3,
            target: 'maincontent',
            targetLayout: 'clan_Test',
            addPageToNavHistory: false,
          },
        },
        'pageSpacer',
      ],
    },
  },

  clan_member_test: {
    default: {
      layout: { numColumns: 4, borderSize: 0, tileAspectRatio: 1, layoutList: [[4, '#']] },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          dataResolver: {
            pipeline: [
              {
                resolver: 'ClanInfo',
                clan_idRef: 'context.player_clan_id',
                members: true,
                saveTo: 'context.clan_info',
              },
              {
                resolver: 'List_Filter',
                listDataRef: 'context.clan_info.members',
                sort: { field: 'role', order: 1 },
                // All else would become data of the rows, whatever it is called.
                saveToRef: { members: { account_id: 'account_id', role: 'role' } },
              },
            ],
          },
          content: { targetLayout: 'clan_member_list', copyDataToContent: { members: 'members' } },
        },
      ],
    },
  },

  clan_member_list: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 0,
        tileAspectRatio: 1,
        noBottomMargin: true,
        layoutList: [[4, '#'], '*'],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          styleClass: 'listbackground',
          content: { targetLayout: 'clanMemberItem', list: true, listData: 'members', dataPropertyName: '' },
        },
      ],
    },
  },

  clanMemberItem: {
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
          dataResolver: {
            pipeline: [
              {
                resolver: 'PlayerStat',
                account_idRef: 'data.account_id',
                playerDataRequired: {
                  'components.victory.value': 'VictoryPct',
                  'components.battles.value': 'Battles',
                  'components.avgXp.value': 'XPAvg',
                  'components.rating.value': 'Global_Rating',
                  'components.username.text': 'UserName',
                },
              },
              { ...ownMembership, dataRequired: { delegateRole: 'role' } },
              {
                resolver: 'ClanMemberTransform',
                // The commander alone dismisses members, but never himself.
                conditional: [
                  {
                    if: 'data.role == "commander" || delegateRole != "commander"',
                    // biome-ignore lint/suspicious/noThenProperty: the other half of "if"
                    then: { 'components.selected.visible': false },
                  },
                  {
                    if: 'clan_member_select && clan_member_select[data.account_id]',
                    // biome-ignore lint/suspicious/noThenProperty: the other half of "if"
                    then: { 'components.selected.selected': true },
                  },
                ],
                roleProperty: { src: 'data.role', dest: 'components.role.text' },
              },
            ],
          },
          data: {
            accordionGroup: 'ClanMembers',
            headerElement: {
              renderer: 'SimpleComposite',
              data: { compositeId: 'Clan_PersonnelHeader', group: 'clan_member_select', selected: false },
            },
            bodyElement: {
              renderer: 'SimpleComposite',
              touchHandler: 'ClanMemberAction',
              data: {
                clan_idRef: 'context.player_clan_id',
                user_roleRef: 'clan_context',
                topdivider: 'scanlight',
                dividerstyle: 'dashed:7,4 grey flat width:4',
                roleComposites: {
                  [Place.none]: 'clan_PersonalStats_Private',
                  [Place.commander]: {
                    commander: 'clan_PersonalStats_Private',
                    executive_officer: 'clan_PersonalStats_Demote',
                    private: 'clan_PersonalStats_Promote',
                  },
                  [Place.executiveOfficer]: 'clan_PersonalStats_Private',
                  [Place.private]: 'clan_PersonalStats_Private',
                  [Place.changePending]: 'clan_PersonalStats_Private',
                },
                actions: {
                  delegate: {
                    buttonName: 'buttonDelegate',
                    ...confirmation('::label_delegate', '::text_warning_delegate_role'),
                    ...followed,
                  },
                  promote: { buttonName: 'buttonPromote', ...changeRole },
                  demote: { buttonName: 'buttonDemote', ...changeRole },
                  viewProfile: {
                    buttonName: 'buttonViewProfile',
                    target: 'maincontent',
                    targetLayout: 'friendStat',
                    targetContext: { stat_idRef: 'other_id' },
                    contextUpdate: { other_id: 'account_id' },
                  },
                },
              },
            },
          },
        },
      ],
    },
  },
} satisfies LayoutTable
