import { app } from '../core/app.ts'
import { readRecord } from '../core/data.ts'
import { TouchHandler } from '../core/elementBase.ts'
import type { Tile, TouchController } from '../core/tilex/index.ts'
import { openInAppBrowser } from '../platform/in_app_browser.ts'

/**
 * Opens the web page of an item. No list of plug-ins names it: registered, it would take the place of the handler that
 * opens the item in the app.
 */
export class PremiumShop_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, touchController: TouchController): void {
    const touched = tile.GetTouchElementData(touchController.touchElement)
    console.log('calling checkout with ', touched)
    const { data } = readRecord(touched)
    if (!data) return
    const options = 'location=yes,clearsessioncache=yes,clearcache=yes'
    app.controller.logonWindow = openInAppBrowser(String(data), options, {})
  }
}
