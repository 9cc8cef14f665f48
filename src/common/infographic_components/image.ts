import { intelligentResolver } from '../../core/image_resolver.ts'
import { type Alignment, alignInBox, getFitSize, loadImage } from '../infographic_tools.ts'
import { type ComponentData, InfographicComponentBase } from './base.ts'

export interface ImageData extends ComponentData {
  /** Icon name, path or address; see `ImageResolver`. */
  image?: string | null
  hasLit?: boolean
  litState?: string | number
  /** Without one the picture stands in its own size at the upper left corner. */
  scaleMode?: 'fit' | 'stretch' | 'fixed'
  halign?: Alignment
  valign?: Alignment
  /** 0 to 1 */
  alpha?: number
  /** Fades the picture in with the composite's animation. */
  pctAlpha?: boolean
}

/** Shows one picture. */
export class ImageComponent extends InfographicComponentBase<ImageData, never> {
  /** Hosts may write it at any time. */
  alpha = 1
  image: HTMLImageElement | null = null
  /** A picture within another component has no `componentData`. */
  private data: ImageData = {}
  /** Of the picture that shows. */
  private address: string | null = null
  private latestLoad = 0

  /**
   * The first picture is waited for. Later on the old one stays until the new one is there, or is known to be missing,
   * while the texts beside it are new at once.
   */
  override initialize(data: ImageData, ready?: () => void): void {
    this.data = data
    this.alpha = 'alpha' in data ? Number(data.alpha) : 1
    const { image: name, hasLit, litState } = data
    const address = name && typeof name === 'string' ? intelligentResolver(name, hasLit, litState) : null
    const isFirst = !this.latestLoad
    const load = ++this.latestLoad
    if (!address || address !== this.address) {
      loadImage(address, false, 0, undefined, (image) => {
        if (load === this.latestLoad) {
          this.image = image
          this.address = image && address
        }
        if (isFirst) ready?.()
        else this.composite.requestDraw()
      })
    }
    if (!isFirst) ready?.()
  }

  update(pct: number): void {
    const { ctx, image, width, height, alpha } = this
    if (!image) return
    const { scaleMode, halign, valign, pctAlpha } = this.data
    let rect = { x: 0, y: 0, width: image.naturalWidth, height: image.naturalHeight }
    if (scaleMode === 'fit') rect = getFitSize(halign, valign, width, height, rect.width, rect.height)
    else if (scaleMode === 'stretch') rect = { x: 0, y: 0, width, height }
    else if (scaleMode === 'fixed') {
      rect = { ...rect, ...alignInBox(halign, valign, width, height, rect.width, rect.height) }
    }
    const opacity = pctAlpha ? alpha * pct : alpha
    if (opacity < 1) ctx.globalAlpha = opacity
    // Large pictures come through the usual quality with jagged edges.
    ctx.imageSmoothingQuality = 'high'
    ctx.drawImage(image, rect.x, rect.y, rect.width, rect.height)
  }
}
