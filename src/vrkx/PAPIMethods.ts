/**
 * The methods of the tank game's web API, by group. Parameters of the types "float" and "timestamp/date" are to be left
 * out: the client refuses every value for them.
 */

import { defineGroup, fields, optional, required } from '../common/papi/define_group.ts'
import { defineRatings } from '../common/papi/shared_groups.ts'

export { PAPIAuth } from '../common/papi/shared_groups.ts'

const nations = ['ussr', 'germany', 'usa', 'france', 'uk', 'china', 'japan']
const recruitingPolicies = ['restricted', 'closed']

/** What the tank game's web API answers in. */
export const languages = ['en', 'ru', 'pl', 'de', 'fr', 'es', 'zh-cn', 'tr', 'cs', 'th', 'vi', 'ko']

const language = optional('string', languages)

export const PAPIAccount = defineGroup('account', {
  list: {
    cache: 'nocache',
    parameters: {
      language,
      fields,
      type: optional('string', ['startswith', 'exact']),
      search: required('string'),
      limit: optional('numeric'),
    },
  },
  info: {
    cache: 'brief',
    parameters: { language, fields, access_token: optional('string'), account_id: required('numeric,list') },
    keys: ['account_id'],
  },
  achievements: {
    cache: 'brief',
    parameters: { language, fields, account_id: required('numeric,list') },
    keys: ['account_id'],
  },
  xuidinfo: {
    cache: 'always',
    parameters: { xuid: required('string,list') },
    keys: ['xuid'],
  },
  psninfo: {
    cache: 'always',
    parameters: { psnid: required('string,list') },
    keys: ['psnid'],
  },
})

export const PAPIClans = defineGroup('clans', {
  glossary: {
    cache: 'always',
    parameters: { language, fields: optional('string') },
  },
  list: {
    cache: 'nocache',
    parameters: {
      language,
      fields,
      search: optional('string'),
      limit: optional('numeric'),
      page_no: optional('numeric'),
    },
  },
  info: {
    cache: 'moment',
    parameters: { language, fields, extra: optional('string,list'), clan_id: required('numeric,list') },
    keys: ['clan_id'],
  },
  membersinfo: {
    cache: 'moment',
    parameters: { language, fields, extra: optional('string,list'), account_id: required('numeric,list') },
    keys: ['account_id'],
  },
  accountinfo: {
    cache: 'moment',
    parameters: { language, fields, extra: optional('string,list'), account_id: required('numeric,list') },
    keys: ['account_id'],
  },
  joinrequestlist: {
    cache: 'nocache',
    parameters: {
      access_token: required('string'),
      language,
      fields,
      show: required('string'),
      order_by: optional('string'),
      limit: optional('numeric'),
      page_no: optional('numeric'),
    },
  },
  joinrequestcreate: {
    methodtype: 'POST',
    cache: 'nocache',
    parameters: { access_token: required('string'), comment: optional('string'), clan_id: required('numeric') },
  },
  joinrequestedit: {
    methodtype: 'POST',
    cache: 'nocache',
    parameters: { access_token: required('string'), state: required('string'), joinrequest_id: required('numeric') },
  },
  joininvitelist: {
    cache: 'nocache',
    parameters: {
      access_token: required('string'),
      language,
      fields,
      show: required('string', ['clan', 'account']),
      order_by: optional('string'),
      limit: optional('numeric'),
      page_no: optional('numeric'),
    },
  },
  joininvitecreate: {
    methodtype: 'POST',
    cache: 'nocache',
    parameters: { access_token: required('string'), comment: optional('string'), account_id: required('numeric,list') },
  },
  joininviteedit: {
    methodtype: 'POST',
    cache: 'nocache',
    parameters: { access_token: required('string'), joininvite_id: required('numeric'), state: required('string') },
  },
  create: {
    methodtype: 'POST',
    // It costs gold: told as failed, it would be paid for in vain.
    timeLimit: 60_000,
    cache: 'nocache',
    parameters: {
      access_token: required('string'),
      name: required('string'),
      tag: required('string'),
      motto: required('string'),
      color: required('string'),
      emblem_set_id: required('numeric'),
      description: optional('string'),
      recruiting_policy: optional('string', recruitingPolicies),
      order_by: optional('string'),
    },
  },
  operationinfo: {
    methodtype: 'POST',
    isRepeatable: true,
    cache: 'nocache',
    parameters: { access_token: required('string'), operation_id: optional('numeric,list') },
  },
  disband: {
    methodtype: 'POST',
    cache: 'nocache',
    parameters: { access_token: required('string'), clan_id: required('numeric') },
  },
  update: {
    methodtype: 'POST',
    cache: 'nocache',
    parameters: {
      access_token: required('string'),
      clan_id: required('numeric'),
      name: optional('string'),
      tag: optional('string'),
      motto: optional('string'),
      color: optional('string'),
      description: optional('string'),
      emblem_set_id: optional('numeric'),
      recruiting_policy: optional('string', recruitingPolicies),
      battles: optional('numeric'),
      battles_survived: optional('numeric'),
      wins_ratio: optional('float'),
      hits_ratio: optional('float'),
      battles_per_day: optional('float'),
      xp_per_battle: optional('float'),
      damage_per_battle: optional('float'),
    },
  },
  excludemember: {
    methodtype: 'POST',
    cache: 'nocache',
    parameters: {
      access_token: required('string'),
      account_id: required('numeric,list'),
      clan_id: required('numeric'),
    },
  },
  changerole: {
    methodtype: 'POST',
    cache: 'nocache',
    parameters: {
      access_token: required('string'),
      account_id: required('numeric,list'),
      clan_id: required('numeric'),
      role: required('string'),
    },
  },
})

export const PAPIEncyclopedia = defineGroup('encyclopedia', {
  vehicles: {
    cache: 'always',
    parameters: {
      language,
      fields,
      tank_id: optional('numeric,list'),
      nation: optional('string,list', nations),
      tier: optional('numeric,list'),
    },
    keys: ['tank_id'],
    index: ['tank_id', 'nation', 'tier', 'type', 'short_name'],
  },
  vehiclepackages: {
    cache: 'always',
    parameters: { language, fields, tank_id: required('numeric,list') },
    keys: ['tank_id'],
  },
  vehicleupgrades: {
    cache: 'always',
    parameters: { language, fields, tank_id: required('numeric,list') },
    keys: ['tank_id'],
  },
  info: {
    cache: 'always',
    parameters: { language, fields },
  },
  achievements: {
    cache: 'always',
    parameters: { language, fields },
  },
})

export const PAPIRatings = defineRatings(language)

export const PAPITanks = defineGroup('tanks', {
  stats: {
    cache: 'brief',
    parameters: {
      language,
      fields,
      access_token: optional('string'),
      account_id: required('numeric'),
      tank_id: optional('numeric,list'),
      in_garage: optional('string', ['0', '1']),
    },
    keys: ['account_id', 'tank_id'],
  },
  achievements: {
    cache: 'brief',
    parameters: {
      language,
      fields,
      access_token: optional('string'),
      account_id: required('numeric'),
      tank_id: optional('numeric,list'),
      in_garage: optional('string', ['0', '1']),
    },
    keys: ['account_id', 'tank_id'],
  },
})
