/*
 * Runs the shop in three steps: the catalog, an invoice, and polling of that invoice's status.
 * Creating an invoice only records it; gold is taken while its status is asked for, through the
 * callback given to `statusOf`. Both invoice calls find the account by the access token in the
 * form body, and their refusals come as JSON with an error message.
 */
import { type Context, Hono } from 'hono'
import { purses } from '../data/naval/captains.ts'
import { type SarvelItem, sarvelItems } from '../data/naval/sarvel_items.ts'
import { mayFail } from '../faults.ts'
import type { Env } from '../state.ts'

const catalogEntry = (root: string, { item_id, name, description, gold, categories, ship }: SarvelItem) => ({
  item_id,
  name,
  description,
  image: `${root}pictures/${ship ? `ship/${ship.ship_id}` : `modification/${item_id}`}.png`,
  categories,
  content: { vehicles: ship ? [ship.ship_id] : [] },
  cost: { gold },
})

const refusal = (message: string) => ({ status: 'error', error: { message } })

async function readCall(context: Context<Env>) {
  const form = new URLSearchParams(await context.req.text())
  return { form, account: context.var.state.sessions.accountOf(form.get('access_token') ?? '') }
}

/** Sells ships and premium time for the naval game's own currency. */
export const sarvelShop = new Hono<Env>()
  .get('/:host/psszeph/catalog/items/', mayFail('catalog/items'), ({ json, var: { root } }) =>
    json({ status: 'ok', data: sarvelItems.map((item) => catalogEntry(root, item)) }),
  )
  .post('/:host/psszeph/invoice/create/', mayFail('invoice/create'), async (context) => {
    const { form, account } = await readCall(context)
    if (!account) return context.json(refusal('INVALID_ACCESS_TOKEN'))
    const item = sarvelItems.find(({ item_id }) => item_id === form.get('item_id'))
    // An item without `end` can't be bought, and the gold sent must equal the listed price, so a
    // client with an outdated price gets `INVALID_ITEM`.
    if (!item?.end || Number(form.get('gold')) !== item.gold) return context.json(refusal('INVALID_ITEM'))
    const { account_id } = account
    const { gold, premiumDays, end, polls = 0 } = item
    const invoice_id = context.var.state.invoices.create({ account_id, gold, premiumDays, end, pollsLeft: polls })
    return context.json({ status: 'ok', data: { invoice_id } })
  })
  .post('/:host/psszeph/invoice/status/', mayFail('invoice/status'), async (context) => {
    const { form, account } = await readCall(context)
    const { state } = context.var
    const { invoices, spentGold } = state
    if (!account) return context.json(refusal('INVALID_ACCESS_TOKEN'))
    const { account_id } = account
    const status = invoices.statusOf(Number(form.get('invoice_id')), account_id, ({ gold, premiumDays }) => {
      const spent = (spentGold.get(account_id) ?? 0) + gold
      // Returning false before anything is written leaves the gold as it was, and the invoice then
      // ends as -3. With 1000 in the purse and 700 spent, a price of 300 passes and 301 fails.
      if (spent > (purses.get(account_id)?.gold ?? 0)) return false
      spentGold.set(account_id, spent)
      if (premiumDays) state.addPremiumDays(account_id, premiumDays)
      return true
    })
    // Status 0 means still on its way, so the test is for undefined and not for a falsy value.
    return context.json(status === undefined ? refusal('INVALID_INVOICE') : { status: 'ok', data: { status } })
  })
