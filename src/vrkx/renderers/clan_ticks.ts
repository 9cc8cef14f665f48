import type { CheckboxComponent } from '../../common/infographic_components/checkbox.ts'
import { getObjectValue } from '../../core/apptools.ts'

/** A row's box has been ticked or cleared. */
export interface TickEvent {
  checked: boolean
  checkbox: CheckboxComponent
}

/** What the data of the ticked row hold at the address. */
export const tickedItem = ({ checkbox }: TickEvent, address: string): unknown =>
  getObjectValue(checkbox.composite.ownerData, `data.${address}`)
