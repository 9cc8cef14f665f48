/*
 * Gives every ship its modules and the tree of research between them. The modules are made once,
 * when this is loaded, and indexed both by ship and by id, so the lookups and the tree share the
 * same objects. Ids are computed from a ship's place in `ships`, so reordering that list changes
 * them.
 */
import type { Text } from '../languages.ts'
import type { Ship, ShipType } from './ships.ts'
import { ships } from './ships.ts'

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

export type ModuleType = keyof typeof shipModules

export interface Module {
  module_id: number
  type: ModuleType
  /** 1 comes with the ship, 2 can be researched. */
  mark: 1 | 2
}

/**
 * A module's index in its list is added to its id: the second module of mark 2 on the ship at
 * place 2 is 3400000000 + 40 + 20 + 1. Marks lie ten apart, so an eleventh type would take an id
 * of the next mark.
 */
const fittings: Record<ShipType, ModuleType[]> = {
  Destroyer: ['Hull', 'Artillery', 'Suo', 'Engine', 'Torpedoes'],
  Cruiser: ['Hull', 'Artillery', 'Suo', 'Engine', 'Torpedoes'],
  Battleship: ['Hull', 'Artillery', 'Suo', 'Engine'],
  AirCarrier: ['Hull', 'Engine', 'FlightControl', 'Fighter', 'TorpedoBomber', 'DiveBomber'],
}

/** Ids rise with the order of research. */
const createModules = ({ type, tier, is_premium }: Ship, place: number): Module[] =>
  ([1, 2] as const)
    .filter((mark) => mark === 1 || (tier > 1 && !is_premium))
    .flatMap((mark) =>
      fittings[type].map((moduleType, index) => ({
        module_id: 3400000000 + place * 20 + mark * 10 + index,
        type: moduleType,
        mark,
      })),
    )

/**
 * Keyed by the ship object itself: `modulesOf` finds nothing for a copy with equal fields.
 */
const byShip = new Map(ships.map((ship, place) => [ship, createModules(ship, place)]))
/**
 * Keys are strings, so that an id is found whether it comes as a number or as text.
 */
const byId = new Map([...byShip.values()].flat().map((module) => [String(module.module_id), module]))

export const modulesOf = (ship: Ship): readonly Module[] => byShip.get(ship)!
export const moduleById = (module_id: string | number): Module | undefined => byId.get(String(module_id))

/** Every module leads to its better one. The better guns, or planes, also need the better hull. */
export function modulesTree(ship: Ship) {
  const modules = modulesOf(ship)
  // Empty for ships of tier 1 and premium ships, which have no modules of mark 2.
  const better = (...types: ModuleType[]) =>
    modules.filter(({ type, mark }) => mark === 2 && types.includes(type)).map(({ module_id }) => module_id)
  return Object.fromEntries(
    modules.map(({ module_id, type, mark }) => {
      // On a destroyer above tier 1 the better guns stand in two lists, that of the first guns and
      // that of the better hull. On a carrier the better hull leads to the torpedo bombers, as
      // there is no artillery to find.
      const next = mark === 1 ? better(type) : type === 'Hull' ? better('Artillery', 'TorpedoBomber') : []
      // A module that leads nowhere has null, not an empty list.
      return [module_id, { is_default: mark === 1, next_modules: next.length ? next : null }]
    }),
  )
}
