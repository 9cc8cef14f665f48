/**
 * The tank applet's renderers and touch handlers of vehicles and players' accounts. The export names are the names that
 * layouts use, with the role's ending.
 */
export { ItemPicker_Renderer, ModuleGroupPicker_TouchHandler } from './renderers/item_picker.ts'
export { PlayerMoney_Renderer } from './renderers/player_money.ts'
export { ModuleInfograph_Renderer, TankArmorStats_Renderer, TankInfoTitle_Renderer } from './renderers/tank_charts.ts'
export { TankCompareDropDown_Handler } from './renderers/tank_compare_selector.ts'
export { TankPicture_Renderer, TankPrice_Renderer } from './renderers/tank_details.ts'
export { TankPicker_TouchHandler } from './renderers/tank_groups.ts'
export { TankInventory_Handler, TankInventory_Renderer } from './renderers/tank_inventory.ts'
export { TankPicker_Renderer } from './renderers/tank_picker.ts'
export { User_Renderer } from './renderers/user.ts'
export { NationPicker_Renderer, NationPicker_TouchHandler, PackagePicker_Renderer } from './renderers/wheel_pickers.ts'
