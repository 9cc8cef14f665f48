/*
 * Checks the names of figures that a screen's plug-ins ask for against what the services answer.
 * One call fetches the vehicles with their packages and one account's ratings, garage and
 * achievements, then hands back a function for each plug-in. Each of these takes the plug-in's
 * data and returns the names that lead to no value, so an empty list means that nothing is
 * missing. The answers are fetched once and shared by all three.
 */
import { type DataRecord, readList, readRecord } from '../../src/core/data.ts'
import { ResolveRating, ratingField } from '../../src/vrkx/data_resolvers/player_stat/ratings.ts'
import { statLookupMap } from '../../src/vrkx/data_resolvers/player_stat/statistics.ts'
import { PlayerTankStat_Resolver } from '../../src/vrkx/data_resolvers/player_tank_stat.ts'
import { collectRecords } from '../../src/vrkx/data_resolvers/tank_stat/package_values.ts'
import { ResolveStat } from '../../src/vrkx/data_resolvers/tank_stat/statistics.ts'
import type { VehicleStatistics } from '../../src/vrkx/data_resolvers/vehicle_records.ts'
import { figuresIn } from './references.ts'
import { askServices } from './services.ts'

/** By plug-in, finds the figures of vehicles and players that a screen asks for and none of the services' has. */
export async function findMissingVehicleFigures() {
  const vehicles = await askServices('xbox/vrkx/encyclopedia/vehicles')
  // The packages are asked for by the ids in the first answer, so the two requests can't run side
  // by side; the same id then joins both below.
  const packages = await askServices('xbox/vrkx/encyclopedia/vehiclepackages', { tank_id: Object.keys(vehicles) })
  const tanks = Object.entries(vehicles).map(([id, vehicle]) => collectRecords(vehicle, packages[id], undefined))
  const account_id = 52000001
  const ratings = readRecord((await askServices('xbox/vrkx/ratings/accounts', { account_id, type: 'all' }))['all'])
  const isRated = (name: string, field: unknown) => {
    const rating = ResolveRating(account_id, ratings, name)
    // Only undefined counts as missing here: a rating field that is null still passes.
    return !!rating && ratingField(rating, String(field)) !== undefined
  }
  // One vehicle with a value is enough, and 0 or false is a value; null and undefined aren't.
  const isMissing = (figure: string) => tanks.every((tank) => (ResolveStat(figure, tank) ?? null) === null)
  const garage = Object.values(await askServices('xbox/vrkx/tanks/stats', { account_id })).flatMap(readList)
  const achievements = await askServices('xbox/vrkx/encyclopedia/achievements')
  // The replaced getValue answers every request with the achievements, whatever it is asked for.
  const resolver = Object.assign(new PlayerTankStat_Resolver(), { getValue: () => achievements })
  // A path such as "a.b" is read as the steps "a" and "b" in each garage entry.
  const isNowhere = (path: string) =>
    garage.every((entry) => resolver['read'](entry as VehicleStatistics, path.split('.'), false) === undefined)
  return {
    PlayerTankStat: ({ playerTankDataRequired }: DataRecord) =>
      Object.values(readRecord(playerTankDataRequired)).map(String).filter(isNowhere),
    TankStat: ({ tankDataArray }: DataRecord) => figuresIn(tankDataArray, 'tankData').filter(isMissing),
    // Plain names are looked up in the table of statistics alone; a rating "x" with the outputs
    // "value" and "rank" is checked as "x.value" and "x.rank".
    PlayerStat: ({ playerDataRequired, playerRatingsRequired }: DataRecord) => [
      ...Object.values(readRecord(playerDataRequired))
        .map(String)
        .filter((name) => !(name in statLookupMap)),
      ...Object.entries(readRecord(playerRatingsRequired)).flatMap(([name, outputs]) =>
        Object.values(readRecord(outputs)).flatMap((field) => (isRated(name, field) ? [] : `${name}.${field}`)),
      ),
    ],
  }
}
