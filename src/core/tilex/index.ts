/**
 * The tile engine, which makes screens of layouts.
 *
 * A transition (`transition_controller.ts`) shows a layout in a container: the container makes a tile of each element
 * (`layout_container.ts`), the tiles get their data (`data_controller.ts`), and all are drawn and placed on the
 * container's grid (`tile_container.ts`, `render_pass.ts`). From then on the tiles answer touches
 * (`touch_controller.ts`, `touch_target.ts`).
 */

export type { DataController } from './data_controller.ts'
export { drawInTime } from './draw_in_time.ts'
export { startScrolling } from './scrolling.ts'
export { Tile } from './tile.ts'
export { TileContainer } from './tile_container.ts'
export { TouchController } from './touch_controller.ts'
export type { SwipeDirection } from './touch_target.ts'
export { TileTransitionController } from './transition_controller.ts'
