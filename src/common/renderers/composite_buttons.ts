import { app } from '../../core/app.ts'
import { ClosePopup, type PopupData, ShowPopup } from '../../core/controls.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import { joinAndListen } from '../../core/groups.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { ButtonGroupTapEvent } from '../infographic_components/controllers.ts'
import { ClearPAPICache } from '../touch_behaviors.ts'
import { type Navigation, navigate } from './button.ts'
import { closeParentedPopups } from './pop_up.ts'

/** What a button's data may say about a pop-up. */
interface PopupLink {
  popUpLayout?: string
  popupData?: PopupData
}

interface ButtonLink extends PopupLink, Navigation {
  /** Context keys and the addresses that their values are read from at each tap. */
  targetContextRef?: Record<string, string>
  /** See `ClearPAPICache`. */
  papiClearData?: DataRecord
}

const linkOf = ({ emitter }: ButtonGroupTapEvent) => emitter.component.componentData as ButtonLink

/** Answers the buttons within a tile's composite, which report their taps on the channel of the tile. */
abstract class CompositeButtons extends TouchHandler {
  private leaveGroup: (() => void) | undefined

  override initializeTile(tile: Tile): void {
    const { buttonGroup } = tile.data
    if (!buttonGroup) return
    this.leaveGroup ??= joinAndListen<ButtonGroupTapEvent>(String(buttonGroup), tile, 'tap', (event) => {
      this.ShowUIFeedback(tile).then(() => this.act(tile, event))
    })
  }

  protected abstract act(tile: Tile, event: ButtonGroupTapEvent): void

  protected showPopup(tile: Tile, { popUpLayout, popupData }: PopupLink): void {
    const controlStyle = this.getValue('controlStyle') as string | undefined
    if (popUpLayout) ShowPopup(tile, popUpLayout, app.controller.touchController, { data: popupData }, controlStyle)
  }

  override OnTap(tile: Tile): void {
    closeParentedPopups(tile)
  }

  override OnCancel(tile: Tile): void {
    ClosePopup(tile)
  }

  override Destroy(): void {
    this.leaveGroup?.()
    this.leaveGroup = undefined
  }
}

/** The bar above all screens: back or menu, refresh, notifications. */
export class TopBar_TouchHandler extends CompositeButtons {
  protected act(tile: Tile, event: ButtonGroupTapEvent): void {
    if (event.eventData === 'topbarDefault') this.goBackOrOpenMenu(tile)
    else if (event.eventData === 'papiClear') ClearPAPICache(tile, linkOf(event).papiClearData ?? {})
    else if (event.eventData === 'notifications') this.showPopup(tile, linkOf(event))
  }

  /** Screens that are to be left by the menu button say so in the context, each time they open. */
  private goBackOrOpenMenu(tile: Tile): void {
    const { controller } = app
    if (controller.context['backButton']) {
      controller.context['backButton'] = undefined
      controller.handleBackButton()
      return
    }
    const menuButton = readRecord(tile.data['components'])['backButton']
    if (isRecord(menuButton)) this.showPopup(tile, menuButton)
  }
}

/** Any composite with several buttons: the data of each says where it leads. */
export class MultiComponent_TouchHandler extends CompositeButtons {
  protected act(tile: Tile, event: ButtonGroupTapEvent): void {
    const link = linkOf(event)
    if (event.eventData === 'back') app.controller.handleBackButton()
    else if (link.target && link.targetLayout) navigate({ ...link, targetContext: contextOf(event) })
    else this.showPopup(tile, link)
  }
}

function contextOf(event: ButtonGroupTapEvent): DataRecord | undefined {
  const { targetContext, targetContextRef } = linkOf(event)
  if (!targetContextRef) return targetContext
  const renderer = event.emitter.composite.owner?.renderer
  const values = Object.entries(targetContextRef).map(([key, address]) => [key, renderer?.getValue(address)])
  return { ...targetContext, ...Object.fromEntries(values) }
}
