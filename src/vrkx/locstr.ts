import type { StringTable } from '../core/locstr.ts'

export const locstr: StringTable = { en: {} }
