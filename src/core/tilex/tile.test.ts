/*
 * Checks a single tile: how a touch travels from it to handlers and parent tiles, how it sizes or
 * adopts its page element, when a redraw goes back to its renderer, and what it gives up when
 * destroyed. A new app is made before each test, because tiles reach their controller through the
 * global app object. Where real positions or scrolling matter, a helper puts the tile in the page
 * at a known offset.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { AppController } from '../../appController.ts'
import { TileRenderer, TouchHandler, type TouchResult } from '../elementBase.ts'
import { Tile } from './tile.ts'
import type { TouchController } from './touch_controller.ts'

const touchController = {} as TouchController
let controller: AppController

beforeEach(() => {
  controller = createTestApp()
})

/** A tile in the page, `top` px below its upper edge. */
function tileAt(top: number, parentTile: Tile | null, answer?: TouchResult) {
  const tile = new Tile(`at${top}`)
  tile.parentTile = parentTile
  // With a fixed corner the local coordinates are easy to tell: a page x of 15 becomes 5. The
  // elements are siblings in the body; only `parentTile` links the tiles.
  Object.assign(tile.EnsureElement().style, { position: 'absolute', left: '10px', top: `${top}px` })
  document.body.append(tile.EnsureElement())
  const handler = new TouchHandler()
  const OnTap = vi.spyOn(handler, 'OnTap').mockReturnValue(answer)
  tile.SetTouchHandler(handler)
  return { tile, handler, OnTap }
}

test('a tap goes up until a touch handler has taken it, each seeing it from its own corner', () => {
  const root = tileAt(0, null)
  const taking = tileAt(20, root.tile, true)
  const declining = tileAt(50, taking.tile)
  const failing = tileAt(60, declining.tile)
  const bare = tileAt(70, failing.tile)
  bare.tile.SetTouchHandler(null)
  failing.OnTap.mockImplementation(() => {
    throw new Error('This touch handler is broken.')
  })

  // The bare tile has no handler, and the error thrown by the next one counts as not taken. So the
  // tap climbs on: the tile at 50 sees y 25, the one at 20 sees 55, and its true answer stops the
  // climb before the root.
  bare.tile.OnTap(15, 75, touchController)
  expect(failing.OnTap).toHaveBeenCalledOnce()
  expect(declining.OnTap).toHaveBeenCalledExactlyOnceWith(declining.tile, 5, 25, touchController)
  expect(taking.OnTap).toHaveBeenCalledExactlyOnceWith(taking.tile, 5, 55, touchController)
  expect(root.OnTap).not.toHaveBeenCalled()
})

test('a drag keeps the place where it began in the tile', () => {
  const { tile, handler } = tileAt(20, null)
  const OnDrag = vi.spyOn(handler, 'OnDrag')
  const OnEndDrag = vi.spyOn(handler, 'OnEndDrag')
  // The start less the corner gives (5, 10). Moving the tile must not change that while the drag
  // lasts. The end drops the kept place, so the next drag measures anew and gets y 30.
  tile.OnDrag(15, 30, 0, 5, 0, touchController)
  tile.EnsureElement().style.top = '0px'
  tile.OnEndDrag(15, 30, 0, 20, 0, touchController)
  tile.OnDrag(15, 30, 0, 5, 0, touchController)
  expect(OnDrag.mock.calls.map(([, x, y]) => [x, y])).toEqual([
    [5, 10],
    [5, 30],
  ])
  expect(OnEndDrag).toHaveBeenCalledExactlyOnceWith(tile, 5, 10, 0, 20, 0, touchController)
})

test('touched parts give the data of the nearest registered element within the tile', () => {
  const { tile } = tileAt(0, null)
  tile.UpdateHTML('<p id="part"><b></b></p><i></i>')
  const element = tile.EnsureElement()
  const touched = (selector: string) => tile.GetTouchElementData(element.querySelector(selector))
  expect(touched('b')).toBeNull()
  tile.RegisterTouchElementDataById('part', 'data')
  // The body lies around the tile, so a search that did not stop at the tile's element would find
  // 'outside'.
  document.body.id = 'body'
  tile.RegisterTouchElementDataById('body', 'outside')
  expect([touched('b'), touched('i'), tile.GetTouchElementData(element)]).toEqual(['data', null, null])
  tile.RegisterTouchElementData(element, 'own')
  expect(touched('i')).toBe('own')
  document.body.removeAttribute('id')
})

test('ids for parts of a tile count up', () => {
  const tile = new Tile('tile_12')
  expect([tile.GenerateUniqueChildId(), tile.GenerateUniqueChildId()]).toEqual(['tile_12_0', 'tile_12_1'])
  expect(new Tile('').GenerateUniqueChildId()).toMatch(/^\d{13,}_0$/)
})

