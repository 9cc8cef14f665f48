/*
 * Turns the tiers into entries for ReferenceList, as copies whose `img` is blank whatever the tier
 * held.
 */
import { queryTiers } from '../vrkx_data_resolver_helpers.ts'
import { ReferenceList } from './reference_list.ts'

/** All tiers. */
export class AllTiers_Resolver extends ReferenceList {
  protected readonly defaultAddress = 'allTiers'

  protected entries() {
    return queryTiers().map((tier) => ({ ...tier, img: '' }))
  }
}
