import { app } from '../../core/app.ts'
import { ClosePopup, type PopupData, ShowPopup } from '../../core/controls.ts'
import type { DataRecord } from '../../core/data.ts'
import { TileRenderer, TouchHandler, type TouchResult } from '../../core/elementBase.ts'
import { EventBinding, type EventsConfig, type Group, join, part } from '../../core/groups.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { ButtonHelper_RenderButton } from '../render_helper.ts'
import { ClearPAPICache } from '../touch_behaviors.ts'
import { closeParentedPopups } from './popups.ts'

/** Where a tap leads. */
interface Navigation {
  target?: string
  targetLayout?: string
  targetContext?: DataRecord
  /** False keeps the page out of the history. */
  addPageToNavHistory?: boolean | null
}

/** The tile data of a tile that answers like a button. */
interface TappableData extends Navigation {
  haslit?: boolean
  litState?: number
  buttonGroup?: string
  /** Names the composite of a tile that draws one. */
  compositeId?: string
  /** Context keys and the addresses that their values are read from at each tap. */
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
  private groupName: string | undefined

  override initializeTile(tile: Tile): void {
    const data = dataOf(tile)
    if (data.buttonGroup && !this.group) {
      this.groupName = data.buttonGroup
      this.group = join(data.buttonGroup, tile)
    }
    if (data.events) {
      data.eventBinding = new EventBinding()
      data.eventBinding.configureEvents(data.events)
    }
  }

  override OnTap(tile: Tile, offX: number, offY: number, touchController: TouchController): TouchResult {
    const { disableButton, buttonDisabledAction } = dataOf(tile)
    if (disableButton) {
      const { popUpLayout, popupData } = buttonDisabledAction ?? {}
      const controlStyle = this.getValue('controlStyle') as string | undefined
      return popUpLayout ? ShowPopup(tile, popUpLayout, touchController, { data: popupData }, controlStyle) : undefined
    }
    this.ShowUIFeedback(tile, tile.element, offX, offY, touchController).then(() => this.act(tile, touchController))
  }

  private act(tile: Tile, touchController: TouchController): void {
    const data = dataOf(tile)
    const { target, contextToggle, navToggle } = data
    closeParentedPopups(tile)
    this.CheckForStateUpdateOnTap(tile)

    const touched = tile.GetTouchElementData(touchController.touchElement) as { data?: Navigation } | null
    if (touched?.data?.target && touched.data.targetLayout) {
      navigate(touched.data)
      return
    }
    this.fillTargetContext(tile)
    if (contextToggle) {
      const update = (Number(data.litState) > 0 ? contextToggle.on : contextToggle.off) ?? {}
      const container = target && data.contextItem && app.controller.GetContainer(target)
      if (container) switchContainer(container, data.contextItem!, update)
      else app.controller.UpdateContext(update, true)
    } else if (target && data.targetLayout) {
      navigate(data)
    } else if (navToggle) {
      navigate((Number(data.litState) > 0 ? navToggle.on : navToggle.off) ?? {})
    } else if (data.targetContext) {
      app.controller.UpdateContext(data.targetContext, true)
    }
  }

  private fillTargetContext(tile: Tile): void {
    const data = dataOf(tile)
    for (const [key, address] of Object.entries(data.targetContextRef ?? {})) {
      data.targetContext ??= {}
      data.targetContext[key] = this.getValue(address)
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
      // Tiles with composites are no painted buttons: they know each other through the channel only.
      const members = data.compositeId && this.group?.hasMembers() ? (this.group.members as Tile[]) : undefined
      for (const other of members ?? Object.values(app.controller.getButtonGroup(data.buttonGroup))) {
        if (!other.elementId || other.elementId === tile.elementId) continue
        other.data['litState'] = 0
        other.Render()
      }
    } else if (data.delightOnSelect && Number(data.litState) > 0) {
      data.litState = 0
    }
    data.eventBinding?.emit(data.litState === 0 ? 'off' : 'on')
  }

  override Destroy(tile: Tile): void {
    ClosePopup(tile)
    if (this.group) part(this.groupName, tile)
    this.group = undefined
  }
}

function navigate({ target, targetLayout, targetContext, addPageToNavHistory }: Navigation): void {
  if (target) app.controller.transition(target, targetLayout, targetContext, addPageToNavHistory ?? true)
}

/** Shows the layout that the container's own choice has for the new value. */
function switchContainer(container: Tile, contextItem: string, update: DataRecord): void {
  const { elementDef, elementId } = container
  const value = update[contextItem]
  if (!elementDef || value === undefined || value === null) {
    console.log('***contextToggle transition error (tilex element definition or tile data contextItem missing)')
    return
  }
  const content = elementDef.content
  const choices = typeof content === 'object' ? content.targetLayout : undefined
  const layoutName = typeof choices === 'object' ? choices[String(value)] : undefined
  if (layoutName) app.controller.transition(elementId, layoutName, update)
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
