/*
 * Describes the general icons of the folder vrkx/icons in groups that share path strings and lists
 * of states. An entry only says what to draw; assets/index.ts turns its key and states into file
 * names. Here satisfies checks each group on the spot and keeps the literals narrow enough for the
 * joined record at the end. Nations, vehicles and drawings are closed lists for the compiler, but
 * a glyph is just a string, so a misspelt one compiles.
 */
import type { Picture } from '../picture.ts'

/**
 * Gives an icon a second file: bottombar_home.png and bottombar_home_lit1.png. The plain file
 * comes in any case and isn't listed. Without as const the type would widen to string[], which
 * doesn't fit State.
 */
const LIT = ['lit1'] as const
/**
 * Three files per icon: gen_tankspg.png, gen_tankspg_lit1.png and gen_tankspg_disable.png.
 */
const LIT_OR_DISABLED = ['lit1', 'disable'] as const

/**
 * Two circles around 12,12 with radii 10 and 7.2, which leave a band 2.8 wide. They run in
 * opposite directions, so the middle stays open under either fill rule of SVG; in the same
 * direction, the nonzero rule would fill it.
 */
const RING = 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20Zm0 2.8a7.2 7.2 0 1 1 0 14.4 7.2 7.2 0 0 1 0-14.4Z'
/**
 * Its radius of 4.4 leaves a gap of 2.8 to the ring's inner edge. It starts with an absolute M, so
 * it can be appended to RING without moving.
 */
const DOT = 'M12 7.6a4.4 4.4 0 1 0 0 8.8 4.4 4.4 0 0 0 0-8.8Z'
/**
 * Spread into both radio buttons to keep them alike. whenLit replaces the whole figure, so RING is
 * repeated there: with DOT alone, the lit button would lose its ring.
 */
const SWITCH = { solid: RING, whenLit: { solid: RING + DOT }, states: LIT } as const

/**
 * Has no shows, because it serves as the mark of another icon, and a mark is only a figure.
 */
const PLUS = { lines: 'M12 3v18M3 12h18' }
/**
 * In SVG y grows downwards, so the tip at 12,4.5 is the top and the shaft starts at the bottom, at
 * 21.
 */
const ARROW_UP = { lines: 'M12 21V5M4.5 12 12 4.5l7.5 7.5' }
const ARROW_DOWN = { lines: 'M12 3v16M4.5 12l7.5 7.5 7.5-7.5' }

/**
 * The icons of the bottom bar are iron at rest and, by the rule at Finish, take the applet's metal
 * when lit. The opt_icon entries have no states, so only their plain files are known.
 */
const menu = {
  bottombar_home: { shows: 'home', glyph: 'house', finish: 'iron', states: LIT },
  bottombar_friend: { shows: 'friends', crew: 2, finish: 'iron', states: LIT },
  bottombar_news: { shows: 'news', glyph: 'newspaper', finish: 'iron', states: LIT },
  bottombar_treadex: { shows: 'vehicle encyclopedia', glyph: 'tank-tread', finish: 'iron', states: LIT },
  bottombar_options: { shows: 'options', glyph: 'cog', finish: 'iron', states: LIT },
  bottombar_vid: { shows: 'video guides', glyph: 'clapperboard', finish: 'iron', states: LIT },

  opt_icon_aboutapp: { shows: 'about the app', glyph: 'info' },
  opt_icon_language: { shows: 'language', glyph: 'wireframe-globe' },
  opt_icon_legal: { shows: 'legal documents', glyph: 'scales' },
  opt_icon_login: { shows: 'log in', glyph: 'entry-door' },
  opt_icon_logout: { shows: 'log out', glyph: 'exit-door' },
  opt_icon_support: { shows: 'support', glyph: 'life-buoy' },
} satisfies Record<string, Picture>

/**
 * Only the first two have a lit file. Through satisfies the versus array is typed as a pair; a
 * bare const would infer string[], which doesn't fit Figure.
 */
