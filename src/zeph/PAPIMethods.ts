/** The methods of the naval game's web API, by group. */

import { defineGroup, fields, optional, required } from '../common/papi/define_group.ts'
import { defineRatings } from '../common/papi/shared_groups.ts'

export { PAPIAuth } from '../common/papi/shared_groups.ts'

/** What the naval game's web API answers in. */
export const languages = [
  'ru',
  'fr',
  'en',
  'zh-tw',
  'de',
  'tr',
  'es-mx',
  'zh-cn',
  'pt-br',
  'pl',
  'th',
  'cs',
  'ja',
  'es',
]

/**
 * Shared by the definitions below whose answers depend on the language. A method that leaves it
 * out, such as `info` of the accounts, is sent without a language even when the client has one
 * set.
 */
const language = optional('string', languages)
const nations = ['ussr', 'germany', 'usa', 'france', 'uk', 'china', 'japan']
const shipTypes = ['Destroyer', 'Cruiser', 'Battleship', 'AirCarrier']

/**
 * `list` is a search and is marked `nocache`, while the other methods name the account as the key
 * of what is kept. The inner list in the keys of `statsbydate` takes its parameters together:
 * asking twice for the same ten days of one account sends one request, but another set of days is
 * another entry.
 */
export const PAPIAccount = defineGroup('account', {
  list: {
    cache: 'nocache',
    parameters: {
      fields,
      type: optional('string', ['startswith', 'exact']),
      search: required('string'),
      limit: optional('numeric'),
    },
  },
  info: {
    cache: 'brief',
    parameters: {
      fields,
      access_token: optional('string'),
      account_id: required('numeric,list'),
      extra: optional('string,list'),
    },
    keys: ['account_id'],
  },
  achievements: {
    cache: 'brief',
    parameters: { fields, account_id: required('numeric,list') },
    keys: ['account_id'],
  },
  statsbydate: {
    cache: 'always',
    parameters: {
      fields,
      access_token: optional('string'),
      extra: optional('string,list'),
      account_id: required('numeric,list'),
      dates: optional('string,list'),
    },
    // The answer for several days is one record. Kept for each single day, it would also answer for others.
    keys: ['account_id', ['dates', 'extra']],
  },
})

/**
 * `keys` names the parameters that tell one kept answer from another, and methods without an id to
 * ask by, such as `info` and `accountlevels`, have none. For `shipprofile` the ship alone is not
 * enough: the same ship asked for with no modules, with a `hull_id` and with a `fighter_id` makes
 * three entries, and a repeated `hull_id` finds its own again. A module id left out of the inner
 * list would not set two profiles apart.
 */
export const PAPIEncyclopedia = defineGroup('encyclopedia', {
  ships: {
    cache: 'always',
    parameters: {
      language,
      fields,
      ship_id: optional('numeric,list'),
      nation: optional('string', nations),
      type: optional('string', shipTypes),
    },
    keys: ['ship_id'],
    index: ['ship_id', 'nation', 'tier', 'type', 'name'],
  },
  shipprofile: {
    cache: 'always',
    parameters: {
      language,
      fields,
      ship_id: required('numeric,list'),
      artillery_id: optional('numeric'),
      torpedoes_id: optional('numeric'),
      anti_aircraft_id: optional('numeric'),
      fire_control_id: optional('numeric'),
      flight_control_id: optional('numeric'),
      hull_id: optional('numeric'),
      engine_id: optional('numeric'),
    },
    // A ship has a profile for every choice of modules.
    keys: [
      'ship_id',
      [
        'artillery_id',
        'torpedoes_id',
        'fire_control_id',
        'flight_control_id',
        'hull_id',
        'engine_id',
        'fighter_id',
        'dive_bomber_id',
        'torpedo_bomber_id',
      ],
    ],
  },
  modifications: {
    cache: 'always',
    parameters: { language, fields, mod_id: optional('numeric,list') },
    keys: ['mod_id'],
  },
  modules: {
    cache: 'always',
    parameters: { language, fields, module_id: required('numeric,list') },
    keys: ['module_id'],
  },
  info: {
    cache: 'always',
    parameters: { language, fields },
  },
  accountlevels: {
    cache: 'always',
    parameters: { fields },
  },
  achievements: {
    cache: 'always',
    parameters: { language, fields },
  },
  crewskills: {
    cache: 'always',
    parameters: { language, fields, skill_id: optional('numeric,list') },
  },
  upgrades: {
    cache: 'always',
    parameters: { language, fields, upgrade_id: optional('numeric,list') },
    keys: ['upgrade_id'],
  },
})

/**
 * The rating methods are defined in common code; passing `language` in binds them to the languages
 * of this game.
 */
export const PAPIRatings = defineRatings(language)

/**
 * `account_id` is `numeric` without `list` in both account methods, so a call is for one player,
 * while seasons and ships may be given as several.
 */
export const PAPISeasons = defineGroup('seasons', {
  info: {
    cache: 'brief',
    parameters: { language, fields, season_id: optional('numeric,list') },
    keys: ['season_id'],
  },
  shipstats: {
    cache: 'brief',
    parameters: {
      fields,
      account_id: required('numeric'),
      season_id: optional('numeric,list'),
      ship_id: optional('numeric,list'),
    },
    keys: ['account_id', 'ship_id'],
  },
  accountinfo: {
    cache: 'brief',
    parameters: { fields, account_id: required('numeric'), season_id: optional('numeric,list') },
    keys: ['account_id'],
  },
})

/**
 * `in_garage` is a text, so `'1'` is accepted but the number `1` is refused before a request goes
 * out. As with the seasons, a call is for a single account; its ships may be several.
 */
export const PAPIShips = defineGroup('ships', {
  stats: {
    cache: 'brief',
    parameters: {
      fields,
      access_token: optional('string'),
      account_id: required('numeric'),
      ship_id: optional('numeric,list'),
      in_garage: optional('string', ['0', '1']),
      extra: optional('string,list'),
    },
    keys: ['account_id', 'ship_id'],
  },
})
