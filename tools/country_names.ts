import { type Plugin, runnerImport } from 'vite'

type CountriesModule = typeof import('../src/zeph/countries.ts')

const SOURCE = 'src/zeph/countries.ts'

/** Ships the table of the countries' names in place of the code that makes it. */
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
