import { DataResolver } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'

/** The release notes. */
export class Readme_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue(String(this.getValue('saveTo') ?? 'text'), textResolve('::label_release_notes'))
    callback()
  }
}
