import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { tap } from './test/support/commands.ts'
import { CLOSED_BY_FAILURE } from './test/support/failure.ts'
import { findChromium } from './tools/chromium.mjs'

// Limits end what hangs. A busy machine may take ten times as long as an idle one, and is no fault.
const limits = {
  testTimeout: 180_000,
  hookTimeout: 180_000,
  expect: { poll: { timeout: 60_000 } },
  setupFiles: 'test/support/patience.ts',
}

export default defineConfig({
  test: {
    watch: false,
    // Each project's own would not count.
    browser: { connectTimeout: 180_000 },
    onUnhandledError: ({ message }) => !message?.includes(CLOSED_BY_FAILURE),
    projects: [
      {
        extends: './vite.config.ts',
        // No module changes during a run: the browser need not ask for it again for each test file.
        server: { headers: { 'Cache-Control': 'max-age=3600' } },
        test: {
          ...limits,
          name: 'app',
          include: ['src/**/*.test.ts', 'test/support/*.test.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 360, height: 640 },
            provider: playwright({
              launchOptions: { executablePath: findChromium() },
              contextOptions: { hasTouch: true },
            }),
            instances: [{ browser: 'chromium' }],
            commands: { tap },
          },
        },
      },
      {
        test: {
          ...limits,
          name: 'services and tools',
          include: ['services/**/*.test.ts', 'tools/**/*.test.ts'],
        },
      },
      {
        test: {
          ...limits,
          name: 'built app',
          include: ['test/*.e2e.ts'],
          globalSetup: 'test/support/build_app.ts',
          // Each drives a browser and serves it, and they need the machine for themselves.
          maxWorkers: '50%',
          // Of so many taps one may stumble. `npm test` names each test that has needed its second try.
          retry: 1,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
})
