/*
 * Builds the list of ships once, when the module loads, from a table of tiers for each nation and
 * type, and offers a lookup by id. The tiers are flattened into one row of ships, and a ship's
 * place in that row decides its nickname and whether it is premium. Its id and the random part of
 * its price depend on nation, type and tier instead. The key order of the nation and type tables
 * goes into the ids, so those tables are more than translations.
 */
import type { Text } from './languages.ts'
import { Random } from './random.ts'
import { words } from './words.ts'

/**
 * A nation's position here is the thousands part of its ships' ids: japan adds 0, usa 1000, ussr
 * 2000. Moving a key changes the ids of existing ships.
 */
export const shipNations = {
  japan: ['Japan', 'Япония', 'Japan', 'Japón', 'Japon', 'Japonia'],
  usa: ['U.S.A.', 'США', 'USA', 'EE. UU.', 'États-Unis', 'USA'],
  ussr: ['U.S.S.R.', 'СССР', 'UdSSR', 'URSS', 'URSS', 'ZSRR'],
  germany: ['Germany', 'Германия', 'Deutschland', 'Alemania', 'Allemagne', 'Niemcy'],
  uk: ['U.K.', 'Великобритания', 'Großbritannien', 'Reino Unido', 'Royaume-Uni', 'Wielka Brytania'],
  poland: ['Poland', 'Польша', 'Polen', 'Polonia', 'Pologne', 'Polska'],
  pan_asia: ['Pan-Asia', 'Паназия', 'Panasien', 'Panasia', 'Panasie', 'Panazja'],
} satisfies Record<string, Text>

/**
 * This order must match the four lists of each nation in fleets, and it also supplies the last
 * digit of a ship's id.
 */
export const shipTypes = {
  Destroyer: ['Destroyer', 'Эсминец', 'Zerstörer', 'Destructor', 'Destroyer', 'Niszczyciel'],
  Cruiser: ['Cruiser', 'Крейсер', 'Kreuzer', 'Crucero', 'Croiseur', 'Krążownik'],
  Battleship: ['Battleship', 'Линкор', 'Schlachtschiff', 'Acorazado', 'Cuirassé', 'Pancernik'],
  AirCarrier: ['Aircraft Carrier', 'Авианосец', 'Flugzeugträger', 'Portaaviones', 'Porte-avions', 'Lotniskowiec'],
} satisfies Record<string, Text>

export const shipModules = {
  Artillery: [
    'Main Battery',
    'Главный калибр',
    'Hauptbatterie',
    'Batería principal',
    'Batterie principale',
    'Bateria główna',
  ],
  DiveBomber: [
    'Dive Bombers',
    'Бомбардировщики',
    'Sturzkampfbomber',
    'Bombarderos en picado',
    'Bombardiers en piqué',
    'Bombowce nurkujące',
  ],
  Engine: ['Engine', 'Двигатель', 'Antrieb', 'Motor', 'Propulsion', 'Silnik'],
  Fighter: ['Fighters', 'Истребители', 'Jäger', 'Cazas', 'Chasseurs', 'Myśliwce'],
  FlightControl: [
    'Flight Control',
    'Управление полётами',
    'Flugleitung',
    'Control de vuelo',
    'Contrôle aérien',
    'Kontrola lotów',
  ],
  Hull: ['Hull', 'Корпус', 'Rumpf', 'Casco', 'Coque', 'Kadłub'],
  Suo: [
    'Gun Fire Control System',
    'Система управления огнём',
    'Feuerleitanlage',
    'Sistema de control de tiro',
    'Système de conduite de tir',
    'System kierowania ogniem',
  ],
  TorpedoBomber: [
    'Torpedo Bombers',
    'Торпедоносцы',
    'Torpedobomber',
    'Bombarderos torpederos',
    'Bombardiers-torpilleurs',
    'Bombowce torpedowe',
  ],
  Torpedoes: [
    'Torpedo Tubes',
    'Торпедные аппараты',
    'Torpedorohre',
    'Tubos lanzatorpedos',
    'Lance-torpilles',
    'Wyrzutnie torped',
  ],
} satisfies Record<string, Text>

