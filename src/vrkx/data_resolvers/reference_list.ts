import { mapFields } from '../../common/data_helper.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'

/** Gives the screen one of the applet's reference tables as a list. The setting `fieldMap` renames its fields. */
export abstract class ReferenceList extends DataResolver {
  protected abstract readonly defaultAddress: string
  protected abstract entries(): DataRecord[]

  override Resolve(callback: () => void): void {
    const fieldMap = (this.getValue('fieldMap') ?? {}) as Record<string, string>
    this.setValue(
      String(this.getValue('saveTo') ?? this.defaultAddress),
      this.entries().map((entry) => mapFields(entry, fieldMap)),
    )
    callback()
  }
}
