import type { LayoutTable } from '../core/tilex/layout_types.ts'

/** All tank screens stood here once; the module is kept for whoever still asks for it by name, and nothing loads it. */
const layoutdefs: LayoutTable = {}

export default layoutdefs
