import { app } from '../../core/app.ts'
import { ClosePopup, type ControlStyle, type PopupAnswers, ShowPopup } from '../../core/controls.ts'
import { type DataRecord, isRecord, readRecord, readText } from '../../core/data.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import {
  type PaymentMethodInfo,
  unbindIGPPaymentMethod,
  watchChoice,
  watchPage,
} from '../../core/premium_purchasing.ts'
import { needsSmsSetUp } from '../../core/purchase_state.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { type IsMeant, watchDoubleTap } from '../../platform/double_tap.ts'
import { addBlock } from '../render_helper.ts'
import { ChoiceHandler } from '../renderers/choice_handler.ts'
import { amountToPay } from './amount_to_pay.ts'
import { setUpSms } from './country_choice.ts'
import type { MethodAction } from './payment_method_list.ts'
import { mustWait } from './payment_under_way.ts'
import type { ShopItem } from './premium_shop_items.ts'

interface MethodListData {
  target?: string
  /** Shown while a linked method pays, or asks for the code from an SMS first. */
  inProgressLayout?: string
  twoFactorLayout?: string
  /** By the method's id. */
  linkPaymentMethodLayouts?: Record<string, string>
  /** Only where methods are managed, and nothing is bought. */
  delinkPopUpLayout?: string
  controlStyle?: ControlStyle
  layoutOnError?: string
}

/** How the player pays, or what he links or removes. */
export const chosenMethod = () => readRecord(app.controller.context['igp_payment_method']) as PaymentMethodInfo

/** Answers a list of payment methods: it pays with one, links or edits one, or removes one. */
export class PaymentMethod_TouchHandler extends TouchHandler implements PopupAnswers {
  private isMeant: IsMeant | undefined

  override initializeTile(): void {
    this.isMeant ??= watchDoubleTap()
  }

  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const { data } = readRecord(tile.GetTouchElementData(touchController.touchElement))
    if (!isRecord(data) || !this.isMeant?.(paysAtOnce(tile, data) ? 'final' : 'passing')) return
    const { edit, remove, method } = data as Partial<MethodAction>
    if (remove && method) this.askToRemove(tile, method, touchController)
    else if (mustWait(tile, touchController)) return
    else if (!isManaging(tile) && needsSmsSetUp(app.controller)) setUpSms(readText(tile.data['target']))
    else if (edit && method) openForm(tile, method)
    else if (!data['is_bound']) openForm(tile, data as PaymentMethodInfo)
    else if (!isManaging(tile)) pay(tile, data as PaymentMethodInfo)
  }

  private askToRemove(tile: Tile, method: PaymentMethodInfo, touchController: TouchController): void {
    const { payment_method, display_name } = method
    const { target, delinkPopUpLayout, controlStyle, layoutOnError } = tile.data as MethodListData
    const { context } = app.controller
    Object.assign(context, { delinkDisplayName: display_name, igp_payment_method: { payment_method } })
    if (layoutOnError) Object.assign(context, { payment_target: target, layoutOnError })
    const data = { closeText: '::button_no', okayText: '::button_yes', buttonTextClass: 'font3 colorw4' }
    this.ShowUIFeedback(tile, touchController.touchElement).then(() => {
      const params = { touchHandler: this, data, stakes: 'final' } as const
      ShowPopup(tile, readText(delinkPopUpLayout), touchController, params, controlStyle)
    })
  }

  OnPopupOkay(tile: Tile): void {
    ClosePopup(tile)
    removeChosen(tile, () => app.controller.UpdateContext({ igp_payment_method: null }, true))
  }
}

/** Removes the chosen method. The tile takes no taps meanwhile: asked twice, the purchase host would refuse the second. */
function removeChosen(tile: Tile, callback: () => void): void {
  const { element } = tile
  const id = readText(chosenMethod().payment_method)
  if (!element || element.ariaBusy) return
  if (!app.controller.igp_methods?.[id]) {
    // It is gone already, and the page from before that.
    callback()
    return
  }
  element.ariaBusy = 'true'
  const isStillThere = watchPage()
  const isStillChosen = watchChoice()
  const goOn = () => {
    // The page may show it until the new list is there.
    delete app.controller.igp_methods?.[id]
    // Who has left meanwhile stays where he is.
    if (isStillThere() && isStillChosen()) callback()
  }
  unbindIGPPaymentMethod(id, goOn, () => {
    element.ariaBusy = null
  })
}

const isManaging = (tile: Tile) => !!(tile.data as MethodListData).delinkPopUpLayout

/** What isn't linked yet has a form to fill in first, but that of PayPal is its own. */
const paysAtOnce = (tile: Tile, { is_bound, payment_method }: DataRecord) =>
  !isManaging(tile) && (!!is_bound || payment_method === 'braintree_paypal')

function choose(tile: Tile, method: PaymentMethodInfo, layoutName = '', more?: DataRecord): void {
  const { target = '', inProgressLayout, twoFactorLayout, layoutOnError } = tile.data as MethodListData
  // In the settings no item may be left that a link would pay for.
  const purchase_item = isManaging(tile) ? null : (app.controller.context['purchase_item'] as ShopItem | null)
  const amount_to_pay = amountToPay(purchase_item, method)
  // The page has shown no price when the item has lost it since the player has opened it.
  const mayGoOn = isManaging(tile) || amount_to_pay
  app.controller.transition(target, mayGoOn ? layoutName : layoutOnError, {
    purchase_item,
    igp_payment_method: method,
    amount_to_pay,
    payment_target: target,
    inProgressLayout,
    twoFactorLayout,
    ...more,
  })
}

function pay(tile: Tile, method: PaymentMethodInfo): void {
  const { inProgressLayout, twoFactorLayout } = tile.data as MethodListData
  const { igp_2fa_required, igp_2fa_enabled } = app.controller
  const layoutName = igp_2fa_required || igp_2fa_enabled ? twoFactorLayout : inProgressLayout
  choose(tile, method, layoutName, { IGPProcessingReason: 'purchaseOTP' })
}

/** Opens the form that links the method, or links it anew. */
function openForm(tile: Tile, method: PaymentMethodInfo): void {
  const { linkPaymentMethodLayouts } = tile.data as MethodListData
  choose(tile, method, linkPaymentMethodLayouts?.[method.payment_method])
}

/** Adds the line that removes the chosen method, if it is linked. */
export function showUnbindLine(tile: Tile): void {
  if (chosenMethod().is_bound) addBlock(tile, tile.data['unbindHtml'])
}

/** Removes the method whose form the tile shows. */
export class PremiumPaymentUnbind_TouchHandler extends ChoiceHandler {
  protected override readonly stakes = 'final'

  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const { controller } = app
    const { target, layoutOnError } = tile.data
    if (target) controller.context['payment_target'] = target
    if (layoutOnError) controller.context['layoutOnError'] = layoutOnError
    if (!tile.GetTouchElementData(touchController.touchElement)) return
    const goOn = () => {
      // The form and its next steps have no pages of their own in the history: what has opened it is still the current one.
      if (tile.destroyed) return
      if (controller.context['purchase_item']) controller.handleBackButton()
      else controller.transition('@curr', '@curr')
    }
    this.ShowUIFeedback(tile, touchController.touchElement).then(() => removeChosen(tile, goOn))
  }
}
