import type { ErrorClient } from './error_client.ts'

interface ErrorReportsSetup {
  /** The service's address; without one nothing is sent. */
  address: unknown
  /** The app's version. */
  release: string
  /** Names the user until `setUser` does. */
  deviceId: string
  /** Also report the errors that nobody has caught. */
  catchAll: boolean
}

export interface ErrorReport {
  tags: Record<string, unknown>
  extra?: unknown
}

export type ErrorUser = Record<string, unknown>

let setup: ErrorReportsSetup | undefined
let user: ErrorUser = {}
let client: Promise<ErrorClient> | undefined

export function start(errorReportsSetup: ErrorReportsSetup): void {
  setup = errorReportsSetup
  client = undefined
  user = { id: setup.deviceId }
  for (const event of ['error', 'unhandledrejection'] as const) {
    if (setup.catchAll) window.addEventListener(event, captureUncaught)
    else window.removeEventListener(event, captureUncaught)
  }
}

/** Replaces what all later reports say of the user. */
export function setUser(newUser: ErrorUser): void {
  user = newUser
}

export function captureMessage(message: string, report: ErrorReport): void {
  const reporter = user
  withClient((errorClient) => errorClient.captureMessage(message, report, reporter))
}

function captureUncaught(event: ErrorEvent | PromiseRejectionEvent): void {
  const reporter = user
  const error = event instanceof ErrorEvent ? (event.error ?? event.message) : event.reason
  withClient((errorClient) => errorClient.captureError(error, reporter))
}

/** The service's client is loaded for the first report: most days there is none. */
function withClient(use: (client: ErrorClient) => void): void {
  if (typeof setup?.address !== 'string') return
  const { address, release } = setup
  client ??= import('./error_client.ts').then(({ createErrorClient }) => createErrorClient(address, release))
  // A report about a failed report would have no end.
  client.then(use).catch(() => {})
}
