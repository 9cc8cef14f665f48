import { afterEach, expect, test, vi } from 'vitest'
import { type HttpFailure, type HttpRequest, request } from './http.ts'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const answerWith = (answer: Response | Error) =>
  vi
    .spyOn(window, 'fetch')
    .mockImplementation(() => (answer instanceof Error ? Promise.reject(answer) : Promise.resolve(answer)))

const send = (options: HttpRequest) =>
  new Promise<{ failure: HttpFailure | null; answer: unknown }>((resolve) =>
    request(options, (failure, answer) => resolve({ failure, answer })),
  )

test.each<[name: string, options: HttpRequest, address: string, body: string, contentType: string | null]>([
  ['fields of a GET', { url: '/a', fields: { id: '1,2', name: 'ä &' } }, '/a?id=1%2C2&name=%C3%A4+%26', '', null],
  ['fields behind others', { url: '/a?b=1', fields: { c: '2' } }, '/a?b=1&c=2', '', null],
  [
    'a form',
    { method: 'POST', url: '/a', fields: { id: '1', name: 'x y' } },
    '/a',
    'id=1&name=x+y',
    'application/x-www-form-urlencoded;charset=UTF-8',
  ],
  ['JSON', { method: 'POST', url: '/a', json: [1] }, '/a', '[1]', 'application/json'],
  [
    'JSON with a header of its own',
    { method: 'POST', url: '/a', json: [1], headers: { 'Content-Type': 'application/x-json' } },
    '/a',
    '[1]',
    'application/x-json',
  ],
])('sends %s', async (_, options, address, body, contentType) => {
  const fetch = answerWith(new Response(''))
  await send(options)
  const sent = new Request(...fetch.mock.calls[0]!)
  expect(sent.url).toBe(location.origin + address)
  expect(await sent.text()).toBe(body)
  expect(sent.headers.get('content-type')).toBe(contentType)
})

const json = { 'content-type': 'application/json; charset=utf-8' }

test.each<[name: string, answer: Response | Error, expected: Awaited<ReturnType<typeof send>>]>([
  ['JSON', new Response('{"a":1}', { headers: json }), { failure: null, answer: { a: 1 } }],
  ['text', new Response('{"a":1}'), { failure: null, answer: '{"a":1}' }],
  ['nothing', new Response(null, { status: 204, headers: json }), { failure: null, answer: '' }],
  [
    'a refusal',
    new Response('{"a":1}', { status: 409, statusText: 'not_enough_funds', headers: json }),
    {
      failure: {
        status: 409,
        statusText: 'not_enough_funds',
        error: 'The server refused the request',
        body: '{"a":1}',
      },
      answer: undefined,
    },
  ],
  [
    'broken JSON',
    new Response('{"a":', { statusText: 'OK', headers: json }),
    {
      failure: { status: 200, statusText: 'OK', error: expect.stringMatching('JSON'), body: '{"a":' },
      answer: undefined,
    },
  ],
  [
    'no connection',
    new TypeError('Failed to fetch'),
    { failure: { status: 0, statusText: '', error: 'Failed to fetch', body: '' }, answer: undefined },
  ],
])('answers with %s', async (_, answer, expected) => {
  answerWith(answer)
  expect(await send({ url: '/a' })).toEqual(expected)
})

test.each([
  ['9 s', {}, 9000],
  ['the rest of its time when it is sent again', { deadline: 13_000 }, 3000],
])('a request whose answer never ends fails after %s', async (_, options, limit) => {
  vi.useFakeTimers({ now: 10_000 })
  vi.spyOn(window, 'fetch').mockImplementation(async (_, init) => {
    const { signal } = init!
    const start = (body: ReadableStreamDefaultController) => {
      signal!.onabort = () => body.error(signal!.reason)
    }
    return new Response(new ReadableStream({ start }))
  })
  const callback = vi.fn()
  request({ url: '/a', ...options }, callback)
  await vi.advanceTimersByTimeAsync(limit - 1)
  expect(callback).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  const failure = { status: 200, statusText: '', error: 'No answer in time', body: '', timedOut: true }
  expect(callback).toHaveBeenCalledExactlyOnceWith(failure, undefined)
})
