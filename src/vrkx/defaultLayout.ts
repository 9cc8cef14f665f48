import type { LayoutTable } from '../core/tilex/layout_types.ts'

/** Empty, and not in the built app: only the name is part of the system. The screens are in `layout_components/`. */
const layoutdefs: LayoutTable = {}

export default layoutdefs
