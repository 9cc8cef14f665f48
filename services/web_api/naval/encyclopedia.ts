/*
 * Serves the naval game's reference data: ships and their profiles, modules, upgrades, crew
 * skills, levels and medals. Most methods gather ids from the call or from a whole table, look
 * each one up through byKey and build a record with texts in the call's language and picture
 * addresses under its root. Ship profiles come from profileOf, which also takes chosen modules, so
 * the default profile and a customised one are worked out in the same place.
 */
import { inLanguage, type Text, translateAll } from '../../data/languages.ts'
import { accountLevels } from '../../data/naval/captains.ts'
import { seaMedals } from '../../data/naval/medals.ts'
import { moduleById, modulesTree, shipModules } from '../../data/naval/modules.ts'
import { profileOf } from '../../data/naval/profiles.ts'
import { type Ship, type ShipType, shipById, shipNations, ships, shipTypes } from '../../data/naval/ships.ts'
import { skills } from '../../data/naval/skills.ts'
import { shipModifications, shipUpgradeById, shipUpgrades, upgradesOf } from '../../data/naval/upgrades.ts'
import type { Call, MethodTable } from '../call.ts'

/**
 * A text's position decides its language, so each list must keep the order English, Russian,
 * German, Spanish, French, Polish. The Record type makes the compiler demand an entry for every
 * ship type.
 */
const descriptions: Record<ShipType, Text> = {
  Destroyer: [
    'Small, quick and gone before the smoke clears.',
    'Мал, быстр и исчезает раньше, чем рассеется дым.',
    'Klein, schnell und fort, bevor sich der Rauch verzieht.',
    'Pequeño, rápido y lejos antes de que se disipe el humo.',
    'Petit, rapide et parti avant que la fumée se dissipe.',
    'Mały, szybki i znika, zanim opadnie dym.',
  ],
  Cruiser: [
    'Good at everything, and never where it is expected.',
    'Хорош во всём и никогда не там, где его ждут.',
    'Kann alles gut und ist nie dort, wo man ihn erwartet.',
    'Bueno en todo y nunca donde lo esperan.',
    'Bon en tout, et jamais là où on l’attend.',
    'Dobry we wszystkim i nigdy tam, gdzie go oczekują.',
  ],
  Battleship: [
    'Slow to turn, hard to stop, impossible to overlook.',
    'Медленно поворачивает, трудно остановить, невозможно не заметить.',
    'Dreht langsam, hält spät an und ist nicht zu übersehen.',
    'Lento de giro, difícil de parar, imposible de ignorar.',
    'Lent à virer, dur à arrêter, impossible à ignorer.',
    'Wolno skręca, trudno go zatrzymać, nie da się go przeoczyć.',
  ],
  AirCarrier: [
    'Sees the whole sea, and would rather not be seen itself.',
    'Видит всё море, но сам предпочёл бы остаться незамеченным.',
    'Sieht das ganze Meer und bliebe selbst lieber ungesehen.',
    'Ve todo el mar y preferiría no ser visto.',
    'Voit toute la mer et préférerait ne pas être vu.',
    'Widzi całe morze, a sam wolałby pozostać niewidoczny.',
  ],
}

/**
 * The default profile is profileOf without chosen modules, the same call that
 * encyclopedia/shipprofile makes when no module is named, so the two answers agree.
 */
function shipRecord(ship: Ship, { root, language }: Call) {
  // The nickname is kept out of the record because it holds several languages; the client gets the
  // translated one as name.
  const { nickname, ...record } = ship
  // All four images share this address and differ only in the size asked for; the contour is the
  // small picture again.
  const picture = `${root}pictures/ship/${ship.ship_id}.png`
  return {
    ...record,
    name: inLanguage(nickname, language),
    description: inLanguage(descriptions[ship.type], language),
    images: {
      small: `${picture}?size=small`,
      medium: `${picture}?size=medium`,
      large: `${picture}?size=large`,
      contour: `${picture}?size=small`,
    },
    upgrades: upgradesOf(ship),
    modules_tree: modulesTree(ship),
    default_profile: profileOf(ship),
  }
}

/** Each names a chosen module. */
const moduleParameters = [
  'hull_id',
  'engine_id',
  'artillery_id',
  'torpedoes_id',
  'fire_control_id',
  'flight_control_id',
  'fighter_id',
  'dive_bomber_id',
  'torpedo_bomber_id',
]

