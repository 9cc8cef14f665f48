import { filled, picture } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { plate } from './plate.ts'
import { amber, leftCaption, leftTitle, white } from './texts.ts'

/** Friends and other players. */
export const friends = {
  /** The app's sign stands at the right end of those who play too. */
  friendListing: {
    cols: 4,
    rows: 0.8,
    components: {
      plate,
      frame: { ...filled(style('222222')), at: [0.04, 0.15, 0.14, 0.69] },
      friendPic: { ...picture('soc_player'), at: [0.04, 0.15, 0.14, 0.69] },
      friendName: { ...leftTitle, at: [0.22, 0.25, 0.6, 0.28] },
      lastPlayedLabel: {
        ...leftCaption,
        at: [0.22, 0.61, 0.6, 0.18],
        runtime: { text: '::label_last_played ${lastPlayDate}' },
      },
      doyouVRKmate: { ...picture(), at: [0.86, 0.25, 0.1, 0.5] },
    },
  },

  friendSearchList: {
    cols: 4,
    rows: 0.4,
    components: {
      plate,
      friendName: { ...leftTitle, at: [0.04, 0.32, 0.81, 0.44] },
      arrow: { ...picture('gen_icon_wheelnext', { alpha: 0.6 }), at: [0.91, 0.28, 0.04, 0.44] },
    },
  },

  friendsHeader: {
    cols: 4,
    rows: 1,
    components: {
      frame: { ...filled(style('222222')), at: [0.04, 0.14, 0.17, 0.71] },
      friendPic: { ...picture('soc_player'), at: [0.04, 0.14, 0.17, 0.71] },
      friendName: { ...leftTitle, at: [0.27, 0.17, 0.69, 0.27], styles: white },
      clanRole: { ...leftCaption, at: [0.27, 0.49, 0.69, 0.16], styles: amber },
      lastPlayedLabel: {
        ...leftCaption,
        at: [0.27, 0.71, 0.69, 0.14],
        runtime: { text: '::label_last_played ${lastplayedTime}' },
      },
    },
  },
} satisfies CompositeTable
