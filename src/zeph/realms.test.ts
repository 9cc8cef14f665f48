/*
 * Builds realms from small host tables and checks what createRealms adds to them.
 */
import { expect, test } from 'vitest'
import { createRealms } from './realms.ts'

const hosts = { api: 'https://api.test', shopHost: 'https://shop.test', rssBaseUrl: 'https://sea.test/', tosURL: 'tos' }

test('a region has its pages in its own languages', () => {
  const { us, ru } = createRealms({ realms: { us: hosts, ru: hosts }, realmIds: { appId: 'id' } })
  // Compares only the properties listed. The plain tosURL from hosts is expected wrapped as a
  // default, so its key must follow the spread.
  expect(us).toMatchObject({
    ...hosts,
    appId: 'id',
    label: '::label_north_america',
    supportURL: { es_MX: 'https://shop.test/support/change/locale/es_AR' },
    tosURL: { default: 'tos' },
  })
  expect(ru).toMatchObject({ privacyURL: { default: 'https://sea.test/ru/content/docs/privacy_policy/' } })
})

test('who comes from nowhere is in North America, and a realm for tests has no pages', () => {
  const realms = createRealms({ realms: { us: hosts, lab: { api: 'https://lab.test' } }, realmIds: { appId: 'id' } })
  expect(realms['default']).toBe(realms['us'])
  // Unlike toMatchObject, toEqual rejects additional properties, which is how this proves that lab
  // got no pages.
  expect(realms['lab']).toEqual({
    country: 'us',
    icon: 'icons/region_america',
    label: '::label_north_america',
    api: 'https://lab.test',
  })
})