const home = {
  gen_iconcompare: { shows: 'comparison of two vehicles', versus: ['heavy', 'medium'], states: LIT },
  gen_iconrating: { shows: 'ratings', glyph: 'progression', states: LIT },
  gen_achievement: { shows: 'awards', glyph: 'star-medal' },
  gen_icon_forums: { shows: 'forums', glyph: 'conversation' },
  main_awardswiki: { shows: 'guide to the awards', glyph: 'ribbon-medal' },
  main_personalvehicles: { shows: 'own vehicles', vehicle: 'heavy' },
  main_videoguide: { shows: 'video guides', glyph: 'film-projector' },
} satisfies Record<string, Picture>

/** Beside the titles of pages. */
const titles = {
  header_page_achievements: { shows: 'awards', glyph: 'star-medal' },
  header_page_clan: { shows: 'clan', glyph: 'vertical-banner' },
  header_page_compare: { shows: 'comparison', versus: ['heavy', 'medium'] },
  header_page_friends: { shows: 'friends', crew: 2 },
  header_page_help: { shows: 'help', glyph: 'help' },
  header_page_language: { shows: 'language', glyph: 'wireframe-globe' },
  header_page_legal: { shows: 'legal documents', glyph: 'scales' },
  header_page_mapguide: { shows: 'map guide', glyph: 'treasure-map' },
  header_page_news: { shows: 'news', glyph: 'newspaper' },
  header_page_options: { shows: 'options', glyph: 'cog' },
  header_page_servicerecord: { shows: 'service record', glyph: 'id-card' },
  header_page_stats: { shows: 'statistics', glyph: 'histogram' },
  header_page_treadex: { shows: 'vehicle encyclopedia', glyph: 'tank-tread' },
  header_page_vehicles: { shows: 'vehicles', vehicle: 'medium' },
  header_page_videoguide: { shows: 'video guides', glyph: 'clapperboard' },
} satisfies Record<string, Picture>

/**
 * One closed outline of an angular C that opens to the right: the outside spans 4 to 20, and the
 * hollow begins at x = 9 between y = 8 and 16.
 */
const CREDIT_SIGN = 'M4 4h16v5h-5V8H9v8h6v-1h5v5H4Z'

/**
 * The finish carries meaning here: a plain star is experience, a gold one free experience, and a
 * gold one on a coin is the currency. gen_icon_silver and gen_icon_credit are two names for one
 * picture, so change them together.
 */
const currencies = {
  gen_icon_gold: { shows: 'gold', glyph: 'round-star', on: 'coin', finish: 'gold' },
  gen_icon_silver: { shows: 'credits', solid: CREDIT_SIGN, on: 'coin', finish: 'silver' },
  gen_icon_credit: { shows: 'credits', solid: CREDIT_SIGN, on: 'coin', finish: 'silver' },
  gen_icon_xp: { shows: 'experience', glyph: 'round-star' },
  gen_icon_freexp: { shows: 'free experience', glyph: 'round-star', finish: 'gold' },
  gen_account_premium: { shows: 'premium account', glyph: 'laurel-crown', finish: 'gold' },
  gen_account_normal: { shows: 'standard account', glyph: 'laurels' },
} satisfies Record<string, Picture>

/**
 * Under vehicle, destroyer means a tank destroyer; under ship the same word is a warship, and both
 * compile. Several packages share a glyph with a characteristic below, such as heavy-bullets for
 * top_packageattack and gen_attack, but only the packages have a lit file.
 */
