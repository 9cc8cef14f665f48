import { DataResolver } from '../../core/elementBase.ts'
import { getRealmName } from '../../core/realms.ts'

/** The name of the current realm. */
export class Region_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue('saveTo', getRealmName())
    callback()
  }
}
