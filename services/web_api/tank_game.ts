import { tankRatings } from '../data/ratings.ts'
import { accountMethods } from './account.ts'
import type { MethodTable } from './call.ts'
import { clanMethods } from './clans.ts'
import { encyclopediaMethods } from './encyclopedia.ts'
import { ratingMethods } from './ratings.ts'
import { vehicleMethods } from './tanks.ts'

/** Every method that the tank game's client can call. */
export const tankMethods = {
  ...accountMethods,
  ...clanMethods,
  ...encyclopediaMethods,
  ...ratingMethods(tankRatings),
  ...vehicleMethods,
} satisfies MethodTable
