import { DataResolver } from '../../core/elementBase.ts'
import { appVersion, buildCode, deviceRecord } from '../../platform/device.ts'

/** The app's version; on Android with the number of the build. */
export class AppVersion_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const version = appVersion()
    const build = deviceRecord().platform === 'iOS' ? undefined : buildCode()
    this.setValue(String(this.getValue('saveTo') ?? 'text'), this.describe(version, build))
    callback()
  }

  private describe(version: string | undefined, build: string | undefined): string {
    if (version === undefined) return 'ver. not found. Does not work in ripple emulator'
    return build === undefined ? version : `${version} (${build})`
  }
}
