/*
 * Draws a login screen with a logo, a dividing line, a column of buttons and a legal notice, and
 * carries out what the tapped button stands for. Each button is registered with the tile together
 * with a record of its action, which the touch handler reads back. The parts are placed after they
 * have been added to the page, because their places depend on measured heights. A finished screen
 * is not built again.
 */
import { app } from '../../core/app.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import {
  canvasScanlightHeight,
  createCanvasScanline,
  fontEmToPx,
  getRequestedFontEmSize,
  RenderImgToElement,
  renderTextDiv,
} from '../render_helper.ts'
import { languageFace } from './choice_faces.ts'
import { ChoiceHandler } from './choice_handler.ts'
import { enterAsGuest, openChoices, signIn } from './login_actions.ts'
import {
  addPicture,
  buttonSpacing,
  columnWidthOf,
  createColumn,
  createGuestButton,
  createLanguageButton,
  createProviderButton,
  LOGO_ASPECT,
  logoWidthOf,
  smallButtonSizes,
} from './login_parts.ts'

interface LoginData {
  /** Addresses of pictures. */
  logo?: string
  background?: string
}

/**
 * A provider belongs to the login action alone, so checking `action` tells the compiler whether
 * there is one.
 */
type LoginTouch = { action: 'login'; provider: string } | { action: 'guestlogin' | 'changeLanguage' }

/** px */
const DIVIDER_HEIGHT = 10

/** A whole login screen in one tile. */
export class Login_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { element, cache } = tile
    // `createButtons` fills this cache entry, so it also marks the screen as built.
    if (!element || cache['buttonDiv']) return
    const { logo, background } = tile.data as LoginData
    const width = tile.width ?? 0
    const height = tile.height ?? 0
    const logoWidth = logoWidthOf(tile)
    const logoHeight = Math.ceil(logoWidth / LOGO_ASPECT)
    const logoDiv = createLogo(logo, width, logoWidth, logoHeight)

    const line = document.createElement('canvas')
    Object.assign(line, { id: `${tile.elementId}_linecanvas1`, width, height: canvasScanlightHeight() })
    Object.assign(line.style, { position: 'absolute', left: '0px' })

    const columnWidth = columnWidthOf(tile, 0.5)
    const buttons = this.createButtons(tile, columnWidth)
    const notice = createLegalNotice(width)
    element.append(logoDiv, line, buttons, notice)
    if (background) {
      // Quoting the address keeps brackets, spaces or quotes in it from ending the `url()` early.
      element.style.backgroundImage = `url(${JSON.stringify(background)})`
      element.style.backgroundSize = 'cover'
    }
    // The line is passed by its id, so the canvas has to be on the page by now.
    createCanvasScanline(line.id, 0, width)
    // Comes before the centring, because a lower label can make the column of buttons lower too.
    shrinkGuestLabel(tile, buttons, smallButtonSizes(columnWidth).language.height)

    const spacing = buttonSpacing(tile)
    // For a tile 640 px high, a logo of 100, a spacing of 10, buttons of 300 and a notice of 40,
    // the total is 480. The logo then starts at 80, the line at 190 and the buttons at 210. The
    // notice stays at the bottom edge, but its height counts.
    const centre = () => {
      const buttonsTop = logoHeight + 2 * spacing + DIVIDER_HEIGHT
      const total = buttonsTop + buttons.offsetHeight + notice.offsetHeight + spacing
      const top = Math.floor((height - total) / 2)
      logoDiv.style.top = `${top}px`
      line.style.top = `${top + logoHeight + spacing}px`
      buttons.style.top = `${top + buttonsTop}px`
    }
    centre()
    // Only then is it known how high the button is.
    buttons.querySelector('img')?.addEventListener('load', centre)
  }

  private createButtons(tile: Tile, columnWidth: number): HTMLElement {
    const column = createColumn(tile, columnWidth)
    // Has to be cached before the next call, since `RenderLoginButton` takes the column from
    // there.
    tile.cache['buttonDiv'] = column
    this.RenderLoginButton(tile, 'xboxlogo', 'xboxloginbutton', 'xbox')

    const { language, guest } = smallButtonSizes(columnWidth)
    const top = buttonSpacing(tile)
    const languageButton = createLanguageButton({
      id: 'changeLanguage',
      styleClass: 'changeLanguagebutton',
      top,
      ...language,
    })
    // The flag shows the language the app has while the screen is built.
    this.RenderLanguageButton(tile, languageButton, language.width, language.height, 0, app.controller.language)
    const guestButton = createGuestButton({ fontEm: getRequestedFontEmSize(tile, 1), top, ...guest })

    const touches: [HTMLElement, LoginTouch][] = [
      [languageButton, { action: 'changeLanguage' }],
      [guestButton, { action: 'guestlogin' }],
    ]
    // Appending in this order puts the language button above the guest button, both after the
    // provider's.
    for (const [button, touch] of touches) {
      column.append(button)
      tile.RegisterTouchElementData(button, touch)
    }
    return column
  }

  /** Adds a button that leads to a provider's login page. */
  RenderLoginButton(tile: Tile, img: string, backgroundStyle: string, providerId: string): HTMLElement {
    const button = createProviderButton({
      providerId,
      img,
      width: columnWidthOf(tile, 0.5),
      fontEm: getRequestedFontEmSize(tile, 1, 'header'),
      caption: { text: textResolve('::lg_button_label_log_in'), styleClass: backgroundStyle, top: 10 },
    })
    const buttons = tile.cache['buttonDiv'] as HTMLElement
    buttons.append(button)
    // The id comes back in the touch handler, which passes it to `signIn`.
    tile.RegisterTouchElementData(button, { action: 'login', provider: providerId } satisfies LoginTouch)
    return button
  }

  /** Shows the flag of a language on a button. */
  RenderLanguageButton(
    _tile: Tile,
    element: HTMLElement,
    width: number,
    height: number,
    _vertPadding: number,
    languageCode: string,
  ): void {
    addPicture(element, languageFace(languageCode).picture, width, height)
  }
}

