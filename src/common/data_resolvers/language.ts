/*
 * Writes the current language to `saveTo`, as its code when `langCode` is set and otherwise as a
 * readable name.
 */
import { app } from '../../core/app.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { GetLanguageNameId, textResolveForLanguage } from '../../core/localization.ts'

/** The app's language: its own name for itself, or its code. */
export class Language_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue('saveTo', this.getValue('langCode') ? app.controller.language : this.languageName())
    callback()
  }

  private languageName(): string {
    const { language } = app.controller
    // The name is looked up in the language itself, not in a fallback.
    const name = textResolveForLanguage(GetLanguageNameId(language), language)
    return this.getValue('capitalize') ? name.toLocaleUpperCase() : name
  }
}
