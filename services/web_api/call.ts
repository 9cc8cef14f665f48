import { Refusal } from '../refusal.ts'
import type { Account } from '../sessions.ts'
import type { State } from '../state.ts'

export interface Method {
  verb?: 'POST'
  /** Parameters without which the method refuses; `application_id` goes without saying. */
  needs?: string[]
  answer(call: Call): unknown
}

/** Group and method joined by "/" to the method, as the games' own method tables name them. */
export type MethodTable = Record<string, Method>

/** What a method of a table answers. */
export type Answer<Methods extends MethodTable, Name extends keyof Methods> = ReturnType<Methods[Name]['answer']>

/** One request to the web API, as its method sees it. */
export class Call {
  /** Whose access token came along. Every method refuses one that has expired, also where it needs none. */
  readonly owner: Account | undefined

  constructor(
    private readonly parameters: Record<string, string>,
    readonly state: State,
    /** Address of the services, for pictures. */
    readonly root: string,
  ) {
    this.owner = state.sessions.accountOf(this.text('access_token'))
    if (!this.owner && 'access_token' in parameters) throw new Refusal('INVALID_ACCESS_TOKEN')
  }

  has(name: string): boolean {
    return !!this.parameters[name]
  }

  text(name: string): string {
    return this.parameters[name] ?? ''
  }

  list(name: string): string[] {
    return this.text(name).split(',').filter(Boolean)
  }

  number(name: string, whenLeftOut = 0): number {
    const value = Number(this.text(name) || whenLeftOut)
    if (!Number.isFinite(value)) throw new Refusal(`INVALID_${name.toUpperCase()}`)
    return value
  }

  get language(): string {
    return this.text('language') || 'en'
  }

  /** The token's player, for methods that need one. */
  get signedIn(): Account {
    if (!this.owner) throw new Refusal('INVALID_ACCESS_TOKEN')
    return this.owner
  }

  /** An entry for every key, null where there is no record. The type names only the records. */
  byKey<Entry extends object>(
    keys: readonly (string | number)[],
    find: (key: string) => Entry | null | undefined,
  ): Record<string, Entry> {
    return Object.fromEntries(keys.map((key) => [key, this.cut((find(String(key)) ?? null) as Entry)]))
  }

  /** Whether a record has one of the values that the call asks for; a parameter left out asks for all. */
  wants(parameter: string, value: string | number): boolean {
    return !this.has(parameter) || this.list(parameter).includes(String(value))
  }

  /** The record with the asked `fields` alone; a dotted name reaches into the records below. The type names them all. */
  cut<Entry extends object | null>(record: Entry): Entry {
    const fields = this.list('fields')
    return record && fields.length ? (pickFields(record, fields) as Entry) : record
  }
}

function pickFields(record: object, fields: string[]): object {
  const picked = Object.entries(record).flatMap(([name, value]) => {
    if (fields.includes(name)) return [[name, value]]
    const below = fields.filter((field) => field.startsWith(`${name}.`)).map((field) => field.slice(name.length + 1))
    return below.length && value && typeof value === 'object' ? [[name, pickFields(value, below)]] : []
  })
  return Object.fromEntries(picked)
}
