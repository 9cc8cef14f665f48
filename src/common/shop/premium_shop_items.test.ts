import { expect, test } from 'vitest'
import { startNavalApp } from '../../../test/support/naval_app.ts'
import { PremiumShopItems_Resolver } from './premium_shop_items.ts'

const showcases = ['papi_zeph_mobile']
const price = { US: { USD: 9.99 } }

test.each<[attributes: object, shown: object[]]>([
  [{ price: { US: {} } }, []],
  [{ price: { US: [] } }, []],
  [{ price: { US: { USD: null } } }, []],
  [{ promotion: { sale_price: { US: {} } } }, [{ price_html: 'regular', use_price: { currency: '$', price: 9.99 } }]],
])('an item with %j is listed as %j', async (attributes, shown) => {
  const { controller, control } = await startNavalApp()
  Object.assign(controller, { userStatedCountry: 'US' })
  const items = [{ id: 7, attributes: { showcases, price, ...attributes } }]
  await control.send({ fault: { call: 'shop/items', json: { data: items } } })
  const data = {}
  const resolver = new PremiumShopItems_Resolver()
  const settings = { saveToRef: 'list', regularPrice: 'regular', salePrice: 'sale' }
  resolver.configure(settings, { data } as never, controller, {} as never)
  await new Promise<void>((done) => resolver.Resolve(done))
  expect(data).toMatchObject({ list: shown })
})
