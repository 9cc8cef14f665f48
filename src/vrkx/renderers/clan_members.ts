/*
 * Turns taps on the clan's member pages into changes on the server: dismissing members, changing
 * roles, leaving or disbanding the clan. The handlers that ask first pass themselves to
 * confirmClanChange, and their OnPopupOkay starts the change; the last class sends at once. Each
 * change runs through submitClanChange, whose success callback hands the operation's id to
 * followClanChange. The two handlers with buttons or ticks also join a channel in initializeTile,
 * which must be left again in Destroy.
 */
import { app } from '../../core/app.ts'
import { setObjectValue } from '../../core/apptools.ts'
import { ClosePopup, type PopupAnswers } from '../../core/controls.ts'
import { type DataRecord, hasMembers, isRecord, readRecord } from '../../core/data.ts'
import { TouchHandler, type TouchResult } from '../../core/elementBase.ts'
import { joinAndListen } from '../../core/groups.ts'
import type { SyncPromise } from '../../core/syncObject.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { onClanAnalyticsOperation, type PendingClanOperation } from '../clan_helper.ts'
import { getPapi } from '../PAPI.ts'
import { confirmClanChange, followClanChange, noteOperations, submitClanChange } from './clan_change.ts'
import { forgetTicks, noteTick, type TickEvent, ticksOf } from './clan_ticks.ts'

/** Dismisses members of the clan that the tile is about. */
function excludeMembers(handler: TouchHandler, tile: Tile, members: readonly unknown[], action?: string): void {
  // An empty list sends nothing, so the callers may pass whatever is ticked.
  if (!members.length) return
  const clanId = handler.getValue('clan_id')
  // The answer may lack the list of dismissed accounts; the operation is then followed with an
  // empty one.
  submitClanChange(
    handler,
    tile,
    () => getPapi().clans.excludemember.promise(app.controller.access_token, members, clanId),
    ({ operation_id, excluded_account_id: excluded_account_ids = [] }) =>
      followClanChange(tile, { type: 'clans_exclude', excluded_account_ids, operation_id, timestamp: Date.now() }),
    { action, context: { clan_exclude_operation_id: null } },
  )
}

/** Gives the tile's member another role. */
function changeRole(
  handler: TouchHandler,
  tile: Tile,
  role: unknown,
  type: PendingClanOperation['type'],
  clearsHistory = false,
): void {
  const { account_id } = tile.data
  // A tile without a member ends here, before the attempt is counted for analytics.
  if (!account_id) return
  const clanId = handler.getValue('clan_id')
  // Counted before the request, so refused attempts are included.
  onClanAnalyticsOperation('change_role', role)
  submitClanChange(
    handler,
    tile,
    () => getPapi().clans.changerole.promise(app.controller.access_token, account_id, clanId, role),
    ({ operation_id }) => followClanChange(tile, { type, operation_id, timestamp: Date.now() }, { clearsHistory }),
    { action: 'change_role_failed' },
  )
}

interface SelectionButton {
  /** The channel that hears of the rows' ticks. */
  group?: string
  /** Where a row's data holds the member's id. */
  selectedItemIdProperty?: string
  /**
   * Any other value makes OnPopupOkay just close the pop-up.
   */
  action?: 'delete' | 'delegate'
}

/** Dismisses the members whose rows are ticked, or hands a role over to one. */
export class ClanMemberSelect_Handler extends TouchHandler implements PopupAnswers {
  /**
   * Names both the channel and the record of ticks. It is set in initializeTile, so `selected` has
   * no meaning before that.
   */
  private group = ''
  private leaveChannel: (() => void) | undefined

  /** By member id. */
  get selected(): Record<string, boolean> {
    return ticksOf(this.group)
  }

  override initializeTile(tile: Tile): void {
    // A second call must not join again: it would overwrite the function that ends the first
    // subscription, and Destroy could then end only the later one.
    if (this.leaveChannel) return
    const { group = '' } = tile.data as SelectionButton
    this.group = group
    this.leaveChannel = joinAndListen<TickEvent>(group, this, 'checkbox', (event) => this.onCheckbox(tile, event))
    // Sets the button's state before the first tick arrives.
    this.validate()
  }

  /**
   * The order matters: the tick is noted first, validate then counts the ticks, and the render
   * comes last because the renderer reads what validate has put into the context.
   */
  onCheckbox(tile: Tile, event: TickEvent): void {
    const { selectedItemIdProperty } = tile.data as SelectionButton
    // Without the property the event isn't noted here, but the ticks are still counted again and
    // the button is redrawn.
    if (selectedItemIdProperty) noteTick(this.group, event, selectedItemIdProperty)
    this.validate()
    tile.Render()
  }

