/*
 * Starts the development server, importing Vite only once the packages are installed.
 */
import { serve } from './serve.mjs'
import { installPackages } from './setup.mjs'

installPackages()
const { createServer } = await import('vite')
await serve(async (options) => (await createServer({ server: options })).listen())
