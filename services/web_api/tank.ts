import { accountMethods } from './account.ts'
import type { MethodTable } from './call.ts'
import { clanMethods } from './clans.ts'
import { encyclopediaMethods } from './encyclopedia.ts'

/** Every method that the tank game's client can call. */
export const tankMethods: MethodTable = { ...accountMethods, ...clanMethods, ...encyclopediaMethods }
