import { app } from '../../core/app.ts'
import { ClosePopup, type ControlStyle, type PopupAnswers, ShowPopup } from '../../core/controls.ts'
import { type DataRecord, readRecord, readText } from '../../core/data.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import { getPurchasingMethods, watchPage } from '../../core/premium_purchasing.ts'
import { needsSmsSetUp } from '../../core/purchase_state.ts'
import { inTime } from '../../core/syncObject.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { addBlock } from '../render_helper.ts'
import { replacePage } from '../renderers/button.ts'

export interface Country {
  /** Of ISO 3166-1, two capitals. */
  code: string
  name: string
}

/** How long the way into the shop waits to know whether it leads past the phone number, ms. */
const PATIENCE = 2000

const SHOP = 'shopMain'
const SMS_SET_UP = 'PremiumPurchase_SMSRequired'

/** The pages that are still to come on the way into the shop, the next one first. */
const stepsLeft = () => app.controller.context['layoutAfterComplete'] as string[] | null | undefined

/**
 * Shows the next page in place of this one, which Back must not lead to again.
 *
 * @param context updates of the global context
 */
export function takeNextStep(context?: DataRecord): void {
  const { controller } = app
  const next = stepsLeft()?.shift()
  // The page that the player has come from would stand in the history twice.
  if (next && !context && next === controller.navHistory.at(-1)?.payload) controller.popNavHistory()
  else if (next) replacePage('@curr', next, context)
}

/** Has a page follow in place of the shop. The context still has to get the steps that this gives. */
export function AddToLayoutAfterComplete(continueLayout: string): string[] {
  const steps = stepsLeft()
  if (!steps) return [continueLayout]
  const shop = steps.indexOf(SHOP)
  if (shop >= 0) steps.length = shop
  steps.push(continueLayout)
  return steps
}

/** Asks for the country in place of the page that needs it, and leads to the shop. */
export const chooseCountry = (): void =>
  replacePage('maincontent', 'PremiumShop_CountrySelector', { layoutAfterComplete: [SMS_SET_UP, SHOP] })

/** Asks for the number that codes go to, without which nothing can be bought, and leads back to the shop. */
export const setUpSms = (target: string): void =>
  app.controller.transition(target, SMS_SET_UP, { layoutAfterComplete: [SHOP] })

/** All countries below a text box that narrows them down. */
export class PremiumPaymentSelectCountry_Renderer extends TileRenderer {
  private tile: Tile | undefined
  private all: readonly Country[] = []
  private list: HTMLElement | undefined

  override RenderHTML(tile: Tile): void {
    // Drawn again, the page keeps what was typed.
    if (this.list) return
    this.tile = tile
    this.all = tile.data['listdata'] as Country[]
    addBlock(tile, tile.data['editboxHtml'])
    this.showList()
    const input = document.getElementById(readText(tile.data['inputBoxId']))
    input?.addEventListener('input', () => {
      this.FilterNations((input as HTMLInputElement).value.toLowerCase())
      this.showList()
    })
  }

  private showList(): void {
    const { tile } = this
    if (!tile) return
    this.list?.remove()
    tile.ClearTouchElementData()
    this.list = addBlock(tile, tile.data['nationListHtml'])
  }

  FilterNations(filterText: string): void {
    const listdata = this.all.filter(({ name }) => name.toLowerCase().includes(filterText))
    if (this.tile) this.tile.data['listdata'] = listdata
  }
}

/** Takes a tapped country for the one that the player pays in, once he has confirmed it. */
export class CountryButton_TouchHandler extends TouchHandler implements PopupAnswers {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const touched = tile.GetTouchElementData(touchController.touchElement)
    if (!touched) return
    app.controller.context['selectedCountry'] = readRecord(touched)['data']
    const { popUpLayout, controlStyle } = tile.data
    const data = { closeText: '::button_no', okayText: '::button_yes', buttonTextClass: 'font3 colorw4' }
    this.ShowUIFeedback(tile, touchController.touchElement).then(() => {
      const params = { touchHandler: this, data }
      ShowPopup(tile, readText(popUpLayout), touchController, params, controlStyle as ControlStyle | undefined)
    })
  }

  OnPopupOkay(tile: Tile): void {
    ClosePopup(tile)
    const { controller } = app
    const { code } = controller.context['selectedCountry'] as Country
    controller.userStatedCountry = code
    controller.UserCountrySet = true
    // The purchase host knows no guests.
    if (controller.igp_2fa_required !== undefined || !controller.access_token) {
      takeNextStep()
      return
    }
    const isStillThere = watchPage()
    let failure: string | null = null
    // The shop shows its prices without it, and asks for the phone number when he pays.
    const goOn = inTime(() => {
      // The player has gone on by himself.
      if (!isStillThere()) return
      if (failure !== null) {
        controller.ShowError()
        return
      }
      if (!needsSmsSetUp(controller) && stepsLeft()?.[0] === SMS_SET_UP) stepsLeft()?.shift()
      takeNextStep()
    }, PATIENCE)
    getPurchasingMethods((error) => {
      failure = error
      goOn()
    })
  }
}
