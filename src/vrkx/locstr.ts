import type { StringTable } from '../core/locstr.ts'
import { de } from './strings/de.ts'
import { en } from './strings/en.ts'
import { es } from './strings/es.ts'
import { fr } from './strings/fr.ts'
import { pl } from './strings/pl.ts'
import { ru } from './strings/ru.ts'

export const locstr: StringTable = { ru, fr, en, de, es, pl }
