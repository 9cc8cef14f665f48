import { mapFields, objectSort, type SortCriterion } from '../../core/apptools.ts'
import { type DataRecord, isRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { run, type SymbolHandler } from '../../core/expression.ts'
import { functions } from '../../core/expression_math.ts'

/** Narrows a list down by expressions and by a search text, then sorts, cuts and reshapes it. */
export class List_Filter_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const listData = this.getValue('listData')
    if (listData !== undefined && listData !== null) this.setValue('saveTo', this.shape(Object.values(listData)))
    callback()
  }

  private shape(list: unknown[]): unknown[] {
    const filters = [this.getValue('filters') || []].flat() as string[]
    const searchText = this.searchText()
    let result = list
    if (filters.length) result = result.filter((item) => this.shouldInclude(item, filters))
    if (searchText) result = result.filter((item) => matches(item, searchText))
    const sort = this.getValue('sort')
    if (sort) objectSort(result, sort as SortCriterion | SortCriterion[])
    const limit = this.getValue('limit')
    if (limit !== undefined && limit !== null) result = result.slice(0, Math.max(0, Number(limit)))
    const map = this.getValue('map') as Record<string, string> | undefined
    const copyRest = !!this.getValue('copyRest')
    return map ? result.map((item) => mapFields(item, map, copyRest)) : result
  }

  /** Search boxes show a magnifying glass inside the typed text. */
  private searchText(): string {
    const iconText = String(this.getValue('embeddedIconText') ?? '🔍')
    return String(this.getValue('searchFilter') ?? '')
      .replace(iconText, '')
      .trim()
      .toLowerCase()
  }

  private shouldInclude(item: unknown, filters: readonly string[]): boolean {
    const symbolHandler = (name: string) => (name.toLowerCase() === 'item' ? item : this.getValue(name))
    return filters.every((filter) => this.executeExpression(filter, symbolHandler))
  }

  private executeExpression(expression: string, symbolHandler: SymbolHandler): unknown {
    const { ok, result } = run(expression, functions, symbolHandler)
    if (ok) return result
    console.log(result)
    return false
  }
}

/** One letter finds the names that begin with it, more letters those that contain them. */
function matches(item: unknown, searchText: string): boolean {
  const name = isRecord(item) ? (item as DataRecord)['name'] : item
  if (typeof name !== 'string') return false
  const lowerName = name.toLowerCase()
  return [...searchText].length === 1 ? lowerName.startsWith(searchText) : lowerName.includes(searchText)
}
