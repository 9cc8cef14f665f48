/*
 * Turns the clan memberships of one or several players into the values that a screen asks for.
 * `Resolve` sends the membership request and, alongside it, waits for the check for pending
 * operations. Then `createOutput` makes one record of outputs per player, taking each value from
 * `ResolveItem`. A single player's values go straight to their addresses, those of a list go
 * through `writeList`. The operation ids in `app.controller.context` are shared state, which
 * `membershipCode` both reads and changes.
 */
import { reportError } from '../../common/data_resolvers/report_error.ts'
import { app } from '../../core/app.ts'
import { arrayToObject, getObjectValue, mergeObjects } from '../../core/apptools.ts'
import { type DataRecord, isRecord, readList, readRecord } from '../../core/data.ts'
import { formatData, formatMinutesAsDays } from '../../core/data_transform.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import { checkForPendingOperations } from '../clan_helper.ts'
import { Place } from '../membership.ts'
import { getPapi } from '../PAPI.ts'
import { getApplet } from '../vrkx_data_resolver_helpers.ts'

/**
 * A role that isn't listed here counts as `Place.private` for a member, see `membershipCode`.
 */
const placeOfRole: Record<string, number> = {
  commander: Place.commander,
  executive_officer: Place.executiveOfficer,
  private: Place.private,
}

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

/** A value of the membership, or one with a format. */
type Source = string | { data: string; format?: string }

/** A player's membership in a clan; or that of several players, merged into a list of them. */
export class PlayerClan_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const account = this.getValue('account_id') as string | number | readonly (string | number)[] | undefined | null
    const ids = readList<string | number>(account)
    if (!ids.length) {
      callback()
      return
    }
    // A change that is under way decides what the player gets to see of his clan.
    const check = new SyncPromise<void>((accept) =>
      checkForPendingOperations(accept, (error) => reportError(this, error)),
    )
    const request = getPapi().clans.accountinfo.promise(ids, { extra: 'clan', language: app.controller.language })
    // Both must be done first: `membershipCode` reads the operation ids from the context while the
    // outputs are made.
    SyncPromise.all([request, check])
      .then(
        ([answer]) => {
          if (!isRecord(answer)) return
          const outputs = ids.map((id) => this.createOutput(answer[id]))
          // The form of the setting decides, not the number of ids: a list with one id still gives
          // a list.
          if (Array.isArray(account)) this.writeList(outputs)
          else for (const [address, value] of Object.entries(outputs[0]!)) this.setValue(address, value)
        },
        (error) => {
          console.log('clans/accountinfo error ', error)
          reportError(this, error)
        },
      )
      .finally(() => callback())
  }

  private createOutput(membership: unknown): DataRecord {
    const required = readRecord(this.getValue('dataRequired')) as Record<string, Source>
    const record = isRecord(membership) ? membership : undefined
    return Object.fromEntries(
      Object.entries(required).map(([address, source]) => {
        const { data, format } = typeof source === 'string' ? { data: source } : source
        const value = this.ResolveItem(data, address, record)
        // Null and undefined skip the format, so that a missing value isn't written as text.
        return [address, value === undefined || value === null ? value : formatData(value, format)]
      }),
    )
  }

  /** One value of a membership; without a record the player is in no clan. */
  ResolveItem(source: string, _address: string, record: DataRecord | undefined): unknown {
    switch (source) {
      case 'InClan':
        return membershipCode(record)
      case 'TimeInClan':
        return sinceJoining(record, (ms) => formatMinutesAsDays(ms / MINUTE))
      case 'DaysInClan':
        // Rounded up, so a day that has begun counts: 36 hours give "2".
        return sinceJoining(record, (ms) => String(Math.ceil(ms / DAY)))
      case 'RoleDisplayName':
        return record ? getApplet().clan_roles[String(record['role'])] : null
    }
    // Any other name is a path into the membership, such as `clan.emblem_set_id`.
    if (!source.startsWith('emblem.')) return getObjectValue(record, source)
    const emblemSet = getObjectValue(record, 'clan.emblem_set_id')
    return record ? getApplet().getClanEmblem(String(emblemSet), source.slice('emblem.'.length)) : null
  }

  /**
   * Without both merge settings the outputs are written as a list of their own.
   */
  private writeList(outputs: DataRecord[]): void {
    const [mergeTo, mergeKey] = [this.getValue('mergeTo'), this.getValue('mergeKey')]
    if (!mergeTo || !mergeKey) {
      this.setValue('saveTo', outputs)
      return
    }
    const [address, key] = [String(mergeTo), String(mergeKey)]
    // Outputs are found by their value at `key`, so `dataRequired` must have an output at that
    // address.
    const outputOf = arrayToObject(outputs, key)
    const items = (this.getValue(address) ?? []) as readonly DataRecord[]
    // The list that is already there sets the order and the length; an output that matches no item
    // is dropped.
    this.setValue(
      address,
      items.map((item) => mergeObjects(item, outputOf[String(item[key])], true)),
    )
  }
}

/** Also turns the operation page to the change that is under way. */
function membershipCode(record: DataRecord | undefined): number {
  const { context } = app.controller
  const isMember = !!record?.['clan_id']
  const [founding, exit] = ['clan_create_operation_id', 'clan_disband_operation_id']
  // That one has ended, maybe unseen. Later it would pass for a change that concerns another clan.
  context[isMember ? founding : exit] = null
  // A member can only be leaving and anyone else only founding, so just one of the two ids is
  // looked at.
  const operationId = context[isMember ? exit : founding]
  if (operationId) {
    context['clan_last_operation_id'] = operationId
    return Place.changePending
  }
  return isMember ? (placeOfRole[String(record['role'])] ?? Place.private) : Place.none
}

/**
 * `joined_at` is in seconds, `write` gets milliseconds. A missing time becomes NaN, which fails
 * the comparison and gives null.
 */
function sinceJoining(record: DataRecord | undefined, write: (ms: number) => string): string | null {
  const joinedAt = Number(record?.['joined_at'])
  return joinedAt > 0 ? write(Date.now() - 1000 * joinedAt) : null
}
