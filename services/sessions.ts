import { signInCaptains } from './data/naval/captains.ts'
import { signInPlayers } from './data/players.ts'
import { Random } from './data/random.ts'

/** A player of either game. */
export interface Account {
  account_id: number
  nickname: string
}

const accounts: Account[] = [...Object.values(signInPlayers), ...Object.values(signInCaptains)]

function createToken(...seed: (string | number)[]): string {
  const random = new Random(...seed)
  return Array.from({ length: 40 }, () => random.whole(0, 15).toString(16)).join('')
}

/** Who holds which access token. The tokens are the same at every start, until one ends. */
export class Sessions {
  private readonly ended = new Map<number, number>()

  /** The token that the login page gives out; `age` 1 is the one before it, which has expired. */
  tokenOf({ account_id }: Account, age = 0): string {
    return createToken('token', account_id, (this.ended.get(account_id) ?? 0) - age)
  }

  /** Opens the purchase host to a player of the naval game, as long as he is signed in. */
  paymentTokenOf({ account_id }: Account): string {
    return createToken('payment', account_id, this.ended.get(account_id) ?? 0)
  }

  /** @param beginning the first letters, which may stand in an address */
  paymentTokenFor(beginning: string): string | undefined {
    return accounts.map((account) => this.paymentTokenOf(account)).find((token) => token.startsWith(beginning))
  }

  accountOfPayment(token: string): Account | undefined {
    return accounts.find((account) => this.paymentTokenOf(account) === token)
  }

  accountOf(token: string): Account | undefined {
    return accounts.find((account) => this.tokenOf(account) === token)
  }

  end({ account_id }: Account): void {
    this.ended.set(account_id, (this.ended.get(account_id) ?? 0) + 1)
  }

  endAll(): void {
    for (const account of accounts) this.end(account)
  }
}
