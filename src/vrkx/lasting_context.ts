import { noPendingOperations } from './clan_helper.ts'

/** A change goes on, and ends, whatever page the player goes back to. */
const clanChanges = Object.keys(noPendingOperations)

/** What the server has last said of the player's own place in a clan. */
const clanMembership = ['clan_context', 'player_clan_id']

/** For a while the server still lists removed invitations, and doesn't list those that have just been sent. */
const clanInvitations = ['clans_pending_deleted_invites', 'clans_pending_declined_invites', 'cant_invite']

/** Both vehicles of the comparison, and how it has come to them. */
export const comparisonKeys = ['left', 'right'].flatMap((side) => [
  `tank_${side}`,
  `tankFilter_${side}`,
  `tank_${side}_package`,
])

/** How the lists of vehicles are sorted and narrowed, and whether figures are means or totals. */
const vehicleViews = ['sortTanksBy', 'garagefilter', 'stattypeTank']

/** What no step back undoes in the tank game. */
export const lastingKeys: readonly string[] = [
  ...clanChanges,
  ...clanMembership,
  ...clanInvitations,
  ...comparisonKeys,
  ...vehicleViews,
]
