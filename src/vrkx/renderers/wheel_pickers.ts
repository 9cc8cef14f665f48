import { SimpleComposite_Renderer } from '../../common/renderers/simple_composite.ts'
import { app } from '../../core/app.ts'
import { looselyEqual, readList } from '../../core/data.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'

/** Lets the user choose a value of the global context with the wheel of a composite. The screen follows the choice. */
abstract class WheelPicker_Renderer extends SimpleComposite_Renderer {
  /**
   * @param wheel the component's id, and the tile data key of what it stands on
   * @param selected what it has to stand on
   */
  protected showWheel(tile: Tile, wheel: string, contextKey: string, selected: unknown): void {
    // A step back has brought another choice into the context.
    if (!looselyEqual(selected, tile.data[wheel])) this.removeWheel()
    tile.data[wheel] = selected
    // New data would turn the wheel back to where it began.
    if (this.composite) {
      this.composite.requestAnimation()
      return
    }
    this.ConfigureComposite(tile, {
      configure(composite) {
        composite.onEvent('data', ({ value }) => {
          // The wheel also reports where it begins, once its pictures have come.
          if (looselyEqual(value, tile.data[wheel])) return
          tile.data[wheel] = value
          app.controller.UpdateContext({ [contextKey]: value }, true, tile)
        })
      },
    })
  }

  /** The next drawing makes another one. */
  protected removeWheel(): void {
    this.composite?.destroy()
    this.composite = undefined
  }
}

/** Chooses the nation whose vehicles the encyclopedia lists. */
export class NationPicker_Renderer extends WheelPicker_Renderer {
  override RenderHTML(tile: Tile): void {
    const { context } = app.controller
    context['nation'] ??= tile.data['TankNation']
    this.showWheel(tile, 'TankNation', 'nation', context['nation'])
  }
}

/** The same for nations that stand in a grid. */
export class NationPicker_TouchHandler extends TouchHandler {
  override OnTap(tile: Tile, _offX: number, _offY: number, { touchElement }: TouchController): void {
    const { controller } = app
    const touched = tile.GetTouchElementData(touchElement) as { id?: string } | null
    if (!touched?.id || touched.id === controller.context['nation']) return
    controller.UpdateContext({ nation: touched.id }, true, tile)
  }
}

interface PackagePickerData {
  packages?: { package_id: number }[]
  /** The context key for the choice, where it isn't `package_id`. */
  package_id_context?: string
  /** The context key of the vehicle, where it can change while the picker is there. */
  refreshOnContextChange?: string
}

/** Chooses one of a vehicle's packages. */
export class PackagePicker_Renderer extends WheelPicker_Renderer {
  override RenderHTML(tile: Tile): void {
    const { packages, package_id_context = 'package_id', refreshOnContextChange } = tile.data as PackagePickerData
    if (refreshOnContextChange) this.followVehicle(tile, app.controller.context[refreshOnContextChange])
    const list = readList(packages)
    const chosenId = this.getValue('package_id')
    const chosen = list.find(({ package_id }) => looselyEqual(package_id, chosenId)) ?? list[0]
    this.showWheel(tile, 'TankPackage', package_id_context, chosen?.package_id)
  }

  /** Another vehicle has other packages. */
  private followVehicle({ cache }: Tile, vehicle: unknown): void {
    if (vehicle !== cache['packagesOf']) this.removeWheel()
    cache['packagesOf'] = vehicle
  }
}
