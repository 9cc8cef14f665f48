import { getFitSize, getScratchCanvas, loadImage, makeFont } from '../../infographic_tools.ts'
import { TextComponent } from '../text.ts'
import type { Entry } from './contents.ts'
import type { ScrollWheelComponent } from './index.ts'

/** Draws one entry of a wheel. */
export abstract class ScrollItem {
  width = 0
  height = 0

  constructor(
    protected readonly wheel: ScrollWheelComponent,
    readonly entry: Entry,
  ) {}

  /** Calls back once when the item can be drawn. */
  abstract load(done: () => void): void

  /** How long the item would like to be along the strip, in drawing pixels. */
  abstract getLength(): number | undefined

  /** Draws the item from its upper left corner. */
  abstract draw(selected: boolean): void
}

export const createItem = (wheel: ScrollWheelComponent, entry: Entry): ScrollItem =>
  entry.text ? new TextItem(wheel, entry) : new ImageItem(wheel, entry)

class ImageItem extends ScrollItem {
  private unlit: HTMLImageElement | null = null
  private lit: HTMLImageElement | null = null

  load(done: () => void): void {
    const { image, lookup } = this.entry
    loadImage(image, false, 0, lookup, (unlit) => {
      this.unlit = unlit
      loadImage(image, true, 1, lookup, (lit) => {
        this.lit = lit
        done()
      })
    })
  }

  getLength(): number | undefined {
    const image = this.lit ?? this.unlit
    if (!image) return undefined
    const { naturalWidth, naturalHeight } = image
    const aspect = this.wheel.isVertical() ? naturalHeight / naturalWidth : naturalWidth / naturalHeight
    return Math.ceil(aspect * this.wheel.orthoSize)
  }

  draw(selected: boolean): void {
    const image = (selected && this.lit) || this.unlit
    if (!image) return
    const { naturalWidth, naturalHeight } = image
    const { x, y, width, height } = getFitSize('center', 'center', this.width, this.height, naturalWidth, naturalHeight)
    const { ctx } = this.wheel
    ctx.imageSmoothingQuality = 'high'
    ctx.drawImage(image, x, y, width, height)
  }
}

/** Long lists are made anew at every choice in another wheel, so a text is set up only when it comes into view. */
class TextItem extends ScrollItem {
  private component: TextComponent | undefined
  private selected = false

  load(done: () => void): void {
    done()
  }

  private createComponent(): TextComponent {
    const component = new TextComponent()
    component.create(this.wheel.composite, this.wheel.ctx, 0, 0, this.width, this.height)
    component.getStyle = () => this.wheel.getColor(this.selected)
    const { font } = this.wheel.componentData
    component.initialize({ ...this.entry.text, font, halign: 'center', valign: 'center' })
    return component
  }

  getLength(): number | undefined {
    const { wheel } = this
    if (wheel.isVertical()) return undefined
    const ctx = getScratchCanvas().getContext('2d')!
    ctx.font = makeFont(wheel.componentData.font || 'sans-serif', wheel.orthoSize)
    return Math.ceil(ctx.measureText(this.createComponent().getText(1)).width)
  }

  draw(selected: boolean): void {
    this.selected = selected
    this.component ??= this.createComponent()
    this.component.update(1)
  }
}
