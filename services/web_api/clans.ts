import { clanRoles, clanSettings, emblemSets, emblemSizes } from '../data/glossary.ts'
import { translateAll } from '../data/languages.ts'
import type { MethodTable } from './call.ts'

export const clanMethods: MethodTable = {
  'clans/glossary': {
    answer: (call) =>
      call.cut({
        clans_roles: translateAll(clanRoles, call.language),
        emblems: Object.fromEntries(
          emblemSets.map((set) => [
            set,
            Object.fromEntries(
              emblemSizes.map((size) => [`x${size}`, `${call.root}pictures/emblem/${set}.png?size=${size}`]),
            ),
          ]),
        ),
        settings: clanSettings,
      }),
  },
}
