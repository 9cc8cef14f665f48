const languageNames = new Map(
  Object.entries({
    ru: '::button_label_russian',
    en: '::button_label_english',
    de: '::button_label_german',
    pl: '::button_label_polish',
    fr: '::button_label_french',
    es: '::button_label_spanish',
    cs: '::button_label_czech',
    tr: '::button_label_turkish',
    ja: '::button_label_japanese',
    zh_TW: '::button_label_traditional_chinese',
    th: '::button_label_thai',
    ko: '::button_label_korean',
    zh_CN: '::button_label_simplified_chinese',
    pt_BR: '::button_label_portuguesebrazil',
    es_MX: '::button_label_spanishmexico',
    be: '::button_label_belarusian',
    uk: '::button_label_ukrainian',
    kk: '::button_label_kazakh',
  }),
)

const flags = new Map(
  Object.entries({
    ru: 'flags/russian',
    en: 'flags/english',
    de: 'flags/german',
    pl: 'flags/polish',
    fr: 'flags/french',
    es: 'flags/spanish',
  }),
)

const documents = new Map(
  Object.entries({
    eula: 'user_agreement',
    tos: 'terms_of_service',
    priv: 'privacy_policy',
  }),
)
const documentLanguages = ['ru', 'en', 'de', 'pl', 'fr', 'es']

const firstPart = (langCode: string) => langCode.toLowerCase().split('-')[0]!

/** The key of a language's name. Resolve it in that language, so that everyone finds their own. */
export const GetLanguageNameId = (langCode: string): string => languageNames.get(langCode) ?? ''

/** The image of a language's flag; the empty text when it has none. */
export const getLanguageFlag = (langCode?: string | null): string => flags.get(firstPart(langCode || 'en')) ?? ''

/**
 * The address of a legal document ("EULA", "TOS" or "PRIV") in the language, or in English.
 *
 * @param portal with or without a final "/"
 */
export function getLegalPolicyLink(policyType: string, portal: string, langCode?: string | null): string {
  const type = policyType.toLowerCase()
  const language = firstPart(langCode || 'en')
  const hasDocument = documentLanguages.includes(language) && !(language === 'ru' && type === 'tos')
  return `${portal.replace(/\/$/, '')}/${hasDocument ? language : 'en'}/content/docs/${documents.get(type) ?? ''}/`
}
