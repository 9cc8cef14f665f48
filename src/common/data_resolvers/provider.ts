/*
 * Asks the login handler for the provider's id and saves it; expressions in `fields` know it as
 * `providerId`.
 */
import { app } from '../../core/app.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { saveResult } from './output.ts'

/** The login provider in use. */
export class Provider_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const providerId = app.controller.authHandler.getProvider()
    saveResult(this, providerId, { providerId })
    callback()
  }
}
