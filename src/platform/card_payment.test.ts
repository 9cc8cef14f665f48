/*
 * Checks when the payment forms open and when a press of the button counts as a payment. The forms
 * work on a real form element in the page, which is built anew for each test. Time is faked,
 * because both the delayed question and the guard against double taps depend on it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { showCardForm, showNativeForm } from './card_payment.ts'

/** As the local purchase host gives it out, and as a real one does. */
const [TEST_TOKEN, REAL_TOKEN] = ['test-cards-only', 'eyJ2ZXJzaW9uIjoyfQ==']

const texts = { cancelText: 'Cancel', title: 'Grey Lady', ctaText: 'Pay' }

const press = () => document.querySelector('button')!.click()

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance', 'setTimeout'] })
  document.body.innerHTML = '<form action="/checkout"><div id="form"></div><button></button></form>'
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  delete window.braintree
})

test.each([REAL_TOKEN, null])('with the token %s and without the provider nobody can pay', (token) => {
  const confirm = vi.spyOn(window, 'confirm')
  const paid = vi.fn()
  expect([showCardForm(token, 'form', paid), showNativeForm(token, texts, paid, paid)]).toEqual([false, false])
  // The question of the test account would come from a timer, so time must pass before its absence
  // proves anything.
  vi.advanceTimersByTime(1000)
  // Sent, the form would take the test's page away.
  press()
  expect([document.getElementById('form')?.innerHTML, confirm.mock.calls, paid.mock.calls]).toEqual(['', [], []])
})

test('the provider gets its own token, the element to fill, and who hears of the card', () => {
  const setup = vi.fn()
  window.braintree = { setup }
  const onPaymentMethodReceived = vi.fn()
  expect(showCardForm(REAL_TOKEN, 'form', onPaymentMethodReceived)).toBe(true)
  const options = { container: 'form', paypal: {}, onPaymentMethodReceived }
  expect(setup.mock.calls).toEqual([[REAL_TOKEN, 'dropin', options]])
})

test('a double tap that opens the form does not pay by its second half', () => {
  const paid = vi.fn()
  showCardForm(TEST_TOKEN, 'form', paid)
  vi.advanceTimersByTime(200)
  // At 200 ms the submit event is stopped before it reaches the listener of the test cards; at 700
  // ms it gets through, with the first card, a Visa, selected.
  press()
  expect(paid).not.toHaveBeenCalled()
  vi.advanceTimersByTime(500)
  press()
  expect(paid.mock.calls).toMatchObject([[{ details: { cardType: 'Visa' } }]])
})
