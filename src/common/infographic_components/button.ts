/*
 * Draws a button out of three inner components: a picture for each of its two looks, and a label.
 * `initialize` places them within the button, hands each its share of the data and reports ready
 * after both pictures have. `update` then draws one picture and the label. Whether the button is
 * enabled is read from `componentData` at each drawing, so a change needs a new drawing but no new
 * loading.
 */
import { calcRect, type Rect } from '../../core/apptools.ts'
import type { Alignment } from '../infographic_tools.ts'
import { type ComponentDescriptor, InfographicComponentBase } from './base.ts'
import type { ButtonBehavior } from './controllers.ts'
import { ImageComponent } from './image.ts'
import { TextComponent } from './text.ts'

/** Places are shares of the button's size. */
export interface ButtonData extends ButtonBehavior {
  label?: string
  font?: string
  /** Both are "center" when not given. */
  labelHalign?: Alignment
  labelValign?: Alignment
  labelFitMode?: 'scale' | 'truncate'
  labelMultiline?: boolean
  /** 0: any number. */
  labelMaxLines?: number
  /**
   * Without these the label covers the whole button (0, 0, 1, 1); the same goes for the `image_`
   * shares.
   */
  label_x?: number
  label_y?: number
  label_w?: number
  label_h?: number

  image?: string
  lit?: boolean
  litState?: string | number
  /** In place of `image` while the button is enabled. */
  enabledImage?: string
  enabledLit?: boolean
  enabledLitState?: string | number
  image_x?: number
  image_y?: number
  image_w?: number
  image_h?: number

  /** The glow around the label while the button is enabled, as a share of the font size. */
  enabledShadowSize?: number
  /** Goes with every tap. */
  value?: unknown
}

/** A picture with a label over it. With `enabled` true it shows its other look. */
export class ButtonComponent extends InfographicComponentBase<
  ButtonData,
  'textColor' | 'enabledColor' | 'shadowColor'
> {
  static override readonly descriptor: ComponentDescriptor = { localeTexts: ['label'], controller: 'ButtonController' }

  private readonly label = new TextComponent()
  private readonly image = new ImageComponent()
  private readonly enabledImage = new ImageComponent()

  constructor() {
    super()
    // The label's colours come from the button's palette. Its shadow keeps its name, and every
    // other slot becomes the text colour of the current look. `componentData` isn't set yet in the
    // constructor, so it is read at each call.
    this.label.getStyle = (slot, value, fallback) => {
      const textSlot = this.componentData.enabled ? 'enabledColor' : 'textColor'
      return this.getStyle(slot === 'shadowColor' ? slot : textSlot, value, fallback)
    }
  }

  override initialize(data: ButtonData, ready?: () => void): void {
    this.value = data.value
    const { label_x = 0, label_y = 0, label_w = 1, label_h = 1 } = data
    this.place(this.label, { x: label_x, y: label_y, width: label_w, height: label_h }, Math.round)
    this.label.initialize({
      text: data.label,
      valueMode: 'text',
      font: data.font,
      halign: data.labelHalign || 'center',
      valign: data.labelValign || 'center',
      fitMode: data.labelFitMode,
      multiline: data.labelMultiline,
      maxLines: data.labelMaxLines,
    })

    const { image_x = 0, image_y = 0, image_w = 1, image_h = 1 } = data
    const imageRect = { x: image_x, y: image_y, width: image_w, height: image_h }
    // Counts the pictures still to come and must be set before the loads, since a part may call
    // back at once. Each `initialize` has its own counter, so late callbacks of an earlier one
    // don't count here.
    let loading = 2
    const loaded = () => {
      loading--
      if (!loading) ready?.()
    }
    const load = (part: ImageComponent, image?: string, hasLit?: boolean, litState?: string | number) => {
      this.place(part, imageRect)
      part.initialize({ image, hasLit, litState, scaleMode: 'fit', halign: 'center', valign: 'center' }, loaded)
    }
    load(this.image, data.image, data.lit, data.litState)
    load(this.enabledImage, data.enabledImage, data.enabledLit, data.enabledLitState)
  }

  /**
   * A part's `tileWidth` and `tileHeight` are the button's size, not the composite's.
   */
  private place(part: InfographicComponentBase, shares: Rect, round?: (value: number) => number): void {
    const { x, y, width, height } = calcRect(this, shares, round)
    part.create(this.composite, this.ctx, x, y, width, height, this.width, this.height)
  }

  update(pct: number): void {
    const { enabled, enabledShadowSize } = this.componentData
    // One label serves both looks, so the glow has to go back to 0 when the button is no longer
    // enabled.
    this.label.design.shadowScale = enabled ? enabledShadowSize : 0
    // Without a loaded picture for the enabled look the plain one stays. The label is drawn last,
    // over the picture.
    for (const part of [enabled && this.enabledImage.image ? this.enabledImage : this.image, this.label]) {
      // Keeps the shift and the settings of one part from reaching the next.
      this.ctx.save()
      this.ctx.translate(part.x, part.y)
      part.update(pct)
      this.ctx.restore()
    }
  }
}
