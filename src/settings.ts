import { AppConfig } from './config.ts'
import { isRecord } from './core/data.ts'

/** Addresses that start with "./" are relative to the page. They become whole, since other windows open them too. */
const readValue = (key: string, value: unknown): unknown =>
  key !== 'appFile' && typeof value === 'string' && value.startsWith('./')
    ? new URL(value, document.baseURI).href
    : value

/**
 * Reads the installation's addresses and ids from `settings.json` into the configuration: those for every applet, then
 * those of the configured one. They are there first, so they win over the applet's own values.
 */
export async function readSettings(): Promise<void> {
  const response = await fetch('settings.json')
  const settings: unknown = JSON.parse(await response.text(), readValue)
  if (!isRecord(settings)) return
  if (isRecord(settings['common'])) Object.assign(AppConfig, settings['common'])
  const applet = settings[AppConfig.appFile.split('/').at(-2) ?? '']
  if (isRecord(applet)) Object.assign(AppConfig, applet)
}
