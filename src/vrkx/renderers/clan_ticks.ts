import type { CheckboxComponent } from '../../common/infographic_components/checkbox.ts'
import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import { readRecord } from '../../core/data.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** A row's box has been ticked or cleared. */
export interface TickEvent {
  checked: boolean
  checkbox: CheckboxComponent
}

type Ticks = Record<string, boolean>

/** The channel for the ticks of invitations. */
export const INVITATIONS = 'clanInvitationSelections'

/**
 * The ticks of a list, by the ids of its rows. The context has them under the name of the channel that hears of each: the
 * rows find them there when the page is built anew. No step back does: what they were for may have been done.
 */
export const ticksOf = (channel: string): Ticks => readRecord(app.controller.context[channel]) as Ticks

/** @param row of which the tick is: it is drawn again */
export const tick = (channel: string, id: string | number, checked: boolean, row?: Tile): void =>
  app.controller.UpdateContext({ [channel]: { ...ticksOf(channel), [id]: checked } }, false, row)

/** @param address of the row's id in its data */
export const noteTick = (channel: string, { checked, checkbox }: TickEvent, address: string): void =>
  tick(channel, String(getObjectValue(checkbox.composite.ownerData, `data.${address}`)), checked)

/** The page goes, and the one that follows must not hold its ticks either. */
export const forgetTicks = (channel: string): void =>
  app.controller.UpdateContext({ [channel]: {} }, false, null, null, true)
