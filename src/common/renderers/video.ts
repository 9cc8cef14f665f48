import { app } from '../../core/app.ts'
import { TileRenderer, TouchHandler } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { readUrl } from '../../platform/read_url.ts'
import { RenderImgToElement } from '../render_helper.ts'
import { keptElement } from './kept_element.ts'

/** The longest time that back steps are ignored while the player starts, ms. */
const START_TIME = 2000

/** Of a video. It comes from a feed: a script in it would run as the app, so only pages count. */
function readAddress(address: unknown): URL | undefined {
  const url = typeof address === 'string' && address ? readUrl(address, document.baseURI) : undefined
  return url && /^https?:$/.test(url.protocol) ? url : undefined
}

/** Plays a video of the public video host in its player page, or shows a poster. */
export class EmbeddedVideo_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { context } = app.controller
    if ('poster' in tile.data) this.RenderVideoLink(tile)
    else if ('embeddedSrc' in tile.data) this.RenderEmbeddedVideo(tile, tile.data['embeddedSrc'])
    else this.RenderEmbeddedVideo(tile, context['videoSrc'])
  }

  private RenderVideoLink(tile: Tile): void {
    const img = keptElement(tile, 'posterElem', 'img')
    img.className = 'clickableImg'
    RenderImgToElement(img, { image: String(tile.data['poster']) }, tile.width ?? 0, tile.height ?? 0)
  }

  private RenderEmbeddedVideo(tile: Tile, address: unknown): void {
    const url = readAddress(address)
    if (!url) return
    url.search += `${url.search && '&'}html5=1&fs=0&rel=0`
    const frame = (tile.cache['iFrame'] as HTMLIFrameElement | undefined) ?? this.createFrame(tile)
    frame.src = url.href
    // Only now: in the page, a frame without an address would report at once that it has loaded.
    if (!frame.isConnected) tile.element?.append(frame)
  }

  private createFrame(tile: Tile): HTMLIFrameElement {
    const { controller } = app
    const release = () => {
      controller.prohibitBackButton = false
    }
    controller.prohibitBackButton = true
    setTimeout(release, START_TIME)

    const frame = document.createElement('iframe')
    frame.addEventListener('load', () => playVideo(frame), { once: true })
    // Only a player page of the app's own origin can send these, as that of the local services does.
    for (const event of ['canplay', 'error', 'abort']) frame.addEventListener(event, release)
    frame.addEventListener('ended', () => controller.handleBackButton())
    Object.assign(frame.style, { border: '0', width: '100%', height: '100%' })
    tile.cache['iFrame'] = frame
    return frame
  }
}

/** A page of another origin can't be reached; it starts the video itself. */
function playVideo({ contentDocument }: HTMLIFrameElement): void {
  const video = contentDocument?.querySelector('video')
  video?.load()
  video?.play().catch(() => {})
}

/** Turns the screen and plays the tile's video over the whole app. */
export class EmbeddedVideo_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile): void {
    this.ShowUIFeedback(tile).then(() => {
      const { embeddedSrc } = tile.data
      if (!readAddress(embeddedSrc)) return
      const context = { videoSrc: embeddedSrc }
      app.controller.transitionWithOrientationChange('landscape', 'content', 'fsvideo', context, true)
    })
  }
}
