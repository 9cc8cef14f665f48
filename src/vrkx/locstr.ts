import type { StringTable } from '../core/locstr.ts'
import { en } from './strings/en.ts'

export const locstr: StringTable = { en }
