import { defineConfig } from 'vite'
import { compositeLayouts } from './tools/compositelayouts.ts'
import { countryNames } from './tools/country_names.ts'
import { earlyLinks } from './tools/early_links.ts'
import { localHost } from './tools/local_host.ts'
import { pictures } from './tools/pictures/plugin.ts'

/** The log names classes, but no functions. */
const keepNames = { class: true, function: false }

export default defineConfig({
  base: './',
  // One page: what is missing is missing, not the start page again.
  appType: 'mpa',
  plugins: [localHost(), compositeLayouts(), countryNames(), pictures(), earlyLinks()],
  optimizeDeps: { entries: ['index.html'] },
  // The app package of a phone, which has an address of its own, may use the local services.
  preview: { cors: true },
  build: {
    // The oldest web views that the app runs in.
    target: ['chrome110', 'ios16'],
    // Most web views preload modules by themselves; the others load them when they are due.
    modulePreload: { polyfill: false },
    rolldownOptions: {
      output: {
        minify: { mangle: { keepNames }, compress: { keepNames } },
        // Some packages may only be passed on with the notices in their code.
        comments: { legal: true },
      },
      // Drawing all pictures for the first time takes seconds, and needs no warning.
      checks: { bundlerTimings: false },
    },
  },
})
