import { box, image } from '../defaults.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { caption, title } from './texts.ts'

/** Friends and other players. */
export const friends: CompositeTable = {
  /** The app's sign stands at the right end of those who play too. */
  friendListing: {
    cols: 4,
    rows: 0.8,
    components: [
      {
        design: { id: 'frame', type: 'ShapeComponent', x: 0.036, y: 0.153, width: 0.139, height: 0.694 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('222222') },
      },
      {
        design: { id: 'friendPic', type: 'ImageComponent', x: 0.036, y: 0.153, width: 0.139, height: 0.694 },
        runtime: image,
      },
      {
        design: {
          id: 'friendName',
          type: 'TextComponent',
          x: 0.217,
          y: 0.222,
          width: 0.6,
          height: 0.278,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: {
          id: 'lastPlayedLabel',
          type: 'TextComponent',
          x: 0.217,
          y: 0.597,
          width: 0.6,
          height: 0.181,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_last_played ${lastPlayDate}' },
        styles: { TextColor: style('666666') },
      },
      {
        design: { id: 'doyouVRKmate', type: 'ImageComponent', x: 0.856, y: 0.25, width: 0.1, height: 0.5 },
        runtime: image,
      },
    ],
  },

  friendSearchList: {
    cols: 4,
    rows: 0.4,
    components: [
      {
        design: {
          id: 'friendName',
          type: 'TextComponent',
          x: 0.039,
          y: 0.278,
          width: 0.806,
          height: 0.444,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('CCCCCC') },
      },
      {
        design: { id: 'arrow', type: 'ImageComponent', x: 0.906, y: 0.278, width: 0.044, height: 0.444 },
        runtime: { ...image, image: 'gen_icon_wheelnext', alpha: 0.6 },
      },
    ],
  },

  friendsHeader: {
    cols: 4,
    rows: 1,
    components: [
      {
        design: { id: 'frame', type: 'ShapeComponent', x: 0.042, y: 0.144, width: 0.178, height: 0.711 },
        runtime: { ...box, border: false },
        styles: { fillStyle: style('222222') },
      },
      {
        design: { id: 'friendPic', type: 'ImageComponent', x: 0.042, y: 0.144, width: 0.178, height: 0.711 },
        runtime: image,
      },
      {
        design: {
          id: 'friendName',
          type: 'TextComponent',
          x: 0.267,
          y: 0.144,
          width: 0.694,
          height: 0.267,
          ...title,
          halign: 'min',
        },
        styles: { TextColor: style('FFFFFF') },
      },
      {
        design: {
          id: 'clanRole',
          type: 'TextComponent',
          x: 0.267,
          y: 0.478,
          width: 0.694,
          height: 0.156,
          ...caption,
          halign: 'min',
        },
        styles: { TextColor: style('FF9900') },
      },
      {
        design: {
          id: 'lastPlayedLabel',
          type: 'TextComponent',
          x: 0.267,
          y: 0.7,
          width: 0.694,
          height: 0.144,
          ...caption,
          halign: 'min',
        },
        runtime: { text: '::label_last_played ${lastplayedTime}' },
        styles: { TextColor: style('999999') },
      },
    ],
  },
}
