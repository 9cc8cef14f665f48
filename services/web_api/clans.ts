/*
 * Answers the web API's clan calls: looking up clans and memberships, sending and answering
 * invites and requests, and changing a clan. Each method reads its parameters through the Call and
 * leaves the work to the clan register in call.state, so nothing is remembered here between calls.
 * A change starts an operation and returns its operation_id, with which the client can later ask
 * clans/operationinfo how it went. What goes out is a record built from the stored object, with
 * fields dropped, renamed or added for the client.
 */
import type { Offer, OfferKind } from '../clans/offers.ts'
import type { Operation } from '../clans/operations.ts'
import type { Clan, ClanDetails } from '../clans/register.ts'
import { clanRoles, clanSettings, emblemSets, emblemSizes } from '../data/glossary.ts'
import { translateAll } from '../data/languages.ts'
import { playerById, purses } from '../data/players.ts'
import { Refusal } from '../refusal.ts'
import type { Call, Method, MethodTable } from './call.ts'

/**
 * Gives undefined for an id without a player, and JSON then leaves the name out.
 */
const nicknameOf = (account_id: number) => playerById(account_id)?.nickname

/**
 * The members are a Map, which JSON would turn into an empty object, so they are taken out of the
 * clan and come back as a count, a leader and, if asked for, an array.
 */
function clanRecord({ members, ...clan }: Clan, withMembers = false) {
  const all = [...members].map(([account_id, member]) => ({
    account_id,
    account_name: nicknameOf(account_id),
    ...member,
  }))
  // Without a commander both leader fields are undefined and drop out of the JSON.
  const leader = all.find(({ role }) => role === 'commander')
  return {
    ...clan,
    members_count: members.size,
    leader_id: leader?.account_id,
    leader_name: leader?.account_name,
    ...(withMembers && { members: all }),
  }
}

/** Answers each asked player's place in a clan, null for players without one. */
const membership = {
  needs: ['account_id'],
  answer: (call: Call) =>
    call.byKey(call.list('account_id'), (id) => {
      // A Map does not treat '5' and 5 as the same key, so the id has to be a number before
      // members.get can find it.
      const account_id = Number(id)
      const clan = call.state.clans.of(account_id)
      if (!clan) return null
      return {
        account_id,
        account_name: nicknameOf(account_id),
        clan_id: clan.clan_id,
        ...clan.members.get(account_id),
        ...(call.list('extra').includes('clan') && { clan: clanRecord(clan) }),
      }
    }),
}

/** A change that is accepted now and carried out later. */
const change = (needs: string[], begin: (call: Call, account_id: number) => Operation): Method => ({
  verb: 'POST',
  needs: ['access_token', ...needs],
  // A Refusal thrown by begin, such as the one foundClan throws for too little gold, skips the
  // return, so the client gets an error and no operation_id.
  answer(call) {
    const { account_id } = call.signedIn
    const { operation_id } = begin(call, account_id)
    return { account_id, operation_id }
  },
})

/**
 * The result goes under a key named after the operation's own type, so the client has to read type
 * first to know where to look. An undefined result leaves type_data empty in JSON.
 */
function operationRecord({ operation_id, type, state, updated_at, result }: Operation) {
  return { operation_id, type, state, updated_at, type_data: { [type]: result } }
}

/**
 * The details that are read as text; emblem_set_id is handled apart because it is read as a
 * number.
 */
const detailNames = ['name', 'tag', 'motto', 'color', 'description', 'recruiting_policy'] as const

/**
 * Takes only the parameters that the call has, so an update passes on just the fields that the
 * client sent. The same function serves clans/create, where foundClan fills in the optional ones.
 */
function givenDetails(call: Call): Partial<ClanDetails> {
  const given = detailNames.filter((name) => call.has(name)).map((name) => [name, call.text(name)])
  const details: Partial<ClanDetails> = Object.fromEntries(given)
  return call.has('emblem_set_id') ? { ...details, emblem_set_id: call.number('emblem_set_id') } : details
}

/**
 * The purse itself never changes here: what a player has left is his purse less the amount in
 * spentGold. With 3000 gold, 1000 of it spent, and a fee of 2500, 2000 would be left and the call
 * refused.
 */
function foundClan(call: Call, account_id: number): Operation {
  const { spentGold, clans } = call.state
  const spent = spentGold.get(account_id) ?? 0
  // A player without a purse counts as having no gold.
  const left = (purses.get(account_id)?.gold ?? 0) - spent
  // Having exactly the fee is enough.
  if (left < clanSettings.create_fee_gold) throw new Refusal('ACCOUNT_DOES_NOT_MEET_REQUIREMENTS')
  // The defaults stand first so that sent values replace them. The other details have no default:
  // clans/create names them in its needs, and the cast relies on that.
  const details = { description: '', recruiting_policy: 'restricted', ...givenDetails(call) } as ClanDetails
  // The charge is handed over as a callback, so this function takes no gold itself; when it is
  // taken is up to the register.
  return clans.create(account_id, details, () => spentGold.set(account_id, spent + clanSettings.create_fee_gold))
}

const ids = (call: Call, name = 'account_id') => call.list(name).map(Number)

/** One page of a list; pages count from 1. */
function pageOf<Item extends object>(call: Call, items: Item[]) {
  // A call that names neither parameter gets the first 100 items.
  const limit = call.number('limit', 100)
  const page = call.number('page_no', 1)
  // With a limit of 20, page 3 is the slice from 40 to 60. A page past the end is an empty list,
  // not an error.
  return items.slice((page - 1) * limit, page * limit).map((item) => call.cut(item))
}

