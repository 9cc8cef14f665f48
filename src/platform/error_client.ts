import { BrowserClient, defaultStackParser, makeFetchTransport, Scope } from '@sentry/browser'
import type { ErrorReport, ErrorUser } from './error_reports.ts'
import { fetchInTime } from './http.ts'

export interface ErrorClient {
  captureMessage(message: string, report: ErrorReport, user: ErrorUser): void
  captureError(error: unknown, user: ErrorUser): void
}

/** The service's own client, without all that it would collect by itself: addresses of requests hold access tokens. */
export function createErrorClient(address: string, release: string): ErrorClient {
  // The service's addresses hold a key. Any other is a sink of our own, which gets the same lines at its very address.
  const isService = new URL(address).username !== ''
  const client = new BrowserClient({
    ...(isService ? { dsn: address } : { dsn: 'https://app@localhost/0', tunnel: address }),
    release,
    transport: (options) => makeFetchTransport(options, fetchInTime),
    stackParser: defaultStackParser,
    integrations: [],
    dataCollection: { userInfo: false },
  })
  client.init()
  const scopeOf = (user: ErrorUser) => new Scope().setUser(user)
  return {
    captureMessage(message, { tags, extra }, user) {
      const scope = scopeOf(user).setTags(tags as Record<string, string>)
      if (extra !== undefined) scope.setExtra('extra', extra)
      client.captureMessage(message, undefined, undefined, scope)
    },
    captureError(error, user) {
      client.captureException(error, undefined, scopeOf(user))
    },
  }
}
