/** The app's channel for messages that must reach its developers. */
import { AppConfig } from '../config.ts'
import { sendEvent } from '../platform/analytics.ts'
import { captureMessage, setUser } from '../platform/error_reports.ts'
import { blankTokens } from './apptools.ts'
import type { DataRecord } from './data.ts'

/** Tags of every report. The controller adds the app's version at the start. */
export const defaultTags: DataRecord = {}

function logMessage(
  type: 'info' | 'error',
  message: unknown,
  subsystem: unknown,
  tags?: DataRecord | null,
  extraData?: unknown,
) {
  const label = type.toUpperCase()
  const text = blankTokens(String(message ?? ''))
  if (AppConfig.useRemoteLogging) {
    const report = { tags: { type, subsystem, ...defaultTags, ...tags } }
    captureMessage(`${label}: ${text}`, extraData === undefined ? report : { ...report, extra: extraData })
  }
  console.log(`${label}(${subsystem ?? ''}): ${text}`)
}

export function logInfoMsg(message: unknown, subsystem?: string, tags?: DataRecord | null, extraData?: unknown): void {
  logMessage('info', message, subsystem, tags, extraData)
}

export function logErrorMsg(message: unknown, subsystem?: string, tags?: DataRecord | null, extraData?: unknown): void {
  if (!AppConfig.useRemoteLogging) {
    logMessage('error', message, subsystem, tags, extraData)
    return
  }
  const [knownSubsystem, knownMessage] = [subsystem ?? 'unknown', String(message ?? 'unknown')]
  sendEvent('error', knownSubsystem, blankTokens(knownMessage))
  logMessage('error', knownMessage, knownSubsystem, tags, extraData)
}

/**
 * Counts something that a user has done.
 *
 * @param _message tells readers of the call what it is about; it isn't sent
 */
export function logEvent(_message: unknown, category?: string, action?: string, label?: string): void {
  if (AppConfig.useRemoteLogging) sendEvent(category ?? 'unknown', action ?? 'unknown', label ?? 'unknown')
}

/** Names the player in all later reports. */
export function setLogContext(nickname: string, accountid: string | number): void {
  setUser({ nickname, accountid, papi: AppConfig['currentPapiHost'] })
}
