import { preview } from 'vite'
import { afterAll, inject } from 'vitest'
import { servicesControl } from '../../services/control_client.ts'

// Each test file has a server of its own, and with it services that no other file disturbs.
const server = await preview({ build: { outDir: inject('builtApp') }, preview: { port: 0 } })
afterAll(() => server.close())

/** Where the built app is, with a final "/". */
export const appAddress = server.resolvedUrls!.local[0]!

export const services = servicesControl(new URL(appAddress).origin)
