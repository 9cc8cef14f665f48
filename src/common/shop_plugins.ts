/**
 * The plug-ins of the naval game's shops, for both kinds of registry. The export names are the names that layouts use,
 * with the role's ending. They load when a shop is first opened.
 */

export {
  PremiumPaymentBraintreePayPalUI_Renderer,
  PremiumPaymentBraintreeUI_Renderer,
} from './shop/card_forms.ts'
export { CountryButton_TouchHandler, PremiumPaymentSelectCountry_Renderer } from './shop/country_choice.ts'
export { PremiumPaymentMethods_Resolver } from './shop/payment_method_list.ts'
export { PaymentMethod_TouchHandler, PremiumPaymentUnbind_TouchHandler } from './shop/payment_methods.ts'
export { PremiumShop_TouchHandler } from './shop/premium_shop.ts'
export { PremiumShopItems_Resolver } from './shop/premium_shop_items.ts'
export {
  PremiumPaymentEnterSMS_Renderer,
  PremiumPaymentProcessing_Renderer,
  PremiumPaymentSMSCode_TouchHandler,
  PremiumPaymentSuccess_Renderer,
} from './shop/purchase_steps.ts'
export { PurchasingCatalog_Resolver } from './shop/purchasing_catalog.ts'
export {
  PurchaseItem_TouchHandler,
  SarvelShopSuccess_TouchHandler,
  ShopCheckStatus_Renderer,
} from './shop/sarvel_shop.ts'
export {
  PremiumPayment2FAUIOption_Renderer,
  PremiumPayment2FAUIOption_TouchHandler,
  PremiumResendSMSCode_TouchHandler,
} from './shop/sms_option.ts'
export {
  PremiumPaymentYandexQiwiBind_TouchHandler,
  PremiumPaymentYandexQiwiUI_Renderer,
} from './shop/wallet_form.ts'
