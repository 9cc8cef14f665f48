import { app } from '../../core/app.ts'
import { ClosePopup, type PopupAnswers } from '../../core/controls.ts'
import { type DataRecord, readRecord } from '../../core/data.ts'
import { TouchHandler, type TouchResult } from '../../core/elementBase.ts'
import type { EventHandle } from '../../core/events.ts'
import { type Group, join } from '../../core/groups.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { getClansErrorMessage, onClanAnalyticsOperation } from '../clan_helper.ts'
import { getPapi } from '../PAPI.ts'
import { confirmClanChange, followClanChange, showClanErrorMessage } from './clan_change.ts'

interface EditorData {
  /** The channels on which the form's boxes send what is typed. */
  editorValueGroups?: readonly string[]
  /** Channel to the field that it fills. */
  editorData?: Record<string, string>
}

/** What the server answers to an accepted change. */
interface Accepted {
  account_id: number
  operation_id: number
}

type Fields = Record<string, string>

/** One line. Lengths count as the server counts them, in 16-bit units. */
const isValidName = (name: unknown): boolean => typeof name === 'string' && /^.{2,70}$/.test(name)
const isValidTag = (tag: unknown): boolean => typeof tag === 'string' && tag.length >= 2 && tag.length <= 5

/** The button that submits a form with a clan's name and tag. It works while the form is valid. */
abstract class ClanEditor_Handler extends TouchHandler implements PopupAnswers {
  /** One form at a time is on its way to the server, also when the page was left and opened again: it costs gold. */
  private static isSubmitting = false

  protected values: Fields = {}
  private tile: Tile | undefined
  private channels: Group[] = []
  private listeners: EventHandle[] = []

  protected abstract readonly action: string

  /** Tells whether the form can be submitted, also to the button's renderer. */
  abstract validate(): boolean

  /** Calls back when the server has answered the last request. */
  protected abstract submit(tile: Tile, done: () => void): void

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
    if (this.validate() && !ClanEditor_Handler.isSubmitting) {
      return confirmClanChange(this, tile, touchController, this.action)
    }
  }

  OnPopupOkay(tile: Tile): void {
    ClanEditor_Handler.isSubmitting = true
    this.submit(tile, () => {
      ClanEditor_Handler.isSubmitting = false
    })
  }

  /** The player stays on the form. */
  protected refuse(error: unknown, operationKeys: DataRecord): void {
    app.controller.UpdateContext({ clan_last_operation_id: null, ...operationKeys }, true)
    showClanErrorMessage(this, getClansErrorMessage(error))
  }

  override Destroy(tile: Tile): void {
    ClosePopup(tile)
    for (const listener of this.listeners) listener.off()
    for (const channel of this.channels) channel.part(this)
    this.tile = undefined
  }
}

/** Founds a clan. */
export class CreateClan_Handler extends ClanEditor_Handler {
  protected readonly action = 'create'

  override validate(): boolean {
    const { name, tag } = this.values
    return this.enable(isValidName(name) && isValidTag(tag))
  }

  protected override submit(tile: Tile, done: () => void): void {
    const { clanName, clanTag, clanMotto, clanColor, clanEmblemId } = readRecord(app.controller.context['createClan'])
    const name = String(clanName || '')
    onClanAnalyticsOperation('create')
    getPapi().clans.create(
      app.controller.access_token,
      name,
      String(clanTag || ''),
      String(clanMotto || 'No Motto'),
      String(clanColor || '999999'),
      clanEmblemId || 1,
      { recruiting_policy: 'closed' },
      (error: unknown, answer: unknown) => {
        done()
        ClosePopup(tile)
        if (error) {
          onClanAnalyticsOperation('create_failed', readRecord(error)['code'])
          this.refuse(error, { clan_create_operation_id: null, clan_operation_retry_delay: 30_000 })
          return
        }
        const { account_id, operation_id } = answer as Accepted
        onClanAnalyticsOperation('create_success', operation_id)
        followClanChange(
          tile,
          { type: 'clans_create', name, account_id, operation_id, timestamp: Date.now() },
          { context: { createClan: {} }, clearsHistory: true },
        )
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

  /** Another officer may have changed the clan meanwhile: only what differs is sent. */
  protected override submit(tile: Tile, done: () => void): void {
    const clanId = this.getValue('clan_id') as number
    const { clans } = getPapi()
    clans.info(clanId, (error: unknown, answer: unknown) => {
      ClosePopup(tile)
      if (error) {
        done()
        showClanErrorMessage(this, getClansErrorMessage(error))
        return
      }
      const changes = this.changesTo(readRecord(readRecord(answer)[clanId]))
      if (!Object.keys(changes).length) {
        done()
        // There is no operation to follow.
        app.controller.transition(String(tile.data['target']), 'clan_Test', {})
        return
      }
      onClanAnalyticsOperation('update_clan_info', Object.keys(changes).join(','))
      clans.update(app.controller.access_token, clanId, changes, (error: unknown, answer: unknown) => {
        done()
        if (error) {
          onClanAnalyticsOperation('update_clan_info_failure', readRecord(error)['code'])
          this.refuse(error, { clan_update_operation_id: null })
          return
        }
        const { account_id, operation_id } = answer as Accepted
        const name = String(changes['name'] ?? this.originalData?.['name'])
        followClanChange(tile, { type: 'clans_update', name, account_id, operation_id, timestamp: Date.now() })
      })
    })
  }
}
