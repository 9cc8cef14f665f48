/*
 * Describes the pictures of the second applet, whose folders start with zeph/, in the same form as
 * the table of vrkx. The icons are split into groups by use and spread into one folder at the end,
 * from which assets/index.ts derives the file names. Lit pictures come about in two ways: most
 * entries that have one list it in states, but some keys end in _lit1 themselves and are pictures
 * in their own right. Keep to one way per name, because both would give the same path.
 */
import type { Picture, PictureTable } from '../picture.ts'

/**
 * Adds one file with _lit1 before the ending. It matches the constant in vrkx/icons.ts but isn't
 * shared with it.
 */
const LIT = ['lit1'] as const

/**
 * A square from 4 to 20. The lit icon_button1 appends a tick from 7.5,12 by 10.7,15.4 to 16.7,8.4,
 * which lies inside it; the absolute M there lifts the pen from the corner where Z left it.
 */
const BOX = 'M4 4h16v16H4Z'

/**
 * Several names share one drawing: icon_arrow_right_02 and icon_arrow_right_03 are the same
 * strokes, as are icon_arrow_down_02 and icon_arrow_down_03. icon_arrow_down_01 is slightly
 * smaller, 14 wide instead of 15. gen_ring is a stroked circle of radius 10.5, so its middle stays
 * open.
 */
const controls = {
  add_item: { shows: 'something to open', lines: 'M12 3v18M3 12h18' },
  alert: { shows: 'warning', glyph: 'hazard-sign', finish: 'yellow' },
  gen_accept: { shows: 'yes', lines: 'm4 12.5 5.5 5.5L20 6.5', states: LIT },
  gen_decline: { shows: 'no', lines: 'm5 5 14 14M19 5 5 19' },
  gen_arrow_dropdown_grey: { shows: 'drop-down list', lines: 'm5 8.5 7 7 7-7' },
  gen_reseticon: { shows: 'load again', glyph: 'clockwise-rotation', states: LIT },
  gen_ring: { shows: 'chosen', lines: 'M12 1.5a10.5 10.5 0 1 0 0 21 10.5 10.5 0 0 0 0-21Z', finish: 'gold' },
  icon_arrow_down_01: { shows: 'open', lines: 'm5 8.5 7 7 7-7' },
  icon_arrow_left_02: { shows: 'back', lines: 'M14.5 4.5 7 12l7.5 7.5' },
  icon_arrow_right_02: { shows: 'go on', lines: 'M9.5 4.5 17 12l-7.5 7.5' },
  icon_arrow_right_03: { shows: 'closed list', lines: 'M9.5 4.5 17 12l-7.5 7.5' },
  icon_arrow_down_02: { shows: 'open', lines: 'm4.5 8.5 7.5 7.5 7.5-7.5' },
  icon_arrow_down_03: { shows: 'open list', lines: 'm4.5 8.5 7.5 7.5 7.5-7.5' },
  icon_checkmark: { shows: 'agreed', lines: 'm4 12.5 5.5 5.5L20 6.5' },
  icon_button1: { shows: 'switch', lines: BOX, whenLit: { lines: `${BOX}M7.5 12l3.2 3.4 6-7` }, states: LIT },
  icon_filter: { shows: 'narrow a list', glyph: 'funnel' },
  icon_hamburger: { shows: 'menu', lines: 'M3 5.5h18M3 12h18M3 18.5h18' },
  icon_refresh: { shows: 'load again', glyph: 'clockwise-rotation', states: LIT },
  icon_play: { shows: 'play', solid: 'M12 1a11 11 0 1 0 0 22 11 11 0 0 0 0-22ZM9 6.5v11l9.5-5.5Z' },
  icon_battle_pvp: { shows: 'random battles', glyph: 'crossed-swords' },
  icon_battle_coop: { shows: 'co-op battles', glyph: 'shaking-hands' },
  icon_battle_ranked: { shows: 'ranked battles', glyph: 'podium' },
} satisfies Record<string, Picture>

/**
 * icon_players_lit1 is a full name here, not a state. If icon_players in the tabs below got
 * states: LIT, both would give icon_players_lit1.png, and the Map in assets/index.ts would keep
 * the later one, that of the tabs.
 */
