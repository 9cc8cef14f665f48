import { DataResolver } from '../../core/elementBase.ts'
import { queryTypes } from '../data_helper.ts'

/** The icon and name of a vehicle or ship type. */
export class TypeFetcher_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const source = this.getValue('source')
    const wanted = this.getValue('premium') ? `premium${source}` : source
    const type = queryTypes({ id: 'id', img: 'img', name_i18n: 'name' }).find(({ id }) => id === wanted)
    this.setValue('saveTo', type)
    callback()
  }
}
