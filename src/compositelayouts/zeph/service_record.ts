/*
 * Lays out the tiles of a player's record: the name header, the private figures, the statistics,
 * the usage rings and the entry in a list of players. In each component, at holds x, y, width and
 * height as shares of the tile, so a change of rows stretches everything in it. Shared fragments
 * are spread first and the tile's own keys follow; a runtime or styles given there replaces the
 * fragment's whole object and isn't merged with it. Headers for phone and tablet keep the same
 * component ids and differ in rows and places.
 */
import { filled, picture, solidLine, threeLines, twoLines } from '../parts.ts'
import type { CompositeTable } from '../written_composite.ts'
import { style } from './palette.ts'
import { plate } from './plate.ts'
import {
  brass,
  caption,
  figure,
  leftCaption,
  leftTitle,
  rightCaption,
  rightFigure,
  rightTitle,
  title,
} from './texts.ts'

/** Below the name, when it is opened. */
const ground = { ...filled(style('#094C5F')), at: [0, 0, 1, 1] } as const
/**
 * Ends exactly at the lower edge, as 0.985 + 0.015 = 1. The height is a share, so the line gets
 * thinner in a lower tile: 0.015 in one of 1 row, but 0.00675 in one of 0.45 rows.
 */
const horizon = { ...solidLine(style('#115159'), 0.5), at: [0, 0.985, 1, 0.015] } as const

/**
 * Spread it before any key that should differ. The share of victories gives { ...rounded, digits:
 * 1, units: '??%' }, which ends with one digit; with the spread last, digits would fall back to 0.
 */
const rounded = { roundingMode: 'round', digits: 0 } as const
/**
 * Pinned to the start of its box, because these labels may run over two or three lines. Neighbours
 * in a row have boxes with the same y, such as 0.52 for the five statistics, so their first lines
 * stay level however long a translation is. The label inside a ring has one line and uses the
 * plain caption.
 */
const label = { ...caption, valign: 'min' } as const

/** Shows nothing until the tile has a value for it. */
const optional = { badDataHandling: 'ignore' } as const

/** The way through the level. */
const progress = {
  type: 'DeltaBarComponent',
  runtime: { borderPct: 0 },
  styles: { backgroundColor: style('#001E28'), barColor: style('#19A5A5') },
} as const

/**
 * One picture for four headers, each of which adds its own place. The tablet headers halve its
 * share of the width, from 0.06 to 0.03.
 */
const arrow = picture('icon_arrow_right_02')

/** Behind the sign of a rank. */
const groundOfSeason = picture(undefined, { visible: false })
/**
 * Lies on the lower quarter of the account's icon, not below it: in both name headers the icon
 * ends at 0.18 + 0.64 = 0.82, and so does this text at 0.66 + 0.16. Move or resize the two
 * together. The runtime given here takes the place of any that the title brings along, so other
 * settings for it have to be added beside those of optional.
 */
const rank = { ...title, valueMode: 'normal', runtime: optional, styles: brass } as const

/**
 * Plain quotes on purpose: ${levelValue} is a placeholder that stays in the string for the tile to
 * fill. In backticks TypeScript would look for a variable of that name. The word for the level is
 * a component of its own, which lets the number alone be brass.
 */
const level = { text: '${levelValue}' }
/**
 * Puts two values into one text, with placeholders that are filled later. In the name headers and
 * the guest's tile its component, exp, has the very same box as expMax, which starts hidden.
 * Whoever shows expMax has to hide exp as well, or the two print over each other.
 */
const experience = { text: '${xpHave} / ${xpNeeded}' }
/** There is no further level to gather it for. */
const lastExperience = { ...optional, visible: false }

/**
 * Used for the seven signs in the legend of nations. That legend isn't in the order of the ring:
 * the ring's colours run Germany, Japan, Poland, UK, USA, USSR, Panasia, while the legend puts UK
 * and USA in its second row and Poland beside USSR in the third. What ties them together is the
 * style's name, which the swatch and the ring's colour share. A new nation therefore needs a
 * colour at its index in the list, and a swatch, a sign and a value under its own name.
 */
const nation = (sign: string) => picture(sign, { hasLit: true })

/** How many battles, and which part of all. */
const usage = { ...rightFigure, valueMode: 'text', runtime: { text: '${count} ??(${pct}??%??)' } } as const

