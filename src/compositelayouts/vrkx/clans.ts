import { filled, picture, solidLine, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import {
  amber,
  caption,
  figure,
  leftCaption,
  leftTitle,
  light,
  orange,
  rightCaption,
  rightTitle,
  title,
  white,
} from './texts.ts'

/** A clan as a whole, and the labels of its screens. */
export const clans = {
  /** Gets its title as `title` or `text`, and its picture as `image`; without one it is the button that edits the clan. */
  clanLargeButton: {
    cols: 2,
    rows: 2.5,
    components: {
      picture: { ...picture('clan_icon_clanmanagement'), at: [0.22, 0.196, 0.56, 0.4] },
      label: { ...title, at: [0.07, 0.736, 0.87, 0.076], valign: 'min', runtime: { text: '${title}', ...twoLines } },
    },
  },

  clanHomeTitle: {
    cols: 4,
    rows: 1.2,
    components: {
      clanName: {
        ...title,
        at: [0.04, 0.12, 0.92, 0.22],
        runtime: { text: '??[${clanTag}??] ${clanName}' },
        styles: white,
      },
      positionLabel: { ...leftCaption, at: [0.04, 0.47, 0.42, 0.13], runtime: { text: '::button_position' } },
      clanPosition: { ...rightTitle, at: [0.47, 0.46, 0.49, 0.15], styles: amber },
      daysLabel: { ...leftCaption, at: [0.04, 0.72, 0.42, 0.13], runtime: { text: '::label_days_in_clan' } },
      clanDays: { ...rightTitle, at: [0.47, 0.71, 0.49, 0.15], styles: white },
    },
  },

  clanHomeTitle2: {
    cols: 4,
    rows: 0.6,
    components: {
      clanName: {
        ...title,
        at: [0.04, 0.32, 0.92, 0.42],
        runtime: { ...twoLines, text: '??[${clanTag}??] ${clanName}' },
        styles: white,
      },
    },
  },

  /** Stands below the whole name of the clan. */
  clanPageInfo2: {
    cols: 4,
    rows: 0.3,
    components: {
      clanName: { ...leftTitle, at: [0.04, 0.22, 0.72, 0.62], fitMode: 'truncate' },
      clanTag: { ...rightTitle, at: [0.78, 0.22, 0.18, 0.62], runtime: { text: '??[${tag}??]' }, styles: amber },
    },
  },

  clanCommander: {
    cols: 4,
    rows: 0.7,
    components: {
      picture: { ...picture('gen_account_normal'), at: [0.04, 0.17, 0.12, 0.67] },
      label: { ...leftCaption, at: [0.19, 0.19, 0.77, 0.21], runtime: { text: '::label_clan_commander' } },
      commanderName: { ...leftTitle, at: [0.19, 0.5, 0.77, 0.32], styles: white },
    },
  },

  clanInfoMembers: {
    cols: 4,
    rows: 1,
    components: {
      memberValue: { ...figure, at: [0.04, 0.47, 0.43, 0.29] },
      members: { ...caption, at: [0.04, 0.21, 0.43, 0.14], runtime: { text: '::label_clan_members' } },
      line: { ...filled(style('313131')), at: [0.5, 0.18, 0.003, 0.64] },
      createdDate: { ...title, at: [0.53, 0.47, 0.43, 0.29], styles: white },
      created: { ...caption, at: [0.53, 0.21, 0.43, 0.14], runtime: { text: '::label_clan_created' } },
    },
  },

  confirmHeader: {
    cols: 4,
    rows: 1.5,
    components: {
      label: { ...title, at: [0.06, 0.392, 0.89, 0.237], styles: orange },
      line: { ...solidLine(style('greyGradient'), 0.125), at: [0.11, 0.8, 0.78, 0.03] },
    },
  },

  /** By itself it explains the button beside friends who can be invited. */
  clanFriendsLabel: {
    cols: 2,
    rows: 0.6,
    components: {
      labelIcon: { ...picture('gen_icon_mail'), at: [0.07, 0.24, 0.16, 0.52] },
      labelText: {
        ...leftCaption,
        at: [0.28, 0.39, 0.68, 0.26],
        runtime: { text: '::button_label_user_without_clan' },
        styles: light,
      },
    },
  },

  /** Above the names and positions of the members. */
  clanMilitaryPersonnelLabel: {
    cols: 4,
    rows: 0.6,
    components: {
      picture: { ...picture('soc_friend'), at: [0.04, 0.22, 0.08, 0.56] },
      players: { ...leftTitle, at: [0.16, 0.38, 0.36, 0.3], runtime: { text: '::label_players' } },
      position: { ...rightCaption, at: [0.54, 0.39, 0.42, 0.26], runtime: { text: '::label_position' } },
    },
  },
} satisfies CompositeTable
