import { filled } from '../parts.ts'
import { style } from './palette.ts'

/** Behind a whole row, whose texts would be lost on the water. */
export const plate = { ...filled(style('#13313C')), at: [0, 0, 1, 1] } as const

/** Behind the title of a button. */
export const buttonPlate = filled(style('#19A5A5'))
