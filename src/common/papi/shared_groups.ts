/** Groups that the web APIs of both games have. */

import { defineGroup, fields, optional, required } from './define_group.ts'
import type { ParameterDescription } from './method_definition.ts'

/**
 * Ending a session twice does no harm, so isRepeatable keeps this POST from counting as a change:
 * the request service may then try again after a broken connection, where a change would fail at
 * once. A timeout still ends the tries, so one silent attempt costs about the 9000 ms limit, not a
 * multiple of it. With nocache the local store makes no store for the method, so no earlier answer
 * can stand in for a logout. defineGroup adds application_id in front of the two parameters given
 * here.
 */
export const PAPIAuth = defineGroup('auth', {
  logout: {
    methodtype: 'POST',
    isRepeatable: true,
    timeLimit: 9000,
    cache: 'nocache',
    parameters: { account_id: required('numeric'), access_token: required('string') },
  },
})

/** Days of a rating, as texts. */
const type = required('string', ['1', 'all', '28', '7'])

/** @param language the games' APIs don't speak the same languages */
export const defineRatings = (language: ParameterDescription) =>
  defineGroup('ratings', {
    types: {
      cache: 'always',
      parameters: { language, fields },
    },
    accounts: {
      cache: 'brief',
      parameters: {
        account_id: required('numeric,list'),
        type,
        language,
        fields,
        date: optional('timestamp/date'),
      },
      keys: ['type', 'account_id'],
      returnField: ['type'],
    },
    neighbors: {
      cache: 'brief',
      parameters: {
        account_id: required('numeric'),
        rank_field: required('string'),
        type,
        language,
        fields,
        date: optional('timestamp/date'),
        limit: optional('numeric'),
      },
      keys: ['type', 'rank_field', 'account_id'],
    },
    top: {
      cache: 'brief',
      parameters: {
        rank_field: required('string'),
        type,
        language,
        fields,
        date: optional('timestamp/date'),
        limit: optional('numeric'),
      },
      keys: ['type', 'rank_field'],
    },
    dates: {
      cache: 'brief',
      parameters: { language, fields, type, account_id: optional('numeric,list') },
      keys: ['type', 'account_id'],
    },
  })
