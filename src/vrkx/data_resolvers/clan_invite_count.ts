import { InvitationResolver } from './clan_invitations.ts'

/** How many invitations there are. */
export class ClanInviteCount_Resolver extends InvitationResolver {
  override Resolve(callback: () => void): void {
    this.requestInvitations()
      .then(({ length }) => this.save(length))
      .finally(() => callback())
  }
}
