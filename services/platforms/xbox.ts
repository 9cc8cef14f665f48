/*
 * Plays a console network with one fixed account. The login's token buys a user token, the user
 * token buys a services token, and that one opens the friends and their presence. Nothing is
 * stored between requests: each step just compares what it gets with the constants below.
 */
import { type Context, Hono } from 'hono'
import { consoleAccounts, xboxFriends } from '../data/console_accounts.ts'
import { mayFail } from '../faults.ts'
import type { Env } from '../state.ts'

const { token, gamertag, xuid, userHash } = consoleAccounts.xbox
const userToken = 'user-token-of-iron-kettle'
const servicesToken = 'services-token-of-iron-kettle'

const refuse = ({ body }: Context) => body(null, 401)

/**
 * The header joins two values that the second step returns, the user hash and the services token,
 * and both must match.
 */
const isSignedIn = ({ req }: Context) => req.header('authorization') === `XBL3.0 x=${userHash};${servicesToken}`

/** The console network that the first login button belongs to: two steps of authentication, friends, presence. */
export const xboxLive = new Hono<Env>()
  .basePath('/xboxlive')
  .post('/user/authenticate', mayFail('xbox/authenticate'), async (context) => {
    const { Properties } = await context.req.json<{ Properties?: { RpsTicket?: string } }>()
    return Properties?.RpsTicket === `d=${token}` ? context.json({ Token: userToken }) : refuse(context)
  })
  .post('/xsts/authorize', mayFail('xbox/authorize'), async (context) => {
    const { Properties } = await context.req.json<{ Properties?: { UserTokens?: string[] } }>()
    // Only the first token in the list counts; a missing list is refused in the same way.
    if (Properties?.UserTokens?.[0] !== userToken) return refuse(context)
    return context.json({
      Token: servicesToken,
      DisplayClaims: { xui: [{ gtg: gamertag, xid: xuid, uhs: userHash }] },
    })
  })
  .get('/users/:user/profile/settings/people/people', mayFail('xbox/people'), (context) => {
    // Another player's id gets the same 401 as a missing sign-in.
    if (!isSignedIn(context) || context.req.param('user') !== `xuid(${xuid})`) return refuse(context)
    const profileUsers = xboxFriends.map((friend, index) => {
      const settings = {
        GameDisplayName: friend.gamertag,
        // Some of the network's pictures ask for a frame that the app does without.
        GameDisplayPicRaw: `${context.var.root}pictures/avatar/${friend.xuid}.png?format=png${index === 1 ? '&mode=Padding' : ''}`,
        Gamerscore: String(friend.gamerscore),
        Gamertag: friend.gamertag,
      }
      // Turns the plain object into the list of id and value pairs that the client reads.
      return { id: friend.xuid, settings: Object.entries(settings).map(([id, value]) => ({ id, value })) }
    })
    return context.json({ profileUsers })
  })
  .post('/users/batch', mayFail('xbox/presence'), async (context) => {
    if (!isSignedIn(context)) return refuse(context)
    const { users = [] } = await context.req.json<{ users?: string[] }>()
    // A missing list counts as an empty one, and both get 400.
    if (!users.length) return context.body(null, 400)
    // Filtering the friends, not the ids asked for, leaves out strangers and repeats, and the
    // answer follows the friends' own order.
    const asked = xboxFriends.filter((friend) => users.includes(friend.xuid))
    return context.json(asked.map(({ xuid, presence }) => ({ xuid, state: presence })))
  })
