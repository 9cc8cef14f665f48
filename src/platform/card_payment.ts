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

/** Asks for an account in the phone's native form. Without the plug-in a test account is offered. */
export function showNativeForm(texts: NativeFormTexts, success: ResultCallback, failure: FailureCallback): void {
  if (window.BraintreePlugin) {
    window.BraintreePlugin.presentDropInPaymentUI(texts, success, failure)
  } else if (window.confirm([texts.title, texts.amount, texts.ctaText].filter(Boolean).join('\n'))) {
    success(testAccount)
  } else {
    failure('No account was chosen.')
  }
}

/**
 * Fills an element with the provider's form for cards. The form around the element is never sent: what it would send
 * comes to the callback. Without the provider's client test cards are offered.
 */
export function showCardForm(clientToken: string, elementId: string, callback: ResultCallback): void {
  const options = { container: elementId, paypal: {}, onPaymentMethodReceived: callback }
  if (window.braintree) window.braintree.setup(clientToken, 'dropin', options)
  else showTestCards(document.getElementById(elementId), callback)
}

/** The provider's sandbox takes these for a card and an account. */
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
  choice.form?.addEventListener('submit', (event) => {
    event.preventDefault()
    callback(testCards[choice.selectedIndex] ?? {})
  })
}
