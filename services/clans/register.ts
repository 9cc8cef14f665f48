/*
 * Holds the clans in memory and turns each request for a change into an operation that is carried
 * out later. A public method for a change first checks rights and state and throws a `Refusal` if
 * something is amiss; then `begin` makes sure that no running operation is in the way and stores a
 * closure with the actual change. That closure runs from `Operations.settle`, so it must cope with
 * what has happened in between. The constructor fills in the first clans and invitations directly,
 * without operations.
 */
import { foundedClans, invitedPlayers, invitingClans } from '../data/clans.ts'
import { type ClanRole, clanRoles, clanSettings, officers } from '../data/glossary.ts'
import { signInPlayers } from '../data/players.ts'
import { Refusal } from '../refusal.ts'
import { Offers } from './offers.ts'
import { type Operation, Operations } from './operations.ts'

export interface Member {
  role: ClanRole
  joined_at: number
}

export interface ClanDetails {
  name: string
  tag: string
  motto: string
  color: string
  emblem_set_id: number
  description: string
  recruiting_policy: string
}

export interface Clan extends ClanDetails {
  clan_id: number
  created_at: number
  updated_at: number
  /** By account id. */
  members: Map<number, Member>
}

/**
 * In seconds, like the clock.
 */
const day = 86400

/** The clans, who may do what in them, and the changes under way. */
export class ClanRegister {
  private readonly clans = new Map<number, Clan>()
  /**
   * Counts up and is never taken back, so the id of a disbanded clan doesn't return.
   */
  private nextId = 301
  readonly operations: Operations
  readonly offers: Offers

  /** `now` in s since 1970. */
  constructor(private readonly now: () => number) {
    this.operations = new Operations(now)
    this.offers = new Offers(this, now)
    const start = now()
    for (const { age, members, ...details } of foundedClans) {
      const clan = this.found({ ...details, description: details.motto, recruiting_policy: 'restricted' })
      clan.created_at = start - age * day
      // At most 30 days back: a clan of 100 days was last changed 30 days ago, one of 10 days at
      // its founding.
      clan.updated_at = Math.max(clan.created_at, start - 30 * day)
      for (const [place, { player, role }] of members.entries()) {
        // Spreads the joining dates over the clan's age in twentieths. In a clan of 100 days,
        // place 0 joined at the founding and place 5 joined 25 days later.
        clan.members.set(player.account_id, { role, joined_at: clan.created_at + Math.floor((place * age * day) / 20) })
      }
    }
    // Has to wait until the members are in place, because `make` refuses players who have a clan.
    // The first clan is split off, so place 1 in `invitingClans` means the second clan founded.
    const [first, ...others] = this.all
    for (const { account_id } of invitedPlayers) this.offers.make('invite', account_id, first!.clan_id, '')
    for (const place of invitingClans) {
      this.offers.make('invite', signInPlayers.psn.account_id, others[place - 1]!.clan_id, 'Come and drive with us!')
    }
  }

  /**
   * A new array in the order of founding, so the caller may change it without touching the
   * register.
   */
  get all(): Clan[] {
    return [...this.clans.values()]
  }

  find(clan_id: number): Clan | undefined {
    return this.clans.get(clan_id)
  }

  /**
   * The first match is enough, as a player is in one clan at most; `requireWithoutClan` guards
   * that when he founds or joins one.
   */
  of(account_id: number): Clan | undefined {
    return this.all.find(({ members }) => members.has(account_id))
  }

  create(account_id: number, details: ClanDetails, pay: () => void): Operation {
    this.requireWithoutClan(account_id)
    this.requireFree(details)
    // There is no clan id to hold yet, only the founder's account. `pay` comes first, so that no
    // clan appears if it throws.
    return this.begin('create_clan', account_id, [account_id], undefined, () => {
      pay()
      const { clan_id, members } = this.found(details)
      members.set(account_id, { role: 'commander', joined_at: this.now() })
      return { clan_id }
    })
  }

  update(account_id: number, clan_id: number, changes: Partial<ClanDetails>): Operation {
    const clan = this.requireRight(account_id, clan_id, officers)
    // Counts from the last change of whatever kind, or from the founding, not just from the last
    // new name.
    if (clan.updated_at + clanSettings.rename_cooldown > this.now()) throw new Refusal('RENAME_IN_COOLDOWN')
    // The clan itself is left out of the comparison, so that it may send its present name or tag
    // along with other changes.
    this.requireFree(changes, clan)
    return this.begin('alter_clan', account_id, [], clan_id, () => {
      Object.assign(clan, changes, { updated_at: this.now() })
      return { clan_id }
    })
  }

  disband(account_id: number, clan_id: number): Operation {
    this.requireRight(account_id, clan_id, ['commander'])
    return this.begin('disband_clan', account_id, [], clan_id, () => {
      this.clans.delete(clan_id)
      this.offers.withdraw(clan_id)
      return { clan_id }
    })
  }

