/*
 * Sends requests through a replaced `fetch` and checks both what reaches it and what the callback
 * gets. Quick answers come from `answerWith`, while `answerSlowly` hands out pieces by a fake
 * clock, on which `patience` measures when a request is given up. The last tests cover the
 * browser's cache and the removal of tokens from failures.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { type HttpFailure, type HttpRequest, request } from './http.ts'

// Clock and `fetch` are shared by the whole page, so each test has to give them back.
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/**
 * Each call gets the same `Response`, whose body can be read only once: one spy serves one
 * request.
 */
const answerWith = (answer: Response | Error) =>
  vi
    .spyOn(window, 'fetch')
    .mockImplementation(() => (answer instanceof Error ? Promise.reject(answer) : Promise.resolve(answer)))

/**
 * A failure resolves the promise too, so tests compare it like any other value.
 */
const send = (options: HttpRequest) =>
  new Promise<{ failure: HttpFailure | null; answer: unknown }>((resolve) =>
    request(options, (failure, answer) => resolve({ failure, answer })),
  )

test.each<[name: string, options: HttpRequest, address: string, body: string, contentType: string | null]>([
  ['fields of a GET', { url: '/a', fields: { id: '1,2', name: 'ä &' } }, '/a?id=1%2C2&name=%C3%A4%20%26', '', null],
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
  // A real `Request` made from the same arguments shows what the browser would send: the full
  // address, the encoded body and the content type that it derives from a form.
  const sent = new Request(...fetch.mock.calls[0]!)
  expect(sent.url).toBe(location.origin + address)
  expect(await sent.text()).toBe(body)
  expect(sent.headers.get('content-type')).toBe(contentType)
})

const json = { 'content-type': 'application/json; charset=utf-8' }

