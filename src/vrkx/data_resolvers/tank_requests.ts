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

/** Answers a screen's requests, each for itself: when the server refuses a vehicle, the others still have theirs. */
export abstract class TankRequestResolver<Answer> extends DataResolver {
  override Resolve(callback: () => void): void {
    const requests = (this.getValue('tankDataArray') ?? []) as TankRequest[]
    SyncPromise.all(requests.map((request) => this.answer(request))).finally(() => callback())
  }

  private answer(request: TankRequest): SyncPromise<unknown> {
    const readTankId = () => (this.getValue(request.contextTank) || undefined) as string | number | undefined
    const tankId = readTankId()
    if (!tankId) console.log('ERROR, app.controller.context missing tank_id')
    const answer = tankId ? this.fetch(tankId) : SyncPromise.resolve(undefined)
    return answer.then(
      (answer) => {
        // By now the user may have chosen another vehicle, and its figures may be there.
        if (readTankId() === tankId) this.ResolveSingleTankData(request, tankId, answer)
      },
      (error) => reportError(this, error),
    )
  }

  protected abstract fetch(tankId: string | number): SyncPromise<Answer | undefined>

  /** @param tankId missing when no vehicle has been chosen; then there is no answer either */
  protected abstract ResolveSingleTankData(request: TankRequest, tankId?: string | number, answer?: Answer): void
}
