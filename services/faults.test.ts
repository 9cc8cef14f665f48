import { expect, test } from 'vitest'
import { startServices } from './test_client.ts'

test('a fault meets as many calls of its method as it is told, and no others', async () => {
  const { get, control } = startServices()
  await control.send({ fault: { call: 'encyclopedia/info', error: 'SOURCE_NOT_AVAILABLE', times: 2 } })
  const answers = [await get('encyclopedia/info'), await get('clans/glossary'), await get('encyclopedia/info')]
  expect(answers).toEqual(['SOURCE_NOT_AVAILABLE', expect.any(Object), 'SOURCE_NOT_AVAILABLE'])
  expect(await get('encyclopedia/info')).toHaveProperty('vehicle_nations')
})

test('any call can fail in any way', async () => {
  const { request, control } = startServices()
  const version = async () => {
    const { status, ...answer } = await request('version.json')
    return { status, ...answer }
  }
  await control.send({ fault: { call: '*', status: 500, times: 1 } })
  expect(await version()).toMatchObject({ status: 500 })
  await control.send({ fault: { call: 'version', body: '<html>', times: 1 } })
  expect(await (await request('version.json')).text()).toBe('<html>')

  await control.send({ fault: { call: 'version', delay: 60 } })
  const start = performance.now()
  await version()
  expect(performance.now() - start).toBeGreaterThan(55)
})

test('a call without an answer waits until the reset', async () => {
  const { request, control } = startServices()
  await control.send({ fault: { call: 'realm', noAnswer: true } })
  let answered = false
  const waiting = request('realm/detect/').finally(() => {
    answered = true
  })
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(answered).toBe(false)
  await control.send({ reset: true })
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
  expect(await read()).toEqual(announced)
  await control.send({ versionFile: 'forced upgrade' })
  expect((await read()).updateDB.Android).toMatchObject({ oldestsupported: '1.0' })
})

test('two sets of services do not meet, and a wrong command is told', async () => {
  const [one, other] = [startServices(), startServices()]
  await one.request('analytics', { method: 'POST', body: JSON.stringify({ type: 'event' }) })
  expect((await one.control.look()).analytics).toEqual([{ type: 'event' }])
  expect((await other.control.look()).analytics).toEqual([])
  await expect(one.control.send({ fualt: { call: '*' } } as object)).rejects.toThrow('Unknown command: fualt')
  await expect(one.control.send({ versionFile: 'old' as 'current' })).rejects.toThrow('versionFile')
})
