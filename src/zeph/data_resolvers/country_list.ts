import type { Country } from '../../common/renderers/country_choice.ts'
import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import { readRecord, readText } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getCountryName } from '../../core/localization.ts'

/** All countries by their names in the app's language; those without one stand at the end, in English. */
export class CountryList_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const countries: Country[] = []
    const { language } = app.controller
    for (const [code, names] of Object.entries(readRecord(AppConfig['countryDict']))) {
      const name = getCountryName(code, language)
      if (name) this.InsertAlpha(countries, { code, name })
      else countries.push({ code, name: readText(readRecord(names)['en']) })
    }
    const address = this.getValue('saveTo')
    if (address) this.setValue(String(address), countries)
    callback()
  }

  InsertAlpha(list: Country[], country: Country): void {
    const place = list.findIndex(({ name }) => name > country.name)
    list.splice(place < 0 ? list.length : place, 0, country)
  }
}
