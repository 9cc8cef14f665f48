import { defineConfig } from 'vite'

export default defineConfig({
  base: './',
  build: {
    target: 'es2022',
    // Plug-ins are found by the declared names of their classes.
    rolldownOptions: { output: { keepNames: true } },
  },
})
