/*
 * Works out the packages a vehicle can be fitted with, their prices and links, and the figures
 * that the vehicle has with each of them. The order of the keys in packageTypes is shared state in
 * effect: ids and prices both come from a type's position in it. One rule decides which packages a
 * vehicle has, and both the list and the links between packages go through it. All randomness is
 * seeded by the vehicle, so repeated calls for the same vehicle give the same answer.
 */
import type { Text } from './languages.ts'
import { Random } from './random.ts'
import { isGift, type Vehicle, type VehicleType } from './vehicles.ts'

/**
 * Reordering these keys or inserting one before the last changes the ids and prices of the
 * packages behind it, so a new type belongs at the end.
 */
export const packageTypes = {
  Stock: ['Factory Fit', 'Заводская', 'Werksausstattung', 'De fábrica', 'D’usine', 'Fabryczny'],
  Recon: ['Scout', 'Разведка', 'Aufklärung', 'Exploración', 'Éclaireur', 'Zwiad'],
  Attack: ['Firepower', 'Огневая мощь', 'Feuerkraft', 'Potencia de fuego', 'Puissance de feu', 'Siła ognia'],
  Speed: ['Mobility', 'Подвижность', 'Beweglichkeit', 'Movilidad', 'Mobilité', 'Mobilność'],
  Defense: ['Protection', 'Защита', 'Schutz', 'Protección', 'Protection', 'Ochrona'],
  Health: ['Endurance', 'Живучесть', 'Durchhaltevermögen', 'Resistencia', 'Endurance', 'Wytrzymałość'],
} satisfies Record<string, Text>

type PackageType = keyof typeof packageTypes

/** Which package opens which. */
const successors: Record<PackageType, PackageType[]> = {
  Stock: ['Recon', 'Attack'],
  Recon: ['Speed', 'Defense'],
  Attack: ['Health'],
  Speed: [],
  Defense: [],
  Health: [],
}

const types = Object.keys(packageTypes) as PackageType[]

/** A class's strengths, 1 being a medium tank. */
const classes: Record<VehicleType, Record<'hp' | 'damage' | 'reload' | 'armour' | 'speed' | 'view', number>> = {
  lightTank: { hp: 0.75, damage: 0.8, reload: 0.9, armour: 0.5, speed: 1.3, view: 1.1 },
  mediumTank: { hp: 1, damage: 1, reload: 1, armour: 1, speed: 1, view: 1 },
  heavyTank: { hp: 1.35, damage: 1.3, reload: 1.35, armour: 1.7, speed: 0.65, view: 0.95 },
  'AT-SPG': { hp: 0.9, damage: 1.4, reload: 1.4, armour: 1.2, speed: 0.8, view: 0.9 },
  SPG: { hp: 0.4, damage: 3, reload: 4.5, armour: 0.3, speed: 0.6, view: 0.8 },
}

/**
 * The last digit is the type's position, which leaves room for ten types before ids of
 * neighbouring vehicles could collide. Tank 1234 with Attack, at position 2, gives 12342.
 */
const packageId = ({ tank_id }: Vehicle, type: PackageType) => tank_id * 10 + types.indexOf(type)

/**
 * The seed leaves out the package type, so all packages of a vehicle draw the same numbers and
 * differ only through gain and the module tier. Draws happen in the order written, down through
 * the returned object; adding or moving one changes every value drawn after it.
 */
