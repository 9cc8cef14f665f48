/*
 * Works out a ship's data sheet by formula from its tier, its type and the modules picked for it.
 * The type selects a row of multipliers, has() decides from the ship's own modules whether certain
 * sections exist, and gain() turns a better module into a 1 that the formulas scale into a bonus.
 * One set of formulas thus serves both the ship as it comes and a refitted one. The mobility total
 * also takes one random draw.
 */
import { Random } from '../random.ts'
import { type Module, type ModuleType, modulesOf } from './modules.ts'
import type { Ship, ShipType } from './ships.ts'

/** A type's strengths, 1 being a cruiser. */
const builds: Record<ShipType, Record<'armour' | 'guns' | 'speed' | 'stealth', number>> = {
  Destroyer: { armour: 0.35, guns: 0.7, speed: 1.15, stealth: 1.6 },
  Cruiser: { armour: 1, guns: 1, speed: 1, stealth: 1 },
  Battleship: { armour: 1.6, guns: 1.5, speed: 0.75, stealth: 0.6 },
  AirCarrier: { armour: 1.1, guns: 0, speed: 0.9, stealth: 0.5 },
}

/**
 * Clamped before it is rounded, so a finite input gives a whole number from 1 to 99. The 0 for
 * missing weapons is therefore written beside the call and doesn't come out of it.
 */
const rating = (value: number) => Math.round(Math.max(1, Math.min(99, value)))
/**
 * One decimal: a Destroyer of tier 5 has 9 / 1.6 + 2 = 7.625 as its distance of detection by
 * ships, which becomes 7.6.
 */
const tenths = (value: number) => Math.round(value * 10) / 10

