import type { Stakes } from '../../platform/double_tap.ts'
import { app } from '../app.ts'
import type { DataRecord } from '../data.ts'
import type { TouchHandler } from '../elementBase.ts'
import { textResolve } from '../localization.ts'
import { logEvent } from '../logging.ts'
import { calcContainerChildHeightSum } from '../render/child_rows.ts'
import { getRequestedFontEmSize, styleSizeString } from '../render/fonts.ts'
import { Tile, TileTransitionController, TouchController } from '../tilex/index.ts'
import { callPlugin } from '../tilex/plugin_call.ts'
import { POPUP } from '../tilex/tile_container.ts'
import { createIconButton, iconSizeFor } from './icon_button.ts'
import {
  type ControlStyle,
  CreateControl,
  DestroyControl,
  isMeant,
  isShown,
  PANEL_MARGINS,
  ShowControl,
  WIDE_SCREEN,
} from './mask.ts'

/** What the owning tile's touch handler may do about the buttons. Once it does, it closes the pop-up itself. */
export interface PopupAnswers {
  OnPopupOkay?(tile: Tile, popupTouchController: TouchController): void
  OnPopupCancel?(tile: Tile, popupTouchController: TouchController): void
}

/** The data of the pop-up's container tile: the layout in it reads whatever keys it wants. */
export interface PopupData extends DataRecord {
  /** Token strings; a button without one isn't there. */
  closeText?: string
  okayText?: string
  buttonTextClass?: string
  buttonClass?: string
  hideButtonImage?: boolean
  /** Style of the panel when `ShowPopup` gets none. */
  styleClass?: string
  /** Shares of the app's size, as numbers or texts such as ".8". */
  popupWidth?: number | string
  popupHeight?: number | string
  popupTopOffset?: number | string | null
  popupLeftOffset?: number | string | null
  allowscroll?: boolean
}

export interface PopupParams {
  touchHandler?: TouchHandler & PopupAnswers
  /** Each answer is logged. */
  logInfo?: { category: string; action: string }
  data?: PopupData | null
  /** Whether okay can be taken back. */
  stakes?: Stakes
}

/** An open pop-up, or one that is being built; the owning tile keeps it in its cache as `popup`. */
export interface PopupState {
  container: Tile
  control: HTMLElement
  popupTouchController: TouchController
  parentTouchController: TouchController | null
  transition: TileTransitionController
}

/** What the buttons and a cancel need to answer. */
interface AnswerData extends PopupParams {
  tile: Tile
  isAccepted?: boolean
}

/** Room above and below the buttons, px. */
const BUTTON_MARGIN = 10

/**
 * Opens a pop-up of the tile with the layout in it. It shows once the layout's data is there. A tile has one pop-up at
 * a time: while it is open, nothing happens.
 *
 * @param touchController the one that delivered the touch
 * @returns true, so that a touch handler can return it: the touch is handled
 */
export function ShowPopup(
  tile: Tile,
  layoutName: string,
  touchController: TouchController | null | undefined,
  params: PopupParams,
  controlStyle?: ControlStyle | null,
): true {
  if (popupOf(tile)) return true
  const { controller } = app
  const parentTouchController = touchController ?? controller.touchController
  closeUnfinished(parentTouchController)

  const data = params.data ?? {}
  const fontEm = getRequestedFontEmSize(tile, 2)
  const buttonHeight = 2 * iconSizeFor(fontEm)
  const { width, height, left, top } = placePopup(data, buttonHeight)
  const control = CreateControl(controlStyle || data.styleClass)
  const container = createContainer(control, params.data, width, height)
  const answer: AnswerData = { ...params, tile }
  const buttons = createButtons(answer, data, fontEm, width, buttonHeight)
  control.append(...buttons)

  const popupTouchController = new TouchController(container)
  registerForCancel(popupTouchController, answer)
  const transition = new TileTransitionController(() => {
    if (container.container) container.container.borderSize = 2
    const buttonRoom = buttons.length && buttonHeight + 2 * BUTTON_MARGIN
    const room = (data.popupHeight ? height : largestHeight() - (top ?? 0)) - buttonRoom
    const contentHeight = calcContainerChildHeightSum(container, width)
    const shownHeight = Math.min(contentHeight, room)
    const panelHeight = data.popupHeight ? height : shownHeight + buttonRoom
    for (const button of buttons) button.style.top = styleSizeString(shownHeight + BUTTON_MARGIN, 'px')
    ShowControl(control, left, top ?? (controller.curHeight - panelHeight) / 2)
    // Whatever was opened meanwhile lies under this one.
    parentTouchController?.innermost().pushController(popupTouchController)
    // The layout's background goes on below the buttons, but what scrolls ends above them.
    container.SetSize(width, contentHeight > room ? room : panelHeight)
    container.container?.AdjustForScroll()
    control.style.width = styleSizeString(width, 'px')
    control.style.height = styleSizeString(panelHeight, 'px')
    // Touches that nothing in the pop-up handles go on to the owner.
    container.parentTile = tile
  })
  const popup: PopupState = { container, control, popupTouchController, parentTouchController, transition }
  tile.cache['popup'] = popup
  owners.set(control, tile)
  controller.curPopupContainer = container
  transition.transition(container, layoutName, {})
  return true
}

/** The tile that the layout is built into. The grid measures its children, so it is in the page from the start. */
function createContainer(
  control: HTMLElement,
  data: PopupData | null | undefined,
  width: number,
  height: number,
): Tile {
  const container = new Tile(`_popup_${Math.floor(Math.random() * 0xffffff)}`)
  container.SetSize(width, height)
  control.append(container.EnsureElement())
  if (data) container.data = data
  container.allowscroll = !!data?.allowscroll
  // Only now: pop-ups can lie over each other, and their elements need ids of their own.
  container.elementId = POPUP
  return container
}

