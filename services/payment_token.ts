/*
 * The POST answers a signed-in player with an address that ends in a ticket, and the GET at that
 * address gives the payment token for the ticket. Both steps meet in the session store of the
 * shared state.
 */
import { Hono } from 'hono'
import { mayFail } from './faults.ts'
import type { Env } from './state.ts'

/** Gives a signed-in player of the naval game the token for the purchase host, in two steps. */
export const paymentToken = new Hono<Env>()
  .post(
    '/:host/psszeph/auth/paymenttoken/',
    mayFail('auth/paymenttoken'),
    async ({ req, json, var: { state, root } }) => {
      const form = new URLSearchParams(await req.text())
      const account = state.sessions.accountOf(form.get('access_token') ?? '')
      // The refusal goes out with HTTP status 200, so a caller has to read the status in the body.
      if (!account) return json({ status: 'error', error: { message: 'INVALID_ACCESS_TOKEN' } })
      // Only the token's first twelve characters go into the address; the second step finds the
      // whole token by them.
      const ticket = state.sessions.paymentTokenOf(account).slice(0, 12)
      return json({
        status: 'ok',
        data: {
          jvni_access_token_location: `${root}${req.param('host')}/payment/token/${ticket}`,
          country: state.wallets.of(account.account_id).country,
        },
      })
    },
  )
  .get('/:host/payment/token/:ticket', mayFail('payment/token'), (context) => {
    const access_token = context.var.state.sessions.paymentTokenFor(context.req.param('ticket'))
    return access_token ? context.json({ access_token }) : context.notFound()
  })
