import { AuthBase } from '../common/auth.ts'
import { app } from '../core/app.ts'
import { getProviderId, type RealmRecord } from '../core/realms.ts'

/** Signs players in with the account of their console. */
export class VrkCCAuth extends AuthBase {
  override StoragePrefix(): string {
    return 'VRKX_auth_'
  }

  override getProvider(): string {
    return getProviderId()
  }

  override GetLoginUrl({ login, appId }: RealmRecord): string {
    const { language } = app.controller
    return `${login}/vrkx/auth/login/?application_id=${appId}&language=${language}&display=popup`
  }
}

export const InitAuth = (): VrkCCAuth => new VrkCCAuth()
