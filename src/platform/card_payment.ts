import { watchDoubleTap } from './double_tap.ts'

/** What the provider's forms hand back: its word for the card or account, and how to show it to the user. */
export interface PaymentMethodResult {
  nonce?: string
  details?: { cardType?: string; lastTwo?: string }
  email?: string
}

export interface NativeFormTexts {
  cancelText: string
  title: string
  /** The words on the button that pays or links. */
  ctaText: string
  amount?: string
}

type ResultCallback = (result: PaymentMethodResult) => void
type FailureCallback = (error: unknown) => void

declare global {
  interface Window {
    /** The provider's phone plug-in. */
    BraintreePlugin?: {
      initialize(clientToken: string, success: () => void, failure: FailureCallback): void
      presentDropInPaymentUI(texts: NativeFormTexts, success: ResultCallback, failure: FailureCallback): void
    }
    /** The provider's client for web pages, on installations that add it to the start page. */
    braintree?: {
      setup(clientToken: string, integration: 'dropin', options: WebFormOptions): void
    }
  }
}

interface WebFormOptions {
  container: string
  paypal: object
  onPaymentMethodReceived: ResultCallback
}

/** Prepares the phone's native form. Without the plug-in nothing is called. */
export function initNativeForm(clientToken: string, success: () => void, failure: FailureCallback): void {
  window.BraintreePlugin?.initialize(clientToken, success, failure)
}

/**
 * Opens the phone's native form for an account.
 *
 * @returns whether it could be opened
 */
export function showNativeForm(
  clientToken: string | null | undefined,
  texts: NativeFormTexts,
  success: ResultCallback,
  failure: FailureCallback,
): boolean {
  if (window.BraintreePlugin) {
    window.BraintreePlugin.presentDropInPaymentUI(texts, success, failure)
  } else if (clientToken === TEST_TOKEN) {
    // Like the phone's form, it comes when the page stands.
    setTimeout(() => {
      const question = [texts.title, texts.amount, texts.ctaText].filter(Boolean).join('\n')
      if (window.confirm(question)) success(testAccount)
      else failure('No account was chosen.')
    })
  } else {
    return false
  }
  return true
}

/**
 * Fills an element with the provider's form for cards. The form around the element is never sent: what it would send
 * comes to the callback.
 *
 * @returns whether the provider can show its form
 */
export function showCardForm(
  clientToken: string | null | undefined,
  elementId: string,
  callback: ResultCallback,
): boolean {
  const element = document.getElementById(elementId)
  const isMeant = watchDoubleTap()
  element?.closest('form')?.addEventListener('submit', (event) => {
    // Whatever becomes of the provider's client: sent, the form would take the page away from the app.
    event.preventDefault()
    if (!isMeant('final')) event.stopImmediatePropagation()
  })
  if (clientToken === TEST_TOKEN) {
    showTestCards(element, callback)
  } else if (window.braintree && clientToken) {
    const options = { container: elementId, paypal: {}, onPaymentMethodReceived: callback }
    window.braintree.setup(clientToken, 'dropin', options)
  } else {
    return false
  }
  return true
}

/** What the local purchase host gives out, and no other: only where nothing real is sold can tests pay. */
const TEST_TOKEN = 'test-cards-only'

const testAccount: PaymentMethodResult = { nonce: 'fake-paypal-one-time-nonce', email: 'player@example.com' }
const testCards: PaymentMethodResult[] = [
  { nonce: 'fake-valid-visa-nonce', details: { cardType: 'Visa', lastTwo: '81' } },
  { nonce: 'fake-valid-mastercard-nonce', details: { cardType: 'MasterCard', lastTwo: '44' } },
  { nonce: 'fake-processor-declined-visa-nonce', details: { cardType: 'Visa', lastTwo: '02' } },
]

function showTestCards(element: HTMLElement | null, callback: ResultCallback): void {
  const choice = document.createElement('select')
  for (const { nonce, details } of testCards)
    choice.add(new Option(`${details?.cardType} ··${details?.lastTwo}`, nonce))
  element?.replaceChildren(choice)
  choice.form?.addEventListener('submit', () => callback(testCards[choice.selectedIndex] ?? {}))
}
