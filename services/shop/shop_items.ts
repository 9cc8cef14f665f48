/*
 * Serves the money catalog as a whole list or as one record by id. For each request `record` puts
 * the shop items into one language and one country's currency, so the locale and the country
 * become keys inside the answer.
 */
import { Hono } from 'hono'
import { inLanguage, type Text } from '../data/languages.ts'
import { ships } from '../data/naval/ships.ts'
import { type ShopItem, shopItems } from '../data/naval/shop_items.ts'
import { mayFail } from '../faults.ts'
import type { Env } from '../state.ts'

/** What a US dollar is worth, for the countries with a currency of their own here. */
const currencies: Record<string, [currency: string, rate: number]> = {
  US: ['USD', 1],
  DE: ['EUR', 0.9],
  RU: ['RUB', 80],
}

/**
 * The key is the country as asked, even where the currency falls back to USD. Prices are rounded
 * to cents: 9.99 for DE comes to 8.991 and is given as EUR 8.99. An item without a price gets an
 * empty object.
 */
function priceIn(country: string, dollars: number | undefined) {
  const [currency, rate] = currencies[country] ?? ['USD', 1]
  return dollars === undefined ? {} : { [country]: { [currency]: Math.round(dollars * rate * 100) / 100 } }
}

function record(item: ShopItem, country: string, language: string, root: string) {
  const text = (words: Text) => ({ [language]: inLanguage(words, language) })
  const nation = item.entitlements.find((entitlement) => entitlement.nation)?.nation
  // The picture shows the last listed ship of the first nation found among the entitlements;
  // without such a ship the item's own id names the picture.
  const ship = ships.findLast((candidate) => candidate.nation === nation)
  const picture = `${root}pictures/${ship ? `ship/${ship.ship_id}` : `modification/${item.id}`}.png`
  return {
    id: item.id,
    attributes: {
      name: text(item.name),
      description: text(item.description),
      package_content_html: text(item.description),
      media: { image_2_1: picture, image_1_1: picture },
      categories: item.categories,
      showcases: item.isElsewhere ? ['web'] : ['web', 'papi_zeph_mobile'],
      price: priceIn(country, item.price),
      promotion: item.salePrice
        ? { sale_price: priceIn(country, item.salePrice), end_datetime: null, promotion_text: null }
        : null,
      entitlements: item.entitlements.map(({ name, ...rest }) => ({ ...rest, name: text(name) })),
    },
  }
}

/** The catalog of what is sold for money. */
export const shopItemsService = new Hono<Env>().on(
  'GET',
  ['/:host/shop/api/v2/items', '/:host/shop/api/v2/items/:id/'],
  mayFail('shop/items'),
  ({ req, json, body, var: { root } }) => {
    if (!/^Bearer \w+$/.test(req.header('authorization') ?? '')) return body(null, 401)
    const country = (req.query('filter[country]') ?? '').toUpperCase()
    const records = shopItems.map((item) => record(item, country, req.query('locale') ?? 'en', root))
    const id = req.param('id')
    // An unknown id gives null as `data` in an ordinary answer, not an error status.
    return json({ data: id ? (records.find((item) => item.id === id) ?? null) : records })
  },
)
