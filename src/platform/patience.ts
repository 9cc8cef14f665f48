/**
 * How long an answer is waited for, ms. A slow line needs time, but nobody should look at a ring for more than 20 s when
 * nothing comes at all.
 */
const limits = {
  /** Until it begins, counted from the first try. */
  start: 15_000,
  /** Until its next piece. */
  pause: 9000,
  all: 90_000,
  /** Until it begins, for the next step of somebody who has waited for a silent request; counted from that one's start. */
  nextStart: 18_000,
  /** The steps together. Who seems to have waited longer has had the phone asleep. */
  steps: 20_000,
  /** What the last step has in any case. */
  lastStep: 1000,
}

/** So soon after a silent request another one is the next step, ms. */
const STEP_TIME = 250

/** While pieces of other answers come this close together, a request may still wait for its turn on a slow line, ms. */
const TURN_TIME = 3000

/** The last request that nobody has answered: when its wait, or that of the steps before it, began and ended. */
let silence = { start: 0, end: 0 }

/** When a piece of any answer has last come. */
let lastPiece = 0

const isRecent = (time: number, period: number) => time <= Date.now() && Date.now() < time + period

/** Says when to give up a request. */
export class Patience {
  private timer: ReturnType<typeof setTimeout> | undefined
  private isSilent = true
  /** When the wait began, that for earlier steps included. */
  private readonly start: number

  /**
   * @param since when the request was sent first
   * @param deadline in place of the usual limits
   */
  constructor(
    private readonly since: number,
    private readonly deadline: number | undefined,
    private readonly giveUp: () => void,
  ) {
    const isNextStep = isRecent(silence.end, STEP_TIME) && isRecent(silence.start, limits.steps)
    this.start = isNextStep ? silence.start : since
    const limit = isNextStep
      ? Math.max(silence.start + limits.nextStart, since + limits.lastStep)
      : since + limits.start
    this.waitUntil(deadline ?? limit)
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
    if (this.isSilent && this.deadline === undefined) {
      if (isRecent(lastPiece, TURN_TIME) && Date.now() < this.since + limits.all) {
        this.waitUntil(lastPiece + TURN_TIME)
        return
      }
      silence = { start: this.start, end: Date.now() }
    }
    this.giveUp()
  }
}
