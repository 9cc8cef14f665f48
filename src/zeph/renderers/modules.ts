import type { Composite } from '../../common/composite/composite.ts'
import type { ScrollWheelController } from '../../common/infographic_components/scrollwheel/controller.ts'
import { TextComponent } from '../../common/infographic_components/text.ts'
import { SimpleComposite_Renderer } from '../../common/renderers/simple_composite.ts'
import { AppConfig } from '../../config.ts'
import { app } from '../../core/app.ts'
import { ClosePopup, type ControlStyle, type PopupAnswers, type PopupData, ShowPopup } from '../../core/controls.ts'
import { type DataRecord, isRecord, looselyEqual, readRecord, readText } from '../../core/data.ts'
import { TouchHandler } from '../../core/elementBase.ts'
import type { EventHandle } from '../../core/events.ts'
import { withoutStyling } from '../../core/text_formatting.ts'
import type { Tile, TouchController } from '../../core/tilex/index.ts'
import { storage } from '../../platform/storage.ts'
import type { ModuleGroup, ShipModule } from '../data_resolvers/module_list.ts'
import { findTurns, type ModuleWheel } from './module_turns.ts'

/** The wheel within the composite. */
const WHEEL = 'ShipModule'
/** Seconds that a wheel takes to turn by itself. */
const TURN_TIME = 1
/** In the phone's storage, once the user has seen enough of the pop-up. */
const POPUPS_BLOCKED = 'blockModulePopUps'

interface WheelData extends DataRecord, ModuleGroup {
  /** The context key of the choice, where it isn't the usual one. */
  module_selection_context?: string
}

/** The modules that the user has chosen for a ship, by their types. The ship's profile is asked for with `moduleIds`. */
interface ModuleChoice extends DataRecord {
  shipId?: unknown
  moduleIds?: DataRecord | null
  movedFlagsShown?: boolean
}

const dataOf = (tile: Tile) => tile.data as WheelData
const contextKeyOf = (tile: Tile) => dataOf(tile).module_selection_context ?? 'module_selection_context'

/** What has been chosen for the ship of the tile. */
function choiceOf(tile: Tile): ModuleChoice {
  const choice: ModuleChoice = readRecord(app.controller.context[contextKeyOf(tile)])
  return looselyEqual(choice.shipId, dataOf(tile).modules[0]?.shipId) ? choice : {}
}

/**
 * A wheel with all modules of one type. The choice changes the figures of the whole page. Modules need each other: where
 * one can't be mounted with what the other wheels show, these turn.
 */
export class Modules_Renderer extends SimpleComposite_Renderer {
  private onDataHandle: EventHandle | undefined

  SetTitleText(tile: Tile, localizedModuleType: string, module?: ShipModule): void {
    const texts = [readText(localizedModuleType), module ? withoutStyling(readText(module.name)) : '']
    const title = texts.filter(Boolean).join(' - ')
    tile.data['text'] = title
    const name = this.composite?.getComponent('moduleName')
    if (name instanceof TextComponent) name.design.text = title
  }

  /** The history's entries hold the same record: a change makes a new one. */
  updateContext(tile: Tile, update: DataRecord, contextKey: string): void {
    const types = readRecord(AppConfig['moduleTypeMap'])
    const ids = Object.entries(update).flatMap(([type, id]) => (types[type] ? [[`${types[type]}_id`, id]] : []))
    const choice = choiceOf(tile)
    const moduleIds = { ...choice.moduleIds, ...Object.fromEntries(ids) }
    app.controller.UpdateContext({ [contextKey]: { ...choice, ...update, moduleIds } }, true, tile)
  }

  /** A wheel stays as it is while the page is drawn anew after each choice. */
  override RenderHTML(tile: Tile): void {
    if (this.composite) {
      this.composite.requestDraw()
      return
    }
    const { modules, localizedModuleType } = dataOf(tile)
    const choice = choiceOf(tile)
    const module =
      modules.find(({ type, module_id }) => looselyEqual(module_id, choice[type])) ?? findStock(modules) ?? modules[0]
    tile.data[WHEEL] = module
    this.SetTitleText(tile, localizedModuleType, module)
    this.ConfigureComposite(tile, this)
  }

  configure(composite: Composite, tile: Tile): void {
    this.onDataHandle = composite.onEvent('data', ({ id, value }) => {
      if (id === WHEEL && isRecord(value)) this.onSelected(tile, value as unknown as ShipModule)
    })
  }

  /** Wheels also report the module that they begin with. As long as that came with the ship, it is no choice. */
  private onSelected(tile: Tile, module: ShipModule): void {
    const { type, module_id, shipId, localizedModuleType } = module
    const choice = choiceOf(tile)
    const before = choice[type] ?? findStock(dataOf(tile).modules)?.module_id
    if (looselyEqual(before, module_id)) return

    if (choice.movedFlagsShown) this.clearMovedFlags(tile, type)
    const moved = findTurns(module, wheelsAround(tile))
    const update: DataRecord = { [type]: module_id, shipId, movedFlagsShown: moved.size > 0 }
    for (const [wheel, index] of moved) update[wheel.type] = wheel.modules[index]?.module_id
    let turning = moved.size
    const onTurned = () => {
      turning--
      if (!turning && !tile.destroyed) this.createPopUp(tile)
    }
    for (const [wheel, index] of moved) wheel.turnTo(index, onTurned)
    this.updateContext(tile, update, contextKeyOf(tile))
    this.SetTitleText(tile, localizedModuleType, module)
  }

