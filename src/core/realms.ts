import { AppConfig } from '../config.ts'
import { request } from '../platform/http.ts'
import { storage } from '../platform/storage.ts'
import { app } from './app.ts'
import { describeHttpFailure, safeParse } from './apptools.ts'
import { type DataRecord, isRecord, readRecord, readText } from './data.ts'
import * as groups from './groups.ts'
import { inTime } from './syncObject.ts'

/**
 * A realm is a regional cluster of the publisher's services. Each login provider has its realms, and a player's account
 * lives in one of them.
 */
export interface RealmRecord extends DataRecord {
  /** Root of the web API. */
  api: string
  /** Sent with every request. */
  appId: string
  /** Host of the login page. */
  login: string
}

/** The name is empty where no realm could be found out. */
type RealmCallback = (error: Error | null, realmName: string) => void

/** Attempts to detect the realm. */
const ATTEMPTS = 5

/** How long the start waits for them, ms. */
const DETECTION_PATIENCE = 4000

const realmItem = () => readText(AppConfig['realmStorageName']) || 'realmName'
const providerItem = () => readText(AppConfig['providerIdStorageName']) || 'providerId'

export const getProviderId = (): string => storage.getItem(providerItem()) || readText(AppConfig['defaultProviderId'])

export function setProviderId(providerId: string): void {
  if (!providerId || providerId === storage.getItem(providerItem())) return
  storage.setItem(providerItem(), providerId)
  announce('realmchange', getRealmName() || 'default')
}

export function setRealm(realmName: string): void {
  if (AppConfig['realmOverride'] || !realmName || !Object.hasOwn(realmTable(), realmName)) return
  storage.setItem(realmItem(), realmName)
  announce('realmchange', realmName)
}

/** The empty text while no realm is known. */
export const getRealmName = (): string => readText(AppConfig['realmOverride']) || storage.getItem(realmItem()) || ''

/**
 * Makes the realm of a record the current one for good, as a login does that was made there: no other realm knows it.
 */
export function keepRealm(record: RealmRecord): void {
  const name = Object.entries(realmTable()).find(([, realm]) => realm === record)?.[0]
  if (!name) return
  if (record !== lookUp(getRealmName())) {
    setRealm(name)
  } else if (!Object.hasOwn(realmTable(), getRealmName())) {
    storage.setItem(realmItem(), name)
    announce('realmload', name)
  }
}

/** The realm's name, found out first where nobody knows it yet. */
export function getRealmNameAsync(callback: RealmCallback): void {
  const done: RealmCallback = (error, realmName) => {
    announce('realmload', realmName)
    callback(error, realmName)
  }
  const known = getRealmName()
  if (known) {
    done(null, known)
    return
  }
  let found: Parameters<RealmCallback> = [new Error('The realm is not known yet'), '']
  const goOn = inTime(() => {
    if (found[1]) storage.setItem(realmItem(), found[1])
    done(...found)
  }, DETECTION_PATIENCE)
  detectRealm((error, realmName) => {
    found = [error, realmName]
    // Meanwhile the user may have signed in or chosen a realm.
    if (goOn() || !Object.hasOwn(realmTable(), realmName) || getRealmName()) return
    // Where it is the one that the app goes on with already, nothing changes for the user.
    keepRealm(lookUp(realmName))
    // What is on show may name the realm, or lead to its documents.
    app.controller.UpdateContext({}, true)
  })
}

/** The record of a realm; without a name, or for an unknown one, that of the provider's default realm. */
export function getRealmConfig(realmName?: string): RealmRecord {
  const record = lookUp(realmName)
  // Realm buttons look at other realms' records too: the app stays where it is.
  if (realmName && realmName === getRealmName()) app.controller.setRealmConfig(record)
  return record
}

/** Also gives a record when the realm can't be found out, so that callers can go on. */
export function getRealmConfigAsync(callback: (error: Error | null, record: RealmRecord) => void): void {
  getRealmNameAsync((error, realmName) => {
    const record = lookUp(realmName)
    app.controller.setRealmConfig(record)
    callback(error, record)
  })
}

export const getAPI = (realmName?: string): string => getRealmConfig(realmName).api
export const getApplicationId = (realmName?: string): string => getRealmConfig(realmName).appId
export const getLoginHost = (realmName?: string): string => getRealmConfig(realmName).login

function announce(type: 'realmchange' | 'realmload', realm: string): void {
  groups.emit('realm', { type, realm })
}

function realmTable(): Record<string, RealmRecord> {
  const provider = readRecord(readRecord(AppConfig['providerDetails'])[getProviderId()])
  return readRecord(provider['realms']) as Record<string, RealmRecord>
}

function lookUp(realmName?: string): RealmRecord {
  const realms = realmTable()
  const name = realmName && Object.hasOwn(realms, realmName) ? realmName : 'default'
  return (
    realms[name] ?? {
      api: readText(AppConfig['papiHost']),
      appId: readText(AppConfig['papiApplication']),
      login: readText(AppConfig['loginHost']),
    }
  )
}

function detectRealm(callback: RealmCallback, attempts = ATTEMPTS, since = performance.now()): void {
  const url = readText(AppConfig['realmDetectionUrl'])
  if (!url) {
    callback(null, 'default')
    return
  }
  request({ url, since }, (failure, content) => {
    const answer = safeParse(content)
    if (!failure && isRecord(answer)) {
      takeDetectedRealm(answer, callback)
    } else if (attempts > 1 && !failure?.timedOut) {
      detectRealm(callback, attempts - 1, since)
    } else {
      const problem = failure ?? {
        status: 200,
        statusText: '',
        error: 'The answer is not JSON',
        body: readText(content),
      }
      const details = describeHttpFailure(problem, url)
      callback(new Error(`Realm detect recieved an error trying to access '${url}': ${details}`), '')
    }
  })
}

function takeDetectedRealm(answer: DataRecord, callback: RealmCallback): void {
  console.log(answer)
  const realm = readText(answer['realm'])
  const isDetected = realm || answer['status'] === 'ok'
  callback(isDetected ? null : new Error(`Realm detect returned an error: ${JSON.stringify(answer)}`), realm)
}
