/*
 * Lays out the rows that list clan members, invitations and players to invite, and the panels of
 * figures that belong to them. The four `clan_PersonalStats` panels spread the same `record` into
 * their upper part, so a change there shows in each of them. They differ in what stands below:
 * `record` ends at 0.598 + 0.072 = 0.67 of the height and the plates start at 0.744. The four
 * numbers of `at` are left, top, width and height as shares of the tile. Spreads are shallow, so a
 * `runtime` or `styles` written after one replaces the part's own as a whole.
 */
import { framed, picture, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { amber, grey, leftCaption, leftFigure, leftTitle, rightCaption, title, white } from './texts.ts'

/**
 * For figures shown as whole numbers: average experience, rating and battles. `victory` spreads it
 * too and then sets `digits: 1`, which wins only because it comes after the spread; put before it,
 * the 0 from here would win. With `multiplyBy100` and the unit, a share of 0.5347 is meant to read
 * as 53.5%.
 */
const rounded = { roundingMode: 'round', digits: 0 } as const

/** Stands on its plate. */
const button = (label: string) =>
  ({
    type: 'ButtonComponent',
    runtime: { font: 'fontbold', label, label_x: 0.03, label_y: 0.32, label_w: 0.94, label_h: 0.44 },
    styles: { textColor: style('FFFFFF'), enabledColor: style('FFFFFF') },
  }) as const

/**
 * Has no place of its own; each use spreads it and adds `at`. The spread makes a new outer object,
 * so places don't leak from one tile to another, but the nested `runtime` and `styles` stay shared
 * and must not be changed in place. Where a plate backs a `ButtonComponent`, both carry the same
 * four numbers, so move them together. In the panels with three buttons the grey plates run from
 * 0.36 to 0.64 and from 0.68 to 0.96; a button that stands alone runs from 0.28 to 0.72, which
 * centres it.
 */
const greyPlate = framed(style('222222'), style('444444'))
/**
 * Sets the promoting or demoting button apart from the grey ones beside it. It takes the leftmost
 * place, 0.04 to 0.32, which leaves the same gap of 0.04 before the plate at 0.36 as there is
 * between the other two. Widening one of the three means moving the others, since
 * `delegateAndViewProfile` holds fixed places for both panels.
 */
const orangePlate = framed(style('7F3300'), style('FF6600'))

/** A player's name and figures; the buttons stand below. */
const record = {
  username: { ...leftTitle, at: [0.04, 0.075, 0.53, 0.089] },
  role: { ...rightCaption, at: [0.58, 0.079, 0.38, 0.078], runtime: twoLines, styles: amber },
  victoryPicture: { ...picture('gen_icon_victory'), at: [0.04, 0.233, 0.09, 0.178] },
  victory: {
    ...leftFigure,
    at: [0.16, 0.237, 0.32, 0.1],
    runtime: { ...rounded, digits: 1, multiplyBy100: true, units: '%' },
  },
  victoryLabel: { ...leftCaption, at: [0.16, 0.343, 0.32, 0.072], runtime: { text: '::label_victories' } },
  avgXpPicture: { ...picture('gen_icon_avgxp'), at: [0.53, 0.233, 0.09, 0.178] },
  avgXp: { ...leftFigure, at: [0.64, 0.237, 0.32, 0.1], runtime: rounded },
  avgXpLabel: { ...leftCaption, at: [0.64, 0.343, 0.32, 0.072], runtime: { text: '::label_avg_xp' } },
  ratingPicture: { ...picture('gen_icon_globalrating'), at: [0.04, 0.489, 0.09, 0.178] },
  rating: { ...leftFigure, at: [0.16, 0.492, 0.32, 0.1], runtime: rounded },
  ratingLabel: { ...leftCaption, at: [0.16, 0.598, 0.32, 0.072], runtime: { text: '::label_global_rating' } },
  battlesPicture: { ...picture('gen_icon_fight'), at: [0.53, 0.489, 0.09, 0.178] },
  battles: { ...leftFigure, at: [0.64, 0.492, 0.32, 0.1], runtime: rounded },
  battlesLabel: { ...leftCaption, at: [0.64, 0.598, 0.32, 0.072], runtime: { text: '::label_battles' } },
} as const

/** The two buttons to the right of the one that promotes or demotes. */
const delegateAndViewProfile = {
  buttonDelegatePlate: { ...greyPlate, at: [0.36, 0.744, 0.28, 0.189] },
  buttonDelegate: { ...button('::label_delegate'), at: [0.36, 0.744, 0.28, 0.189] },
  buttonViewProfilePlate: { ...greyPlate, at: [0.68, 0.744, 0.28, 0.189] },
  buttonViewProfile: { ...button('::button_view_profile'), at: [0.68, 0.744, 0.28, 0.189] },
} as const

/** The rows of members, invitations and players to invite, and what they open to. */
export const clanMembers = {
  Clan_PersonnelHeader: {
    cols: 4,
    rows: 0.5,
    components: {
      username: { ...leftTitle, at: [0.04, 0.35, 0.47, 0.38] },
      role: { ...rightCaption, at: [0.53, 0.38, 0.31, 0.29], runtime: twoLines },
      selected: {
        type: 'CheckboxComponent',
        at: [0.87, 0.18, 0.08, 0.67],
        runtime: { graphicStyle: 'box', margin: 0.2, lineWidth: 0.14, gapWidth: 0.24 },
        styles: { outerColor: style('666666'), innerColor: style('FF6600') },
      },
    },
  },

  /** All of it is one button. */
  clan_PersonalStats: {
    cols: 4,
    rows: 2,
    components: {
      ...record,
      plate: { ...greyPlate, at: [0.28, 0.744, 0.44, 0.189] },
      label: { ...title, at: [0.31, 0.802, 0.38, 0.083], runtime: { text: '::button_view_profile' }, styles: white },
    },
  },

  clan_PersonalStats_Private: {
    cols: 4,
    rows: 2,
    components: {
      ...record,
      buttonViewProfilePlate: { ...greyPlate, at: [0.28, 0.744, 0.44, 0.189] },
      buttonViewProfile: { ...button('::button_view_profile'), at: [0.28, 0.744, 0.44, 0.189] },
    },
  },

  clan_PersonalStats_Promote: {
    cols: 4,
    rows: 2,
    components: {
      ...record,
      buttonPromotePlate: { ...orangePlate, at: [0.04, 0.744, 0.28, 0.189] },
      buttonPromote: { ...button('::button_label_promote'), at: [0.04, 0.744, 0.28, 0.189] },
      ...delegateAndViewProfile,
    },
  },

  clan_PersonalStats_Demote: {
    cols: 4,
    rows: 2,
    components: {
      ...record,
      buttonDemotePlate: { ...orangePlate, at: [0.04, 0.744, 0.28, 0.189] },
      buttonDemote: { ...button('::button_label_demote'), at: [0.04, 0.744, 0.28, 0.189] },
      ...delegateAndViewProfile,
    },
  },

  /** The app's sign marks those who play too. */
  Clan_InvitationListItem: {
    cols: 4,
    rows: 0.5,
    components: {
      indicator: { ...picture('gen_icon_vrk'), at: [0.03, 0.18, 0.08, 0.67] },
      username: { ...leftTitle, at: [0.15, 0.35, 0.45, 0.38] },
      battles: { ...picture('gen_icon_fight'), at: [0.62, 0.36, 0.04, 0.31] },
      statValue: { ...leftFigure, at: [0.68, 0.38, 0.16, 0.31], styles: grey },
      mailIcon: {
        type: 'ButtonComponent',
        at: [0.85, 0, 0.14, 1],
        runtime: { image: 'gen_icon_mail', image_x: 0.2, image_y: 0.2, image_w: 0.6, image_h: 0.6 },
      },
    },
  },

  /** One of the marks stands in the place of the button. */
  friendSearchInviteList: {
    cols: 4,
    rows: 0.4,
    components: {
      nickname: { ...leftTitle, at: [0.04, 0.32, 0.61, 0.44], runtime: { text: '${nickname}' } },
      clanTag: {
        ...rightCaption,
        at: [0.67, 0.34, 0.29, 0.39],
        runtime: { text: '??[${clan_tag}??]', visible: false },
      },
      pendingIcon: { ...picture('gen_icon_mailpending', { visible: false }), at: [0.88, 0.14, 0.07, 0.72] },
      mailIcon: {
        type: 'ButtonComponent',
        at: [0.85, 0, 0.14, 1],
        runtime: { image: 'gen_icon_mail', image_x: 0.2, image_y: 0.14, image_w: 0.6, image_h: 0.72 },
      },
    },
  },
} satisfies CompositeTable
