import { copyObject, getObjectValue, pseudoArrayToArray, setObjectValue } from './apptools.ts'
import { type DataRecord, isNumber, isRecord, readList } from './data.ts'
import { executeExpression } from './expression_helper.ts'
import { formatDate, textResolve } from './localization.ts'

/** Says how to make an output record, text or list from some data. Every member is optional. */
export interface TransformDefinition extends DataRecord {
  /** Expressions over the data; without all of them there is no output. */
  requires?: string | string[]
  /** Dotted address of the part that the definition works on. */
  root?: string
  /** Runs the definition on every entry; the output is a list. */
  srcArray?: boolean
  /** Starting records by name, for this definition and all that run after it. */
  templates?: Record<string, DataRecord>
  /** The record that the output starts as, or its name. */
  template?: string | DataRecord
  /** A token string, an expression, or dotted addresses of the output with what each receives. */
  transform?: string | { expression: string } | Record<string, FieldDefinition>
}

/** A token string with expressions in it, an expression, a definition, a list of definitions, or a plain value. */
type FieldDefinition =
  | string
  | number
  | boolean
  | null
  | { expression: string }
  | TransformDefinition
  | readonly (TransformDefinition | readonly TransformDefinition[])[]

/** What the expressions of a definition reach as `$parent` and `$index`. */
interface TransformContext extends DataRecord {
  $parent?: TransformContext
  /** The same for all definitions of a call: the context around the first one. */
  global: TransformContext
  /** Place of the entry, when the definition runs on one entry of a list. */
  $index?: number
  transformData?: unknown
}

/** Reshapes data as the definition says. Where there is nothing to make, that is the empty record. */
export const transform = (transformDef: unknown, srcData: unknown): unknown =>
  new Transformation(srcData).run(transformDef)

class Transformation {
  /** Stands for "no result": fields with it aren't written, lists leave it out. */
  private readonly failed: DataRecord = {}
  /** The JSON texts of starting records by name. */
  private readonly templates: Record<string, string | undefined> = Object.create(null)

  constructor(private readonly top: unknown) {}

  run(definition: unknown): unknown {
    const shared = { templates: this.templates } as unknown as TransformContext
    shared.global = shared
    return this.apply(definition, this.top, shared)
  }

  private apply(definition: unknown, source: unknown, $parent: TransformContext, $index?: number): unknown {
    if (!isRecord(definition) || !meetsAll(definition['requires'], source)) return this.failed
    const { root, srcArray, transform } = definition
    const data = typeof root === 'string' && root ? getObjectValue(source, root) : source
    if (!data) return this.failed
    const context: TransformContext = { $parent, $index, global: $parent.global, transformData: data }

    if (srcArray) {
      const entryDefinition = { ...definition, srcArray: false, root: undefined }
      return pseudoArrayToArray(data)
        .map((entry, index) => this.apply(entryDefinition, entry, context, index))
        .filter((result) => result !== this.failed)
    }
    if (typeof transform === 'string' || isExpression(transform)) return this.fieldValue(transform, context)

    const output = this.startingRecord(definition)
    for (const [address, field] of Object.entries(transform ?? {})) {
      const value = this.fieldValue(field, context)
      if (value !== this.failed) setObjectValue(output, address, value)
    }
    return output
  }

  private startingRecord({ templates, template }: DataRecord): DataRecord {
    for (const [name, record] of Object.entries(templates ?? {})) this.templates[name] = JSON.stringify(record)
    const record = typeof template === 'string' ? JSON.parse(this.templates[template] ?? 'null') : template
    return isRecord(record) ? copyObject(record) : {}
  }

  private fieldValue(field: unknown, context: TransformContext): unknown {
    const data = context.transformData
    if (typeof field === 'string') return textResolve(field, data, (expression) => this.evaluate(expression, context))
    if (Array.isArray(field)) return this.list(field, context)
    if (isExpression(field)) return this.evaluate(field.expression, context)
    if (isRecord(field)) return this.apply(field, data, context)
    return field
  }

  /** Definitions that give a list add all of its entries. */
  private list(definitions: unknown[], context: TransformContext): unknown[] {
    return definitions
      .flat()
      .flatMap((definition) => this.apply(definition, context.transformData, context))
      .filter((result) => result !== this.failed)
  }

  private evaluate(expression: unknown, context: TransformContext): unknown {
    const { ok, result } = executeExpression(expression, (name) => {
      if (name === '$value') return context.transformData
      if (name === '$top') return this.top
      if (name === '$parent' || name === '$index') return context[name]
      return getObjectValue(context.transformData, name)
    })
    return ok ? result : this.failed
  }
}

const isExpression = (field: unknown): field is { expression: unknown } =>
  isRecord(field) && Object.hasOwn(field, 'expression')

/** A requirement holds when it is true or any other value, 0 and the empty text among them, but not when it is missing. */
function meetsAll(requires: unknown, data: unknown): boolean {
  return readList(requires || null).every((requirement) => {
    const { ok, result } = executeExpression(requirement, (name) => getObjectValue(data, name))
    return ok && result !== undefined && result !== false
  })
}

/** Formats a time of the server, which writes -1 where there is none. */
function formatTime(time: unknown, write: (time: number) => string): string {
  const number = Number(time)
  return number === -1 ? ' ' : write(number)
}

/** A value as text in one of the named formats; any other name, or none, leaves it unchanged. */
export function formatData(data: unknown, format?: unknown): unknown {
  switch (format) {
    case 'date':
      return formatDate(data)
    case 'papidate':
      return formatTime(data, (seconds) => formatDate(seconds * 1000))
    case 'papidatetime':
      return formatTime(data, (seconds) => formatDate(seconds * 1000, true))
    case 'timespan':
      return formatTime(data, (ms) => formatMinutesAsDays(ms / 60000))
    case 'tostring':
      return String(data)
    default:
      return data
  }
}
export { formatData as format }

const timeUnits = [
  { minutes: 1440, one: '::measurement_day', many: '::measurement_days' },
  { minutes: 60, one: '::measurement_hour', many: '::measurement_hours' },
  { minutes: 1, one: '::measurement_minute', many: '::measurement_minutes' },
]

/** A time span in its largest full unit, rounded up: "27 days". What is none gives the empty text. */
export function formatMinutesAsDays(num?: number): string {
  if (!isNumber(num)) return ''
  const unit = timeUnits.find(({ minutes }) => num >= minutes) ?? timeUnits[2]!
  const count = Math.ceil(num / unit.minutes)
  return `${count} ${textResolve(count === 1 ? unit.one : unit.many)}`
}
