import { app } from '../../core/app.ts'
import { flattenObjectStructure } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { type ExpressionMap, processExpressions } from '../../core/expression_helper.ts'
import { textResolve } from '../../core/localization.ts'

/** The size of pictures that the user has chosen, with its name. */
export class Image_Resolution_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const record = this.describeSize()
    const fields = this.getValue('fields') as ExpressionMap | undefined
    if (fields) {
      const values = processExpressions(fields, (name) => (name in record ? record[name] : this.getValue(name)))
      for (const [address, value] of Object.entries(flattenObjectStructure(values) ?? {})) this.setValue(address, value)
    } else this.setValue('saveTo', record)
    callback()
  }

  private describeSize(): DataRecord {
    const imageSize = app.controller.GetDefaultImageSize()
    const text = textResolve(`::size_change_button_label_${imageSize}`)
    const record: DataRecord = {
      imageSize,
      imageSizeString: this.getValue('capitalize') ? text.toLocaleUpperCase() : text,
    }
    const compareSize = this.getValue('compareSize')
    if (compareSize) record['isSelectedSize'] = imageSize === compareSize
    return record
  }
}
