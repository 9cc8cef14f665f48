import { app } from '../../core/app.ts'
import { setObjectValue } from '../../core/apptools.ts'
import { type PopupData, ShowPopup } from '../../core/controls.ts'
import type { DataRecord } from '../../core/data.ts'
import { TileRenderer, TouchHandler, type TouchResult } from '../../core/elementBase.ts'
import { EventBinding, type EventsConfig, type Group, join } from '../../core/groups.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { ButtonHelper_RenderButton } from '../render_helper.ts'
import { ClearPAPICache } from '../touch_behaviors.ts'
import { closeParentedPopups } from './pop_up.ts'

/** Where a tap leads. */
export interface Navigation {
  target?: string
  targetLayout?: string
  targetContext?: DataRecord | undefined
  /** False keeps the page out of the history. */
  addPageToNavHistory?: boolean | null
  /** Without an entry of its own, the page takes the place of the current one in the history. */
  updateCurrNavContext?: boolean
}

/** The tile data of a tile that answers like a button. */
interface TappableData extends Navigation {
  haslit?: boolean
  litState?: number
  buttonGroup?: string
  /** Names the composite of a tile that draws one. */
  compositeId?: string
  /** Addresses within the context update, and those that their values are read from at each tap. */
  targetContextRef?: Record<string, string>
  /** The button is a toggle: its new state chooses the context update. */
  contextToggle?: { on?: DataRecord; off?: DataRecord }
  /** The button is a toggle: its new state chooses the page. */
  navToggle?: { on?: Navigation; off?: Navigation }
  /** With `contextToggle` and `target`: the key whose new value chooses the container's layout. */
  contextItem?: string
  delightOnSelect?: boolean
  events?: EventsConfig
  eventBinding?: EventBinding
  disableButton?: boolean
  buttonDisabledAction?: { popUpLayout?: string; popupData?: PopupData }
}

const dataOf = (tile: Tile) => tile.data as TappableData

export class Button_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    ButtonHelper_RenderButton(tile)
  }
}

/** Acts when the tap feedback has ended; meanwhile the tap travels on to the tiles around. */
export class Button_TouchHandler extends TouchHandler {
  private group: Group | undefined

  override initializeTile(tile: Tile): void {
    const data = dataOf(tile)
    if (data.buttonGroup) this.group ??= join(data.buttonGroup, tile)
    if (data.events) {
      data.eventBinding = new EventBinding()
      data.eventBinding.configureEvents(data.events)
    }
  }

  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): TouchResult {
    const { disableButton, buttonDisabledAction } = dataOf(tile)
    if (disableButton) {
      const { popUpLayout, popupData } = buttonDisabledAction ?? {}
      const controlStyle = this.getValue('controlStyle') as string | undefined
      return popUpLayout ? ShowPopup(tile, popUpLayout, touchController, { data: popupData }, controlStyle) : undefined
    }
    // By the time the feedback has ended, the finger may be somewhere else.
    const touched = tile.GetTouchElementData(touchController.touchElement) as { data?: Navigation } | null
    this.ShowUIFeedback(tile).then(() => this.act(tile, touched?.data))
  }

  /** @param touchedPart where a part of the tile leads that the finger was on */
  private act(tile: Tile, touchedPart?: Navigation | null): void {
    const data = dataOf(tile)
    closeParentedPopups(tile)
    this.CheckForStateUpdateOnTap(tile)
    if (touchedPart?.target && touchedPart.targetLayout) {
      navigate(touchedPart)
      return
    }
    this.fillTargetContext(data)
    const { contextToggle, navToggle, target, targetLayout, targetContext } = data
    const state = Number(data.litState) > 0 ? 'on' : 'off'
    if (contextToggle) applyToggle(data, contextToggle[state] ?? {})
    else if (target && targetLayout) navigate(data)
    else if (navToggle) navigate(navToggle[state] ?? {})
    else if (targetContext) app.controller.UpdateContext(targetContext, true)
  }

  private fillTargetContext(data: TappableData): void {
    for (const [key, address] of Object.entries(data.targetContextRef ?? {})) {
      data.targetContext ??= {}
      setObjectValue(data.targetContext, key, this.getValue(address))
    }
  }

  /** Lights the button and unlights the others of its group, as its data asks. */
  protected CheckForStateUpdateOnTap(tile: Tile): void {
    const data = dataOf(tile)
    if (data.contextToggle || data.navToggle) {
      data.litState = Number(data.litState) > 0 ? 0 : 1
    } else if (data.haslit) {
      data.litState = 1
      tile.Render()
    }

    if (data.buttonGroup) {
      for (const other of this.groupMembers(data.buttonGroup, !!data.compositeId)) {
        if (!other.elementId || other.elementId === tile.elementId) continue
        other.data['litState'] = 0
        other.Render()
      }
    } else if (data.delightOnSelect && Number(data.litState) > 0) {
      data.litState = 0
    }
    data.eventBinding?.emit(data.litState === 0 ? 'off' : 'on')
  }

  /** Tiles with composites are no painted buttons: they know each other through the channel only. */
  private groupMembers(name: string, hasComposite: boolean): Tile[] {
    if (hasComposite && this.group?.hasMembers()) return [...(this.group.members as Tile[])]
    return Object.values(app.controller.getButtonGroup(name))
  }

  override Destroy(tile: Tile): void {
    this.group?.part(tile)
    this.group = undefined
  }
}

export function navigate(navigation: Navigation): void {
  const { target, targetLayout, targetContext, addPageToNavHistory, updateCurrNavContext } = navigation
  if (!target) return
  const addsEntry = addPageToNavHistory ?? true
  app.controller.transition(target, targetLayout, targetContext, addsEntry, false, null, null, updateCurrNavContext)
}

/** Shows a page in place of the current one, also in the history: Back doesn't lead to that one again. */
export function replacePage(target: string, targetLayout: string | undefined, targetContext?: DataRecord): void {
  navigate({ target, targetLayout, targetContext, addPageToNavHistory: false, updateCurrNavContext: true })
}

/** Applies a toggle's context update. Where the toggle names a container, that shows the layout it has for the update. */
function applyToggle({ target, contextItem }: TappableData, update: DataRecord): void {
  const { controller } = app
  const container = target && contextItem ? controller.GetContainer(target) : undefined
  if (!target || !contextItem || !container) {
    controller.UpdateContext(update, true)
    return
  }
  const content = container.elementDef?.content
  const value = update[contextItem]
  if (!container.elementDef || value === undefined || value === null) {
    console.log('***contextToggle transition error (tilex element definition or tile data contextItem missing)')
    return
  }
  const choices = typeof content === 'object' ? content.targetLayout : undefined
  const layoutName = typeof choices === 'object' ? choices[String(value)] : undefined
  if (layoutName) controller.transition(target, layoutName, update)
  else console.log(`***contextToggle transition error (requested layout missing): ${value}`)
}

export class BackButton_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    this.ShowUIFeedback(tile).then(() => app.controller.handleBackButton())
  }
}

export class ClearPAPICache_Handler extends TouchHandler {
  override OnTap(tile: Tile): void {
    ClearPAPICache(tile, tile.data)
  }
}
