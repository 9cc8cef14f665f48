import { app } from '../../core/app.ts'
import { readRecord, readText } from '../../core/data.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import { iconResolveName } from '../../core/image_resolver.ts'
import { textResolve } from '../../core/localization.ts'
import { CheckSMSToggle, EnableIGP2FAStatus } from '../../core/premium_purchasing.ts'
import { needsSmsSetUp } from '../../core/purchase_state.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { addBlock, type ButtonCache, type ButtonData, ButtonHelper_RenderButton, fontEmToPx } from '../render_helper.ts'
import { replacePage } from '../renderers/button.ts'
import { AddToLayoutAfterComplete } from './country_choice.ts'

interface SmsOptionData extends ButtonData {
  smsRequiredDiv?: string
  smsOptionalDiv?: string

  // The switch and its two words, where the player has the choice

  offText?: string
  onText?: string
  labelFont?: string
  labelTextSelectedColor?: string
  labelTextUnselectedColor?: string

  /** Without it there is no way on but by SMS. */
  continueId?: string
  continueDiv?: string
  phoneDiv?: string
  phoneInputId?: string
  sendSMSCodeId?: string

  target?: string
  EnterSMSCodeLayout?: string
  continueLayout?: string
}

/** Parts that the switch changes. */
interface SmsOptionCache extends ButtonCache {
  phoneDiv?: HTMLElement
  showPhoneDiv?: boolean
  continueDiv?: HTMLElement
  /** Only where there is a switch. */
  yesText?: HTMLElement
}

type Action = 'SMSNo' | 'SMSToggle' | 'SMSYes' | 'continueAfterPurchase' | 'sendSMS'

/** What a purchase leaves in the context; the next one must not find it. */
export const purchaseDone = { smsCode: null, purchase_item: null, igp_payment_method: null }

const dataOf = (tile: Tile) => tile.data as SmsOptionData
const cacheOf = (tile: Tile) => tile.cache as SmsOptionCache

/** An element of the block that a template names by its id. */
const partOf = (block: HTMLElement | undefined, id: string | undefined) =>
  id ? block?.querySelector<HTMLElement>(`#${CSS.escape(id)}`) : null

const phoneFieldOf = (tile: Tile) =>
  partOf(cacheOf(tile).phoneDiv, dataOf(tile).phoneInputId) as HTMLInputElement | null | undefined

const register = (tile: Tile, id: string | undefined, action: Action) =>
  tile.RegisterTouchElementDataById(id ?? '', { action })

/** Adds the way on from a purchase. */
export function addContinue(tile: Tile): HTMLElement {
  const { continueId, continueDiv } = dataOf(tile)
  register(tile, continueId, 'continueAfterPurchase')
  return addBlock(tile, continueDiv)
}

/**
 * Adds the choice whether an SMS confirms each purchase, or the word that it must, with the field for the phone number
 * and the way on without it.
 */
export function RenderSMSDiv(tile: Tile): void {
  const cache = cacheOf(tile)
  // Drawn again, the page keeps what was typed.
  if (cache.phoneDiv) return
  const { controller } = app
  const data = dataOf(tile)
  if (!controller.igp_2fa_required) {
    addBlock(tile, data.smsOptionalDiv)
    tile.element?.append(createSwitch(tile))
  } else if (needsSmsSetUp(controller)) {
    addBlock(tile, data.smsRequiredDiv)
  }
  if (data.continueId) cache.continueDiv = addContinue(tile)
  cache.phoneDiv = addBlock(tile, data.phoneDiv)
  register(tile, data.sendSMSCodeId, 'sendSMS')
  controller.igp_2fa_phoneUpdate = controller.igp_2fa_phone ?? ''
  phoneFieldOf(tile)?.addEventListener('input', () => {
    if (tile.renderer instanceof PremiumPayment2FAUIOption_Renderer) tile.renderer.OnPhoneUpdate()
  })
  showChoice(tile)
}

