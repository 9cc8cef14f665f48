import { InvitationResolver } from './clan_invitations.ts'

/** How many invitations there are; none when the server doesn't tell. */
export class ClanInviteCount_Resolver extends InvitationResolver {
  override Resolve(callback: () => void): void {
    this.requestInvitations()
      .catch((error) => {
        console.log('clans/joininvitelist error ', error)
        return []
      })
      .then(({ length }) => this.save(length))
      .finally(() => callback())
  }
}
