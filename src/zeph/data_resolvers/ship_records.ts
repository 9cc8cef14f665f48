import { app } from '../../core/app.ts'
import { getObjectValue } from '../../core/apptools.ts'
import type { DataRecord } from '../../core/data.ts'
import { iconResolve } from '../../core/image_resolver.ts'

/** The picture of a ship in the size that the player has chosen. */
export const shipImage = (ship: DataRecord): unknown =>
  getObjectValue(ship, `images.${app.controller.GetDefaultImageSize()}`)

/** The palette's style for the names of ships: brass for premium ones, else white. */
export const labelColor = (isPremium: unknown): string => (isPremium ? '377utv8um8' : '9a4shsnj0g')

/** The icon of a ship's type. Those of premium ships are of gold. */
export const typeIcon = ({ type, is_premium }: DataRecord): string | null =>
  iconResolve(`${is_premium ? 'premium' : ''}${type}`)
