import { PAPI as CommonPAPI } from '../common/PAPI.ts'
import { app } from '../core/app.ts'
import { languages, PAPIAccount, PAPIAuth, PAPIClans, PAPIEncyclopedia, PAPIRatings, PAPITanks } from './PAPIMethods.ts'

/** The client of the tank game's web API. */
export class PAPI extends CommonPAPI {
  override readonly languages = languages
  readonly auth = new PAPIAuth(this)
  readonly account = new PAPIAccount(this)
  readonly encyclopedia = new PAPIEncyclopedia(this)
  readonly ratings = new PAPIRatings(this)
  readonly tanks = new PAPITanks(this)
  readonly clans = new PAPIClans(this)

  constructor(api: string, applicationId: string, game: string, language?: string) {
    super(api, applicationId, game, language)
    this.local.init(this)
  }
}

/** The client that the applet has made at its start. */
export const getPapi = (): PAPI => app.controller.getPapi() as PAPI
