/*
 * Draws three tiles about a vehicle from plain tile data: its title line, one value of a module on
 * a bar, and its armour. They differ in what a second drawing does. The title line is made anew
 * each time, the module keeps its elements and changes texts and bar, and the armour keeps its
 * title but replaces its lists. In each case a tile drawn twice shows its content once.
 */
import { DeltaBarInfograph } from '../../common/infographic.ts'
import {
  type DisplayText,
  fontEmToPx,
  getRequestedFontEmSize,
  RenderImgToElement,
  renderSingleLineTextDiv,
  romanizeNumber,
  updateSingleLineTextDiv,
} from '../../common/render_helper.ts'
import { keptElement } from '../../common/renderers/kept_element.ts'
import { createTitleWithIconsDiv } from '../../common/renderers/title_row.ts'
import { readRecord } from '../../core/data.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import { iconResolve, typeIconResolve } from '../../core/image_resolver.ts'
import { textResolve } from '../../core/localization.ts'
import type { Tile } from '../../core/tilex/index.ts'

// Our own screens show vehicles by composites. These are for those that come with a phone's plug-ins.

/** A vehicle's class, tier and name in one line. */
export class TankInfoTitle_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    const { type, level, name } = tile.data
    const width = tile.width ?? 0
    const height = fontEmToPx(getRequestedFontEmSize(tile, 2))
    const icon = document.createElement('img')
    RenderImgToElement(icon, { image: typeIconResolve(String(type)) ?? '' }, height, height)
    // Tier and name get fixed shares of the width: in 300 px, 30 and 210.
    const line = (text: DisplayText, share: number) =>
      renderSingleLineTextDiv(text, { tile, width: Math.floor(share * width), height, styleClass: 'font1 color3' })
    const row = document.createElement('div')
    row.className = 'tankinfotitle'
    // Centres the line: 24 px in a tile of 100 get a margin of 38. A tile without a height gets
    // none.
    row.style.marginTop = `${Math.floor(((tile.height ?? height) - height) / 2)}px`
    row.append(icon, line(romanizeNumber(Number(level)), 0.1), line(name as DisplayText, 0.7))
    tile.element?.replaceChildren(row)
  }
}

/**
 * `build` sets both, so `texts` alone tells whether the tile has been drawn before.
 */
interface ModuleCache {
  texts?: [title: HTMLElement, value: HTMLElement]
  bar?: DeltaBarInfograph
}

/** What a module reaches, on a bar between the least and the greatest that there is. */
export class ModuleInfograph_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    const { title, units, valmin, valmax, vallocalmax } = tile.data
    const cache = tile.cache as ModuleCache
    // In the order of `cache.texts`, since the update pairs them by index.
    const texts = [title as DisplayText, `${vallocalmax} ${textResolve(units)}`] as const
    if (cache.texts) for (const [index, text] of cache.texts.entries()) updateSingleLineTextDiv(text, texts[index])
    else this.build(tile, cache, texts)
    // Both are shares of the greatest value: 100, 300 and 400 give 0.25 and 0.75. The bar's scale
    // therefore starts at 0, not at `valmin`. This has to follow `build`, which creates the bar at
    // the first drawing.
    cache.bar?.setTargetState(Number(valmin) / Number(valmax), Number(vallocalmax) / Number(valmax))
    cache.bar?.tween(0)
  }

  private build(tile: Tile, cache: ModuleCache, [title, value]: readonly [DisplayText, DisplayText]): void {
    // Half the content height serves as icon size, line height and bar height. With 300 by 100 px
    // of room that is 50, which leaves 300 - 50 - 5 = 245 px for the texts and 240 for the bar.
    const size = Math.floor((tile.ContentHeight() ?? 0) / 2)
    const width = (tile.width ?? 0) - size - 5
    const icon = document.createElement('img')
    RenderImgToElement(icon, { image: iconResolve(String(tile.data['img'])) ?? '' }, size, size)
    const fontEm = getRequestedFontEmSize(tile, 1.5)
    cache.texts = [
      renderSingleLineTextDiv(title, { height: size, fontEm, styleClass: 'font1 color2' }),
      renderSingleLineTextDiv(value, { height: size, fontEm, styleClass: 'font1 color3' }),
    ]
    const heading = document.createElement('div')
    heading.append(...cache.texts)
    const information = document.createElement('div')
    information.style.width = `${width}px`
    information.append(heading)
    const row = document.createElement('div')
    row.className = 'moduleinfograph'
    row.append(icon, information)
    tile.element?.append(row)
    cache.bar = new DeltaBarInfograph()
    cache.bar.create(information, width - 5, size)
  }
}

/** The armour of turret and hull, side by side with its names. */
export class TankArmorStats_Renderer extends TileRenderer {
  override lockeys: readonly string[] = ['title']

  override RenderHTML(tile: Tile): void {
    const { title, turret, hull } = tile.data
    const { cache, element } = tile
    // Made once; without the cache, each drawing would append another title.
    if (!cache['title']) {
      cache['title'] = createTitleWithIconsDiv(tile.width ?? 0, null, String(title ?? ''), null, null, tile)
      element?.append(cache['title'] as HTMLElement)
    }
    const fontPx = fontEmToPx(getRequestedFontEmSize(tile, 1.5, 'body'))
    // Replacing both paragraphs lets changed plates show without leaving the old lists behind.
    keptElement(tile, 'armor', 'div').replaceChildren(
      createArmorParagraph('::label_turret', readRecord(turret), fontPx),
      createArmorParagraph('::label_hull', readRecord(hull), fontPx),
    )
  }
}

/**
 * The keys are in lower case, as the lookup lowers the names that come with the data.
 */
const armorLabels: Record<string, string> = {
  front: '::label_front',
  sides: '::label_sides',
  rear: '::label_rear',
}

/**
 * Builds a heading and a list with one line for each plate, in the order of the record's keys. An
 * empty record leaves the heading above an empty list.
 */
function createArmorParagraph(title: string, plates: Record<string, unknown>, fontPx: number): HTMLElement {
  const span = (text: string, styleClass: string) => {
    const element = document.createElement('span')
    element.className = styleClass
    // As text, so markup in a value is shown and not interpreted.
    element.textContent = text
    return element
  }
  const list = document.createElement('ul')
  list.className = 'leaders'
  for (const [side, thickness] of Object.entries(plates)) {
    // `Front` and `front` find the same label. Any side without one gets the fixed notice, and its
    // thickness is still shown.
    const label = armorLabels[side.toLowerCase()]
    const line = document.createElement('li')
    line.append(
      span(label ? textResolve(label) : 'ARMOR: Missing Localization String Lookup!', 'font1 color3'),
      span(`${thickness} ${textResolve('::measurement_mm')}`, 'font1 color3'),
    )
    list.append(line)
  }
  const paragraph = document.createElement('div')
  // The size is set once here, for the heading and the lines to inherit.
  Object.assign(paragraph.style, { margin: '20px 10px 0 40px', fontSize: `${fontPx}px` })
  paragraph.append(span(textResolve(title), 'font1 color4'), list)
  return paragraph
}
