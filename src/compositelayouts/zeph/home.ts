/*
 * Composites for section titles, the badge with a player's statistics and rows of news, most in a
 * phone and a tablet form. The forms share parts but not always the meaning of an id:
 * `statValueLeft` stands over the battles on the phone and over the victories on the tablet, where
 * the battles are in `statValueLeftLeft`. Data for a badge therefore has to be chosen by
 * composite, not by id alone. News icons are measured to stay nearly square: 0.1 × 7 = 0.7 by 0.72
 * in the one row, 0.0875 × 8 = 0.7 by 0.7 in the other.
 */
import { picture, solidLine, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { plate } from './plate.ts'
import { brass, caption, figure, leftCaption, leftTitle, rightCaption } from './texts.ts'

/**
 * The common format of the badges' figures. Where one differs it spreads this first and then adds
 * its own: `units` for the victories, and `digits: 2` for the kills per death, which overrides the
 * 0 only because it comes later.
 */
const rounded = { roundingMode: 'round', digits: 0, pctScaleValue: true } as const

/** The whole composite is the button; its arrow stands at the right. */
const arrowButton = { type: 'ButtonComponent', at: [0, 0, 1, 1] } as const
/**
 * Lacks `image_y`, `image_w` and `image_h`, which depend on the proportions of the composite, so
 * each user adds them. The `image_x` fits most; the tablet badge, whose arrow is narrower, sets
 * 0.94 after the spread.
 */
const arrow = { enabled: true, enabledImage: 'icon_arrow_right_02', image_x: 0.91 } as const

/**
 * For both section titles. As the button fills the composite, the picture's shares are the
 * composite's too: it runs from 0.91 to 0.97, clear of titles that end at 0.87 and 0.88, and from
 * 0.3 to 0.7 in height, so its middle is at half the height.
 */
const titleArrow = { ...arrowButton, runtime: { ...arrow, image_y: 0.3, image_w: 0.06, image_h: 0.4 } } as const

/** Below a section's title. */
const titleLine = { ...solidLine(style('#19A5A5'), 0.3), at: [0, 0.94, 1, 0.06] } as const

/** Articles without a picture have the sign of all news. */
const newsIcon = picture('icon_news')

/** The home screen. */
export const home = {
  homeSectionTitle: {
    cols: 4,
    rows: 0.45,
    components: {
      title: { ...leftTitle, at: [0.04, 0.27, 0.83, 0.47] },
      line: titleLine,
      image: titleArrow,
    },
  },

  homeSectionTitle_Tablet: {
    cols: 4,
    rows: 0.28,
    components: {
      title: { ...leftTitle, at: [0.03, 0.26, 0.85, 0.48] },
      line: titleLine,
      image: titleArrow,
    },
  },

  homeStatBadge: {
    cols: 4,
    rows: 1.6,
    components: {
      plate,
      userName: { ...leftTitle, at: [0.04, 0.12, 0.83, 0.155] },
      title: { ...leftCaption, at: [0.04, 0.32, 0.83, 0.095] },
      line: { ...solidLine(style('#458497'), 0.1), at: [0.04, 0.485, 0.92, 0.03] },
      statValueLeft: { ...figure, at: [0.03, 0.6, 0.3, 0.15], runtime: rounded },
      labelLeft: { ...caption, at: [0.03, 0.785, 0.3, 0.09], runtime: { text: '::label_battles' } },
      statValueCenter: { ...figure, at: [0.35, 0.6, 0.3, 0.15], runtime: rounded },
      labelCenter: { ...caption, at: [0.35, 0.785, 0.3, 0.09], runtime: { text: '::label_avg_xp' } },
      statValueRight: { ...figure, at: [0.67, 0.6, 0.3, 0.15], runtime: { ...rounded, units: '??%' } },
      labelRight: { ...caption, at: [0.67, 0.785, 0.3, 0.09], runtime: { text: '::label_victories' } },
      statsButton: { ...arrowButton, runtime: { ...arrow, image_y: 0.19, image_w: 0.05, image_h: 0.13 } },
    },
  },

  homeStatBadge_Tablet: {
    cols: 4,
    rows: 0.95,
    components: {
      plate,
      userName: { ...leftTitle, at: [0.03, 0.12, 0.85, 0.155] },
      title: { ...leftCaption, at: [0.03, 0.32, 0.85, 0.095] },
      line: { ...solidLine(style('#458497'), 0.1), at: [0.03, 0.485, 0.94, 0.03] },
      statValueLeftLeft: { ...figure, at: [0.02, 0.6, 0.16, 0.15], runtime: rounded },
      labelLeftLeft: { ...caption, at: [0.02, 0.79, 0.16, 0.08], runtime: { text: '::label_battles' } },
      statValueLeft: { ...figure, at: [0.19, 0.6, 0.16, 0.15], runtime: { ...rounded, units: '??%' } },
      labelLeft: { ...caption, at: [0.19, 0.79, 0.16, 0.08], runtime: { text: '::label_victories' } },
      statValueCenter: { ...figure, at: [0.36, 0.6, 0.18, 0.15], runtime: rounded },
      labelCenter: { ...caption, at: [0.36, 0.79, 0.18, 0.08], runtime: { text: '::label_avg_xp' } },
      statValueRight: { ...figure, at: [0.55, 0.6, 0.21, 0.15], runtime: rounded },
      labelRight: { ...caption, at: [0.55, 0.79, 0.21, 0.08], runtime: { text: '::label_avg_damage_caused' } },
      statValueRightRight: { ...figure, at: [0.77, 0.6, 0.21, 0.15], runtime: { ...rounded, digits: 2 } },
      labelRightRight: { ...caption, at: [0.77, 0.79, 0.21, 0.08], runtime: { text: '::label_kills_per_death' } },
      statsButton: { ...arrowButton, runtime: { ...arrow, image_x: 0.94, image_y: 0.2, image_w: 0.03, image_h: 0.13 } },
    },
  },

  /** The news screen has a row only a seventh as high as wide. */
  NewsComponentTextOnly: {
    cols: 7,
    rows: 1,
    components: {
      plate,
      NewsIcon: { ...newsIcon, at: [0.02, 0.14, 0.1, 0.72] },
      NewsType: { ...leftTitle, at: [0.15, 0.06, 0.45, 0.25], styles: brass },
      NewsDate: { ...rightCaption, at: [0.62, 0.06, 0.35, 0.25] },
      NewsTitle: { ...leftTitle, at: [0.15, 0.35, 0.82, 0.3], fitMode: 'truncate' },
      NewsStory: { ...leftCaption, at: [0.15, 0.68, 0.82, 0.25], fitMode: 'truncate' },
    },
  },

  NewsComponentTextOnly_tablet: {
    cols: 8,
    rows: 1,
    components: {
      plate,
      NewsIcon: { ...newsIcon, at: [0.02, 0.15, 0.0875, 0.7] },
      NewsTitle: { ...leftTitle, at: [0.13, 0.09, 0.84, 0.23], fitMode: 'truncate' },
      NewsStory: {
        ...leftCaption,
        at: [0.13, 0.37, 0.84, 0.17],
        valign: 'min',
        fitMode: 'truncate',
        runtime: twoLines,
      },
      NewsType: { ...leftTitle, at: [0.13, 0.77, 0.45, 0.16], styles: brass },
      NewsDate: { ...rightCaption, at: [0.62, 0.77, 0.35, 0.16] },
    },
  },
} satisfies CompositeTable
