import { isExpired } from '../../common/auth.ts'
import { escapeHtml } from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import { ClosePopup, type PopupAnswers, type PopupData, ShowPopup, topOwner } from '../../core/controls.ts'
import { type DataRecord, hasMembers, isRecord, looselyEqual, readList, readRecord } from '../../core/data.ts'
import { TouchHandler, type TouchResult } from '../../core/elementBase.ts'
import { joinAndListen } from '../../core/groups.ts'
import { textResolve } from '../../core/localization.ts'
import { SyncPromise } from '../../core/syncObject.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { watchDoubleTap } from '../../platform/double_tap.ts'
import { getClansErrorMessage, isOnClanPage, onClanAnalyticsOperation } from '../clan_helper.ts'
import { type Invitation, removedInvitationsKey } from '../data_resolvers/clan_invitations.ts'
import { getPapi } from '../PAPI.ts'
import { confirmClanChange, sendClanChange, showClanErrorMessage } from './clan_change.ts'
import { forgetTicks, INVITATIONS, noteTick, type TickEvent, ticksOf } from './clan_ticks.ts'

interface DeleteButton {
  /**
   * The context key of the invitations that the button acts on, and the channel that hears of their ticks; "selected"
   * for those ticked in the context. Without it the button acts on the one of the tile.
   */
  deleteScope?: 'clanInvitationSelections' | 'invitationsViewed' | 'selected'
  invite_id?: number
  /** "clan" for those that the player's clan has sent, else for those that he has got. */
  inviteType?: 'account' | 'clan'
  /** Where a row's data holds the invitation's id. Without it the rows note their ticks themselves. */
  selectedItemIdProperty?: string
}

const buttonOf = (tile: Tile) => tile.data as DeleteButton

/** What the buttons' `enabledIf` reads. */
const enabledKeys: Record<string, string> = {
  clanInvitationSelections: 'deleteSelectedEnabled',
  invitationsViewed: 'deleteAllEnabled',
}

/** Declines the invitations that the player has got, or takes back those that his clan has sent. */
export class ClanInvitationDecline_TouchHandler extends TouchHandler implements PopupAnswers {
  private leaveChannel: (() => void) | undefined

  /** By invitation id. */
  get selected(): Record<string, boolean> {
    return ticksOf(INVITATIONS)
  }

  override initializeTile(tile: Tile): void {
    const { deleteScope } = buttonOf(tile)
    if (!deleteScope) return
    this.leaveChannel ??= joinAndListen<TickEvent>(deleteScope, this, 'checkbox', (event) =>
      this.onCheckbox(tile, event),
    )
    const enabledKey = enabledKeys[deleteScope]
    if (enabledKey) app.controller.context[enabledKey] = this.validate(tile)
  }

  onCheckbox(tile: Tile, event: TickEvent): void {
    const { selectedItemIdProperty } = buttonOf(tile)
    if (selectedItemIdProperty) noteTick(INVITATIONS, event, selectedItemIdProperty)
    tile.Render()
  }

  validate(tile: Tile): boolean {
    return this.chosenIds(tile).length > 0
  }

  private chosenIds(tile: Tile): string[] {
    const { deleteScope, invite_id } = buttonOf(tile)
    if (!deleteScope) return readList(invite_id).map(String)
    const chosen = deleteScope === 'invitationsViewed' ? app.controller.context[deleteScope] : this.selected
    return Object.entries(hasMembers(chosen) ? chosen : {}).flatMap(([id, entry]) => {
      if (isRecord(entry)) return String(entry['invite_id'])
      return entry === true ? id : []
    })
  }

  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): TouchResult {
    if (this.validate(tile)) return confirmClanChange(this, tile, touchController, 'declineinvite')
  }

  OnPopupOkay(tile: Tile): void {
    const ids = this.chosenIds(tile)
    if (!ids.length) {
      ClosePopup(tile)
      return
    }
    const { inviteType } = buttonOf(tile)
    const [state, action] =
      inviteType === 'clan' ? ['deleted', 'delete_invitation'] : ['declined', 'decline_invitation']
    const viewed = readList(app.controller.context['invitationsViewed'] as readonly DataRecord[] | undefined)
    const remove = (id: string) =>
      getPapi()
        .clans.joininviteedit.promise(app.controller.access_token, id, state)
        .catch((error) => {
          // It is gone as it should be: the browser has sent the request a second time by itself.
          if (readRecord(error)['code'] !== 'INVITE_DOES_NOT_EXIST') throw error
        })
        .then(
          () => forgetInvited(viewed.find(({ invite_id }) => String(invite_id) === id)?.['account_id']),
          (error) => {
            if (isExpired(error)) throw error
            onClanAnalyticsOperation(`${action}_failed`, readRecord(error)['code'])
            delete readRecord(app.controller.context[removedInvitationsKey(inviteType)])[id]
            return error
          },
        )
    const removeAll = () => {
      onClanAnalyticsOperation(action)
      hideInvitations(ids, inviteType)
      return SyncPromise.all(ids.map(remove))
    }
    sendClanChange(tile, removeAll).then((errors) => {
      const messages = new Set(errors.filter(Boolean).map(getClansErrorMessage))
      if (messages.size) showClanErrorMessage(this, [...messages].join('\n'))
      // Without any answer the page stays, with its ticks: there may be no network to build it anew.
      if (errors.every((error) => error && readRecord(error)['code'] === undefined)) return
      app.controller.UpdateContext({ clanInvitationSelections: {} }, isOnClanPage())
    })
  }

  override Destroy(tile: Tile): void {
    this.leaveChannel?.()
    if (buttonOf(tile).deleteScope === INVITATIONS) forgetTicks(INVITATIONS)
  }
}

