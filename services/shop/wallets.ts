import { captains, purses } from '../data/naval/captains.ts'
import { Random } from '../data/random.ts'

/** What the purchase host keeps of a player. */
interface Wallet {
  smsRequired: boolean
  smsEnabled: boolean
  phone: string
  /** Where his payments come from; empty as long as nobody knows. */
  country: string
  /** By method, the `meta` that came with its link. */
  bound: Map<string, string | null>
}

export interface Sms {
  number: string
  code: string
  purpose: string
}

interface Order {
  account_id: number
  item_id: string
  payment_method: string
  needsCode: boolean
  isPaid: boolean
  /** How often its payment was asked for. */
  payRequests: number
}

const card = JSON.stringify({ type: 'Visa', lastTwo: '11' })

/** By account, as far as it differs from an empty one. */
const firstWallets: Record<string, Partial<Wallet>> = {
  SaltyBiscuit: { bound: new Map([['braintree_credit_card', card]]) },
  LowTide: { smsRequired: true },
  DoubleKnot: {
    smsRequired: true,
    smsEnabled: true,
    phone: '12125550123',
    bound: new Map([
      ['braintree_credit_card', card],
      ['igp_yandex_money', null],
    ]),
  },
  DeepPocket: { smsEnabled: true, phone: '79161234567', bound: new Map([['igp_qiwi', null]]) },
}

/** The purchase host's memory: how players pay, the SMS that they got, and what they have paid for. */
export class Wallets {
  readonly sent: Sms[] = []
  readonly orders = new Map<string, Order>()
  private readonly wallets = new Map<number, Wallet>()
  private readonly waitingBindings = new Map<number, string>()

  of(account_id: number): Wallet {
    const nickname = captains.find((captain) => captain.account_id === account_id)?.nickname ?? ''
    const { bound, ...first } = firstWallets[nickname] ?? {}
    const wallet = this.wallets.get(account_id) ?? {
      smsRequired: false,
      smsEnabled: false,
      phone: '',
      country: purses.get(account_id)?.country ?? '',
      ...first,
      bound: new Map(bound),
    }
    this.wallets.set(account_id, wallet)
    return wallet
  }

  sendCode(number: string, purpose: string): void {
    const code = String(new Random('sms', this.sent.length).whole(1000, 9999))
    this.sent.push({ number, code, purpose })
  }

  /** Only the code sent last is good. */
  isGoodCode(code: string): boolean {
    return !!code && this.sent.at(-1)?.code === code
  }

  /** An e-wallet is linked when its code comes. */
  beginBinding(account_id: number, payment_method: string): void {
    this.waitingBindings.set(account_id, payment_method)
  }

  endBinding(account_id: number, payment_method: string): boolean {
    const isWaiting = this.waitingBindings.get(account_id) === payment_method
    this.waitingBindings.delete(account_id)
    return isWaiting
  }

  order(order: Omit<Order, 'isPaid' | 'payRequests'>): string {
    const order_uuid = `order-${this.orders.size + 1}`
    this.orders.set(order_uuid, { ...order, isPaid: false, payRequests: 0 })
    return order_uuid
  }
}
