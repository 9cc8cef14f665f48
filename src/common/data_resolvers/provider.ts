import { app } from '../../core/app.ts'
import { DataResolver } from '../../core/elementBase.ts'

/** The login provider in use. */
export class Provider_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue('saveTo', app.controller.authHandler.getProvider())
    callback()
  }
}
