/**
 * Starts the phone's push service and hands the three listeners to the registration that `init`
 * returns. Where the plug-in's global is missing, `startPush` neither throws nor calls the `error`
 * listener.
 */
interface PushOptions {
  android: { senderID: string | undefined }
  ios: { alert: string; badge: boolean; sound: string }
}

export interface PushListeners {
  registration(event: { registrationId: string }): void
  notification(notification: object): void
  error(event: { message: string }): void
}

declare global {
  interface Window {
    PushNotification?: { init(options: PushOptions): PushRegistration }
  }
}

interface PushRegistration {
  /**
   * The event's name fixes the listener's type: one for 'error' receives `{ message }`.
   */
  on<Event extends keyof PushListeners>(event: Event, listener: PushListeners[Event]): void
}

/** Registers the device for notifications. Nothing ever comes where the phone has no service for them. */
export function startPush(options: PushOptions, listeners: PushListeners): void {
  const registration = window.PushNotification?.init(options)
  registration?.on('registration', listeners.registration)
  registration?.on('notification', listeners.notification)
  registration?.on('error', listeners.error)
}
