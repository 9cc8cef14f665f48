import { DataResolver } from '../../core/elementBase.ts'

/** Tells a player who hasn't fought enough for a rating so. */
export class SelectRatingsLayout_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const { data } = this.tile
    if (!data['enough_data']) data['contentKey'] = 'notenoughdata'
    callback()
  }
}
