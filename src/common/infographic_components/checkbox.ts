import { setObjectValue } from '../../core/apptools.ts'
import type { EventHandle } from '../../core/events.ts'
import { type Group, join } from '../../core/groups.ts'
import { type ComponentData, type ComponentDescriptor, InfographicComponentBase } from './base.ts'
import { ComponentControllerBase } from './controllers.ts'

/** Sizes are shares; see `update`. */
export interface CheckboxData extends ComponentData {
  selected?: boolean
  /** The channel that hears of every change. Boxes without one share one. */
  group?: string
  /** Selecting it takes the tick from the other radio boxes of its channel. */
  radio?: boolean
  /** A circle for every value but "box". */
  graphicStyle?: 'box' | 'circle'
  /** The empty border around the frame. */
  margin?: number
  /** The frame's thickness. */
  lineWidth?: number
  /** Between the frame and the mark. */
  gapWidth?: number
  /** A glow around the mark. */
  shadow?: boolean
  shadowWidth?: number
}

/** A box to tick. */
export class CheckboxComponent extends InfographicComponentBase<
  CheckboxData,
  'outerColor' | 'innerColor' | 'shadowColor'
> {
  static override readonly descriptor: ComponentDescriptor = { controller: 'CheckboxController' }

  selected = false
  /** What the data said last. */
  private given: boolean | undefined

  /** A tick is the user's: new data changes it only when it says something new. */
  override initialize({ selected }: CheckboxData, ready?: () => void): void {
    if (selected !== this.given) this.selected = !!selected
    this.given = selected
    ready?.()
  }

  update(pct: number): void {
    const { ctx, width, height, selected } = this
    const { margin = 0, lineWidth = 0, gapWidth = 0, shadow, shadowWidth = 0, graphicStyle } = this.componentData
    const edge = Math.min(width, height)
    const outerHalf = (edge * (1 - margin)) / 2
    const innerHalf = outerHalf * (1 - lineWidth)
    const markHalf = Math.round(innerHalf * (1 - gapWidth))
    const isBox = graphicStyle === 'box'

    ctx.translate(Math.round(width / 2), Math.round(height / 2))
    if (isBox) {
      ctx.fillStyle = this.getStyle('outerColor', pct)
      ctx.fillRect(...squareAround(Math.round(outerHalf)))
      ctx.clearRect(...squareAround(Math.round(innerHalf)))
    } else {
      ctx.strokeStyle = this.getStyle('outerColor', pct)
      ctx.lineWidth = Math.round(outerHalf - innerHalf)
      ctx.beginPath()
      ctx.arc(0, 0, Math.round((innerHalf + outerHalf) / 2), 0, 2 * Math.PI)
      ctx.stroke()
    }
    if (!selected) return
    if (shadow) {
      ctx.shadowBlur = shadowWidth * edge
      ctx.shadowColor = this.getStyle('shadowColor', pct) as string
    }
    ctx.fillStyle = this.getStyle('innerColor', pct)
    ctx.beginPath()
    if (isBox) ctx.rect(...squareAround(markHalf))
    else ctx.arc(0, 0, markHalf, 0, 2 * Math.PI)
    ctx.fill()
  }
}

const squareAround = (half: number) => [-half, -half, 2 * half, 2 * half] as const

/** On the channel of the box. */
export interface CheckboxEvent {
  type: 'checkbox'
  emitter: CheckboxController
  /** The box's state after the change. */
  checked: boolean
  id: string
  checkbox: CheckboxComponent
}

export class CheckboxController extends ComponentControllerBase<CheckboxComponent> {
  private isRadio = false
  private group: Group | undefined
  private handles: (EventHandle | undefined)[] = []

  protected create(checkbox: CheckboxComponent): void {
    const { radio, group } = checkbox.componentData
    this.isRadio = !!radio
    this.group = join(group, this)
    this.handles = [checkbox.composite.input?.onEvent('tap', () => this.onTap(), checkbox)]
    if (radio) this.handles.push(this.group.onEvent<CheckboxEvent>('checkbox', (event) => this.onCheckbox(event)))
  }

  /** A ticked radio box can't be cleared by a tap, which then goes on to the tile. */
  private onTap(): boolean {
    const { selected } = this.component
    if (this.isRadio && selected) return false
    this.select(!selected)
    return true
  }

  private onCheckbox({ emitter, checked }: CheckboxEvent): void {
    if (emitter !== this && checked) this.select(false)
  }

  private select(checked: boolean): void {
    const { component } = this
    const { id, composite } = component
    component.selected = checked
    // There it outlives the component, which goes when its list is built anew.
    setObjectValue(composite.ownerData['data'], `components.${id}.selected`, checked)
    this.emitEvent()
    composite.requestDraw()
  }

  private emitEvent(): void {
    const { id, selected: checked } = this.component
    this.group?.emit({ type: 'checkbox', emitter: this, checked, id, checkbox: this.component })
  }

  override destroy(): void {
    super.destroy()
    for (const handle of this.handles) handle?.off()
    this.group?.part(this)
  }
}
