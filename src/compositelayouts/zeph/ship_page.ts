/*
 * Lays out the page of a ship: its picture with name and tier, a row of key figures, the bars, the
 * wheel of modules and the research line. The research line comes in two forms, for at most one
 * following ship or for two that branch off. Parts that depend on the ship begin with visible set
 * to false and wait for the tile to show them. Where two states share a place, as the two
 * backgrounds behind the chosen module, they have equal boxes and the second starts hidden.
 */
import { box, framed, picture, solidLine, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { plate } from './plate.ts'
import { flag, name, tier } from './ship_parts.ts'
import { caption, figure, leftCaption, leftFigure, leftTitle, rightTitle, white } from './texts.ts'

/** Under the texts on a picture. */
const shade = {
  type: 'ShapeComponent',
  runtime: { ...box, border: false, alpha: 0.7 },
  styles: { fillStyle: style('#001E28') },
} as const

/** Only the pages that know the time show it. */
const lastPlayed = {
  ...leftCaption,
  runtime: { text: '::label_last_played ${battletime}', visible: false },
} as const

// The ships of a research line. The neighbours are there only where the tile shows them. Their links are empty
// pictures, which take the taps on everything of theirs.

const hidden = { visible: false } as const
/**
 * Starts at the top of its box, so names of one and of two lines begin level beside each other. It
 * brings no text of its own. Both research tiles give it the same real height despite their
 * different rows: 0.11 × 1.3 and 0.057 × 2.5 are both about 0.143. The ship in the middle adds
 * white to stand out from its neighbours.
 */
const lineName = { ...caption, valign: 'min', runtime: twoLines } as const
/**
 * The mode leaves it to the component to write the tier as a Roman numeral, so the value handed
 * over has to be the number. Its share, too, follows the rows: 0.12 × 1.3 and 0.062 × 2.5 both
 * come to about 0.155.
 */
const lineTier = { ...figure, valueMode: 'romanize' } as const
/**
 * Names no picture and starts unseen. It serves a neighbour's image and type, and also the link,
 * whose box spans the neighbour's whole side: from 0 to 0.355 on the left, where the frame begins,
 * and from 0.645 = 0.355 + 0.29 on the right, where it ends. In the tile of two branches only the
 * previous ship uses it; the following ones are plain pictures, visible from the start.
 */
const hiddenImage = picture(undefined, hidden)
/**
 * The two-line settings have to be spread once more, because a new runtime replaces the one in
 * lineName instead of adding to it. With hidden alone, the name would lose them and still lack
 * them once it is shown. The background of a moved wheel repeats box for the same reason. Keep
 * hidden last, so that its visible wins.
 */
const hiddenName = { ...lineName, runtime: { ...twoLines, ...hidden } } as const
/**
 * Only the runtime is exchanged; the mode and the look stay those of the middle ship's tier, so it
 * matches that one as soon as it appears. Showing a neighbour means switching on its image, type,
 * tier, name, arrow and link, since each is hidden separately.
 */
const hiddenTier = { ...lineTier, runtime: hidden } as const
/**
 * Knows its picture already, so it needs nothing but to be made visible. In the tile with one
 * following ship it sits in the gap between image and frame, from 0.3 to 0.35, level with the
 * middle of the image: 0.24 + 0.07 = 0.08 + 0.23 = 0.31. Both arrows point right, as the line runs
 * from the previous ship to the next. Where two ships follow, their arrows are visible from the
 * start and don't use this.
 */
const hiddenArrow = picture('icon_arrow_right_02', hidden)

/** The ship that the page is about. */
const frame = framed(style('#0D3F51'), style('#19A5A5'))

/** Turns down when it is enabled. */
const dropArrow = {
  type: 'ButtonComponent',
  runtime: { enabled: false, image: 'icon_arrow_right_02', enabledImage: 'icon_arrow_down_01' },
} as const

/** The encyclopedia's page of a ship. */
export const shipPage = {
  shipHeader_image: {
    cols: 4,
    rows: 2.1,
    components: {
      plate,
      nation: { ...flag, at: [0, 0, 1, 1] },
      image: { ...picture(), at: [0.06, 0.05, 0.88, 0.72] },
      shade: { ...shade, at: [0, 0.81, 1, 0.19] },
      typeIcon: { ...picture(), at: [0.03, 0.82, 0.11, 0.17] },
      name: { ...name, at: [0.17, 0.86, 0.66, 0.095] },
      tier: { ...tier, at: [0.85, 0.86, 0.11, 0.095] },
      lastPlayed: { ...lastPlayed, at: [0.04, 0.04, 0.6, 0.07] },
    },
  },

  shipHeader_image_tablet: {
    cols: 4,
    rows: 1.25,
    components: {
      plate,
      nation: { ...flag, at: [0, 0, 1, 1] },
      image: { ...picture(), at: [0.1, 0.05, 0.8, 0.71] },
      shade: { ...shade, at: [0, 0.8, 1, 0.2] },
      typeIcon: { ...picture(), at: [0.03, 0.81, 0.07, 0.18] },
      name: { ...name, at: [0.12, 0.845, 0.7, 0.11] },
      tier: { ...tier, at: [0.85, 0.845, 0.11, 0.11] },
      lastPlayed: { ...lastPlayed, at: [0.03, 0.04, 0.6, 0.06] },
    },
  },

  /** The arrow turns down while the description is open. */
  shipHeader_Stats: {
    cols: 4,
    rows: 0.5,
    components: {
      plate,
      hpIcon: { ...picture('icon_hp'), at: [0.03, 0.28, 0.05, 0.44] },
      hpValue: { ...leftFigure, at: [0.1, 0.34, 0.17, 0.34] },
      crImage: { ...picture(), at: [0.29, 0.28, 0.05, 0.44] },
      crValue: { ...leftFigure, at: [0.36, 0.34, 0.24, 0.34] },
      xpIcon: { ...picture('gen_icon_xp'), at: [0.62, 0.28, 0.05, 0.44] },
      xpValue: { ...leftFigure, at: [0.69, 0.34, 0.19, 0.34] },
      dropArrow: { ...dropArrow, at: [0.91, 0.3, 0.06, 0.4] },
    },
  },

  /** From 0 to 100. The text holds what the chosen modules have changed, in colour. */
  shipStatBarGraph: {
    cols: 4,
    rows: 0.55,
    components: {
      plate,
      label: { ...leftCaption, at: [0.04, 0.2, 0.5, 0.3], styles: white },
      // A colour of its own would hide those of the text.
      graphValue: {
        ...rightTitle,
        at: [0.55, 0.18, 0.34, 0.34],
        font: 'roboto-bold',
        runtime: { text: '${value}' },
        styles: undefined,
      },
      graph: {
        type: 'DeltaBarComponent',
        at: [0.04, 0.66, 0.85, 0.1],
        runtime: { rowType: 1, borderPct: 0, deltaThickness: 1, maxValue: 100 },
        styles: {
          backgroundColor: style('#001E28'),
          barColor: style('#19A5A5'),
          gainDeltaColor: style('#FBB041'),
          loseDeltaColor: style('deltaRed'),
        },
      },
      dropArrow: { ...dropArrow, at: [0.92, 0.3, 0.05, 0.4] },
      horizon: { ...solidLine(style('#115159'), 0.5), at: [0, 0.97, 1, 0.03] },
    },
  },

  /** The module in the middle is the chosen one. A wheel that has turned by itself stands on brass. */
  ModuleSelector: {
    cols: 4,
    rows: 1.3,
    components: {
      plate,
      moduleName: { ...leftTitle, at: [0.04, 0.09, 0.84, 0.13], fitMode: 'truncate' },
      movedImage: { ...picture('alert', hidden), at: [0.9, 0.06, 0.07, 0.19] },
      selectedBackground: { ...frame, at: [0.4, 0.31, 0.2, 0.6] },
      movedBackground: {
        ...framed(style('#0D3F51'), style('#FBB041')),
        at: [0.4, 0.31, 0.2, 0.6],
        runtime: { ...box, ...hidden },
      },
      ShipModule: {
        type: 'ScrollWheelComponent',
        at: [0, 0.35, 1, 0.52],
        runtime: {
          itemClass: 'module',
          itemSize: 1,
          itemSeparation: 0.07,
          allowDrag: true,
          dontWrap: true,
          minScrollTime: 300,
          maxScrollTime: 900,
        },
      },
      horizon: { ...solidLine(style('#115159'), 0.5), at: [0, 0.985, 1, 0.015] },
    },
  },

  next_ship_single: {
    cols: 4,
    rows: 1.3,
    components: {
      plate,
      previous_image: { ...hiddenImage, at: [0.02, 0.08, 0.27, 0.46] },
      previous_type: { ...hiddenImage, at: [0.07, 0.56, 0.08, 0.16] },
      previous_tier: { ...hiddenTier, at: [0.16, 0.585, 0.08, 0.12] },
      previous_name: { ...hiddenName, at: [0.02, 0.75, 0.27, 0.11] },
      previous_arrow: { ...hiddenArrow, at: [0.3, 0.24, 0.05, 0.14] },
      previous_link: { ...hiddenImage, at: [0, 0.04, 0.355, 0.92] },
      frame: { ...frame, at: [0.355, 0.04, 0.29, 0.92] },
      current_image: { ...picture(), at: [0.365, 0.08, 0.27, 0.46] },
      current_type: { ...picture(), at: [0.415, 0.56, 0.08, 0.16] },
      current_tier: { ...lineTier, at: [0.505, 0.585, 0.08, 0.12] },
      current_name: { ...lineName, at: [0.365, 0.75, 0.27, 0.11], styles: white },
      nextCenter_arrow: { ...hiddenArrow, at: [0.65, 0.24, 0.05, 0.14] },
      nextCenter_image: { ...hiddenImage, at: [0.71, 0.08, 0.27, 0.46] },
      nextCenter_type: { ...hiddenImage, at: [0.76, 0.56, 0.08, 0.16] },
      nextCenter_tier: { ...hiddenTier, at: [0.85, 0.585, 0.08, 0.12] },
      nextCenter_name: { ...hiddenName, at: [0.71, 0.75, 0.27, 0.11] },
      nextCenter_link: { ...hiddenImage, at: [0.645, 0.04, 0.355, 0.92] },
    },
  },

  next_ship_twolink: {
    cols: 4,
    rows: 2.5,
    components: {
      plate,
      previous_image: { ...hiddenImage, at: [0.02, 0.28, 0.27, 0.24] },
      previous_type: { ...hiddenImage, at: [0.07, 0.53, 0.08, 0.083] },
      previous_tier: { ...hiddenTier, at: [0.16, 0.543, 0.08, 0.062] },
      previous_name: { ...hiddenName, at: [0.02, 0.63, 0.27, 0.057] },
      previous_arrow: { ...hiddenArrow, at: [0.3, 0.36, 0.05, 0.073] },
      previous_link: { ...hiddenImage, at: [0, 0.26, 0.355, 0.48] },
      frame: { ...frame, at: [0.355, 0.26, 0.29, 0.48] },
      current_image: { ...picture(), at: [0.365, 0.28, 0.27, 0.24] },
      current_type: { ...picture(), at: [0.415, 0.53, 0.08, 0.083] },
      current_tier: { ...lineTier, at: [0.505, 0.543, 0.08, 0.062] },
      current_name: { ...lineName, at: [0.365, 0.63, 0.27, 0.057], styles: white },
      nextTop_arrow: { ...picture('icon_arrow_right_02'), at: [0.65, 0.115, 0.05, 0.073] },
      nextTop_image: { ...picture(), at: [0.71, 0.03, 0.27, 0.24] },
      nextTop_type: { ...picture(), at: [0.76, 0.28, 0.08, 0.083] },
      nextTop_tier: { ...lineTier, at: [0.85, 0.293, 0.08, 0.062] },
      nextTop_name: { ...lineName, at: [0.71, 0.38, 0.27, 0.057] },
      nextTop_link: { ...picture(), at: [0.645, 0, 0.355, 0.5] },
      line: { ...solidLine(style('#115159'), 0.5), at: [0.71, 0.497, 0.27, 0.006] },
      nextBottom_arrow: { ...picture('icon_arrow_right_02'), at: [0.65, 0.605, 0.05, 0.073] },
      nextBottom_image: { ...picture(), at: [0.71, 0.52, 0.27, 0.24] },
      nextBottom_type: { ...picture(), at: [0.76, 0.77, 0.08, 0.083] },
      nextBottom_tier: { ...lineTier, at: [0.85, 0.783, 0.08, 0.062] },
      nextBottom_name: { ...lineName, at: [0.71, 0.87, 0.27, 0.057] },
      nextBottom_link: { ...picture(), at: [0.645, 0.5, 0.355, 0.5] },
    },
  },
} satisfies CompositeTable