function createLogo(path = '', tileWidth: number, width: number, height: number): HTMLElement {
  const box = document.createElement('div')
  // The box reaches from the logo's left edge to the right edge of the tile: for a tile of 400 px
  // and a logo of 200 it starts at 100 and is 300 wide.
  const left = Math.floor((tileWidth - width) / 2)
  Object.assign(box.style, { position: 'absolute', left: `${left}px`, width: `${tileWidth - left}px` })
  const picture = document.createElement('img')
  box.append(picture)
  RenderImgToElement(picture, { image: path }, width, height)
  return box
}

function createLegalNotice(width: number): HTMLElement {
  const text = `${textResolve('::label_copyright')}\n${textResolve('::label_quelmar_limited')}`
  return renderTextDiv(text, { width, textAlign: 'center', styleClass: 'font1 color3', pos: { bottom: 0, left: 0 } })
}

/** Makes the label low enough, as far as a smaller font can do it. */
function shrinkGuestLabel(tile: Tile, buttons: HTMLElement, maxHeight: number): void {
  const label = buttons.querySelector<HTMLElement>('#guestlogin > p')
  let fontEm = getRequestedFontEmSize(tile, 1)
  // The height is measured anew after each step of 0.1, so the loop stops at the first size that
  // fits. From 1.25 the font goes to 1.15, 1.05 and at last 1. One that starts at 1 or below stays
  // as it is, and without a label nothing happens.
  while (label && label.offsetHeight > maxHeight && fontEm > 1) {
    fontEm = Math.max(1, fontEm - 0.1)
    label.style.fontSize = `${fontEmToPx(fontEm)}px`
  }
}

export class Login_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    // There is no record when the touch did not hit a registered button, and then the tap is
    // ignored.
    const touch = tile.GetTouchElementData(touchController.touchElement) as LoginTouch | null
    if (!touch) return
    // The action waits for the feedback, so that it is seen before the screen changes.
    this.ShowUIFeedback(tile).then(() => {
      if (touch.action === 'login') signIn(touch.provider)
      else if (touch.action === 'guestlogin') enterAsGuest()
      else openChoices('languageSelectionScreen')
    })
  }
}