// The declared type decides, not the look of the text: the same characters come back parsed or as
// they are. An empty answer declared as JSON stays an empty string, because parsing it would
// throw.
test.each<[name: string, answer: Response | Error, expected: Awaited<ReturnType<typeof send>>]>([
  ['JSON', new Response('{"a":1}', { headers: json }), { failure: null, answer: { a: 1 } }],
  ['text', new Response('{"a":1}'), { failure: null, answer: '{"a":1}' }],
  [
    'text in the encoding that it is declared in',
    new Response(new Uint8Array([0xcc, 0xe8, 0xf0]), { headers: { 'content-type': 'text/xml; charset=windows-1251' } }),
    { failure: null, answer: 'Мир' },
  ],
  [
    'text in an encoding that nobody knows',
    new Response('Мир', { headers: { 'content-type': 'text/xml; charset=none' } }),
    { failure: null, answer: 'Мир' },
  ],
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

/** Answers with pieces that come so many ms after the request, and never end. */
function answerSlowly(...times: number[]) {
  // Replaces one call only, so that two requests in a test can get different answers, in the order
  // in which these were set up.
  vi.spyOn(window, 'fetch').mockImplementationOnce((_, init) => {
    const { signal } = init!
    return new Promise((accept, reject) => {
      // A real `fetch` rejects when its signal aborts. Without this a silent request would never
      // come to its end.
      signal!.addEventListener('abort', () => reject(signal!.reason))
      const start = (body: ReadableStreamDefaultController) => {
        signal!.addEventListener('abort', () => body.error(signal!.reason))
        // Once the stream has been failed by the abort, adding a piece to it would throw.
        const send = () => signal!.aborted || body.enqueue(new Uint8Array(1))
        // The stream starts when the answer does, at the first time, so the delays of the pieces
        // count from there.
        for (const time of times) setTimeout(send, time - times[0]!)
      }
      if (times.length) setTimeout(() => accept(new Response(new ReadableStream({ start }))), times[0])
    })
  })
}

/** When the request is given up, ms after it was sent. */
async function patience(options: Partial<HttpRequest> = {}): Promise<number> {
  const given = send({ url: '/a', ...options }).then(({ failure }) => {
    expect(failure).toMatchObject({ error: 'No answer in time', timedOut: true })
    return performance.now()
  })
  // The phone has found out the time.
  vi.setSystemTime(Date.now() + 3_600_000)
  // Longer than the longest limit of 90 s. The async form also lets promises settle between
  // timers, which reading the pieces depends on.
  await vi.advanceTimersByTimeAsync(100_000)
  return given
}

const every = (period: number, count: number) => Array.from({ length: count }, (_, index) => (index + 1) * period)

// The fake clock begins at 0, so a first try at -12,000 leaves 3000 of the 15,000 ms that silence
// is given. Pieces put the end off, but not for ever: those that come every 8 s would go on until
// 160,000, and the request is given up at 90,000.
test.each<[name: string, pieces: number[], options: Partial<HttpRequest>, limit: number]>([
  ['that is silent', [], {}, 15_000],
  ['sent again 12 s after its first try', [], { since: -12_000 }, 3000],
  ['whose answer breaks off', [14_000, 20_000], {}, 29_000],
  ['whose answer never ends', every(8000, 20), {}, 90_000],
  ['with a limit of its own', every(8000, 20), { timeLimit: 20_000 }, 20_000],
])('a request %s is given up in time', async (_, pieces, options, limit) => {
  vi.useFakeTimers()
  answerSlowly(...pieces)
  expect(await patience(options)).toBe(limit)
})

test('a request that waits for its turn behind other answers is not silent', async () => {
  vi.useFakeTimers()
  // The other request gets a piece each second up to 30 s. Alone, the silent one would be given up
  // after 15 s.
  answerSlowly(...every(1000, 30))
  send({ url: '/long' })
  answerSlowly()
  expect(await patience()).toBe(33_000)
})

// The token in a field counts because it ends up in the address, as `?access_token=secret`.
test.each<[name: string, options: Partial<HttpRequest>, cache: RequestCache]>([
  ['a question that anybody may ask', { fields: { id: '1' } }, 'no-cache'],
  ['the access token', { fields: { access_token: 'secret' } }, 'no-store'],
  ['a token in a header', { headers: { Authorization: 'Bearer secret' } }, 'no-store'],
  ['a form', { method: 'POST' }, 'no-store'],
])('the browser gives no old answer, and keeps none to a secret: %s', async (_, options, cache) => {
  const fetch = answerWith(new Response(''))
  await send({ url: '/a', ...options })
  expect(fetch.mock.calls[0]![1]).toMatchObject({ cache })
})

test.each<[name: string, options: Partial<HttpRequest>]>([
  ['field', { fields: { access_token: 'Net+/77/Night.Ferry' } }],
  ['header', { headers: { Authorization: 'Bearer Net+/77/Night.Ferry' } }],
  ['header with more', { headers: { authorization: 'XBL3.0 x=52;Net+/77/Night.Ferry' } }],
])('a failure tells nobody the token of a %s, however the server writes it', async (_, options) => {
  // Each form stands in JSON, between tags and in quotes. The expected body is written with empty
  // forms, so it also shows that the characters around a token stay.
  const write = (...forms: string[]) => forms.map((form) => `{"value":"${form}"} <t>${form}</t> '${form}'`).join()
  // The longest way to write a single sign here, `&#x2F;`, has six characters, just what the
  // pattern allows for each.
  const body = write(
    'Net+/77/Night.Ferry',
    'Net%2B%2F77%2FNight.Ferry',
    'Net+\\/77\\/Night.Ferry',
    'Net&#43;&#x2F;77&#x2F;Night.Ferry',
  )
  answerWith(new Response(body, { status: 400, statusText: 'Not Net+/77/Night.Ferry' }))
  const { failure } = await send({ url: '/a', ...options })
  expect(failure).toMatchObject({ statusText: 'Not ', body: write('', '', '', '') })
})
