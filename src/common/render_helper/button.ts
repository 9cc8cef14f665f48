import { app } from '../../core/app.ts'
import { type DataRecord, looselyEqual } from '../../core/data.ts'
import { toggleClasses } from '../../core/render/classes.ts'
import { styleSizeString } from '../../core/render/fonts.ts'
import { RenderImgToElement } from '../../core/render/picture.ts'
import { renderSingleLineTextDiv } from '../../core/render/single_line.ts'
import { getFinaCalcHt, getFinaCalcWd } from '../../core/render/text.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { PatternTile } from '../infographic_tools.ts'
import { createItemElement, type ItemData } from './item_element.ts'
import { makeTilePattern, type PatternData } from './tile_pattern.ts'

/** The tile data of a button. */
export interface ButtonData extends ItemData {
  styleClass?: string
  /** Global context keys and values: the button is enabled when all values of one record match. */
  enabledIf?: readonly DataRecord[]
  enabledStyle?: string
  disabledStyle?: string
  /** Whether the button is enabled, as of the last render. */
  enabled?: boolean

  title?: string
  /** The title stands on that side of the picture; without this below it. */
  titleAlign?: 'left' | 'right'
  /** The title's share of the tile: of its width beside the picture, of its height below it. */
  titlePct?: number
  /** px */
  sideMargins?: number
  textAlign?: string
  titleBackground?: string

  pattern?: true | PatternData
  /** Centres picture and title together once the picture's size is known. */
  imgTight?: boolean
  disabledHideImg?: boolean
  hideImageDiv?: boolean

  buttonGroup?: string
  /** Global context keys and values that light the button. */
  contextToggle?: { on?: DataRecord }
  navToggle?: { on?: { targetContext?: DataRecord } }
  litClass?: string
  unlitClass?: string
}

/** What a button keeps between renders. */
export interface ButtonCache extends DataRecord {
  imgDiv?: HTMLElement
  /** The picture inside `imgDiv`. */
  imgElem?: HTMLImageElement
  titleDiv?: HTMLElement
  /** The room of `imgDiv`, px. */
  imgWidth?: number
  imgHeight?: number
  pattern?: PatternTile
  /** The classes that the last render gave the element. */
  classes?: string
}

/** Between picture and title of a tight button, px. */
const TIGHT_GAP = 10

const dataOf = (tile: Tile) => tile.data as ButtonData

/**
 * Paints a button. Its elements are built at the first render; later ones bring picture, classes and visibility up to
 * date. Whatever else is passed, group, title, conditions and toggles are those of the tile.
 *
 * @param titleRenderFunc makes the title in place of the usual layout: it keeps it in the tile's cache as `titleDiv`,
 *   and may change `imgWidth` and `imgHeight` there
 */
export function ButtonHelper_RenderButton(
  tile: Tile,
  titleRenderFunc?: ((tile: Tile) => void) | null,
  element?: HTMLElement | null,
  data?: ButtonData | null,
  cache?: ButtonCache | null,
  useWidth?: number | null,
  useHeight?: number | null,
): void {
  joinGroup(tile)
  updateLitState(tile)
  const target = element ?? tile.element
  if (!target) return
  const button = data ?? dataOf(tile)
  const parts = cache ?? (tile.cache as ButtonCache)
  const height = useHeight ?? tile.ContentHeight() ?? 0
  if (button.styleClass?.includes('border') && tile.borderSize !== 1) tile.SetBorderSize(1)
  if (!parts.imgDiv) buildButton(tile, titleRenderFunc, target, button, parts, useWidth ?? tile.width ?? 0, height)

  const { imgDiv, imgElem, titleDiv, imgWidth = 0, imgHeight = 0 } = parts
  if (imgElem) RenderImgToElement(imgElem, button, imgWidth, imgHeight, tile, () => tightenLayout(tile, button, parts))
  parts.pattern?.render()

  const enabled = updateEnabled(tile)
  const styleClass = [button.styleClass, enabled ? button.enabledStyle : button.disabledStyle].filter(Boolean).join(' ')
  writeStyleClass(tile, target, styleClass, parts)
  if (imgDiv && button.disabledHideImg) imgDiv.style.display = enabled ? 'inline-block' : 'none'
  if (imgDiv && button.hideImageDiv) {
    imgDiv.style.display = 'none'
    if (titleDiv) titleDiv.style.height = styleSizeString(height, 'px')
  }
  if (button.haslit) {
    toggleClasses(target, button.litState ? button.unlitClass : button.litClass, false)
    toggleClasses(target, button.litState ? button.litClass : button.unlitClass, true)
  }
}

function buildButton(
  tile: Tile,
  titleRenderFunc: ((tile: Tile) => void) | null | undefined,
  target: HTMLElement,
  button: ButtonData,
  parts: ButtonCache,
  width: number,
  height: number,
): void {
  const { sideMargins = 0, titleAlign, title, pattern } = button
  if (button.imgPct === undefined && !title) button.imgPct = 0.7
  parts.imgWidth = width - 2 * sideMargins
  parts.imgHeight = height
  if (titleRenderFunc) titleRenderFunc(tile)
  else renderTitle(tile, parts)

  const { titleDiv, imgWidth, imgHeight } = parts
  const imgDiv = createItemElement(button, imgWidth, imgHeight, null, null, parts)
  parts.imgDiv = imgDiv
  if (titleDiv && (titleAlign === 'left' || titleAlign === 'right')) {
    imgDiv.style.position = 'absolute'
    imgDiv.style[titleAlign === 'left' ? 'right' : 'left'] = styleSizeString(sideMargins, 'px')
  }
  if (titleDiv && titleAlign === 'left') target.append(titleDiv, imgDiv)
  else target.append(imgDiv, ...(titleDiv ? [titleDiv] : []))

  if (!pattern) return
  parts.pattern = makeTilePattern(tile.width ?? 0, imgHeight, pattern)
  parts.pattern.element.style.position = 'absolute'
  imgDiv.before(parts.pattern.element)
}

