import type { ElementTable } from '../core/tilex/layout_types.ts'

/** Element templates that several screens share. */
export const elementdefs = {} satisfies ElementTable
