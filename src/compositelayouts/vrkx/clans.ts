import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, figure, leftCaption, leftTitle, rightCaption, rightTitle, title } from './texts.ts'

/** A clan as a whole, and the labels of its screens. */
export const clans: CompositeTable = {
  /** Gets its title as `title` or `text`, and its picture as `image`; without one it is the button that edits the clan. */
  clanLargeButton: {
    cols: 2,
    rows: 2.5,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.22, y: 0.196, width: 0.56, height: 0.4 },
        runtime: { ...image, image: 'clan_icon_clanmanagement' },
      },
      {
        design: {
          id: 'label',
          type: 'TextComponent',
          x: 0.07,
          y: 0.736,
          width: 0.87,
          height: 0.076,
          ...title,
          valign: 'min',
        },
        runtime: { text: '${title}', multiline: true, maxLines: 2 },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  clanHomeTitle: {
    cols: 4,
    rows: 1.2,
    components: [
      {
        design: { id: 'clanName', type: 'TextComponent', x: 0.04, y: 0.12, width: 0.92, height: 0.22, ...title },
        runtime: { text: '??[${clanTag}??] ${clanName}' },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'positionLabel',
          type: 'TextComponent',
          x: 0.04,
          y: 0.47,
          width: 0.42,
          height: 0.13,
          ...leftCaption,
        },
        runtime: { text: '::button_position' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'clanPosition',
          type: 'TextComponent',
          x: 0.47,
          y: 0.46,
          width: 0.49,
          height: 0.15,
          ...rightTitle,
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: { id: 'daysLabel', type: 'TextComponent', x: 0.04, y: 0.72, width: 0.42, height: 0.13, ...leftCaption },
        runtime: { text: '::label_days_in_clan' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'clanDays', type: 'TextComponent', x: 0.47, y: 0.71, width: 0.49, height: 0.15, ...rightTitle },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  clanHomeTitle2: {
    cols: 4,
    rows: 0.5,
    components: [
      {
        design: { id: 'clanName', type: 'TextComponent', x: 0.04, y: 0.29, width: 0.92, height: 0.53, ...title },
        runtime: { text: '??[${clanTag}??] ${clanName}' },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  clanPageInfo2: {
    cols: 4,
    rows: 0.7,
    components: [
      {
        design: {
          id: 'clanNameLabel',
          type: 'TextComponent',
          x: 0.04,
          y: 0.19,
          width: 0.33,
          height: 0.22,
          ...leftCaption,
        },
        runtime: { text: '::button_label_clan_name' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'clanName', type: 'TextComponent', x: 0.38, y: 0.18, width: 0.58, height: 0.25, ...rightTitle },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'clanTagLabel',
          type: 'TextComponent',
          x: 0.04,
          y: 0.62,
          width: 0.33,
          height: 0.22,
          ...leftCaption,
        },
        runtime: { text: '::label_tag' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'clanTag', type: 'TextComponent', x: 0.38, y: 0.61, width: 0.58, height: 0.25, ...rightTitle },
        runtime: { text: '??[${tag}??]' },
        styles: { TextColor: style('FF9900') },
      },
    ],
  },

  clanCommander: {
    cols: 4,
    rows: 0.7,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.04, y: 0.17, width: 0.12, height: 0.67 },
        runtime: { ...image, image: 'gen_account_normal' },
      },
      {
        design: { id: 'label', type: 'TextComponent', x: 0.19, y: 0.19, width: 0.77, height: 0.21, ...leftCaption },
        runtime: { text: '::label_clan_commander' },
        styles: { TextColor: style('999999') },
      },
      {
        design: {
          id: 'commanderName',
          type: 'TextComponent',
          x: 0.19,
          y: 0.5,
          width: 0.77,
          height: 0.32,
          ...leftTitle,
        },
        styles: { TextColor: style('FFFFFF') },
      },
    ],
  },

  clanInfoMembers: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'memberValue', type: 'TextComponent', x: 0.04, y: 0.47, width: 0.43, height: 0.29, ...figure },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'members', type: 'TextComponent', x: 0.04, y: 0.21, width: 0.43, height: 0.14, ...caption },
        runtime: { text: '::label_clan_members' },
        styles: { TextColor: style('999999') },
      },
      {
        design: { id: 'line', type: 'ShapeComponent', x: 0.5, y: 0.18, width: 0.003, height: 0.64 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('313131') },
      },
      {
        design: { id: 'createdDate', type: 'TextComponent', x: 0.53, y: 0.47, width: 0.43, height: 0.29, ...title },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'created', type: 'TextComponent', x: 0.53, y: 0.21, width: 0.43, height: 0.14, ...caption },
        runtime: { text: '::label_clan_created' },
        styles: { TextColor: style('999999') },
      },
    ],
  },

  confirmHeader: {
    cols: 4,
    rows: 1.5,
    components: [
      {
        design: { id: 'label', type: 'TextComponent', x: 0.06, y: 0.392, width: 0.89, height: 0.237, ...title },
        styles: { TextColor: style('FF6600') },
      },
      {
        design: { id: 'line', type: 'DotRowComponent', x: 0.11, y: 0.8, width: 0.78, height: 0.03 },
        runtime: { rowType: 2, radius: 0.125 },
        styles: { style: style('greyGradient') },
      },
    ],
  },

  /** By itself it explains the button beside friends who can be invited. */
  clanFriendsLabel: {
    cols: 2,
    rows: 0.6,
    components: [
      {
        design: { id: 'labelIcon', type: 'ImageComponent', x: 0.07, y: 0.24, width: 0.16, height: 0.52 },
        runtime: { ...image, image: 'gen_icon_mail' },
      },
      {
        design: { id: 'labelText', type: 'TextComponent', x: 0.28, y: 0.39, width: 0.68, height: 0.26, ...leftCaption },
        runtime: { text: '::button_label_user_without_clan' },
        styles: { TextColor: style('CCCCCC') },
      },
    ],
  },

  /** Above the names and positions of the members. */
  clanMilitaryPersonnelLabel: {
    cols: 4,
    rows: 0.6,
    components: [
      {
        design: { id: 'picture', type: 'ImageComponent', x: 0.04, y: 0.22, width: 0.08, height: 0.56 },
        runtime: { ...image, image: 'soc_friend' },
      },
      {
        design: { id: 'players', type: 'TextComponent', x: 0.16, y: 0.38, width: 0.36, height: 0.3, ...leftTitle },
        runtime: { text: '::label_players' },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'position', type: 'TextComponent', x: 0.54, y: 0.39, width: 0.42, height: 0.26, ...rightCaption },
        runtime: { text: '::label_position' },
        styles: { TextColor: style('999999') },
      },
    ],
  },
}
