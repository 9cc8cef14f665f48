/*
 * Takes the web API's requests, finds the method by game, group and name, checks the parameters
 * and runs it with a new Call. The result is wrapped in a JSON answer with the status ok. A
 * Refusal from the checks or from the method itself becomes an error answer with its code, while
 * other exceptions are thrown on.
 */
import { type Context, Hono } from 'hono'
import { mayFail } from '../faults.ts'
import { Refusal } from '../refusal.ts'
import type { Env } from '../state.ts'
import { Call, type Method, type MethodTable } from './call.ts'
import { navalMethods } from './naval/index.ts'
import { tankMethods } from './tank_game.ts'

const games: Record<string, MethodTable> = { vrkx: tankMethods, zeph: navalMethods }

const methodName = (context: Context<Env>) => `${context.req.param('group')}/${context.req.param('method')}`

async function parametersOf(context: Context<Env>): Promise<Record<string, string>> {
  // A POST is read from its form body alone; its query string is ignored.
  if (context.req.method === 'GET') return context.req.query()
  return Object.fromEntries(new URLSearchParams(await context.req.text()))
}

function answer(
  method: Method | undefined,
  verb: string,
  parameters: Record<string, string>,
  { state, root }: Env['Variables'],
) {
  // The order of the checks decides which error a request with several mistakes gets.
  if (!method) throw new Refusal('METHOD_NOT_FOUND')
  if (verb !== (method.verb ?? 'GET')) throw new Refusal('WRONG_HTTP_METHOD')
  if (!/^[0-9a-f]{32}$/.test(parameters['application_id'] ?? '')) throw new Refusal('INVALID_APPLICATION_ID')
  // An empty value counts as missing. Only the first missing name is reported, for example as
  // ACCESS_TOKEN_NOT_SPECIFIED.
  const missing = method.needs?.find((name) => !parameters[name])
  if (missing) throw new Refusal(`${missing.toUpperCase()}_NOT_SPECIFIED`)
  return method.answer(new Call(parameters, state, root))
}

/** `<host>/<game>/<group>/<method>/`: refusals are answers too, with HTTP status 200. */
export const webApi = new Hono<Env>().on(
  ['GET', 'POST'],
  '/:host/:game{vrkx|zeph}/:group/:method/',
  mayFail(methodName),
  async (context) => {
    // An unknown name gives undefined here, which answer refuses inside the try.
    const method = games[context.req.param('game')]?.[methodName(context)]
    try {
      const data = answer(method, context.req.method, await parametersOf(context), context.var)
      // JSON would drop an undefined data field, so it is sent as null.
      return context.json({ status: 'ok', data: data ?? null })
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      return context.json({ status: 'error', error: { message: error.code } })
    }
  },
)
