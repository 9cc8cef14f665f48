import { app } from '../../core/app.ts'
import { readRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { needsSmsSetUp } from '../../core/purchase_state.ts'
import { inTime } from '../../core/syncObject.ts'

/** How long a menu waits to know where its button leads: the shop asks what is still open, ms. */
const PATIENCE = 300

/** Asks where the player pays, and how, unless that is known. Goes on whatever comes of it. */
function learnHowToPay(callback: () => void): void {
  const { access_token, userStatedCountry, igp_2fa_required } = app.controller
  if (!access_token || igp_2fa_required !== undefined || userStatedCountry === '') {
    callback()
    return
  }
  import('../../core/purchasing/payment_methods.ts').then(
    ({ getPurchasingMethods }) => getPurchasingMethods(callback),
    callback,
  )
}

/** Has a button lead to the shop, past the questions for the country and the phone number where they are still open. */
export class PremiumShopCheckCountry_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const goOn = inTime(() => {
      this.findWay()
      callback()
    }, PATIENCE)
    learnHowToPay(() => {
      // The button is there already, and may not have been tapped yet.
      if (!goOn()) this.findWay()
    })
  }

  private findWay(): void {
    const [shop, selectCountry, setUpSms] = ['layoutShop', 'layoutSelectCountry', 'layoutSet2fa'].map((name) =>
      this.getValue(name),
    )
    if (app.controller.userStatedCountry === '') this.leadTo(selectCountry, [setUpSms, shop])
    else if (needsSmsSetUp(app.controller)) this.leadTo(setUpSms, [shop])
    else this.leadTo(shop)
  }

  /** @param layoutAfterComplete what follows on the first page */
  private leadTo(layoutName: unknown, layoutAfterComplete?: unknown[]): void {
    this.setValue('targetLayout', layoutName)
    this.tile.data['targetContext'] = Object.assign(readRecord(this.tile.data['targetContext']), {
      layoutAfterComplete,
    })
  }
}
