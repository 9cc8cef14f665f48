/*
 * Draws the login buttons that stand alone in a tile and starts what a tap on them asks for. The
 * base renderer works out a centred column from the tile's width and leaves the button itself to
 * its subclass, which builds it from the shared parts. The touch handlers draw nothing: they show
 * feedback first and act once that is done. Both sides read the same tile data, so a provider's id
 * serves the button's element id as well as the login.
 */
import { app } from '../../core/app.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import { getRealmName } from '../../core/realms.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { getRequestedFontEmSize, renderTextSpan } from '../render_helper.ts'
import { languageFace, realmFace } from './choice_faces.ts'
import { ChoiceHandler } from './choice_handler.ts'
import { keptElement } from './kept_element.ts'
import { enterAsGuest, openChoices, signIn } from './login_actions.ts'
import {
  addPicture,
  buttonSpacing,
  columnWidthOf,
  createColumn,
  createGuestButton,
  createLanguageButton,
  createProviderButton,
  smallButtonSizes,
} from './login_parts.ts'

/**
 * The tile's data is cast to this without a check, so each field may be missing.
 */
interface ProviderData {
  providerId?: string
  /** The logo's name. */
  img?: string
  /** A caption below the logo, in the class `backgroundStyle`. */
  text?: string
  /**
   * Has an effect only together with `text`, since without a text no caption is made.
   */
  backgroundStyle?: string
}

/** One button in the middle of the tile. */
abstract class LoginButton_Renderer extends TileRenderer {
  /** Of the tile's width. */
  protected readonly share: number = 0.5

  /**
   * Each drawing builds a new column, and replaceChildren drops the former one from the kept
   * element. Appending instead would leave two buttons with the same id after a redraw.
   */
  override RenderHTML(tile: Tile): void {
    const width = columnWidthOf(tile, this.share)
    const column = createColumn(tile, width)
    column.append(this.createButton(tile, width))
    keptElement(tile, 'buttonDiv', 'div').replaceChildren(column)
  }

  protected abstract createButton(tile: Tile, columnWidth: number): HTMLElement
}

/** The logo of a login provider. */
export class ProviderLoginButton_Renderer extends LoginButton_Renderer {
  /**
   * On a tile of 360 px the logo is 216 px wide. Above 500 px, or with bigDisplay, columnWidthOf
   * uses 0.45 instead of this share.
   */
  protected override readonly share = 0.6

  protected createButton(tile: Tile, width: number): HTMLElement {
    // The default only serves the element id. The touch handler passes a missing id on as
    // undefined.
    const { providerId = '', img, text, backgroundStyle } = tile.data as ProviderData
    const fontEm = getRequestedFontEmSize(tile, 1, 'header')
    // The negative margin draws the caption 2 px up over the logo's lower edge.
    const caption = text ? { text: textResolve(text), styleClass: backgroundStyle, top: -2 } : undefined
    return createProviderButton({ providerId, img, width, fontEm, caption })
  }
}

export class ProviderLoginButton_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile): void {
    // Guest use ends and the login begins only after the feedback, when the id is read from the
    // tile.
    this.ShowUIFeedback(tile).then(() => signIn((tile.data as ProviderData).providerId))
  }
}

export class LoginGuestButton_Renderer extends LoginButton_Renderer {
  /**
   * Starts from the button's share of the column and widens it only when the label needs more. On
   * a tile of 600 px the share is 216 at a left margin of 20, so a label of 256 gives a width of
   * 256 and a margin of 0.
   */
  protected createButton(tile: Tile, columnWidth: number): HTMLElement {
    const fontEm = getRequestedFontEmSize(tile, 1)
    const { width, left } = smallButtonSizes(columnWidth).guest
    const styleClass = tile.data['styleClass'] as string | undefined
    const button = createGuestButton({ styleClass, fontEm, width, left, top: buttonSpacing(tile) })
    const labelWidth = measureLabel(button.textContent, fontEm)
    // A label that comes within 10 px of the tile's width, or exceeds it, keeps the usual size and
    // may wrap. A tile without a width never widens its button.
    if (labelWidth > width && labelWidth < (tile.width ?? 0) - 10) {
      Object.assign(button.style, { width: `${labelWidth}px`, marginLeft: `${left - (labelWidth - width) / 2}px` })
    }
    return button
  }
}

/** The width of the guest button's label on one line, px. */
function measureLabel(text: string | null, fontEm: number): number {
  // The label has to be in the document to have a size, so it is added, measured and removed in
  // one go. As a table cell it shrinks to its text, where a plain paragraph would fill the page's
  // width.
  const label = document.createElement('p')
  label.className = 'guestloginbutton font1'
  Object.assign(label.style, { display: 'table-cell', whiteSpace: 'nowrap', fontSize: `${fontEm}em` })
  label.textContent = text
  document.body.append(label)
  const { width } = label.getBoundingClientRect()
  label.remove()
  // Rounded up, since a width even a fraction too small would break the line.
  return Math.ceil(width)
}

export class LoginGuestButton_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile): void {
    // What follows the feedback is either guest use or, outside a device, the developer account.
    this.ShowUIFeedback(tile).then(enterAsGuest)
  }
}

interface ChoiceData {
  /** Shows the realm instead of the language. */
  isRealm?: boolean
  /** The name in words instead of the picture. */
  textOnly?: boolean
}

/** Shows the current language or realm; a tap leads to the screen where it is chosen. */
export class LoginLanguageButton_Renderer extends LoginButton_Renderer {
  /**
   * In words the button spans the whole column without a space above. With a picture it takes the
   * smaller size: in a column of 200 px that is 100 by 50, 50 from the left.
   */
  protected createButton(tile: Tile, columnWidth: number): HTMLElement {
    const { isRealm, textOnly } = tile.data as ChoiceData
    const { width, height, left } = smallButtonSizes(columnWidth).language
    const button = createLanguageButton({
      id: String(this.getValue('buttonId') || 'changeLanguage'),
      styleClass: String(this.getValue('buttonClass') || 'changeLanguagebutton'),
      ...(textOnly ? { width: columnWidth, left: 0, top: 0 } : { width, left, top: buttonSpacing(tile) }),
      height,
    })
    const { title, picture } = isRealm ? realmFace(getRealmName()) : languageFace(app.controller.language)
    if (textOnly) {
      const styleClass = this.getValue('styleClass') as string | undefined
      const text = renderTextSpan('', { styleClass, fontEm: getRequestedFontEmSize(tile, 1) })
      // Set as text after the span is made, so characters in the name that mean something in
      // markup are shown as they are.
      text.textContent = title
      button.append(text)
    } else {
      addPicture(button, picture, width, height)
    }
    return button
  }
}

export class LoginLanguageButton_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    // The layout's name is looked up after the feedback. Without one in the tile, the choice of
    // languages opens, for a realm button too.
    this.ShowUIFeedback(tile, touchController.touchElement).then(() =>
      openChoices(String(this.getValue('layout') || 'languageSelectionScreen')),
    )
  }
}

export class Logout_TouchHandler extends ChoiceHandler {
  override OnTap(tile: Tile): void {
    this.ShowUIFeedback(tile).then(() => app.controller.authHandler.DoLogout())
  }
}