/** Closes the tile's pop-up, also one that isn't shown yet. Without one it does nothing. */
export function ClosePopup(tile?: Tile | null, _touchController?: TouchController | null): void {
  const popup = popupOf(tile)
  if (!tile || !popup) return
  const { container, control, popupTouchController, transition } = popup
  delete tile.cache['popup']
  transition.cancel()
  closeUnfinished(popupTouchController)
  popupTouchController.popController(popupTouchController)
  DestroyControl(control)
  const { controller } = app
  if (controller.curPopupContainer === container) controller.curPopupContainer = openPopups().at(-1)?.container ?? null
  container.Destroy()
}

/** Panels on the mask to the tiles that own them. */
const owners = new WeakMap<Element, Tile>()

const popupOf = (tile?: Tile | null) => tile?.cache['popup'] as PopupState | undefined

/** The topmost pop-up over the tile, else the tile itself: there another one can open. */
export function topOwner(tile: Tile): Tile {
  const popup = popupOf(tile)
  return popup ? topOwner(popup.container) : tile
}

/** In the order of showing. */
const openPopups = () =>
  [...(app.controller.controlMask?.children ?? [])].flatMap((panel) => popupOf(owners.get(panel)) ?? [])

/** Of two pop-ups that are built for the same touches only one could get them. */
function closeUnfinished(parentTouchController: TouchController | null): void {
  for (const popup of openPopups()) {
    const isBuilding = !isShown(popup.control) && popup.parentTouchController === parentTouchController
    if (isBuilding) ClosePopup(owners.get(popup.control))
  }
}

/** Of a panel, px. */
const largestHeight = () => app.controller.curHeight - 2

/** The pop-up's place, px: made for the screen, unless the data asks for another. Without `top` it is centred. */
function placePopup(data: PopupData, buttonHeight: number) {
  const { curWidth, curHeight } = app.controller
  const { popupWidth, popupHeight, popupTopOffset, popupLeftOffset } = data
  const isWide = curWidth > WIDE_SCREEN
  const width = (isWide ? Math.max(400, curWidth / 2) : curWidth) - PANEL_MARGINS
  const height = isWide
    ? Math.min(curHeight - 2 * Math.floor(curWidth / 10), Math.floor(1.33 * width))
    : curHeight - 2 * Math.floor(curWidth / 2.5)
  return {
    width: popupWidth ? curWidth * Number(popupWidth) - PANEL_MARGINS : width,
    height: popupHeight ? largestHeight() * Number(popupHeight) : height + 2 * buttonHeight,
    left: popupLeftOffset != null ? curWidth * Number(popupLeftOffset) : Math.floor((curWidth - width) / 2),
    top: popupTopOffset != null ? curHeight * Number(popupTopOffset) + 12 : undefined,
  }
}

function createButtons(answer: AnswerData, data: PopupData, fontEm: number, panelWidth: number, height: number) {
  const { okayText, closeText, buttonClass, buttonTextClass = 'font2 colorw2', hideButtonImage } = data
  const width = Math.floor(panelWidth / 2)
  const shared = { textClass: buttonTextClass, buttonClass, fontEm, width, height }
  const buttons: HTMLElement[] = []
  if (okayText) {
    const icon = hideButtonImage ? null : { img: 'gen_accept', haslit: true, litState: 1 }
    const id = `${answer.tile.elementId}_OkayButton`
    const okay = createIconButton({
      ...shared,
      id,
      text: textResolve(okayText),
      icon,
      onTap: () => OnPopupOkay(answer),
    })
    okay.style.boxSizing = 'border-box'
    okay.style.borderRight = '2px solid #1e1e1e'
    buttons.push(okay)
  }
  if (closeText) {
    const icon = hideButtonImage ? null : { img: 'gen_decline' }
    const id = `${answer.tile.elementId}_CloseButton`
    const onTap = () => {
      if (isMeant()) OnPopupCancel(answer)
    }
    buttons.push(createIconButton({ ...shared, id, text: textResolve(closeText), icon, onTap }))
  }
  const gap = Math.floor((panelWidth - buttons.length * width) / (1 + buttons.length))
  for (const [index, button] of buttons.entries()) {
    button.style.left = styleSizeString(gap + index * (width + gap), 'px')
  }
  return buttons
}

function OnPopupOkay(answer: AnswerData): void {
  // The handler may wait for a server's answer with the pop-up open: a second touch would send the request again.
  if (answer.isAccepted || !isMeant(answer.stakes)) return
  reply(answer, 'OnPopupOkay', 'ok')
  answer.isAccepted = true
}

function OnPopupCancel(answer: AnswerData): void {
  const popup = popupOf(answer.tile)
  reply(answer, 'OnPopupCancel', 'cancel')
  // Left open by its handler, the pop-up can be cancelled again.
  const touchController = popup?.popupTouchController
  if (popup === popupOf(answer.tile) && touchController?.cancelStack.length === 0) {
    registerForCancel(touchController, answer)
  }
}

function reply({ tile, touchHandler, logInfo }: AnswerData, operation: keyof PopupAnswers, label: string): void {
  if (logInfo) logEvent('Popup', logInfo.category, logInfo.action, label)
  const popup = popupOf(tile)
  if (popup && touchHandler?.[operation]) {
    callPlugin(operation, () => touchHandler[operation]?.(tile, popup.popupTouchController))
  } else {
    ClosePopup(tile)
  }
}

function registerForCancel(touchController: TouchController, answer: AnswerData): void {
  touchController.RegisterForCancel(answer.tile, {
    popupCancelHandler: OnPopupCancel,
    popupCancelHandlerData: answer,
  })
}
