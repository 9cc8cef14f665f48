import { isExpired } from '../../common/auth.ts'
import { findMappingInObj } from '../../common/data_helper.ts'
import { reportError } from '../../common/data_resolvers/report_error.ts'
import { saysNothing } from '../../common/papi/request_service.ts'
import { app } from '../../core/app.ts'
import { getObjectValue, setObjectValue } from '../../core/apptools.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { describeFailure, isPendingState } from '../clan_helper.ts'
import { getPapi } from '../PAPI.ts'

/** What the operation page says, by what the server calls the change. */
const texts: Record<string, { pendingText: string; successText: string }> = {
  create_clan: { pendingText: '::pending_clan_create', successText: '::success_clan_create' },
  disband_clan: { pendingText: '::pending_clan_disband', successText: '::success_clan_disband' },
  alter_clan: { pendingText: '::pending_clan_modification', successText: '::success_clan_modify' },
  add_member: { pendingText: '::pending_clan_add_member', successText: '::success_clan_join' },
  remove_member: { pendingText: '::pending_clan_dismiss_member', successText: '::success_clan_dismiss' },
  alter_member: { pendingText: '::pending_clan_modify_role', successText: '::success_clan_modify_role' },
}

/** How the change of a clan stands whose id is in the context. */
export class ClanOperationResults_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const { context } = app.controller
    const key = String(this.getValue('clanOpContext') ?? '')
    const operationId = context[key]
    if (!operationId) {
      // The context has forgotten a change that has ended. The page that has told the end may have been built anew.
      Object.assign(this.tile.data, app.controller.GetNavContext()[key])
      callback()
      return
    }
    app.controller.UpdateNavContext({ [key]: this.tile.data })
    getPapi()
      .clans.operationinfo.promise(app.controller.access_token, { operation_id: operationId })
      .then(
        (answer) => {
          const operation = getObjectValue(answer, String(operationId))
          if (!getObjectValue(operation, 'state')) {
            // It may have only just begun: the page says nothing yet, and asks again.
            this.tile.data['operation_id'] = operationId
            return
          }
          for (const [address, source] of Object.entries(this.getValue('mapping') as Record<string, string>)) {
            this.write(address, readSource(source, operation))
          }
          const hasEnded = !isPendingState(getObjectValue(operation, 'state'))
          // Meanwhile the page may have to follow another change.
          if (hasEnded && context[key] === operationId) {
            app.controller.UpdateContext({ [key]: null })
            // A page built since may make way for the next one before it has an answer of its own.
            app.controller.UpdateNavContext({ [key]: this.tile.data })
          }
        },
        (error) => {
          console.log('ERROR getting clan operationInfo: ', error)
          if (isExpired(error)) reportError(this, error)
          else if (saysNothing(error)) this.tile.data['operation_id'] = operationId
          else Object.assign(this.tile.data, { operation_state: 'error', errorMsg: describeFailure(error) })
        },
      )
      .finally(() => callback())
  }

  /** Straight into the context: what the page reads there is no news to anybody else. */
  private write(address: string, value: unknown): void {
    const [store, ...path] = address.split('.')
    if (store === 'context') setObjectValue(app.controller.context, path.join('.'), value)
    else setObjectValue(this.tile.data, path.join('.') || address, value)
  }
}

/** What the operation page says of a change, as its data. */
export function readOperationTexts(operation: unknown) {
  const text = texts[String(getObjectValue(operation, 'type'))]
  return text && { ...text, failedText: '::error_contact_support' }
}

function readSource(source: string, operation: unknown): unknown {
  const text = readOperationTexts(operation)
  switch (source) {
    case 'PendingTextForType':
      return text?.pendingText
    case 'SuccessTextForType':
      return text?.successText
    case 'FailedTextForType':
      return text?.failedText
    default:
      return findMappingInObj(source, operation)
  }
}
