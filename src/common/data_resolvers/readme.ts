/*
 * Puts the localized label of the release notes at the address in `saveTo`, or at `text` without
 * one.
 */
import { DataResolver } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { addressInSaveTo } from './output.ts'

/** The release notes. */
export class Readme_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue(addressInSaveTo(this), textResolve('::label_release_notes'))
    callback()
  }
}