function characteristics(vehicle: Vehicle, type: PackageType) {
  const { tier, short_name } = vehicle
  const random = new Random('package', vehicle.tank_id)
  const build = classes[vehicle.type]
  // For a Speed package, gain('Speed', 0.15) is 1.15 and gain('Attack', 0.2) is 1.05; for Stock
  // both are 1.
  const gain = (from: PackageType, share: number) => (type === from ? 1 + share : type === 'Stock' ? 1 : 1.05)
  const whole = (value: number) => Math.round(value)
  const tenths = (value: number) => Math.round(value * 10) / 10
  // Sides and rear are taken from the front before its cap. A tier 10 heavy tank's Stock turret
  // has a front of about 351, giving 305, 160 and 150 after the caps.
  const plates = (share: number) => {
    const front = (12 + tier ** 1.25 * 9) * build.armour * share * gain('Defense', 0.25)
    return {
      front: whole(Math.min(305, front)),
      sides: whole(Math.min(160, front * 0.6)),
      rear: whole(Math.min(150, front * 0.45)),
    }
  }
  const damage = whole((30 + tier ** 1.45 * 11) * build.damage * gain('Attack', 0.2) * random.between(0.95, 1.05))
  const penetration = whole(Math.min(480, (25 + tier * 21) * build.damage ** 0.3 * gain('Attack', 0.15)))
  const shells = [
    { damage, penetration },
    { damage, penetration: whole(penetration * 1.25) },
    { damage: whole(damage * 1.3), penetration: whole(penetration * 0.4) },
  ]
  // Kinds are taken from the start of the list, so SPGs keep only the basic shell and gifts end up
  // with an empty list.
  const shellKinds = isGift(vehicle) ? 0 : vehicle.type === 'SPG' ? 1 : tier < 3 ? 2 : 3
  // A Stock module is one tier below its vehicle, but a tier 1 vehicle keeps tier 1.
  const module = { tier: type === 'Stock' ? Math.max(1, tier - 1) : tier }
  const hasTurret = vehicle.type !== 'AT-SPG'
  const caliber = whole(Math.min(240, (30 + tier * 9) * build.damage ** 0.5))
  return {
    hp: whole((90 + tier ** 1.55 * 45) * build.hp * gain('Health', 0.2)),
    weight: whole((6 + tier * 5) * build.hp * 1000),
    max_weight: whole((7 + tier * 5.4) * build.hp * 1000),
    max_ammo: whole(Math.max(12, 130 - tier * 9) / build.reload),
    speed_forward: whole(Math.min(88, (38 + random.between(0, 14)) * build.speed * gain('Speed', 0.15))),
    signal_range: whole(300 + tier * 45 * gain('Recon', 0.3)),
    gun: {
      ...module,
      name: `${caliber} mm ${short_name}`,
      caliber,
      fire_rate: tenths((16 / tier ** 0.35 / build.reload) * gain('Attack', 0.05)),
      dispersion: Math.round((0.5 - tier * 0.013) * build.reload ** 0.4 * 100) / 100,
      aim_time: tenths(2.6 * build.reload ** 0.6),
      move_down_arc: random.whole(5, 10),
      move_up_arc: random.whole(15, 30),
    },
    turret: {
      ...module,
      name: `T${tier} ${short_name}`,
      view_range: whole(Math.min(480, (270 + tier * 13) * build.view * gain('Recon', 0.12))),
      traverse_speed: hasTurret ? random.whole(22, 46) : random.whole(10, 18),
    },
    engine: {
      ...module,
      name: `V-${tier * 80 + 40} ${short_name}`,
      power: whole((60 + tier * 78) * build.hp * gain('Speed', 0.2)),
      fire_chance: random.whole(8, 20) / 100,
    },
    suspension: {
      ...module,
      name: `${short_name} S${tier}`,
      traverse_speed: whole(random.between(24, 40) * build.speed),
    },
    shells: shells.slice(0, shellKinds),
    // Without a turret there is none to protect.
    armor: hasTurret ? { hull: plates(1), turret: plates(1.2) } : { hull: plates(1) },
  }
}

/**
 * Tier 1 and premium vehicles have Stock alone, tiers 2 and 3 add Recon and Attack, and from tier
 * 4 on all types are there.
 */
const hasPackage = ({ tier, is_premium }: Vehicle, type: PackageType) =>
  type === 'Stock' || (!is_premium && (tier > 3 || (tier > 1 && successors.Stock.includes(type))))

/** What a vehicle can be fitted with, as a tree that grows from the factory's own package. */
export function packagesOf(vehicle: Vehicle) {
  const packages = types
    .filter((type) => hasPackage(vehicle, type))
    .map((type) => {
      // Stock is at position 0 and therefore free; Speed, at 3, costs 0.3 of the vehicle's own
      // prices.
      const share = types.indexOf(type) / 10
      return {
        type,
        package_id: packageId(vehicle, type),
        price_xp: Math.round(vehicle.price_xp * share),
        price_credit: Math.round(vehicle.price_credit * share),
        next_packages: successors[type]
          .filter((next) => hasPackage(vehicle, next))
          .map((next) => packageId(vehicle, next)),
        characteristics: characteristics(vehicle, type),
      }
    })
  // This id is sure to be in the list, because hasPackage accepts Stock for every vehicle.
  return { default_package_id: packageId(vehicle, 'Stock'), packages }
}
