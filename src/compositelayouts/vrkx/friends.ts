import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { leftCaption, leftTitle } from './texts.ts'

/** Friends and other players. */
export const friends: CompositeTable = {
  /** The app's sign stands at the right end of those who play too. */
  friendListing: {
    cols: 4,
    rows: 0.8,
    components: [
      {
        design: { id: 'frame', type: 'ShapeComponent', x: 0.04, y: 0.15, width: 0.14, height: 0.69 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('222222') },
      },
      {
        design: { id: 'friendPic', type: 'ImageComponent', x: 0.04, y: 0.15, width: 0.14, height: 0.69 },
        runtime: image,
      },
      {
        design: { id: 'friendName', type: 'TextComponent', x: 0.22, y: 0.25, width: 0.6, height: 0.28, ...leftTitle },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: {
          id: 'lastPlayedLabel',
          type: 'TextComponent',
          x: 0.22,
          y: 0.61,
          width: 0.6,
          height: 0.18,
          ...leftCaption,
        },
        runtime: { text: '::label_last_played ${lastPlayDate}' },
        styles: { TextColor: style('666666') },
      },
      {
        design: { id: 'doyouVRKmate', type: 'ImageComponent', x: 0.86, y: 0.25, width: 0.1, height: 0.5 },
        runtime: image,
      },
    ],
  },

  friendSearchList: {
    cols: 4,
    rows: 0.4,
    components: [
      {
        design: { id: 'friendName', type: 'TextComponent', x: 0.04, y: 0.32, width: 0.81, height: 0.44, ...leftTitle },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.91, y: 0.28, width: 0.04, height: 0.44 },
        runtime: { ...image, image: 'gen_icon_wheelnext', alpha: 0.6 },
      },
    ],
  },

  friendsHeader: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'frame', type: 'ShapeComponent', x: 0.04, y: 0.14, width: 0.18, height: 0.71 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('222222') },
      },
      {
        design: { id: 'friendPic', type: 'ImageComponent', x: 0.04, y: 0.14, width: 0.18, height: 0.71 },
        runtime: image,
      },
      {
        design: { id: 'friendName', type: 'TextComponent', x: 0.27, y: 0.17, width: 0.69, height: 0.27, ...leftTitle },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: { id: 'clanRole', type: 'TextComponent', x: 0.27, y: 0.49, width: 0.69, height: 0.16, ...leftCaption },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'lastPlayedLabel',
          type: 'TextComponent',
          x: 0.27,
          y: 0.71,
          width: 0.69,
          height: 0.14,
          ...leftCaption,
        },
        runtime: { text: '::label_last_played ${lastplayedTime}' },
        styles: { TextColor: style('999999') },
      },
    ],
  },
}
