import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { leftCaption, leftFigure, leftTitle, rightCaption, title } from './texts.ts'

const rounded = { roundingMode: 'round', digits: 0 } as const

/** A player's name and figures; the buttons stand below. */
const record = [
  {
    design: { id: 'username', type: 'TextComponent', x: 0.04, y: 0.075, width: 0.53, height: 0.089, ...leftTitle },
    styles: { TextColor: style('CCCCCC') },
  },
  {
    design: { id: 'role', type: 'TextComponent', x: 0.58, y: 0.079, width: 0.38, height: 0.078, ...rightCaption },
    styles: { TextColor: style('FF9900') },
  },
  {
    design: { id: 'victoryPicture', type: 'ImageComponent', x: 0.04, y: 0.233, width: 0.09, height: 0.178 },
    runtime: { ...image, image: 'gen_icon_victory' },
  },
  {
    design: { id: 'victory', type: 'TextComponent', x: 0.16, y: 0.237, width: 0.32, height: 0.1, ...leftFigure },
    runtime: { ...rounded, digits: 1, multiplyBy100: true, units: '%' },
    styles: { TextColor: style('FFFFFF') },
  },
  {
    design: {
      id: 'victoryLabel',
      type: 'TextComponent',
      x: 0.16,
      y: 0.356,
      width: 0.32,
      height: 0.061,
      ...leftCaption,
    },
    runtime: { text: '::label_victories' },
    styles: { TextColor: style('999999') },
  },
  {
    design: { id: 'avgXpPicture', type: 'ImageComponent', x: 0.53, y: 0.233, width: 0.09, height: 0.178 },
    runtime: { ...image, image: 'gen_icon_avgxp' },
  },
  {
    design: { id: 'avgXp', type: 'TextComponent', x: 0.64, y: 0.237, width: 0.32, height: 0.1, ...leftFigure },
    runtime: rounded,
    styles: { TextColor: style('FFFFFF') },
  },
  {
    design: { id: 'avgXpLabel', type: 'TextComponent', x: 0.64, y: 0.356, width: 0.32, height: 0.061, ...leftCaption },
    runtime: { text: '::label_avg_xp' },
    styles: { TextColor: style('999999') },
  },
  {
    design: { id: 'ratingPicture', type: 'ImageComponent', x: 0.04, y: 0.489, width: 0.09, height: 0.178 },
    runtime: { ...image, image: 'gen_icon_globalrating' },
  },
  {
    design: { id: 'rating', type: 'TextComponent', x: 0.16, y: 0.492, width: 0.32, height: 0.1, ...leftFigure },
    runtime: rounded,
    styles: { TextColor: style('FFFFFF') },
  },
  {
    design: { id: 'ratingLabel', type: 'TextComponent', x: 0.16, y: 0.611, width: 0.32, height: 0.061, ...leftCaption },
    runtime: { text: '::label_global_rating' },
    styles: { TextColor: style('999999') },
  },
  {
    design: { id: 'battlesPicture', type: 'ImageComponent', x: 0.53, y: 0.489, width: 0.09, height: 0.178 },
    runtime: { ...image, image: 'gen_icon_fight' },
  },
  {
    design: { id: 'battles', type: 'TextComponent', x: 0.64, y: 0.492, width: 0.32, height: 0.1, ...leftFigure },
    runtime: rounded,
    styles: { TextColor: style('FFFFFF') },
  },
  {
    design: {
      id: 'battlesLabel',
      type: 'TextComponent',
      x: 0.64,
      y: 0.611,
      width: 0.32,
      height: 0.061,
      ...leftCaption,
    },
    runtime: { text: '::label_battles' },
    styles: { TextColor: style('999999') },
  },
] as const

/** The two buttons to the right of the one that promotes or demotes. */
const delegateAndViewProfile = [
  {
    design: { id: 'buttonDelegatePlate', type: 'ShapeComponent', x: 0.36, y: 0.744, width: 0.28, height: 0.189 },
    runtime: box,
    styles: { fillStyle: style('222222'), strokeStyle: style('444444') },
  },
  {
    design: { id: 'buttonDelegate', type: 'ButtonComponent', x: 0.36, y: 0.744, width: 0.28, height: 0.189 },
    runtime: {
      font: 'fontbold',
      label: '::label_delegate',
      label_x: 0.08,
      label_y: 0.32,
      label_w: 0.84,
      label_h: 0.44,
    },
    styles: { textColor: style('FFFFFF'), enabledColor: style('FFFFFF') },
  },
  {
    design: { id: 'buttonViewProfilePlate', type: 'ShapeComponent', x: 0.68, y: 0.744, width: 0.28, height: 0.189 },
    runtime: box,
    styles: { fillStyle: style('222222'), strokeStyle: style('444444') },
  },
  {
    design: { id: 'buttonViewProfile', type: 'ButtonComponent', x: 0.68, y: 0.744, width: 0.28, height: 0.189 },
    runtime: {
      font: 'fontbold',
      label: '::button_view_profile',
      label_x: 0.08,
      label_y: 0.32,
      label_w: 0.84,
      label_h: 0.44,
    },
    styles: { textColor: style('FFFFFF'), enabledColor: style('FFFFFF') },
  },
] as const

