/*
 * Checks how language codes lead to name keys, flags and legal documents, and what unknown codes
 * fall back to.
 */
import { expect, test } from 'vitest'
import { GetLanguageNameId, getLanguageFlag, getLegalPolicyLink } from './languages.ts'

// Codes must match exactly, with "_" and their capitals. "constructor" makes sure that no property
// every object inherits passes for an entry.
test.each([
  ['zh_TW', '::button_label_traditional_chinese'],
  ['zh_CN', '::button_label_simplified_chinese'],
  ['zh-TW', ''],
  ['EN', ''],
  ['constructor', ''],
])('the name of %s is "%s"', (code, key) => {
  expect(GetLanguageNameId(code)).toBe(key)
})

// Only the part before a "-" counts, in small letters, so "pt_BR" stays whole and finds nothing.
test.each([
  ['en-US', 'flags/english'],
  ['RU', 'flags/russian'],
  ['pt_BR', ''],
  ['constructor', ''],
  [undefined, 'flags/english'],
])('the flag of %s is "%s"', (code, image) => {
  expect(getLanguageFlag(code)).toBe(image)
})

test.each([
  ['TOS', 'ru-RU', 'https://portal/en/content/docs/terms_of_service/'],
  ['PRIV', 'ru-RU', 'https://portal/ru/content/docs/privacy_policy/'],
  ['EULA', 'ja', 'https://portal/en/content/docs/user_agreement/'],
  ['eula', undefined, 'https://portal/en/content/docs/user_agreement/'],
  ['other', 'de', 'https://portal/de/content/docs//'],
])('%s in %s is at %s', (type, code, address) => {
  expect(getLegalPolicyLink(type, 'https://portal', code)).toBe(address)
})
