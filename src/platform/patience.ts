/** How long an answer is waited for, ms. A slow line needs time, but nobody should look at a ring when nothing comes. */
const limits = {
  /** Until it begins, counted from the first try. */
  start: 15_000,
  /** Until its next piece. */
  pause: 9000,
  all: 90_000,
}

/** While pieces of other answers come this close together, a request may still wait for its turn on a slow line, ms. */
const TURN_TIME = 3000

/** Of the requests without a whole answer. */
const underWay = new Set<Patience>()

/** What a request may ask for in place of the usual limits. */
export interface PatienceOptions {
  /** When it was sent first, by `performance.now()`, for one that is sent again: its time goes on. */
  since?: number | undefined
  /** How long the whole answer may take, ms, however slow the line is. */
  timeLimit?: number | undefined
}

/** Says when to give up a request. Its times are not those of the clock, which may be set meanwhile. */
export class Patience {
  private timer: ReturnType<typeof setTimeout> | undefined
  private isSilent = true
  /** When a piece of any answer has last come. */
  private lastPiece = Number.NEGATIVE_INFINITY
  private readonly since: number
  private readonly timeLimit: number | undefined

  constructor(
    { since = performance.now(), timeLimit }: PatienceOptions,
    private readonly giveUp: () => void,
  ) {
    this.since = since
    this.timeLimit = timeLimit
    underWay.add(this)
    this.waitUntil(since + (timeLimit ?? limits.start))
  }

  /** A piece of the answer has come. */
  renew(): void {
    const now = performance.now()
    for (const patience of underWay) patience.lastPiece = now
    this.isSilent = false
    if (this.timeLimit === undefined) this.waitUntil(Math.min(now + limits.pause, this.since + limits.all))
  }

  end(): void {
    underWay.delete(this)
    clearTimeout(this.timer)
  }

  private waitUntil(time: number): void {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.onLimit(), time - performance.now())
  }

  private onLimit(): void {
    const now = performance.now()
    const mayWaitForTurn = this.isSilent && this.timeLimit === undefined && now < this.since + limits.all
    const endOfTurn = this.lastPiece + TURN_TIME
    if (mayWaitForTurn && now < endOfTurn) this.waitUntil(endOfTurn)
    else this.giveUp()
  }
}
