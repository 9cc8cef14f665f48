/*
 * Asks the web API for the clan glossary and writes the whole answer, unchanged, to the address in
 * `saveTo`; resolveWith ties the request to the callback.
 */
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { DataResolver } from '../../core/elementBase.ts'
import type { Destination } from '../../core/resolver_data_controller.ts'
import { getPapi } from '../PAPI.ts'

/** The names, pictures and rules that all clans share. */
export class ClanGlossary_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    resolveWith(this, callback, getPapi().clans.glossary.promise(), (glossary) =>
      this.setValue(this.getValue('saveTo') as Destination, glossary),
    )
  }
}