  /** Members are dismissed by the clan's officers, or leave. */
  exclude(account_id: number, excluded: number[], clan_id: number): Operation {
    // Whoever names only himself needs no particular role. The commander is still turned away
    // below, so a clan doesn't lose him this way.
    const leaves = excluded.length === 1 && excluded[0] === account_id
    const { members } = this.requireRight(account_id, clan_id, leaves ? undefined : officers)
    // The whole list is checked before the operation begins: one wrong id refuses all of it.
    for (const id of excluded) {
      const member = members.get(id)
      if (!member) throw new Refusal('ACCOUNT_NOT_IN_CLAN')
      if (member.role === 'commander') throw new Refusal('ACCOUNT_IS_CLAN_LEADER')
    }
    return this.begin('remove_member', account_id, excluded, clan_id, () => {
      for (const id of excluded) members.delete(id)
      return { clan_id, account_ids: excluded }
    })
  }

  /** A clan has one commander: who hands the command over becomes an executive officer. */
  changeRole(account_id: number, promoted: number[], clan_id: number, role: string): Operation {
    const { members } = this.requireRight(account_id, clan_id, ['commander'])
    if (!isRole(role)) throw new Refusal('ROLE_DOES_NOT_EXIST')
    for (const id of promoted) {
      const member = members.get(id)
      if (!member) throw new Refusal('ACCOUNT_NOT_IN_CLAN')
      if (member.role === role) throw new Refusal('ROLE_ALREADY_ASSIGNED')
      // The commander's own role can't be changed directly, only by giving the command to someone
      // else, and to one player only.
      if (member.role === 'commander' || (role === 'commander' && promoted.length > 1)) {
        throw new Refusal('PERMISSION_DENIED')
      }
    }
    return this.begin('alter_member', account_id, promoted, clan_id, () => {
      if (role === 'commander') members.get(account_id)!.role = 'executive_officer'
      // The promoted are still members here, since `begin` refuses any other operation on them,
      // such as an exclusion, while this one runs.
      for (const id of promoted) members.get(id)!.role = role
      return { clan_id, role }
    })
  }

  join(account_id: number, member: number, clan_id: number): Operation {
    this.requireWithoutClan(member)
    return this.begin('add_member', account_id, [member], clan_id, () => {
      // The clan may have been disbanded meanwhile, because operations on members and on the clan
      // itself don't block each other. The player then simply stays without one.
      this.find(clan_id)?.members.set(member, { role: 'private', joined_at: this.now() })
      return { clan_id }
    })
  }

  requireWithoutClan(account_id: number): void {
    if (this.of(account_id)) throw new Refusal('ACCOUNT_ALREADY_IN_CLAN')
  }

  /** The clan, provided that the player is in it, with one of the roles where some are given. */
  requireRight(account_id: number, clan_id: number, roles?: ClanRole[]): Clan {
    const clan = this.find(clan_id)
    if (!clan) throw new Refusal('CLAN_DOES_NOT_EXIST')
    const member = clan.members.get(account_id)
    if (!member) throw new Refusal('ACCOUNT_NOT_IN_CLAN')
    if (roles && !roles.includes(member.role)) throw new Refusal('PERMISSION_DENIED')
    return clan
  }

  /** Names and tags are given once. */
  private requireFree({ name, tag }: Partial<ClanDetails>, owner?: Clan): void {
    // A name or tag missing from the changes is undefined and equals no clan's, so it never counts
    // as taken.
    const isTaken = (clan: Clan) => clan !== owner && (clan.name === name || clan.tag === tag)
    if (this.all.some(isTaken)) throw new Refusal('CLAN_ALREADY_EXIST')
  }

  private begin(
    type: Operation['type'],
    account_id: number,
    accounts: number[],
    clan_id: number | undefined,
    carryOut: () => object,
  ): Operation {
    // No accounts means that the clan itself changes. Such an operation is stopped only by another
    // of its kind for the same clan; one with accounts only by a running operation that shares an
    // account with it.
    const concernsClan = accounts.length === 0
    for (const running of this.operations.running) {
      if (running.accounts.some((id) => accounts.includes(id))) throw new Refusal('ACCOUNT_IN_TRANSACTION')
      if (concernsClan && running.clan_id === clan_id && !running.accounts.length) {
        throw new Refusal('CLAN_IN_TRANSACTION')
      }
    }
    return this.operations.begin({ type, account_id, accounts, clan_id, carryOut })
  }

  private found(details: ClanDetails): Clan {
    const created_at = this.now()
    const clan_id = this.nextId++
    const clan: Clan = { clan_id, ...details, created_at, updated_at: created_at, members: new Map() }
    this.clans.set(clan_id, clan)
    return clan
  }
}

/**
 * Looks at own keys only, so that inherited names such as "toString" don't pass for roles.
 */
const isRole = (role: string): role is ClanRole => Object.hasOwn(clanRoles, role)
