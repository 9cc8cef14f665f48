/*
 * Covers three moments when the app can't simply show its content: an article that belongs in the
 * browser, an error, and a version that is too old. The article's renderer leaves its page at
 * once, while the error page builds its message and button a single time. The upgrade handler goes
 * to the store where there is one and otherwise acts as an ordinary button.
 */
import { app } from '../../core/app.ts'
import { TileRenderer, type TouchResult } from '../../core/elementBase.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { deviceRecord } from '../../platform/device.ts'
import { openStorePage, systemBrowser } from '../../platform/system_browser.ts'
import { getFinaCalcHt, RenderImgToElement, renderSingleLineTextDiv, renderTextDiv } from '../render_helper.ts'
import { Button_TouchHandler } from './button.ts'

/** Hands an article to the system browser and goes back: there is nothing to see in the app. */
export class NewsPage_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { link } = tile.data
    // Without a link in the data nothing opens, but the page is left all the same.
    if (typeof link === 'string') systemBrowser.open(link)
    app.controller.popNavHistory()
  }
}

interface ErrorPageData {
  msgText?: string
  buttonText?: string
  styleClass?: string
  fontEm?: number
  /** The icon's share of the tile's width. */
  imgSize?: number
}

/** An error message with a reload button below it; the tile's touch handler does the reloading. */
export class ErrorPage_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    // The cached message marks the tile as built. A further render would add a second message and
    // button; it also means that a changed text doesn't show on the same tile.
    if (tile.cache['msgDiv']) return
    const { msgText, styleClass, fontEm } = tile.data as ErrorPageData
    const tileWidth = tile.width ?? 0
    const width = 0.8 * tileWidth
    const left = 0.1 * tileWidth
    // The login's message is taken as it stands; only `msgText` goes through the localization. An
    // empty message counts as none.
    const text = String(app.controller.context['loginerrormessage'] || textResolve(msgText))
    const message = renderTextDiv(text, { width, pos: { left }, textAlign: 'center', styleClass, fontEm })
    const button = createReloadButton(tile, width)
    // The side margin is also the gap above the button: in a tile 400 px wide, `left` is 40, and
    // below a message 60 px high the button starts at 100.
    Object.assign(button.style, { left: `${left}px`, top: `${(getFinaCalcHt(message) ?? 0) + left}px` })
    tile.element?.append(message, button)
    tile.cache['msgDiv'] = message
  }
}

function createReloadButton(tile: Tile, width: number): HTMLElement {
  const { buttonText, fontEm, imgSize = 0 } = tile.data as ErrorPageData
  const button = document.createElement('div')
  Object.assign(button.style, {
    position: 'absolute',
    width: `${width}px`,
    padding: '0.5em 0',
    border: '1px solid #444444',
    background: '#1E1E1E',
  })
  const label = renderSingleLineTextDiv(textResolve(buttonText), { width, styleClass: 'font1 title-shadow', fontEm })
  label.style.marginBottom = '0.5em'
  const icon = document.createElement('img')
  icon.className = 'title-shadow'
  // The icon is measured by the tile, not by the button: 0.1 of 400 px gives 40. Without `imgSize`
  // it has no size.
  RenderImgToElement(icon, { img: 'gen_reseticon', haslit: true, litState: 1 }, width, imgSize * (tile.width ?? 0))
  button.append(label, icon)
  return button
}

/** Sends the user to the store for the version that is required. */
export class UpgradeApp_Handler extends Button_TouchHandler {
  override OnTap(tile: Tile, offX: number, offY: number, touchController: TouchController): TouchResult {
    const { platform } = deviceRecord()
    // On iOS the store counts only while `app.ripple` is off; on the two others that setting plays
    // no part. Any other platform has no store here.
    const hasStore = platform === 'iOS' ? !app.ripple : platform === 'Android' || platform === 'amazon-fireos'
    if (!hasStore) return super.OnTap(tile, offX, offY, touchController)
    // This branch doesn't reach the button's own `OnTap`, so the state has to be updated here.
    this.CheckForStateUpdateOnTap(tile)
    app.controller.CloseApp()
    openStorePage(app.controller.storeUpgradeId)
  }
}
