import { serve, serveBuiltApp } from './serve.mjs'
import { installPackages } from './setup.mjs'

installPackages()
// Tests build into a folder of their own.
await serve((options) => serveBuiltApp(process.env['TEST_BUILD'] || 'dist', options))
