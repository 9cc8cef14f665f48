import { app } from '../../core/app.ts'
import { asText, isRecord, readList, readRecord, readText } from '../../core/data.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import {
  beginPurchase,
  bindIGPPaymentMethod,
  ConfirmIGP2FAStatusChange,
  confirmBindIGPPaymentMethod,
  EnableIGP2FAStatus,
  endPurchase,
  makePayment,
  placeOrder,
} from '../../core/premium_purchasing.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { addBlock } from '../render_helper.ts'
import { takeNextStep } from './country_choice.ts'
import { chosenMethod } from './payment_methods.ts'
import { addContinue, PremiumPayment2FAUIOption_Renderer, purchaseDone, RenderSMSDiv } from './sms_option.ts'

/** px, both ways */
const SPINNER_SIZE = 128

// What is done with the item and the method that the context holds

/** @param onCodeSent the order waits for a code from an SMS */
function order(onCodeSent?: () => void): void {
  const { context, curNavEntry } = app.controller
  const { purchase_item } = context
  if (isRecord(purchase_item)) {
    placeOrder(chosenMethod().payment_method, asText(purchase_item['id']), onCodeSent)
    return
  }
  // The player has only linked a method, and goes on where he came from.
  endPurchase()
  app.controller.transition('@curr', curNavEntry?.payload)
}

function link(callback: () => void): void {
  const { payment_method, metaUpdate } = chosenMethod()
  const nonce = readText(app.controller.context['igp_nonce'])
  bindIGPPaymentMethod(payment_method, { nonce, ...(metaUpdate && { meta: metaUpdate }) }, callback)
}

const linkAndOrder = (onCodeSent?: () => void) => link(() => order(onCodeSent))

/** What a page with a code is for. */
interface CodePurpose {
  /** Has the purchase host send the code. None where the page before has done so. */
  begin?: () => void
  /** What the code confirms: a payment, the link of an e-wallet, or that SMS are sent for purchases from now on or no more. */
  confirms: 'payment' | 'wallet' | 'switch'
  message?: 'messageDisable2FADiv'
}

const payment: CodePurpose = { begin: order, confirms: 'payment' }
const wallet: CodePurpose = { begin: () => link(() => {}), confirms: 'wallet' }

/** By `IGPProcessingReason`, which the page before has set. */
const purposes = new Map<unknown, CodePurpose>([
  ['purchaseOTP', payment],
  ['bindBTSame2fa', { begin: linkAndOrder, confirms: 'payment' }],
  ['bindBTEnable2fa', { begin: () => EnableIGP2FAStatus(true), confirms: 'switch' }],
  ['bindEnable2fa', { confirms: 'switch' }],
  ['bindBTDisable2fa', { begin: () => EnableIGP2FAStatus(false), confirms: 'switch', message: 'messageDisable2FADiv' }],
  ['bindYandexQiwiEnable2fa', wallet],
  ['bindYandexQiwiSame2fa', wallet],
  ['bindYandexQieiDisable2fa', wallet],
])

/** What needs no code, by the same. */
const purchases = new Map<unknown, (onCodeSent: () => void) => void>([
  ['purchaseOTP', order],
  ['bindBT', linkAndOrder],
])

/** The purchase client shows there how it ends. */
export function keepOutcome({ data }: Tile): void {
  const { target: payment_target, layoutOnSuccess, layoutOnError } = data
  Object.assign(app.controller.context, { payment_target, layoutOnSuccess, layoutOnError })
}

/** Names the item and its price again, and takes the code that its order waits for. */
function askForCode({ data }: Tile): void {
  const { controller } = app
  controller.context['IGPProcessingReason'] = 'purchaseOTP'
  controller.transition(readText(data['target']), 'PremiumPurchase_EnterSMSCodeToConfirmPurchase')
}

/** Buys while the player waits. */
export class PremiumPaymentProcessing_Renderer extends TileRenderer {
  private spinner: HTMLElement | undefined

