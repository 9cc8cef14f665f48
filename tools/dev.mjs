import { printAddresses, serve } from './serve.mjs'
import { installPackages } from './setup.mjs'

installPackages()
const { createServer } = await import('vite')
const server = await serve(async (options) => (await createServer({ server: options })).listen())
printAddresses(server.resolvedUrls)
