/**
 * The naval applet's renderers and touch handlers. The export names are the names that layouts use, with the role's
 * ending.
 */
export { Achievements_Renderer } from './renderers/achievements.ts'
export { Modules_Renderer, Modules_TouchHandler } from './renderers/modules.ts'
export { NewsPreview_TouchHandler } from './renderers/news_preview.ts'
export { Pop_Up_Handler } from './renderers/pop_up.ts'
export { ShipStatsGraph_Renderer } from './renderers/ship_stats_graph.ts'
export { Captain_Skills_Renderer, Upgrades_Renderer } from './renderers/skill_grids.ts'
