import { app } from '../../core/app.ts'
import type { EventHandle } from '../../core/events.ts'
import * as logging from '../../core/logging.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Composite } from '../composite/composite.ts'
import { getComposite } from '../composite_renderer.ts'
import type { ScrollWheelController } from '../infographic_components/scrollwheel/controller.ts'
import { type TabData, TabRenderer, tabStatusOf } from './tab_state.ts'

interface TabWheelData extends TabData {
  compositeId: string
  /** The current tab. The composite's wheel bears the same name, and begins there. */
  TabText?: number
}

const dataOf = (tile: Tile) => tile.data as unknown as TabWheelData

/** Tabs as a scroll wheel within a composite, whose buttons turn it one tab on or back. */
export class TabDataWheelSelector_Renderer extends TabRenderer {
  private composite: Composite | undefined
  private readonly controller = new TabTextController()

  override RenderHTML(tile: Tile): void {
    const data = dataOf(tile)
    this.CheckTabStatus(tile)
    const selected = tabStatusOf(tile).lastIndexOf(true)
    if (selected >= 0 && selected !== data.TabText) {
      data.TabText = selected
      // A step back has brought another tab into the context.
      if (this.composite) wheelOf(this.composite)?.setSelection(selected)
    }
    this.composite ??= this.createComposite(tile)
    this.composite.requestAnimation()
  }

  private createComposite(tile: Tile): Composite {
    const composite = getComposite(dataOf(tile).compositeId, logging)
    const width = tile.width
    const height = tile.ContentHeight()
    tile.element?.append(composite.createElement(width, height, tile.data))
    composite.create(width, height, tile.data, tile)
    // Not before: the tab that the wheel begins with is no choice of the user's.
    this.controller.configure(composite, tile)
    return composite
  }

  override Destroy(): void {
    this.controller.destroy()
    this.composite?.destroy()
    this.composite = undefined
  }
}

const wheelOf = (composite: Composite) => composite.getController('TabText') as ScrollWheelController | undefined

/** Turns the wheel by the buttons beside it, and makes a tab of what it stops at. */
export class TabTextController {
  private handles: EventHandle[] = []

  configure(composite: Composite, tile: Tile): void {
    this.handles = [
      composite.onEvent('tap', ({ value }) => turnWheel(composite, value === 'decrement' ? -1 : 1)),
      composite.onEvent('data', ({ value }) => chooseTab(tile, Number(value))),
    ]
  }

  destroy(): void {
    for (const handle of this.handles) handle.off()
  }
}

function turnWheel(composite: Composite, step: 1 | -1): void {
  const wheel = wheelOf(composite)
  wheel?.scrollToIndex(wheel.getSelectedIndex() + step, step)
}

function chooseTab(tile: Tile, tab: number): void {
  const data = dataOf(tile)
  if (tab === data.TabText) return
  data.TabText = tab
  const update = data.tabContext[tab] ?? {}
  if (data.target && data.targetLayout) {
    app.controller.transition(data.target, data.targetLayout[tab], update, true)
  } else {
    app.controller.UpdateContext(update, true)
  }
}
