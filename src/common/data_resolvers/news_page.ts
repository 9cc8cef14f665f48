import { DataResolver } from '../../core/elementBase.ts'

/** Hands the address of an article to the tile that shows it. */
export class NewsPage_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue('link', this.getValue('link'))
    callback()
  }
}