/** The rows of members, invitations and players to invite, and what they open to. */
export const clanMembers: CompositeTable = {
  Clan_PersonnelHeader: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: { id: 'username', type: 'TextComponent', x: 0.04, y: 0.35, width: 0.47, height: 0.38, ...leftTitle },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'role', type: 'TextComponent', x: 0.53, y: 0.38, width: 0.31, height: 0.29, ...rightCaption },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'selected', type: 'CheckboxComponent', x: 0.87, y: 0.18, width: 0.08, height: 0.67 },
        runtime: { graphicStyle: 'box', margin: 0.2, lineWidth: 0.14, gapWidth: 0.24 },
        styles: { outerColor: style('666666'), innerColor: style('FF6600') },
      },
    ],
  },

  /** All of it is one button. */
  clan_PersonalStats: {
    cols: 4,
    rows: 2,
    components: [
      ...record,
      {
        design: { id: 'plate', type: 'ShapeComponent', x: 0.28, y: 0.744, width: 0.44, height: 0.189 },
        runtime: box,
        styles: { fillStyle: style('222222'), strokeStyle: style('444444') },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.31, y: 0.802, width: 0.38, height: 0.083, ...title },
        runtime: { text: '::button_view_profile' },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  clan_PersonalStats_Private: {
    cols: 4,
    rows: 2,
    components: [
      ...record,
      {
        design: { id: 'buttonViewProfilePlate', type: 'ShapeComponent', x: 0.28, y: 0.744, width: 0.44, height: 0.189 },
        runtime: box,
        styles: { fillStyle: style('222222'), strokeStyle: style('444444') },
      },
      {
        design: { id: 'buttonViewProfile', type: 'ButtonComponent', x: 0.28, y: 0.744, width: 0.44, height: 0.189 },
        runtime: {
          font: 'fontbold',
          label: '::button_view_profile',
          label_x: 0.08,
          label_y: 0.32,
          label_w: 0.84,
          label_h: 0.44,
        },
        styles: { textColor: style('FFFFFF'), enabledColor: style('FFFFFF') },
      },
    ],
  },

  clan_PersonalStats_Promote: {
    cols: 4,
    rows: 2,
    components: [
      ...record,
      {
        design: { id: 'buttonPromotePlate', type: 'ShapeComponent', x: 0.04, y: 0.744, width: 0.28, height: 0.189 },
        runtime: box,
        styles: { fillStyle: style('7F3300'), strokeStyle: style('FF6600') },
      },
      {
        design: { id: 'buttonPromote', type: 'ButtonComponent', x: 0.04, y: 0.744, width: 0.28, height: 0.189 },
        runtime: {
          font: 'fontbold',
          label: '::button_label_promote',
          label_x: 0.08,
          label_y: 0.32,
          label_w: 0.84,
          label_h: 0.44,
        },
        styles: { textColor: style('FFFFFF'), enabledColor: style('FFFFFF') },
      },
      ...delegateAndViewProfile,
    ],
  },

  clan_PersonalStats_Demote: {
    cols: 4,
    rows: 2,
    components: [
      ...record,
      {
        design: { id: 'buttonDemotePlate', type: 'ShapeComponent', x: 0.04, y: 0.744, width: 0.28, height: 0.189 },
        runtime: box,
        styles: { fillStyle: style('7F3300'), strokeStyle: style('FF6600') },
      },
      {
        design: { id: 'buttonDemote', type: 'ButtonComponent', x: 0.04, y: 0.744, width: 0.28, height: 0.189 },
        runtime: {
          font: 'fontbold',
          label: '::button_label_demote',
          label_x: 0.08,
          label_y: 0.32,
          label_w: 0.84,
          label_h: 0.44,
        },
        styles: { textColor: style('FFFFFF'), enabledColor: style('FFFFFF') },
      },
      ...delegateAndViewProfile,
    ],
  },

  /** The app's sign marks those who play too. */
  Clan_InvitationListItem: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: { id: 'indicator', type: 'ImageComponent', x: 0.03, y: 0.18, width: 0.08, height: 0.67 },
        runtime: { ...image, image: 'gen_icon_vrk' },
      },
      {
        design: { id: 'username', type: 'TextComponent', x: 0.15, y: 0.35, width: 0.45, height: 0.38, ...leftTitle },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'battles', type: 'ImageComponent', x: 0.62, y: 0.36, width: 0.04, height: 0.31 },
        runtime: { ...image, image: 'gen_icon_fight' },
      },
      {
        design: { id: 'statValue', type: 'TextComponent', x: 0.68, y: 0.38, width: 0.16, height: 0.31, ...leftFigure },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'mailIcon', type: 'ButtonComponent', x: 0.85, y: 0, width: 0.14, height: 1 },
        runtime: { image: 'gen_icon_mail', image_x: 0.2, image_y: 0.2, image_w: 0.6, image_h: 0.6 },
      },
    ],
  },

  /** One of the marks stands in the place of the button. */
  friendSearchInviteList: {
    cols: 4,
    rows: 0.4,
    components: [
      {
        design: { id: 'nickname', type: 'TextComponent', x: 0.04, y: 0.32, width: 0.61, height: 0.44, ...leftTitle },
        runtime: { text: '${nickname}' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'clanTag', type: 'TextComponent', x: 0.67, y: 0.34, width: 0.29, height: 0.39, ...rightCaption },
        runtime: { text: '??[${clan_tag}??]', visible: false },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'pendingIcon', type: 'ImageComponent', x: 0.88, y: 0.14, width: 0.07, height: 0.72 },
        runtime: { ...image, image: 'gen_icon_mailpending', visible: false },
      },
      {
        design: { id: 'mailIcon', type: 'ButtonComponent', x: 0.85, y: 0, width: 0.14, height: 1 },
        runtime: { image: 'gen_icon_mail', image_x: 0.2, image_y: 0.14, image_w: 0.6, image_h: 0.72 },
      },
    ],
  },
}
