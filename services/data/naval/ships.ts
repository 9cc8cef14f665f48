import { mapText, type Text } from '../languages.ts'
import { Random } from '../random.ts'
import { words } from '../words.ts'

export const shipNations = {
  japan: ['Japan', 'Япония', 'Japan', 'Japón', 'Japon', 'Japonia'],
  usa: ['U.S.A.', 'США', 'USA', 'EE. UU.', 'États-Unis', 'USA'],
  ussr: ['U.S.S.R.', 'СССР', 'UdSSR', 'URSS', 'URSS', 'ZSRR'],
  germany: ['Germany', 'Германия', 'Deutschland', 'Alemania', 'Allemagne', 'Niemcy'],
  uk: ['U.K.', 'Великобритания', 'Großbritannien', 'Reino Unido', 'Royaume-Uni', 'Wielka Brytania'],
  poland: ['Poland', 'Польша', 'Polen', 'Polonia', 'Pologne', 'Polska'],
  pan_asia: ['Pan-Asia', 'Паназия', 'Panasien', 'Panasia', 'Panasie', 'Panazja'],
  // The app has no flag for its ships.
  france: ['France', 'Франция', 'Frankreich', 'Francia', 'France', 'Francja'],
} satisfies Record<string, Text>

export const shipTypes = {
  Destroyer: ['Destroyer', 'Эсминец', 'Zerstörer', 'Destructor', 'Destroyer', 'Niszczyciel'],
  Cruiser: ['Cruiser', 'Крейсер', 'Kreuzer', 'Crucero', 'Croiseur', 'Krążownik'],
  Battleship: ['Battleship', 'Линкор', 'Schlachtschiff', 'Acorazado', 'Cuirassé', 'Pancernik'],
  AirCarrier: ['Aircraft Carrier', 'Авианосец', 'Flugzeugträger', 'Portaaviones', 'Porte-avions', 'Lotniskowiec'],
} satisfies Record<string, Text>

export type ShipNation = keyof typeof shipNations
export type ShipType = keyof typeof shipTypes

export interface Ship {
  ship_id: number
  nation: ShipNation
  type: ShipType
  tier: number
  nickname: Text
  is_premium: boolean
  price_credit: number
  price_gold: number
  /** The ships that can be researched next, each with the experience that it takes. */
  next_ships: Record<string, number> | null
}

/** Ships of one type, tier by tier. The first one is researched from the ship one tier below it in the named line. */
type Line = [type: ShipType, firstTier: number, lastTier: number, from?: number]

const coastalNavy: Line[] = [
  ['Cruiser', 1, 10],
  ['Destroyer', 2, 10, 0],
  ['Battleship', 3, 10, 0],
  ['Destroyer', 6, 10, 1],
  ['Cruiser', 7, 10, 0],
]
const oceanNavy: Line[] = [...coastalNavy, ['AirCarrier', 4, 10, 0]]

const fleets: Record<ShipNation, Line[]> = {
  japan: oceanNavy,
  // One of its cruisers has three successors.
  usa: [...oceanNavy, ['Battleship', 4, 10, 0]],
  ussr: coastalNavy,
  germany: coastalNavy,
  uk: coastalNavy,
  poland: [['Destroyer', 5, 8]],
  pan_asia: [['Destroyer', 1, 10]],
  france: [['Cruiser', 1, 4]],
}

/** Ships that the app's screens name by their ids. */
const namedShips: Record<string, number> = {
  'japan/0/5': 4287510224,
  'japan/2/10': 4276041424,
  'usa/0/2': 4292786160,
  'usa/1/5': 4290689008,
  'usa/5/8': 4281317360,
  'germany/0/4': 4291737040,
  'ussr/2/6': 4272830448,
}

/** The last five sail under flags of their own. */
const namedPremiumShips = [3764270288, 3552523984, 3553572560, 3554621136, 3555636944, 3555669712]

const nations = Object.keys(shipNations) as ShipNation[]
const types = Object.keys(shipTypes) as ShipType[]

type Model = Omit<Ship, 'nickname'>

const lineShipId = (nation: ShipNation, line: number, tier: number) =>
  namedShips[`${nation}/${line}/${tier}`] ?? 3300000000 + 100000 * nations.indexOf(nation) + 1000 * line + 10 * tier

/** What the ship of a line leads to: the next one in the line, and the first ones of the lines that begin there. */
function successors(nation: ShipNation, line: number, tier: number): Record<string, number> | null {
  const next = fleets[nation].flatMap(([, first, last, from], other) => {
    const isNext = other === line ? tier < last : from === line && first === tier + 1
    return isNext ? [[lineShipId(nation, other, tier + 1), Math.round(tier ** 2.6 * (9 + other)) * 100] as const] : []
  })
  return next.length ? Object.fromEntries(next) : null
}

const researched = nations.flatMap((nation) =>
  fleets[nation].flatMap(([type, first, last], line) =>
    Array.from({ length: last - first + 1 }, (_, step): Model => {
      const tier = first + step
      const random = new Random('ship', nation, line, tier)
      return {
        ship_id: lineShipId(nation, line, tier),
        nation,
        type,
        tier,
        is_premium: false,
        price_credit: tier === 1 ? 0 : Math.round(tier ** 3.3 * random.between(9, 11)) * 1000,
        price_gold: 0,
        next_ships: successors(nation, line, tier),
      }
    }),
  ),
)

const premium = Array.from({ length: 300 - researched.length }, (_, index): Model => {
  const tier = 2 + ((index * 5) % 9)
  return {
    ship_id: namedPremiumShips[index] ?? 3800000000 + index * 16,
    nation: nations[index % nations.length]!,
    type: types[Math.floor(index / nations.length) % types.length]!,
    tier,
    is_premium: true,
    price_credit: 0,
    price_gold: tier * 1300,
    next_ships: null,
  }
})

const generations = ['', ' II', ' III', ' IV', ' V']

/** Every name comes back with a number. One has been entered in small letters. */
function nicknameOf(index: number): Text {
  const word = words[(index * 11 + 33) % words.length]!
  const name = mapText(word, (text) => text + generations[Math.floor(index / words.length)])
  return index === 7 ? mapText(name, (text) => text.toLowerCase()) : name
}

export const ships: readonly Ship[] = [...researched, ...premium].map((ship, index) => ({
  ...ship,
  nickname: nicknameOf(index),
}))

const byId = new Map(ships.map((ship) => [String(ship.ship_id), ship]))

export const shipById = (ship_id: string | number): Ship | undefined => byId.get(String(ship_id))
