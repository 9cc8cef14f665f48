import type { LayoutTable } from '../core/tilex/layout_types.ts'

/** Empty, for whoever asks for the module by its name. The app takes its screens from `layout_components/`. */
const layoutdefs: LayoutTable = {}

export default layoutdefs
