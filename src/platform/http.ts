/** The longest wait for an answer, ms. A page gives up after 20 s, and some need two answers in a row. */
const TIME_LIMIT = 9000

/** When a request made now has to be answered, ms since 1970. */
export const nextDeadline = (): number => Date.now() + TIME_LIMIT

/** For reports, whose answers nobody reads. Left open, a few of them would take all the connections to a host. */
export const fetchInTime = (url: RequestInfo | URL, init?: RequestInit): Promise<Response> =>
  fetch(url, { ...init, signal: AbortSignal.timeout(TIME_LIMIT) })

/** An HTTP request. */
export interface HttpRequest {
  /** "GET" when not given. */
  method?: string
  /** May be relative to the page. */
  url: string
  /** Sent in the address of a GET, else as the body of a form. */
  fields?: Record<string, string>
  /** Sent as a JSON body in place of the fields. */
  json?: unknown
  headers?: Record<string, string>
  /** The browser's own way when not given. */
  cache?: RequestCache
  /** A request that is sent again keeps the deadline of its first try. */
  deadline?: number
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
  /** The deadline has passed. Whoever waits has waited long enough: don't send the request again. */
  timedOut?: boolean
}

/** Gets the failure, or the answer: read as JSON when the server declares it so, else the text. */
type HttpCallback = (failure: HttpFailure | null, answer?: unknown) => void

/** Sends a request and calls back once, always on a later turn. */
export function request(
  { method = 'GET', url, fields, json, headers, cache = 'default', deadline = nextDeadline() }: HttpRequest,
  callback: HttpCallback,
): void {
  const form = new URLSearchParams(fields)
  const init = { method, headers: new Headers(headers), cache, body: null as BodyInit | null }
  let address = url
  if (json !== undefined) {
    init.body = JSON.stringify(json)
    if (!init.headers.has('content-type')) init.headers.set('content-type', 'application/json')
  } else if (method !== 'GET') {
    init.body = form
  } else if (form.size) {
    address += `${url.includes('?') ? '&' : '?'}${form}`
  }
  send(address, init, deadline).then(({ failure, answer }) => callback(failure, answer))
}

async function send(
  url: string,
  init: RequestInit,
  deadline: number,
): Promise<{ failure: HttpFailure | null; answer?: unknown }> {
  const failure: HttpFailure = { status: 0, statusText: '', error: '', body: '' }
  const limit = new AbortController()
  const timer = setTimeout(() => {
    Object.assign(failure, { error: 'No answer in time', timedOut: true })
    limit.abort()
  }, deadline - Date.now())
  try {
    const response = await fetch(url, { ...init, signal: limit.signal })
    failure.status = response.status
    failure.statusText = response.statusText
    failure.body = await response.text()
    if (!response.ok) return { failure: { ...failure, error: 'The server refused the request' } }
    const isJson = /\bjson\b/.test(response.headers.get('content-type') ?? '')
    return { failure: null, answer: isJson && failure.body ? JSON.parse(failure.body) : failure.body }
  } catch (error) {
    failure.error ||= (error as Error).message
    return { failure }
  } finally {
    clearTimeout(timer)
  }
}