const vehicles = {
  gen_tanklight: { shows: 'light tanks', vehicle: 'light', states: LIT_OR_DISABLED },
  gen_tankmedium: { shows: 'medium tanks', vehicle: 'medium', states: LIT_OR_DISABLED },
  gen_tankheavy: { shows: 'heavy tanks', vehicle: 'heavy', states: LIT_OR_DISABLED },
  gen_tankdestroyer: { shows: 'tank destroyers', vehicle: 'destroyer', states: LIT_OR_DISABLED },
  gen_tankspg: { shows: 'self-propelled guns', vehicle: 'spg', states: LIT_OR_DISABLED },
  gen_infographic_tank: { shows: 'silhouette of a tank', drawing: 'silhouette' },
  gen_tankload: { shows: 'stand-in for a vehicle that loads', drawing: 'silhouette' },

  top_flagde: { shows: 'Germany', nation: 'germany', as: 'badge', states: LIT },
  top_flaguk: { shows: 'United Kingdom', nation: 'uk', as: 'badge', states: LIT },
  top_flagusa: { shows: 'USA', nation: 'usa', as: 'badge', states: LIT },
  top_flagussr: { shows: 'USSR', nation: 'ussr', as: 'badge', states: LIT },
  top_flagfr: { shows: 'France', nation: 'france', as: 'badge', states: LIT },
  top_flagjp: { shows: 'Japan', nation: 'japan', as: 'badge', states: LIT },
  top_flagcn: { shows: 'China', nation: 'china', as: 'badge', states: LIT },
  top_flagpl: { shows: 'Poland', nation: 'poland', as: 'badge', states: LIT },

  top_packagebase: { shows: 'package "Stock"', glyph: 'hexagonal-nut', states: LIT },
  top_packagescout: { shows: 'package "Recon"', glyph: 'binoculars', states: LIT },
  top_packageattack: { shows: 'package "Attack"', glyph: 'heavy-bullets', states: LIT },
  top_packagespeed: { shows: 'package "Speed"', glyph: 'speedometer', states: LIT },
  top_packagedefense: { shows: 'package "Defense"', glyph: 'checked-shield', states: LIT },
  top_packagehealth: { shows: 'package "Health"', glyph: 'health-normal', states: LIT },

  top_modules_gun: { shows: 'gun', glyph: 'field-gun' },
  top_modules_turret: { shows: 'turret', glyph: 'turret' },
  top_modules_engine: { shows: 'engine', glyph: 'turbine' },
  top_modules_suspension: { shows: 'suspension', glyph: 'tank-tread' },

  gen_attack: { shows: 'firepower', glyph: 'heavy-bullets' },
  gen_defense: { shows: 'armour', glyph: 'checked-shield' },
  gen_mobility: { shows: 'mobility', glyph: 'speedometer' },
  gen_scout: { shows: 'view range', glyph: 'binoculars' },
  gen_signal: { shows: 'signal range', glyph: 'radio-tower' },
  gen_health: { shows: 'hit points', glyph: 'health-normal' },
} satisfies Record<string, Picture>

/**
 * Three shapes in one path: the pennant's outline, its inner edge 2.2 further in, and a star. The
 * inner edge runs against the other two, so either fill rule gives a frame, a gap and a solid
 * star. The star spans 5.8 to 18.2 and just clears the inner edge at 5.7 and 18.3.
 */
const STAR_PENNANT =
  'M3.5 1h17v16.6L12 22.8l-8.5-5.2ZM5.7 3.2v13.2l6.3 3.9 6.3-3.9V3.2ZM12 5l1.9 4 4.3.5-3.2 3 .9 4.3-3.9-2.1-3.9 2.1.9-4.3-3.2-3 4.3-.5Z'

/**
 * The glyph numbers run against the classes: third class is rank-1, first class rank-3. The
 * strokes for 28 days are a bar above the digits 2 and 8, those for sorting by name an A and a Z.
 * That key is quoted because of its hyphen.
 */
