/*
 * Takes a catalog item from the tap through confirmation and invoice to the page that tells how it
 * ended. The item lives in the controller's context under 'purchase_item', and the steps hand it
 * on there: the tap stores it, the confirmed popup writes the invoice id and any doubt onto it,
 * and the polling renderer reads the id back. The id must therefore be on the item before the next
 * page is drawn. Answers may come late, so each step checks that it still applies before it
 * changes the page.
 */
import { app } from '../../core/app.ts'
import { safeParse } from '../../core/apptools.ts'
import { ClosePopup, type ControlStyle, type PopupAnswers, ShowPopup } from '../../core/controls.ts'
import { type DataRecord, readRecord, readText } from '../../core/data.ts'
import { TileRenderer, TouchHandler, type TouchResult } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { beginPayment, holdPage, showEnd, watchPage } from '../../core/premium_purchasing.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { request } from '../../platform/http.ts'
import { addBlock } from '../render_helper.ts'
import { replacePage } from '../renderers/button.ts'
import { mustWait } from './payment_under_way.ts'
import type { CatalogItem } from './purchasing_catalog.ts'

/** How often the web API is asked what has become of an invoice, ms. */
const POLL_INTERVAL = 2000

/**
 * The word becomes the last part of the request's path.
 */
type InvoiceCall = 'create' | 'status'

/** The answer is empty when none came, and after a refusal. */
function askForInvoice(
  call: InvoiceCall,
  fields: DataRecord,
  callback: (answer: DataRecord, isRefused: boolean) => void,
): void {
  // Every field goes out as text, and a missing one as the empty text: a cost of 250 is sent as
  // "250", an absent one as "". The caller's fields are spread last, so they would win over the
  // two common ones.
  const { controller } = app
  const { api, appId } = controller.getRealmConfig() ?? {}
  const form = { application_id: appId, access_token: controller.access_token, ...fields }
  const texts = Object.entries(form).map(([name, value]) => [name, String(value ?? '')])
  // A failure counts as a refusal only from status 400 up. With any lower status the callback gets
  // false, which lets callers tell a decided request from one whose fate is unknown.
  request(
    { method: 'POST', url: `${api}/psszeph/invoice/${call}/`, fields: Object.fromEntries(texts) },
    (failure, answer) => callback(readRecord(safeParse(answer)), !!failure && failure.status >= 400),
  )
}

/** The invoice may be paid all the same. The error page says so, and no more what went wrong with another purchase. */
function noteDoubt(isDoubtful: boolean): void {
  const { context } = app.controller
  context['purcahse_error'] = undefined
  // Written on each call, also with undefined, so that an item tried a second time does not keep
  // the message of the first attempt. The item must already be in the context.
  readRecord(context['purchase_item'])['doubt'] = isDoubtful ? textResolve('::premium_unanswered_message') : undefined
}

