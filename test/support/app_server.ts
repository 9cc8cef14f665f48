import { preview } from 'vite'
import { afterAll, inject } from 'vitest'
import { servicesControl } from '../../services/control_client.ts'

// The services run beside the tests, by the same clock.
const { now } = Date
let passed = 0
Date.now = () => now() + passed

/** Lets the services' time pass at once, s: nothing ends on a busy machine before the test has seen it. */
export function pass(seconds: number): void {
  passed += 1000 * seconds
}

// Each test file has a server of its own, and with it services that no other file disturbs.
const server = await preview({ build: { outDir: inject('builtApp') }, preview: { port: 0 } })
afterAll(() => server.close())

/** Where the built app is, with a final "/". */
export const appAddress = server.resolvedUrls!.local[0]!

export const services = servicesControl(new URL(appAddress).origin)
