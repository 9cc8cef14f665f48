import { playerById } from '../data/players.ts'
import type { MethodTable } from './call.ts'

export const accountMethods: MethodTable = {
  'account/info': {
    needs: ['account_id'],
    answer: (call) => call.byKey(call.list('account_id'), playerById),
  },
  'auth/logout': {
    verb: 'POST',
    needs: ['account_id', 'access_token'],
    answer: ({ signedIn, state }) => state.sessions.end(signedIn),
  },
}
