/*
 * Gives the general image resolver this app's names for icons and flags.
 */
import { ImageResolver } from '../core/image_resolver.ts'

/**
 * Nations have long and short keys for one picture, as 'japan' and 'jpn' do; a new picture must be
 * set under both.
 */
export const iconMap: Record<string, string> = {
  germany: 'filter_de',
  de: 'filter_de',
  uk: 'filter_uk',
  usa: 'filter_usa',
  ussr: 'filter_ussr',
  japan: 'filter_jpn',
  jpn: 'filter_jpn',
  poland: 'filter_pl',
  pl: 'filter_pl',
  pan_asia: 'filter_pz',
  pz: 'filter_pz',

  credit: 'gen_icon_silver',
  gold: 'gen_icon_gold',
  xp: 'gen_icon_xp',
  freexp: 'gen_icon_freexp',
  premium: 'gen_account_premium',
  standard: 'gen_account_normal',

  Cruiser: 'icon_cruiser01',
  Battleship: 'icon_battleship01',
  AirCarrier: 'icon_carrier01',
  Destroyer: 'icon_destroyer01',
  premiumCruiser: 'icon_prem_cruiser',
  premiumBattleship: 'icon_prem_battleship',
  premiumAirCarrier: 'icon_prem_carrier',
  premiumDestroyer: 'icon_prem_destroyer',
}

/**
 * Values include the folder, unlike those of iconMap. The default is the blank flag.
 */
const flagMap: Record<string, string> = {
  germany: 'bg/bg_flag_germany',
  uk: 'bg/bg_flag_uk',
  usa: 'bg/bg_flag_usa',
  ussr: 'bg/bg_flag_ussr',
  japan: 'bg/bg_flag_japan',
  jpn: 'bg/bg_flag_japan',
  poland: 'bg/bg_flag_pol',
  pl: 'bg/bg_flag_pol',
  pan_asia: 'bg/bg_flag_pz',
  pz: 'bg/bg_flag_pz',
  default: 'bg/bg_blank',
}

export class ZephImageResolver extends ImageResolver {
  /**
   * Set only after the parent's constructor has run, so that constructor can't see these maps.
   */
  override iconMap = iconMap
  override flagMap = flagMap
}

/**
 * Each call makes a new resolver, but all share the two maps.
 */
export const InitImageResolver = (): ZephImageResolver => new ZephImageResolver()
