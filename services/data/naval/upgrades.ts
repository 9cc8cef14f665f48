/*
 * Defines the upgrades for ships and decides which of them a ship can mount. Four modifications
 * supply names and descriptions, and the table of effects makes three numbered forms of each.
 * Position in that table settles an upgrade's id, its number and the tier at which ships first get
 * it. upgradesOf hands out ids, and shipUpgradeById turns them back into upgrades.
 */
import { mapText, type Text } from '../languages.ts'
import type { Ship } from './ships.ts'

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

/**
 * A union of the four numeric keys, so a new modification must also get a description before the
 * code compiles.
 */
type Modification = keyof typeof shipModifications

/**
 * One text for all three forms of a modification; only their names and effects differ.
 */
const descriptions: Record<Modification, Text> = {
  1001: [
    'For those who want their guns to speak more often',
    'Для тех, чьи орудия должны говорить чаще',
    'Für alle, deren Geschütze öfter sprechen sollen',
    'Para quienes quieren que sus cañones hablen más',
    'Pour ceux dont les canons doivent parler plus souvent',
    'Dla tych, których działa mają przemawiać częściej',
  ],
  1002: [
    'Turns the ship before the torpedo arrives',
    'Поворачивает корабль раньше, чем придёт торпеда',
    'Dreht das Schiff, bevor der Torpedo ankommt',
    'Gira el barco antes de que llegue el torpedo',
    'Fait virer le navire avant l’arrivée de la torpille',
    'Obraca okręt, zanim dopłynie torpeda',
  ],
  1003: [
    'Keeps fire out, water down and the crew busy',
    'Огонь снаружи, вода внизу, экипаж при деле',
    'Hält das Feuer draußen, das Wasser unten und die Mannschaft beschäftigt',
    'Mantiene el fuego fuera, el agua abajo y a la tripulación ocupada',
    'Garde le feu dehors, l’eau en bas et l’équipage occupé',
    'Ogień na zewnątrz, woda na dole, załoga zajęta',
  ],
  1004: [
    'More steam in less time',
    'Больше пара за меньшее время',
    'Mehr Dampf in weniger Zeit',
    'Más vapor en menos tiempo',
    'Plus de vapeur en moins de temps',
    'Więcej pary w krótszym czasie',
  ],
}

/** What an upgrade multiplies: group and modifier make the key of the app's text for it. */
type Effects = Record<string, Record<string, number>>

/**
 * Rows must stay in groups of three for each modification, since the number in the name is the
 * index modulo 3, plus 1. Inserting a row would renumber the names and ids after it and change
 * what the lower tiers receive. Values are factors: 0.88 takes 12% off, 1 changes nothing and 0
 * leaves nothing.
 */
const effects: [Modification, Effects][] = [
  [
    1001,
    { artillery: { critical_damage_chance_coef: 0.8, repair_time_coef: 0.8 }, torpedoes: { repair_time_coef: 0.8 } },
  ],
  [1001, { artillery: { reload_time_coef: 0.88, rotation_time_coef: 1.12 } }],
  [1001, { fire_control: { accuracy_coef: 0.93, distance_coef: 1.1 } }],
  [1002, { steering: { rudder_time_coef: 0.8 } }],
  [1002, { steering: { critical_damage_chance_coef: 0.6, repair_time_coef: 0.65 } }],
  [1002, { steering: { rudder_time_coef: 0.55, repair_time_coef: 1 } }],
  [1003, { damage_control: { fire_starting_chance_coef: 0.95, flood_starting_chance_coef: 0.97 } }],
  [1003, { damage_control: { burning_time_coef: 0.85, flooding_time_coef: 0.85 } }],
  [1003, { anti_aircraft: { efficiency_coef: 0, health_coef: 3 } }],
  [1004, { engine: { critical_damage_chance_coef: 0.8, repair_time_coef: 0.8 } }],
  [1004, { engine: { max_forward_power_coef: 0.5, max_backward_power_coef: 0.5 } }],
  [1004, { spotting: { spot_distance_coef: 1.05 } }],
]

export interface ShipUpgrade {
  /**
   * Derived from the position in steps of 16, from 4280000000 for the first to 4280000176 for the
   * twelfth.
   */
  upgrade_id: number
  /**
   * The modification's name with 1, 2 or 3 after it, in each language.
   */
  name: Text
  description: Text
  /** The modification that it is a form of. */
  modification: Modification
  /**
   * The same object as in the table of effects, not a copy.
   */
  profile: Effects
}

/** Three forms of each modification. */
export const shipUpgrades: readonly ShipUpgrade[] = effects.map(([modification, profile], index) => ({
  upgrade_id: 4280000000 + index * 16,
  name: mapText(shipModifications[modification], (text) => `${text} ${(index % 3) + 1}`),
  description: descriptions[modification],
  modification,
  profile,
}))

/**
 * Keyed by text, so that an id finds its upgrade whether it arrives as a number or as a string.
 */
const byId = new Map(shipUpgrades.map((upgrade) => [String(upgrade.upgrade_id), upgrade]))

/**
 * Callers must be ready for undefined, even with an id that upgradesOf has given them: the
 * forgotten one isn't in the map.
 */
export const shipUpgradeById = (upgrade_id: string | number): ShipUpgrade | undefined => byId.get(String(upgrade_id))

/** The encyclopedia has forgotten one that a single ship still carries. */
const forgottenUpgrade = 4289999999

/** More with each tier, none in the first. */
export function upgradesOf({ ship_id, tier }: Ship): number[] {
  // Tier 1 gets 0, tier 2 gets 2 (1.3 rounded up), tier 5 gets 6 and tier 10 all 12, as 11.7
  // rounds up. Taken from the start of the list, so a higher tier keeps everything that a lower
  // one has.
  const ids = shipUpgrades.slice(0, Math.ceil((tier - 1) * 1.3)).map(({ upgrade_id }) => upgrade_id)
  // The German cruiser of tier 4. It has four upgrades by its tier and the unknown id as a fifth,
  // at the end.
  return ship_id === 4291737040 ? [...ids, forgottenUpgrade] : ids
}
