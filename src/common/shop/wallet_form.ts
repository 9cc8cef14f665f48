import { app } from '../../core/app.ts'
import { readText } from '../../core/data.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import { CheckSMSToggle } from '../../core/premium_purchasing.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { addBlock } from '../render_helper.ts'
import { chosenMethod, showUnbindLine } from './payment_methods.ts'
import { keepOutcome } from './purchase_steps.ts'

interface WalletField {
  /** The tile data's key for the input's id. */
  idKey: string
  /** Where the purchase client looks for the text. */
  keptAs: 'igp_yandex_login' | 'igp_yandex_duration' | 'igp_yandex_sum' | 'igp_qiwi_username' | 'ipg_platbox_id'
  /** Its name among what is kept with the link, if it is. */
  meta?: string
  isOptional?: true
}

/** By method, the form's template in the tile data, and what is typed into it. */
const forms = new Map<unknown, { template: string; fields: WalletField[] }>([
  [
    'igp_yandex_money',
    {
      template: 'YandexHtml',
      fields: [
        { idKey: 'yandexLoginId', keptAs: 'igp_yandex_login', meta: 'login' },
        { idKey: 'yandexDurationId', keptAs: 'igp_yandex_duration', meta: 'duration', isOptional: true },
        { idKey: 'yandexSumId', keptAs: 'igp_yandex_sum', meta: 'sum' },
      ],
    },
  ],
  [
    'igp_qiwi',
    { template: 'QiwiHtml', fields: [{ idKey: 'qiwiUsernameId', keptAs: 'igp_qiwi_username', meta: 'username' }] },
  ],
  ['igp_platbox', { template: 'PlatboxHtml', fields: [{ idKey: 'platboxIdId', keptAs: 'ipg_platbox_id' }] }],
])

/** Shows the form of the chosen e-wallet. Drawn again, the page keeps what was typed. */
export class PremiumPaymentYandexQiwiUI_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const method = chosenMethod()
    const form = forms.get(method.payment_method)
    if (!form || tile.cache['form']) return
    const element = addBlock(tile, tile.data[form.template])
    tile.cache['form'] = element
    showUnbindLine(tile)

    const metaUpdate: Record<string, string> = {}
    method.metaUpdate = metaUpdate
    for (const { idKey, keptAs, meta } of form.fields) {
      app.controller[keptAs] = ''
      const input = element.querySelector<HTMLInputElement>(`#${CSS.escape(readText(tile.data[idKey]))}`)
      input?.addEventListener('input', () => {
        app.controller[keptAs] = input.value
        if (meta) metaUpdate[meta] = input.value
      })
    }
  }
}

/** An e-wallet's link always needs a code from an SMS, whatever the player has chosen for his purchases. */
const reasons = {
  enableSMS: 'bindYandexQiwiEnable2fa',
  disableSMS: 'bindYandexQieiDisable2fa',
  bindSMS: 'bindYandexQiwiSame2fa',
  bindNoSMS: 'bindYandexQiwiSame2fa',
}

/** Goes on from the form of an e-wallet, once it is filled in. */
export class PremiumPaymentYandexQiwiBind_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    const { controller } = app
    keepOutcome(tile)
    const form = forms.get(chosenMethod().payment_method)
    if (!form?.fields.every(({ keptAs, isOptional }) => isOptional || controller[keptAs])) return
    const step = CheckSMSToggle()
    if (step === 'badPhone') return
    const IGPProcessingReason = reasons[step]
    controller.transition('@curr', 'PremiumPurchase_EnterSMSCode', { igp_nonce: null, IGPProcessingReason })
  }
}
