/**
 * The tank applet's renderers and touch handlers of clans. The export names are the names that layouts use, with the
 * role's ending.
 */
export { CreateClan_Handler, UpdateClan_Handler } from './renderers/clan_editors.ts'
export {
  ClanInformation_Renderer,
  ClanOperationResult_Renderer,
  TestErrorButton_TouchHandler,
} from './renderers/clan_operation.ts'
