/*
 * Makes up the catalogue of awards and works out which of them a player holds. Medals are
 * generated when the module loads, from the counts and patterns in `kinds`, the shared word list
 * and a few conditions; the mastery badge and the ribbons are written out and join them in
 * `awards`. `vehicleAwards` draws the counts for one vehicle from its battles and the player's
 * skill, and `playerAwards` merges such counts for all his vehicles. Both treat an award with
 * stages differently: its count is the stage reached, not a number of copies.
 */
import type { GarageEntry } from './battles.ts'
import type { awardSections } from './glossary.ts'
import { fillText, mapText, type Text } from './languages.ts'
import type { Player } from './players.ts'
import { Random } from './random.ts'
import { words } from './words.ts'

type Section = keyof typeof awardSections

export interface Award {
  id: string
  category: 'achievements' | 'ribbons'
  section: Section
  /** The English word for what its picture shows. */
  symbol?: string
  /** With a "%" where the number stands. */
  condition: Text
  /**
   * Stands apart from the condition, whose "%" is left unfilled here, unlike the one in a medal's
   * name.
   */
  number: number
  name: Text
  /** Names of the stages, the lowest first, for awards that come in stages. */
  stages?: readonly Text[]
}

/** How the awards of a section are called, with a "%" where their own name stands, and how many there are. */
const kinds: Record<Section, [count: number, pattern: Text]> = {
  battle: [8, ['Medal “%”', 'Медаль «%»', 'Medaille „%“', 'Medalla «%»', 'Médaille « % »', 'Medal „%”']],
  special: [6, ['Title “%”', 'Звание «%»', 'Ehrentitel „%“', 'Título «%»', 'Titre « % »', 'Tytuł „%”']],
  epic: [7, ['Order “%”', 'Орден «%»', 'Orden „%“', 'Orden «%»', 'Ordre « % »', 'Order „%”']],
  group: [3, ['Platoon “%”', 'Взвод «%»', 'Zug „%“', 'Pelotón «%»', 'Peloton « % »', 'Pluton „%”']],
  memorial: [4, ['Badge “%”', 'Знак «%»', 'Abzeichen „%“', 'Insignia «%»', 'Insigne « % »', 'Odznaka „%”']],
  class: [4, ['Cross “%”', 'Крест «%»', 'Kreuz „%“', 'Cruz «%»', 'Croix « % »', 'Krzyż „%”']],
  action: [5, ['Star “%”', 'Звезда «%»', 'Stern „%“', 'Estrella «%»', 'Étoile « % »', 'Gwiazda „%”']],
}

/**
 * Dealt out to the medals in turn, whatever their section, so each has to make sense with the
 * numbers 5 to 9.
 */
const conditions: readonly Text[] = [
  [
    'Destroy at least % enemy vehicles in one battle.',
    'Уничтожьте не менее % машин противника в одном бою.',
    'Zerstört in einem Gefecht mindestens % feindliche Fahrzeuge.',
    'Destruye al menos % vehículos enemigos en una batalla.',
    'Détruisez au moins % véhicules ennemis en une seule bataille.',
    'Zniszcz co najmniej % pojazdów wroga w jednej bitwie.',
  ],
  [
    'Be the first to spot at least % enemy vehicles.',
    'Обнаружьте первым не менее % машин противника.',
    'Entdeckt als Erste mindestens % feindliche Fahrzeuge.',
    'Sé el primero en avistar al menos % vehículos enemigos.',
    'Soyez le premier à repérer au moins % véhicules ennemis.',
    'Wykryj jako pierwszy co najmniej % pojazdów wroga.',
  ],
  [
    'Survive % battles in a row.',
    'Выживите в % боях подряд.',
    'Überlebt % Gefechte hintereinander.',
    'Sobrevive a % batallas seguidas.',
    'Survivez à % batailles d’affilée.',
    'Przetrwaj % bitew z rzędu.',
  ],
  [
    'Take % hits that do not pierce your armour.',
    'Получите % попаданий без пробития брони.',
    'Steckt % Treffer ein, ohne dass die Panzerung durchschlagen wird.',
    'Recibe % impactos sin que perforen tu blindaje.',
    'Encaissez % tirs sans que votre blindage soit percé.',
    'Przyjmij % trafień bez przebicia pancerza.',
  ],
]

/**
 * Adds the numeral to the name in each language, which gives four stages from "I", the lowest, to
 * "IV".
 */
