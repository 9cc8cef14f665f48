/*
 * Answers each detection request that reaches the handler with one fixed US realm.
 */
import { Hono } from 'hono'
import { mayFail } from './faults.ts'
import type { Env } from './state.ts'

export const realmDetection = new Hono<Env>().get('/realm/detect/', mayFail('realm'), ({ json }) =>
  json({ status: 'ok', country: 'US', realm: 'us' }),
)
