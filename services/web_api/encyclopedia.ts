import { awardSections } from '../data/glossary.ts'
import { inLanguage, translateAll } from '../data/languages.ts'
import { nations, type Vehicle, vehicleById, vehicles, vehicleTypes } from '../data/vehicles.ts'
import type { Call, MethodTable } from './call.ts'

function vehicleRecord(vehicle: Vehicle, { root, language }: Call) {
  const { nickname, ...record } = vehicle
  return {
    ...record,
    name: `${vehicle.short_name} ${inLanguage(nickname, language)}`,
    images: { big_icon: `${root}pictures/vehicle/${vehicle.tank_id}.png` },
  }
}

export const encyclopediaMethods: MethodTable = {
  'encyclopedia/info': {
    answer: (call) =>
      call.cut({
        vehicle_nations: translateAll(nations, call.language),
        vehicle_types: translateAll(vehicleTypes, call.language),
        achievement_sections: Object.fromEntries(
          Object.entries(awardSections).map(([id, name], order) => [
            id,
            { name: inLanguage(name, call.language), order },
          ]),
        ),
      }),
  },
  'encyclopedia/vehicles': {
    answer(call) {
      const matching = vehicles.filter(({ nation, tier }) => call.wants('nation', nation) && call.wants('tier', tier))
      const keys = call.has('tank_id') ? call.list('tank_id') : matching.map(({ tank_id }) => tank_id)
      return call.byKey(keys, (tank_id) => {
        const vehicle = vehicleById(tank_id)
        return vehicle && vehicleRecord(vehicle, call)
      })
    },
  },
}
