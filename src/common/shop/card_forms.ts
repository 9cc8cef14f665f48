import { app } from '../../core/app.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { iconResolve } from '../../core/image_resolver.ts'
import { textResolve } from '../../core/localization.ts'
import { getBraintreeClientToken, HandleBrainTreePaymentReceived, watchChoice } from '../../core/premium_purchasing.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { type PaymentMethodResult, showCardForm, showNativeForm } from '../../platform/card_payment.ts'
import { forgetLastTap } from '../../platform/double_tap.ts'
import { addBlock } from '../render_helper.ts'
import { keptElement } from '../renderers/kept_element.ts'
import { mergeContextData } from '../renderers/markup.ts'
import { amountToPay } from './amount_to_pay.ts'
import { chosenMethod, showUnbindLine } from './payment_methods.ts'
import type { ShopItem } from './premium_shop_items.ts'

/** None where a method is linked in the settings. */
const itemToBuy = () => app.controller.context['purchase_item'] as ShopItem | null | undefined

/** Takes a form's result while the form is there, and the player still wants what he has opened it for. */
function whileWanted(tile: Tile, handle: (result: PaymentMethodResult) => void) {
  const isStillWanted = watchChoice()
  return (result: PaymentMethodResult) => {
    if (!tile.destroyed && isStillWanted()) handle(result)
  }
}

/** Says so in place of a form that the provider can't show. The next try has a new token, if that was what it lacked. */
function showUnavailable(tile: Tile): void {
  getBraintreeClientToken()
  const message = keptElement(tile, 'message', 'div')
  message.className = 'paymentform'
  message.textContent = textResolve('::payment_method_unavailable')
}

/** Shows the card provider's form. Drawn again, the page keeps what was typed. */
export class PremiumPaymentBraintreeUI_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    if (tile.cache['form']) return
    mergeContextData(tile)
    const amount = amountToPay(itemToBuy(), chosenMethod())
    tile.data['priceStr'] = amount ? `${textResolve('::label_pay')} ${amount}` : textResolve('::label_okay')
    if (!itemToBuy()) tile.data['image_url'] = iconResolve('zeph_logo')

    const form = addBlock(tile, tile.data['BThtml'])
    tile.cache['form'] = form
    const handle = whileWanted(tile, (result) => this.HandlePaymentReceived(result))
    if (!showCardForm(app.controller.braintreeClientToken, 'payment-form', handle)) {
      form.remove()
      showUnavailable(tile)
    }
    showUnbindLine(tile)
  }

  HandlePaymentReceived(result?: PaymentMethodResult | null): void {
    const isCard = chosenMethod().payment_method === 'braintree_credit_card'
    HandleBrainTreePaymentReceived(result && !isCard ? { ...result, details: undefined } : result)
  }
}

/** Opens the card provider's form for accounts, which the phone shows over the app. */
export class PremiumPaymentBraintreePayPalUI_Renderer extends TileRenderer {
  private isOpen = false

  override RenderHTML(tile: Tile): void {
    if (this.isOpen) return
    const item = itemToBuy()
    const texts = {
      cancelText: textResolve('::label_cancel'),
      title: item ? String(item['name'] ?? '') : textResolve('::label_bind_method'),
      ctaText: textResolve(item ? '::label_purchase' : '::label_bind_method'),
      amount: item ? (amountToPay(item, chosenMethod()) ?? textResolve('::label_okay')) : undefined,
    }
    const handle = whileWanted(tile, HandleBrainTreePaymentReceived)
    this.isOpen = showNativeForm(
      app.controller.braintreeClientToken,
      texts,
      (result) => {
        this.isOpen = false
        handle(result)
      },
      (error) => {
        this.isOpen = false
        console.log(`No account was linked: ${error}`)
        // The ways to pay come back under the finger that has just cancelled.
        forgetLastTap()
        // The page behind the form is empty. What has opened it is still the current one.
        if (!tile.destroyed) app.controller.transition('@curr', '@curr')
      },
    )
    if (!this.isOpen) showUnavailable(tile)
  }
}
