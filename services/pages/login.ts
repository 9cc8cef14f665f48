import { Hono } from 'hono'
import { html } from 'hono/html'
import { consoleAccounts } from '../data/console_accounts.ts'
import { signInCaptains } from '../data/naval/captains.ts'
import { mayFail } from '../faults.ts'
import type { Account, Sessions } from '../sessions.ts'
import type { Env } from '../state.ts'
import { page } from './page.ts'

type Query = Record<string, string | number>

/** The app reads the result from the address alone, and expects the web API's token before the platform's. */
const signedIn = ({ account_id, nickname }: Account, access_token: string, platform: Query = {}): Query => ({
  status: 'ok',
  access_token,
  account_id,
  nickname,
  ...platform,
})

/** What the login can come to: a button's caption to the query of the address that it opens. */
function outcomes(host: string, sessions: Sessions): Record<string, Query> {
  if (host !== 'xbox' && host !== 'psn') {
    const buttons = Object.values(signInCaptains).map((captain) => [
      `Sign in as ${captain.nickname}`,
      signedIn(captain, sessions.tokenOf(captain)),
    ])
    const { veteran } = signInCaptains
    return {
      ...Object.fromEntries(buttons),
      'Sign in with another token first': {
        live_access_token: 'Live+61/SaltyBiscuit==',
        ...signedIn(veteran, sessions.tokenOf(veteran)),
      },
      'Sign in with an expired token': signedIn(veteran, sessions.tokenOf(veteran, 1)),
      'The console platform has trouble': { gamertagproblem: 1 },
    }
  }
  const { player, token, tokenName } = consoleAccounts[host]
  return {
    [`Sign in as ${player.nickname}`]: signedIn(player, sessions.tokenOf(player), { [tokenName]: token }),
    'Sign in with an expired token': signedIn(player, sessions.tokenOf(player, 1), { [tokenName]: token }),
    "Sign in without the platform's token": signedIn(player, sessions.tokenOf(player), { [tokenName]: '' }),
    'The platform knows no gamertag': { gamertagproblem: 1 },
    'Another page of the login first': { client_id: '0123456789ABCDEF' },
  }
}

const failures: Record<string, Query> = {
  Cancel: { message: 'AUTH_CANCEL' },
  'The login fails': { status: 'error', error_code: 401 },
}

const link = (caption: string, query: Query, index: number) => {
  const address = `?${new URLSearchParams(Object.entries(query).map(([name, value]) => [name, String(value)]))}`
  return html`<a class="button ${index ? '' : 'main'}" href="${address}">${caption}</a>`
}

const path = '/:host/:game{vrkx|vrk}/auth/login'

export const loginPage = new Hono<Env>()
  .get(`${path}/`, mayFail('login'), (context) => {
    const { status, message, gamertagproblem } = context.req.query()
    if (status || message || gamertagproblem) {
      // The app closes the page once it has checked the player.
      return context.html(page(status === 'ok' ? 'Signing in ...' : 'Not signed in', ''))
    }
    const buttons = { ...outcomes(context.req.param('host'), context.var.state.sessions), ...failures }
    return context.html(
      page(
        'Sign in',
        html`${Object.entries(buttons).map(([caption, query], index) => link(caption, query, index))}
          <a class="button" data-report="loaderror" href="broken/">A page that does not load</a>`,
      ),
    )
  })
  // Without a content the browser stays where it is, as when a page can't be reached.
  .get(`${path}/broken/`, (context) => context.body(null, 204))
