/*
 * Saves nation records with shortened field names, chosen by `source`: one id gives a record, an
 * array of ids gives a list. Without a source, `all` gives every nation and its absence gives
 * null.
 */
import type { DataRecord } from '../../core/data.ts'
import { transform } from '../../core/data_transform.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { queryNations } from '../data_helper.ts'

const nationFields = { id: 'id', img: 'img', flag: 'flag', name_i18n: 'name', sizeOnLit: 'sizeOnLit' }

/** The icon, flag and name of one nation, of several, or of all. */
export class NationFetcher_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const source = this.getValue('source')
    const nations = this.nations(source)
    this.setValue('saveTo', source && !Array.isArray(source) ? nations?.[0] : nations)
    callback()
  }

  private nations(source: unknown): unknown[] | null {
    let nations: DataRecord[] = queryNations(nationFields)
    // Ids are compared strictly, so the text "3" doesn't find the id 3.
    if (source) nations = nations.filter(({ id }) => (Array.isArray(source) ? source.includes(id) : id === source))
    else if (!this.getValue('all')) return null
    const definition = this.getValue('transform')
    // The transform sees the renamed fields, so it has to ask for `name`, not `name_i18n`.
    return definition ? nations.map((nation) => transform({ transform: definition }, nation)) : nations
  }
}