const stageNames = (name: Text) =>
  ['I', 'II', 'III', 'IV'].map((number) => mapText(name, (line) => `${line} ${number}`))

/**
 * `index` starts anew in each section, while `place` runs on through all 37 medals. A changed
 * count in `kinds` therefore moves the later sections to other places, and with them their words,
 * ids and conditions.
 */
const medals = (Object.keys(kinds) as Section[])
  .flatMap((section) => Array.from({ length: kinds[section][0] }, (_, index) => ({ section, index })))
  .map(({ section, index }, place): Award => {
    // Steps of 13 scatter neighbouring medals over the word list: places 0, 1 and 2 ask for words
    // 4, 17 and 30, wrapped round at its end. The length of the list thus has a say in names and
    // ids as well.
    const word = words[(place * 13 + 4) % words.length]!
    const name = fillText(kinds[section][1], word)
    // The id joins the section and the English word without spaces and punctuation, so
    // translations can change without affecting it, but the English word can't.
    return {
      id: `${section}${word[0].replace(/\W/g, '')}`,
      category: 'achievements',
      section,
      symbol: word[0],
      condition: conditions[place % conditions.length]!,
      number: 5 + (place % 5),
      name,
      stages: section === 'class' && index < 2 ? stageNames(name) : undefined,
    }
  })

/** The badge that a vehicle's best battles earn; level 4 is the highest. */
const markOfMastery: Award = {
  id: 'markOfMastery',
  category: 'achievements',
  section: 'special',
  condition: [
    'Earn more experience in one battle than most others did with this vehicle in the past % days.',
    'Заработайте за бой больше опыта, чем большинство игроков на этой машине за последние % дней.',
    'Verdient in einem Gefecht mehr Erfahrung als die meisten anderen mit diesem Fahrzeug in den letzten % Tagen.',
    'Gana en una batalla más experiencia que la mayoría con este vehículo en los últimos % días.',
    'Gagnez en une bataille plus d’expérience que la plupart des joueurs de ce véhicule ces % derniers jours.',
    'Zdobądź w jednej bitwie więcej doświadczenia niż większość graczy tym pojazdem w ciągu ostatnich % dni.',
  ],
  number: 7,
  name: [
    'Mastery Badge',
    'Знак классности',
    'Meisterschaftsabzeichen',
    'Insignia de maestría',
    'Badge de maîtrise',
    'Odznaka mistrzostwa',
  ],
  stages: [
    ['Third Class', 'Третья степень', 'Dritte Klasse', 'Tercera clase', 'Troisième classe', 'Trzecia klasa'],
    ['Second Class', 'Вторая степень', 'Zweite Klasse', 'Segunda clase', 'Deuxième classe', 'Druga klasa'],
    ['First Class', 'Первая степень', 'Erste Klasse', 'Primera clase', 'Première classe', 'Pierwsza klasa'],
    ['Master', 'Мастер', 'Panzerass', 'Maestro', 'Maître', 'Mistrz'],
  ],
}

/**
 * The keys become the ribbons' ids, and so the keys of `AwardCounts.ribbons`.
 */
const ribbonNames: Record<string, Text> = {
  destruction: ['Destroyed', 'Уничтожение', 'Zerstört', 'Destruido', 'Destruction', 'Zniszczenie'],
  assistance: ['Assistance', 'Помощь', 'Unterstützung', 'Asistencia', 'Assistance', 'Wsparcie'],
  spotting: ['Spotted', 'Обнаружение', 'Aufgeklärt', 'Avistamiento', 'Repérage', 'Wykrycie'],
  spgSpotting: [
    'Artillery Spotted',
    'Обнаружение САУ',
    'Artillerie aufgeklärt',
    'Artillería avistada',
    'Artillerie repérée',
    'Wykrycie artylerii',
  ],
  tracking: [
    'Tracks Hit',
    'Сбитая гусеница',
    'Kettentreffer',
    'Orugas dañadas',
    'Chenilles touchées',
    'Zerwana gąsienica',
  ],
  ramming: ['Rammed', 'Таран', 'Gerammt', 'Embestida', 'Éperonnage', 'Taranowanie'],
  fire: ['Set on Fire', 'Поджог', 'In Brand gesetzt', 'Incendio', 'Incendie', 'Podpalenie'],
  ricochet: ['Ricochet', 'Рикошет', 'Querschläger', 'Rebote', 'Ricochet', 'Rykoszet'],
  capture: ['Base Capture', 'Захват базы', 'Basiseroberung', 'Captura de base', 'Capture de base', 'Przejęcie bazy'],
  defense: ['Base Defence', 'Защита базы', 'Basisverteidigung', 'Defensa de base', 'Défense de base', 'Obrona bazy'],
}