/**
 * Leaves out the colours, since each graph supplies its own color0, color1 and so on, matched to
 * the incoming list by position. Don't confuse these keys with the components color1 to color4 of
 * the ship types: there color1 is the swatch of battleships, while color0 of the ring belongs to
 * carriers. The boxes are chosen to come out square. In the graph of 4 by 4 it is 0.52 × 4 = 2.08
 * both ways; in that of 4 by 4.3 the height is 0.484, and 0.484 × 4.3 is again about 2.08. A
 * change of rows needs a new height.
 */
const ring = {
  type: 'WeightedCircleComponent',
  font: 'roboto-bold',
  runtime: { outerCircleThickness: 0.22, segmentPadding: 2 },
} as const

/** The records of players. */
export const serviceRecord = {
  nameHeader: {
    cols: 4,
    rows: 1,
    components: {
      plate,
      icon_background: { ...groundOfSeason, at: [0.03, 0.1, 0.2, 0.8] },
      accountIcon: { ...picture(), at: [0.05, 0.18, 0.16, 0.64] },
      rankText: { ...rank, at: [0.05, 0.66, 0.16, 0.16] },
      name: { ...leftTitle, at: [0.27, 0.15, 0.6, 0.23] },
      levelLabel: { ...leftCaption, at: [0.27, 0.5, 0.17, 0.15], runtime: { text: '::label_level' } },
      level: { ...leftTitle, at: [0.45, 0.5, 0.1, 0.15], runtime: level, styles: brass },
      exp: { ...rightCaption, at: [0.55, 0.5, 0.32, 0.15], runtime: experience },
      expMax: { ...rightCaption, at: [0.55, 0.5, 0.32, 0.15], valueMode: 'normal', runtime: lastExperience },
      graph: { ...progress, at: [0.27, 0.74, 0.6, 0.06] },
      dropArrow: { ...arrow, at: [0.91, 0.36, 0.06, 0.28] },
      horizon,
    },
  },

  nameHeader_Tablet: {
    cols: 4,
    rows: 0.55,
    components: {
      plate,
      icon_background: { ...groundOfSeason, at: [0.03, 0.1, 0.11, 0.8] },
      accountIcon: { ...picture(), at: [0.04, 0.18, 0.09, 0.64] },
      rankText: { ...rank, at: [0.04, 0.66, 0.09, 0.16] },
      name: { ...leftTitle, at: [0.17, 0.17, 0.74, 0.24] },
      levelLabel: { ...leftCaption, at: [0.17, 0.52, 0.1, 0.16], runtime: { text: '::label_level' } },
      level: { ...leftTitle, at: [0.28, 0.52, 0.1, 0.16], runtime: level, styles: brass },
      exp: { ...rightCaption, at: [0.6, 0.52, 0.31, 0.16], runtime: experience },
      expMax: { ...rightCaption, at: [0.6, 0.52, 0.31, 0.16], valueMode: 'normal', runtime: lastExperience },
      graph: { ...progress, at: [0.17, 0.76, 0.74, 0.06] },
      dropArrow: { ...arrow, at: [0.94, 0.36, 0.03, 0.28] },
      horizon,
    },
  },

  /** What only the player himself sees. */
  playerPrivateInfo_WIP: {
    cols: 4,
    rows: 0.9,
    components: {
      ground,
      premLabel: { ...label, at: [0.01, 0.6, 0.24, 0.16], runtime: { ...twoLines, text: '::text_premium_days' } },
      premValue: { ...figure, at: [0.02, 0.34, 0.22, 0.19], runtime: { ...optional, visible: false } },
      standardLabel: {
        ...label,
        at: [0.02, 0.38, 0.22, 0.16],
        runtime: { ...twoLines, text: '::label_standard', visible: false },
      },
      gold: { ...picture('gen_icon_gold'), at: [0.32, 0.08, 0.1, 0.2] },
      goldValue: { ...figure, at: [0.26, 0.34, 0.22, 0.19] },
      goldLabel: { ...label, at: [0.26, 0.6, 0.22, 0.16], runtime: { ...twoLines, text: '::header_sarvels' } },
      silver: { ...picture('gen_icon_silver'), at: [0.57, 0.08, 0.1, 0.2] },
      silverValue: { ...figure, at: [0.5, 0.34, 0.24, 0.19] },
      silverLabel: { ...label, at: [0.5, 0.6, 0.24, 0.16], runtime: { ...twoLines, text: '::label_credits' } },
      xp: { ...picture('gen_icon_freexp'), at: [0.82, 0.08, 0.1, 0.2] },
      xpValue: { ...figure, at: [0.76, 0.34, 0.22, 0.19] },
      xpLabel: { ...label, at: [0.75, 0.6, 0.24, 0.16], runtime: { ...twoLines, text: '::label_free_experience' } },
      horizon,
    },
  },

  /** The same for the record of somebody else: what everybody may know. */
  playerPrivateInfoGuest: {
    cols: 4,
    rows: 0.45,
    components: {
      ground,
      label: { ...leftCaption, at: [0.04, 0.35, 0.4, 0.32], runtime: { text: '::text_experience' } },
      exp: { ...rightTitle, at: [0.45, 0.35, 0.51, 0.32], runtime: experience, styles: brass },
      expMax: { ...rightFigure, at: [0.45, 0.35, 0.51, 0.32], runtime: lastExperience },
      horizon,
    },
  },

  statsMedalBanner_phone2: {
    cols: 4,
    rows: 1,
    components: {
      plate,
      statValue1: { ...figure, at: [0.01, 0.2, 0.18, 0.2], runtime: rounded },
      label1: { ...label, at: [0.005, 0.52, 0.19, 0.145], runtime: { ...threeLines, text: '::label_battles' } },
      statValue2: { ...figure, at: [0.21, 0.2, 0.18, 0.2], runtime: { ...rounded, digits: 1, units: '??%' } },
      label2: { ...label, at: [0.205, 0.52, 0.19, 0.145], runtime: { ...threeLines, text: '::label_victories' } },
      statValue3: { ...figure, at: [0.41, 0.2, 0.18, 0.2], runtime: rounded },
      label3: { ...label, at: [0.405, 0.52, 0.19, 0.145], runtime: { ...threeLines, text: '::label_avg_xp' } },
      statValue4: { ...figure, at: [0.61, 0.2, 0.18, 0.2], runtime: rounded },
      label4: { ...label, at: [0.605, 0.52, 0.19, 0.145], runtime: { ...threeLines, text: '::text_avg_damage' } },
      statValue5: { ...figure, at: [0.81, 0.2, 0.18, 0.2], runtime: { ...rounded, digits: 2 } },
      label5: { ...label, at: [0.805, 0.52, 0.19, 0.145], runtime: { ...threeLines, text: '::label_kills_per_death' } },
      horizon,
    },
  },

  playerStatHeader: {
    cols: 4,
    rows: 0.45,
    components: {
      header: { ...leftTitle, at: [0.04, 0.27, 0.83, 0.43] },
      dropArrow: { ...arrow, at: [0.91, 0.3, 0.06, 0.4] },
    },
  },

  playerStatHeader_Tablet: {
    cols: 4,
    rows: 0.28,
    components: {
      header: { ...leftTitle, at: [0.03, 0.27, 0.85, 0.45] },
      dropArrow: { ...arrow, at: [0.94, 0.3, 0.03, 0.4] },
    },
  },

  /** The shares come as a list, in which aircraft carriers are the first. */
  VehicleUsageGraph: {
    cols: 4,
    rows: 4,
    components: {
      plate,
      ring: {
        ...ring,
        at: [0.24, 0.02, 0.52, 0.52],
        styles: {
          color0: style('VehicleCarriers'),
          color1: style('VehicleBattleShip'),
          color2: style('VehicleCruisers'),
          color3: style('VehicleDestroyer'),
        },
      },
      graphValue: { ...figure, at: [0.38, 0.23, 0.24, 0.06], runtime: rounded },
      graphLabel: { ...caption, at: [0.38, 0.3, 0.24, 0.036], runtime: { text: '::label_battles' } },
      color1: { ...filled(style('VehicleBattleShip')), at: [0.04, 0.57, 0.015, 0.08] },
      type1: { ...picture('icon_battleship01'), at: [0.08, 0.57, 0.08, 0.08] },
      label1: { ...leftCaption, at: [0.19, 0.59, 0.4, 0.04], runtime: { text: '::label_battleships' } },
      value1: { ...usage, at: [0.6, 0.59, 0.36, 0.04] },
      color2: { ...filled(style('VehicleCarriers')), at: [0.04, 0.67, 0.015, 0.08] },
      type2: { ...picture('icon_carrier01'), at: [0.08, 0.67, 0.08, 0.08] },
      label2: { ...leftCaption, at: [0.19, 0.69, 0.4, 0.04], runtime: { text: '::label_aircraft_carriers' } },
      value2: { ...usage, at: [0.6, 0.69, 0.36, 0.04] },
      color3: { ...filled(style('VehicleCruisers')), at: [0.04, 0.77, 0.015, 0.08] },
      type3: { ...picture('icon_cruiser01'), at: [0.08, 0.77, 0.08, 0.08] },
      label3: { ...leftCaption, at: [0.19, 0.79, 0.4, 0.04], runtime: { text: '::label_cruisers' } },
      value3: { ...usage, at: [0.6, 0.79, 0.36, 0.04] },
      color4: { ...filled(style('VehicleDestroyer')), at: [0.04, 0.87, 0.015, 0.08] },
      type4: { ...picture('icon_destroyer01'), at: [0.08, 0.87, 0.08, 0.08] },
      label4: { ...leftCaption, at: [0.19, 0.89, 0.4, 0.04], runtime: { text: '::label_destroyers' } },
      value4: { ...usage, at: [0.6, 0.89, 0.36, 0.04] },
    },
  },

  /** The shares come as a list in the order of the colours. */
  NationUsageGraph: {
    cols: 4,
    rows: 4.3,
    components: {
      plate,
      ring: {
        ...ring,
        at: [0.24, 0.02, 0.52, 0.484],
        styles: {
          color0: style('NationGermany'),
          color1: style('NationJapan'),
          color2: style('NationPoland'),
          color3: style('NationUK'),
          color4: style('NationUSA'),
          color5: style('NationUSSR'),
          color6: style('NationPanasia'),
        },
      },
      graphValue: { ...figure, at: [0.38, 0.215, 0.24, 0.056], runtime: rounded },
      graphLabel: { ...caption, at: [0.38, 0.28, 0.24, 0.034], runtime: { text: '::label_battles' } },
      color_germany: { ...filled(style('NationGermany')), at: [0.03, 0.55, 0.015, 0.08] },
      germany: { ...nation('filter_de'), at: [0.06, 0.55, 0.1, 0.08] },
      value_germany: { ...usage, at: [0.17, 0.571, 0.3, 0.038] },
      color_japan: { ...filled(style('NationJapan')), at: [0.52, 0.55, 0.015, 0.08] },
      japan: { ...nation('filter_jpn'), at: [0.55, 0.55, 0.1, 0.08] },
      value_japan: { ...usage, at: [0.66, 0.571, 0.3, 0.038] },
      color_uk: { ...filled(style('NationUK')), at: [0.03, 0.66, 0.015, 0.08] },
      uk: { ...nation('filter_uk'), at: [0.06, 0.66, 0.1, 0.08] },
      value_uk: { ...usage, at: [0.17, 0.681, 0.3, 0.038] },
      color_usa: { ...filled(style('NationUSA')), at: [0.52, 0.66, 0.015, 0.08] },
      usa: { ...nation('filter_usa'), at: [0.55, 0.66, 0.1, 0.08] },
      value_usa: { ...usage, at: [0.66, 0.681, 0.3, 0.038] },
      color_ussr: { ...filled(style('NationUSSR')), at: [0.03, 0.77, 0.015, 0.08] },
      ussr: { ...nation('filter_ussr'), at: [0.06, 0.77, 0.1, 0.08] },
      value_ussr: { ...usage, at: [0.17, 0.791, 0.3, 0.038] },
      color_poland: { ...filled(style('NationPoland')), at: [0.52, 0.77, 0.015, 0.08] },
      poland: { ...nation('filter_pl'), at: [0.55, 0.77, 0.1, 0.08] },
      value_poland: { ...usage, at: [0.66, 0.791, 0.3, 0.038] },
      color_panasia: { ...filled(style('NationPanasia')), at: [0.03, 0.88, 0.015, 0.08] },
      panasia: { ...nation('filter_pz'), at: [0.06, 0.88, 0.1, 0.08] },
      value_panasia: { ...usage, at: [0.17, 0.901, 0.3, 0.038] },
    },
  },

  /** A private record names its player in a fainter tone, and says why it doesn't open. */
  playerListItem: {
    cols: 6,
    rows: 1,
    components: {
      plate,
      icon: { ...picture(), at: [0.03, 0.12, 0.13, 0.76] },
      name: { ...leftTitle, at: [0.2, 0.34, 0.68, 0.34] },
      name_hide: {
        ...leftCaption,
        at: [0.2, 0.17, 0.76, 0.34],
        runtime: { text: '${playerName}', visible: false },
      },
      reason: {
        ...leftCaption,
        at: [0.2, 0.6, 0.76, 0.22],
        runtime: { text: '::text_hidden_account', visible: false },
      },
      horizon,
    },
  },
} satisfies CompositeTable
