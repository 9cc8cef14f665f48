import type { Controller } from '../../core/app.ts'
import { safeParse } from '../../core/apptools.ts'
import { type DataRecord, readRecord, readText } from '../../core/data.ts'
import { type HttpRequest, request } from '../../platform/http.ts'
import type { VrkCCAuth } from '../vrkx_auth.ts'

/** Called once: with what went wrong, or with nothing. */
export type ExchangeCallback = (problem?: string) => void

interface Question {
  /** For the log. */
  name: string
  request: HttpRequest
  /** The text that the answer must hold. */
  field: string
  /** What is wrong when it doesn't. */
  missing: string
}

/** A console platform's part in the login: exchanges the login page's token for what the friends list needs. */
export abstract class CCAuthHelper {
  constructor(protected readonly auth: VrkCCAuth) {}

  abstract setPlayerContextFromUrl(controller: Controller, address: string, callback: ExchangeCallback): void

  /** The stored login is back on the controller. */
  onRestored(_controller: Controller): void {}

  /** Asks the platform about the player. An answer that comes when the player has left is nobody's. */
  protected ask(
    controller: Controller,
    question: Question,
    callback: ExchangeCallback,
    use: (text: string, answer: DataRecord) => void,
  ): void {
    const { access_token } = controller
    request(question.request, (failure, content) => {
      const answer = readRecord(safeParse(content))
      const text = readText(answer[question.field])
      if (controller.access_token !== access_token) callback('The player has left')
      else if (failure) callback(`get ${question.name} error = ${failure.statusText || failure.error}`)
      else if (text) use(text, answer)
      else callback(question.missing)
    })
  }
}
