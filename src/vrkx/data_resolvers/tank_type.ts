/*
 * Puts the vehicle classes under listdata, each with an id and a title, and hands the same array
 * to openStoredItem before the callback runs.
 */
import { openStoredItem } from '../../common/data_helper.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { queryKnownTankTypes } from '../vrkx_data_resolver_helpers.ts'

/** The vehicle classes as the groups of a list. */
export class TankTypeResolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const groups = queryKnownTankTypes({ id: 'id', name_i18n: 'title' })
    this.setValue('listdata', groups)
    openStoredItem(groups)
    callback()
  }
}
