/*
 * Saves the realm's name as the output, or lets expressions in `fields` read it as `realmName`,
 * then calls back.
 */
import { DataResolver } from '../../core/elementBase.ts'
import { getRealmName } from '../../core/realms.ts'
import { saveResult } from './output.ts'

/** The name of the current realm. */
export class Region_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const realmName = getRealmName()
    saveResult(this, realmName, { realmName })
    callback()
  }
}
