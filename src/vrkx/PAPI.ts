import { PAPI as CommonPAPI } from '../common/PAPI.ts'
import { createGroup } from '../common/PAPIBase.ts'
import { app } from '../core/app.ts'
import {
  accountMethods,
  authMethods,
  clansMethods,
  encyclopediaMethods,
  ratingsMethods,
  tanksMethods,
} from './PAPIMethods.ts'

/** What the tank game's web API answers in. */
const languages = ['en', 'ru', 'pl', 'de', 'fr', 'es', 'zh-cn', 'tr', 'cs', 'th', 'vi', 'ko']

/** The client of the tank game's web API. */
export class PAPI extends CommonPAPI {
  override readonly languages = languages
  readonly auth = createGroup('auth', authMethods(), this)
  readonly account = createGroup('account', accountMethods(languages), this)
  readonly encyclopedia = createGroup('encyclopedia', encyclopediaMethods(languages), this)
  readonly ratings = createGroup('ratings', ratingsMethods(languages), this)
  readonly tanks = createGroup('tanks', tanksMethods(languages), this)
  readonly clans = createGroup('clans', clansMethods(languages), this)

  constructor(api: string, applicationId: string, game: string, language?: string) {
    super(api, applicationId, game, language)
    this.local.init(this)
  }
}

/** The client that the applet has made at its start. */
export const getPapi = (): PAPI => app.controller.getPapi() as PAPI
