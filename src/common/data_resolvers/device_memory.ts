/*
 * Asks the platform for the memory and calls back only after the answer is written to `saveTo`.
 */
import { DataResolver } from '../../core/elementBase.ts'
import { deviceMemory } from '../../platform/device.ts'

/** The device's memory, as a record. */
export class DeviceMemory_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    deviceMemory((memory) => {
      this.setValue('saveTo', memory)
      callback()
    })
  }
}
