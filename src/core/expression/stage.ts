import { join_char } from '../apptools.ts'

/** A failure is an error whose message is made of the given words. */
export const failure = (...words: unknown[]) => new Error(join_char(' ', words))

/** One step on the way from text to value. Nothing is thrown out of it: `run` says whether it succeeded. */
export abstract class Stage {
  error: unknown

  run(): boolean {
    try {
      this.work()
      return true
    } catch (error) {
      this.error = error
      return false
    }
  }

  protected abstract work(): void
}
