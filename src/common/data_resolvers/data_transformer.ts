import { transform } from '../../core/data_transform.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { sampleProfile, sampleTransforms } from './data_transformer_sample.ts'

/** Reshapes data by a transform that the layout defines. Without settings it shows a sample. */
export class Data_Transformer_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const sourceData = this.getValue('sourceData')
    const transforms = this.getValue('transforms')
    const source = sourceData === undefined ? sampleProfile : sourceData
    const definition = transforms === undefined ? sampleTransforms : transforms
    try {
      if (source && definition) this.setValue('saveTo', transform(definition, source))
    } finally {
      callback()
    }
  }
}
