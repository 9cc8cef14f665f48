import type { DataRecord } from '../core/data.ts'

/**
 * The tank applet's settings. Host addresses and ids are the installation's: they stand in `settings.json`, which wins
 * over what stands here.
 */
export const AppConfig: DataRecord = {
  // The logins read that of the realm instead.
  sandboxId: 'RETAIL',
  defaultLanguage: 'en',
  supportedLanguages: ['en', 'ru', 'de', 'es', 'fr', 'pl'],
  imageResolutionStorageName: 'VRKX_imageSize',
  realmStorageName: 'vrkxrealm',
  providerIdStorageName: 'vrkxprovider',
  languageStorageName: 'VRKX_lang',
  eulaTimeStampStorageName: 'VRKX_EulaAcceptedTimeStamp',
  defaultProviderId: 'xbox',
  papiGame: { xbox: 'vrkx', psn: 'vrkx' },
  css: ['vrkx.css'],
  defaultRssVideoFeed: '/media/rss/videoguides/',
  debugLocalizationStrings: false,
  defaultEnglishLocalizationStrings: true,
  // The value in `src/config.ts` wins.
  debugLayoutInfoInDOM: true,
  // For plug-ins; the app itself reads none of these.
  defaultLayout: 'vrkx_defaultLayout',
  elementDefinitions: 'vrkx_elementDefinitions',
  imageLookup: 'vrkx_image_helper',
  imageResolver: 'image_helper.InitImageResolver',
}
