import { app } from '../../core/app.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getBraintreeClientToken, getPurchasingMethods, type PaymentMethodInfo } from '../../core/premium_purchasing.ts'
import { isAwaited } from '../data_resolvers/report_error.ts'

/** What a tap beside a method's name asks for. */
export interface MethodAction {
  edit: boolean
  remove: boolean
  method: PaymentMethodInfo
}

/** Lists how the player can pay, with the parts of the list's template that a method has or lacks. */
export class PremiumPaymentMethods_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const saveTo = String(this.getValue('saveTo') ?? '')
    getPurchasingMethods((error, answer) => {
      const methods = answer as PaymentMethodInfo[] | null | undefined
      if (methods) {
        // For the forms that the list leads to: the token of the login may have run out, as after a night in the background.
        getBraintreeClientToken()
      } else {
        console.log(`The payment methods can't be listed: ${error ?? 'no list'}`)
        if (!this.def.optional && isAwaited(this)) app.controller.ShowError()
      }
      for (const method of methods ?? []) this.complete(method)
      // A list from before may show what has been removed.
      this.setValue(saveTo, methods ?? undefined)
      callback()
    })
  }

  private complete(method: PaymentMethodInfo): void {
    const { is_bound, commission } = method
    const deletediv = (is_bound && this.getValue('deleteDiv')) || ''
    Object.assign(method, {
      editdiv: is_bound ? this.getValue('editDiv') : '',
      deletediv,
      commissionDiv: Number(commission) > 0 ? this.getValue('commissionDiv') : '',
    })
    if (is_bound) addAction(method, 'editData', { edit: true, remove: false, method })
    if (deletediv) addAction(method, 'deleteData', { edit: false, remove: true, method })
  }
}

/** The context is copied as JSON, which can't hold a record that leads back to itself: so the action is not enumerated. */
function addAction(method: PaymentMethodInfo, name: 'editData' | 'deleteData', value: MethodAction): void {
  Object.defineProperty(method, name, { value })
}