  /** Tells whether a member is ticked, also to the button's renderer. */
  validate(): boolean {
    const enabled = this.chosenMembers.length > 0
    // The key lies in the context of the whole app, so the last handler to validate decides its
    // value. OnTap therefore counts again and doesn't rely on what is stored.
    app.controller.context['enabled'] = enabled
    return enabled
  }

  /**
   * An id whose tick was taken away may remain with false, so the keys alone aren't enough: { 12:
   * true, 15: false } gives ['12']. The ids come out as strings, being object keys.
   */
  private get chosenMembers(): string[] {
    return Object.keys(this.selected).filter((id) => this.selected[id])
  }

  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): TouchResult {
    // Names the question after the action: 'delete' asks for 'deletemember'. With nothing ticked
    // the tap does nothing.
    if (this.validate()) return confirmClanChange(this, tile, touchController, `${tile.data['action']}member`)
  }

  OnPopupOkay(tile: Tile): void {
    const { action } = tile.data as SelectionButton
    if (action === 'delete') this.OnDelete(tile)
    else if (action === 'delegate') this.OnDelegateTo(tile)
    // Reached for each action, so the pop-up also closes when nothing was sent, as with an empty
    // selection.
    ClosePopup(tile)
  }

  OnDelete(tile: Tile): void {
    excludeMembers(this, tile, this.chosenMembers)
  }

  OnDelegateTo(tile: Tile): void {
    // Clears the history, which the other role changes leave alone.
    changeRole(this, tile, this.getValue('oldRole'), 'clans_delegate', true)
  }

  override Destroy(): void {
    // Optional, since the handler may go before initializeTile has joined the channel.
    this.leaveChannel?.()
    forgetTicks(this.group)
  }
}

/** What a button of a member's row does. */
interface MemberAction {
  /** The component. */
  buttonName: string
  popUpLayout?: string
  popupData?: DataRecord
  /**
   * Used by viewProfile, which does nothing unless both the target and its layout are given.
   */
  target?: string
  targetLayout?: string
  targetContext?: DataRecord
  /** Context address to the value of the row that fills it. */
  contextUpdate?: Record<string, string>
}

/** A member's figures, with buttons by what the player may do with him. */
export class ClanMemberAction_Handler extends TouchHandler implements PopupAnswers {
  private leaveChannel: (() => void) | undefined

  override initializeTile(tile: Tile): void {
    if (this.leaveChannel) return
    const { data } = tile
    data['compositeId'] = this.chooseComposite()
    // The element's id is part of the name, so that a tap reaches the handler of its own tile and
    // not those of other members.
    const channel = `member_${tile.elementId}`
    this.leaveChannel = joinAndListen<{ eventData: string }>(channel, this, 'tap', ({ eventData }) =>
      this.onButton(tile, eventData),
    )
    const behavior = { buttonStopPropagation: true, buttonGroup: channel }
    // Each action's key becomes the eventData of its button. A tap sends it back over the channel,
    // and onButton looks the action up by it.
    for (const [key, { buttonName }] of Object.entries(actionsOf(tile))) {
      const component = readRecord(readRecord(data['components'])[buttonName])
      // The component's own settings stay, except those spread after them: the behaviour and the
      // key win.
      setObjectValue(data, `components.${buttonName}`, { ...component, ...behavior, eventData: key })
    }
  }

  /** By the player's own place in the clan, and for the commander by the member's role. */
  private chooseComposite(): unknown {
    // An entry is either the composite itself or a record by the member's role. With { private:
    // 'a', commander: { private: 'b' } } a commander who looks at a private gets 'b', and a
    // private gets 'a' for everyone. Where nothing fits, the private composite is taken.
    const composites = readRecord(this.getValue('roleComposites'))[String(this.getValue('user_role'))]
    const composite = isRecord(composites) ? composites[String(this.getValue('role'))] : composites
    return composite ?? 'clan_PersonalStats_Private'
  }

  onButton(tile: Tile, key: string): void {
    const action = actionsOf(tile)[key]
    if (!action) return
    const { popUpLayout, popupData, target, targetLayout } = action
    // Looking at a profile changes nothing on the server, so it goes ahead without a question.
    if (key === 'viewProfile') {
      this.viewProfile(action)
      return
    }
    // The answers find what belongs to the action in the tile's data.
    Object.assign(tile.data, { action: key, popUpLayout, popupData, target, targetLayout })
    confirmClanChange(this, tile, app.controller.touchController, `${key}member`)
  }

