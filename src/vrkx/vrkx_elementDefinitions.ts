import type { ElementTable } from '../core/tilex/layout_types.ts'
import { clanElements } from './element_definitions/clans.ts'
import { homeElements } from './element_definitions/home.ts'
import { mediaElements } from './element_definitions/media.ts'
import { menuElements } from './element_definitions/menus.ts'
import { pageElements } from './element_definitions/page.ts'
import { statisticsElements } from './element_definitions/statistics.ts'
import { treadexElements } from './element_definitions/treadex.ts'

/** The elements that screens use by name. A use may give its own data, plug-ins and style in place of the template's. */
export const elementdefs: ElementTable = {
  ...pageElements,
  ...homeElements,
  ...menuElements,
  ...statisticsElements,
  ...mediaElements,
  ...treadexElements,
  ...clanElements,
}