  clearMovedFlags(tile: Tile, moduleType: string): void {
    for (const wheel of wheelsAround(tile)) {
      const { selected, type } = wheel
      if (selected?.movedFlag || type === moduleType) wheel.mark(false)
    }
  }

  /** Shows that the wheel has turned by itself. */
  showMoved(isMoved: boolean): void {
    for (const id of ['movedImage', 'movedBackground']) this.composite?.getComponent(id)?.setVisible(isMoved)
    this.composite?.getComponent('selectedBackground')?.setVisible(!isMoved)
    this.composite?.requestDraw()
  }

  get wheel(): ScrollWheelController | undefined {
    return this.composite?.getController(WHEEL) as ScrollWheelController | undefined
  }

  createPopUp(tile: Tile): void {
    if ((storage.getItem(POPUPS_BLOCKED) || 'false') !== 'false') return
    const data: PopupData = {
      closeText: String(this.getValue('closeText') ?? 'OK'),
      popupWidth: (this.getValue('popupWidth') ?? '.8') as string,
      popupLeftOffset: (this.getValue('popupLeftOffset') ?? '.13') as string,
      styleClass: String(this.getValue('popupStyleClass') ?? 'modulePopUp'),
      buttonClass: String(this.getValue('popupButtonClass') ?? 'tilex15'),
      buttonTextClass: String(this.getValue('popupButtonTextClass') ?? 'font3 colorw8'),
      hideButtonImage: !!(this.getValue('hidePopUpButtonImage') ?? true),
    }
    const layoutName = String(this.getValue('popUpLayout') ?? 'module_Stub')
    const controlStyle = this.getValue('controlStyle') as ControlStyle | undefined
    const touchHandler = new ModulePopUp_Handler()
    ShowPopup(tile, layoutName, app.controller.touchController, { data, touchHandler }, controlStyle)
  }

  /**
   * Another ship must not be asked for with the modules of this one. When the page comes anew in its own place, the
   * choice is gone for good; when another one follows, a step back finds it again.
   */
  override Destroy(tile: Tile): void {
    // The pop-up may have gone with the page.
    keepSwitch()
    const noChoice = { [contextKeyOf(tile)]: { moduleIds: null } }
    if (choiceOf(tile).moduleIds) app.controller.UpdateContext(noChoice, false, null, null, true)
    this.onDataHandle?.off()
    super.Destroy(tile)
  }
}

const findStock = (modules: readonly ShipModule[]) => modules.find(({ is_default }) => is_default)

/** One of the wheels that stand together, as the others see it. */
class Wheel implements ModuleWheel {
  constructor(
    private readonly tile: Tile,
    private readonly renderer: Modules_Renderer,
  ) {}

  get type(): string {
    return dataOf(this.tile).moduleType
  }

  get modules(): readonly ShipModule[] {
    return dataOf(this.tile).modules
  }

  /** Where the wheel stands, or will when it has turned. */
  get index(): number {
    return this.renderer.wheel?.getSelectedIndex() ?? 0
  }

  get selected(): ShipModule | undefined {
    return this.modules[this.index]
  }

  mark(isMoved: boolean): void {
    const { selected } = this
    if (selected) selected.movedFlag = isMoved
    this.renderer.showMoved(isMoved)
  }

  turnTo(index: number, onTurned: () => void): void {
    const { tile, renderer } = this
    const module = this.modules[index]
    const handle = renderer.wheel?.onEvent('scroll_finished', () => {
      handle?.off()
      onTurned()
    })
    renderer.wheel?.scrollToIndex(index, 0, TURN_TIME)
    this.mark(true)
    if (module) renderer.SetTitleText(tile, module.localizedModuleType, module)
  }
}

function wheelsAround({ parentTile }: Tile): Wheel[] {
  return (parentTile?.container?.tileList ?? []).flatMap((tile) =>
    tile.renderer instanceof Modules_Renderer ? new Wheel(tile, tile.renderer) : [],
  )
}

/** Keeps for good what the switch of the pop-up says. */
function keepSwitch(): void {
  if (app.controller.context['disableModulePopUp']) storage.setItem(POPUPS_BLOCKED, 'true')
}

/** Says that wheels have turned. Its switch in the context keeps it from coming again. */
export class ModulePopUp_Handler extends TouchHandler implements PopupAnswers {
  OnPopupOkay(tile: Tile, touchController: TouchController): void {
    this.checkAndClose(tile, touchController)
  }

  OnPopupCancel(tile: Tile, touchController: TouchController): void {
    this.checkAndClose(tile, touchController)
  }

  checkAndClose(tile: Tile, touchController: TouchController): void {
    keepSwitch()
    ClosePopup(tile, touchController)
  }
}

/** Passes all touches on: the wheel itself answers them. */
export class Modules_TouchHandler extends TouchHandler {}
