import { type Context, Hono } from 'hono'
import { mayFail } from './faults.ts'
import type { Env } from './state.ts'

/** Error-reporting clients send several lines, of which one is the report; all others send one JSON text. */
function readReport(text: string): unknown {
  const readings = text.trim().split('\n').map(readLine)
  const isReport = (reading: unknown) =>
    typeof reading === 'object' && reading !== null && ('message' in reading || 'exception' in reading)
  return readings.find(isReport) ?? readings[0]
}

function readLine(line: string): unknown {
  try {
    return JSON.parse(line)
  } catch {
    return line
  }
}

/** Keeps what a request brings; `GET services/control` shows it. */
const keepIn = (sink: 'analytics' | 'errors') => async (context: Context<Env>) => {
  context.var.state[sink].push(readReport(await context.req.text()))
  return context.body(null, 204)
}

export const sinks = new Hono<Env>()
  .post('/analytics', mayFail('analytics'), keepIn('analytics'))
  .post('/errors', mayFail('errors'), keepIn('errors'))
  .post('/errors/*', mayFail('errors'), keepIn('errors'))
  .post('/:host/jvn/notifications/subscribe/', mayFail('push'), async (context) => {
    context.var.state.pushSubscriptions.push(Object.fromEntries(new URLSearchParams(await context.req.text())))
    return context.json({ status: 'ok' })
  })
