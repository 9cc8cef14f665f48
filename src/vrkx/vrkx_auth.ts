import { AuthBase } from '../common/auth.ts'

/** Signs players in with the account of their console. */
export class VrkCCAuth extends AuthBase {
  protected override loginPath = '/vrkx/auth/login/'

  override StoragePrefix(): string {
    return 'VRKX_auth_'
  }
}

export const InitAuth = (): VrkCCAuth => new VrkCCAuth()
