/**
 * The naval applet's renderers and touch handlers. The export names are the names that layouts use, with the role's
 * ending.
 */
export { Achievements_Renderer } from './renderers/achievements.ts'
export { Pop_Up_Handler } from './renderers/pop_up.ts'
