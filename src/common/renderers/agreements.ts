/*
 * Lets the user open the legal documents and accept them. The agree button goes by three flags in
 * the controller's context: with all of them set it accepts, otherwise it scrolls a list to its
 * end. A document's title goes by the tile's `policyType`, both for the name it draws and for the
 * link it opens. The drawn title reaches the shared button code through the tile's cache.
 */
import { app } from '../../core/app.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import { getLegalPolicyLink, textResolve } from '../../core/localization.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { systemBrowser } from '../../platform/system_browser.ts'
import {
  type ButtonCache,
  ButtonHelper_RenderButton,
  renderSingleLineTextDiv,
  styleSizeString,
} from '../render_helper.ts'
import { Button_Renderer, Button_TouchHandler } from './button.ts'

/** Accepts the agreements. While one is missing, it shows the end of the list, where the switches are. */
export class EulaButton_Handler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const { controller } = app
    const { agreeTos, agreeEula, agreePrivacy } = controller.context
    if (agreeTos && agreeEula && agreePrivacy) {
      // Acceptance waits until the feedback has ended, since it can replace the screen that holds
      // this button.
      this.ShowUIFeedback(tile, touchController.touchElement).then(() => controller.AcceptEula())
      return
    }
    const list = controller.GetContainer(String(tile.data['onDisabledClickScroll']))?.element
    // More than the list can scroll, so the browser clamps it: 600 px of content in a height of
    // 200 px ends at 400.
    if (list) list.scrollTop = list.scrollHeight
  }
}

/** Opens a legal document in the user's language. */
export class EulaLink_Handler extends Button_TouchHandler {
  override OnTap(tile: Tile): void {
    const { portalUrl, language } = app.controller
    systemBrowser.open(getLegalPolicyLink(String(tile.data['policyType']), portalUrl, language))
  }
}

/**
 * Looked up by exact spelling. A `policyType` that isn't here leaves the title's second line
 * empty.
 */
const documentNames: Record<string, string> = {
  tos: '::label_terms_of_service',
  eula: '::label_end_user_licence_agreement',
  priv: '::label_privacy_and_cookie_policy',
}

interface LegalTitleData {
  /** "I agree with the" instead of "View the". */
  askToAgree?: boolean
  policyType?: string
  /**
   * The title's share of the tile's width; the rest becomes `imgWidth`. At 0.55 a tile of 200 px
   * gives 110 and 90.
   */
  titlePct?: number
  textAlign?: string
  upperColor?: string
  linkColor?: string
  titleBackground?: string
}

/** The two-line title of a legal document. */
export class EulaButton_Renderer extends Button_Renderer {
  override RenderHTML(tile: Tile): void {
    ButtonHelper_RenderButton(tile, (tile) => this.RenderTitle(tile))
  }

  private RenderTitle(tile: Tile): void {
    const { askToAgree, policyType = '', titlePct = 0.55, titleBackground } = tile.data as LegalTitleData
    // A missing `textAlign` centres the lines, while an empty one makes them inherit.
    const { textAlign = 'center', upperColor = '', linkColor = '' } = tile.data as LegalTitleData
    const cache = tile.cache as ButtonCache
    const tileWidth = tile.width ?? 0
    const contentHeight = tile.ContentHeight() ?? 0
    const width = titlePct * tileWidth
    cache.imgWidth = tileWidth - width

    const title = document.createElement('div')
    Object.assign(title.style, {
      position: 'absolute',
      left: '0px',
      top: styleSizeString(0.2 * contentHeight, 'px'),
      width: styleSizeString(width, 'px'),
      height: styleSizeString(0.7 * contentHeight, 'px'),
    })
    // Two lines of 0.35 share the title's 0.7, one held to its top and one to its bottom. Rounding
    // down keeps them from overlapping: with 50 px of content each gets 17 of the 35.
    const createLine = (token: string, classes: string, edge: 'top' | 'bottom') =>
      renderSingleLineTextDiv(textResolve(token), {
        width,
        height: Math.floor(0.35 * contentHeight),
        textAlign: textAlign || 'inherit',
        styleClass: `${tile.styleClass ?? ''} ${classes}`,
        pos: { left: 0, [edge]: 0 },
        tile,
      })
    title.append(
      createLine(askToAgree ? '::label_i_agree_with_the' : '::label_view_the', upperColor, 'top'),
      createLine(documentNames[policyType] ?? '', `${linkColor} line1`, 'bottom'),
    )
    if (titleBackground) {
      title.style.backgroundColor = titleBackground
      title.classList.add('bordertop')
    }
    cache.titleDiv = title
  }
}
