/*
 * Lays out the list of ships and the controls that filter it: the button that leads there, the
 * count, the entries, the headings and the selectors for type, tier and nation. A selector's
 * buttons are toggles that start switched off and share their styles, so a chosen one differs by
 * its text colour and, for types and tiers, by a second picture. The boxes of a selector fill its
 * tile without gaps: types two by two, tiers five by two, nations two by five. Adding a button
 * means dividing the shares anew.
 */
import { framed, picture, solidLine } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { buttonPlate, plate } from './plate.ts'
import { flag, name, tier } from './ship_parts.ts'
import { buttonTitle, leftTitle, rightFigure, title } from './texts.ts'

/**
 * Begins where the flag ends, at 0.975, so the two don't overlap in either form of the entry. The
 * share is larger than in taller tiles to keep the line visible: 0.025 × 0.75 rows is about 0.019,
 * and on the tablet 0.025 × 0.36 is 0.009.
 */
const horizon = { ...solidLine(style('#115159'), 0.5), at: [0, 0.975, 1, 0.025] } as const

/** How many ships are left of how many. */
const counter = { ...rightFigure, valueMode: 'text' } as const

/**
 * Made for a tile of 4 columns. The one of 2 columns doubles x to 0.06, which keeps the same
 * margin: 0.03 × 4 = 0.06 × 2 = 0.12. The merged heading keeps this component but hides it, and
 * puts the counter there instead.
 */
const heading = { ...leftTitle, at: [0.03, 0.3, 0.94, 0.44] } as const

/** Turns to brass when it is chosen. Taps reach it also while it isn't. */
const toggle = {
  type: 'ButtonComponent',
  styles: { textColor: style('#CCE5E2'), enabledColor: style('#FBB041') },
} as const
/**
 * The start of every toggle here, so a change reaches types, nations and tiers alike. Here enabled
 * means chosen, not usable. The users spread it before their own keys; the nations go through the
 * picture's layout and then make the picture a little lower, 0.7 high from 0.15 instead of 0.76
 * from 0.12, which leaves its middle at 0.5.
 */
const off = { enabled: false, disableBehavior: 'darken', font: 'roboto-medium' } as const

/** A picture, and beside it what it stands for. */
const beside = {
  ...off,
  labelHalign: 'min',
  image_x: 0.05,
  image_y: 0.12,
  image_w: 0.2,
  image_h: 0.76,
  label_x: 0.3,
  label_y: 0.33,
  label_w: 0.67,
  label_h: 0.36,
} as const

/**
 * A function, because the types differ in both pictures: the first is for the resting button, the
 * second for the chosen one, as icon_cruiser01 and icon_prem_cruiser. The nations need none, as
 * their constant names no picture. The label's text isn't set here in either case.
 */
const shipType = (image: string, enabledImage: string) =>
  ({ ...toggle, runtime: { ...beside, image, enabledImage } }) as const

/** Nations that there are not stay unseen. */
const nation = {
  ...toggle,
  runtime: { ...beside, image_h: 0.7, image_y: 0.15, enabledLit: true, enabledLitState: 1, visible: false },
} as const

/** A porthole opens round a chosen tier. */
const shipTier = {
  ...toggle,
  runtime: { ...off, enabledImage: 'gen_ring', label_x: 0.1, label_y: 0.32, label_w: 0.8, label_h: 0.36 },
} as const

