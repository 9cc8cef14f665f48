import { picture } from '../parts.ts'
import { leftTitle, rightTitle } from './texts.ts'

/** What rows and pages show of a ship. */

/** The nation's flag lies behind the ship like its reflection in the water. */
export const flag = picture(undefined, { scaleMode: 'stretch', alpha: 0.5 })

/** Premium ships have their names in brass: the tile says so. */
export const name = { ...leftTitle, styles: undefined } as const
export const tier = { ...rightTitle, valueMode: 'romanize', styles: undefined } as const
