/*
 * Supplies ReferenceList with the known vehicle classes, through a field map of id and name
 * without a picture.
 */
import { queryKnownTankTypes } from '../vrkx_data_resolver_helpers.ts'
import { ReferenceList } from './reference_list.ts'

/** All vehicle classes. */
export class AllTypes_Resolver extends ReferenceList {
  protected readonly defaultAddress = 'allTypes'

  protected entries() {
    return queryKnownTankTypes({ id: 'id', name_i18n: 'name' })
  }
}
