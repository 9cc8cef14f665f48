/*
 * Builds a record of the chosen picture size and its localized name, and passes it to
 * `saveResult`.
 */
import { app } from '../../core/app.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { saveResult } from './output.ts'

/** The size of pictures that the user has chosen, with its name. */
export class Image_Resolution_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const size = this.describeSize()
    saveResult(this, size, size)
    callback()
  }

  private describeSize(): DataRecord {
    const imageSize = app.controller.GetDefaultImageSize()
    // The size is part of the text's key: `small` would look up
    // `::size_change_button_label_small`.
    const name = textResolve(`::size_change_button_label_${imageSize}`)
    const imageSizeString = this.getValue('capitalize') ? name.toLocaleUpperCase() : name
    const compareSize = this.getValue('compareSize')
    const size = { imageSize, imageSizeString }
    // `isSelectedSize` exists only where the layout gives a size to compare with, so its absence
    // doesn't mean false.
    return compareSize ? { ...size, isSelectedSize: imageSize === compareSize } : size
  }
}
