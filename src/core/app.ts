import type { Configuration } from '../config.ts'
import type { InAppWindow } from '../platform/in_app_browser.ts'
import type { DataRecord } from './data.ts'
import type { DataResolver, TileRenderer, TouchHandler } from './elementBase.ts'
import type { ImageResolver } from './image_resolver.ts'
import type { Tile, TileTransitionController, TouchController } from './tilex/index.ts'
import type {
  ElementTable,
  LayoutDefinition,
  LayoutElement,
  LayoutTable,
  Orientation,
  SetType,
} from './tilex/layout_types.ts'

/** Options of a transition. */
export interface TransitionOptions {
  orientation?: Orientation
}

/** The texts of one font group that one render pass has drawn, and the smallest size that any of them needed. */
export interface FontGroup {
  fontPx: number
  elements: HTMLElement[]
}

/** One entry of the navigation history. */
export interface NavEntry {
  /** Container id, or "content" for the whole app. */
  target: string
  /** Layout name; without one the entry stands for the applet's outer layout. */
  payload?: string
  context: DataRecord
  navcontext: DataRecord
  /** When the user came to the page, ms since 1970. */
  pageTiming: number
  scrollTop?: number
  /** What the user has typed, by the place of the text box on the page, until that comes back. */
  typedTexts?: readonly (string | undefined)[] | undefined
  /** The page has stood once: it is scrolled by the user alone, also when it is built anew. */
  userScrolls?: boolean
  /** The whole app was replaced while the entry was current: coming back rebuilds the outer layout. */
  reloadApp?: boolean
  /** Nothing is left to do here, and no step back leads here: the page tells an end, or had made way for a payment. */
  isOver?: boolean
}

/** The player who is signed in; written by the login object. */
export interface PlayerContext {
  access_token?: string
  account_id?: string
  nickname?: string
  usingAsGuest: boolean
  /** The login page, while it is open. */
  logonWindow?: InAppWindow | undefined
}

/**
 * What core code and plug-ins use of the one `AppController`. Modules add members of their own; `appController.ts` adds
 * those whose types lie outside the core, such as the web API client.
 */
export interface Controller extends PlayerContext {
  readonly config: Configuration
  /** The root tile, "outercontainer"; null until the first screen is built. */
  app: Tile | null

  layouts: LayoutTable
  elements: ElementTable
  /** "default" first, then the device's sets, the most specific last. */
  layoutSet: SetType[]
  getSelectedLayout(layoutName: string): LayoutDefinition | undefined
  /** The outer layout that fits the app's state; ask for a copy before you write into it. */
  getOuterLayout(returnCopy?: boolean): LayoutDefinition | undefined
  buildLayout(
    containerName?: string | null,
    layoutName?: string | null,
    parentTile?: Tile | null,
    transController?: TileTransitionController | null,
    layoutElement?: LayoutElement | null,
    dataFromParent?: DataRecord | null,
  ): Tile
  DoRender(topContainer?: Tile | null): void
  DoReRender(readjustForScroll?: boolean, topContainer?: Tile | null): void
  redrawTiles(tiles: readonly Tile[]): void

  elementMap: Record<string, Tile>
  /** Counter of generated element ids: take the value, then raise it. */
  idgenerator: number
  GetContainer(id: string): Tile | undefined
  fontGroups: Record<string, FontGroup>
  /** Element id to tile. */
  getButtonGroup(groupName: string): Record<string, Tile>

  getRenderer(name: string): TileRenderer | null
  getTouchHandler(name: string): TouchHandler | null
  getDataResolver(name: string): DataResolver | null

  context: DataRecord
  UpdateContext(
    updates: DataRecord,
    doTransition?: boolean,
    callingTile?: Tile | null,
    targetTile?: Tile | null,
    updateCurrNavContext?: boolean,
  ): void
  UpdateNavContext(updates: DataRecord): void
  GetNavContext(): DataRecord
  addTileListener(tile: Tile): void
  removeTileListener(tile: Tile): void

  transition(
    target: string,
    layoutName: string | undefined,
    context?: DataRecord | null,
    addNavHistory?: boolean,
    firstRender?: boolean,
    scrollTop?: number | null,
    options?: TransitionOptions | null,
    updateCurrNavContext?: boolean,
  ): void
  transitionWithOrientationChange(
    orientation: Orientation,
    target: string,
    layoutName: string | undefined,
    context?: DataRecord | null,
    addNavHistory?: boolean,
    scrollTop?: number | null,
  ): void
  readonly activeTransition: TileTransitionController | null
  /** Page animation of a layout that names none: "fadein" or "flyin". */
  pageTransition: string
  orientation: Orientation
  setOrientation(orientation: Orientation, callback: () => void): void

  curNavEntry: NavEntry | null
  /** What Back leads to, the latest last. */
  readonly navHistory: NavEntry[]
  /** False while a page is shown that a refresh must leave alone. */
  readonly isRefreshable: boolean
  popNavHistory(): void
  interrupt(target: string, layoutName: string): void
  clearNavHistory(): void
  fabricateLoginScreenNavHistory(): void
  handleBackButton(): void
  goHome(): void
  /** While true, back steps are ignored. */
  prohibitBackButton: boolean
  CloseApp(): void

  /** The root touch controller; null until the first screen is built. */
  touchController: TouchController | null
  /** Cancels whatever is open on top; true when something was. */
  OnCancel(): boolean
  /** The mask behind controls and pop-ups, and the control shown last; written by the controls module. */
  controlMask: HTMLElement | null
  currentControl: HTMLElement | null
  currentControlIgnoreTouch: boolean
  curPopupContainer: Tile | null

  /** The window's inner size, px. */
  curWidth: number
  curHeight: number
  baseFontPx: number
  minFontPx: number
  /** 20 px where the system's status bar lies over the app. */
  deviceStatusBarSize: number
  deviceBackButton: boolean

  language: string
  locale?: string
  /** Where the player's payments come from, an upper-case code. Empty when he has yet to say so, none while nobody knows. */
  userStatedCountry?: string
  portalUrl: string
  /** App version. */
  version: string
  storeUpgradeId: string
  imageResolver: ImageResolver
  SetLanguage(language: string): void
  GetDefaultImageSize(): string | undefined
  SetDefaultImageSize(size: string): void
  AcceptEula(): void
  ShowError(): void
  ShowLoginError(message?: string): void
  ShowPlayStoreError(): void
  allowHost(host: string, callback?: () => void): void
  denyHost(host: string, callback?: () => void): void
}

/** The page-global boot object. Everything below the controller reaches it as `app.controller`. */
export interface App {
  controller: Controller
  /** The page element that every screen is built into. */
  container: HTMLElement
  /** True outside a device. */
  ripple: boolean
  /** Set only by a tool that hosts the modules outside the app. */
  type?: string
  /** The whole start-up. It may run again on the same page after it has failed. */
  initialize(): Promise<void>
}

/** The start fills it in, the controller last: code that may run before has to look whether it is there. */
export const app = {} as App