export const encyclopediaMethods = {
  'encyclopedia/info': {
    // The whole glossary goes through cut as one object, unlike the methods below that answer by
    // id.
    answer: (call) =>
      call.cut({
        ship_nations: translateAll(shipNations, call.language),
        ship_types: translateAll(shipTypes, call.language),
        ship_modules: translateAll(shipModules, call.language),
        ship_modifications: translateAll(shipModifications, call.language),
      }),
  },
  'encyclopedia/accountlevels': {
    // Levels count from 1 while the list counts from 0: the first entry becomes level 1 with the
    // picture level/1.png.
    answer: ({ root }) =>
      Object.fromEntries(
        accountLevels.map((points, index) => [index + 1, { points, image: `${root}pictures/level/${index + 1}.png` }]),
      ),
  },
  'encyclopedia/ships': {
    answer(call) {
      // A ship has to pass both filters to be listed.
      const matching = ships.filter(({ nation, type }) => call.wants('nation', nation) && call.wants('type', type))
      // With ship_id in the call the filters have no say, and the ids are taken as they come,
      // known or not.
      const keys = call.has('ship_id') ? call.list('ship_id') : matching.map(({ ship_id }) => ship_id)
      return call.byKey(keys, (ship_id) => {
        const ship = shipById(ship_id)
        // An id without a ship skips shipRecord, which needs a real one.
        return ship && shipRecord(ship, call)
      })
    },
  },
  'encyclopedia/shipprofile': {
    needs: ['ship_id'],
    answer(call) {
      // Looks up the module named by each parameter. One that finds no module becomes an empty
      // list, which flatMap removes, so chosen holds real modules only, in the order of
      // moduleParameters.
      const chosen = moduleParameters.flatMap((name) => moduleById(call.text(name)) ?? [])
      // The same chosen modules go to every ship asked for.
      return call.byKey(call.list('ship_id'), (ship_id) => {
        const ship = shipById(ship_id)
        return ship && profileOf(ship, chosen)
      })
    },
  },
  'encyclopedia/modules': {
    needs: ['module_id'],
    answer: (call) =>
      call.byKey(call.list('module_id'), (id) => {
        // The id only serves to find the module.
        const module = moduleById(id)
        if (!module) return null
        const { module_id, type, mark } = module
        // Name and picture depend on type and mark, not on the id, so two modules alike in both
        // look the same to the client: mark 2 gives "Mk. 2" and a picture with mark=2.
        return { module_id, type, name: `Mk. ${mark}`, image: `${call.root}pictures/module/${type}.png?mark=${mark}` }
      }),
  },
  'encyclopedia/modifications': {
    // Without mod_id the keys of the table itself are used, so all modifications are listed.
    answer: (call) =>
      call.byKey(call.has('mod_id') ? call.list('mod_id') : Object.keys(shipModifications), (id) => {
        // The id can be any number that the client sends. The cast only satisfies the compiler,
        // and an id outside the table still gives undefined, which the next line passes on.
        const name = shipModifications[Number(id) as keyof typeof shipModifications]
        return name && { mod_id: Number(id), name: inLanguage(name, call.language) }
      }),
  },
  'encyclopedia/upgrades': {
    answer(call) {
      // The default goes through the same lookup by id as a call that names its upgrades, so both
      // give identical records.
      const keys = call.has('upgrade_id') ? call.list('upgrade_id') : shipUpgrades.map(({ upgrade_id }) => upgrade_id)
      return call.byKey(keys, (id) => {
        const upgrade = shipUpgradeById(id)
        if (!upgrade) return null
        const { upgrade_id, name, description, modification, profile } = upgrade
        // The picture belongs to the modification, so upgrades that share one also share the
        // picture.
        return {
          upgrade_id,
          name: inLanguage(name, call.language),
          description: inLanguage(description, call.language),
          image: `${call.root}pictures/modification/${modification}.png`,
          profile,
        }
      })
    },
  },
  'encyclopedia/crewskills': {
    answer: (call) =>
      call.byKey(
        skills.map(({ skill_id }) => skill_id),
        (id) => {
          // The key arrives as text, so skill_id has to be turned into text for the comparison.
          // The find cannot fail, because the keys come from the same list.
          const { name, tier, description, symbol } = skills.find(({ skill_id }) => String(skill_id) === id)!
          // The symbol is encoded because characters such as a space or a slash would otherwise
          // change the address. A skill without a description has an empty list of perks, not a
          // missing one.
          return {
            name: inLanguage(name, call.language),
            tier,
            icon: `${call.root}pictures/skill/${encodeURIComponent(symbol)}.png`,
            perks: description ? [{ description: inLanguage(description, call.language) }] : [],
          }
        },
      ),
  },
  'encyclopedia/achievements': {
    answer: (call) => ({
      battle: call.byKey(
        seaMedals.map(({ id }) => id),
        (id) => {
          // The position is needed, not just the medal, because the last place in the list is
          // treated differently below.
          const place = seaMedals.findIndex((medal) => medal.id === id)
          // The id was taken from this list, so the position is never -1.
          const { name, description } = seaMedals[place]!
          return {
            achievement_id: id,
            name: inLanguage(name, call.language),
            description: inLanguage(description, call.language),
            // Nobody has drawn the last one yet.
            image: place < seaMedals.length - 1 ? `${call.root}pictures/seamedal/${id}.png` : undefined,
          }
        },
      ),
    }),
  },
} satisfies MethodTable