/**
 * Ribbons have neither symbol nor stages, so their counts add up over a player's vehicles.
 */
const ribbons = Object.entries(ribbonNames).map(
  ([id, name]): Award => ({
    id,
    category: 'ribbons',
    section: 'action',
    condition: [
      'Given for every such deed, up to % times in one battle.',
      'Даётся за каждое такое действие, до % раз за бой.',
      'Für jede solche Tat, bis zu % Mal in einem Gefecht.',
      'Por cada una de estas hazañas, hasta % veces por batalla.',
      'Pour chaque exploit de ce genre, jusqu’à % fois par bataille.',
      'Za każdy taki czyn, do % razy w jednej bitwie.',
    ],
    number: 15,
    name,
  }),
)

/**
 * The mastery badge is not among `medals`, which keeps it out of the random draw in
 * `vehicleAwards`; its level comes from the vehicle's own record.
 */
export const awards: readonly Award[] = [...medals, markOfMastery, ...ribbons]

export interface AwardCounts {
  /** Award to the number held, for awards in stages the stage. */
  achievements: Record<string, number>
  ribbons: Record<string, number>
  series: Record<string, number>
  max_series: Record<string, number>
}

/** What a player has earned with one vehicle. */
export function vehicleAwards(
  player: Player,
  { tank_id, mark_of_mastery, all: { battles } }: GarageEntry,
): AwardCounts {
  // Made from the account and the vehicle, so that each pair has its own draws. They are taken one
  // after another, so a draw added or left out shifts those that follow.
  const random = new Random('awards', player.account_id, tank_id)
  const counts: AwardCounts = { achievements: {}, ribbons: {}, series: {}, max_series: {} }
  // Level 0 means no badge and leaves no entry. Level 1 is the first of the stage names, "Third
  // Class".
  if (mark_of_mastery) counts.achievements[markOfMastery.id] = mark_of_mastery
  for (const [index, { id, stages }] of medals.entries()) {
    // Every sixth medal is one that nobody has got yet.
    if (index % 6 === 5 || !battles || !random.chance(0.05 + player.skill / 8)) continue
    // With stages the number is a stage, from 1 up to the last. Without, it is bounded by the
    // battles: 150 of them allow up to 1 + 2 = 3 medals.
    counts.achievements[id] = stages ? random.whole(1, stages.length) : random.whole(1, 1 + Math.floor(battles / 60))
  }
  for (const { id } of ribbons) {
    // Up to 0.6 ribbons of a kind for each battle, rounded down: 10 battles at 0.35 give 3. A
    // single battle gives 0, and kinds without a ribbon are left out.
    const count = Math.floor(battles * random.between(0, 0.6))
    if (count) counts.ribbons[id] = count
  }
  if (battles) {
    // The ranges meet at 3 and at 6, so a present series is never longer than the longest one
    // below. Without battles both records stay empty.
    counts.series = { survival: random.whole(0, 3), hits: random.whole(0, 6) }
    counts.max_series = { survival: random.whole(3, 9), hits: random.whole(6, 22) }
  }
  return counts
}

/**
 * Includes the mastery badge, as it has stages too.
 */
const inStages = new Set(awards.filter(({ stages }) => stages).map(({ id }) => id))

/** All vehicles' awards together: numbers add up, of stages and series the highest counts. */
export function playerAwards(vehicles: AwardCounts[]): AwardCounts {
  const total: AwardCounts = { achievements: {}, ribbons: {}, series: {}, max_series: {} }
  for (const counts of vehicles) {
    for (const [group, held] of Object.entries(counts) as [keyof AwardCounts, Record<string, number>][]) {
      const takesHighest = group === 'series' || group === 'max_series'
      for (const [id, count] of Object.entries(held)) {
        const before = total[group][id] ?? 0
        // Two vehicles with 2 and 3 of a plain medal make 5, but stages 2 and 3 make stage 3,
        // since stages added up could go past the last one.
        total[group][id] = takesHighest || inStages.has(id) ? Math.max(before, count) : before + count
      }
    }
  }
  // The badge is a level reached with one vehicle, so it is kept in the vehicles' counts and
  // dropped from the player's total.
  delete total.achievements[markOfMastery.id]
  return total
}
