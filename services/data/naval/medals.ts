/*
 * Builds the medals from a stretch of the shared word list. Each word names a medal in six
 * languages, while its English form also gives the id and the symbol. Patterns, conditions and
 * numbers repeat in cycles of 2, 3 and 5, which meet again only after 30 medals, so no two of the
 * at most 20 share all three.
 */
import { fillText, type Text } from '../languages.ts'
import { words } from '../words.ts'

export interface SeaMedal {
  id: string
  name: Text
  description: Text
  /** The English word for what its picture shows. */
  symbol: string
}

/**
 * Each text needs exactly one "%", because `fillText` replaces just the first.
 */
const patterns: readonly Text[] = [
  ['Medal “%”', 'Медаль «%»', 'Medaille „%“', 'Medalla «%»', 'Médaille « % »', 'Medal „%”'],
  ['Order “%”', 'Орден «%»', 'Orden „%“', 'Orden «%»', 'Ordre « % »', 'Order „%”'],
]

/**
 * The medal at index 4 takes the second condition and the number 3 + 4: at least 7 planes.
 */
const conditions: readonly Text[] = [
  [
    'Sink at least % enemy ships in one battle.',
    'Потопите не менее % кораблей противника в одном бою.',
    'Versenkt in einem Gefecht mindestens % feindliche Schiffe.',
    'Hunde al menos % barcos enemigos en una batalla.',
    'Coulez au moins % navires ennemis en une seule bataille.',
    'Zatop co najmniej % okrętów wroga w jednej bitwie.',
  ],
  [
    'Shoot down at least % planes in one battle.',
    'Сбейте не менее % самолётов в одном бою.',
    'Schießt in einem Gefecht mindestens % Flugzeuge ab.',
    'Derriba al menos % aviones en una batalla.',
    'Abattez au moins % avions en une seule bataille.',
    'Zestrzel co najmniej % samolotów w jednej bitwie.',
  ],
  [
    'Bring your ship home from % battles in a row.',
    'Верните корабль домой из % боёв подряд.',
    'Bringt euer Schiff aus % Gefechten hintereinander nach Hause.',
    'Trae tu barco a casa de % batallas seguidas.',
    'Ramenez votre navire de % batailles d’affilée.',
    'Wróć okrętem do portu z % bitew z rzędu.',
  ],
]

/** Named after what the sea holds. */
export const seaMedals: readonly SeaMedal[] = words.slice(32, 52).map((word, index) => ({
  id: `medal_${word[0].toLowerCase().replaceAll(' ', '_')}`,
  name: fillText(patterns[index % patterns.length]!, word),
  description: fillText(conditions[index % conditions.length]!, String(3 + (index % 5))),
  symbol: word[0],
}))
