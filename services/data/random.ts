/** Numbers that look random and are the same at every start: all sample data that no table spells out comes from here. */
export class Random {
  private state = 0x9e3779b9

  /** Equal seeds give equal numbers. */
  constructor(...seed: (string | number)[]) {
    for (const letter of seed.join('/')) this.state = Math.imul(this.state ^ letter.charCodeAt(0), 0x01000193)
  }

  /** From 0 to just below 1. */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) | 0
    let mixed = Math.imul(this.state ^ (this.state >>> 15), this.state | 1)
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61)
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }

  between(low: number, high: number): number {
    return low + this.next() * (high - low)
  }

  /** A whole number, both ends included. */
  whole(low: number, high: number): number {
    return Math.floor(this.between(low, high + 1))
  }

  chance(probability: number): boolean {
    return this.next() < probability
  }

  pick<T>(list: readonly T[]): T {
    return list[this.whole(0, list.length - 1)]!
  }
}