/** What can be mounted in a ship's upgrade slots. */
export const shipModifications = {
  1001: [
    'Main Armaments Modification',
    'Основное вооружение',
    'Hauptbewaffnung',
    'Armamento principal',
    'Armement principal',
    'Uzbrojenie główne',
  ],
  1002: [
    'Steering Gears Modification',
    'Рулевые машины',
    'Ruderanlage',
    'Mecanismo de gobierno',
    'Appareil à gouverner',
    'Urządzenia sterowe',
  ],
  1003: [
    'Damage Control Modification',
    'Система борьбы за живучесть',
    'Schadensbegrenzung',
    'Control de daños',
    'Contrôle des avaries',
    'System kontroli uszkodzeń',
  ],
  1004: [
    'Propulsion Modification',
    'Энергетическая установка',
    'Antriebsanlage',
    'Sistema de propulsión',
    'Système de propulsion',
    'Układ napędowy',
  ],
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
  /**
   * In credits; 0 for premium ships and for all of tier 1.
   */
  price_credit: number
  /**
   * In gold, 1300 for each tier of a premium ship; 0 for the others, so a tier 1 ship that isn't
   * premium has no price at all.
   */
  price_gold: number
}

const types = Object.keys(shipTypes) as ShipType[]

/** The tiers in which each nation has a destroyer, a cruiser, a battleship and a carrier. */
const fleets: Record<ShipNation, [number[], number[], number[], number[]]> = {
  japan: [
    [2, 5, 8],
    [1, 4, 5, 7, 9],
    [3, 6, 8, 10],
    [4, 7],
  ],
  usa: [
    [2, 4, 6, 9],
    [1, 3, 8],
    [3, 5, 7, 9],
    [5, 8],
  ],
  ussr: [[2, 3, 5, 7, 10], [1, 3, 6, 8], [4, 9], []],
  germany: [[3, 5, 8], [1, 4, 9], [3, 6, 8, 10], []],
  uk: [[5], [1, 3, 6, 9], [6, 7], [6]],
  poland: [[7], [], [], []],
  pan_asia: [[6, 8], [6], [], []],
}

/**
 * The index counts through all nations, type by type. A tier added in the middle of fleets shifts
 * every later ship, which can change their nicknames and premium status, while their ids stay.
 */
export const ships: readonly Ship[] = (Object.keys(fleets) as ShipNation[])
  .flatMap((nation) =>
    fleets[nation].flatMap((tiers, type) => tiers.map((tier) => ({ nation, type: types[type]!, tier }))),
  )
  .map(({ nation, type, tier }, index) => {
    // Seeding with the ship's own traits rather than its index keeps its price factor the same
    // when other ships are added or removed.
    const random = new Random('ship', nation, type, tier)
    // Every ninth ship is premium, starting at index 8, which is the Japanese tier 3 battleship:
    // it costs 3900 gold and no credits.
    const is_premium = index % 9 === 8
    // An American tier 8 cruiser gets 3300001081: 1000 for the nation, 80 for the tier, 1 for the
    // type. Ids stay unique as long as no list in fleets names a tier twice. They are too large
    // for a signed 32-bit integer.
    return {
      ship_id: 3300000000 + 1000 * Object.keys(shipNations).indexOf(nation) + 10 * tier + types.indexOf(type),
      nation,
      type,
      tier,
      nickname: words[(index * 11 + 33) % words.length]!,
      is_premium,
      price_credit: is_premium || tier === 1 ? 0 : Math.round(tier ** 3.3 * random.between(9, 11)) * 1000,
      price_gold: is_premium ? tier * 1300 : 0,
    }
  })

/**
 * Keys are strings so that an id matches whether it comes as a number or as text, say from a
 * query.
 */
const byId = new Map(ships.map((ship) => [String(ship.ship_id), ship]))

/**
 * Gives undefined for an id that no ship has, so callers must handle that case.
 */
export const shipById = (ship_id: string | number): Ship | undefined => byId.get(String(ship_id))

/** Points at which each account level begins. */
export const accountLevels = [0, 20, 60, 150, 400, 900, 1800, 3200, 5000, 7500, 11000, 16000, 23000, 32000, 45000]