/** The encyclopedia's list of ships, and what narrows it. */
export const shipList = {
  mainFilterButton: {
    cols: 4,
    rows: 1.2,
    components: {
      frame: { ...framed(style('#13313C'), style('#19A5A5')), at: [0.07, 0.06, 0.9, 0.88] },
      image: { ...picture('icon_filter'), at: [0.12, 0.24, 0.16, 0.52] },
      label: { ...title, at: [0.31, 0.32, 0.6, 0.36], runtime: { text: '::header_filter' } },
    },
  },

  filterHint: {
    cols: 4,
    rows: 0.8,
    components: { filtered: { ...counter, at: [0.1, 0.28, 0.85, 0.44] } },
  },

  shipListItem: {
    cols: 4,
    rows: 0.75,
    components: {
      plate,
      nation: { ...flag, at: [0, 0, 0.3, 0.975] },
      image: { ...picture(), at: [0.01, 0.1, 0.28, 0.8] },
      name: { ...name, at: [0.33, 0.18, 0.54, 0.27] },
      nationIcon: { ...picture(), at: [0.33, 0.56, 0.06, 0.32] },
      typeIcon: { ...picture(), at: [0.42, 0.5, 0.1, 0.44] },
      tier: { ...tier, at: [0.87, 0.18, 0.1, 0.27] },
      horizon,
    },
  },

  shipListItem_Tablet: {
    cols: 4,
    rows: 0.36,
    components: {
      plate,
      nation: { ...flag, at: [0, 0, 0.17, 0.975] },
      image: { ...picture(), at: [0.01, 0.08, 0.15, 0.84] },
      nationIcon: { ...picture(), at: [0.2, 0.33, 0.04, 0.34] },
      typeIcon: { ...picture(), at: [0.26, 0.26, 0.06, 0.48] },
      name: { ...name, at: [0.35, 0.36, 0.5, 0.3] },
      tier: { ...tier, at: [0.88, 0.36, 0.09, 0.3] },
      horizon,
    },
  },

  filter_header: { cols: 4, rows: 0.4, components: { label: heading } },
  filter_header_single: {
    cols: 2,
    rows: 0.4,
    components: { label: { ...heading, at: [0.06, 0.3, 0.9, 0.44] } },
  },
  /** Stands beside a heading that has said already what is counted. */
  filter_header_merged: {
    cols: 2,
    rows: 0.4,
    components: {
      label: { ...heading, runtime: { visible: false } },
      filtered: { ...counter, at: [0.06, 0.28, 0.88, 0.48] },
    },
  },

  filterTypeSelecter: {
    cols: 4,
    rows: 0.9,
    components: {
      type1Button: { ...shipType('icon_destroyer01', 'icon_prem_destroyer'), at: [0, 0, 0.5, 0.5] },
      type2Button: { ...shipType('icon_cruiser01', 'icon_prem_cruiser'), at: [0.5, 0, 0.5, 0.5] },
      type3Button: { ...shipType('icon_battleship01', 'icon_prem_battleship'), at: [0, 0.5, 0.5, 0.5] },
      type4Button: { ...shipType('icon_carrier01', 'icon_prem_carrier'), at: [0.5, 0.5, 0.5, 0.5] },
    },
  },

  filterTierSelector: {
    cols: 4,
    rows: 1,
    components: {
      tier1Button: { ...shipTier, at: [0, 0, 0.2, 0.5] },
      tier2Button: { ...shipTier, at: [0.2, 0, 0.2, 0.5] },
      tier3Button: { ...shipTier, at: [0.4, 0, 0.2, 0.5] },
      tier4Button: { ...shipTier, at: [0.6, 0, 0.2, 0.5] },
      tier5Button: { ...shipTier, at: [0.8, 0, 0.2, 0.5] },
      tier6Button: { ...shipTier, at: [0, 0.5, 0.2, 0.5] },
      tier7Button: { ...shipTier, at: [0.2, 0.5, 0.2, 0.5] },
      tier8Button: { ...shipTier, at: [0.4, 0.5, 0.2, 0.5] },
      tier9Button: { ...shipTier, at: [0.6, 0.5, 0.2, 0.5] },
      tier10Button: { ...shipTier, at: [0.8, 0.5, 0.2, 0.5] },
    },
  },

  filterNationSelector: {
    cols: 4,
    rows: 2,
    components: {
      nation1Button: { ...nation, at: [0, 0, 0.5, 0.2] },
      nation2Button: { ...nation, at: [0.5, 0, 0.5, 0.2] },
      nation3Button: { ...nation, at: [0, 0.2, 0.5, 0.2] },
      nation4Button: { ...nation, at: [0.5, 0.2, 0.5, 0.2] },
      nation5Button: { ...nation, at: [0, 0.4, 0.5, 0.2] },
      nation6Button: { ...nation, at: [0.5, 0.4, 0.5, 0.2] },
      nation7Button: { ...nation, at: [0, 0.6, 0.5, 0.2] },
      nation8Button: { ...nation, at: [0.5, 0.6, 0.5, 0.2] },
      nation9Button: { ...nation, at: [0, 0.8, 0.5, 0.2] },
      nation10Button: { ...nation, at: [0.5, 0.8, 0.5, 0.2] },
    },
  },

  filterButton_Single: {
    cols: 2,
    rows: 0.56,
    components: {
      plate: { ...buttonPlate, at: [0.05, 0.1, 0.9, 0.76] },
      label: { ...buttonTitle, at: [0.09, 0.32, 0.82, 0.32] },
    },
  },
} satisfies CompositeTable
