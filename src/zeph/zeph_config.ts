import type { DataRecord } from '../core/data.ts'

/**
 * The naval applet's settings. Host addresses and ids are the installation's: they stand in `settings.json`, which wins
 * over what stands here.
 */
export const AppConfig: DataRecord = {
  defaultImageSize: 'small',
  defaultLanguage: 'en',
  // biome-ignore format: a line is enough
  supportedLanguages: [
    'en', 'ru', 'de', 'es', 'fr', 'pl', 'be', 'cs', 'es_MX', 'ja', 'kk', 'ko', 'pt_BR', 'th', 'tr', 'uk', 'zh_CN', 'zh_TW',
  ],
  /** Ships that sail under a flag of their own, by their ids. */
  requiresUniqueFlag: {
    3552523984: 'bg/bg_flag_fle04',
    3553572560: 'bg/bg_flag_fle03',
    3554621136: 'bg/bg_flag_fle02',
    3555636944: 'bg/bg_flag_fle06',
    3555669712: 'bg/bg_flag_fle01',
  },
  imageResolutionStorageName: 'Zeph_imageSize',
  realmStorageName: 'zephrealm',
  languageStorageName: 'Zeph_lang',
  playStoreErrorStorageName: 'Zeph_HidePlayStoreError',
  playStoreInstalledStorageName: 'Zeph_PlayStoreInstalled',
  eulaTimeStampStorageName: 'Zeph_EulaAcceptedTimeStamp',
  providerIdStorageName: 'zephprovider',
  defaultProviderId: 'pc',
  /** Type of a module to the name that the ship profile's parameters begin with. */
  moduleTypeMap: {
    Engine: 'engine',
    FlightControl: 'flight_control',
    Suo: 'fire_control',
    Hull: 'hull',
    Artillery: 'artillery',
    Torpedoes: 'torpedoes',
    TorpedoBomber: 'torpedo_bomber',
    DiveBomber: 'dive_bomber',
    Fighter: 'fighter',
  },
  papiGame: 'zeph',
  css: ['zeph.css'],
  defaultRssVideoFeed: '/media/rss/videos/',
  debugLocalizationStrings: false,
  defaultEnglishLocalizationStrings: true,
  // The value in `src/config.ts` wins.
  debugLayoutInfoInDOM: true,
  // For plug-ins; the app itself reads none of these.
  defaultLayout: 'zeph_layout',
  elementDefinitions: 'zeph_elementDefinitions',
  imageLookup: 'zeph_image_helper',
  imageResolver: 'image_helper.InitImageResolver',
  cssFontPrefix: 'redo',
}
