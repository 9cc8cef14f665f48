/*
 * Starts services on a clock that stands still until `pass` moves it, and returns helpers for
 * requests to them. `get` and `post` go through `call`, which unwraps an answer to its data or its
 * error message; `signIn` takes the first result that the login page offers.
 */
import { servicesControl } from './control_client.ts'
import { createServices } from './index.ts'

const application_id = '0123456789abcdef0123456789abcdef'

/** Services of a test's own, with a clock that it moves. */
export function startServices() {
  let time = Date.parse('2026-05-04T10:00:00Z')
  const now = () => time
  const services = createServices({ now })
  const request = async (path: string, init?: RequestInit) => services.request(`/services/${path}`, init)

  async function call(verb: 'GET' | 'POST', method: string, parameters: Record<string, string | number>, game: string) {
    const fields = new URLSearchParams({ application_id })
    // `set` replaces, so a test can pass an `application_id` of its own in place of the usual one.
    for (const [name, value] of Object.entries(parameters)) fields.set(name, String(value))
    const path = `${game}/${method}/`
    const answer = verb === 'GET' ? request(`${path}?${fields}`) : request(path, { method: 'POST', body: fields })
    const { data, error } = await (await answer).json()
    // A refusal reads as its code.
    return error ? error.message : data
  }

  const get = (method: string, parameters = {}, game = 'xbox/vrkx') => call('GET', method, parameters, game)
  const post = (method: string, parameters = {}, game = 'xbox/vrkx') => call('POST', method, parameters, game)

  /** What the addresses behind the login page's buttons hold. */
  async function loginResults(host = 'xbox', game = 'vrkx') {
    const markup = await (await request(`${host}/${game}/auth/login/?display=popup`)).text()
    // The markup escapes the & between parameters. Unless that is undone before parsing, the names
    // after the first would start with `amp;`.
    const queries = [...markup.matchAll(/href="\?(.*?)"/g)].map(([, query]) => query!.replaceAll('&amp;', '&'))
    return queries.map((query) => new URLSearchParams(query))
  }

  async function signIn(host = 'xbox', game = 'vrkx') {
    const [result] = await loginResults(host, game)
    return { access_token: result!.get('access_token')!, account_id: Number(result!.get('account_id')) }
  }

  // Moves time for these services alone, as `time` belongs to this one call of `startServices`.
  const pass = (seconds: number) => {
    time += seconds * 1000
  }

  return { request, control: servicesControl('', services.request), get, post, loginResults, signIn, pass, now }
}
