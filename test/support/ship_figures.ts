/*
 * Fetches all ships and one account's ship statistics once, then returns checks that share these
 * records. Each check takes a plug-in's settings and gives back the figures for which not one
 * record has a value, so a single record with a value clears a figure.
 */
import { getObjectValue } from '../../src/core/apptools.ts'
import { type DataRecord, readList, readRecord } from '../../src/core/data.ts'
import { executeExpression, generateAddress } from '../../src/core/expression_helper.ts'
import { Ship_Stats_Resolver } from '../../src/zeph/data_resolvers/ship_stats.ts'
import { figuresIn } from './references.ts'
import { askServices } from './services.ts'

/** The expressions that no record has a value for. */
function withoutValue(expressions: unknown, records: readonly unknown[], names: DataRecord = {}): string[] {
  return Object.values(readRecord(expressions))
    .map(String)
    .filter((expression) =>
      records.every((record) => {
        // The record comes first; `names` only fills in what it lacks, such as the battle type.
        const read = (name: string) => getObjectValue(record, name) ?? names[name]
        const { ok, result } = executeExpression(generateAddress(expression, read), read)
        // Zero counts as a value. With no records at all, every expression is reported.
        return !ok || result === undefined || Number.isNaN(result)
      }),
    )
}

/** By plug-in, finds the figures of ships that a screen asks for and no ship of the services has. */
export async function findMissingShipFigures() {
  const ships = Object.values(await askServices('us/zeph/encyclopedia/ships')).map(readRecord)
  const profiles = ships.map(({ default_profile }) => readRecord(default_profile))
  const account_id = 61000001
  // The answer holds a list for each account; they become one flat list.
  const records = Object.values(await askServices('us/zeph/ships/stats', { account_id })).flatMap(readList)
  const resolver = new Ship_Stats_Resolver()
  // `profiles` has the order of `ships`, so one index serves both.
  const isMissing = (figure: string) =>
    ships.every((ship, index) => resolver.ResolveStat(figure, profiles[index]!, ship) === undefined)
  /** Each component names a field of the guns. */
  const missingInSlots = (kind: string, data: unknown) => {
    const guns = profiles.map((profile) => readRecord(profile[kind]))
    // Each slot also gets the distance of its guns, since a component may ask for either: distance
    // 5 and a slot with count 2 give one record with both. A slot's own distance would win.
    const slots = guns.flatMap(({ slots, distance }) =>
      Object.values(readRecord(slots)).map((slot) => ({ distance, ...readRecord(slot) })),
    )
    const components = Object.values(readRecord(getObjectValue(data, `${kind}.components`)))
    return components.flatMap((fields) => withoutValue(fields, slots))
  }
  return {
    Ship_Stats: ({ shipDataArray }: DataRecord) => figuresIn(shipDataArray, 'shipData').filter(isMissing),
    Ship_Profile: ({ saveToRef }: DataRecord) => withoutValue(saveToRef, profiles),
    ShipStatsGraph: ({ data }: DataRecord) => ['atbas', 'anti_aircraft'].flatMap((kind) => missingInSlots(kind, data)),
    // A field may come from the statistics or from the ship itself, so both kinds of record are
    // searched.
    Player_Ship_Stats: ({ fields }: DataRecord) => withoutValue(fields, [...records, ...ships], { battleType: 'pvp' }),
  }
}
