import { getObjectValue } from '../../src/core/apptools.ts'
import { run, type SymbolHandler } from '../../src/core/expression.ts'
import { functions } from '../../src/core/expression_math.ts'
import { type Measurement, median } from './measurement.ts'

const filter = { japan: true, usa: false, __count: 1 }
const data = { wins: 523, battles: 1033, item: { nation: 'japan' }, filterNationsSelected: filter }

/** Reads a record as the data resolvers do. */
const read: SymbolHandler = (name) => getObjectValue(data, name)

/** Each expression beside the function that somebody would write in its place. */
const cases: [name: string, expression: string, plain: () => unknown][] = [
  [
    'victory percentage',
    'round((wins / battles) * 10000) / 100',
    () => Math.round(((read('wins') as number) / (read('battles') as number)) * 10000) / 100,
  ],
  [
    'ship filter',
    '!filterNationsSelected || !filterNationsSelected.__count || filterNationsSelected[item.nation]',
    () => {
      const selected = read('filterNationsSelected') as typeof filter | undefined
      return !selected?.__count || selected[(read('item') as { nation: 'japan' | 'usa' }).nation]
    },
  ],
]

const calls = 50_000
const rounds = 15

/** Microseconds a call. */
function time(work: () => unknown): number {
  let result: unknown
  const start = performance.now()
  for (let call = 0; call < calls; call++) result = work()
  const cost = ((performance.now() - start) / calls) * 1000
  // Reading the result keeps the engine from leaving out the work.
  if (result === undefined) throw new Error('There is no result.')
  return cost
}

/** What a cached expression costs, beside a plain function that reads its variables through the same symbol handler. */
export async function bench(): Promise<Measurement[]> {
  return cases.flatMap(([name, expression, plain]) => {
    if (run(expression, functions, read).result !== plain()) throw new Error(`${expression} and its function differ.`)
    const costs: number[] = []
    const ratios: number[] = []
    for (let round = 0; round < rounds; round++) {
      const cost = time(() => run(expression, functions, read).result)
      costs.push(cost)
      ratios.push(cost / time(plain))
    }
    return [
      { name: `expression, ${name}: beside a plain function`, value: median(ratios), limit: 10, unit: 'x' },
      { name: `expression, ${name}: one run`, value: median(costs), unit: 'µs' },
    ]
  })
}
