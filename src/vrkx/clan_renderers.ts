/**
 * The tank applet's renderers and touch handlers of clans. The export names are the names that layouts use, with the
 * role's ending.
 */
export { CreateClan_Handler, UpdateClan_Handler } from './renderers/clan_editors.ts'
export {
  ClanInvitationDecline_TouchHandler,
  ClanInvitationSend_TouchHandler,
} from './renderers/clan_invitation_buttons.ts'
export { ClanInvitation_Renderer, ClanInvitation_TouchHandler } from './renderers/clan_invitation_row.ts'
export {
  ClanDisband_TouchHandler,
  ClanExcludeMember_TouchHandler,
  ClanLeave_TouchHandler,
  ClanMemberAction_Handler,
  ClanMemberSelect_Handler,
} from './renderers/clan_members.ts'
export {
  ClanInformation_Renderer,
  ClanOperationResult_Renderer,
  TestErrorButton_TouchHandler,
} from './renderers/clan_operation.ts'
