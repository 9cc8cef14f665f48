import { DataResolver } from '../../core/elementBase.ts'

type Counts = Record<string, number | undefined>

/** Turns counts by category into the shares and the order that a graph of proportions draws. */
export class WeightedGraph_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const source = this.getValue('source') as Counts | null | undefined
    const sortOrder = this.getValue('sortOrder') as string[] | null | undefined
    const order = sortOrder ?? (source ? Object.keys(source).sort() : null)
    this.setValue('values', source && order ? shares(order.map((category) => source[category])) : undefined)
    this.setValue('order', order)
    callback()
  }
}

/** Without anything to share out, the counts stay as they are. */
function shares(counts: (number | undefined)[]): (number | undefined)[] {
  const sum = counts.reduce<number>((total, count) => total + (count || 0), 0)
  return sum > 0 ? counts.map((count) => (count || 0) / sum) : counts
}
