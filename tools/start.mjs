import { printAddresses, serve } from './serve.mjs'
import { installPackages } from './setup.mjs'

installPackages()
const { build, preview } = await import('vite')
/** Where the build goes; tests name a folder of their own. */
const outDir = process.argv[2] ?? 'dist'
const server = await serve((options) => preview({ build: { outDir }, preview: options }))
await build({ build: { outDir }, logLevel: 'warn' })
printAddresses(server.resolvedUrls)