const statistics = {
  gen_icon_avgxp: { shows: 'average experience', glyph: 'round-star', mark: { lines: 'M3 8.5h18M3 15.5h18' } },
  gen_icon_maxxp: { shows: 'best experience', glyph: 'round-star', mark: ARROW_UP },
  gen_icon_damagecaused: { shows: 'damage caused', glyph: 'bright-explosion' },
  gen_icon_destroytanks: {
    shows: 'vehicles destroyed',
    vehicle: 'medium',
    mark: { lines: 'M4 4l16 16M20 4 4 20', finish: 'red' },
  },
  gen_icon_fight: { shows: 'battles', glyph: 'crossed-swords' },
  gen_icon_flag: { shows: 'base capture', glyph: 'flying-flag' },
  gen_icon_globalrating: { shows: 'personal rating', glyph: 'laurels-trophy' },
  gen_icon_shotsfired: { shows: 'shots fired', glyph: 'bullets' },
  gen_icon_tankspotted: { shows: 'vehicles spotted', vehicle: 'medium', mark: { glyph: 'binoculars' } },
  gen_icon_target: { shows: 'hits', glyph: 'crosshair' },
  gen_icon_victory: { shows: 'victories', glyph: 'trophy-cup' },

  gen_badge_3rd: { shows: 'mastery badge, third class', glyph: 'rank-1', finish: 'bronze' },
  gen_badge_2nd: { shows: 'mastery badge, second class', glyph: 'rank-2', finish: 'silver' },
  gen_badge_1st: { shows: 'mastery badge, first class', glyph: 'rank-3', finish: 'gold' },
  gen_badge_master: { shows: 'mastery badge, master', solid: STAR_PENNANT, finish: 'gold' },

  gen_arrow_increase: { shows: 'rise', solid: 'M12 3l9 10h-5.5v8h-7v-8H3Z', finish: 'green' },
  gen_arrow_decrease: { shows: 'fall', solid: 'M12 21l9-10h-5.5V3h-7v8H3Z', finish: 'red' },
  gen_timefilter_all: { shows: 'all time', glyph: 'infinity', states: LIT },
  gen_timefilter_28days: {
    shows: '28 days',
    lines: 'M2 4h20M3 10h6v5H3v5.5h6.5M14 10h6.5v10.5H14ZM14 15h6.5',
    states: LIT,
  },
  gen_infographic_speedometer: { shows: 'dial', drawing: 'speedometer' },

  'gen_icon_bya-z': { shows: 'by name', lines: 'M2 19 6.5 5h1L12 19M4 14.5h6M14 6.4h7.2L14.8 17.6H22', states: LIT },
  gen_icon_bybattle: { shows: 'by battles', glyph: 'crossed-swords', states: LIT },
  gen_icon_bynation: { shows: 'by nation', glyph: 'flying-flag', states: LIT },
  gen_icon_bytier: { shows: 'by tier', glyph: 'sergeant', states: LIT },
  gen_icon_bytype: { shows: 'by class', versus: ['light', 'spg'], states: LIT },
  gen_icon_byvictory: { shows: 'by victories', glyph: 'trophy-cup', states: LIT },
} satisfies Record<string, Picture>

/**
 * crew counts the heads: 1 for a player, 2 for friends, 3 for a clan's members. The marks tell the
 * envelopes apart: a plus for sending invitations, an arrow down for those received, binoculars
 * for those already sent.
 */
const people = {
  gen_icon_vrk: { shows: 'has a game account', emblem: 'tank' },
  soc_friend: { shows: 'friends', crew: 2, states: LIT },
  soc_player: { shows: 'a player without a picture', crew: 1, finish: 'iron' },
  soc_friendsearch: { shows: 'player search', crew: 1, mark: { glyph: 'magnifying-glass' }, states: LIT },

  clan_icon_createclan: { shows: 'create a clan', glyph: 'vertical-banner', mark: PLUS },
  clan_icon_invitationfromclan: { shows: 'invitations from clans', glyph: 'envelope', mark: ARROW_DOWN },
  clan_icon_clanmanagement: { shows: 'edit the clan', glyph: 'vertical-banner', mark: { glyph: 'pencil' } },
  clan_management_militarypersonnel: { shows: 'clan members', crew: 3 },
  clan_management_clanpage: { shows: 'clan page', glyph: 'barracks-tent' },
  clan_management_invitation: { shows: 'send invitations', glyph: 'envelope', mark: PLUS },
  clan_management_view_invites: { shows: 'sent invitations', glyph: 'envelope', mark: { glyph: 'binoculars' } },
  clan_notificationribbon: { shows: 'ground of a number', solid: 'M5 2h14l4 10-4 10H5L1 12Z', finish: 'red' },
} satisfies Record<string, Picture>

