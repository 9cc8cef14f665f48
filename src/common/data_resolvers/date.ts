import { DataResolver } from '../../core/elementBase.ts'
import { formatDate, textResolve } from '../../core/localization.ts'
import { addressInSaveTo } from './output.ts'

const DAY = 86_400_000

/** Says which days a choice of time covers: all time, or the last days up to yesterday. */
export class Date_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue(addressInSaveTo(this), textResolve('::label_date ') + this.range())
    callback()
  }

  private range(): string {
    const days = this.getValue('timetype') ?? 'all'
    if (days === 'all') return textResolve('::button_label_all_time')
    const end = Date.now() - DAY
    return `${formatDate(end - Number(days) * DAY)} - ${formatDate(end)}`
  }
}
