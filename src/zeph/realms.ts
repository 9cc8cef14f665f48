import { type DataRecord, readRecord } from '../core/data.ts'

type Codes = Record<string, string>

interface Region {
  country: string
  icon: string
  label: string
  /** App language to that of the region's news. */
  rssSupportedLanguages: Codes
  /** App language to that of the region's support pages. */
  supportLanguages: Codes
  documentLanguage: string
}

const codes = (...languages: string[]): Codes => Object.fromEntries(languages.map((code) => [code, code]))

const regions = {
  us: {
    country: 'us',
    icon: 'icons/region_america',
    label: '::label_north_america',
    rssSupportedLanguages: { en: 'en', es_MX: 'es-mx', pt_BR: 'pt-br', default: 'en' },
    supportLanguages: { en: 'en', es_MX: 'es_AR', pt_BR: 'pt_BR', default: 'en' },
    documentLanguage: 'en',
  },
  ru: {
    country: 'ru',
    icon: 'icons/region_ru',
    label: '::label_russia',
    rssSupportedLanguages: { ru: 'ru', default: 'ru' },
    supportLanguages: { ru: 'ru', default: 'ru' },
    documentLanguage: 'ru',
  },
  eu: {
    country: 'eu',
    icon: 'icons/region_eu',
    label: '::label_europe',
    rssSupportedLanguages: { ...codes('en', 'de', 'pl', 'cs', 'fr', 'es', 'tr'), default: 'en' },
    supportLanguages: { ...codes('en', 'es', 'de', 'fr', 'cs', 'pl', 'tr'), default: 'en' },
    documentLanguage: 'en',
  },
  asia: {
    country: 'asia',
    icon: 'icons/region_asia',
    label: '::label_asia',
    rssSupportedLanguages: { ...codes('en', 'ja', 'th'), zh_TW: 'zh-tw', default: 'en' },
    supportLanguages: { ...codes('en', 'th', 'zh_TW', 'ja', 'ko'), default: 'en' },
    documentLanguage: 'en',
  },
} satisfies Record<string, Region>

/** The region's hosts and ids as the installation names them, with what the app knows of the region. */
function regionRecord(
  { supportLanguages, documentLanguage, ...region }: Region,
  { tosURL, ...hosts }: DataRecord,
): DataRecord {
  const { shopHost, rssBaseUrl } = hosts
  const supportPages = Object.entries(supportLanguages).map(([language, code]) => [
    language,
    `${shopHost}/support/change/locale/${code}`,
  ])
  const document = (name: string) => ({ default: `${rssBaseUrl}${documentLanguage}/content/docs/${name}/` })
  return {
    ...region,
    ...hosts,
    supportURL: Object.fromEntries(supportPages),
    tosURL: { default: tosURL },
    eulaURL: document('user_agreement'),
    privacyURL: document('privacy_policy'),
  }
}

/** The records of all realms by name. A realm beside the four regions is one for tests: it has servers, but no pages. */
export function createRealms({ realms, realmIds }: DataRecord): DataRecord {
  const { country, icon, label } = regions.us
  const records = Object.entries(readRecord(realms)).map(([name, hosts]): [string, DataRecord] => {
    const region = Object.hasOwn(regions, name) && regions[name as keyof typeof regions]
    return [
      name,
      region
        ? regionRecord(region, { ...readRecord(realmIds), ...readRecord(hosts) })
        : { country, icon, label, ...readRecord(hosts) },
    ]
  })
  const table = Object.fromEntries(records)
  return { ...table, default: table['us'] }
}
