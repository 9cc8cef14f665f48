import type { Rect } from '../../core/apptools.ts'
import { iconResolveName } from '../../core/image_resolver.ts'
import { createCanvas, ItemLayout, loadImage, PolyTool } from '../infographic_tools.ts'
import { type ComponentData, InfographicComponentBase } from './base.ts'

export interface ObjectFillData extends ComponentData {
  /** How many silhouettes are full. */
  value?: number
  /** Icon name; the opaque part of the picture is the silhouette. */
  maskImage?: string
  /** Where the fill grows to: radians (0 to the right), or the parts of the way along x and y. */
  direction?: number | readonly [x: number, y: number]
  /** Of the glow at the edge of the fill, drawing pixels. */
  shadowSize?: number
}

/** Shows a number as silhouettes that are filled one after the other. */
export class ObjectFillComponent extends InfographicComponentBase<
  ObjectFillData,
  'backgroundColor' | 'fillColor' | 'shadowColor'
> {
  private image: HTMLImageElement | undefined
  private cells: Rect[] = []
  /** All silhouettes, each in its cell. */
  private mask: HTMLCanvasElement | undefined

  /** Until there is a new picture, the old one stays. */
  override initialize(data: ObjectFillData, ready?: () => void): void {
    loadImage(data.maskImage, false, 0, iconResolveName, (image) => {
      if (image && data === this.componentData) this.arrange(image)
      ready?.()
    })
  }

  private arrange(image: HTMLImageElement): void {
    const { width, height, componentData } = this
    const count = Math.max(1, Math.ceil(componentData.value ?? 0) || 0)
    if (image === this.image && count === this.cells.length) return
    this.image = image
    this.cells = createLayout(width, height, image.naturalWidth, image.naturalHeight, count)
    this.mask = this.createMask(image)
  }

  private createMask(image: HTMLImageElement): HTMLCanvasElement {
    const mask = createCanvas(Math.ceil(this.width), Math.ceil(this.height))
    const ctx = mask.getContext('2d')!
    for (const cell of this.cells) ctx.drawImage(image, cell.x, cell.y, cell.width, cell.height)
    return mask
  }

  update(pct: number): void {
    const { ctx, width, height, mask, cells } = this
    if (!mask) return
    ctx.beginPath()
    ctx.rect(0, 0, width, height)
    ctx.clip()
    ctx.fillStyle = this.getStyle('backgroundColor', pct, '#333333')
    for (const cell of cells) ctx.fillRect(cell.x, cell.y, cell.width, cell.height)
    ctx.fillStyle = this.getStyle('fillColor', pct, '#ffffff')
    const filled = pct * (this.componentData.value ?? 0)
    for (const [index, cell] of cells.entries()) this.fillCell(cell, Math.min(1, filled - index))
    // What lies outside the silhouettes goes.
    ctx.globalCompositeOperation = 'destination-atop'
    ctx.drawImage(mask, 0, 0)
  }

  private fillCell({ x, y, width, height }: Rect, share: number): void {
    const { ctx } = this
    if (share === 1) ctx.fillRect(x, y, width, height)
    if (!(share > 0 && share < 1)) return
    const { direction = 0, shadowSize = 20 } = this.componentData
    const angle = typeof direction === 'number' ? direction : calcDirection(direction)
    ctx.save()
    ctx.shadowColor = this.getStyle('shadowColor', share, '#eeaa00') as string
    ctx.shadowBlur = shadowSize
    ctx.translate(x, y)
    ctx.beginPath()
    for (const point of PolyTool.createRectangle(width, height, share, angle)) ctx.lineTo(...point)
    ctx.fill()
    ctx.restore()
  }
}

const calcDirection = ([x, y]: readonly [x: number, y: number]): number => Math.atan2(y, x)

/** Cells of the picture's proportions, as large as the box allows, in its middle. */
export function createLayout(
  boxWidth: number,
  boxHeight: number,
  imageWidth: number,
  imageHeight: number,
  count: number,
): Rect[] {
  const rows = ItemLayout.calcLayout(count)
  const columns = Math.max(...rows)
  const scale = Math.min(boxWidth / (columns * imageWidth), boxHeight / (rows.length * imageHeight))
  const [width, height] = [imageWidth * scale, imageHeight * scale]
  const top = (boxHeight - rows.length * height) / 2
  return rows.flatMap((length, row) => {
    const left = (boxWidth - length * width) / 2
    return Array.from({ length }, (_, column) => ({ x: left + column * width, y: top + row * height, width, height }))
  })
}
