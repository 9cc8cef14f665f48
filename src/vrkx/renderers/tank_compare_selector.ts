import { type Composite, getComposite } from '../../common/composite_renderer.ts'
import type { ButtonController } from '../../common/infographic_components/controllers.ts'
import { getBodyPos } from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import { type ControlStyle, CreateControl, DestroyControl, ShowControl } from '../../core/controls.ts'
import { type DataRecord, isRecord, readRecord } from '../../core/data.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import * as logging from '../../core/logging.ts'
import type { Tile } from '../../core/tilex/index.ts'

/** What stands on the wheels, by their ids. An empty text leaves the choice open; `Tank` is the vehicle's id, 0 for none. */
type Filter = DataRecord

interface HeaderData {
  /** The selector's composite. */
  selectorId: string
  /** The context keys of this side's filter and the other's. */
  filterRef?: string
  compareFilterRef?: string
  /** What the wheels list. */
  dropdownData: DataRecord & {
    /** The context key of this side's vehicle. */
    contextId: string
  }
  /** The selector is open. */
  expanded?: boolean
}

const dataOf = (tile: Tile) => tile.data as unknown as HeaderData

/** px */
const MARGIN = 10

/** Drops a selector down from one of two compared vehicles, which puts another one in its place. */
export class TankCompareDropDown_Handler extends TouchHandler {
  private tile: Tile | undefined
  private control: HTMLElement | undefined
  private selector: TankCompareSelectorController | undefined

  /** A second tap on the vehicle takes over what the wheels show. */
  override OnTap(tile: Tile, offX: number, offY: number): void {
    if (!dataOf(tile).expanded) this.open(tile)
    else if (offX > 0 && offX < (tile.width ?? 0) && offY > 0 && offY < (tile.ContentHeight() ?? 0)) {
      this.selector?.close(true)
    }
  }

  private open(tile: Tile): void {
    const { curWidth, curHeight } = app.controller
    const element = tile.EnsureElement()
    const bottom = getBodyPos(element).top + (tile.height ?? 0)
    const control = CreateControl(this.getValue('controlStyle') as ControlStyle | undefined)
    const composite = getComposite(dataOf(tile).selectorId, logging)
    this.tile = tile
    this.control = control
    this.selector = new TankCompareSelectorController(this, composite, dataOf(tile))

    const [width, height] = [curWidth - 2 * MARGIN, curHeight - (bottom + MARGIN)]
    control.append(composite.createElement(width, height))
    composite.create(width, height, this.selector.data)
    dataOf(tile).expanded = true
    ShowControl(control, MARGIN, bottom - MARGIN, tile, element, true)
  }

  /** Closes the selector and leaves the vehicle as it is. */
  cancel(): void {
    if (!this.tile) return
    dataOf(this.tile).expanded = false
    DestroyControl(this.control)
    this.selector?.destroy()
    this.tile = this.control = this.selector = undefined
  }

  override OnCancel(tile: Tile): void {
    if (tile === this.tile) this.cancel()
  }

  override Destroy(): void {
    this.cancel()
  }
}

/** Follows the wheels and the buttons of an open selector. */
class TankCompareSelectorController {
  /** What the composite shows: each wheel begins where the filter says. */
  readonly data: DataRecord
  private readonly filter: Filter
  private vehicle: unknown

  constructor(
    private readonly handler: TankCompareDropDown_Handler,
    private readonly composite: Composite,
    private readonly header: HeaderData,
  ) {
    const { filterRef, compareFilterRef, dropdownData } = header
    const { context } = app.controller
    const stored = context[String(filterRef)]
    const isChosen = isRecord(stored) && Object.values(stored).some(Boolean)
    // A side without a choice begins with that of the other. Its own filter goes on from where the wheels were left.
    this.filter = isChosen ? stored : { ...readRecord(context[String(compareFilterRef)]) }
    this.data = { ...dropdownData, ...this.filter }
    composite.onEvent('tap', ({ value }) => {
      if (value !== 'ok' || this.vehicle !== 0) this.close(value === 'ok')
    })
    composite.onEvent('data', ({ id, value }) => this.onWheel(String(id), value))
  }

  private onWheel(id: string, value: unknown): void {
    this.filter[id] = value
    if (id !== 'Tank') return
    this.vehicle = value
    const button = this.composite.getController('OkayButton') as ButtonController | undefined
    button?.enable(value !== 0)
  }

  /** Wheels that still turn come to their end first. */
  close(wantsUpdate: boolean): void {
    this.composite.forceCompleteAnimations()
    this.handler.cancel()
    if (wantsUpdate && this.vehicle) this.update()
  }

  private update(): void {
    const { filterRef, dropdownData } = this.header
    const update: DataRecord = { [dropdownData.contextId]: this.vehicle }
    if (filterRef) update[filterRef] = this.filter
    app.controller.UpdateContext(update, true)
  }

  destroy(): void {
    this.composite.destroy()
  }
}
