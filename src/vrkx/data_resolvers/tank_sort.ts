/*
 * Builds the groups of the vehicle list from `tanksort` in the context and writes them to
 * `listdata`: vehicle types, tiers, or a single alphabetical group. All of it happens
 * synchronously, with the callback last.
 */
import { openStoredItem } from '../../common/data_helper.ts'
import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { queryKnownTankTypes, queryTiers } from '../vrkx_data_resolver_helpers.ts'

/** The groups of the encyclopedia's vehicle list, in the order that the player has chosen. */
export class TankSort_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const order = app.controller.context['tanksort'] || 'bytype'
    const groups = this.groups(order)
    this.setValue('listdata', groups)
    // The single group of `byname` is created with `expanded: true`, so it needs no opening here.
    if (order !== 'byname') openStoredItem(groups)
    callback()
  }

  private groups(order: unknown): DataRecord[] {
    switch (order) {
      case 'bytype':
        return this.ResolveByType()
      case 'bytier':
        return queryTiers().map((tier) => ({ ...tier, icon: '', data: '' }))
      case 'byname':
        return [{ title: `${chosenNation()} ${textResolve('A-Z')}`, icon: '', data: '', expanded: true }]
      default:
        // An unknown order empties the list; a missing one has already become `bytype`.
        return []
    }
  }

  ResolveByType(): DataRecord[] {
    const { imageResolver } = app.controller
    return queryKnownTankTypes({ id: 'id', name_i18n: 'title' }).map((type) => ({
      ...type,
      icon: imageResolver.typeIconResolve(String(type['id'])),
    }))
  }
}

/** The name of the nation whose vehicles are listed. */
function chosenNation(): string {
  const { applet, context } = app.controller
  // Covers both a context without a nation and a nation that the applet doesn't list.
  return applet.nations[String(context['nation'])]?.name_i18n ?? '--'
}
