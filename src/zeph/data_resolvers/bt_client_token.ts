import { AppConfig } from '../../config.ts'
import { safeParse } from '../../core/apptools.ts'
import { readRecord, readText } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { request } from '../../platform/http.ts'

/**
 * Gets what opens the card provider's forms from a service of its own. The shop has that from the purchase host: this
 * isn't in the built app, and only its name is part of the system.
 */
export class BTClientToken_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const url = `${readText(AppConfig['clientTokenHost'])}/api/client_token`
    request({ url, cache: 'no-store' }, (failure, answer) => {
      if (failure) console.log(`getclienttoken error= ${failure.statusText || failure.error}`)
      else this.setValue('bt_client_token', readRecord(safeParse(answer))['client_token'])
      callback()
    })
  }
}
