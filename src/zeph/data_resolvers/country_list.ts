import { reportError } from '../../common/data_resolvers/report_error.ts'
import type { Country } from '../../common/shop/country_choice.ts'
import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import { readRecord, readText } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getCountryName } from '../../core/localization.ts'

/** Only the shop, and its row in the settings, name countries: most players never need the large table. */
function loadNames(callback: (error?: unknown) => void): void {
  if (AppConfig['countryDict']) {
    callback()
    return
  }
  import('../countries.ts').then(({ CountryDict }) => {
    AppConfig['countryDict'] = CountryDict
    callback()
  }, callback)
}

/** Has the tile wait for the country that the player pays in, and for its name. */
export class StatedCountry_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    loadNames(() => {
      import('../../core/purchasing/payment_token.ts').then(
        ({ withPaymentToken }) => withPaymentToken(callback),
        callback,
      )
    })
  }
}

/** All countries by their names in the app's language; those without one stand at the end, in English. */
export class CountryList_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    loadNames((error) => {
      if (!reportError(this, error)) this.listCountries()
      callback()
    })
  }

  private listCountries(): void {
    const countries: Country[] = []
    const { language } = app.controller
    for (const [code, names] of Object.entries(readRecord(AppConfig['countryDict']))) {
      const name = getCountryName(code, language)
      if (name) this.InsertAlpha(countries, { code, name })
      else countries.push({ code, name: readText(readRecord(names)['en']) })
    }
    const address = this.getValue('saveTo')
    if (address) this.setValue(String(address), countries)
  }

  InsertAlpha(list: Country[], country: Country): void {
    const place = list.findIndex(({ name }) => name > country.name)
    list.splice(place < 0 ? list.length : place, 0, country)
  }
}
