import { queryNations } from '../../common/data_helper.ts'
import { ReferenceList } from './reference_list.ts'

/** All nations. The first screen that shows them may choose one of them beforehand. */
export class AllNations_Resolver extends ReferenceList {
  protected readonly defaultAddress = 'allNations'

  override Resolve(callback: () => void): void {
    const defaultNation = this.getValue('defaultNation')
    if (defaultNation && !this.getContextValue('nation')) this.setContextValue('nation', defaultNation)
    super.Resolve(callback)
  }

  protected entries() {
    return queryNations({ id: 'id', name_i18n: 'name', img: 'image' })
  }
}