test('the element is as wide as the tile less its borders and paddings, and as high as its content', () => {
  const tile = new Tile('tile')
  Object.assign(tile, { borderSize: 2, padding: 5 })
  tile.SetSize(300, null)
  const { style } = tile.EnsureElement()
  // 300 less two borders of 2 and two paddings of 5 is 286. SetSize ran before there was an
  // element; EnsureElement applies the values on creating it.
  expect([style.width, style.height, style.borderWidth]).toEqual(['286px', '', '2px'])
  tile.SetSize(300, 40)
  expect(style.height).toBe('40px')
  Object.assign(tile.data, { topdivider: 'scanlight', bottomdivider: 'other' })
  expect(tile.ContentHeight()).toBe(30)
})

test('a tile takes over the element in the page that bears its id, and the markup if it has no data', () => {
  document.body.insertAdjacentHTML('beforeend', '<div id="start"><b>Hi</b></div>')
  const tile = new Tile('start')
  expect(tile.EnsureElement()).toBe(document.getElementById('start'))
  expect(tile.data).toEqual({ html: '<b>Hi</b>' })
})

test('a renderer that builds tiles of its own is asked again for a redraw', () => {
  const tile = new Tile('list')
  const items = vi.fn()
  class List extends TileRenderer {
    override RenderHTML(list: Tile): void {
      const item = new Tile(`item${items.mock.calls.length}`)
      items()
      list.AddTile(item)
      list.EnsureElement().append(item.EnsureElement())
      list.rerenderAsTile = true
    }
  }
  tile.SetRenderer(new List())
  tile.Render()
  const [first] = tile.container?.tileList ?? []
  // The first render gave the tile a container, so this one draws that and leaves the renderer
  // alone.
  tile.Render()
  expect(items).toHaveBeenCalledOnce()
  tile.Rerender()
  expect([items.mock.calls.length, first?.destroyed, tile.element?.childElementCount]).toEqual([2, true, 1])
  // The old container is now dropped without being destroyed, so the second item lives on and its
  // element stays beside the new one.
  tile.dontClearChildrenOnRerender = true
  const [second] = tile.container?.tileList ?? []
  tile.Rerender()
  expect([items.mock.calls.length, second?.destroyed, tile.element?.childElementCount]).toEqual([3, false, 2])
})

test('the divider above a list stays when the list is built anew', () => {
  class List extends TileRenderer {
    override RenderHTML(list: Tile): void {
      list.rerenderAsTile = true
      // The item gives the list a container; without one, Rerender would skip emptying the element
      // and forgetting the cached divider.
      list.AddTile(new Tile('item'))
      list.element?.append(document.createElement('ul'))
    }
  }
  const tile = new Tile('list')
  tile.SetData({ topdivider: 'scanlight' })
  tile.SetRenderer(new List())
  tile.Render()
  tile.Rerender()
  expect([...(tile.element?.children ?? [])].map(({ tagName }) => tagName)).toEqual(['DIV', 'UL'])
})

test('a tile leaves the tables of the controller when it goes, but not those entries that are no longer its own', () => {
  const [old, tile] = [new Tile('tile_1'), new Tile('tile_2')]
  const element = { id: 'name', data: { listenForContextChange: true } }
  old.configureFromLayoutElement(element)
  tile.configureFromLayoutElement(element)
  const renderer = new TileRenderer()
  const updated = vi.spyOn(renderer, 'OnContextUpdate')
  tile.SetRenderer(renderer)
  // The layout data has already made the tile a listener. A second registration would show as two
  // calls for one context update.
  tile.SetData({ listenForContextChange: true })

  // Both tiles claimed 'name' and the later one holds it, so the older must leave that entry
  // alone.
  old.Destroy()
  controller.UpdateContext({})
  expect([controller.GetContainer('name'), updated.mock.calls.length]).toEqual([tile, 1])
  tile.Destroy()
  controller.UpdateContext({})
  expect([controller.GetContainer('name'), updated.mock.calls.length]).toEqual([undefined, 1])
})

test('a saved scroll position comes back as far as the content still reaches', () => {
  const { tile } = tileAt(0, null)
  const element = tile.EnsureElement()
  Object.assign(element.style, { width: '100px', height: '400px', overflow: 'auto' })
  tile.UpdateHTML('<div style="height: 2000px"></div>')
  element.scrollTop = 900
  tile.SaveScrollInfo()
  tile.UpdateHTML('<div style="height: 1000px"></div>')
  element.scrollTop = 0
  // 900 was saved, but 1000 px of content in a 400 px box scrolls only to 600, where the browser
  // stops.
  tile.ApplyScrollInfo()
  expect(element.scrollTop).toBe(600)
})
