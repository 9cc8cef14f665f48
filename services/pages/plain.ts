import { Hono } from 'hono'
import { html } from 'hono/html'
import { mayFail } from '../faults.ts'
import type { Env, State } from '../state.ts'
import { page } from './page.ts'

/** In the place of the player's phone. */
const smsPage = ({ wallets }: State) =>
  page(
    'SMS',
    wallets.sent.length
      ? wallets.sent
          .toReversed()
          .map(({ number, code, purpose }) => html`<p>To ${number}: <b>${code}</b><br>${purpose}</p>`)
      : html`<p>None yet. The codes that confirm purchases come here.</p>`,
  )

export const smsInbox = new Hono<Env>().get('/sms', (context) => context.html(smsPage(context.var.state)))

/** Everything that the app opens only to be read: forum, support, licences, articles, legal documents. */
export const plainPages = new Hono<Env>().on(
  'GET',
  [
    '/pages/*',
    '/portal/:language/content/docs/:document/',
    // The naval game's regions have their own.
    '/:region/pages/*',
    '/:region/portal/:language/content/docs/:document/',
    '/:region/support/change/locale/:language',
  ],
  mayFail('pages'),
  (context) =>
    context.html(
      page(context.req.path, html`<p>In the real world this is a page of the publisher. You can close it.</p>`),
    ),
)
