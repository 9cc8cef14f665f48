/*
 * Serves reference data about vehicles, their packages, upgrades and awards, taken from fixed
 * tables. A method picks the entries, and a record function turns each into its answer by reducing
 * texts in several languages to the call's language and adding picture addresses under the call's
 * root. Methods that look things up per vehicle share ofVehicle, which finds the vehicle first. A
 * field set to undefined vanishes from the JSON, which is how some entries come to lack a part.
 */
import { type Award, awards } from '../data/awards.ts'
import { awardSections } from '../data/glossary.ts'
import { inLanguage, translateAll } from '../data/languages.ts'
import { packagesOf, packageTypes } from '../data/packages.ts'
import { consumables, equipment, type Upgrade } from '../data/upgrades.ts'
import { vehicleDescriptions } from '../data/vehicle_descriptions.ts'
import { isGift, manyVehicles, nations, type Vehicle, vehicleById, vehicles, vehicleTypes } from '../data/vehicles.ts'
import type { Call, MethodTable } from './call.ts'

function vehicleRecord(vehicle: Vehicle, { root, language }: Call) {
  // The nickname exists in several languages, so it is kept out of the record and only the
  // translated one goes into name.
  const { nickname, ...record } = vehicle
  return {
    ...record,
    name: `${vehicle.short_name} ${inLanguage(nickname, language)}`,
    images: { big_icon: `${root}pictures/vehicle/${vehicle.tank_id}.png` },
    // Nobody has written about the vehicles that are given away.
    description: isGift(vehicle) ? undefined : inLanguage(vehicleDescriptions[vehicle.type], language),
  }
}

function packageRecords(vehicle: Vehicle, { language }: Call) {
  const { default_package_id, packages } = packagesOf(vehicle)
  // Each package is split in two: the tree entry keeps everything but the characteristics, the
  // record has the characteristics with name and prices. Both use the same translated name.
  const named = packages.map(({ characteristics, ...node }) => {
    const { package_id, price_xp, price_credit } = node
    const name = inLanguage(packageTypes[node.type], language)
    return {
      tree: { ...node, name },
      record: { package_id, name, price_xp, price_credit, ...characteristics },
    }
  })
  // Both objects have the same package_id keys, so a client can go from a place in the tree to its
  // record.
  return {
    default_package_id,
    packages: Object.fromEntries(named.map(({ record }) => [record.package_id, record])),
    packages_tree: Object.fromEntries(named.map(({ tree }) => [tree.package_id, tree])),
  }
}

/** The toolbox quotes it in the longest text that the app has to show. */
const handbook = Array.from({ length: 3 }, () => Object.values({ ...consumables, ...equipment })).flat()

/**
 * The toolbox gets its own description followed by the handbook, which repeats every upgrade three
 * times: with 5 upgrades in all, that makes 16 texts joined by line breaks. The camouflage net has
 * no image.
 */
function upgradeRecords(upgrades: Record<string, Upgrade>, { root, language }: Call) {
  const describe = ({ description }: Upgrade) => inLanguage(description, language)
  return Object.fromEntries(
    Object.entries(upgrades).map(([key, upgrade]) => [
      key,
      {
        ...upgrade,
        name: inLanguage(upgrade.name, language),
        description: (key === 'toolbox' ? [upgrade, ...handbook] : [upgrade]).map(describe).join('\n'),
        image: key === 'camouflageNet' ? undefined : `${root}pictures/upgrade/${key}.png`,
      },
    ]),
  )
}

/**
 * The index is the award's place in the list and decides which awards get an odd or missing part,
 * so reordering the list moves these cases to other awards.
 */
function awardRecord({ id, category, section, name, stages, condition, number }: Award, index: number, call: Call) {
  // Only the first percent sign is replaced: "% battles" with the number 5 becomes "5 battles". A
  // condition without the sign stays as it is.
  const text = inLanguage(condition, call.language).replace('%', String(number))
  // Left without its extension, because the staged and the plain picture end differently.
  const picture = `${call.root}pictures/${category === 'ribbons' ? 'ribbon' : 'medal'}/${id}`
  // Some texts come with a stray sign for each bullet and two letters for each line break; some awards lack a part.
  const description = index === 2 ? undefined : index === 3 ? `\uFFFD ${text}\\n\uFFFD ${text}` : text
  // Stages count from 1 in both the key and the address, so the first one, at place 0, is option 1
  // with stage=1. An award with stages has options in place of a single image.
  const pictures = stages
    ? {
        options: Object.fromEntries(
          stages.map((stage, place) => [
            place + 1,
            { name: inLanguage(stage, call.language), image: `${picture}.png?stage=${place + 1}` },
          ]),
        ),
      }
    : { image: call.state.awardWithoutPicture && index === 7 ? undefined : `${picture}.png` }
  return {
    name: inLanguage(name, call.language),
    category,
    section,
    description,
    condition: text,
    hero_info: '',
    ...pictures,
  }
}

const ofVehicle = <Entry extends object>(record: (vehicle: Vehicle, call: Call) => Entry) => ({
  needs: ['tank_id'],
  answer: (call: Call) =>
    call.byKey(call.list('tank_id'), (tank_id) => {
      // For an unknown id the record function is not called, so it can count on having a vehicle.
      const vehicle = vehicleById(tank_id)
      return vehicle && record(vehicle, call)
    }),
})

export const encyclopediaMethods = {
  'encyclopedia/info': {
    // The order of a section is its position in awardSections, counted from 0, so moving an entry
    // there changes what clients receive.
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
      // The large list only widens what the filters choose from; each vehicle is still looked up
      // by id below.
      const all = call.state.largeData ? manyVehicles : vehicles
      const matching = all.filter(({ nation, tier }) => call.wants('nation', nation) && call.wants('tier', tier))
      // Ids in the call take precedence: nation and tier are then ignored.
      const keys = call.has('tank_id') ? call.list('tank_id') : matching.map(({ tank_id }) => tank_id)
      return call.byKey(keys, (tank_id) => {
        const vehicle = vehicleById(tank_id)
        return vehicle && vehicleRecord(vehicle, call)
      })
    },
  },
  'encyclopedia/vehiclepackages': ofVehicle(packageRecords),
  'encyclopedia/vehicleupgrades': ofVehicle((_, call) => ({
    consumables: upgradeRecords(consumables, call),
    equipment: upgradeRecords(equipment, call),
  })),
  'encyclopedia/achievements': {
    // Cut is applied to each award, not to the object that holds them by id.
    answer: (call) =>
      Object.fromEntries(awards.map((award, index) => [award.id, call.cut(awardRecord(award, index, call))])),
  },
} satisfies MethodTable
