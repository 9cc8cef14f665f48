import { onDeviceReady } from './lifecycle.ts'

/** The device as the phone describes it. */
interface DeviceRecord {
  uuid: string
  /** "iOS", "Android" or "amazon-fireos". */
  platform: string
  version: string
}

/** Sizes in bytes. */
export interface DeviceMemory {
  usedMemory: number
  freeMemory: number
  totalMemory: number
}

declare global {
  /** What hangs on the phone bridge itself; each module here adds the plug-ins that it speaks to. */
  interface PhoneBridge {
    platformId?: string
  }
  interface PhoneDevice extends Partial<DeviceRecord> {}
  interface Window {
    cordova?: PhoneBridge
    device?: PhoneDevice
    /** Its members are null until the phone has told them. */
    AppVersion?: { version: string | null; build?: string | number | null }
    chrome?: {
      system?: { memory?: { getInfo(success: (info: { capacity: number; availableCapacity: number }) => void): void } }
    }
  }
  interface Navigator {
    globalization?: {
      getPreferredLanguage(success: (name: { value: string }) => void, failure: () => void): void
      getLocaleName(success: (name: { value: string }) => void, failure: () => void): void
    }
  }
}

/** Outside a device the app behaves as on a phone without a back button. */
const substitute: DeviceRecord = { uuid: 'deviceid_dev_ripple', platform: 'iOS', version: '8' }

/** The phone's own record comes some time after the page's start, but the bridge knows its system at once. */
const platformNames: Record<string, string> = { android: 'Android', 'amazon-fireos': 'amazon-fireos', ios: 'iOS' }

/** The longest wait for what the phone tells of itself, ms. */
const FACTS_TIME_LIMIT = 5000

/** Resolves when the phone has told its version, its id and the app's version: they come after the page. */
export async function deviceFacts(): Promise<void> {
  const { cordova, AppVersion } = window
  if (!cordova) console.log('No phone: the app behaves as on iOS 8.')
  if (!cordova || AppVersion?.version) return
  await new Promise<void>((resolve) => {
    onDeviceReady(resolve)
    setTimeout(resolve, FACTS_TIME_LIMIT)
  })
}

/** Ask anew each time: on a phone the answer gets fuller while the app starts. */
export function deviceRecord(): DeviceRecord {
  const { device, cordova } = window
  const platform = device?.platform || platformNames[cordova?.platformId ?? '']
  if (!platform) return substitute
  return {
    platform,
    uuid: device?.uuid || substitute.uuid,
    version: device?.version || (platform === substitute.platform ? substitute.version : ''),
  }
}

/** None outside a device. */
export const appVersion = (): string | undefined => window.AppVersion?.version ?? undefined

/** The number of this build in the store; none outside a device. */
export const buildCode = (): string | undefined => window.AppVersion?.build?.toString()

/** All zero where the phone doesn't tell. */
export function deviceMemory(callback: (memory: DeviceMemory) => void): void {
  const memory = window.chrome?.system?.memory
  if (!memory) {
    callback({ usedMemory: 0, freeMemory: 0, totalMemory: 0 })
    return
  }
  memory.getInfo(({ capacity, availableCapacity }) =>
    callback({ usedMemory: capacity - availableCapacity, freeMemory: availableCapacity, totalMemory: capacity }),
  )
}

const askForName =
  (operation: 'getPreferredLanguage' | 'getLocaleName') =>
  (callback: (name: string | undefined) => void): void => {
    const { globalization } = navigator
    if (!globalization) callback(undefined)
    else
      globalization[operation](
        ({ value }) => callback(value),
        () => callback(undefined),
      )
  }

/** The language that the phone is set to, such as "en-US". Calls back without one where the phone doesn't tell. */
export const preferredLanguage = askForName('getPreferredLanguage')

/** The name of the phone's locale. Calls back without one where the phone doesn't tell. */
export const localeName = askForName('getLocaleName')
