import { ClanRegister } from './clans/register.ts'
import { purses } from './data/naval/captains.ts'
import { collector, type Player, playerById, signInPlayers } from './data/players.ts'
import { Faults } from './faults.ts'
import { Sessions } from './sessions.ts'
import { Invoices } from './shop/invoices.ts'
import { Wallets } from './shop/wallets.ts'
import type { VersionFileName } from './version_file.ts'

/** Everything that changes while the services run. Each set of services has its own, so that tests don't meet. */
export class State {
  /** The sample data's times count back from here, s since 1970. */
  readonly startedAt: number
  readonly faults = new Faults()
  readonly sessions = new Sessions()
  readonly wallets = new Wallets()
  readonly invoices = new Invoices()
  versionFile: VersionFileName = 'current'
  /** When the version file took this form, ms since 1970. */
  versionFileSince = 0
  newsItems = 6
  largeData = false
  awardWithoutPicture = false
  /** By account id. Gold that was bought counts against it. */
  spentGold = new Map<number, number>()
  /** When the naval game's players lose their premium account, s since 1970. Who has never had one is missing. */
  readonly premiumEnds = new Map<number, number>()
  analytics: unknown[] = []
  errors: unknown[] = []
  pushSubscriptions: Record<string, string>[] = []

  private readonly register: ClanRegister

  /** `now` in ms since 1970; tests bring a clock of their own. */
  constructor(readonly now: () => number) {
    this.startedAt = this.seconds()
    for (const [account_id, { premiumHours }] of purses) {
      if (premiumHours) this.premiumEnds.set(account_id, this.startedAt + premiumHours * 3600)
    }
    this.register = new ClanRegister(() => this.seconds())
  }

  /** As they stand now: what has run its time since the last look is carried out first. */
  get clans(): ClanRegister {
    this.register.operations.settle()
    return this.register
  }

  /** With large data the first player owns far more. */
  playerById(account_id: string): Player | undefined {
    const player = playerById(account_id)
    return this.largeData && player === signInPlayers.xbox ? collector : player
  }

  /** The app shows full days, by the phone's clock: with half a day on top, new ones are all there for some hours. */
  addPremiumDays(account_id: number, days: number): void {
    const start = Math.max(this.premiumEnds.get(account_id) ?? 0, this.seconds() + 12 * 3600)
    this.premiumEnds.set(account_id, start + days * 24 * 3600)
  }

  seconds(): number {
    return Math.floor(this.now() / 1000)
  }
}

/** What every handler finds in its context. */
export interface Env {
  Variables: {
    state: State
    /** Puts a fresh state in place of this one. */
    restart: () => void
    /** The services' own address with a final "/": answers name pictures and pages by full addresses. */
    root: string
  }
}
