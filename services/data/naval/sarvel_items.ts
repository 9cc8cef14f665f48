/*
 * Lists the goods priced in the game's own currency, together with how the purchase of each one
 * turns out. The entries differ on purpose in their optional fields, so that between them they
 * cover a normal sale, a failing invoice, a refusal and an item without a name.
 */
import type { InvoiceEnd } from '../../shop/invoices.ts'
import { type Ship, ships } from './ships.ts'

/** What is sold for the game's own currency. The catalog speaks one language. */
export interface SarvelItem {
  item_id: string
  /**
   * Left out by the last item only, which is there to be hidden.
   */
  name?: string
  description: string
  gold: number
  categories?: string[]
  ship?: Ship
  premiumDays?: number
  /** None: no invoice is made. */
  end?: InvoiceEnd
  /** How many times the app hears that the invoice is on its way. */
  polls?: number
}

/**
 * The first premium ship in the list. find() may come back empty, which the optional `ship` field
 * allows.
 */
const ship = ships.find(({ is_premium }) => is_premium)

/**
 * An entry without `end` is the refusal, so adding one to it would turn it into an ordinary sale.
 * Only the ship sets `polls`; the others leave it undefined.
 */
export const sarvelItems: readonly SarvelItem[] = [
  {
    item_id: 'premium-ship',
    name: 'A ship for all weathers',
    description: 'With a berth, and a captain who knows the way.',
    gold: 3500,
    categories: ['vehicles'],
    ship,
    end: 1,
    polls: 2,
  },
  {
    item_id: 'premium-week',
    name: '7 days of premium account',
    description: 'More experience and credits from every battle, for a week.',
    gold: 1250,
    categories: ['premium'],
    premiumDays: 7,
    end: 3,
  },
  { item_id: 'flags', name: 'A chest of flags', description: 'Some of them clean.', gold: 90, end: 1 },
  {
    item_id: 'fleet',
    name: 'The whole fleet',
    description: 'More than anybody can pay.',
    gold: 250_000,
    categories: ['vehicles'],
    end: 1,
  },
  {
    item_id: 'failing',
    name: 'An invoice that fails',
    description: 'The bank is closed.',
    gold: 10,
    categories: ['premium'],
    end: 2,
  },
  {
    item_id: 'refused',
    name: 'No invoice at all',
    description: 'The purser shakes his head.',
    gold: 10,
    categories: ['premium'],
  },
  { item_id: 'nameless', description: 'The app must not show it.', gold: 1, end: 1 },
]