const menu = {
  icon_commanders: { shows: "commanders' skills", glyph: 'ship-wheel' },
  icon_home: { shows: 'home', glyph: 'lighthouse' },
  icon_log_out: { shows: 'log out or in', glyph: 'exit-door' },
  icon_missions: { shows: 'shop for sarvels', glyph: 'anchor', on: 'coin', finish: 'gold' },
  icon_news: { shows: 'news', glyph: 'newspaper' },
  icon_options: { shows: 'options', glyph: 'cog' },
  // The menu asks for the lit picture, but all its pictures are of one metal.
  icon_players_lit1: { shows: 'players', glyph: 'backup' },
  icon_port: { shows: 'ships', ship: 'battleship' },
  icon_profile: { shows: 'service record', glyph: 'rank-3' },
  icon_shop: { shows: 'shop', glyph: 'cargo-crate' },
} satisfies Record<string, Picture>

/** They stay in one metal: the tab that isn't chosen has its picture in iron. */
const tabs = {
  icon_players: { shows: "a player's statistics", glyph: 'backup', finish: 'iron' },
  icon_vehicles: { shows: "a player's ships", ship: 'battleship', finish: 'iron' },
  icon_vehicles_lit1: { shows: "a player's ships", ship: 'battleship' },
  icon_stats: { shows: "a ship's page", glyph: 'open-book', finish: 'iron' },
  icon_stats_lit1: { shows: "a ship's page", glyph: 'open-book' },
  icon_performance: { shows: 'achievements with a ship', glyph: 'histogram', finish: 'iron' },
  icon_performance_lit1: { shows: 'achievements with a ship', glyph: 'histogram' },
} satisfies Record<string, Picture>

/**
 * Notes and globe follow the pattern of the tabs: iron under the plain name, the applet's metal
 * under the name with _lit1. A new glyph therefore has to go into both entries of a pair. The
 * three ship qualities are separate drawings, not one drawing in three states.
 */
const options = {
  icon_notes: { shows: 'release notes', glyph: 'scroll-unfurled', finish: 'iron' },
  icon_notes_lit1: { shows: 'release notes', glyph: 'scroll-unfurled' },
  icon_globe: { shows: 'languages', glyph: 'globe', finish: 'iron' },
  icon_globe_lit1: { shows: 'languages', glyph: 'globe' },
  icon_forums: { shows: 'forums', glyph: 'conversation' },
  icon_support: { shows: 'support', glyph: 'life-buoy' },
  icon_settings: { shows: 'settings', glyph: 'settings-knobs' },
  icon_legal: { shows: 'legal information', glyph: 'scales' },
  icon_info: { shows: 'explanation', glyph: 'info' },
  shipquality_sm: { shows: 'ship in low quality', drawing: 'shipCoarse' },
  shipquality_med: { shows: 'ship in medium quality', drawing: 'shipFair' },
  shipquality_lrg: { shows: 'ship in high quality', drawing: 'shipFine' },
} satisfies Record<string, Picture>

/**
 * A Drawing has no states in its type, so the switch that is on is an entry of its own,
 * switch_lit1, with another drawing. Its path is the same as a state would give:
 * zeph/icons/switch_lit1.png.
 */
const marks = {
  ach_load_icon: { shows: 'stand-in for a medal that loads', drawing: 'blank' },
  icon_accountlvl_null: { shows: 'unknown level', glyph: 'anchor', finish: 'iron' },
  zeph_logo: { shows: 'the game', drawing: 'navalLogo' },
  switch: { shows: 'no', drawing: 'switchOff' },
  switch_lit1: { shows: 'yes', drawing: 'switchOn' },
} satisfies Record<string, Picture>

/**
 * A frame from 2.5,5.5 to 21.5,18.5, a line across it at y = 10 and a short one from 6 to 10.5
 * lower down. These are strokes, so the frame stays empty.
 */
const CARD = 'M2.5 5.5h19v13h-19ZM2.5 10h19M6 14.8h4.5'

/**
 * The three cards share CARD and differ only in finish. The envelope relies on Z, which puts the
 * pen back at 2.5,5.5: from there the relative line goes down to 12,13.5 and up to 21.5,5.5, the
 * fold of the flap.
 */
