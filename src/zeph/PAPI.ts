/*
 * Builds the naval game's client from the common one, adding the game's languages and a group of
 * methods for each area of its web API. Other code gets the running client through the controller.
 */
import { PAPI as CommonPAPI } from '../common/PAPI.ts'
import { createGroup } from '../common/PAPIBase.ts'
import { authMethods } from '../common/papi/shared_groups.ts'
import { app } from '../core/app.ts'
import {
  accountMethods,
  encyclopediaMethods,
  languages,
  ratingsMethods,
  seasonsMethods,
  shipsMethods,
} from './PAPIMethods.ts'

/** The client of the naval game's web API. */
export class PAPI extends CommonPAPI {
  override readonly languages = languages
  readonly auth = createGroup('auth', authMethods, this)
  readonly account = createGroup('account', accountMethods, this)
  readonly encyclopedia = createGroup('encyclopedia', encyclopediaMethods, this)
  readonly ratings = createGroup('ratings', ratingsMethods, this)
  readonly ships = createGroup('ships', shipsMethods, this)
  readonly seasons = createGroup('seasons', seasonsMethods, this)

  constructor(api: string, applicationId: string, game: string, language?: string) {
    super(api, applicationId, game, language)
    // The fields above are set once `super` returns, so the groups exist by now; the base
    // constructor ran without them.
    this.local.init(this)
  }
}

/** The client that the applet has made at its start. */
export const getPapi = (): PAPI => app.controller.getPapi() as PAPI
