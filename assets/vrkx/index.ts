/*
 * Sorts the pictures of one applet by folder and joins the two lists of icons into one.
 * assets/index.ts sets this table beside that of zeph and builds the paths from folder, name and
 * states. The outer keys are whole folders, slashes included: vrkx/logos/en and vrklogo become
 * vrkx/logos/en/vrklogo.png. Keys and states thus decide what knownPicture finds, while the other
 * fields only describe the picture.
 */
import type { PictureTable } from '../picture.ts'
import { fittings } from './equipment.ts'
import { icons } from './icons.ts'

/**
 * The same name may stand in two folders with different pictures: header_page_stats is a histogram
 * in vrkx/icons, but a crosshair and a destroyer in vrkx/bg. Within vrkx/icons, a fitting would
 * replace an icon of the same name. The placeholder icon lists all three states and so gives four
 * files; its array needs no as const, since the annotation on this constant already types it. The
 * backgrounds have no states, so each is one file.
 */
export const vrkx: PictureTable = {
  'vrkx/icons': { ...icons, ...fittings },

  'vrkx/placeholder': {
    icon_placeholder: { shows: 'stand-in for an icon', glyph: 'hexagonal-nut', states: ['lit1', 'lit2', 'disable'] },
    header_placeholder: {
      shows: 'stand-in for a background',
      left: { glyph: 'hexagonal-nut' },
      right: { glyph: 'hexagonal-nut' },
    },
  },

  'vrkx/logos/en': {
    vrklogo: { shows: 'the game', drawing: 'logo' },
    xboxlogo: { shows: 'sign in with Xbox Live', drawing: 'xbox' },
    xboxlogo_ver2: { shows: 'sign in with Xbox Live', drawing: 'xbox' },
    playstationlogo_ver2: { shows: 'sign in with PlayStation Network', drawing: 'playstation' },
  },

  'vrkx/flags': {
    english: { shows: 'English', nation: 'uk', as: 'flag' },
    russian: { shows: 'Russian', nation: 'russia', as: 'flag' },
    german: { shows: 'German', nation: 'germany', as: 'flag' },
    polish: { shows: 'Polish', nation: 'poland', as: 'flag' },
    french: { shows: 'French', nation: 'france', as: 'flag' },
    spanish: { shows: 'Spanish', nation: 'spain', as: 'flag' },
  },

  'vrkx/bg': {
    header_page_login: { shows: 'tanks before a burning horizon', drawing: 'login' },

    header_page_achievements: { shows: 'awards', left: { glyph: 'star-medal' }, right: { glyph: 'laurels-trophy' } },
    header_page_clans: { shows: 'clan', left: { glyph: 'vertical-banner' }, right: { vehicle: 'heavy' } },
    header_page_comparison: { shows: 'comparison', left: { vehicle: 'heavy' }, right: { vehicle: 'destroyer' } },
    header_page_events: { shows: 'news', left: { glyph: 'radio-tower' }, right: { vehicle: 'light' } },
    header_page_friends: { shows: 'friends', left: { crew: 3 }, right: { vehicle: 'medium' } },
    header_page_main: { shows: 'home', left: { vehicle: 'medium' }, right: { vehicle: 'heavy' }, isFar: true },
    header_page_options: { shows: 'options', left: { glyph: 'big-gear' }, right: { glyph: 'auto-repair' } },
    header_page_stats: { shows: 'statistics', left: { glyph: 'crosshair' }, right: { vehicle: 'destroyer' } },
    header_page_treadex: { shows: 'vehicle encyclopedia', left: { vehicle: 'light' }, right: { vehicle: 'spg' } },
    header_page_vehicles: { shows: 'vehicles', left: { vehicle: 'medium' }, right: { vehicle: 'heavy' } },
    header_page_videoguide: { shows: 'video guides', left: { glyph: 'film-projector' }, right: { vehicle: 'medium' } },

    bg_flag_germany: { shows: 'Germany', nation: 'germany', as: 'cloth' },
    bg_flag_uk: { shows: 'United Kingdom', nation: 'uk', as: 'cloth' },
    bg_flag_usa: { shows: 'USA', nation: 'usa', as: 'cloth' },
    bg_flag_ussr: { shows: 'USSR', nation: 'ussr', as: 'cloth' },
    bg_flag_france: { shows: 'France', nation: 'france', as: 'cloth' },
    bg_flag_japan: { shows: 'Japan', nation: 'japan', as: 'cloth' },
    bg_flag_china: { shows: 'China', nation: 'china', as: 'cloth' },
    bg_flag_pol: { shows: 'Poland', nation: 'poland', as: 'cloth' },
    // The same under the nation's own name.
    bg_flag_poland: { shows: 'Poland', nation: 'poland', as: 'cloth' },
  },
}