/** Together with those removed before: their minute isn't over yet. */
function hideInvitations(ids: readonly string[], inviteType: unknown): void {
  const { context } = app.controller
  const removedKey = removedInvitationsKey(inviteType)
  const now = Date.now()
  context[removedKey] = { ...readRecord(context[removedKey]), ...Object.fromEntries(ids.map((id) => [id, now])) }
}

/** Whose invitation was taken back can be invited again. */
function forgetInvited(accountId: unknown): void {
  app.controller.context['clanPendingInvites'] = pendingInvitations().filter(
    ({ account_id }) => account_id !== accountId,
  )
  delete invitationTimes()[String(accountId)]
}

interface InvitablePlayer {
  account_id?: number | null
  /** The player's clan, when he is in one. */
  clan_id?: number | null
  /** Addresses of components: the button, and what stands in its place for those who can't be invited. */
  buttonComponent?: string
  pendingIconComponent?: string
  clanTagComponent?: string
  /** The channel of the button's taps. */
  buttonGroup?: string
  popUpLayout?: string
  popupSuccessData?: PopupData
  popupFailureData?: PopupData
  controlStyle?: string
}

const playerOf = (tile: Tile) => tile.data as InvitablePlayer

/** For how long a player isn't invited again, whatever the server lists, ms. */
const LOCK_TIME = 120_000

/** When players have been invited, by account id, ms since 1970. */
function invitationTimes(): DataRecord {
  const { context } = app.controller
  context['cant_invite'] ??= {}
  return context['cant_invite'] as DataRecord
}

/** What the server has last listed of the clan's invitations. */
const pendingInvitations = () =>
  readList(app.controller.context['clanPendingInvites'] as readonly Invitation[] | null | undefined)

const isInvited = (accountId: unknown): boolean =>
  Number(invitationTimes()[String(accountId)]) > Date.now() - LOCK_TIME ||
  pendingInvitations().some(({ account_id, state }) => looselyEqual(account_id, accountId) && state === 'active')

/** The button in a player's row that invites him into the clan. It shows only where that makes sense. */
export class ClanInvitationSend_TouchHandler extends TouchHandler {
  private leaveChannel: (() => void) | undefined

  override initializeTile(tile: Tile): void {
    const { buttonComponent, buttonGroup, pendingIconComponent, clanTagComponent, clan_id, account_id } = playerOf(tile)
    if (!buttonComponent && !buttonGroup) return
    if (!this.leaveChannel) {
      const isMeant = watchDoubleTap()
      const channel = buttonGroup ?? `invite_${tile.elementId}`
      this.leaveChannel = joinAndListen(channel, this, 'tap', () => {
        if (isMeant()) this.onSendButton(tile)
      })
      if (buttonComponent) this.setDataValue(`${buttonComponent}.buttonGroup`, channel)
    }
    if (this.canBeInvited(tile)) this.enableButton(tile)
    else this.disableButton(tile)
    if (clanTagComponent) this.setDataValue(`${clanTagComponent}.visible`, !!clan_id)
    if (pendingIconComponent) this.setDataValue(`${pendingIconComponent}.visible`, !clan_id && isInvited(account_id))
  }

  enableButton(tile: Tile, isEnabled = true): void {
    const { buttonComponent } = playerOf(tile)
    if (!buttonComponent) return
    this.setDataValue(`${buttonComponent}.visible`, isEnabled)
    this.setDataValue(`${buttonComponent}.enabled`, isEnabled)
  }

  disableButton(tile: Tile): void {
    this.enableButton(tile, false)
  }

  private canBeInvited(tile: Tile): boolean {
    const { account_id, clan_id } = playerOf(tile)
    const isOther = !!account_id && String(account_id) !== String(app.controller.account_id)
    return isOther && !clan_id && !isInvited(account_id)
  }

  onSendButton(tile: Tile): void {
    const { account_id, popupSuccessData, popupFailureData } = playerOf(tile)
    if (!this.canBeInvited(tile)) return
    const { access_token } = app.controller
    const key = String(account_id)
    invitationTimes()[key] = Date.now()
    onClanAnalyticsOperation('send_invite', '1')
    app.controller.UpdateContext({}, false, tile)
    getPapi().clans.joininvitecreate(access_token, [account_id], (error: unknown) => {
      const { code } = readRecord(error)
      if (error) onClanAnalyticsOperation('send_invite_failed', code)
      if (error && code !== 'ACCOUNT_ALREADY_IN_CLAN') delete invitationTimes()[key]
      // By now another player may use the app.
      if (access_token !== app.controller.access_token) return
      if (error && isExpired(error) && getPapi().handleError(error)) return
      const message = escapeHtml(textResolve(getClansErrorMessage(error)))
      this.tell(tile, error ? { ...popupFailureData, msgHtml: `<h3>${message}</h3>` } : popupSuccessData)
    })
  }

  /** Tells what has come of it, also when the row is gone: a page that was built anew has another one. */
  private tell(tile: Tile, data: PopupData | undefined): void {
    const { popUpLayout, controlStyle } = playerOf(tile)
    if (tile.destroyed && !isOnClanPage()) return
    const owner = (tile.destroyed && app.controller.GetContainer('maincontent')) || tile
    app.controller.UpdateContext({}, false, owner)
    const logInfo = { category: 'clans', action: 'sendinvite' }
    if (popUpLayout) ShowPopup(topOwner(owner), popUpLayout, null, { data, logInfo }, controlStyle)
  }

  override Destroy(): void {
    this.leaveChannel?.()
  }
}
