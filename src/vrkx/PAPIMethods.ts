/** The methods of the tank game's web API, by group. */

import type { MethodDefinition, ParameterDescription } from '../common/papi/method_definition.ts'

const nations = ['ussr', 'germany', 'usa', 'france', 'uk', 'china', 'japan']
const recruitingPolicies = ['restricted', 'closed']
/** Days of a rating, as texts. */
const periods = ['1', 'all', '28', '7']

const fields: ParameterDescription = { type: 'string,list' }

/** Every request carries the application's id, and names its method after its group. */
function defineGroup<const Table extends Record<string, Omit<MethodDefinition, 'name' | 'group' | 'method'>>>(
  group: string,
  table: Table,
): { [Method in keyof Table]: MethodDefinition } {
  const complete = ([method, definition]: [string, Table[string]]) => [
    method,
    {
      ...definition,
      name: `${group}/${method}`,
      group,
      method,
      parameters: { application_id: { type: 'string', required: true }, ...definition.parameters },
    },
  ]
  return Object.fromEntries(Object.entries(table).map((entry) => complete(entry as [string, Table[string]])))
}

export const accountMethods = (languages: readonly string[]) =>
  defineGroup('account', {
    list: {
      cache: 'nocache',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        type: { type: 'string', values: ['startswith', 'exact'] },
        search: { type: 'string', required: true },
        limit: { type: 'numeric' },
      },
    },
    info: {
      cache: 'brief',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        access_token: { type: 'string' },
        account_id: { type: 'numeric,list', required: true },
      },
      keys: ['account_id'],
    },
    achievements: {
      cache: 'brief',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        account_id: { type: 'numeric,list', required: true },
      },
      keys: ['account_id'],
    },
    xuidinfo: {
      cache: 'always',
      parameters: {
        xuid: { type: 'string,list', required: true },
      },
      keys: ['xuid'],
    },
    psninfo: {
      cache: 'always',
      parameters: {
        psnid: { type: 'string,list', required: true },
      },
      keys: ['psnid'],
    },
  })

export const authMethods = () =>
  defineGroup('auth', {
    logout: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        account_id: { type: 'numeric', required: true },
        access_token: { type: 'string', required: true },
      },
    },
  })

export const clansMethods = (languages: readonly string[]) =>
  defineGroup('clans', {
    glossary: {
      cache: 'always',
      parameters: {
        language: { type: 'string', values: languages },
        fields: { type: 'string' },
      },
    },
    list: {
      cache: 'nocache',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        search: { type: 'string' },
        limit: { type: 'numeric' },
        page_no: { type: 'numeric' },
      },
    },
    info: {
      cache: 'moment',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        extra: { type: 'string,list' },
        clan_id: { type: 'numeric,list', required: true },
      },
      keys: ['clan_id'],
    },
    membersinfo: {
      cache: 'moment',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        extra: { type: 'string,list' },
        account_id: { type: 'numeric,list', required: true },
      },
      keys: ['account_id'],
    },
    accountinfo: {
      cache: 'moment',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        extra: { type: 'string,list' },
        account_id: { type: 'numeric,list', required: true },
      },
      keys: ['account_id'],
    },
    joinrequestlist: {
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        language: { type: 'string', values: languages },
        fields,
        show: { type: 'string', required: true },
        order_by: { type: 'string' },
        limit: { type: 'numeric' },
        page_no: { type: 'numeric' },
      },
    },
    joinrequestcreate: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        comment: { type: 'string' },
        clan_id: { type: 'numeric', required: true },
      },
    },
    joinrequestedit: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        state: { type: 'string', required: true },
        joinrequest_id: { type: 'numeric', required: true },
      },
    },
    joininvitelist: {
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        language: { type: 'string', values: languages },
        fields,
        show: { type: 'string', required: true, values: ['clan', 'account'] },
        order_by: { type: 'string' },
        limit: { type: 'numeric' },
        page_no: { type: 'numeric' },
      },
    },
    joininvitecreate: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        comment: { type: 'string' },
        account_id: { type: 'numeric,list', required: true },
      },
    },
    joininviteedit: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        joininvite_id: { type: 'numeric', required: true },
        state: { type: 'string', required: true },
      },
    },
    create: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        name: { type: 'string', required: true },
        tag: { type: 'string', required: true },
        motto: { type: 'string', required: true },
        color: { type: 'string', required: true },
        emblem_set_id: { type: 'numeric', required: true },
        description: { type: 'string' },
        recruiting_policy: { type: 'string', values: recruitingPolicies },
        order_by: { type: 'string' },
      },
    },
    operationinfo: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        operation_id: { type: 'numeric,list' },
      },
    },
    disband: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        clan_id: { type: 'numeric', required: true },
      },
    },
    update: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        clan_id: { type: 'numeric', required: true },
        name: { type: 'string' },
        tag: { type: 'string' },
        motto: { type: 'string' },
        color: { type: 'string' },
        description: { type: 'string' },
        emblem_set_id: { type: 'numeric' },
        recruiting_policy: { type: 'string', values: recruitingPolicies },
        battles: { type: 'numeric' },
        battles_survived: { type: 'numeric' },
        wins_ratio: { type: 'float' },
        hits_ratio: { type: 'float' },
        battles_per_day: { type: 'float' },
        xp_per_battle: { type: 'float' },
        damage_per_battle: { type: 'float' },
      },
    },
    excludemember: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        account_id: { type: 'numeric,list', required: true },
        clan_id: { type: 'numeric', required: true },
      },
    },
    changerole: {
      methodtype: 'POST',
      cache: 'nocache',
      parameters: {
        access_token: { type: 'string', required: true },
        account_id: { type: 'numeric,list', required: true },
        clan_id: { type: 'numeric', required: true },
        role: { type: 'string', required: true },
      },
    },
  })

