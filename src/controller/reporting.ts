import { AppConfig } from '../config.ts'
import { defaultTags } from '../core/logging.ts'
import * as analytics from '../platform/analytics.ts'
import { deviceRecord } from '../platform/device.ts'
import * as errorReports from '../platform/error_reports.ts'

/** Sets up the analytics and the error reports for this device and version of the app. */
export function startReporting(version: string): void {
  const { uuid } = deviceRecord()
  analytics.start({
    address: AppConfig['analyticsUrl'],
    trackingId: AppConfig['trackingAnalyticsId'],
    clientId: uuid,
    fields: { aPapiHost: AppConfig['papiHost'], aUserId: '', aVersion: version },
  })
  errorReports.start({
    address: AppConfig['errorLogging'],
    deviceId: uuid,
    release: version,
    catchAll: AppConfig.useRemoteLogging,
  })
  // The start page's provisional hook has done its work.
  window.onerror = null
  window.onunhandledrejection = null
  defaultTags['version'] = version
}
