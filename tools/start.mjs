import { mkdirSync } from 'node:fs'
import { serve, serveBuiltApp } from './serve.mjs'
import { installPackages } from './setup.mjs'

installPackages()
// Tests build into a folder of their own. It has to be new, since a build empties its folder.
const { TEST_BUILD } = process.env
if (TEST_BUILD) mkdirSync(TEST_BUILD)
await serve((options) => serveBuiltApp(TEST_BUILD || 'dist', options))
