/*
 * Draws the card form's tile outside a page, with the purchase and payment method set in the
 * context, and reads the button's words from the tile's data.
 */
import { expect, test } from 'vitest'
import { createNavalApp } from '../../../test/support/naval_app.ts'
import { Tile } from '../../core/tilex/index.ts'
import { PremiumPaymentBraintreeUI_Renderer } from './card_forms.ts'

const priced = (price: unknown, currency = '$') => ({ use_price: { currency, price } })

// 10.1 with 5 % comes to 10.605, which has to round up to 10.61. Without a commission the price
// stays as written, with no decimals added.
test.each([
  [priced(9.99), 0.05, 'Pay $10.49'],
  [priced(10), 0.1, 'Pay $11.00'],
  [priced(10.1), 0.05, 'Pay $10.61'],
  [priced(10, 'CHF'), 0, 'Pay CHF10'],
  [{ name: 'For nothing' }, 0.05, 'OK'],
  [null, 0.05, 'OK'],
])('%j with the commission %d: "%s"', (purchase_item, commission, words) => {
  const { controller } = createNavalApp()
  Object.assign(controller, { braintreeClientToken: 'abc' })
  controller.context = { purchase_item, igp_payment_method: { payment_method: 'braintree_credit_card', commission } }
  const tile = new Tile('form')
  tile.SetData({})
  tile.EnsureElement()
  new PremiumPaymentBraintreeUI_Renderer().RenderHTML(tile)
  expect(tile.data['priceStr']).toBe(words)
})
