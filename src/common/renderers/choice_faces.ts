import { intelligentResolver } from '../../core/image_resolver.ts'
import { GetLanguageNameId, getLanguageFlag, textResolve, textResolveForLanguage } from '../../core/localization.ts'
import { getRealmConfig } from '../../core/realms.ts'

/** What a language or a realm shows on the buttons that lead to it. */
export interface ChoiceFace {
  title: string
  /** A path; null without a picture. */
  picture: string | null
}

/** Everyone finds their own language by its own name. */
export const languageFace = (language: string): ChoiceFace => ({
  title: textResolveForLanguage(GetLanguageNameId(language), language),
  picture: intelligentResolver(getLanguageFlag(language)),
})

export function realmFace(realmName?: string): ChoiceFace {
  const { label, icon } = getRealmConfig(realmName)
  return { title: textResolve(label), picture: intelligentResolver(icon ? String(icon) : null, true, 1) }
}