/** Puts the title below the picture or beside it, and leaves the picture the rest of the tile. */
function renderTitle(tile: Tile, parts: ButtonCache): void {
  const { title, titleAlign, titlePct, sideMargins = 0, textAlign = 'center', titleBackground } = dataOf(tile)
  if (!title) return
  const tileWidth = tile.width ?? 0
  const contentHeight = tile.ContentHeight() ?? 0

  let titleDiv: HTMLElement
  if (titleAlign === 'left' || titleAlign === 'right') {
    parts.imgWidth = (1 - (titlePct || 0.55)) * tileWidth
    const width = tileWidth - parts.imgWidth - 2 * sideMargins
    const pos = { top: 0, [titleAlign]: sideMargins }
    titleDiv = renderSingleLineTextDiv(title, { width, height: contentHeight, pos, textAlign, tile })
  } else {
    parts.imgHeight = (1 - (titlePct || 0.2)) * contentHeight
    const width = tileWidth - 2 * (tile.borderSize ?? 0) - 2 * sideMargins
    const pos = { bottom: 0, left: sideMargins }
    titleDiv = renderSingleLineTextDiv(title, { width, height: contentHeight - parts.imgHeight, pos, textAlign, tile })
  }
  if (titleBackground) {
    titleDiv.style.backgroundColor = titleBackground
    titleDiv.className = 'bordertop'
  }
  parts.titleDiv = titleDiv
}

function tightenLayout(tile: Tile, button: ButtonData, { imgDiv, imgElem, titleDiv }: ButtonCache): void {
  if (!button.imgTight || !imgDiv || !imgElem) return
  const imgWidth = Number.parseInt(imgElem.getAttribute('width') ?? '0', 10)
  const titleWidth = (titleDiv && getFinaCalcWd(titleDiv)) ?? 0
  const titleHeight = getFinaCalcHt(titleDiv) ?? 0
  const margin = styleSizeString(((tile.width ?? 0) - (imgWidth + titleWidth + TIGHT_GAP)) / 2, 'px')
  const [imgSide, titleSide] =
    button.titleAlign === 'right' ? (['left', 'right'] as const) : (['right', 'left'] as const)

  imgDiv.style.width = styleSizeString(imgWidth, 'px')
  imgDiv.style.marginLeft = imgElem.style.marginLeft = '0px'
  imgDiv.style[imgSide] = margin
  if (!titleDiv) return
  const line = titleDiv.querySelector('p')
  titleDiv.style.width = styleSizeString(titleWidth, 'px')
  if (line) line.style.width = titleDiv.style.width
  const height = Number.parseInt(titleDiv.style.height, 10) || titleDiv.offsetHeight
  if (titleHeight < height) {
    titleDiv.style.top = styleSizeString((height - titleHeight) / 2, 'px')
    titleDiv.style.height = styleSizeString(titleHeight, 'px')
  }
  titleDiv.style[titleSide] = margin
}

/** Tapping one button of a group puts out the others. */
function joinGroup(tile: Tile): void {
  const { buttonGroup } = dataOf(tile)
  if (!buttonGroup) return
  const group = app.controller.getButtonGroup(buttonGroup)
  if (group[tile.elementId] === tile) return
  // Groups outlive their screens.
  for (const [id, member] of Object.entries(group)) if (member.destroyed) delete group[id]
  group[tile.elementId] = tile
}

/** A toggle is lit while the global context holds the values that it sets. */
function updateLitState(tile: Tile): void {
  const data = dataOf(tile)
  const toggle = data.contextToggle?.on ?? data.navToggle?.on?.targetContext
  if (!toggle) return
  const { context } = app.controller
  data.litState = Object.entries(toggle).every(([key, value]) => looselyEqual(context[key], value)) ? 1 : 0
}

/** Gives the element the tile's classes and these, unless that is what the last render has written. */
export function writeStyleClass(
  tile: Tile,
  element: HTMLElement,
  styleClass: string,
  cache: Pick<ButtonCache, 'classes'>,
): void {
  const classes = `${tile.MakeClassString()} ${styleClass}`
  // Written afresh, the class text would take off the tap feedback, and the tap would never act.
  if (styleClass && classes !== cache.classes) element.className = cache.classes = classes
}

export function updateEnabled(tile: Tile): boolean {
  const data = dataOf(tile)
  const { context } = app.controller
  const holds = ([key, value]: [string, unknown]) =>
    (context[key] ?? null) !== null && looselyEqual(context[key], value)
  data.enabled = (data.enabledIf ?? []).some((condition) => {
    const entries = Object.entries(condition)
    return entries.length > 0 && entries.every(holds)
  })
  return data.enabled
}
