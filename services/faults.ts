import type { Context, Next } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { Env } from './state.ts'

/** What goes wrong with a call. Several can be on at once: their delays add up, the first that fails decides. */
export interface Fault {
  /** A web API method such as "account/info", another call's name such as "version", or "*" for every call. */
  call: string
  /** How many of the next requests it meets; every one until the next reset when left out. */
  times?: number
  /** ms before the answer. */
  delay?: number
  /** The web API refuses with this code. */
  error?: string
  /** An HTTP status with an empty body, and the text beside it. */
  status?: number
  statusText?: string
  /** A text in place of the answer, not declared as JSON. */
  text?: string
  /** A JSON answer in place of the usual one. */
  json?: unknown
  /** Nothing ever comes back. */
  noAnswer?: boolean
  /** The call does its work, but the connection breaks before the answer. A browser may send the request again. */
  lostAnswer?: boolean
}

/** The fault without the number of requests that it still meets. */
const kindOf = ({ times, ...kind }: Fault) => JSON.stringify(kind)

export class Faults {
  private active: Fault[] = []
  private readonly waiting = new Set<() => void>()

  get list(): readonly Fault[] {
    return this.active
  }

  /** One that is on already begins anew: a switch pressed twice delays no longer than once. */
  add(fault: Fault): void {
    const same = kindOf(fault)
    this.active = [...this.active.filter((present) => kindOf(present) !== same), { ...fault }]
  }

  /** Requests that still wait for an answer get one. */
  clear(): void {
    this.active = []
    for (const goOn of [...this.waiting]) goOn()
  }

  /** The faults that meet this request, counted as used. */
  private take(call: string): Fault[] {
    const met = this.active.filter((fault) => fault.call === '*' || fault.call === call)
    for (const fault of met) if (fault.times !== undefined) fault.times--
    this.active = this.active.filter((fault) => fault.times !== 0)
    return met
  }

  /** The answer of a failing call; none when it is to be answered as usual. */
  async meet(call: string, context: Context, next: Next): Promise<Response | undefined> {
    const met = this.take(call)
    const delay = met.reduce((sum, fault) => sum + (fault.delay ?? 0), 0)
    if (delay) {
      // Who has asked may go meanwhile. What he has sent still counts.
      await context.req.text()
      await this.pause(delay)
    }
    for (const { noAnswer, lostAnswer, status, statusText, text, json, error } of met) {
      if (lostAnswer) {
        await next()
        // An answer that is there would be merged with it.
        context.res = undefined
        context.res = Response.error()
        return context.res
      }
      if (noAnswer) await this.pause()
      if (noAnswer || status !== undefined) return new Response(null, { status: status ?? 503, statusText })
      if (text !== undefined) return context.text(text)
      if (json !== undefined) return context.json(json)
      if (error !== undefined) return context.json({ status: 'error', error: { message: error } })
    }
  }

  private pause(ms?: number): Promise<void> {
    return new Promise((resolve) => {
      const goOn = () => {
        this.waiting.delete(goOn)
        resolve()
      }
      this.waiting.add(goOn)
      if (ms !== undefined) setTimeout(goOn, ms)
    })
  }
}

/** Gives a route the name under which faults find it. */
export const mayFail = (name: string | ((context: Context<Env>) => string)) =>
  createMiddleware<Env>(async (context, next) => {
    const failure = await context.var.state.faults.meet(typeof name === 'string' ? name : name(context), context, next)
    if (failure) return failure
    await next()
  })
