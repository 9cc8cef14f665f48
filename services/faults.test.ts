/*
 * Checks what commands sent through `control` do to later answers: faults, the version file, the
 * number of news items and the reset. Each test starts services of its own, sends a command, then
 * makes requests as the app would and looks at the answer or at the state that `control.look`
 * returns. Nothing carries over from one test to the next, so their order doesn't matter.
 */
import { expect, test } from 'vitest'
import { pause } from '../test/support/pause.ts'
import type { Fault } from './faults.ts'
import { startServices } from './test_services.ts'

// The glossary call in between uses up nothing. The two matching calls take `times` from 2 to 0,
// which removes the fault, so the last one gets its data.
test('a fault meets as many calls of its method as it is told, and no others', async () => {
  const { get, control } = startServices()
  await control.send({ fault: { call: 'encyclopedia/info', error: 'SOURCE_NOT_AVAILABLE', times: 2 } })
  const answers = [await get('encyclopedia/info'), await get('clans/glossary'), await get('encyclopedia/info')]
  expect(answers).toEqual(['SOURCE_NOT_AVAILABLE', expect.any(Object), 'SOURCE_NOT_AVAILABLE'])
  expect(await get('encyclopedia/info')).toHaveProperty('vehicle_nations')
})

test.each<[kind: string, failure: Partial<Fault>, status: number, text: string]>([
  ['an HTTP error', { status: 500 }, 500, ''],
  ['a web page', { text: '<html>' }, 200, '<html>'],
  ['another answer', { json: { status: 'error' } }, 200, '{"status":"error"}'],
])('%s can stand in for any answer, also late', async (_, failure, status, text) => {
  const { request, control } = startServices()
  // This one only delays. It decides no answer, so the fault for "realm" behind it still does,
  // after the wait of 60 ms.
  await control.send({ fault: { call: '*', delay: 60 } })
  await control.send({ fault: { call: 'realm', ...failure } })
  const start = performance.now()
  const answer = await request('realm/detect/')
  expect([answer.status, await answer.text()]).toEqual([status, text])
  // A little under 60, as the timer and this clock need not agree to the millisecond.
  expect(performance.now() - start).toBeGreaterThan(55)
})

test('a fault that is switched on again begins anew', async () => {
  const { control, get } = startServices()
  const fault = { call: 'encyclopedia/info', error: 'SOURCE_NOT_AVAILABLE', times: 2 }
  await control.send({ fault })
  await get('encyclopedia/info')
  // By now the fault has one request left. Sent again, it replaces the old one instead of standing
  // beside it, so the list holds a single fault with `times` back at 2.
  await control.send({ fault })
  expect((await control.look()).faults).toEqual([fault])
})

test('a call without an answer waits until the reset', async () => {
  const { request, control } = startServices()
  await control.send({ fault: { call: 'realm', noAnswer: true } })
  let answered = false
  // Not awaited here: the answer comes only after the reset below, and the test would hang.
  const waiting = request('realm/detect/').finally(() => {
    answered = true
  })
  await pause(50)
  expect(answered).toBe(false)
  await control.send({ reset: true })
  // The reset lets the waiting request go on, but to a 503, not to its usual answer. Only the next
  // request is answered normally.
  expect((await waiting).ok).toBe(false)
  expect((await request('realm/detect/')).ok).toBe(true)
})

test('the version file can force an upgrade and announce agreements', async () => {
  const { request, control, pass } = startServices()
  const read = async () => (await request('version.json?timestamp=1')).json()
  const { latestEulaTimestamp, updateDB } = await read()
  expect(updateDB.iOS.latest).toBe('0.2.1')
  await control.send({ versionFile: 'new agreements' })
  const announced = await read()
  expect(announced.latestEulaTimestamp).toBeGreaterThan(latestEulaTimestamp)
  pass(60)
  // The announced time has to stay as it was set, not move along with each reading.
  expect(await read()).toEqual(announced)
  await control.send({ versionFile: 'forced upgrade' })
  expect((await read()).updateDB.Android).toMatchObject({ oldestsupported: '1.0' })
})

// A local origin is enough by itself; another one needs the browser's word that page and services
// share an origin. Browsers send the origin "null" for pages without one, such as sandboxed
// frames.
test.each([
  [204, { origin: 'http://localhost' }],
  [204, { origin: 'https://tunnel.test', 'sec-fetch-site': 'same-origin' }],
  [403, { origin: 'https://other.test', 'sec-fetch-site': 'cross-site' }],
  [403, { origin: 'https://other.test' }],
  [403, { origin: 'null' }],
])('of all pages only the services’ own can send commands: %i for %j', async (status, headers) => {
  const { request, control } = startServices()
  const { newsItems } = await control.look()
  const answer = await request('control', { method: 'POST', headers, body: JSON.stringify({ newsItems: 1 }) })
  expect(answer.status).toBe(status)
  // The status alone would not show that a refused command changed nothing, so the count is
  // compared with the one read before.
  expect((await control.look()).newsItems).toBe(status === 204 ? 1 : newsItems)
})

test('two sets of services do not meet, and a wrong command is told', async () => {
  const [one, other] = [startServices(), startServices()]
  await one.request('analytics', { method: 'POST', body: JSON.stringify({ type: 'event' }) })
  expect((await one.control.look()).analytics).toEqual([{ type: 'event' }])
  expect((await other.control.look()).analytics).toEqual([])
  // The misspelt name is meant: the cast gets it past the type check, and the error has to repeat
  // it.
  await expect(one.control.send({ fualt: { call: '*' } } as object)).rejects.toThrow('Unknown command: fualt')
  await expect(one.control.send({ versionFile: 'old' as 'current' })).rejects.toThrow('versionFile')
})
