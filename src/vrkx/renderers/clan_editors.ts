import { app } from '../../core/app.ts'
import { ClosePopup, type PopupAnswers, ShowPopup } from '../../core/controls.ts'
import { type DataRecord, readRecord } from '../../core/data.ts'
import { TouchHandler, type TouchResult } from '../../core/elementBase.ts'
import type { EventHandle } from '../../core/events.ts'
import { type Group, join } from '../../core/groups.ts'
import type { SyncPromise } from '../../core/syncObject.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { FOUNDING_RETRY_DELAY, isOnClanPage, onClanAnalyticsOperation } from '../clan_helper.ts'
import { getPapi } from '../PAPI.ts'
import { confirmClanChange, followClanChange, submitClanChange } from './clan_change.ts'

interface EditorData {
  /** The channels on which the form's boxes send what is typed. */
  editorValueGroups?: readonly string[]
  /** Channel to the field that it fills. */
  editorData?: Record<string, string>
}

type Fields = Record<string, string>

/** One line. Lengths count as the server counts them, in 16-bit units. */
const isValidName = (name: unknown): boolean => typeof name === 'string' && /^.{2,70}$/.test(name)
const isValidTag = (tag: unknown): boolean => typeof tag === 'string' && tag.length >= 2 && tag.length <= 5

/** The button that submits a form with a clan's name and tag. It works while the form is valid. */
abstract class ClanEditor_Handler extends TouchHandler implements PopupAnswers {
  protected values: Fields = {}
  private tile: Tile | undefined
  private channels: Group[] = []
  private listeners: EventHandle[] = []

  protected abstract readonly action: string

  /** Tells whether the form can be submitted, also to the button's renderer. */
  abstract validate(): boolean

  abstract OnPopupOkay(tile: Tile): void

  override initializeTile(tile: Tile): void {
    if (this.tile) return
    this.tile = tile
    const { editorValueGroups = [] } = tile.data as EditorData
    this.channels = editorValueGroups.map((name) => join(name, this))
    this.listeners = this.channels.map((channel) => channel.onEvent('value', this.onValueChange.bind(this)))
    this.validate()
  }

  onValueChange({ name, value }: { name: string; value: string }): void {
    const field = (this.tile?.data as EditorData | undefined)?.editorData?.[name]
    if (!field) return
    this.values[field] = value
    this.validate()
    this.tile?.Render()
  }

  protected enable(isValid: boolean): boolean {
    app.controller.context['enabled'] = isValid
    return isValid
  }

  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): TouchResult {
    if (this.validate()) return confirmClanChange(this, tile, touchController, this.action)
  }

  override Destroy(): void {
    for (const listener of this.listeners) listener.off()
    for (const channel of this.channels) channel.part(this)
    this.tile = undefined
  }
}

/** Founds a clan. */
export class CreateClan_Handler extends ClanEditor_Handler {
  protected readonly action = 'create'

  /** What the form's boxes have written: it may be there before this button is. */
  private get clan(): DataRecord {
    return readRecord(app.controller.context['createClan'])
  }

  override validate(): boolean {
    const { clanName, clanTag } = this.clan
    return this.enable(isValidName(clanName) && isValidTag(clanTag))
  }

  override OnPopupOkay(tile: Tile): void {
    const { access_token } = app.controller
    const { clanName, clanTag, clanMotto, clanColor, clanEmblemId } = this.clan
    const name = String(clanName || '')
    onClanAnalyticsOperation('create')
    // The answer may take a minute, and a "No" would seem to take back what has begun.
    ClosePopup(tile)
    submitClanChange(
      this,
      tile,
      () =>
        getPapi().clans.create.promise(
          access_token,
          name,
          String(clanTag || ''),
          String(clanMotto || 'No Motto'),
          String(clanColor || '999999'),
          clanEmblemId || 1,
          { recruiting_policy: 'closed' },
        ),
      ({ account_id, operation_id }) => {
        onClanAnalyticsOperation('create_success', operation_id)
        followClanChange(
          tile,
          { type: 'clans_create', name, account_id, operation_id, timestamp: Date.now() },
          { context: { createClan: {} }, clearsHistory: true },
        )
        // Elsewhere no page tells him what has come of his gold.
        if (isOnClanPage()) return
        const data = { titleHtml: '::pendingop', msgHtml: '::pending_clan_create', closeText: '::button_label_close' }
        const owner = app.controller.GetContainer('maincontent') ?? tile
        ShowPopup(owner, String(this.getValue('popUpLayout')), null, { data })
      },
      {
        action: 'create_failed',
        context: {
          clan_last_operation_id: null,
          clan_create_operation_id: null,
          clan_operation_retry_delay: FOUNDING_RETRY_DELAY,
        },
      },
    )
  }
}

/** Changes a clan's name and tag. */
export class UpdateClan_Handler extends ClanEditor_Handler {
  protected readonly action = 'update'
  /** The clan as the form shows it at first. */
  private originalData: DataRecord | undefined

  override initializeTile(tile: Tile): void {
    this.originalData ??= readRecord(this.getValue('originalData'))
    super.initializeTile(tile)
  }

  override validate(): boolean {
    const { name, tag } = { ...this.originalData, ...this.values }
    return this.enable(
      isValidName(name) && isValidTag(tag) && Object.keys(this.changesTo(this.originalData)).length > 0,
    )
  }

  private changesTo(clan: DataRecord | undefined): Fields {
    return Object.fromEntries(Object.entries(this.values).filter(([field, value]) => value !== clan?.[field]))
  }

  OnPopupOkay(tile: Tile): void {
    submitClanChange(
      this,
      tile,
      () => this.update(tile),
      ({ account_id, operation_id }) => {
        if (operation_id) {
          const name = String({ ...this.originalData, ...this.values }['name'])
          followClanChange(tile, { type: 'clans_update', name, account_id, operation_id, timestamp: Date.now() })
        } else if (isOnClanPage()) {
          app.controller.transition(String(tile.data['target']), 'clan_Test', {})
        }
      },
      { action: 'update_clan_info_failure', context: { clan_last_operation_id: null, clan_update_operation_id: null } },
    )
  }

  /** Another officer may have changed the clan meanwhile: only what differs is sent. */
  private update(tile: Tile): SyncPromise<unknown> {
    const clanId = this.getValue('clan_id') as number
    const { clans } = getPapi()
    return clans.info.promise(clanId).then((answer) => {
      ClosePopup(tile)
      const changes = this.changesTo(readRecord(readRecord(answer)[clanId]))
      const fields = Object.keys(changes)
      // There is no operation to follow.
      if (!fields.length) return {}
      onClanAnalyticsOperation('update_clan_info', fields.join(','))
      return clans.update.promise(app.controller.access_token, clanId, changes)
    })
  }
}
