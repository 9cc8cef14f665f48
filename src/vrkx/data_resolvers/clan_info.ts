/*
 * Fetches one clan by its id, picks its record out of an answer keyed by clan id, and adds an
 * emblem if the screen gives a size, before writing it to `saveTo`.
 */
import { resolveWith } from '../../common/data_resolvers/report_error.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { isRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import type { Destination } from '../../core/resolver_data_controller.ts'
import { getPapi } from '../PAPI.ts'
import { getApplet } from '../vrkx_data_resolver_helpers.ts'

/** One clan, with its members and its emblem on demand. */
export class ClanInfo_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const clanId = this.getValue('clan_id') as number | undefined
    // Without an id no request goes out and `saveTo` stays as it was, but the callback still runs.
    if (!clanId) {
      callback()
      return
    }
    const request = getPapi().clans.info.promise(clanId, this.getValue('members') ? { extra: 'members' } : {})
    resolveWith(this, callback, request, (answer) => {
      const clan = getObjectValue(answer, String(clanId))
      this.setValue(this.getValue('saveTo') as Destination, isRecord(clan) ? this.withEmblem(clan) : undefined)
    })
  }

  private withEmblem(clan: Record<string, unknown>): Record<string, unknown> {
    const size = this.getValue('emblemSize')
    if (!size) return clan
    // A copy, so that the record in the answer keeps its own fields; null stands for an emblem
    // that the applet doesn't have.
    return { ...clan, emblem: getApplet().getClanEmblem(String(clan['emblem_set_id']), String(size)) ?? null }
  }
}
