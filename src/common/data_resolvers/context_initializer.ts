/*
 * Settles the value of one context item and, with `updateData`, writes the same value and its
 * position in a list to the tile. A value already in the context stays unless `always` is set.
 * Without a `contextItem` only the callback runs.
 */
import { isRecord, looselyEqual } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'

/** Gives a context item its first value before the screen is built, and can mirror the choice into the tile. */
export class ContextInitializer_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const contextItem = this.getValue('contextItem')
    if (contextItem) this.initialize(String(contextItem))
    callback()
  }

  private initialize(contextItem: string): void {
    let value = this.getContextValue(contextItem)
    if (this.getDefValue('always') || value === undefined) {
      const selected = this.getValue('selectedItemId')
      // Only undefined falls back to `value`; a selected null or 0 is taken as the choice.
      value = selected === undefined ? this.getDefValue('value') : selected
      this.setContextValue(contextItem, value)
    }
    if (this.getDefValue('updateData')) this.updateData(contextItem, value)
  }

  private updateData(contextItem: string, value: unknown): void {
    this.setValue('selectedItemId', value)
    const listName = this.getDefValue('updateContext')
    const positionName = this.getDefValue('updateDataName')
    const list = listName ? this.getValue(String(listName)) : undefined
    if (!positionName || !list) return
    const entries = Object.values(list)
    const position = entries.findIndex((entry) => isRecord(entry) && looselyEqual(entry[contextItem], value))
    // Without a match the position is one past the end: 3 for a list of three entries.
    this.setValue(String(positionName), position < 0 ? entries.length : position)
  }
}
