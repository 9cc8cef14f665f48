/*
 * Checks the naval client against a simulated network, mostly by counting the requests that reach
 * it. Each test connects anew, calls methods through their groups, then compares the answers or
 * the network's list of requests. A call answered from the cache, or refused for its parameters,
 * adds nothing to that list.
 */
import { expect, test } from 'vitest'
import { createNavalApp } from '../../test/support/naval_app.ts'
import type { PAPIMethod } from '../common/PAPIBase.ts'
import { PAPI } from './PAPI.ts'

function connect() {
  const { network } = createNavalApp()
  return { network, papi: new PAPI('/services/us', 'f'.repeat(32), 'zeph', 'en') }
}

test('the app’s languages are those of the web API, or English; accounts have none', async () => {
  const { network, papi } = connect()
  // `pt_BR` goes out as `pt-br`; `ko` is not among the client's languages, so `en` is sent in its
  // place.
  for (const language of ['pt_BR', 'ko']) {
    papi.setLanguage(language)
    await papi.encyclopedia.info.promise()
  }
  await papi.account.info.promise(61000001)
  expect(network.requests.map(({ fields }) => fields['language'])).toEqual(['pt-br', 'en', undefined])
})

test('a battle type that an account was not asked for yet is asked for', async () => {
  const { network, papi } = connect()
  const types = async (extra?: string) => {
    const answer = await papi.account.info.promise(61000001, extra ? { extra } : {})
    return Object.keys((answer as Record<string, { statistics: object }>)[61000001]!.statistics)
  }
  // Neither call waits for the other, and the second must not settle for the first one's answer,
  // which has `pvp` alone.
  const asked = [types(), types('statistics.pve')]
  expect(await Promise.all(asked)).toEqual([['pvp'], ['pvp', 'pve']])
  expect(network.requests).toHaveLength(2)
})

test('each choice of modules has a profile of its own', async () => {
  const { network, papi } = connect()
  // The fourth choice repeats the second, so four calls send three requests.
  for (const options of [{}, { hull_id: 3400000090 }, { fighter_id: 3400000093 }, { hull_id: 3400000090 }]) {
    await papi.encyclopedia.shipprofile.promise(4287510224, options)
  }
  expect(network.requests).toHaveLength(3)
})

test('days come by battle type, and the same days only once', async () => {
  const { network, papi } = connect()
  const day = 24 * 60 * 60_000
  // Index 0 is one day ago in UTC; the ISO text is cut to its date and loses the hyphens, which
  // leaves eight digits.
  const dates = Array.from({ length: 10 }, (_, index) =>
    new Date(Date.now() - (index + 1) * day).toISOString().slice(0, 10).replaceAll('-', ''),
  )
  for (let round = 0; round < 2; round++) {
    const answer = await papi.account.statsbydate.promise(61000001, { dates })
    const { pvp } = (answer as Record<string, { pvp: Record<string, { date: string }> }>)[61000001]!
    // `every` also holds for an empty list, so there must be days at all before they are compared.
    expect(Object.keys(pvp)).not.toEqual([])
    expect(Object.entries(pvp).every(([date, record]) => dates.includes(date) && record.date === date)).toBe(true)
  }
  expect(network.requests).toHaveLength(1)
})

test.each<[name: string, call: (papi: PAPI) => [PAPIMethod, ...unknown[]]]>([
  ['a switch as a number', ({ ships }) => [ships.stats, 61000001, { in_garage: 1 }]],
  ['an unknown period', ({ ratings }) => [ratings.accounts, 61000001, '3']],
  ['a logout without a token', ({ auth }) => [auth.logout, 61000001]],
])('%s is refused before anything is sent', async (_, call) => {
  const { network, papi } = connect()
  const [method, ...parameters] = call(papi)
  // A call that succeeds gives `undefined` here and so fails the check for an `Error`.
  const error = await method.promise(...parameters).then(
    () => undefined,
    (reason) => reason,
  )
  expect(error).toBeInstanceOf(Error)
  expect(network.requests).toEqual([])
})
