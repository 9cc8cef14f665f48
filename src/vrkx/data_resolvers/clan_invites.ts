/*
 * Turns the invitations of a clan or a player into the items of a list. The invitations are
 * requested first, then in one go the accounts or clans that they name, and each invitation,
 * joined with its record, is written through the configured mapping into an item of its own.
 * Without invitations an empty list is saved, while a failed request is reported and skips the
 * saving. The callback runs either way.
 */
import { reportError } from '../../common/data_resolvers/report_error.ts'
import { getObjectValue, setObjectValue } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { format } from '../../core/data_transform.ts'
import { processExpression } from '../../core/expression_helper.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { getPapi } from '../PAPI.ts'
import { getApplet } from '../vrkx_data_resolver_helpers.ts'
import { type Invitation, InvitationResolver } from './clan_invitations.ts'

/** Address in the list item to an expression over the invitation, or to one with a value format. */
type Mapping = Record<string, string | { data: string; format?: string }>

/**
 * What is looked up as a whole. An expression would ask for the first word alone: "clan.name" would fail for a clan that
 * is gone, and "emblem.small" lose its size.
 */
const isAddress = (source: string) => /^[a-z]\w*(\.\w+)*$/i.test(source)

/** Invitations as the items of a list, each joined with its clan or its player. */
export class ClanInvites_Resolver extends InvitationResolver {
  override Resolve(callback: () => void): void {
    this.requestInvitations()
      .then((invitations) => this.requestRecords(invitations).then((records) => this.saveItems(invitations, records)))
      .catch((error) => reportError(this, error))
      .finally(() => callback())
  }

  /** The invited players or the inviting clans, by id. */
  private requestRecords(invitations: readonly Invitation[]): SyncPromise<unknown> {
    if (!invitations.length) return SyncPromise.resolve({})
    const { account, clans } = getPapi()
    // The set drops repeated ids: invitations from the clans 7, 7 and 9 ask for 7 and 9.
    return this.invitesFor === 'clan'
      ? account.info.promise([...new Set(invitations.map(({ account_id }) => account_id))])
      : clans.info.promise([...new Set(invitations.map(({ clan_id }) => clan_id))])
  }

  private saveItems(invitations: readonly Invitation[], records: unknown): void {
    const mapping = (this.getValue('mapping') ?? {}) as Mapping
    const items: DataRecord[] = []
    // The number is the position from 0 in the order of the answer, and it replaces a field of
    // that name in the invitation.
    for (const [sequence_no, invitation] of invitations.entries()) {
      this.AddInvite({ ...this.MergeInfo(this.invitesFor, invitation, records), sequence_no }, mapping, items)
    }
    this.save(items)
  }

  MergeInfo(invitesFor: unknown, invitation: Invitation, records: unknown): Invitation {
    // An invitation whose record is missing stays in the list, with player or clan undefined.
    const recordOf = (id: number) => (isRecord(records) ? records[id] : undefined)
    return invitesFor === 'clan'
      ? { ...invitation, player: recordOf(invitation.account_id) }
      : { ...invitation, clan: recordOf(invitation.clan_id) }
  }

  AddInvite(invitation: Invitation, mapping: Mapping, items: DataRecord[]): void {
    const item: DataRecord = {}
    for (const [address, source] of Object.entries(mapping)) {
      const { data, format: valueFormat } = typeof source === 'string' ? { data: source } : source
      const resolveSymbol = (symbol: string) => this.ResolveMapping(symbol, invitation)
      const value = isAddress(data) ? resolveSymbol(data) : processExpression(data, resolveSymbol)
      setObjectValue(item, address, format(value, valueFormat))
    }
    // Set last, so that no mapping can put something else at this address.
    items.push(Object.assign(item, { sequence_no: invitation['sequence_no'] }))
  }

  ResolveMapping(symbol: string, invitation: Invitation): unknown {
    const applet = getApplet()
    // Both parts are in seconds, hence the factor 1000 beside Date.now(): 1000 and a lifetime of
    // 500 end at 1500, which is 1500000 ms.
    const expiresAt = invitation.updated_at + Number(applet.clan_settings['lifetime_for_invites'])
    const [source, size] = symbol.split('.')
    // "emblem.small" splits into the source and the size, so this has to come before the switch,
    // which compares the whole symbol.
    if (source === 'emblem') return applet.getClanEmblem(String(getObjectValue(invitation, 'clan.emblem_set_id')), size)
    switch (symbol) {
      case 'timeToExpiry':
        return expiresAt * 1000 - Date.now()
      case 'expiresAt':
        return expiresAt
      case 'isExpired':
        // A number, 1 or 0. In the very millisecond of the end it is still 0, while timeToExpiry
        // is 0 too.
        return Number(expiresAt * 1000 < Date.now())
      case 'isTicked':
        return readRecord(this.getContextValue('clanInvitationSelections'))[invitation.joininvite_id] === true
      case 'PlayerName':
        return getObjectValue(invitation, 'player.name')
      default:
        return getObjectValue(invitation, symbol) ?? null
    }
  }
}
