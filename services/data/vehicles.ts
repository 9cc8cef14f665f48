/*
 * Makes up a set of vehicles from small tables. The tiers in `lines` become models, the premium
 * ones are added behind them, and `makeVehicle` turns each into a record whose id and number
 * follow from nation, class, tier and premium. `manyVehicles` repeats the result with other ids
 * and names, and the lookup by id covers that longer list. All of it is worked out once, when the
 * module loads, and the order of the tables matters, since ids and nicknames depend on it.
 */
import type { Text } from './languages.ts'
import { Random } from './random.ts'
import { words } from './words.ts'

/**
 * A nation's place gives the thousands of its tank_ids, from 1000 for `ussr` to 7000 for `japan`.
 * A new one put anywhere but at the end changes the ids of those behind it.
 */
export const nations = {
  ussr: ['U.S.S.R.', 'СССР', 'UdSSR', 'URSS', 'URSS', 'ZSRR'],
  germany: ['Germany', 'Германия', 'Deutschland', 'Alemania', 'Allemagne', 'Niemcy'],
  usa: ['U.S.A.', 'США', 'USA', 'EE. UU.', 'États-Unis', 'USA'],
  france: ['France', 'Франция', 'Frankreich', 'Francia', 'France', 'Francja'],
  uk: ['U.K.', 'Великобритания', 'Großbritannien', 'Reino Unido', 'Royaume-Uni', 'Wielka Brytania'],
  china: ['China', 'Китай', 'China', 'China', 'Chine', 'Chiny'],
  japan: ['Japan', 'Япония', 'Japan', 'Japón', 'Japon', 'Japonia'],
} satisfies Record<string, Text>

/**
 * The order gives the last digit of a vehicle's number and the column of its tiers in `lines`, so
 * both have to change together.
 */
export const vehicleTypes = {
  lightTank: ['Light Tank', 'Лёгкий танк', 'Leichter Panzer', 'Tanque ligero', 'Char léger', 'Czołg lekki'],
  mediumTank: ['Medium Tank', 'Средний танк', 'Mittlerer Panzer', 'Tanque medio', 'Char moyen', 'Czołg średni'],
  heavyTank: ['Heavy Tank', 'Тяжёлый танк', 'Schwerer Panzer', 'Tanque pesado', 'Char lourd', 'Czołg ciężki'],
  'AT-SPG': ['Tank Destroyer', 'ПТ-САУ', 'Jagdpanzer', 'Cazacarros', 'Chasseur de chars', 'Niszczyciel czołgów'],
  SPG: ['Artillery', 'САУ', 'Artillerie', 'Artillería', 'Artillerie', 'Artyleria'],
} satisfies Record<string, Text>

export type Nation = keyof typeof nations
export type VehicleType = keyof typeof vehicleTypes

export interface Vehicle {
  tank_id: number
  nation: Nation
  type: VehicleType
  tier: number
  /** The model's designation, the same in every language. */
  short_name: string
  nickname: Text
  /** Bought with money instead of research. */
  is_premium: boolean
  /**
   * 0 for a premium vehicle and for tier 1, as is the price in experience.
   */
  price_credit: number
  price_xp: number
  price_gold: number
}

const types = Object.keys(vehicleTypes) as VehicleType[]

/** Each nation's designation and the tiers in which it has a light, medium, heavy, anti-tank and artillery vehicle. */
const lines: Record<Nation, [designation: string, ...tiers: number[][]]> = {
  ussr: ['DV', [1, 2, 3, 5], [4, 5, 7, 9], [5, 6, 8, 10], [3, 6, 9], [4, 8]],
  germany: ['Rkw', [1, 2, 4], [3, 5, 7, 8], [6, 7, 9, 10], [4, 6, 8], [5, 9]],
  usa: ['N', [1, 3, 5], [2, 4, 6, 8, 10], [5, 7, 9], [4, 7], [3, 6]],
  france: ['CR', [1, 3, 6], [4, 7, 9], [5, 8, 10], [2, 6], [7]],
  uk: ['BH', [1, 2, 4], [3, 6, 8], [5, 7, 10], [5, 9], [4]],
  china: ['QL', [1, 3, 4], [2, 5, 8], [7, 9], [6], []],
  japan: ['Mo', [1, 2, 3], [4, 5, 6, 8, 10], [7], [], []],
}

type Model = [nation: Nation, type: VehicleType, tier: number, price_gold?: number]

const premiumModels: Model[] = [
  ['ussr', 'heavyTank', 8, 9500],
  ['ussr', 'lightTank', 3, 850],
  ['germany', 'mediumTank', 6, 4200],
  ['usa', 'heavyTank', 8, 10200],
  ['france', 'AT-SPG', 7, 6400],
  ['uk', 'mediumTank', 5, 2300],
  ['china', 'lightTank', 7, 5800],
  // A parade vehicle, given away once: it has no price and carries no shells.
  ['japan', 'mediumTank', 2, 0],
]

/**
 * Column 0 holds the designation, hence the + 1. An empty list of tiers gives no model.
 */
const models = (Object.keys(lines) as Nation[]).flatMap((nation) =>
  types.flatMap((type, column) => (lines[nation][column + 1] as number[]).map((tier): Model => [nation, type, tier])),
)

function makeVehicle([nation, type, tier, price_gold]: Model, index: number): Vehicle {
  // A price of 0 still makes a vehicle premium; only a missing one means research.
  const is_premium = price_gold !== undefined
  // Premium numbers end in 5 to 9, the others in 0 to 4, so the two never meet. The premium heavy
  // tank of `ussr` in tier 8 gets 80 + 2 + 5 = 87: DV-87 with tank_id 1087.
  const number = tier * 10 + types.indexOf(type) + (is_premium ? 5 : 0)
  const random = new Random('vehicle', nation, number)
  const researched = !is_premium && tier > 1
  return {
    tank_id: 1000 * (Object.keys(nations).indexOf(nation) + 1) + number,
    nation,
    type,
    tier,
    short_name: `${lines[nation][0]}-${number}`,
    nickname: words[(index * 7) % words.length]!,
    is_premium,
    price_credit: researched ? Math.round(tier ** 3.4 * random.between(2, 2.6)) * 1000 : 0,
    price_xp: researched ? Math.round(tier ** 3 * random.between(1.6, 2.2)) * 100 : 0,
    price_gold: price_gold ?? 0,
  }
}

export const vehicles: readonly Vehicle[] = [...models, ...premiumModels].map(makeVehicle)

/** Given away once: nobody can buy it. */
export const isGift = ({ is_premium, price_gold }: Vehicle): boolean => is_premium && !price_gold

/** The same with later models of each, as many as the largest garages hold. */
export const manyVehicles: readonly Vehicle[] = ['', 'B', 'C', 'D', 'E']
  .flatMap((letter, round) =>
    vehicles.map((vehicle, index) => ({
      ...vehicle,
      tank_id: vehicle.tank_id + 10_000 * round,
      short_name: vehicle.short_name + letter,
      nickname: words[(index * 7 + round * 3) % words.length]!,
    })),
  )
  .slice(0, 400)

/**
 * The first round of `manyVehicles` keeps the ids of `vehicles`, so those are found here too. They
 * stay below 10,000, the step between rounds, so no two rounds share an id.
 */
const byId = new Map(manyVehicles.map((vehicle) => [String(vehicle.tank_id), vehicle]))

/**
 * The keys are text, so 1087 and "1087" find the same vehicle. It is a copy of the one in
 * `vehicles`: compare ids, not objects.
 */
export const vehicleById = (tank_id: string | number): Vehicle | undefined => byId.get(String(tank_id))