  private viewProfile({ target, targetLayout, targetContext, contextUpdate }: MemberAction): void {
    if (!target || !targetLayout) return
    // A copy, so that values set at its top level don't stay in the tile's own targetContext.
    const update = { ...targetContext }
    // An entry { a: 'b' } reads the value 'b' of the row and puts it at address 'a'.
    for (const [address, source] of Object.entries(contextUpdate ?? {})) {
      setObjectValue(update, address, this.getValue(source))
    }
    app.controller.transition(target, targetLayout, update, true)
  }

  OnPopupOkay(tile: Tile): void {
    // onButton has put the key here before it asked.
    const { action } = tile.data
    if (action === 'delete') this.OnDelete(tile)
    else if (action === 'delegate') this.OnDelegateTo(tile)
    else if (action === 'promote') this.OnPromote(tile)
    else if (action === 'demote') this.OnDemote(tile)
    ClosePopup(tile)
  }

  OnDelete(tile: Tile): void {
    onClanAnalyticsOperation('exclude_member', '1')
    excludeMembers(this, tile, [tile.data['account_id']])
  }

  OnDelegateTo(tile: Tile): void {
    changeRole(this, tile, this.getValue('delegateRole'), 'clans_delegate')
  }

  OnPromote(tile: Tile): void {
    // The new role is fixed, whatever role the member has now; demoting works the same way.
    changeRole(this, tile, 'executive_officer', 'clans_changerole')
  }

  OnDemote(tile: Tile): void {
    changeRole(this, tile, 'private', 'clans_changerole')
  }

  override Destroy(): void {
    this.leaveChannel?.()
  }
}

/**
 * Stands below the class that uses it, which works because it is called only from methods, after
 * the module has loaded.
 */
const actionsOf = (tile: Tile) => readRecord(tile.data['actions']) as Record<string, MemberAction>

/** Takes the player himself out of his clan. Until the server has done it, the clan's pages show how it goes on. */
abstract class ClanExit_TouchHandler extends TouchHandler implements PopupAnswers {
  /**
   * Names the question that OnTap asks.
   */
  protected abstract readonly action: string
  /**
   * Passed on with the request as its failure action. Leaving sets none, so it stays undefined
   * there.
   */
  protected readonly failureAction?: string

  /**
   * Called only after the player has confirmed, so a subclass may count the attempt for analytics
   * here.
   */
  protected abstract request(clanId: unknown): SyncPromise<unknown>

  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): TouchResult {
    return confirmClanChange(this, tile, touchController, this.action)
  }

  OnPopupOkay(tile: Tile): void {
    submitClanChange(
      this,
      tile,
      () => this.request(tile.data['clan_id']),
      ({ account_id, operation_id }) => {
        // Leaving is followed under the same type as disbanding, since both take the player out of
        // his clan.
        const operation = { type: 'clans_disband', account_id, operation_id, timestamp: Date.now() } as const
        followClanChange(tile, operation, { clearsHistory: true })
      },
      { action: this.failureAction },
    )
  }
}

export class ClanDisband_TouchHandler extends ClanExit_TouchHandler {
  protected readonly action = 'disband'
  protected override readonly failureAction = 'disband_clan_failed'

  protected override request(clanId: unknown): SyncPromise<unknown> {
    onClanAnalyticsOperation('disband_clan')
    return getPapi().clans.disband.promise(app.controller.access_token, clanId)
  }
}

export class ClanLeave_TouchHandler extends ClanExit_TouchHandler {
  protected readonly action = 'leave'

  /**
   * Leaving is a dismissal of the player's own account. The id goes in alone, not in a list as in
   * excludeMembers.
   */
  protected override request(clanId: unknown): SyncPromise<unknown> {
    const { access_token, account_id } = app.controller
    return getPapi().clans.excludemember.promise(access_token, account_id, clanId)
  }
}

/** Dismisses the tile's member, or those in the context, without a question. */
export class ClanExcludeMember_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    const { invite_account_id } = tile.data
    const { memberSelections } = app.controller.context
    // The ids are the values of this record, whereas ClanMemberSelect_Handler takes them from the
    // keys of its ticks.
    const selected = hasMembers(memberSelections) ? Object.values(memberSelections) : []
    // The tile's own member goes before the selection: when there is one, the selected members
    // aren't touched.
    const members = invite_account_id ? [invite_account_id] : selected
    if (!members.length) return
    onClanAnalyticsOperation('exclude_members', String(members.length))
    noteOperations()
    excludeMembers(this, tile, members, 'exclude_members_failed')
  }
}
