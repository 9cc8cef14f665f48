import type { ElementTable } from '../core/tilex/layout_types.ts'
import { mediaElements } from './element_definitions/media.ts'
import { menuElements } from './element_definitions/menus.ts'
import { pageElements } from './element_definitions/page.ts'
import { recordElements } from './element_definitions/records.ts'
import { shipElements } from './element_definitions/ships.ts'
import { shopElements } from './element_definitions/shop.ts'

/** The elements that screens use by name. A use may give its own data, plug-ins and style in place of the template's. */
export const elementdefs: ElementTable = {
  ...pageElements,
  ...menuElements,
  ...recordElements,
  ...shipElements,
  ...mediaElements,
  ...shopElements,
}
