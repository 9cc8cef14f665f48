import type { DataRecord } from '../data.ts'

/**
 * The format in which every screen, screen part, pop-up and frame is written. Screen files hold one `LayoutTable` each
 * and check it with `satisfies LayoutTable`.
 */
export type LayoutTable = Record<string, LayoutGroup>

/** The device sets a layout can be defined for, from the least to the most specific. */
export type SetType = 'default' | 'tablet_noNav' | 'tablet_withNav' | 'phone' | 'phone_withNav'

/** Other set names may stand in a group; no device looks for them. */
export type LayoutGroup = { [set in SetType]?: LayoutDefinition } & { [parked: string]: LayoutDefinition | undefined }

export interface LayoutDefinition {
  layout: LayoutConfig
  elements: readonly (string | LayoutElement)[]
  /** Shown in the target while the transition waits for resolvers. */
  loadingLayout?: string
  childStyleClass?: string
  background?: LayoutBackground
  /** False stops the container from scrolling even when its tile allows it. */
  scrolling?: boolean
  layoutName?: string
  debug?: string
  flyinFrom?: 'top' | 'bottom' | 'left' | 'right'
  /** Seconds. */
  flyinTime?: number
  neverAddToNavHistory?: boolean
  /**
   * A layout to which the page leads back when it comes without an entry of its own: what the user has opened from there
   * is behind him.
   */
  returnsTo?: string
  /** Context keys with which a step back brings the page as it was left, though they last on all others. */
  ownContext?: readonly string[]
  /** Neither the refresh button nor the app's return from the background leads away from what is typed or done here. */
  keepOnRefresh?: true
  /** Plug-ins that the app loads when a page first needs them. */
  plugins?: LatePlugins
}

/** Groups of plug-ins that no first screen shows. */
export type LatePlugins = 'clans' | 'shop'

export interface BackgroundImage {
  image: string
  /** Where it stands while it is the only one, in the words of style sheets; at the top when nothing is said. */
  position?: string
  width?: number
  height?: number
  /** At the foot it only shows where the tiles leave most of it free. */
  needsRoom?: true
}

export interface LayoutBackground {
  /** Wins over the images. */
  styleClass?: string
  top?: BackgroundImage
  bottom?: BackgroundImage
  color?: string
}

export type Orientation = 'portrait' | 'landscape'

/** The grid of a container. Sizes are px unless said otherwise. */
export interface LayoutConfig {
  numColumns: number
  /** One entry a child; children beyond the end use the last one. */
  layoutList: readonly SizeEntry[]
  /** Column width divided by row height. */
  tileAspectRatio?: number
  /** Percent of the usable width. */
  gutterPct?: number
  sideGutters?: boolean
  padding?: number
  paddingTop?: number
  paddingBottom?: number
  /** Border width of every child. */
  borderSize?: number
  topMargin?: number
  bottomMargin?: number
  containerBorderSize?: number
  containerBorderColor?: string
  containerBorderNoTop?: boolean
  fitToHeight?: boolean
  /** As a share of the width. In a lower container that doesn't scroll the grid is narrower, and stands in the middle. */
  leastHeight?: number
  /** Rows are fitted to the container's height. */
  pinBottom?: boolean
  noBottomMargin?: boolean
  /** Lets the container grow to its tiles. What lets it scroll is the `allowscroll` of its element. */
  allowscroll?: boolean
  scrollbarClass?: string
  orientation?: Orientation | 'any'
}

/**
 * Rows ("2.0" counts as a number), "#" for the content's height, "*" for the rest, or "18%", "18%w", "30%h". With
 * `pinBottom` the rest is shared out before the content is known: what a "#" row holds comes on top of the height.
 */
export type HeightCode = number | string

/** Column span and height; a bare "*" repeats the entry before it. */
export type SizeEntry = readonly [span: number, height: HeightCode] | '*'

/** An element is a tile (`renderer`), a container (`content`) or a reference to an element template (`elementDef`). */
export interface LayoutElement {
  renderer?: string
  content?: ContainerContent
  id?: string
  dataResolver?: ResolverSpec
  touchHandler?: string
  styleClass?: string
  data?: TileData
  allowscroll?: boolean
  /** A developer's element, built only while the configuration's `debugLayout` is on. */
  debug?: boolean
  layout?: { marginBottom?: number }
  /** Only plug-ins, `styleClass` and `data` count beside it. All else is the template's, also `id` and `layout`. */
  elementDef?: string
}

/** Element templates by name. A template never refers to another one. */
export type ElementTable = Record<string, LayoutElement>

/** A layout's name, or how to choose one. */
export type ContainerContent = string | ContentChoice

export interface ContentChoice {
  targetLayout?: string | Record<string, string>
  defaultLayout?: string
  /** The global context key whose value selects from the map. */
  contextItem?: string
  /** One container for each item of a list in the passed-down data. */
  list?: boolean
  listData?: string
  dataPropertyName?: string
  copyDataToContent?: Record<string, string>
}

/** A resolver's name, its settings, several side by side, or several one after another. */
export type ResolverSpec = string | ResolverDefinition | readonly ResolverSpec[]

/**
 * A resolver and its settings. A name that ends in "Ref" holds an address: with `saveToRef: 'text'`, what the resolver
 * writes as `saveTo` becomes the tile's `text`; with `shipIdRef: 'context.ship'` it reads its `shipId` from the context.
 * The name alone holds the value itself. A few resolvers, such as `AppVersion`, want the address itself as `saveTo`.
 *
 * `saveToRef` can also map the fields of an answer, or of each item in a list: see `ResultMapping` in
 * `resolver_data_controller.ts`. "Ref" works for what a plug-in looks up by name, as with `getValue`, not for what it
 * reads from the tile's data itself.
 */
export interface ResolverDefinition extends DataRecord {
  resolver?: string
  pipeline?: readonly ResolverSpec[]
  /**
   * The page can do without what this brings: when it fails, no error page comes, and the tile says so or stays empty. All
   * of a home screen is optional, since that is where an error page leads back to.
   */
  optional?: boolean
  /**
   * How long the page waits for what it can show later, ms; 9 s for all that is optional. What comes after that is drawn
   * into the page.
   */
  patience?: number
}

/** The data block of a tile. The engine reads the keys named here, all others belong to the tile's plug-ins. */
export interface TileData extends DataRecord {
  contentKey?: string | null
  listenForContextChange?: boolean
}
