import { fetchInTime } from './http.ts'

interface AnalyticsSetup {
  /** Where the hits go; without an address nothing is sent. */
  address: unknown
  trackingId: unknown
  /** Tells the devices apart: the service gets no cookie. */
  clientId: string
  /** Sent with every hit. */
  fields: Record<string, unknown>
}

type Hit =
  | { type: 'event'; category: string; action: string; label?: string | undefined }
  | { type: 'timing'; category: string; variable: string; value: number }

let setup: AnalyticsSetup | undefined

/** The hits go one after the other: a service that is silent takes one connection, not all that its host may have. */
let lastHit: Promise<unknown> = Promise.resolve()

export function start(analyticsSetup: AnalyticsSetup): void {
  setup = analyticsSetup
}

/** Sets a field for all later hits. */
export function setField(name: string, value: unknown): void {
  if (setup) setup.fields[name] = value
}

export const sendEvent = (category: string, action: string, label?: string): void =>
  send({ type: 'event', category, action, label })

/** @param value whole ms */
export const sendTiming = (category: string, variable: string, value: number): void =>
  send({ type: 'timing', category, variable, value })

function send(hit: Hit): void {
  if (typeof setup?.address !== 'string') return
  const { address, trackingId, clientId, fields } = setup
  const body = JSON.stringify({ ...hit, trackingId, clientId, fields })
  const post = () => fetchInTime(address, { method: 'POST', headers: { 'content-type': 'application/json' }, body })
  lastHit = lastHit.then(post).catch(() => {})
}