/** "No", the switch, and "Yes". */
function createSwitch(tile: Tile): HTMLElement {
  const data = dataOf(tile)
  const { fontEm = 1.5, labelFont = '', offText, onText, labelTextUnselectedColor = '' } = data
  const height = 3 * fontEmToPx(fontEm)
  const createPart = (id: string, action: Action, text?: string) => {
    const part = document.createElement('div')
    part.id = `${tile.elementId}_${id}`
    part.textContent = textResolve(text ?? '')
    register(tile, part.id, action)
    return part
  }
  const createLabel = (id: string, action: Action, text: string | undefined) => {
    const label = createPart(id, action, text)
    label.className = labelFont
    Object.assign(label.style, { fontSize: `${fontEm}em`, color: labelTextUnselectedColor })
    return label
  }

  const button = createPart('selectorButton', 'SMSToggle')
  data.litState = app.controller.igp_2fa_enabled ? 1 : 0
  ButtonHelper_RenderButton(tile, null, button, data, cacheOf(tile), 2 * height, height)
  const yesText = createLabel('yesText', 'SMSYes', onText)
  cacheOf(tile).yesText = yesText

  const row = document.createElement('div')
  row.className = 'smsswitch'
  row.append(createLabel('noText', 'SMSNo', offText), button, yesText)
  return row
}

/** The phone number is asked for while codes are to be sent and none can be yet; else the way on is open. */
function showChoice(tile: Tile): void {
  const { controller } = app
  const { igp_2fa_required: isRequired, igp_2fa_enabled: isEnabled } = controller
  const data = dataOf(tile)
  const cache = cacheOf(tile)
  const { phoneDiv, continueDiv, yesText, imgElem } = cache
  cache.showPhoneDiv = isRequired ? needsSmsSetUp(controller) : !!isEnabled
  if (phoneDiv) phoneDiv.hidden = !cache.showPhoneDiv
  if (continueDiv) continueDiv.hidden = cache.showPhoneDiv
  if (!yesText) return
  data.litState = isEnabled ? 1 : 0
  yesText.style.color = (isEnabled ? data.labelTextSelectedColor : data.labelTextUnselectedColor) ?? ''
  const picture = iconResolveName(data.img, data.hasLit, data.litState)
  if (imgElem && picture && imgElem.getAttribute('src') !== picture) imgElem.src = picture
}

/** Asks whether an SMS is to confirm each purchase, and for the phone number. */
export class PremiumPayment2FAUIOption_Renderer extends TileRenderer {
  protected tile: Tile | undefined

  override RenderHTML(tile: Tile): void {
    this.tile = tile
    RenderSMSDiv(tile)
  }

  /** Another number is being typed. */
  OnPhoneUpdate(): void {
    const field = this.tile && phoneFieldOf(this.tile)
    field?.removeAttribute('aria-invalid')
    app.controller.igp_2fa_phoneUpdate = field?.value ?? ''
    app.controller.igp_2fa_phoneChanged = true
  }
}

/** Answers the choice's switch and buttons. The purchase host hears of it when a number is sent. */
export class PremiumPayment2FAUIOption_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const { action } = readRecord(tile.GetTouchElementData(touchController.touchElement)) as { action?: Action }
    const { target, continueLayout } = dataOf(tile)
    const { controller } = app
    if (action === 'SMSNo') choose(tile, false)
    else if (action === 'SMSYes') choose(tile, true)
    else if (action === 'SMSToggle') choose(tile, !controller.igp_2fa_enabled)
    else if (action === 'sendSMS') sendCode(tile)
    else if (action === 'continueAfterPurchase') {
      // Back, or another look at this page, must not lead to a purchase that is over.
      replacePage(readText(target), continueLayout, purchaseDone)
    }
  }
}

function choose(tile: Tile, isEnabled: boolean): void {
  app.controller.igp_2fa_enabled = isEnabled
  app.controller.igp_2fa_phoneChanged = true
  showChoice(tile)
}

/** Has a code sent to the number, and goes on to where it is typed. */
function sendCode(tile: Tile): void {
  const { controller } = app
  if (CheckSMSToggle() === 'badPhone' || !controller.igp_2fa_phone) {
    phoneFieldOf(tile)?.setAttribute('aria-invalid', 'true')
    return
  }
  const { target = '', EnterSMSCodeLayout, continueLayout } = dataOf(tile)
  const layoutAfterComplete = AddToLayoutAfterComplete(readText(continueLayout))
  controller.transition(target, EnterSMSCodeLayout, { layoutAfterComplete, IGPProcessingReason: 'bindEnable2fa' })
  const codeTile = controller.GetContainer(target)?.container?.tileList[0]
  EnableIGP2FAStatus(true, (error, _answer, isRefused) => {
    // The request may be lost. Once the player has left this code's page, a new one would spoil that of the next page.
    if (error !== null && !isRefused && codeTile?.destroyed === false) EnableIGP2FAStatus(true)
  })
}

/** Layouts may name it, but none does: no page offers to send a code anew. */
export class PremiumResendSMSCode_TouchHandler extends TouchHandler {}
