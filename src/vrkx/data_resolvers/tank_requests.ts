import { reportError } from '../../common/data_resolvers/report_error.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'

/** What a screen wants to know of one vehicle. */
export interface TankRequest {
  /** The name of the value that holds the vehicle's id. */
  contextTank: string
  /** The same for the package that the user has chosen. */
  contextPackage?: string
  /** What fills a bar. */
  maxValue?: number
  /** Output address to the name of what it gets. */
  tankData: Record<string, string>
}

/** Answers a screen's requests, which may be about several vehicles. */
export abstract class TankRequestResolver<Answer> extends DataResolver {
  override Resolve(callback: () => void): void {
    const requests = (this.getValue('tankDataArray') ?? []) as TankRequest[]
    const idOf = ({ contextTank }: TankRequest) => this.getValue(contextTank) as string | number | undefined
    const ids = [...new Set(requests.map(idOf).filter(Boolean))]
    const answer = ids.length ? this.fetch(ids) : SyncPromise.resolve(undefined)
    answer
      .then(
        (answer) => {
          for (const request of requests) {
            const tankId = idOf(request)
            if (!tankId) console.log('ERROR, app.controller.context missing tank_id')
            this.ResolveSingleTankData(request, tankId || undefined, answer)
          }
        },
        (error) => reportError(this, error),
      )
      .finally(() => callback())
  }

  /** Asks about all vehicles at once. */
  protected abstract fetch(tankIds: unknown[]): SyncPromise<Answer | undefined>

  /** @param tankId missing when no vehicle has been chosen; without any there is no answer either */
  protected abstract ResolveSingleTankData(request: TankRequest, tankId?: string | number, answer?: Answer): void
}
