import { AppConfig } from '../../src/config.ts'

const before = { ...AppConfig }

/** Takes back all that a test, or the app in it, has written to the configuration. */
export function restoreConfig(): void {
  for (const key of Object.keys(AppConfig)) delete AppConfig[key]
  Object.assign(AppConfig, before)
}
