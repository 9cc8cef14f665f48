/** How an invoice ends: paid in one way or another, too little money, or failed. */
export type InvoiceEnd = 1 | 3 | -3 | 2

interface Invoice {
  account_id: number
  gold: number
  premiumDays?: number
  end: InvoiceEnd
  /** How many more times the app hears that it is on its way. */
  pollsLeft: number
}

/** What players buy for the game's own currency. An invoice is settled some time after it was made. */
export class Invoices {
  private readonly invoices = new Map<number, Invoice>()

  create(invoice: Invoice): number {
    const invoice_id = 7000 + this.invoices.size
    this.invoices.set(invoice_id, invoice)
    return invoice_id
  }

  /** @param pay takes the money and hands over what it buys, once; false when there is too little */
  statusOf(invoice_id: number, account_id: number, pay: (invoice: Invoice) => boolean): number | undefined {
    const invoice = this.invoices.get(invoice_id)
    if (invoice?.account_id !== account_id) return undefined
    if (invoice.pollsLeft > 0) {
      invoice.pollsLeft--
      return 0
    }
    if (invoice.gold && invoice.end > 0 && invoice.end !== 2) {
      if (!pay(invoice)) invoice.end = -3
      invoice.gold = 0
    }
    return invoice.end
  }
}