const payment = {
  icon_cancel: { shows: 'remove', lines: 'm5 5 14 14M19 5 5 19' },
  icon_edit: { shows: 'edit', lines: 'm4 20 1.2-5L16 4.2l3.8 3.8L9 18.8Z' },
  payment_creditcard: { shows: 'card', lines: CARD },
  payment_visa: { shows: 'card of one brand', lines: CARD, finish: 'silver' },
  payment_mastercard: { shows: 'card of another brand', lines: CARD, finish: 'gold' },
  payment_paypal: { shows: 'account with an e-mail address', lines: 'M2.5 5.5h19v13h-19Zl9.5 8 9.5-8' },
  payment_yandex: { shows: 'e-wallet', glyph: 'wallet' },
  payment_qiwi: { shows: 'e-wallet', glyph: 'two-coins' },
  payment_platbox: { shows: 'payment by phone', glyph: 'smartphone' },
} satisfies Record<string, Picture>

/**
 * Tokens, gold and credits are the same anchor on a coin, so the finish alone tells them apart.
 * Free experience and both kinds of account each stand here under two names, one with the prefix
 * gen_ and one without; change both together.
 */
const account = {
  currency_token: { shows: 'tokens', glyph: 'anchor', on: 'coin', finish: 'bronze' },
  gen_icon_gold: { shows: 'gold', glyph: 'anchor', on: 'coin', finish: 'gold' },
  gen_icon_silver: { shows: 'credits', glyph: 'anchor', on: 'coin', finish: 'silver' },
  gen_icon_credit: { shows: 'credits', glyph: 'anchor', on: 'coin', finish: 'silver' },
  gen_icon_xp: { shows: 'experience', glyph: 'round-star' },
  gen_icon_freexp: { shows: 'free experience', glyph: 'round-star', finish: 'gold' },
  icon_freexp: { shows: 'free experience', glyph: 'round-star', finish: 'gold' },
  icon_hp: { shows: 'hit points', glyph: 'health-normal' },
  gen_account_premium: { shows: 'premium account', glyph: 'laurel-crown', finish: 'gold' },
  gen_account_normal: { shows: 'standard account', glyph: 'laurels' },
  icon_premaccount: { shows: 'premium account', glyph: 'laurel-crown', finish: 'gold' },
  icon_standardaccount: { shows: 'standard account', glyph: 'laurels' },
} satisfies Record<string, Picture>

/**
 * The key ship picks the warship: vehicle: 'destroyer' would compile as well and mean a tank
 * destroyer. Premium ships differ from the others of their class only in the gold finish.
 */
const ships = {
  icon_destroyer01: { shows: 'destroyers', ship: 'destroyer' },
  icon_cruiser01: { shows: 'cruisers', ship: 'cruiser' },
  icon_battleship01: { shows: 'battleships', ship: 'battleship' },
  icon_carrier01: { shows: 'aircraft carriers', ship: 'carrier' },
  icon_prem_destroyer: { shows: 'premium destroyers', ship: 'destroyer', finish: 'gold' },
  icon_prem_cruiser: { shows: 'premium cruisers', ship: 'cruiser', finish: 'gold' },
  icon_prem_battleship: { shows: 'premium battleships', ship: 'battleship', finish: 'gold' },
  icon_prem_carrier: { shows: 'premium aircraft carriers', ship: 'carrier', finish: 'gold' },
  ship_lg_dd: { shows: 'destroyer', ship: 'destroyer' },
  ship_lg_ca: { shows: 'cruiser', ship: 'cruiser' },
  ship_lg_bs: { shows: 'battleship', ship: 'battleship' },
} satisfies Record<string, Picture>

/**
 * Each of the twelve has a lit file, which makes 24 paths. The key is the file's name and may
 * abbreviate freely, while nation must be one of the listed names: filter_jpn goes with japan,
 * filter_pz with panasia.
 */
