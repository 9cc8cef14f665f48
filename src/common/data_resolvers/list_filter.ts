/*
 * Takes the list in `listData`, drops null entries and keeps the items that pass all filters and
 * the search text. The rest is sorted, cut to `limit` and, with a `map`, rebuilt under new
 * addresses. In filter expressions `item` is the current entry, and other names are read through
 * the resolver and remembered.
 */
import { mapFields, objectSort, type SortCriterion } from '../../core/apptools.ts'
import { isRecord, readList } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { run, type SymbolHandler } from '../../core/expression.ts'
import { functions } from '../../core/expression_math.ts'
import { readSearchText } from './search_text.ts'

/** Narrows a list down by expressions and by a search text, then sorts, cuts and reshapes it. */
export class List_Filter_Resolver extends DataResolver {
  /** The filters ask for the same few names with every item. */
  private readonly knownValues = new Map<string, unknown>()

  override Resolve(callback: () => void): void {
    const listData = this.getValue('listData')
    // Without a list nothing is written, so an earlier result stays in place.
    if (listData !== undefined && listData !== null) {
      // The services' lists may have empty entries.
      const items = Object.values(listData).filter((item) => item !== null)
      this.setValue('saveTo', this.shape(items))
    }
    callback()
  }

  private shape(items: unknown[]): unknown[] {
    const filters = readList(this.getValue('filters') || null) as string[]
    const searchText = readSearchText(this, this.getValue('searchFilter')).toLowerCase()
    const list = items.filter((item) => this.shouldInclude(item, filters) && matches(item, searchText))
    // The sort works in place, which is harmless to the source because `filter` has made a new
    // array.
    objectSort(list, this.getValue('sort') as SortCriterion | SortCriterion[] | undefined)
    const limit = Number(this.getValue('limit') ?? list.length)
    // A negative limit would make `slice` count from the end: -1 on five items would keep four.
    // Raised to 0, it keeps none.
    const result = list.slice(0, Math.max(0, limit))
    const map = this.getValue('map') as Record<string, string> | undefined
    const copyRest = !!this.getValue('copyRest')
    return map ? result.map((item) => mapFields(item, map, copyRest)) : result
  }

  private shouldInclude(item: unknown, filters: readonly string[]): boolean {
    const symbolHandler = (name: string) => (name.toLowerCase() === 'item' ? item : this.knownValue(name))
    // An empty list of filters lets every item pass, and the first filter that fails ends the
    // check.
    return filters.every((filter) => this.executeExpression(filter, symbolHandler))
  }

  private executeExpression(expression: string, symbolHandler: SymbolHandler): unknown {
    const { ok, result } = run(expression, functions, symbolHandler)
    if (ok) return result
    // A failing expression counts as false, so it costs this one item and not the whole list.
    console.log(result)
    return false
  }

  private knownValue(name: string): unknown {
    // Asks `has`, so a name whose value is undefined is also looked up only once.
    if (!this.knownValues.has(name)) this.knownValues.set(name, this.getValue(name))
    return this.knownValues.get(name)
  }
}

/** One letter finds the names that begin with it, more letters those that contain them. */
function matches(item: unknown, searchText: string): boolean {
  if (!searchText) return true
  const name = isRecord(item) ? item['name'] : item
  if (typeof name !== 'string') return false
  const lowerName = name.toLowerCase()
  // Spreading counts code points, so an emoji is one letter although its `length` is 2.
  return [...searchText].length === 1 ? lowerName.startsWith(searchText) : lowerName.includes(searchText)
}
