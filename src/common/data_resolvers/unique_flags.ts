import { AppConfig } from '../../config.ts'
import { copyObject, getObjectValue } from '../../core/apptools.ts'
import { isRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'

/** A few ships sail under a flag of their own: puts it in the place of their nation's. */
export class Unique_Flags_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const result = this.decorate(this.getValue('ship_id'))
    if (result !== undefined) this.setValue('saveTo', result)
    callback()
  }

  /** A list's own records get the flags, a map is copied first, and a single ship's flag comes alone. */
  private decorate(ships: unknown): unknown {
    const flagField = String(this.getValue('flagLocation') ?? 'flag')
    const flags = (AppConfig['requiresUniqueFlag'] ?? {}) as Record<string, string>
    const setFlag = (ship: unknown, id: unknown) => {
      const flag = flags[String(id)]
      if (flag && isRecord(ship)) ship[flagField] = flag
    }
    if (Array.isArray(ships)) {
      for (const ship of ships) setFlag(ship, getObjectValue(ship, 'ship_id'))
      return ships
    }
    if (isRecord(ships)) {
      const copy = copyObject(ships)
      for (const [id, ship] of Object.entries(copy)) setFlag(ship, id)
      return copy
    }
    const flag = flags[String(ships)]
    return flag && { [flagField]: flag }
  }
}
