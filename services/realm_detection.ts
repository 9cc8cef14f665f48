import { Hono } from 'hono'
import { call } from './faults.ts'
import type { Env } from './state.ts'

export const realmDetection = new Hono<Env>().get('/realm/detect/', call('realm'), ({ json }) =>
  json({ status: 'ok', country: 'US', realm: 'us' }),
)
