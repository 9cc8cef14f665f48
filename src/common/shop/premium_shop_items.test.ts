/*
 * Feeds one made-up item at a time through the shop and catalog resolvers and checks what ends up
 * in the tile's data. One group covers missing prices, the other fields that must not leak
 * through. Each case starts its own app, so no answer carries over.
 */
import { expect, test } from 'vitest'
import { startNavalApp } from '../../../test/support/naval_app.ts'
import type { DataRecord } from '../../core/data.ts'
import { PremiumShopItems_Resolver } from './premium_shop_items.ts'
import { PurchasingCatalog_Resolver } from './purchasing_catalog.ts'

/**
 * Without this showcase the shop's resolver would drop the item, whatever its price.
 */
const showcases = ['papi_zeph_mobile']
const price = { US: { USD: 9.99 } }

async function list(
  call: string,
  Resolver: typeof PremiumShopItems_Resolver | typeof PurchasingCatalog_Resolver,
  item: DataRecord,
): Promise<DataRecord> {
  const { controller, control } = await startNavalApp()
  Object.assign(controller, { userStatedCountry: 'US' })
  await control.send({ fault: { call, json: { data: [item] } } })
  const data = {}
  const resolver = new Resolver()
  const settings = { saveToRef: 'list', regularPrice: 'regular', salePrice: 'sale' }
  resolver.configure(settings, { data } as never, controller, {} as never)
  await new Promise<void>((done) => resolver.Resolve(done))
  return data
}

// An item with no usable regular price is left out. A promotion without an amount for US falls
// back to the regular 9.99.
test.each<[attributes: object, shown: object[]]>([
  [{ price: { US: {} } }, []],
  [{ price: { US: [] } }, []],
  [{ price: { US: { USD: null } } }, []],
  [{ promotion: { sale_price: { US: {} } } }, [{ price_html: 'regular', use_price: { currency: '$', price: 9.99 } }]],
])('an item with %j is listed as %j', async (attributes, shown) => {
  const item = { id: 7, attributes: { showcases, price, ...attributes } }
  expect(await list('shop/items', PremiumShopItems_Resolver, item)).toMatchObject({ list: shown })
})

// In the data of a tile the first would be its template, the second the page that follows a failure.
const layout = { html: 'not asked for', layoutOnError: 'not asked for' }
// The shop case also hides html among the attributes, keyed by country: unfiltered, its US value
// would be copied onto the item itself.
test.each([
  ['shop/items', PremiumShopItems_Resolver, { attributes: { showcases, price, html: { US: 'not asked for' } } }],
  ['catalog/items', PurchasingCatalog_Resolver, { name: 'Flags' }],
] as const)('nothing that could pass for layout is taken over from "%s"', async (call, Resolver, item) => {
  const data = await list(call, Resolver, { ...item, ...layout })
  // An empty list would pass the next check without proving anything.
  expect(data['list']).toHaveLength(1)
  expect(JSON.stringify(data)).not.toContain('not asked for')
})
