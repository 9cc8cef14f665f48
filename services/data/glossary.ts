/*
 * Holds the game's fixed vocabulary: award section titles and clan role names in six languages,
 * with the clans' time limits, fees and emblem numbers. Both text tables use `satisfies`, so an
 * entry that lacks a language doesn't compile, while the keys stay literal instead of widening to
 * string.
 */
import type { Text } from './languages.ts'

/** In the order in which the award screens show them. */
export const awardSections = {
  battle: [
    'Battle Heroes',
    'Герои битвы',
    'Helden der Schlacht',
    'Héroes de batalla',
    'Héros de bataille',
    'Bohaterowie bitwy',
  ],
  special: [
    'Honorary Ranks',
    'Почётные звания',
    'Ehrentitel',
    'Rangos honoríficos',
    'Titres honorifiques',
    'Tytuły honorowe',
  ],
  epic: [
    'Epic Medals',
    'Эпические медали',
    'Epische Medaillen',
    'Medallas épicas',
    'Médailles épiques',
    'Medale epickie',
  ],
  group: [
    'Platoon Awards',
    'Взводные награды',
    'Zugauszeichnungen',
    'Premios de pelotón',
    'Récompenses de peloton',
    'Nagrody plutonowe',
  ],
  memorial: [
    'Commemorative Badges',
    'Памятные знаки',
    'Gedenkabzeichen',
    'Insignias conmemorativas',
    'Insignes commémoratifs',
    'Odznaki pamiątkowe',
  ],
  class: [
    'Stage Awards',
    'Этапные награды',
    'Stufenauszeichnungen',
    'Premios por etapas',
    'Récompenses à paliers',
    'Nagrody etapowe',
  ],
  action: [
    'Special Awards',
    'Особые награды',
    'Sonderauszeichnungen',
    'Premios especiales',
    'Récompenses spéciales',
    'Nagrody specjalne',
  ],
} satisfies Record<string, Text>

export const clanRoles = {
  commander: ['Commander', 'Командующий', 'Kommandant', 'Comandante', 'Commandant', 'Dowódca'],
  executive_officer: [
    'Executive Officer',
    'Заместитель командующего',
    'Stellvertreter',
    'Segundo al mando',
    'Commandant en second',
    'Zastępca dowódcy',
  ],
  private: ['Private', 'Боец', 'Soldat', 'Soldado', 'Soldat', 'Szeregowy'],
} satisfies Record<string, Text>

/**
 * Derived from the table's keys, so a new role needs its six names there first, and a misspelt one
 * in `officers` doesn't compile.
 */
export type ClanRole = keyof typeof clanRoles

/** They invite, dismiss and answer for the clan. */
export const officers: ClanRole[] = ['commander', 'executive_officer']

/**
 * Both periods are in seconds: 7 * 86400 is 604800, and 14 * 86400 is 1209600.
 */
export const clanSettings = {
  /** s after a clan's founding and after each change. */
  rename_cooldown: 7 * 86400,
  /** s after an invitation's last change. */
  lifetime_for_invites: 14 * 86400,
  create_fee_gold: 2500,
  create_fee_credits: 0,
}

/**
 * The founded clans use sets 1 to 6; 7 and 8 belong to none of them.
 */
export const emblemSets = [1, 2, 3, 4, 5, 6, 7, 8]
export const emblemSizes = [256, 195, 64, 32, 24]
