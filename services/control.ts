import { Hono } from 'hono'
import type { OperationEnd } from './clans/operations.ts'
import { recruits, signInPlayers } from './data/players.ts'
import type { Fault } from './faults.ts'
import type { Env, State } from './state.ts'
import { type VersionFileName, versionFileNames } from './version_file.ts'

/**
 * What `POST services/control` does, as JSON; several members are carried out in this order. `GET` answers the present
 * state with everything that the sinks have received.
 */
export interface Command {
  /** All as after a start: no faults, empty sinks, first tokens, first clans. */
  reset?: true
  fault?: Fault
  versionFile?: VersionFileName
  /** How many articles the news feed holds. */
  newsItems?: number
  /** 400 vehicles, all of them the first player's, and 100 members in his clan. */
  largeData?: true
  /** The eighth award lacks its picture. */
  awardWithoutPicture?: true
  /** How many seconds the next changes of clans take, and how they end. */
  clanOperations?: { seconds?: number; end?: OperationEnd }
  /** Every access token given out so far is refused from now on. */
  expireTokens?: true
}

type Action = (state: State, value: never) => void

const actions: Record<Exclude<keyof Command, 'reset'>, Action> = {
  fault(state, fault: Fault) {
    if (!fault.call) throw new Error('A fault names its call, or "*" for all.')
    state.faults.add(fault)
  },
  versionFile(state, name: VersionFileName) {
    if (!versionFileNames.includes(name)) throw new Error(`versionFile is one of: ${versionFileNames.join(', ')}`)
    state.versionFile = name
    state.versionFileSince = state.now()
  },
  newsItems(state, count: number) {
    state.newsItems = count
  },
  largeData(state) {
    state.largeData = true
    const members = state.clans.of(signInPlayers.xbox.account_id)?.members
    for (const { account_id } of recruits) {
      if (members && members.size < 100) members.set(account_id, { role: 'private', joined_at: state.startedAt })
    }
  },
  awardWithoutPicture(state) {
    state.awardWithoutPicture = true
  },
  clanOperations: ({ clans: { operations } }, { seconds = operations.seconds, end = operations.end }) =>
    Object.assign(operations, { seconds, end }),
  expireTokens: (state) => state.sessions.endAll(),
}

const hotelNetwork = '<html>Welcome to the hotel network</html>'

/** Commands that a person may want at hand, by the words that tell what they do. */
export const switches: Record<string, Command> = {
  'All as at the start': { reset: true },
  'Answers take 300 ms': { fault: { call: '*', delay: 300 } },
  'Answers take 3 s': { fault: { call: '*', delay: 3000 } },
  'All services answer 503': { fault: { call: '*', status: 503 } },
  'Version file: forced upgrade': { versionFile: 'forced upgrade' },
  'Version file: this version excepted': { versionFile: 'forced upgrade, this version excepted' },
  'Version file: new agreements': { versionFile: 'new agreements' },
  'Version file: missing': { fault: { call: 'version', status: 404 } },
  'Version file: not JSON': { fault: { call: 'version', text: hotelNetwork } },
  'Realm detection: refused': { fault: { call: 'realm', json: { status: 'error' } } },
  'Realm detection: Europe': { fault: { call: 'realm', json: { status: 'ok', country: 'DE', realm: 'eu' } } },
  'Access tokens expire': { expireTokens: true },
  'Player data: busy twice, then fine': { fault: { call: 'account/info', error: 'SOURCE_NOT_AVAILABLE', times: 2 } },
  'Player data: refused': { fault: { call: 'account/info', error: 'DATA_ERROR' } },
  'Player data: never answered': { fault: { call: 'account/info', noAnswer: true } },
  'Xbox friends: refused once': { fault: { call: 'xbox/people', status: 401, times: 1 } },
  'Xbox friends: refused': { fault: { call: 'xbox/people', status: 401 } },
  'PlayStation friends: refused': { fault: { call: 'psn/friendList', status: 401 } },
  'Clan look-up: method missing': { fault: { call: 'clans/accountinfo', error: 'METHOD_NOT_FOUND' } },
  'Clan changes take two minutes': { clanOperations: { seconds: 120 } },
  'Clan changes fail': { clanOperations: { end: 'cancel' } },
  'Payment: taken, but its answer gets lost once': { fault: { call: 'purchase/pay', lostAnswer: true, times: 1 } },
  'Large data': { largeData: true },
  'Awards: one without a picture': { awardWithoutPicture: true },
  'News: none': { newsItems: 0 },
  'News: one article': { newsItems: 1 },
  'News: 60 articles': { newsItems: 60 },
  'News: a web page in its place': { fault: { call: 'news', text: hotelNetwork } },
}

const report = (state: State) => ({
  faults: state.faults.list,
  versionFile: state.versionFile,
  newsItems: state.newsItems,
  largeData: state.largeData,
  awardWithoutPicture: state.awardWithoutPicture,
  clanOperations: { seconds: state.clans.operations.seconds, end: state.clans.operations.end },
  analytics: state.analytics,
  errors: state.errors,
  pushSubscriptions: state.pushSubscriptions,
  sms: state.wallets.sent,
  payments: [...state.wallets.orders.values()].filter(({ isPaid }) => isPaid),
  switches,
})

export type Report = ReturnType<typeof report>

export const control = new Hono<Env>()
  .get('/control', ({ json, var: { state } }) => json(report(state)))
  .post('/control', async (context) => {
    // Browsers name the page that sends. Tests and scripts have none.
    const { origin, 'sec-fetch-site': site } = context.req.header()
    // Behind a tunnel the services don't know their own address, but the browser does.
    const isOwn = site === 'same-origin' || origin === new URL(context.var.root).origin
    if (origin && !isOwn) return context.text('Not from another page.', 403)
    const { reset, ...rest }: Command = await context.req.json()
    if (reset) context.var.restart()
    try {
      for (const [name, value] of Object.entries(rest)) {
        if (!Object.hasOwn(actions, name)) throw new Error(`Unknown command: ${name}`)
        actions[name as keyof typeof actions](context.var.state, value as never)
      }
    } catch (error) {
      return context.text((error as Error).message, 400)
    }
    return context.body(null, 204)
  })
