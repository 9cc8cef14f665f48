import { reportError } from '../../common/data_resolvers/report_error.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { format } from '../../core/data_transform.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { getPapi } from '../PAPI.ts'
import { getApplet } from '../vrkx_data_resolver_helpers.ts'

/** Timers of browsers can't wait longer, ms. */
const LONGEST_WAIT = 2 ** 31 - 1

/** Whether a clan's name and tag may change yet, and if not, when. What it writes then follows the time. */
export class ClanCanEdit_Resolver extends DataResolver {
  private recheck: ReturnType<typeof setTimeout> | undefined

  override Resolve(callback: () => void): void {
    this.fetchValue(callback)
  }

  fetchValue(callback?: () => void): void {
    const cooldown = getApplet().clan_settings['rename_cooldown']
    if (cooldown === 0) {
      this.write(true)
      callback?.()
      return
    }
    const clanId = this.getValue('clan_id')
    getPapi()
      .clans.info.promise(clanId)
      .then(
        (answer) => {
          const [createdAt, updatedAt] = ['created_at', 'updated_at'].map((field) =>
            Number(getObjectValue(answer, `${clanId}.${field}`)),
          )
          this.writeFor(Math.max(createdAt!, updatedAt!) + Number(cooldown))
        },
        (error) => {
          reportError(this, error)
          this.write(false, 0)
        },
      )
      .finally(() => callback?.())
  }

  /** @param editableFrom s since 1970; not a number when the clan or the rule is unknown */
  private writeFor(editableFrom: number): void {
    if (1000 * editableFrom < Date.now()) this.write(true)
    else if (editableFrom > 0) {
      this.write(false, format(editableFrom, 'papidatetime'))
      this.recheckAt(1000 * (editableFrom + 1))
    } else this.write(false)
  }

  private write(canEdit: boolean, can_edit_time?: unknown): void {
    this.setValue('saveTo', { can_edit: Number(canEdit !== !!this.getValue('not')), can_edit_time })
  }

  /** The tile outlives this run, so only its element tells whether anybody still sees it. */
  private recheckAt(time: number): void {
    clearTimeout(this.recheck)
    const check = () => {
      if (!this.tile.element?.isConnected) return
      if (Date.now() < time) this.recheckAt(time)
      else this.fetchValue()
    }
    this.recheck = setTimeout(check, Math.min(time - Date.now(), LONGEST_WAIT))
  }

  Destroy(): void {
    clearTimeout(this.recheck)
  }
}
