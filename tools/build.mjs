/*
 * Builds the app, importing Vite only once the packages are installed.
 */
import { installPackages } from './setup.mjs'

installPackages()
const { build } = await import('vite')
await build()
