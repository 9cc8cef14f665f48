/*
 * Chooses the groups for the sort order in `contextItem`, notes that order as `sortby` and writes
 * the groups to `listdata`. Three orders use groups from the tile's data, three others make a
 * single group.
 */
import { DataResolver } from '../../core/elementBase.ts'
import { openStoredItem } from '../data_helper.ts'

/** Turns the way a list is sorted into its groups, and opens the group again that the user had open. */
export class ContextualTileList_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const choice = this.getValue('contextItem')
    const groups = this.groups(choice)
    this.setDataValue('sortby', choice)
    // This marks the open group in place, so it comes before the groups are written.
    openStoredItem(groups)
    this.setValue('listdata', groups)
    callback()
  }

  private groups(choice: unknown): unknown {
    switch (choice) {
      case 'Class':
        return this.getDataValue('allTypes')
      case 'Nation':
        return this.getDataValue('allNations')
      case 'Tier':
        return this.getDataValue('allTiers')
      case 'Battles':
      case 'Name':
      case 'Victories':
        return [{ id: choice, sortby: choice }]
      default: {
        const place = `ContextualTileList resolver for tile ${this.tile.elementId}`
        console.log(`ERROR:  invalid context '${choice}' supplied to ${place}`)
        // An unknown choice gives an empty list, so the callback still runs.
        return []
      }
    }
  }
}
