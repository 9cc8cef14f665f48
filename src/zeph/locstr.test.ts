/*
 * Compares the texts of the supported languages with the English ones, and checks the language
 * screens, the country names, the punctuation and the keys that screens name. The order at the top
 * matters: the languages' own names are recorded while the module loads, before useTexts is given
 * the tables and their loaders.
 */
import { expect, test } from 'vitest'
import { findWrongPunctuation, marksByKey, useTexts } from '../../test/support/texts.ts'
import { AppConfig as config } from '../config.ts'
import { getObjectValue } from '../core/apptools.ts'
import { GetLanguageNameId, getCountryName } from '../core/localization.ts'
import type { LayoutTable } from '../core/tilex/layout_types.ts'
import { CountryDict } from './countries.ts'
import { layoutdefs } from './layout_components/languages.ts'
import { languageFiles, locstr } from './locstr.ts'
import { en } from './strings/en.ts'
import { unshown } from './strings/unshown.ts'
import { AppConfig } from './zeph_config.ts'

const languages = AppConfig['supportedLanguages'] as string[]
const ownNames = () => languages.map((language) => locstr[language]?.[GetLanguageNameId(language)])
/**
 * Has to stay above useTexts, since a later test compares these names with those in the loaded
 * texts.
 */
const namesAtFirst = ownNames()

/** Languages that no screen offers, and those of them that lack texts. */
const unoffered = ['be', 'kk', 'ko', 'uk', 'zh_CN']
const unfinished = ['ko', 'zh_CN']
const theirOwn = ['::button_label_more_vehicles', '::header_vehicle_stats', '::text_torpedo_launcher']
// biome-ignore format: names side by side
const notTheirs = [
  'button_back_to_shop', 'button_label_more_warship', 'button_no', 'button_resend_code', 'button_send',
  'confirm_sarvel_purchase', 'double_vehicle', 'error', 'error_limit_exceeded', 'error_not_enough_funds',
  'error_purchasing_general_error', 'error_yandex_authorization_reject', 'error_yandex_ext_action_required',
  'googleplaystoreneeded', 'header_country', 'header_signals', 'label_full_support', 'label_partial_support',
  'link_platbox', 'link_qiwi', 'link_yandex', 'ne_gold', 'ne_slots', 'premium_error_message', 'premium_error_title',
  'purchase_success_message', 'text_full_supported', 'text_partial_supported', 'text_set_your_country_to',
  'text_shop_country', 'upgrades_not_available', 'warning_processing',
]

useTexts(locstr, languageFiles)

test.each(languages)('%s has its texts, each with the same marks as in English', (language) => {
  const expected = marksByKey(en)
  // For ko and zh_CN the English marks are adjusted instead of skipping the test: the names in
  // notTheirs drop out, and the three keys in theirOwn are expected without marks. Adding a
  // lacking text therefore means removing its name from the list too.
  if (unfinished.includes(language)) {
    for (const name of notTheirs) delete expected[`::${name}`]
    for (const key of theirOwn) expected[key] = []
  }
  expect(marksByKey(locstr[language])).toEqual(expected)
  expect(Object.values(locstr[language]!).filter((text) => !text.trim())).toEqual([])
})

test('a language says its own name before it is loaded', () => {
  // A missing table or key yields undefined, which is no String and fails here.
  expect(namesAtFirst).toEqual(languages.map(() => expect.any(String)))
  expect(namesAtFirst).toEqual(ownNames())
})

const offered = languages.filter((language) => !unoffered.includes(language))

test.each(['EU', 'RU', 'NA', 'ASIA'])('in %s each language can be chosen, before the login and after', (region) => {
  const screens: LayoutTable = layoutdefs
  // A missing screen, or an element without a code, puts undefined into the list, so the
  // comparison fails instead of passing over it.
  const codesIn = (list: string) =>
    screens[`${list}_${region}`]?.default?.elements.map((element) => getObjectValue(element, 'data.languageCode'))
  for (const name of ['language', 'option_language']) {
    const codes = [`${name}_supported`, `${name}_half_supported`].flatMap(codesIn)
    // Sorted because regions may divide the languages differently between the two lists; a
    // language in both would appear twice and fail.
    expect(codes.sort()).toEqual(offered.toSorted())
  }
})

test.each(offered)('%s has names for all countries', (language) => {
  config['countryDict'] = CountryDict
  expect(Object.keys(CountryDict).filter((code) => !getCountryName(code, language))).toEqual([])
})

test.each([
  ['fr', 'fr'],
  ['es', 'es'],
  ['es_MX', 'es'],
] as const)('the punctuation in %s is complete', (language, rules) => {
  // The rest pattern makes a copy, so the deletions below don't reach the table that other tests
  // read.
  const { ...texts } = locstr[language]
  for (const key of Object.keys(unshown)) delete texts[key]
  expect(findWrongPunctuation(rules, texts)).toEqual([])
})

test('no screen of players names a text that stays English', () => {
  const sources = import.meta.glob<string>(
    [
      './**/*.ts',
      '../common/**/*.ts',
      '../compositelayouts/zeph/*.ts',
      '!./strings/*.ts',
      '!./layout_components/test*.ts',
      '!../**/*.test.ts',
    ],
    { query: '?raw', import: 'default', eager: true },
  )
  const named = Object.values(sources).flatMap((source) => source.match(/::\w+/g) ?? [])
  // Guards the next check: if the patterns matched no files, an empty list would pass it.
  expect(named).toContain('::label_login_error')
  expect(named.filter((key) => key in unshown)).toEqual([])
})
