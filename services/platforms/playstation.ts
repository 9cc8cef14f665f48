/*
 * Three routes for one fixed account: where the profiles are, who is signed in, and that player's
 * friends. The address given by the first, followed by the app's own path, leads to the friend
 * list, so the two paths have to change together.
 */
import { Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import { consoleAccounts, psnFriends } from '../data/console_accounts.ts'
import { mayFail } from '../faults.ts'
import type { Env } from '../state.ts'

const { token, onlineId } = consoleAccounts.psn

/**
 * The whole header has to match. Otherwise the request ends here with 401 and the route's own
 * handler doesn't run.
 */
const signedIn = createMiddleware(async (context, next) => {
  if (context.req.header('authorization') !== `Bearer ${token}`) return context.body(null, 401)
  await next()
})

/** The console network that the second login button belongs to: the player's name and friends. */
export const playStation = new Hono<Env>()
  .basePath('/playstation')
  .get('/asm/v1/apps/me/baseUrls/userProfile', mayFail('psn/baseUrls'), signedIn, ({ json, var: { root } }) =>
    json({ url: `${root}playstation/profile` }),
  )
  .get('/vl/api/v1/s2s/users/me/info', mayFail('psn/info'), signedIn, ({ json }) => json({ onlineId }))
  .get(
    '/profile/v1/users/:onlineId/friendList',
    mayFail('psn/friendList'),
    signedIn,
    ({ req, json, body, var: { root } }) =>
      req.param('onlineId') === onlineId
        ? json({
            friendList: psnFriends.map((friend) => ({
              onlineId: friend,
              avatarUrl: `${root}pictures/avatar/${encodeURIComponent(friend)}.png`,
            })),
          })
        : body(null, 404),
  )
