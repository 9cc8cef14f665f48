/**
 * The tank applet's renderers and touch handlers of vehicles and players' accounts. The export names are the names that
 * layouts use, with the role's ending.
 */
export { PlayerMoney_Renderer } from './renderers/player_money.ts'
export { User_Renderer } from './renderers/user.ts'
