import { type Player, signInPlayers } from './data/players.ts'
import { Random } from './data/random.ts'

/** Who holds which access token. The tokens are the same at every start, until one ends. */
export class Sessions {
  private readonly ended = new Map<number, number>()

  /** The token that the login page gives out; `age` 1 is the one before it, which has expired. */
  tokenOf({ account_id }: Player, age = 0): string {
    const random = new Random('token', account_id, (this.ended.get(account_id) ?? 0) - age)
    return Array.from({ length: 40 }, () => random.whole(0, 15).toString(16)).join('')
  }

  playerOf(token: string): Player | undefined {
    return Object.values(signInPlayers).find((player) => this.tokenOf(player) === token)
  }

  end({ account_id }: Player): void {
    this.ended.set(account_id, (this.ended.get(account_id) ?? 0) + 1)
  }

  endAll(): void {
    for (const player of Object.values(signInPlayers)) this.end(player)
  }
}
