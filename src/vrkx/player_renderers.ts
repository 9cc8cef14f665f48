/**
 * The tank applet's renderers and touch handlers of players' records. The export names are the names that layouts use,
 * with the role's ending.
 */
export { PlayerAchievement_Handler } from './renderers/award_details.ts'
export {
  AchievementDetail_Renderer,
  PlayerAchievement_Renderer,
  PlayerTankAchievement_Renderer,
} from './renderers/award_lists.ts'
export { ExpandingTankList_Renderer, PlayerTankPicker_Renderer } from './renderers/tank_groups.ts'
