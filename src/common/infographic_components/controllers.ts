import { isRecord, readRecord } from '../../core/data.ts'
import { EventDispatcher, type EventHandle } from '../../core/events.ts'
import { EventBinding, type EventsConfig, type Group, join } from '../../core/groups.ts'
import type { ComponentData, InfographicComponentBase } from './base.ts'

/**
 * Gives a component behaviour: it answers touches and channels, and tells the composite what has happened. A class that
 * overrides `destroy` calls it here too.
 */
export abstract class ComponentControllerBase<
  Component extends InfographicComponentBase = InfographicComponentBase,
> extends EventDispatcher {
  component!: Component

  _create(component: Component): void {
    this.component = component
    this.create(component)
  }

  /** The component has its first data, but may still be loading. */
  protected abstract create(component: Component): void

  /** All components of the composite are there, or have got new data. */
  configure(): void {}
}

/** What a component's data may hold when the component acts as a button. */
export interface ButtonBehavior extends ComponentData {
  /** The channel that hears of the button's taps. */
  buttonGroup?: string
  /** Goes with every tap. */
  eventData?: unknown
  /** False keeps the button from acting, unless `disableBehavior` is "darken". */
  enabled?: boolean
  disableBehavior?: 'disable' | 'darken'
  /** Taps don't reach the tile. */
  buttonStopPropagation?: boolean
  /** Its `listen` entries "enable" and "disable" switch the button. */
  events?: EventsConfig
}

/** On the channel of the button. */
export interface ButtonGroupTapEvent {
  type: 'tap'
  emitter: ButtonController
  componentId: string
  owner: InfographicComponentBase
  eventData: unknown
}

/** Reports the taps on a component of any type. */
export class ButtonController extends ComponentControllerBase<InfographicComponentBase<ButtonBehavior>> {
  private tapHandle: EventHandle | undefined
  private readonly binding = new EventBinding()
  private group: Group | undefined
  private groupName: string | undefined

  get composite() {
    return this.component.composite
  }

  protected create(component: InfographicComponentBase<ButtonBehavior>): void {
    this.tapHandle = this.composite.input?.onEvent('tap', () => this.onTap(), component)
    const { events } = component.componentData
    if (!events) return
    const prefix = events.prefix ? `${events.prefix}_` : ''
    this.binding.configureEvents(events, {
      [`${prefix}enable`]: () => this.onEnable(),
      [`${prefix}disable`]: () => this.onDisable(),
    })
  }

  /** Screens that are drawn again may give their buttons another channel. */
  override configure(): void {
    const { buttonGroup } = this.component.componentData
    if (buttonGroup === this.groupName) return
    this.group?.part(this)
    this.group = buttonGroup ? join(buttonGroup, this) : undefined
    this.groupName = buttonGroup
  }

  onEnable(): void {
    this.switch(true)
  }

  onDisable(): void {
    this.switch(false)
  }

  private switch(enabled: boolean): void {
    const { composite } = this
    this.enable(enabled)
    composite.updateCompositeData(composite.ownerData, () => composite.requestDraw())
  }

  /** The next draw shows it. The tile's entry for the component, where there is one, keeps it over new data. */
  enable(enabled: boolean): void {
    const { component, composite } = this
    component.componentData.enabled = !!enabled
    const { components } = readRecord(composite.ownerData['data'])
    const entry = readRecord(components)[component.id]
    if (isRecord(entry)) entry['enabled'] = enabled
  }

  private onTap(): boolean {
    const { component, composite } = this
    const { disableBehavior, enabled, eventData, buttonStopPropagation } = component.componentData
    if ((disableBehavior || 'disable') === 'disable' && enabled === false) return false
    composite.emit({ type: 'tap', value: component.value, sender: this, eventData })
    this.group?.emit({ type: 'tap', emitter: this, componentId: component.id, owner: component, eventData })
    return !!buttonStopPropagation
  }

  override destroy(): void {
    super.destroy()
    this.tapHandle?.off()
    this.group?.part(this)
    this.group = undefined
    this.binding.destroy()
  }
}
