/*
 * Runs the resolver against a faked fetch, once with a JSON body and once with an empty one under
 * the status 503. It compares the address asked and all that was written: after the failure the
 * data stays empty.
 */
import { expect, test, vi } from 'vitest'
import { createNavalApp } from '../../../test/support/naval_app.ts'
import { AppConfig } from '../../config.ts'
import { BTClientToken_Resolver } from './bt_client_token.ts'

test.each([
  ['{"client_token":"abc"}', 200, { bt_client_token: 'abc' }],
  ['', 503, {}],
])('%s with the status %i', async (body, status, expected) => {
  const { controller } = createNavalApp()
  AppConfig['clientTokenHost'] = 'https://tokens.example'
  const ask = vi.spyOn(window, 'fetch').mockResolvedValue(new Response(body, { status }))
  const data = {}
  const resolver = new BTClientToken_Resolver()
  resolver.configure({}, { data } as never, controller, {} as never)
  // A callback left out after a failure would show here, as a test that times out.
  await new Promise<void>((done) => resolver.Resolve(done))
  expect(ask.mock.calls[0]?.[0]).toBe('https://tokens.example/api/client_token')
  expect(data).toEqual(expected)
})
