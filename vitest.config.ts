import { playwright } from '@vitest/browser-playwright'
import { defineConfig, mergeConfig } from 'vitest/config'
import viteConfig from './vite.config.ts'

export default mergeConfig(
  viteConfig,
  defineConfig({
    test: {
      include: ['src/**/*.test.ts'],
      browser: {
        enabled: true,
        headless: true,
        screenshotFailures: false,
        viewport: { width: 360, height: 640 },
        provider: playwright({
          launchOptions: { executablePath: process.env.CHROMIUM },
          contextOptions: { hasTouch: true },
        }),
        instances: [{ browser: 'chromium' }],
      },
    },
  }),
)
