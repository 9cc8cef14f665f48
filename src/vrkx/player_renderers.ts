/**
 * The tank applet's renderers and touch handlers of players' records. The export names are the names that layouts use,
 * with the role's ending.
 */
export { PlayerAchievement_Handler } from './renderers/award_details.ts'
export { PlayerAchievement_Renderer, PlayerTankAchievement_Renderer } from './renderers/award_lists.ts'