/**
 * At the start of a path the small m counts as absolute: 3.5,12.5, then 6,6 further to 9.5,18.5,
 * then up to 20.5,6.5. Appended to another path, it would start relative to that path's last
 * point.
 */
const TICK = 'm3.5 12.5 6 6L20.5 6.5'

/**
 * whenLit needs a figure of its own, so gen_accept repeats TICK there just to turn from iron to
 * white. The chevrons to the left and right mirror each other at x = 12: 14.5 becomes 9.5, and 7
 * becomes 17. The radio buttons get their states through SWITCH.
 */
const controls = {
  // Its lit form also stands on orange buttons.
  gen_accept: { shows: 'accept', lines: TICK, finish: 'iron', whenLit: { lines: TICK, finish: 'white' }, states: LIT },
  gen_decline: { shows: 'close', lines: 'm5 5 14 14M19 5 5 19' },
  gen_arrow_dropdown_grey: { shows: 'drop-down list', lines: 'm5 8.5 7 7 7-7', finish: 'iron' },
  gen_icon_back: { shows: 'back', lines: 'M14.5 4.5 7 12l7.5 7.5' },
  gen_icon_help: { shows: 'help', glyph: 'help' },
  gen_icon_mail: { shows: 'send', glyph: 'envelope' },
  gen_icon_mailpending: { shows: 'sent, no answer yet', glyph: 'envelope', mark: { glyph: 'hourglass' } },
  gen_icon_wheelprev: { shows: 'to the left', lines: 'M14.5 4.5 7 12l7.5 7.5' },
  gen_icon_wheelnext: { shows: 'to the right', lines: 'M9.5 4.5 17 12l-7.5 7.5' },
  gen_radiobutton: { shows: 'switch', ...SWITCH },
  gen_radiobutton_lg: { shows: 'switch of an agreement', ...SWITCH },
  gen_reseticon: { shows: 'load again', glyph: 'clockwise-rotation', states: LIT },
  gen_videoplay: { shows: 'play', solid: 'M12 1a11 11 0 1 0 0 22 11 11 0 0 0 0-22ZM9 6.5v11l9.5-5.5Z' },
} satisfies Record<string, Picture>

/** Above and below wheels, beside lists. */
const edges = {
  gen_linegradT: { shows: 'dark upper edge', fade: 'top' },
  gen_linegradR: { shows: 'dark right edge', fade: 'right' },
  gen_linegradB: { shows: 'dark lower edge', fade: 'bottom' },
  gen_linegradL: { shows: 'dark left edge', fade: 'left' },
  gen_scanMask1: { shows: 'fine scan lines', drawing: 'scanlines' },
  gen_scanMask2: { shows: 'fine scan lines', drawing: 'scanlines' },
  ach_load_icon: { shows: 'stand-in for an award that loads', drawing: 'blank' },
} satisfies Record<string, Picture>

/**
 * A new group has to be spread here too, or knownPicture returns false for its files. No name
 * occurs in two groups now; if one did, the later group would win silently.
 */
export const icons: Record<string, Picture> = {
  ...menu,
  ...home,
  ...titles,
  ...currencies,
  ...vehicles,
  ...statistics,
  ...people,
  ...controls,
  ...edges,
}
