import { app } from '../../core/app.ts'
import { filterObject, objectToArray, safeParse } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { request } from '../../platform/http.ts'

/** What the shop reads. Other names could mean something to the engine, in the data of a tile. */
const FIELDS = ['item_id', 'name', 'description', 'image', 'cost', 'content']

/** What is sold for the game's own currency. */
export interface CatalogItem extends DataRecord {
  name: string
  item_id?: string
  cost?: { gold?: number }
  content?: { vehicles?: unknown[] }
  /** Template of what lies behind the item's picture. */
  imageHtml?: unknown
  /** Given when the purchase has begun. */
  invoice_id?: unknown
  /** What the player reads when nobody knows whether he has paid. */
  doubt?: string
}

/** Lists the items of a category, or all. Without an answer the list stays as it was. */
export class PurchasingCatalog_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const { api, appId } = app.controller.getRealmConfig() ?? {}
    request({ url: `${api}/psszeph/catalog/items/?application_id=${appId}` }, (failure, answer) => {
      const { data } = readRecord(failure ? null : safeParse(answer))
      if (data) this.setValue('saveTo', this.select(data))
      callback()
    })
  }

  private select(data: unknown): CatalogItem[] {
    const category = this.getValue('contextItem')
    const isListed = (item: unknown): item is DataRecord =>
      isRecord(item) &&
      !!item['name'] &&
      (!category || !Array.isArray(item['categories']) || item['categories'].includes(category))
    const items = objectToArray(data)
      .filter(isListed)
      .map((item) => filterObject(FIELDS, item) as CatalogItem)
    for (const item of items) this.setImage(item)
    return items
  }

  setImage(item: CatalogItem): void {
    const { vehicles } = readRecord(item.content)
    item.imageHtml = this.getValue(objectToArray(vehicles).length ? 'SparksHtml' : 'PlanksHtml')
  }
}
