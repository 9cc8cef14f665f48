import { type Plugin, runnerImport } from 'vite'

type CountriesModule = typeof import('../src/zeph/countries.ts')

const SOURCE = 'src/zeph/countries.ts'

/** Ships the countries' names as they are known here: a phone may know them in its own language only, or not at all. */
export function countryNames(): Plugin {
  return {
    name: 'country-names',
    async load(id) {
      if (!id.endsWith(`/${SOURCE}`)) return null
      const { module } = await runnerImport<CountriesModule>(`./${SOURCE}`, { configFile: false })
      return `export const CountryDict = ${JSON.stringify(module.CountryDict)}`
    },
  }
}
