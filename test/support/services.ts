import { vi } from 'vitest'
import { servicesControl } from '../../services/control_client.ts'
import { createServices } from '../../services/index.ts'
import type { DataRecord } from '../../src/core/data.ts'

interface SentRequest {
  method: string
  /** Behind "/services/". */
  path: string
  /** Of the query or the form. */
  fields: Record<string, string>
}

/** What the services know of a call such as "us/zeph/encyclopedia/ships". */
export async function askServices(call: string, fields: Record<string, unknown> = {}): Promise<DataRecord> {
  const query = Object.entries(fields).map(([name, value]) => `&${name}=${value}`)
  const address = `/services/${call}/?application_id=${'0'.repeat(32)}${query.join('')}`
  return (await (await createServices().request(address)).json()).data
}

/**
 * The local services in the place of the network, until the test restores its mocks. The test reads what was sent, and
 * can cut the network.
 */
export function connectServices() {
  const services = createServices()
  const requests: SentRequest[] = []
  const network = { isCut: false, requests, control: servicesControl('', services.request) }
  vi.spyOn(window, 'fetch').mockImplementation(async (input, init) => {
    const request = new Request(input, init)
    const { pathname, searchParams } = new URL(request.url)
    const form = request.method === 'GET' ? searchParams : new URLSearchParams(await request.clone().text())
    requests.push({
      method: request.method,
      path: pathname.slice('/services/'.length),
      fields: Object.fromEntries(form),
    })
    if (network.isCut) throw new TypeError('Failed to fetch')
    const { signal } = request
    const abortion = new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
    return Promise.race([services.fetch(request), abortion])
  })
  return network
}