  override RenderHTML(tile: Tile): void {
    // Drawn again, the page must not buy again.
    if (this.spinner) return
    this.spinner = document.createElement('div')
    this.spinner.className = 'loading'
    const size = `${SPINNER_SIZE}px`
    const marginLeft = `${((tile.width ?? 0) - SPINNER_SIZE) / 2}px`
    Object.assign(this.spinner.style, { width: size, height: size, marginLeft })
    tile.element?.append(this.spinner)

    keepOutcome(tile)
    const buy = purchases.get(app.controller.context['IGPProcessingReason'])
    if (buy && beginPurchase()) buy(() => askForCode(tile))
  }
}

/** Has a code sent by SMS, unless one is on its way, and takes it. */
export class PremiumPaymentEnterSMS_Renderer extends TileRenderer {
  private field: HTMLInputElement | null | undefined

  override RenderHTML(tile: Tile): void {
    // Drawn again, the page keeps what was typed, and has no other code sent.
    if (this.field !== undefined) return
    keepOutcome(tile)
    const { controller } = app
    const purpose = purposes.get(controller.context['IGPProcessingReason'])
    addBlock(tile, purpose && tile.data[purpose.message ?? 'messageDiv'])
    const code = addBlock(tile, tile.data['smsDiv'])
    const field = code.querySelector<HTMLInputElement>(`#${CSS.escape(readText(tile.data['smsInputId']))}`)
    controller.igp_2fa_phoneUpdate = controller.igp_2fa_phone ?? ''
    controller.context['smsCode'] = ''
    field?.addEventListener('input', () => {
      field.removeAttribute('aria-invalid')
      controller.context['smsCode'] = field.value
    })
    this.field = field
    if (purpose?.begin && beginPurchase()) purpose.begin()
  }
}

/** Goes on with the code that was typed. The tile shows that it waits for the answer, and takes no taps meanwhile. */
export class PremiumPaymentSMSCode_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    keepOutcome(tile)
    const { element } = tile
    const { smsCode, IGPProcessingReason, purchase_item } = app.controller.context
    const purpose = purposes.get(IGPProcessingReason)
    if (!element || element.ariaBusy || !purpose || typeof smsCode !== 'string' || !smsCode) return
    const { payment_method } = chosenMethod()
    if (purpose.confirms === 'payment') {
      const order_uuid = readText(readRecord(purchase_item)['order_uuid'])
      // The order is still on its way.
      if (!order_uuid) return
      makePayment(payment_method, order_uuid, smsCode)
    } else if (purpose.confirms === 'wallet') {
      confirmBindIGPPaymentMethod(payment_method, smsCode, () => order(() => askForCode(tile)))
    } else {
      this.confirmSwitch(tile, element, smsCode)
    }
    element.ariaBusy = 'true'
  }

  private confirmSwitch(tile: Tile, element: HTMLElement, smsCode: string): void {
    const { igp_2fa_required, igp_2fa_enabled, context } = app.controller
    ConfirmIGP2FAStatusChange(!!(igp_2fa_required || igp_2fa_enabled), smsCode, (error, _answer, isRefused) => {
      // The player has gone on by himself.
      if (tile.destroyed) return
      if (error !== null) {
        // He can try another code.
        element.ariaBusy = null
        if (isRefused) document.getElementById(readText(tile.data['smsInputId']))?.setAttribute('aria-invalid', 'true')
        return
      }
      if (context['IGPProcessingReason'] !== 'bindEnable2fa') {
        linkAndOrder(() => askForCode(tile))
        return
      }
      takeNextStep(purchaseDone)
      if (!readList(context['layoutAfterComplete']).length) context['layoutAfterComplete'] = null
    })
  }
}

/** Leads on from a purchase, and offers to have an SMS confirm the next ones. */
export class PremiumPaymentSuccess_Renderer extends PremiumPayment2FAUIOption_Renderer {
  override RenderHTML(tile: Tile): void {
    if (this.tile) return
    this.tile = tile
    addBlock(tile, tile.data['headerHtml'])
    if (app.controller.igp_2fa_enabledOld) addContinue(tile)
    else RenderSMSDiv(tile)
  }
}
