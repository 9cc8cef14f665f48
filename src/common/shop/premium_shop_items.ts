import { app } from '../../core/app.ts'
import { filterObject, safeParse } from '../../core/apptools.ts'
import { asText, type DataRecord, isNumber, isRecord, readList, readRecord, readText } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { withCountry, withPaymentToken } from '../../core/premium_purchasing.ts'
import { request } from '../../platform/http.ts'
import { escapeHtml, getCurrencySymbol } from '../render_helper.ts'
import { chooseCountry } from './country_choice.ts'

/** The shop service has other shops too. */
const SHOWCASE = 'papi_zeph_mobile'
const FIELDS = [
  'name',
  'media',
  'package_content_html',
  'description',
  'categories',
  'price',
  'gallery',
  'promotion',
  'showcases',
  'entitlements',
]

/** Better in any language than not at all. */
const texts = ['name', 'description', 'package_content_html']

interface Price {
  currency: string
  price: unknown
}

/** What is sold for money: what the service tells of it, with what the screens show beside it. */
export interface ShopItem extends DataRecord {
  id?: string | number
  attributes?: DataRecord
  price?: DataRecord
  display_price?: Price
  sale_price?: { end_datetime: unknown; promotion_text: unknown; display_price: Price }
  /** The price in force. */
  use_price?: Price
  /** Whose prices these are. */
  country?: string
}

/** The last currency with a price counts. */
function priceOf(amounts: unknown): Price | undefined {
  const entry = Object.entries(readRecord(amounts)).findLast(([, price]) => asText(price))
  return entry && { currency: getCurrencySymbol(entry[0]), price: entry[1] }
}

/** Lists the items of a category, as the player's country sees them. */
export class PremiumShopItems_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    // Who is about to pay for an item needs the token as well.
    const learnCountry = this.getValue('itemid') ? withPaymentToken : withCountry
    learnCountry(() => {
      if (app.controller.userStatedCountry !== '') {
        this.load(callback)
        return
      }
      if (!this.tile.destroyed) chooseCountry()
      callback()
    })
  }

  private load(callback: () => void): void {
    const { controller } = app
    const { language } = controller
    const { shopHost, shopAuthHeader, country: realmCountry } = readRecord(controller.getRealmConfig())
    const country = controller.userStatedCountry || readText(realmCountry)
    const itemId = this.getValue('itemid')
    const fields = {
      locale: language,
      'filter[games]': controller.getPapiGame(),
      'fields[items]': FIELDS.join(','),
      'filter[country]': country,
    }
    const url = `${shopHost}/shop/api/v2/items${itemId ? `/${encodeURIComponent(String(itemId))}/` : ''}`
    request({ url, fields, headers: { Authorization: `Bearer ${shopAuthHeader}` } }, (failure, answer) => {
      const { data } = readRecord(failure ? null : safeParse(answer))
      if (failure) console.log(`The shop's items can't be read: ${failure.error}`)
      else if (Array.isArray(data)) this.setValue('saveTo', this.select(data, language, country))
      else if (isRecord(data)) this.setValue('saveTo', this.complete(data, language, country))
      // Whoever buys an item that is gone hears it from the purchase host.
      else if (!itemId) this.setValue('saveTo', null)
      callback()
    })
  }

  private select(items: unknown[], language: string, country: string): ShopItem[] {
    const category = this.getValue('category')
    const isShown = (item: unknown): item is ShopItem => {
      const { showcases, categories } = readRecord(readRecord(item)['attributes'])
      return readList(showcases).includes(SHOWCASE) && (!category || readList(categories).includes(category))
    }
    return items
      .filter(isShown)
      .map((item) => this.complete(item, language, country))
      .filter(({ display_price }) => display_price)
  }

  /** Takes over what was asked for: other names could mean something to the engine, in the data of a tile. */
  private complete({ id, attributes }: ShopItem, language: string, country: string): ShopItem {
    const item = { id, attributes: filterObject(FIELDS, attributes) } as ShopItem
    this.MapLanguageAndCountry(item, language, country)
    this.PickMedia(item)
    this.ParseEntitlements(item)
    return item
  }

  MapLanguageAndCountry(item: ShopItem, language: string, country: string): void {
    for (const [name, value] of Object.entries(item.attributes ?? {})) {
      if (!isRecord(value)) continue
      const key = [language, country, country.toUpperCase()].find((key) => Object.hasOwn(value, key))
      if (key !== undefined) item[name] = value[key]
      else if (texts.includes(name) && Object.keys(value).length) item[name] = Object.values(value).at(-1)
    }
    const { end_datetime, promotion_text, sale_price } = readRecord(item.attributes?.['promotion'])
    const display_price = priceOf(readRecord(sale_price)[country])
    item.display_price = priceOf(item.price)
    if (display_price) item.sale_price = { end_datetime, promotion_text, display_price }
    item.use_price = item.sale_price?.display_price ?? item.display_price
    item.country = country
    item['price_html'] = this.getValue(item.sale_price ? 'salePrice' : 'regularPrice')
  }

  PickMedia(item: ShopItem): void {
    const { image_2_1, image_1_1 } = readRecord(item.attributes?.['media'])
    item['image_url'] = image_2_1 ?? image_1_1
  }

  /** What the player gets, as a list, and the nation that it belongs to. */
  ParseEntitlements(item: ShopItem): void {
    const { language } = app.controller
    const entitlements = readList(item.attributes?.['entitlements']).map(readRecord)
    const rows = entitlements.flatMap(({ quantity, name }) => {
      const words = readText(readRecord(name)[language])
      const count = isNumber(quantity) && Math.round(quantity)
      return words ? [`<li>${count ? `${count} ` : ''}${escapeHtml(words)}</li>`] : []
    })
    item['nation'] = entitlements.findLast(({ nation }) => nation)?.['nation'] ?? null
    item['entitlementsHtml'] = `<ul>${rows.join('')}</ul>`
    item['flagHtml'] = this.getValue(item['nation'] ? 'imgWithFlag' : 'imgWithoutFlag')
  }
}
