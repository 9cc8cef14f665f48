/*
 * Writes a text with the app's version to the address that `addressInSaveTo` gives.
 */
import { DataResolver } from '../../core/elementBase.ts'
import { appVersion, buildCode, deviceRecord } from '../../platform/device.ts'
import { addressInSaveTo } from './output.ts'

/** The app's version; on Android with the number of the build. */
export class AppVersion_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue(addressInSaveTo(this), describeVersion())
    callback()
  }
}

function describeVersion(): string {
  const version = appVersion()
  if (version === undefined) return 'ver. not found. Does not work in ripple emulator'
  // The code is asked for on every platform but iOS. Version 2.1 with build 340 shows as "2.1
  // (340)", and without a build code as "2.1".
  const build = deviceRecord().platform === 'iOS' ? undefined : buildCode()
  return build === undefined ? version : `${version} (${build})`
}