/** Buys an item for the game's own currency, once the player has confirmed it. */
export class PurchaseItem_TouchHandler extends TouchHandler implements PopupAnswers {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const { catalogItem } = readRecord(tile.GetTouchElementData(touchController.touchElement))
    if (!catalogItem || mustWait(tile, touchController)) return
    // Stored before the popup opens, because OnPopupOkay is given only the tile and finds the item
    // here.
    app.controller.context['purchase_item'] = catalogItem
    const { popupButtonClass, popupButtonTextClass, controlStyle, popUpLayout } = tile.data
    const data = {
      catalogItem,
      closeText: '::label_no',
      okayText: '::button_yes',
      ...(popupButtonClass ? { buttonClass: readText(popupButtonClass) } : {}),
      ...(popupButtonTextClass ? { buttonTextClass: readText(popupButtonTextClass) } : {}),
    }
    // The popup waits until the feedback is over. This handler is passed along to receive the
    // popup's answer.
    this.ShowUIFeedback(tile).then(() => {
      ShowPopup(
        tile,
        String(popUpLayout),
        touchController,
        { touchHandler: this, data, stakes: 'final' },
        controlStyle as ControlStyle | undefined,
      )
    })
  }

  OnPopupOkay(tile: Tile): void {
    // Without an open popup in the tile's cache an okay is ignored, so it creates no invoice.
    if (!tile.cache['popup']) return
    ClosePopup(tile)
    const { controller } = app
    const endPayment = beginPayment()
    const isStillThere = watchPage()
    // Held in a local variable, so that the answer is applied to the item that was confirmed,
    // whatever the context holds by then.
    const item = controller.context['purchase_item'] as CatalogItem
    const fields = { mobile_app: 'zeph_a', item_id: item.item_id, gold: item.cost?.gold }
    askForInvoice('create', fields, ({ status, data }) => {
      // Comes before the check of the page, so that the payment is ended even when the player has
      // gone elsewhere.
      if (!endPayment()) return
      // Who has left the shop stays where he is.
      if (!isStillThere()) return
      // The context may have changed during the request, and both noteDoubt and the polling
      // renderer look for the item there.
      controller.context['purchase_item'] = item
      item.invoice_id = status === 'ok' ? readRecord(data)['invoice_id'] : undefined
      // Only 'error' rules an invoice out. No answer at all, or 'ok' without an id, leaves it open
      // whether one exists, and so counts as doubt.
      noteDoubt(!item.invoice_id && status !== 'error')
      if (item.invoice_id) {
        controller.transition('@curr', readText(tile.data['successLayout']))
        holdPage()
      } else showEnd('maincontent', readText(tile.data['errorLayout']))
    })
  }
}

/** Says that a purchase is under way, and goes on when it is decided. */
export class ShopCheckStatus_Renderer extends TileRenderer {
  /**
   * Set while the polling runs. It also tells a repeated drawing and a late answer whether there
   * is anything to do.
   */
  private timer: ReturnType<typeof setInterval> | undefined

  override RenderHTML(tile: Tile): void {
    if (this.timer !== undefined) return
    addBlock(tile, tile.data['html'])

    // Read once, so all polls ask about the same invoice even if the context changes later.
    const { invoice_id } = readRecord(app.controller.context['purchase_item'])
    const ask = () =>
      askForInvoice('status', { invoice_id }, (answer, isRefused) => this.follow(tile, answer, isRefused))
    // The first question goes out after one full interval, not at once.
    this.timer = setInterval(ask, POLL_INTERVAL)
  }

  private follow(tile: Tile, answer: DataRecord, isRefused: boolean): void {
    // An answer may still be on its way when the tile is destroyed; it must not change the page
    // then.
    if (this.timer === undefined) return
    // A lost answer is an empty record, so its status becomes 0 and the polling goes on. A refusal
    // gives undefined instead, which passes the next check and ends on the error page with the
    // doubt noted.
    const status = isRefused ? undefined : (readRecord(answer['data'])['status'] ?? 0)
    if (status === 0) return
    noteDoubt(isRefused)
    const isPaid = status === 1 || status === 3
    const outcome = isPaid ? 'successLayout' : status === -3 ? 'getGoldLayout' : 'errorLayout'
    showEnd('maincontent', readText(tile.data[outcome]))
  }

  override Destroy(): void {
    clearInterval(this.timer)
    // clearInterval alone would leave the old handle behind; follow would then accept late
    // answers, and RenderHTML would not start again.
    this.timer = undefined
  }
}

/** Leads from a finished purchase back to the shop. */
export class SarvelShopSuccess_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): TouchResult {
    const { data } = readRecord(tile.GetTouchElementData(touchController.touchElement))
    const { continueId, target, targetLayout, targetContext } = tile.data
    // The test for empty data is needed besides the comparison: with no continueId set, a touch
    // without data would otherwise match, undefined being equal to undefined.
    if (!data || data !== continueId) return false
    replacePage(readText(target), readText(targetLayout), readRecord(targetContext))
    return true
  }
}
