import { filled } from '../parts.ts'
import { style } from './palette.ts'

/** Behind a whole row of a list. */
export const plate = { ...filled(style('161616')), at: [0, 0, 1, 1] } as const
