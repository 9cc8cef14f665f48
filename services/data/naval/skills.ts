/*
 * Builds the list of skills by crossing two ranks with eleven stations, which makes 22. Ids, tiers
 * and the one missing description all hang on the position in that list, so the order of both
 * tables matters as much as their words.
 */
import { fillText, type Text } from '../languages.ts'

export interface Skill {
  skill_id: number
  tier: number
  name: Text
  description?: Text
  /** The English word for what its picture shows. */
  symbol: string
}

/**
 * A station added before the galley would move the missing description to its neighbour, and any
 * insertion shifts the ids after it.
 */
const stations: readonly Text[] = [
  ['Gunnery', 'Артиллерия', 'Geschützwesen', 'Artillería', 'Artillerie', 'Artyleria'],
  ['Torpedoes', 'Торпеды', 'Torpedos', 'Torpedos', 'Torpilles', 'Torpedy'],
  ['Damage Control', 'Борьба за живучесть', 'Lecksicherung', 'Control de averías', 'Sécurité', 'Walka z awariami'],
  ['Navigation', 'Навигация', 'Navigation', 'Navegación', 'Navigation', 'Nawigacja'],
  ['Engine Room', 'Машинное отделение', 'Maschinenraum', 'Sala de máquinas', 'Salle des machines', 'Maszynownia'],
  ['Lookout', 'Наблюдение', 'Ausguck', 'Vigía', 'Veille', 'Obserwacja'],
  ['Air Defence', 'ПВО', 'Flugabwehr', 'Defensa aérea', 'Défense antiaérienne', 'Obrona przeciwlotnicza'],
  ['Flight Deck', 'Полётная палуба', 'Flugdeck', 'Cubierta de vuelo', 'Pont d’envol', 'Pokład lotniczy'],
  ['Signals', 'Связь', 'Signalwesen', 'Señales', 'Transmissions', 'Łączność'],
  ['Galley', 'Камбуз', 'Kombüse', 'Cocina', 'Cuisine', 'Kambuz'],
  ['Repairs', 'Ремонт', 'Reparatur', 'Reparaciones', 'Réparations', 'Naprawy'],
]

/**
 * The % marks the place of the station's name, which Russian puts first and the others last.
 */
const ranks: readonly Text[] = [
  ['Basics: %', '%: основы', 'Grundlagen: %', 'Fundamentos: %', 'Bases : %', 'Podstawy: %'],
  ['Mastery: %', '%: мастерство', 'Meisterschaft: %', 'Maestría: %', 'Maîtrise : %', 'Mistrzostwo: %'],
]

/**
 * Its % is filled with a number that brings its own percent sign.
 */
const benefit: Text = [
  'This station needs % less time for its work.',
  'Этому посту нужно на % меньше времени на работу.',
  'Diese Station braucht % weniger Zeit für ihre Arbeit.',
  'Este puesto necesita un % menos de tiempo para su trabajo.',
  'Ce poste a besoin de % de temps en moins pour son travail.',
  'Ta stacja potrzebuje o % mniej czasu na pracę.',
]

/** What a commander can learn, from the first tier to the fifth. The cook has no words for what he does. */
export const skills: readonly Skill[] = ranks
  .flatMap((rank) => stations.map((station) => ({ rank, station })))
  .map(({ rank, station }, index) => {
    // Dividing by 4.5 spreads 22 skills over five tiers as 5, 4, 5, 4 and 4: index 8 is still tier
    // 2, index 9 gives exactly 2 and so tier 3.
    const tier = 1 + Math.floor(index / 4.5)
    // Ids run from 101 to 122. Index 9 is the basic galley skill; its mastery, at index 20 and
    // tier 5, does have a description, with 15%.
    return {
      skill_id: 101 + index,
      tier,
      name: fillText(rank, station),
      description: index === 9 ? undefined : fillText(benefit, `${tier * 3}%`),
      symbol: station[0],
    }
  })
