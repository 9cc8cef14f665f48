import { navalRatings } from '../../data/naval/ratings.ts'
import type { MethodTable } from '../call.ts'
import { ratingMethods } from '../ratings.ts'
import { accountMethods } from './account.ts'
import { encyclopediaMethods } from './encyclopedia.ts'

/** Every method that the naval game's client can call. */
export const navalMethods = {
  ...accountMethods,
  ...encyclopediaMethods,
  ...ratingMethods(navalRatings),
} satisfies MethodTable