const places = {
  filter_de: { shows: 'Germany', nation: 'germany', as: 'badge', states: LIT },
  filter_uk: { shows: 'United Kingdom', nation: 'uk', as: 'badge', states: LIT },
  filter_usa: { shows: 'USA', nation: 'usa', as: 'badge', states: LIT },
  filter_ussr: { shows: 'USSR', nation: 'ussr', as: 'badge', states: LIT },
  filter_jpn: { shows: 'Japan', nation: 'japan', as: 'badge', states: LIT },
  filter_pl: { shows: 'Poland', nation: 'poland', as: 'badge', states: LIT },
  // Without a short name of its own.
  france: { shows: 'France', nation: 'france', as: 'badge', states: LIT },
  filter_pz: { shows: 'Pan-Asia', nation: 'panasia', as: 'badge', states: LIT },

  region_america: { shows: 'North America', glyph: 'earth-america', states: LIT },
  region_eu: { shows: 'Europe', glyph: 'earth-africa-europe', states: LIT },
  region_asia: { shows: 'Asia', glyph: 'earth-asia-oceania', states: LIT },
  region_ru: { shows: 'Russia', glyph: 'saint-basil-cathedral', states: LIT },
} satisfies Record<string, Picture>

/**
 * The drawing water also serves header_placeholder and bg_blank below, so a change to it shows in
 * all three places.
 */
const grounds = {
  gradbar_blue_01: { shows: 'ground of a text', drawing: 'textBar' },
  gradbar_blue_03: { shows: 'ground of a short text', drawing: 'textBar' },
  water_graphic: { shows: 'water', drawing: 'water' },
} satisfies Record<string, Picture>

/** Of single ships, which sail under no nation's flag. */
const seriesFlag = { shows: 'flag of a series of ships', nation: 'fleet', as: 'cloth' } as const

/**
 * The groups share one folder, so their names must differ; of two equal ones the later group would
 * win silently. Names that vrkx has too, such as gen_icon_gold, don't clash, since the folder is
 * part of the path. The flags of the series all refer to the one object seriesFlag, and only their
 * keys differ. A further one needs its own key here, or knownPicture returns false for it.
 */
export const zeph: PictureTable = {
  'zeph/icons': {
    ...controls,
    ...menu,
    ...tabs,
    ...options,
    ...marks,
    ...payment,
    ...account,
    ...ships,
    ...places,
    ...grounds,
  },

  'zeph/placeholder': {
    icon_placeholder: { shows: 'stand-in for an icon', glyph: 'hexagonal-nut', states: ['lit1', 'lit2', 'disable'] },
    header_placeholder: { shows: 'stand-in for a background', drawing: 'water' },
  },

  'zeph/flags': {
    english: { shows: 'English', nation: 'uk', as: 'flag' },
    russian: { shows: 'Russian', nation: 'russia', as: 'flag' },
    german: { shows: 'German', nation: 'germany', as: 'flag' },
    polish: { shows: 'Polish', nation: 'poland', as: 'flag' },
    french: { shows: 'French', nation: 'france', as: 'flag' },
    spanish: { shows: 'Spanish', nation: 'spain', as: 'flag' },
  },

  'zeph/bg': {
    phone_bg_top: { shows: 'light above the sea', drawing: 'skyAbove' },
    phone_bg_bot: { shows: 'the sea, with ships at the horizon', drawing: 'seaBelow' },
    bg_login: { shows: 'a fleet at dawn', drawing: 'fleet' },

    bg_flag_germany: { shows: 'Germany', nation: 'germany', as: 'cloth' },
    bg_flag_uk: { shows: 'United Kingdom', nation: 'uk', as: 'cloth' },
    bg_flag_usa: { shows: 'USA', nation: 'usa', as: 'cloth' },
    bg_flag_ussr: { shows: 'USSR', nation: 'ussr', as: 'cloth' },
    bg_flag_japan: { shows: 'Japan', nation: 'japan', as: 'cloth' },
    bg_flag_pol: { shows: 'Poland', nation: 'poland', as: 'cloth' },
    bg_flag_pz: { shows: 'Pan-Asia', nation: 'panasia', as: 'cloth' },
    bg_blank: { shows: 'no flag', drawing: 'water' },
    bg_flag_fle01: seriesFlag,
    bg_flag_fle02: seriesFlag,
    bg_flag_fle03: seriesFlag,
    bg_flag_fle04: seriesFlag,
    bg_flag_fle06: seriesFlag,
  },
}