/**
 * Builds the two methods that invites and requests have in common. The kind selects the offers and
 * also names the parameter, so 'invite' makes joininvite_id a required one.
 */
const offerMethods = (kind: OfferKind): Record<'list' | 'edit', Method> => {
  // Takes kind out of the record and puts the id under the same name that the edit method expects,
  // so a client can send it back as it came.
  const record = ({ id, kind: _, ...offer }: Offer) => ({ [`join${kind}_id`]: id, ...offer })
  return {
    list: {
      needs: ['access_token', 'show'],
      answer: (call) =>
        pageOf(call, call.state.clans.offers.list(kind, call.signedIn.account_id, call.text('show')).map(record)),
    },
    edit: {
      verb: 'POST',
      needs: ['access_token', `join${kind}_id`, 'state'],
      answer(call) {
        const { account_id } = call.signedIn
        const id = call.number(`join${kind}_id`)
        // An answer that starts no operation gives no joining, and operation_id is then missing
        // from the JSON.
        const joining = call.state.clans.offers.answer(kind, id, account_id, call.text('state'))
        return { account_id, operation_id: joining?.operation_id }
      },
    },
  }
}

const invites = offerMethods('invite')
const requests = offerMethods('request')

export const clanMethods = {
  'clans/glossary': {
    // Emblem pictures are nested by set and then by size, with an x before the size as the key.
    answer: (call) =>
      call.cut({
        clans_roles: translateAll(clanRoles, call.language),
        emblems: Object.fromEntries(
          emblemSets.map((set) => [
            set,
            Object.fromEntries(
              emblemSizes.map((size) => [`x${size}`, `${call.root}pictures/emblem/${set}.png?size=${size}`]),
            ),
          ]),
        ),
        settings: clanSettings,
      }),
  },
  'clans/list': {
    answer(call) {
      const wanted = call.text('search').toLowerCase()
      // Tag and name are searched as one text, so a match may run from one into the other: "fox
      // red" finds the tag FOX with the name Red Foxes. An empty search matches every clan.
      const found = call.state.clans.all.filter((clan) => `${clan.tag} ${clan.name}`.toLowerCase().includes(wanted))
      // Passing clanRecord to map directly would hand it the index as withMembers, hence the arrow
      // function.
      return pageOf(
        call,
        found.map((clan) => clanRecord(clan)),
      )
    },
  },
  'clans/info': {
    needs: ['clan_id'],
    answer: (call) =>
      call.byKey(call.list('clan_id'), (id) => {
        const clan = call.state.clans.find(Number(id))
        // The list of members comes only with "members" in extra; the clan inside a membership
        // answer never has it.
        return clan && clanRecord(clan, call.list('extra').includes('members'))
      }),
  },
  'clans/membersinfo': membership,
  'clans/accountinfo': membership,
  'clans/joininvitelist': invites.list,
  'clans/joininviteedit': invites.edit,
  'clans/joininvitecreate': {
    verb: 'POST',
    needs: ['access_token', 'account_id'],
    answer(call) {
      const sent = call.state.clans.offers.invite(call.signedIn.account_id, ids(call), call.text('comment'))
      // Keyed by the offers that came back, not by the ids asked for, so a player for whom no
      // offer was made has no entry.
      return Object.fromEntries(sent.map(({ account_id, id }) => [account_id, { joininvite_id: id }]))
    },
  },
  'clans/joinrequestlist': requests.list,
  'clans/joinrequestedit': requests.edit,
  'clans/joinrequestcreate': {
    verb: 'POST',
    needs: ['access_token', 'clan_id'],
    answer(call) {
      const { account_id } = call.signedIn
      const clan_id = call.number('clan_id')
      // Has to come before make, so that a request to an unknown clan is refused without leaving
      // an offer behind.
      if (!call.state.clans.find(clan_id)) throw new Refusal('CLAN_DOES_NOT_EXIST')
      return { joinrequest_id: call.state.clans.offers.make('request', account_id, clan_id, call.text('comment')).id }
    },
  },
  'clans/create': change(['name', 'tag', 'motto', 'color', 'emblem_set_id'], foundClan),
  'clans/update': change(['clan_id'], (call, account_id) =>
    call.state.clans.update(account_id, call.number('clan_id'), givenDetails(call)),
  ),
  'clans/disband': change(['clan_id'], (call, account_id) =>
    call.state.clans.disband(account_id, call.number('clan_id')),
  ),
  'clans/changerole': change(['account_id', 'clan_id', 'role'], (call, account_id) =>
    call.state.clans.changeRole(account_id, ids(call), call.number('clan_id'), call.text('role')),
  ),
  'clans/excludemember': {
    verb: 'POST',
    needs: ['access_token', 'account_id', 'clan_id'],
    // Unlike the methods built with change, this one also repeats the excluded ids in its answer.
    answer(call) {
      const { account_id } = call.signedIn
      const { operation_id } = call.state.clans.exclude(account_id, ids(call), call.number('clan_id'))
      return { account_id, operation_id, excluded_account_id: ids(call) }
    },
  },
  /** Those of the player alone, all or the asked ones. */
  'clans/operationinfo': {
    verb: 'POST',
    needs: ['access_token'],
    answer(call) {
      const own = call.state.clans.operations.of(call.signedIn.account_id)
      const asked = call.has('operation_id') ? ids(call, 'operation_id') : own.map(({ operation_id }) => operation_id)
      return call.byKey(asked, (id) => {
        // Searching only the player's own operations keeps those of others hidden: their ids are
        // answered like ids that do not exist.
        const operation = own.find(({ operation_id }) => operation_id === Number(id))
        return operation && operationRecord(operation)
      })
    },
  },
} satisfies MethodTable
