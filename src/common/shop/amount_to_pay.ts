import type { DataRecord } from '../../core/data.ts'
import type { ShopItem } from './premium_shop_items.ts'

/** What an item costs with a payment method; undefined when it has no price. */
export function amountToPay(item: ShopItem | null | undefined, method: DataRecord): string | undefined {
  if (!item?.use_price) return undefined
  const { currency, price } = item.use_price
  const commission = Number(method['commission'])
  // Half a cent counts as a whole one, whatever the last binary digit says.
  return currency + (commission > 0 ? (Number(price) * (1 + commission) + 1e-9).toFixed(2) : String(price))
}
