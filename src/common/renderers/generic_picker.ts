import { app } from '../../core/app.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { Composite } from '../composite/composite.ts'
import { type CompositeController, SimpleComposite_Renderer } from './simple_composite.ts'

/** Lets the user choose a value of the global context with a scroll wheel. */
export class GenericPicker_Renderer extends SimpleComposite_Renderer {
  /** The wheel keeps its place: new data would turn it back to where it began. */
  override RenderHTML(tile: Tile): void {
    if (this.composite) {
      this.composite.requestAnimation()
      return
    }
    const initialSelection = this.getValue('initialSelection')
    const wheelName = this.getValue('pickerComponentName')
    if (initialSelection && wheelName) this.setValue(String(wheelName), initialSelection)
    this.ConfigureComposite(tile, new PickerController(this))
  }
}

/** Takes each new selection over into the tile's data and the context. */
class PickerController implements CompositeController {
  constructor(private readonly renderer: GenericPicker_Renderer) {}

  configure(composite: Composite, tile: Tile): void {
    const { renderer } = this
    const { controller } = app
    const contextItem = String(renderer.getValue('contextItem'))
    const preset = renderer.getValue('selectedItemId')
    renderer.setValue('value', preset)
    // The wheel begins with the choice in force. It may report that here too, once its pictures have come.
    let selected = controller.context[contextItem] ?? preset
    composite.onEvent('data', ({ value }) => {
      if (value === selected) return
      selected = value
      renderer.setValue('selectedItemId', value)
      controller.UpdateContext({ [contextItem]: value }, true, tile)
    })
  }
}
