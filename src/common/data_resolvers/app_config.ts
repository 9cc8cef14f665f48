/*
 * Reads one named setting and writes it to `saveTo`. The value comes from the realm's or the
 * provider's record first and from `AppConfig` second, and may then be narrowed to one language.
 * The callback runs whether or not a value was found.
 */
import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getRealmConfig, getRealmName } from '../../core/realms.ts'

/** Gives a setting: of the login provider or the realm where they have it, else of the configuration. */
export class Config_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const name = String(this.getValue('value'))
    // `??` passes over only null and undefined, so a `false`, 0 or empty text of the provider or
    // realm still wins over the general setting.
    const value = this.source()[name] ?? AppConfig[name]
    if (value === undefined || value === null) console.log(`Config_Resolver: No such value in config ${name}`)
    else this.setValue('saveTo', this.getValue('language') && isRecord(value) ? this.forLanguage(value) : value)
    callback()
  }

  private source(): DataRecord {
    if (this.getValue('useRealm')) return getRealmConfig(getRealmName())
    // Before a provider is known, the default one's details apply.
    const provider = app.controller.authHandler.getProvider() || AppConfig['defaultProviderId']
    return readRecord(getObjectValue(AppConfig['providerDetails'], String(provider)))
  }

  private forLanguage(value: DataRecord): unknown {
    const { language } = app.controller
    const defaultLanguage = String(this.getValue('defaultLanguage') ?? 'en')
    // The first entry that isn't blank wins: with the language `de` and no `defaultLanguage`, the
    // order is `de`, `en`, `default`.
    const entry = [language, defaultLanguage, 'default'].map((code) => getObjectValue(value, code)).find(Boolean)
    if (entry) return entry
    const languages = `${language}, ${defaultLanguage}`
    console.log(
      `Config_Resolver: Could not get language specific value from config for languages: ${languages}   ${JSON.stringify(value)}`,
    )
    return value
  }
}
