import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'

/** Choices that show a list in groups, with the tile data that holds the groups. */
const groupLists: Record<string, string> = { Class: 'allTypes', Nation: 'allNations', Tier: 'allTiers' }
const ungrouped = ['Battles', 'Name', 'Victories']

/** Turns the way a list is sorted into its groups, and opens the group again that the user had open. */
export class ContextualTileList_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const choice = this.getValue('contextItem')
    this.setDataValue('sortby', choice)
    const groups = this.groups(choice)
    this.SetExpandedTile(groups)
    this.setValue('listdata', groups)
    callback()
  }

  private groups(choice: unknown): DataRecord[] {
    const listName = groupLists[String(choice)]
    if (listName) return (this.getDataValue(listName) as DataRecord[] | undefined) ?? []
    if (ungrouped.includes(String(choice))) return [{ id: choice, sortby: choice }]
    console.log(
      `ERROR:  invalid context '${choice}' supplied to ContextualTileList resolver for tile ${this.tile.elementId}`,
    )
    return []
  }

  private SetExpandedTile(groups: DataRecord[]): void {
    const { expandedTileId } = app.controller.GetNavContext()
    const group = groups[Number(expandedTileId ?? -1)]
    if (group) group['expanded'] = true
  }
}
