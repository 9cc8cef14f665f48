import { Patience, type PatienceOptions } from './patience.ts'

/** How long a report may take, ms. */
const REPORT_TIME_LIMIT = 9000

/** For reports, whose answers nobody reads. Left open, a few of them would take all the connections to a host. */
export const fetchInTime = (url: RequestInfo | URL, init?: RequestInit): Promise<Response> =>
  fetch(url, { ...init, signal: AbortSignal.timeout(REPORT_TIME_LIMIT) })

/** An HTTP request. */
export interface HttpRequest extends PatienceOptions {
  /** "GET" when not given. */
  method?: string
  /** May be relative to the page. */
  url: string
  /** Sent in the address of a GET, else as the body of a form. */
  fields?: Record<string, string>
  /** Sent as a JSON body in place of the fields. */
  json?: unknown
  headers?: Record<string, string>
  /**
   * When not given, the browser asks the server each time: left to itself, it would also give answers that have changed
   * since. It keeps nothing that was asked for with a token.
   */
  cache?: RequestCache
}

/** A request without an answer, or with one that means failure or can't be read. */
export interface HttpFailure {
  /** 0 when no answer came. */
  status: number
  /** The text behind the status in the answer; some servers send none. */
  statusText: string
  /** What went wrong, in the client's words. */
  error: string
  body: string
  /** No answer has come in time. Whoever waits has waited long enough: don't send the request again. */
  timedOut?: boolean
}

/** Gets the failure, or the answer: read as JSON when the server declares it so, else the text. */
type HttpCallback = (failure: HttpFailure | null, answer?: unknown) => void

/**
 * What a failing server says, without the tokens among the fields and headers that it was sent: it may repeat them, and
 * what is logged leaves the phone.
 */
export function withoutTokens(text: string, sent: Record<string, string>): string {
  let rest = text
  for (const [name, value] of Object.entries(sent)) {
    if (!/token$|^authorization$/i.test(name)) continue
    // In a header the token comes last. Encoding and escaping change only its signs, each into a few characters.
    const pattern = value.replace(/.*[ ;]/, '').replace(/\W/g, '.{0,6}?')
    rest = rest.replace(new RegExp(pattern, 'g'), '')
  }
  return rest
}

/** Sends a request and calls back once, always on a later turn. */
export function request(
  { method = 'GET', url, fields, json, headers, cache, ...patience }: HttpRequest,
  callback: HttpCallback,
): void {
  const form = new URLSearchParams(fields)
  const init = { method, headers: new Headers(headers), body: null as BodyInit | null }
  let address = url
  if (json !== undefined) {
    init.body = JSON.stringify(json)
    if (!init.headers.has('content-type')) init.headers.set('content-type', 'application/json')
  } else if (method !== 'GET') {
    init.body = form
  } else if (form.toString()) {
    // Some hosts read "+" as a blank only in a form.
    address += `${url.includes('?') ? '&' : '?'}${form.toString().replaceAll('+', '%20')}`
  }
  // The browser would write the address and the answer to its disk.
  const isSecret = method !== 'GET' || init.headers.has('authorization') || /[?&]\w*token=/.test(address)
  const ownCache = isSecret ? 'no-store' : 'no-cache'
  send(address, { ...init, cache: cache ?? ownCache }, patience).then(({ failure, answer }) => {
    for (const part of ['statusText', 'error', 'body'] as const) {
      if (failure) failure[part] = withoutTokens(failure[part], { ...fields, ...headers })
    }
    callback(failure, answer)
  })
}

async function send(
  url: string,
  init: RequestInit,
  options: PatienceOptions,
): Promise<{ failure: HttpFailure | null; answer?: unknown }> {
  const failure: HttpFailure = { status: 0, statusText: '', error: '', body: '' }
  const limit = new AbortController()
  const patience = new Patience(options, () => {
    Object.assign(failure, { error: 'No answer in time', timedOut: true })
    limit.abort()
  })
  try {
    const response = await fetch(url, { ...init, signal: limit.signal })
    failure.status = response.status
    failure.statusText = response.statusText
    failure.body = await readText(response, () => patience.renew())
    if (!response.ok) return { failure: { ...failure, error: 'The server refused the request' } }
    const isJson = /\bjson\b/.test(response.headers.get('content-type') ?? '')
    return { failure: null, answer: isJson && failure.body ? JSON.parse(failure.body) : failure.body }
  } catch (error) {
    failure.error ||= (error as Error).message
    return { failure }
  } finally {
    patience.end()
  }
}

async function readText({ body, headers }: Response, onProgress: () => void): Promise<string> {
  const reader = body?.getReader()
  const decoder = decoderFor(headers)
  let text = ''
  for (;;) {
    onProgress()
    const piece = await reader?.read()
    if (!piece?.value) return text + decoder.decode()
    text += decoder.decode(piece.value, { stream: true })
  }
}

/** Feeds may come in the encoding of their region. */
function decoderFor(headers: Headers): TextDecoder {
  const charset = /charset="?([^\s;"]+)/i.exec(headers.get('content-type') ?? '')?.[1]
  try {
    return new TextDecoder(charset)
  } catch {
    // There is none of that name.
    return new TextDecoder()
  }
}
