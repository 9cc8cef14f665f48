/*
 * Turns the short names that the game's data and layouts use into the names of picture files. The
 * tables hold the pairs, and the resolver class hands what it finds there to `iconResolveName` of
 * its base class, which makes the path and adds the lit state. Vehicle classes and marks of
 * mastery have tables apart from the general one, so they need methods of their own.
 */
import { ImageResolver, type LitState } from '../core/image_resolver.ts'

/** Icons whose name is their file. */
const ownNames = [
  'gen_linegradR',
  'gen_linegradL',
  'gen_linegradT',
  'gen_linegradB',
  'gen_scanMask2',
  'gen_scanMask1',
  'top_consumables_pre_gasoline105',
  'top_consumables_gasoline100',
  'top_consumables_pre_food_uk',
  'top_consumables_pre_food_de',
  'top_consumables_pre_food_usa',
  'top_consumables_pre_food_ussr',
  'top_consumables_pre_food_fr',
  'top_consumables_pre_autoextinguishers',
  'top_consumables_handextinguishers',
  'top_consumables_sm_repairkit',
  'top_consumables_pre_lg_repairkit',
  'top_consumables_pre_lg_medkit',
  'top_consumables_sm_medkit',
  'top_consumables_lendleasegasoline',
  'top_consumables_removed_rpm_limiter',
  'top_consumables_quality_oil',
  'top_equip_enhanced_aim_drives',
  'top_equip_coated_optics',
  'top_equip_stereoscope',
  'top_equip_antifragmentationlining',
  'top_equip_co2',
  'top_equip_enhanced_suspension',
  'top_equip_camouflage_net',
  'top_equip_wetcombat_pack',
  'top_equip_stabilizer',
  'top_equip_toolbox',
  'top_equip_rammer',
  'top_equip_ventilation',
  'top_equip_filter_cyclone',
  'top_equip_grousers',
  'gen_icon_bya-z',
  'gen_icon_bybattle',
  'gen_icon_bynation',
  'gen_icon_bytier',
  'gen_icon_bytype',
  'gen_icon_byvictory',
]

/**
 * Several keys may lead to one file, as `germany` and `de` do, since a nation comes under more
 * than one name. The entries below the spread would win over an own name spelt the same.
 */
export const iconMap: Record<string, string> = {
  ...Object.fromEntries(ownNames.map((name) => [name, name])),

  germany: 'top_flagde',
  de: 'top_flagde',
  uk: 'top_flaguk',
  usa: 'top_flagusa',
  ussr: 'top_flagussr',
  fr: 'top_flagfr',
  france: 'top_flagfr',
  japan: 'top_flagjp',
  jpn: 'top_flagjp',
  china: 'top_flagcn',
  cn: 'top_flagcn',
  poland: 'top_flagpl',
  pl: 'top_flagpl',

  credit: 'gen_icon_silver',
  gold: 'gen_icon_gold',
  xp: 'gen_icon_xp',
  freexp: 'gen_icon_freexp',
  premium: 'gen_account_premium',
  standard: 'gen_account_normal',

  tempTankImage: 'gen_tankload',

  treadexIcon: 'header_page_treadex',
  friendsIcon: 'header_page_friends',
  newsIcon: 'header_page_news',
  optionsIcon: 'header_page_options',
  languageIcon: 'header_page_language',
  achievementsIcon: 'header_page_achievements',
  statsIcon: 'header_page_stats',
  vehiclesIcon: 'header_page_vehicles',
  compareIcon: 'header_page_compare',
  ratingIcon: 'gen_iconrating_lit1',
  mapGuideIcon: 'header_page_mapguide',
  videoGuideIcon: 'header_page_videoguide',
  peronalStatIcon: 'header_page_servicerecord',
  legalIcon: 'header_page_legal',
  helpIcon: 'header_page_help',
  clanIcon: 'header_page_clan',

  firepower: 'gen_attack',
  mobility: 'gen_mobility',
  protection: 'gen_defense',
  view: 'gen_scout',
  vehicleDestroy: 'gen_icon_destroytanks',
  target: 'gen_icon_target',
  fight: 'gen_icon_fight',

  Stock: 'top_packagebase',
  Recon: 'top_packagescout',
  Attack: 'top_packageattack',
  Speed: 'top_packagespeed',
  Defense: 'top_packagedefense',
  Health: 'top_packagehealth',
}

/**
 * Nations again, but with large background pictures: `usa` gives `bg/bg_flag_usa` here and the
 * small `top_flagusa` in `iconMap`. A new nation needs its entries in both tables.
 */
const flagMap: Record<string, string> = {
  germany: 'bg/bg_flag_germany',
  uk: 'bg/bg_flag_uk',
  usa: 'bg/bg_flag_usa',
  ussr: 'bg/bg_flag_ussr',
  fr: 'bg/bg_flag_france',
  france: 'bg/bg_flag_france',
  japan: 'bg/bg_flag_japan',
  jpn: 'bg/bg_flag_japan',
  china: 'bg/bg_flag_china',
  cn: 'bg/bg_flag_china',
  poland: 'bg/bg_flag_pol',
  pl: 'bg/bg_flag_pol',
}

/**
 * The keys also decide which names `intelligentResolver` treats as vehicle classes, so an entry
 * added here takes that name away from the general lookup.
 */
const tankTypeIconMap: Record<string, string> = {
  heavyTank: 'gen_tankheavy',
  SPG: 'gen_tankspg',
  mediumTank: 'gen_tankmedium',
  lightTank: 'gen_tanklight',
  'AT-SPG': 'gen_tankdestroyer',
}

/**
 * Object keys are texts, so the level may come as the number 4 or the text `'4'` and finds the
 * same badge.
 */
const tankMasteryIconMap: Record<string, string> = {
  1: 'gen_badge_3rd',
  2: 'gen_badge_2nd',
  3: 'gen_badge_1st',
  4: 'gen_badge_master',
}

export class VrkXImageResolver extends ImageResolver {
  /**
   * Set once the base constructor has finished, so code in that constructor would not see these
   * tables yet.
   */
  override iconMap = iconMap
  override flagMap = flagMap

  /** The icon of a vehicle class; a placeholder for an unknown one. */
  override typeIconResolve(key?: string | null, hasLit?: boolean, litState?: LitState): string | null {
    // With `hasLit` true and the state `'disable'`, `AT-SPG` ends in
    // `gen_tankdestroyer_disable.png`; with `hasLit` false the state is left out. An empty or
    // missing key gives null instead of the placeholder.
    return key ? this.iconResolveName(tankTypeIconMap[key], hasLit, litState) : null
  }

  /** The badge of a mark of mastery; level 0 has none. */
  masteryIconResolve(key?: string | number | null, hasLit?: boolean, litState?: LitState): string | null {
    return key ? this.iconResolveName(tankMasteryIconMap[key], hasLit, litState) : null
  }

  override intelligentResolver(imageName?: string | null, hasLit?: boolean, litState?: LitState): string | null {
    // `Object.hasOwn` keeps names that plain objects inherit, such as `constructor`, from passing
    // as a vehicle class.
    const isType = !!imageName && Object.hasOwn(tankTypeIconMap, imageName)
    // `heavyTank` goes to the class icons and becomes `gen_tankheavy`, while `usa` goes on to the
    // base class, which finds it in `iconMap`.
    return isType
      ? this.typeIconResolve(imageName, hasLit, litState)
      : super.intelligentResolver(imageName, hasLit, litState)
  }
}

export const InitImageResolver = (): VrkXImageResolver => new VrkXImageResolver()
