import { defineConfig } from 'vite'
import { localHost } from './tools/local_host.ts'

export default defineConfig({
  base: './',
  // One page: what is missing is missing, not the start page again.
  appType: 'mpa',
  plugins: [localHost()],
  optimizeDeps: { entries: ['index.html'] },
  build: {
    target: 'es2022',
    // Plug-ins are found by the declared names of their classes.
    rolldownOptions: { output: { keepNames: true } },
  },
})
