/*
 * Shows how a clan operation is going and asks the server at intervals until it has ended.
 * RenderHTML draws the message for the state in the tile's data and, while that isn't final,
 * starts the timer. The poll writes a new state into the same data and has the tile drawn again,
 * so RenderHTML alone starts timers. In a final state it draws the button that leads on, clears
 * the pending operations and flushes the clan and account records.
 */
import { isExpired } from '../../common/auth.ts'
import { saysNothing } from '../../common/papi/request_service.ts'
import { fontEmToPx } from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { readRecord, readText } from '../../core/data.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { clearPendingOperations, describeFailure, FOUNDING_RETRY_DELAY, getClansErrorMessage } from '../clan_helper.ts'
import { readOperationTexts } from '../data_resolvers/clan_operation_result.ts'
import { getPapi } from '../PAPI.ts'
import { getApplet } from '../vrkx_data_resolver_helpers.ts'
import { showClanErrorMessage } from './clan_change.ts'

interface OperationData {
  operation_id?: number
  operation_state?: string
  /** Tokens of what to say, by the state. */
  pendingText?: string
  successText?: string
  failedText?: string
  /** Markup. */
  errorMsg?: string | null
  /**
   * Used as the class name of the button's label.
   */
  backgroundStyle?: string
  bodyFontEm?: number
  headerFontEm?: number
  fontEm?: number
  /**
   * Set at each render: true until the operation has ended.
   */
  disableButton?: boolean
}

/** Follows a change of a clan until the server has carried it out; then the tile leads on. */
export class ClanOperationResult_Renderer extends TileRenderer {
  private pollTimer: ReturnType<typeof setInterval> | undefined
  /**
   * Stopping the timer doesn't call back a question that is already out, so its answer must check
   * this.
   */
  private isDestroyed = false
  /** What the last render has put into the tile. */
  private parts: readonly HTMLElement[] = []

  override RenderHTML(tile: Tile): void {
    const data = tile.data as OperationData
    const { operation_id, operation_state } = data
    const hasEnded = ['ready', 'cancel', 'error'].includes(operation_state ?? '')
    data.disableButton = !hasEnded
    // Without this a second render would leave two timers asking. The interval also starts afresh,
    // so a redraw puts off the next question.
    clearInterval(this.pollTimer)

    const message = document.createElement('div')
    Object.assign(message.style, {
      boxSizing: 'border-box',
      padding: '0 6%',
      textAlign: 'center',
      fontSize: `${fontEmToPx(data.bodyFontEm ?? 1)}px`,
    })
    message.innerHTML = textResolve(chooseText(data), app.controller.context)
    const parts: HTMLElement[] = [message]
    if (hasEnded) parts.push(createNextButton(data, tile.width ?? 0))
    // Removes only what the last render added; other content of the tile's element stays.
    for (const part of this.parts) part.remove()
    this.parts = parts
    tile.element?.append(...parts)
    // Measured after the append, since an element outside the document has no height.
    const height = parts.reduce((sum, { offsetHeight }) => sum + offsetHeight, 0)
    // A third of the free room goes above the message: a tile of 400 px with 100 px of content
    // gets a margin of (400 - 100) / 3 = 100 px.
    message.style.marginTop = `${Math.trunc(((tile.element?.clientHeight ?? 0) - height) / 3)}px`

    if (hasEnded) {
      clearPendingOperations()
      // The next pages show the clan as it is now, and the gold that is left.
      const { account, clans } = getPapi()
      clans.flush(clans.info)
      clans.flush(clans.accountinfo)
      account.flush(account.info)
    } else if (operation_id) {
      // In milliseconds. The first question comes after one whole interval and not at once.
      const interval = Number(app.controller.context['clan_operation_retry_delay'] ?? FOUNDING_RETRY_DELAY)
      // Binds the state that this render shows, so that an answer can tell whether the page has
      // moved on since the question.
      this.pollTimer = setInterval(() => this.poll(tile, operation_id, operation_state), interval)
    }
  }

  private poll(tile: Tile, operationId: number, shownState: string | undefined): void {
    getPapi().clans.operationinfo(
      app.controller.access_token,
      { operation_id: operationId },
      (error: unknown, answer: unknown) => {
        const data = tile.data as OperationData
        // The page is gone, or an earlier answer has changed it.
        if (this.isDestroyed || data.operation_state !== shownState) return
        // An error that tells nothing about the operation, or an empty answer, is passed over; the
        // timer runs on and asks again.
        if (error ? saysNothing(error) : !answer) return
        // When the handler takes care of an expired login, the operation isn't reported as failed.
        if (error && isExpired(error) && getPapi().handleError(error)) return
        // The answer is keyed by the operation's id, as in { 5: { state: 'ready' } }.
        const operation = readRecord(getObjectValue(answer, String(operationId)))
        // An answer without a state, or an error that got this far, counts as a failure and
        // thereby ends the polling.
        const state = readText(operation['state']) || 'error'
        if (!operation['state']) data.errorMsg = describeFailure(error)
        // Nothing is redrawn, and the timer of the last render goes on.
        if (state === shownState) return
        data.operation_state = state
        // When the page came, the server may not have known the change yet.
        Object.assign(data, readOperationTexts(operation))
        getApplet().updateOperationId(operationId, state, getObjectValue(operation, 'type_data') ?? {})
        // Adds nothing to the context; the call serves to draw the tile with its new state. It
        // must come before the placing below, which needs the new size.
        app.controller.UpdateContext({}, false, tile)
        // With its button the end takes more room.
        tile.placeAround()
      },
    )
  }

  override Destroy(): void {
    this.isDestroyed = true
    clearInterval(this.pollTimer)
  }
}

function chooseText({ operation_state, pendingText, successText, failedText, errorMsg }: OperationData): unknown {
  switch (operation_state) {
    case 'running':
    case 'postponed':
      return pendingText
    case 'ready':
      return successText
    case 'cancel':
      // A cancelled operation shows both texts, whereas after an error the server's message
      // replaces the general one.
      return errorMsg ? `${failedText}\n${errorMsg}` : failedText
    case 'error':
      return errorMsg || failedText
    default:
      return ''
  }
}

function createNextButton({ headerFontEm, fontEm, backgroundStyle }: OperationData, width: number): HTMLElement {
  const box = document.createElement('div')
  // 60% of the width after a margin of 20% centres the box: a tile of 500 px gives a box of 300
  // that starts at 100.
  Object.assign(box.style, {
    width: `${Math.trunc(0.6 * width)}px`,
    marginLeft: `${Math.trunc(0.2 * width)}px`,
    marginTop: '50px',
  })
  const button = document.createElement('div')
  button.className = 'guestloginbutton font1'
  button.style.fontSize = `${fontEmToPx(headerFontEm ?? fontEm ?? 1)}px`
  const label = document.createElement('div')
  label.className = backgroundStyle ?? ''
  label.style.marginTop = '10px'
  label.textContent = textResolve('::button_label_next')
  button.append(label)
  box.append(button)
  return box
}

/** Nothing draws a clan by this name yet. */
export class ClanInformation_Renderer extends TileRenderer {
  override RenderHTML(): void {}
}

/** Shows the message of the error code that the tile has as its title. */
export class TestErrorButton_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    // The title is wrapped as `code`, the property in which an error carries its code.
    showClanErrorMessage(this, getClansErrorMessage({ code: tile.data['title'] }))
  }
}
