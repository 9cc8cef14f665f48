/*
 * Keeps the offers that bring players and clans together and decides who may make and answer them.
 * Rights and memberships are looked up in the `ClanRegister`, which in turn owns this object and
 * calls `withdraw` when a clan is disbanded. Accepting an offer does not add the member here:
 * `answer` has the register begin an operation for that and hands it back.
 */
import { officers } from '../data/glossary.ts'
import { playerById } from '../data/players.ts'
import { Refusal } from '../refusal.ts'
import type { Operation } from './operations.ts'
import type { ClanRegister } from './register.ts'

/** An "invite" comes from a clan, a "request" from a player. */
export type OfferKind = 'invite' | 'request'

export interface Offer {
  id: number
  kind: OfferKind
  account_id: number
  clan_id: number
  /**
   * Only an "active" offer can still change; the other three states are final.
   */
  state: 'active' | 'accepted' | 'declined' | 'deleted'
  comment: string
  created_at: number
  updated_at: number
}

/** Invitations and requests to join a clan. */
export class Offers {
  private readonly all: Offer[] = []

  constructor(
    private readonly register: ClanRegister,
    private readonly now: () => number,
  ) {}

  /** An offer that is still open is renewed. */
  make(kind: OfferKind, account_id: number, clan_id: number, comment: string): Offer {
    if (!playerById(account_id)) throw new Refusal('UNKNOWN_ACCOUNT')
    this.register.requireWithoutClan(account_id)
    const open = this.all.find(
      (offer) =>
        offer.kind === kind && offer.account_id === account_id && offer.clan_id === clan_id && offer.state === 'active',
    )
    if (open) return Object.assign(open, { comment, updated_at: this.now() })
    // Ids follow from the length of the list, 8001 for the first and 8002 for the second, so
    // offers must stay in it after they are closed: removing one would give an id out twice.
    const [created_at, id] = [this.now(), 8001 + this.all.length]
    const offer: Offer = { id, kind, account_id, clan_id, state: 'active', comment, created_at, updated_at: created_at }
    this.all.push(offer)
    return offer
  }

  invite(account_id: number, invited: number[], comment: string): Offer[] {
    const clan = this.register.of(account_id)
    if (!clan) throw new Refusal('ACCOUNT_NOT_IN_CLAN')
    this.register.requireRight(account_id, clan.clan_id, officers)
    // All are checked before the first offer is made, so that one player who has a clan already
    // doesn't leave the others invited by a call that was refused.
    for (const id of invited) this.register.requireWithoutClan(id)
    return invited.map((id) => this.make('invite', id, clan.clan_id, comment))
  }

  /** Nobody can join a clan that is gone. */
  withdraw(clan_id: number): void {
    for (const offer of this.all) {
      if (offer.clan_id === clan_id && offer.state === 'active') {
        Object.assign(offer, { state: 'deleted', updated_at: this.now() })
      }
    }
  }

  /** What the player's clan has to do with, or the player himself. */
  list(kind: OfferKind, account_id: number, show: string): Offer[] {
    // Undefined for a player without a clan, which matches no offer, so that "clan" then lists
    // nothing. Closed offers are listed too.
    const clan_id = this.register.of(account_id)?.clan_id
    const concerns = (offer: Offer) => (show === 'clan' ? offer.clan_id === clan_id : offer.account_id === account_id)
    return this.all.filter((offer) => offer.kind === kind && concerns(offer))
  }

  /** The side that got the offer accepts or declines it, the other side deletes it. */
  answer(kind: OfferKind, id: number, account_id: number, state: string): Operation | undefined {
    const offer = this.all.find((candidate) => candidate.kind === kind && candidate.id === id)
    if (offer?.state !== 'active') throw new Refusal('INVITE_DOES_NOT_EXIST')
    if (state !== 'accepted' && state !== 'declined' && state !== 'deleted') throw new Refusal('INVALID_STATE')
    // An invitation is accepted or declined by the player and deleted by the clan; a request the
    // other way round. So "request" with "deleted" gives false === false: the player's own
    // business.
    const isForPlayer = (kind === 'invite') === (state !== 'deleted')
    if (!isForPlayer) this.register.requireRight(account_id, offer.clan_id, officers)
    else if (offer.account_id !== account_id) throw new Refusal('PERMISSION_DENIED')
    // Comes before the offer is changed, since `join` throws when the player has a clan or another
    // operation under way. The offer then stays active and can be answered later.
    const joining = state === 'accepted' ? this.register.join(account_id, offer.account_id, offer.clan_id) : undefined
    Object.assign(offer, { state, updated_at: this.now() })
    return joining
  }
}