/** What the ship can do with these modules; with the ones that it comes with where none is given. */
export function profileOf(ship: Ship, chosen: readonly Module[] = []) {
  const { type, tier, nation } = ship
  // Made from the ship alone. The chosen modules are no part of it and reach the result through
  // gain() only.
  const random = new Random('profile', ship.ship_id)
  const build = builds[type]
  // What the ship can carry, not what was chosen: an empty or partial choice lowers the bonuses
  // but drops no section.
  const fitted = modulesOf(ship)
  const has = (moduleType: ModuleType) => fitted.some((module) => module.type === moduleType)
  /** 1 with the better module. */
  const gain = (moduleType: ModuleType) =>
    chosen.some((module) => module.type === moduleType && module.mark === 2) ? 1 : 0

  // The names stand in the order of the variables, so both lists must change together. Five names
  // give five numbers, which is why the `!` further down holds.
  const [hull, guns, control, engine, tubes] = (['Hull', 'Artillery', 'Suo', 'Engine', 'Torpedoes'] as const).map(gain)
  // From 0 to 4, each worth 3 points of the aircraft rating.
  const planes = gain('Fighter') + gain('TorpedoBomber') + gain('DiveBomber') + gain('FlightControl')
  // At tier 10 the base is 210: a Cruiser keeps it, a Battleship gets 210 * 1.5 ** 1.6 = 402, a
  // Destroyer 119 and an AirCarrier 0. The damage of both shells is a multiple of this.
  const caliber = Math.round((90 + tier * 12) * build.guns ** 1.6)
  // The better hull adds its 10 after the share is taken, so each zone gains the same. A
  // Battleship of tier 10 has 230 * 1.6 = 368 at the citadel and 110 at the extremities; with that
  // hull, 378 and 120.
  const armour = (share: number) => ({
    min: 6 + tier,
    max: Math.round((10 + tier * 22) * build.armour * share + hull! * 10),
  })
  // Shared by the three plane sections, which spread it and add their own fields. At tier 10 with
  // the better flight control, the time is 45 - 10 - 4 = 31.
  const squadron = {
    prepare_time: 45 - tier - gain('FlightControl') * 4,
    cruise_speed: 95 + tier * 6,
    max_health: 700 + tier * 120,
    count_in_squadron: { min: 4, max: tier > 7 ? 6 : 4 },
  }
  // A caliber of 0 is falsy, so a type without guns takes its number from the tier instead: 140 mm
  // at tier 8.
  const name = (text: string) => `${caliber || 100 + tier * 5} mm ${text}`

  // A section that the ship lacks is null, not an empty object. Among the ratings, missing
  // artillery or aircraft count as 0, but missing torpedoes and anti-aircraft guns as null.
  return {
    armour: {
      total: rating(12 + tier * 5 * build.armour + hull! * 4),
      health: Math.round((4000 + tier ** 1.4 * 2000) * build.armour * (1 + hull! * 0.08)),
      citadel: armour(1),
      extremities: armour(0.3),
      deck: armour(0.4),
      casemate: armour(0.6),
    },
    weaponry: {
      artillery: has('Artillery') ? rating(15 + tier * 5 * build.guns + guns! * 5 + control! * 2) : 0,
      torpedoes: has('Torpedoes') ? rating(20 + tier * 6 * build.stealth * 0.7 + tubes! * 4) : null,
      anti_aircraft: tier < 3 ? null : rating(tier * 7 + hull! * 3),
      aircraft: type === 'AirCarrier' ? rating(20 + tier * 6 + planes * 3) : 0,
    },
    mobility: {
      total: rating(35 * build.speed + tier * 2 + random.whole(0, 12) + engine! * 5),
      max_speed: tenths(24 + 9 * build.speed + engine! * 1.5),
      turning_radius: Math.round((500 + tier * 25) / build.stealth ** 0.5),
      rudder_time: tenths(4 + 5 / build.stealth - hull! * 0.8),
    },
    concealment: {
      total: rating(35 * build.stealth + 20 - tier * 2 - hull! * 3 - guns! * 2),
      detect_distance_by_plane: tenths(6 / build.stealth + tier * 0.3),
      detect_distance_by_ship: tenths(9 / build.stealth + tier * 0.4),
    },
    artillery: has('Artillery')
      ? {
          slots: { 0: { guns: 3 + (tier > 6 ? 1 : 0), barrels: tier > 4 ? 3 : 2, name: name('Mk. 1') } },
          gun_rate: tenths(14 / build.guns ** 2 + guns! * 0.5),
          rotation_time: tenths(18 * build.guns ** 1.5),
          max_dispersion: Math.round(90 * build.guns ** 1.5 + tier * 6 - control! * 5),
          distance: tenths(8 + tier * 0.9 * build.guns + control! * 1.1),
          shells: {
            HE: { damage: caliber * 14, burn_probability: Math.round(5 + build.guns * 9) },
            AP: { damage: caliber * 25 },
          },
        }
      : null,
    torpedoes: has('Torpedoes')
      ? {
          slots: { 0: { guns: 2, barrels: 3 + (tier > 5 ? 1 : 0), caliber: 533, name: '533 mm Triton' } },
          reload_time: 60 + tier * 4 - tubes! * 6,
          rotation_time: 7.2,
          max_damage: 9000 + tier * 900,
          torpedo_speed: 55 + tier,
          distance: tenths(5 + tier * 0.6 + tubes! * 2),
        }
      : null,
    atbas:
      type === 'Destroyer' || tier < 3
        ? null
        : {
            distance: tenths(3 + tier * 0.4),
            slots: {
              0: { name: '127 mm Breaker', type: 'HE', gun_rate: 12, damage: 1800, burn_probability: 8 },
              1: { name: '155 mm Surge', type: 'HE', gun_rate: 7.5, damage: 2500, burn_probability: 12 },
            },
          },
    anti_aircraft:
      tier < 3
        ? null
        : {
            slots: {
              0: { name: '20 mm Hail', distance: 2, avg_damage: 10 + tier * 4 },
              1: { name: '40 mm Sleet', distance: 3.5, avg_damage: 15 + tier * 6 },
            },
            // Nothing against planes far away.
            ...(nation === 'uk' && { zero: true }),
          },
    hull: { planes_amount: type === 'AirCarrier' ? 20 + tier * 5 : tier > 4 && type !== 'Destroyer' ? 3 : 0 },
    torpedo_bomber: has('TorpedoBomber')
      ? {
          ...squadron,
          squadrons: 1 + gain('FlightControl'),
          name: 'Osprey T',
          max_damage: 6000 + tier * 400,
          torpedo_max_speed: 35,
          torpedo_distance: 3,
        }
      : null,
    dive_bomber: has('DiveBomber')
      ? {
          ...squadron,
          squadrons: 2,
          name: 'Gannet D',
          max_damage: 2500 + tier * 300,
          accuracy: { min: 2, max: 4 },
        }
      : null,
    fighters: has('Fighter')
      ? { ...squadron, squadrons: 1, name: 'Tern F', max_ammo: 50 + tier * 2, avg_damage: 25 + tier * 5 }
      : null,
  }
}
