/*
 * Looks up what the tile's `item` costs and writes one form of that price, picked by `format`, to
 * the address that `addressInSaveTo` gives. Nothing is awaited, so the callback runs before
 * `Resolve` returns.
 */
import { addressInSaveTo } from '../../common/data_resolvers/output.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getApplet } from '../vrkx_data_resolver_helpers.ts'

interface Price {
  record: { price_gold?: number; price_credit?: number }
  currency: string
  icon: string
  amount: number
}

const free: Price = { record: {}, currency: '', icon: '', amount: 0 }

/** What something costs. So far only the founding of a clan has a price. */
export class PriceInfo_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const { record, currency, icon, amount } = this.getValue('item') === 'createClan' ? foundingPrice() : free
    const forms: Record<string, unknown> = { number: amount, icon, currency }
    // Without a fee, `number` still gives 0 and not the record, since `??` replaces nothing but
    // null and undefined.
    this.setValue(addressInSaveTo(this, 'costImg'), forms[String(this.getValue('format'))] ?? record)
    callback()
  }
}

function foundingPrice(): Price {
  const { create_fee_gold, create_fee_credits } = getApplet().clan_settings as Record<string, number | undefined>
  // Credits win over gold: fees of 500 credits and 20 gold give 500 credits.
  if (create_fee_credits) {
    const record = { price_credit: create_fee_credits }
    return { record, currency: 'credits', icon: 'gen_icon_credit', amount: create_fee_credits }
  }
  if (!create_fee_gold) return free
  return { record: { price_gold: create_fee_gold }, currency: 'gold', icon: 'gen_icon_gold', amount: create_fee_gold }
}
