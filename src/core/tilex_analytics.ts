import { AppConfig } from '../config.ts'
import { sendEvent, sendTiming } from '../platform/analytics.ts'
import { app } from './app.ts'
import type { Tile } from './tilex/index.ts'

const SERVICE_RECORD = 'serviceRecordScreen'
/** A service record that opens on one of these tabs counts as that tab, else as the first one. */
const serviceRecordTabs: Record<string, string> = { two: 'ratingsContainer', four: 'awardSelector' }

function sendWhenAllowed(category: string, variable: string, ms: number): void {
  if (AppConfig.useRemoteLogging) sendTiming(category, variable, ms)
}

/** How long the user looked at a page, and how long it takes to start the next one. */
export class PageTransitionData {
  private readonly fromLayout: string
  private readonly startTimeTransition = Date.now()

  /** @param startTimeViewFromLayout when the user came to the page, ms since 1970; 0 when nobody knows */
  constructor(
    targetContainer: Tile,
    private readonly startTimeViewFromLayout: number,
  ) {
    const shown = targetContainer.container?.layoutName ?? ''
    const tab = shown === SERVICE_RECORD && app.controller.elementMap['serviceRecordScreenDetails']
    this.fromLayout = (tab ? tab.container?.layoutName : shown) ?? ''
  }

  SendPageTransitionAnalytics(toLayout: string): void {
    const { fromLayout, startTimeViewFromLayout, startTimeTransition } = this
    const now = Date.now()
    if (startTimeViewFromLayout > 0) sendWhenAllowed('view', fromLayout, now - startTimeViewFromLayout)
    const shown =
      toLayout === SERVICE_RECORD
        ? (serviceRecordTabs[String(app.controller.context['ServiceRecord_tab'])] ?? 'playerStatsContainer')
        : toLayout
    if (AppConfig.useRemoteLogging && shown !== fromLayout) sendEvent('transition', fromLayout, shown)
    sendWhenAllowed('transition', shown, now - startTimeTransition)
  }
}

/** A stopwatch for a named event. */
export class TimingData {
  private readonly startTime = Date.now()
  private endTime: number | null = null

  constructor(
    private readonly groupId: string,
    private readonly eventId: string,
  ) {}

  EndEvent(bSend = false): void {
    this.endTime = Date.now()
    if (bSend) this.Send()
  }

  Send(): void {
    if (this.endTime !== null) sendWhenAllowed(this.groupId, this.eventId, this.endTime - this.startTime)
  }
}

export const begin = (groupId: string, eventId: string): TimingData => new TimingData(groupId, eventId)

export const end = (timingData?: TimingData | null): void => timingData?.EndEvent(true)
