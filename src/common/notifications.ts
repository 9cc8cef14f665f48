/*
 * Connects the device's push messages with the signed-in player. A registration yields a device
 * token, which subscribe posts to the realm's login service together with the player's access
 * token. Along the way the listeners keep a stored flag on whether the phone has its store.
 */
import { AppConfig } from '../config.ts'
import { app } from '../core/app.ts'
import { isRecord } from '../core/data.ts'
import { getRealmConfig, getRealmName } from '../core/realms.ts'
import { deviceRecord } from '../platform/device.ts'
import { request } from '../platform/http.ts'
import { startPush } from '../platform/push.ts'
import { storage } from '../platform/storage.ts'

/** Registers the device for the publisher's notifications and subscribes it for the signed-in player. */
export function initNotifications(): void {
  // Undefined when the realm's configuration has no such entry; it is passed on like that.
  const senderID = getRealmConfig(getRealmName())['pushNotificationAndroidId'] as string | undefined
  startPush(
    { android: { senderID }, ios: { alert: 'true', badge: true, sound: 'false' } },
    {
      registration({ registrationId }) {
        console.log(`GCM notification successful, registrationId = ${registrationId}`)
        rememberStore(true)
        subscribe(registrationId)
      },
      notification(notification) {
        rememberStore(true)
        console.log(`GCM Notification received, message = ${JSON.stringify(notification)}`)
      },
      error({ message }) {
        // Just this message changes the flag and informs the user. Any other error is logged and
        // leaves the stored value as it was.
        if (message === 'MISSING_INSTANCEID_SERVICE') {
          app.controller.ShowPlayStoreError()
          rememberStore(false)
        }
        console.log(`GCM error: ${message}`)
      },
    },
  )
}

/** Whether the phone has its system's store, which brings the notifications. */
function rememberStore(isInstalled: boolean): void {
  // Stored as the text "true" or "false". A reader has to compare the text, as "false" counts as
  // true in a condition.
  storage.setItem(String(AppConfig['playStoreInstalledStorageName']), String(isInstalled))
}

function subscribe(registrationId: string): void {
  const { login, appId } = getRealmConfig(getRealmName())
  // Read when the registration arrives, not when initNotifications ran. Without a token the field
  // is sent as empty text.
  const { access_token = '', language } = app.controller
  // The platform goes out in lower case: "Android" becomes "android".
  const fields = {
    application_id: appId,
    mobile_app: 'zeph_a',
    platform: deviceRecord().platform.toLowerCase(),
    device_token: registrationId,
    access_token,
    language,
  }
  // An answer that arrives without failure but with a status other than "ok" leaves no line in the
  // log.
  request({ method: 'POST', url: `${login}/jvn/notifications/subscribe/`, fields }, (failure, answer) => {
    if (failure) console.log(`device subscription error: ${failure.statusText || failure.error}`)
    else if (isRecord(answer) && answer['status'] === 'ok') console.log('device subscribed')
  })
}