export const encyclopediaMethods = (languages: readonly string[]) =>
  defineGroup('encyclopedia', {
    vehicles: {
      cache: 'always',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        tank_id: { type: 'numeric,list' },
        nation: { type: 'string,list', values: nations },
        tier: { type: 'numeric,list' },
      },
      keys: ['tank_id'],
      index: ['tank_id', 'nation', 'tier', 'type', 'short_name'],
    },
    vehiclepackages: {
      cache: 'always',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        tank_id: { type: 'numeric,list', required: true },
      },
      keys: ['tank_id'],
    },
    vehicleupgrades: {
      cache: 'always',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        tank_id: { type: 'numeric,list', required: true },
      },
      keys: ['tank_id'],
    },
    info: {
      cache: 'always',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
      },
    },
    achievements: {
      cache: 'always',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
      },
    },
  })

export const ratingsMethods = (languages: readonly string[]) =>
  defineGroup('ratings', {
    types: {
      cache: 'always',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
      },
    },
    accounts: {
      cache: 'brief',
      parameters: {
        account_id: { type: 'numeric,list', required: true },
        type: { type: 'string', required: true, values: periods },
        language: { type: 'string', values: languages },
        fields,
        date: { type: 'timestamp/date' },
      },
      keys: ['type', 'account_id'],
      returnField: ['type'],
    },
    neighbors: {
      cache: 'brief',
      parameters: {
        account_id: { type: 'numeric', required: true },
        rank_field: { type: 'string', required: true },
        type: { type: 'string', required: true, values: periods },
        language: { type: 'string', values: languages },
        fields,
        date: { type: 'timestamp/date' },
        limit: { type: 'numeric' },
      },
      keys: ['type', 'rank_field', 'account_id'],
    },
    top: {
      cache: 'brief',
      parameters: {
        rank_field: { type: 'string', required: true },
        type: { type: 'string', required: true, values: periods },
        language: { type: 'string', values: languages },
        fields,
        date: { type: 'timestamp/date' },
        limit: { type: 'numeric' },
      },
      keys: ['type', 'rank_field'],
    },
    dates: {
      cache: 'brief',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        type: { type: 'string', required: true, values: periods },
        account_id: { type: 'numeric,list' },
      },
      keys: ['type', 'account_id'],
    },
  })

export const tanksMethods = (languages: readonly string[]) =>
  defineGroup('tanks', {
    stats: {
      cache: 'brief',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        access_token: { type: 'string' },
        account_id: { type: 'numeric', required: true },
        tank_id: { type: 'numeric,list' },
        in_garage: { type: 'string', values: ['0', '1'] },
      },
      keys: ['account_id', 'tank_id'],
    },
    achievements: {
      cache: 'brief',
      parameters: {
        language: { type: 'string', values: languages },
        fields,
        access_token: { type: 'string' },
        account_id: { type: 'numeric', required: true },
        tank_id: { type: 'numeric,list' },
        in_garage: { type: 'string', values: ['0', '1'] },
      },
      keys: ['account_id', 'tank_id'],
    },
  })
