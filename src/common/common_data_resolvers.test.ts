/*
 * Runs data resolvers by name on a test app and compares the tile data they leave behind. The
 * resolve helper takes a resolver's settings or a whole pipeline, and optionally the tile data to
 * begin with; most tests are tables of settings and results. The results depend on shared state
 * that is set before each test and put back afterwards: the clock, the configuration, the Russian
 * texts, and the provider and game data on the app.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { restoreConfig } from '../../test/support/config.ts'
import { resolve } from '../../test/support/resolve.ts'
import { createTestApp } from '../../test/support/testApp.ts'
import { AppConfig } from '../config.ts'
import { app } from '../core/app.ts'
import type { DataRecord } from '../core/data.ts'
import { locstrings } from '../core/locstr.ts'
import type { TileData } from '../core/tilex/layout_types.ts'

const { locstr } = locstrings

const nations = ['germany', 'usa', 'uk'].map((id) => ({
  id,
  name_i18n: id.toUpperCase(),
  img: `top_${id}`,
  flag: `bg/${id}`,
  sizeOnLit: true,
}))
const types = {
  Destroyer: { id: 'Destroyer', name_i18n: 'Destroyer', img: 'destroyer' },
  premiumDestroyer: { id: 'premiumDestroyer', name_i18n: 'Destroyer', img: 'prem_destroyer' },
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue()
  // Months count from 0, so this is noon on 20 December 2025. Just Date is faked; timers go on
  // running. The span of timetype 28 below ends the day before, 19.12.25, and starts 28 days
  // earlier, 21.11.25.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2025, 11, 20, 12) })
  // tosURL stands both at the top and under the realm, so useRealm changes which one is found;
  // supportURL stands under the provider alone.
  Object.assign(AppConfig, {
    useRemoteLogging: false,
    defaultImageSize: 'small',
    realmOverride: 'eu',
    forumURL: 'forum',
    tosURL: 'terms',
    providerDetails: {
      xbox: {
        supportURL: { en: 'help', de: 'Hilfe' },
        realms: { eu: { tosURL: { fr: 'conditions' } } },
      },
    },
    defaultProviderId: 'xbox',
    requiresUniqueFlag: { 7: 'bg/own' },
  })
  locstrings.locstr = {
    ru: {
      '::button_label_russian': 'Русский',
      '::label_date': 'Дата:',
      '::button_label_all_time': 'всё время',
      '::size_change_button_label_small': 'малый',
      '::text_survivability': 'Живучесть',
    },
  }
  const controller = createTestApp()
  Object.assign(controller, { language: 'ru', locale: 'ru-RU' })
  Object.assign(controller.authHandler, { getProvider: () => 'xbox' })
  Object.assign(controller.applet, { nations, getTypes: () => types })
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  restoreConfig()
  locstrings.locstr = locstr
})

const small = { imageSize: 'small', imageSizeString: 'малый' }
const usa = { id: 'usa', name: 'USA', img: 'top_usa', flag: 'bg/usa', sizeOnLit: true }

// The third column is the complete tile data. supportURL has no Russian text, so the English one
// comes out, or the German one when defaultLanguage says so; the realm's tosURL has neither and
// comes out as the whole map. For lit.visible, small is not large, so the expression gives its
// right-hand 0 rather than false.
test.each<[resolver: string, settings: DataRecord, left: TileData]>([
  ['Config', { value: 'forumURL' }, { saveTo: 'forum' }],
  ['Config', { value: 'supportURL', language: true }, { saveTo: 'help' }],
  ['Config', { value: 'supportURL', language: true, defaultLanguage: 'de' }, { saveTo: 'Hilfe' }],
  ['Config', { value: 'tosURL', useRealm: true, language: true }, { saveTo: { fr: 'conditions' } }],
  ['Config', { value: 'tosURL' }, { saveTo: 'terms' }],
  ['Config', { value: 'missing' }, {}],
  ['Provider', {}, { saveTo: 'xbox' }],
  ['Region', {}, { saveTo: 'eu' }],
  ['Region', { fields: { 'components.eu.visible': 'realmName == "eu"' } }, { components: { eu: { visible: true } } }],
  ['Language', { capitalize: true }, { saveTo: 'РУССКИЙ' }],
  ['Language', { langCode: true }, { saveTo: 'ru' }],
  ['Image_Resolution', {}, { saveTo: small }],
  ['Image_Resolution', { compareSize: 'large' }, { saveTo: { ...small, isSelectedSize: false } }],
  [
    'Image_Resolution',
    { fields: { 'lit.visible': '(imageSize == word) || 0' }, word: 'large' },
    { lit: { visible: 0 } },
  ],
  ['Date', {}, { text: 'Дата: всё время' }],
  ['Date', { timetype: '28', saveTo: 'span' }, { span: 'Дата: 21.11.25 - 19.12.25' }],
  ['DeviceMemory', { saveToRef: { used: 'usedMemory' } }, { used: 0 }],
  ['AppVersion', {}, { text: 'ver. not found. Does not work in ripple emulator' }],
])('%s with %j writes %j', (resolver, settings, left) => {
  expect(resolve({ resolver, ...settings })).toEqual(left)
})

test.each([
  ['Android', '1.2 (34)'],
  ['iOS', '1.2'],
])('on %s the version is "%s"', (platform, text) => {
  // The build number is there on both platforms, but the text shows it on Android alone.
  vi.stubGlobal('AppVersion', { version: '1.2', build: 34 })
  vi.stubGlobal('device', { platform })
  expect(resolve('AppVersion')).toEqual({ text })
})

// A list of sources comes back in the order of the applet's nations, so usa and germany give
// GERMANY first. An unknown id gives undefined, no source at all null. Ship 8 has no flag of its
// own and leaves the value as it was.
test.each<[resolver: string, settings: DataRecord, left: unknown]>([
  ['NationFetcher', { source: 'usa' }, usa],
  ['NationFetcher', { source: 'mars' }, undefined],
  [
    'NationFetcher',
    { source: ['usa', 'germany'], transform: { label: '${name}' } },
    [{ label: 'GERMANY' }, { label: 'USA' }],
  ],
  ['NationFetcher', { all: true, transform: '${id}' }, ['germany', 'usa', 'uk']],
  ['NationFetcher', {}, null],
  ['TypeFetcher', { source: 'Destroyer' }, { id: 'Destroyer', name: 'Destroyer', img: 'destroyer' }],
  [
    'TypeFetcher',
    { source: 'Destroyer', premium: true },
    { id: 'premiumDestroyer', name: 'Destroyer', img: 'prem_destroyer' },
  ],
  ['Unique_Flags', { ship_id: 7, flagLocation: 'own' }, { own: 'bg/own' }],
  ['Unique_Flags', { ship_id: 8 }, 'as before'],
  ['Unique_Flags', {}, 'as before'],
])('%s with %j gives %j', (resolver, settings, left) => {
  // The starting value tells a resolver that wrote nothing from one that wrote undefined or null.
  expect(resolve({ resolver, ...settings }, { saveTo: 'as before' })['saveTo']).toEqual(left)
})

test('the ships of a list get their own flags themselves, those of a map as copies', () => {
  const ships = [
    { ship_id: 7, flag: 'bg/usa' },
    { ship_id: 8, flag: 'bg/usa' },
  ] as const
  const decorated = [{ ship_id: 7, flag: 'bg/own' }, ships[1]]
  // Ship 7 is copied, so that the map case stays apart from the object that the list case alters.
  const map = { 7: { ...ships[0] }, 8: ships[1] }
  expect(resolve({ resolver: 'Unique_Flags', ship_id: map })['saveTo']).toEqual({ 7: decorated[0], 8: decorated[1] })
  expect(map[7].flag).toBe('bg/usa')
  resolve({ resolver: 'Unique_Flags', ship_id: ships })
  // The as const above binds the type checker alone; at run time the resolver has changed the flag
  // in the first object itself.
  expect(ships).toEqual(decorated)
})

// A share is the count divided by the sum: 10 / 40 = 0.25 and 30 / 40 = 0.75. A given sortOrder
// sets the order, and c, which has no count in the second row, gets 0.
test.each<[counts: DataRecord | null, sortOrder: string[] | undefined, values: unknown, order: unknown]>([
  [{ b: 30, a: 10 }, undefined, [0.25, 0.75], ['a', 'b']],
  [{ b: 30, a: 10 }, ['b', 'c', 'a'], [0.75, 0, 0.25], ['b', 'c', 'a']],
  [{ b: 0 }, ['b', 'c'], [0, undefined], ['b', 'c']],
  [null, undefined, undefined, null],
])('the shares of %j in the order %j are %j', (source, sortOrder, values, order) => {
  const settings = sortOrder ? { source, sortOrder } : { source }
  expect(resolve({ resolver: 'WeightedGraph', ...settings })).toEqual({ values, order })
})

const tabs = [{ category: 'ships' }, { category: '2' }]

// A selectedItemId of 0 still wins over value. With updateData, wheel is the position in tabs: 2
// matches the category '2' at index 1, while 3 matches none and gives 2, the length of the list.
test.each<[settings: DataRecord, category: unknown, left: TileData]>([
  [{ value: 'ships' }, 'ships', {}],
  [{ value: 'ships', selectedItemId: 0 }, 0, {}],
  [{ valueRef: 'own_id' }, 5, {}],
  [{}, undefined, {}],
  [{ value: 2, updateData: true, updateContext: 'tabs', updateDataName: 'wheel' }, 2, { selectedItemId: 2, wheel: 1 }],
  [{ value: 3, updateData: true, updateContext: 'tabs', updateDataName: 'wheel' }, 3, { selectedItemId: 3, wheel: 2 }],
])('%j makes the context item %j', (settings, category, left) => {
  const { context } = app.controller
  Object.assign(context, { own_id: 5, tabs })
  const initialize = { resolver: 'ContextInitializer', contextItem: 'category', ...settings }
  expect(resolve(initialize)).toEqual(left)
  expect(context['category']).toBe(category)

  // Null counts as a value already set, so a second run leaves it alone; with always the item is
  // written again. The row without any value ends in null.
  context['category'] = null
  resolve(initialize)
  expect(context['category']).toBe(null)
  resolve({ ...initialize, always: true })
  expect(context['category']).toBe(category ?? null)
})

// The open group is given by position, not by id: 1 opens the group with id 2, while 2 lies past
// the end and opens none. Victories makes a single group, and an unknown choice gives no groups.
test.each<[choice: unknown, position: unknown, listdata: unknown]>([
  ['Tier', 1, [{ id: 1 }, { id: 2, expanded: true }]],
  ['Tier', 2, [{ id: 1 }, { id: 2 }]],
  ['Tier', null, [{ id: 1 }, { id: 2 }]],
  ['Victories', 0, [{ id: 'Victories', sortby: 'Victories', expanded: true }]],
  ['Colour', 0, []],
])('sorted by %j with group %j open, the groups are %j', (sortby, expandedTileId, listdata) => {
  const { controller } = app
  controller.context['sortTanksBy'] = sortby
  controller.UpdateNavContext({ expandedTileId })
  const allTiers = [{ id: 1 }, { id: 2 }]
  const data = resolve('ContextualTileList', { contextItemRef: 'sortTanksBy', allTiers })
  expect(data).toMatchObject({ sortby, listdata })
})

test('a transform without settings shows its sample; one that fails leaves the rest of the pipeline alone', () => {
  const { statGroups } = resolve({ resolver: 'Data_Transformer', saveToRef: 'result' })['result'] as DataRecord
  expect(statGroups).toMatchObject([{ headerElement: { data: { components: { label: { text: 'Живучесть' } } } } }])

  // A template is copied as JSON, which has no such numbers.
  const failing = { resolver: 'Data_Transformer', sourceData: {}, transforms: { template: { count: 1n } } }
  // JSON.stringify throws on the BigInt 1n, yet the Date step after it still runs and writes its
  // text.
  expect(resolve({ pipeline: [failing, 'Date'] })).toEqual({ text: 'Дата: всё время' })
})
