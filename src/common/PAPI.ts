import { AppConfig } from '../config.ts'
import { app } from '../core/app.ts'
import { type DataRecord, isRecord } from '../core/data.ts'
import { type AppEvent, EventDispatcher, type EventHandle } from '../core/events.ts'
import * as groups from '../core/groups.ts'
import { getRealmConfig } from '../core/realms.ts'
import { delay, TaskQueue } from '../core/tasks.ts'
import { PAPILocalStore } from './papi/local_store.ts'
import type { PAPIError } from './papi/method_definition.ts'
import { PAPIRequestService } from './papi/request_service.ts'

/** Errors that a development set-up without the whole web API brings along. */
const dontThrowInRippleCodes = ['METHOD_NOT_FOUND']

/** One failure often fails several calls at once; the user is told once. */
const ERROR_WINDOW_MS = 25

/**
 * The client of the publisher's public web API. A game's client derives from it: its constructor sets `languages`,
 * makes its method groups as members of their names, and calls `init` of `local`.
 */
export class PAPI extends EventDispatcher {
  /** The most key values that one request asks for. */
  readonly requestItemLimit = 40
  language: string
  languages: readonly string[] = []
  remote: PAPIRequestService
  readonly local = new PAPILocalStore()
  readonly taskQueue = new TaskQueue('PAPI')
  private autofill: DataRecord | undefined
  private isErroring = false
  private readonly realmListener: EventHandle

  constructor(
    apiRoot: string,
    private appid: string,
    game: string,
    language?: string,
  ) {
    super()
    AppConfig['currentPapiHost'] = apiRoot
    this.language = language || 'en'
    this.remote = new PAPIRequestService(this, apiRoot, game)
    this.realmListener = groups.onEvent<AppEvent & { realm: string }>('realm', 'realmchange', ({ realm }) =>
      this.followRealm(realm),
    )
  }

  /** Ends the client; a new start of the applet makes a new one. */
  override destroy(): void {
    super.destroy()
    this.realmListener.off()
  }

  /** What every request carries. */
  getAutoFillParameters(): DataRecord {
    this.autofill ??= { application_id: this.appid }
    return this.autofill
  }

  /** Drops cached answers once the requests under way have ended. Requests made meanwhile wait. */
  flush(names?: string | readonly string[], key?: unknown): void {
    this.taskQueue
      .queueBlockingTask(() => delay(0, () => this.local.flush(names, key)))
      .catch((error) => this.handleError(error))
  }

  /** A language that the API doesn't know becomes English. */
  setLanguage(language?: string): void {
    const before = this.language
    const code = (language || 'en').toLowerCase().replace('_', '-')
    this.language = this.languages.includes(code) ? code : 'en'
    if (before && before !== this.language) this.flush()
    groups.emit('papi', { type: 'papireset' })
  }

  private followRealm(realmName: string): void {
    const realm = getRealmConfig(realmName)
    if (!realm) return
    AppConfig['currentPapiHost'] = realm.api
    this.appid = realm.appId
    this.autofill = undefined
    // The record of some realms holds a secret of the shop's.
    const { shopAuthHeader: _, ...loggable } = realm
    console.log('Selecting Cluster', loggable, realmName)
    this.taskQueue
      .queueBlockingTask(() => {
        this.local.flush()
        return delay(0, () => {
          this.remote = new PAPIRequestService(this, realm.api, this.remote.base)
        })
      })
      .then(() => groups.emit('papi', { type: 'papireset' }))
      .catch((error) => this.handleError(error))
  }

  /** Reports an error to the client's "error" listeners. Callers go on with their result only when this is false. */
  handleError(error: unknown): boolean {
    if (!error || !(error instanceof Error || (isRecord(error) && 'code' in error))) return false
    if (this.isErroring) {
      console.log('Ignoring contemporary error.')
      return true
    }
    const { code, meta } = error as PAPIError
    if (app.ripple && code && dontThrowInRippleCodes.includes(code)) return true
    this.isErroring = true
    setTimeout(() => {
      this.isErroring = false
    }, ERROR_WINDOW_MS)
    this.emit({ type: 'error', error, ...meta })
    return true
  }
}
