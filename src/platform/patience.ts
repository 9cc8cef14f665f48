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

/** When a piece of any answer has last come. */
let lastPiece = 0

/** What a request may ask for in place of the usual limits. */
export interface PatienceOptions {
  /** When it was sent first, ms since 1970, for one that is sent again: its time goes on. */
  since?: number | undefined
  /** How long the answer may take to begin, ms, for somebody who has waited before. */
  beginLimit?: number | undefined
  /** When the whole answer has to be there, ms since 1970, however slow the line is. */
  deadline?: number | undefined
}

/** Says when to give up a request. */
export class Patience {
  private timer: ReturnType<typeof setTimeout> | undefined
  private isSilent = true
  private readonly since: number
  private readonly deadline: number | undefined

  constructor(
    { since = Date.now(), beginLimit = limits.start, deadline }: PatienceOptions,
    private readonly giveUp: () => void,
  ) {
    this.since = since
    this.deadline = deadline
    this.waitUntil(deadline ?? since + beginLimit)
  }

  /** A piece of the answer has come. */
  renew(): void {
    lastPiece = Date.now()
    this.isSilent = false
    if (this.deadline === undefined) this.waitUntil(Math.min(lastPiece + limits.pause, this.since + limits.all))
  }

  end(): void {
    clearTimeout(this.timer)
  }

  private waitUntil(time: number): void {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => this.onLimit(), time - Date.now())
  }

  private onLimit(): void {
    const now = Date.now()
    const mayWaitForTurn = this.isSilent && this.deadline === undefined && now < this.since + limits.all
    if (mayWaitForTurn && lastPiece <= now && now < lastPiece + TURN_TIME) this.waitUntil(lastPiece + TURN_TIME)
    else this.giveUp()
  }
}
