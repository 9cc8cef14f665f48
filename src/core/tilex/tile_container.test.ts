/*
 * Checks where a container puts its child tiles and how it scrolls, by laying out a whole app of a
 * given size and reading the measured places back from the page. A test describes its grid with
 * small helpers, shows it, and then looks tiles up from the root or by id through the controller
 * that the last call of `show` left behind. The blocks drawn have known heights, so the expected
 * numbers follow from column width, row height and the 5 px gap. The results depend on real
 * browser layout and on the few style rules added here.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { AppController } from '../../appController.ts'
import { AppConfig } from '../../config.ts'
import { TileRenderer } from '../elementBase.ts'
import { emit, onEvent } from '../groups.ts'
import type { LayoutBackground, LayoutConfig, LayoutDefinition, LayoutElement } from './layout_types.ts'
import type { Tile } from './tile.ts'

/** What the engine relies on of the app's sheets. */
const sheet = document.createElement('style')
sheet.textContent = '.scroll { overflow-y: auto } .noscroll { overflow: hidden } .edged { border-style: solid }'

let drawn: unknown[] = []

/** A block as high as its data says. */
class Block_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    // The order of drawing matters to the test of a tile that takes the rest, so each draw is
    // recorded.
    drawn.push(tile.data['name'])
    // As renderers do that measure: for a moment the page is shorter.
    tile.UpdateHTML('')
    // Reading the height forces a layout while the block is empty. Otherwise the browser would
    // never see the short page, and a redraw could not lose its scroll position.
    tile.GetElementHeight()
    tile.UpdateHTML(`<div style="height:${tile.data['high'] ?? 0}px">${tile.data['name'] ?? ''}</div>`)
  }
}

const block = (high: number, name?: string): LayoutElement => ({ renderer: 'Block', data: { high, name } })
const blocks = (...heights: number[]) => heights.map((high) => block(high))
/**
 * Unless `config` says otherwise, tiles span all four columns and are as high as their content.
 * The single list entry serves however many elements follow.
 */
const layout = (config: Partial<LayoutConfig>, elements: LayoutElement[], more?: Partial<LayoutDefinition>) => ({
  default: { layout: { numColumns: 4, layoutList: [[4, '#']], ...config }, elements, ...more } as LayoutDefinition,
})

let controller: AppController

/** Shows a layout over the whole app, which is `width` by `height` px. */
function show(definition: { default: LayoutDefinition }, width = 360, height = 640, others = {}): Tile {
  // The grid under test is the app's root layout; `others` holds those that elements name in
  // `content` or that a transition shows.
  controller = createTestApp({
    layouts: { app: definition, ...others },
    renderers: { Block_Renderer },
    width,
    height,
  })
  return controller.app as Tile
}

const childrenOf = (tile?: Tile | null) => tile?.container?.tileList ?? []
const placesOf = (tile: Tile) =>
  childrenOf(tile).map(({ element }) => {
    const { offsetLeft = 0, offsetTop = 0, offsetWidth = 0, offsetHeight = 0 } = element ?? {}
    return [offsetLeft, offsetTop, offsetWidth, offsetHeight]
  })

beforeEach(() => {
  // Appending the same element again moves it, so there is never a second copy of the sheet.
  document.head.append(sheet)
  drawn = []
})

test('a tile whose border makes it narrower stands in the middle of its columns', () => {
  const grid = { borderSize: 4, layoutList: [[4, 1]] } as const
  const root = show(layout(grid, blocks(0), { childStyleClass: 'edged' }))
  // Four columns of 86 and three gaps of 5 make 359. Two borders of 4 leave 351 for the tile, with
  // 4 px free on either side.
  expect(placesOf(root)).toEqual([[4, 0, 351, 86]])
})

test.each([
  ['without side gutters', false, [0, 182], 177, ['1px', '0px']],
  ['with side gutters', true, [0, 176], 171, ['7px', '5px']],
])('tiles stand in the grid with one gap between them, %s', (_name, sideGutters, lefts, width, margins) => {
  const root = show(
    layout(
      {
        layoutList: [
          [2, 1],
          [2, 1],
          [4, 1.5],
        ],
        sideGutters,
      },
      blocks(0, 0, 0),
    ),
  )
  // A row is as high as a column is wide. With side gutters, four columns of 83 and three gaps
  // make 347 of the 360 px, and the left margin is half the remaining 13, rounded up to 7. One and
  // a half rows also span half a gap: 83 * 1.5 + 2.5 = 127.
  const row = sideGutters ? 83 : 86
  expect(placesOf(root)).toEqual([
    [lefts[0], 0, width, row],
    [lefts[1], 0, width, row],
    [0, row + 5, 2 * width + 5, Math.floor(row * 1.5 + 2.5)],
  ])
  expect([root.element?.style.marginLeft, root.element?.style.marginRight]).toEqual(margins)
})

test('borders and paddings stay inside the tile', () => {
  const root = show(
    layout({ numColumns: 1, layoutList: [[1, 1]], tileAspectRatio: 3, borderSize: 2, padding: 10 }, blocks(0), {
      childStyleClass: 'edged',
    }),
    300,
  )
  const [tile] = childrenOf(root)
  expect([tile?.width, tile?.height]).toEqual([256, 69])
  // The style width leaves out the two borders of 2, which the measured width includes. The grid's
  // padding is not taken off here a second time, or the style would say 232px.
  expect([tile?.element?.style.width, tile?.element?.offsetWidth]).toEqual(['252px', 256])
})

test('a tile that takes the rest knows how high the others have become', () => {
  const config = {
    layoutList: [
      [4, 1],
      [4, '#'],
      [2, '*'],
      [2, 1],
    ],
  } satisfies Partial<LayoutConfig>
  const root = show(layout(config, [block(0, 'a'), block(80, 'b'), block(0, 'rest'), block(0, 'beside')]), 400, 400)
  const rowHeight = 95
  expect(childrenOf(root).map(({ height }) => height)).toEqual([rowHeight, null, 400 - rowHeight - 80, rowHeight])
  // The third tile is drawn last, since its 225 px are known only when 95 and 80 are taken from
  // 400. It still keeps its place to the left of the fourth.
  expect(drawn.slice(-4)).toEqual(['a', 'b', 'beside', 'rest'])
  expect(placesOf(root)[2]?.[0]).toBe(0)
})

test('a tile that takes the rest below a container waits until that is placed', () => {
  const root = show(
    layout(
      {
        layoutList: [
          [4, '#'],
          [4, '*'],
        ],
      },
      [{ content: 'bars' }, block(0)],
    ),
    360,
    400,
    {
      bars: layout({ noBottomMargin: true }, blocks(30, 40)),
    },
  )
  // 400 less the 30 and 40 of the two bars. Measured before the inner container is placed, the
  // bars would not count.
  expect(childrenOf(root)[1]?.height).toBe(330)
})

test('a grid that was shrunk to fit the height stands in the middle, however often it is drawn', () => {
  const root = show(layout({ numColumns: 5, fitToHeight: true, layoutList: [[1, 1]] }, blocks(0, 0)), 768, 92)
  // Any offset added to the previous one, instead of being worked out afresh, would push the tiles
  // further with each round.
  for (let round = 0; round < 10; round++) controller.DoReRender(true)
  controller.DoRender()
  expect(placesOf(root).map(([left]) => left)).toEqual([130, 234])
  const gradients = [...(root.element?.querySelectorAll<HTMLElement>('.leftgradient, .rightgradient') ?? [])]
  expect(gradients.map(({ style }) => `${style.width} ${style.height}`)).toEqual(['112px 92px', '118px 92px'])
})

test('a container has the border of its own grid and grows with its content', () => {
  const root = show(
    layout(
      {
        borderSize: 3,
        layoutList: [
          [4, '#'],
          [4, 1],
        ],
      },
      [{ id: 'inner', content: 'inner' }, block(0)],
    ),
    360,
    640,
    { inner: layout({ containerBorderSize: 2, containerBorderNoTop: true, topMargin: 4 }, blocks(50, 60)) },
  )
  const inner = controller.GetContainer('inner')
  // The container's own border of 2 wins over the 3 that the outer grid gives its tiles. With the
  // top side at 0, only the bottom border adds to the height.
  expect([inner?.borderSize, inner?.element?.style.borderWidth]).toEqual([2, '0px 2px 2px'])
  // Both blocks with a gap below each, the border, and the margins around the container.
  expect(placesOf(root)[1]?.[1]).toBe(4 + 50 + 60 + 2 * 5 + 2 + 5)
})

test('a page scrolls in its container and says so; the next one begins at the top', async () => {
  const page = { id: 'maincontent', content: 'long', allowscroll: true }
  show(
    layout(
      {
        pinBottom: true,
        layoutList: [
          [4, '*'],
          [4, '18%'],
        ],
      },
      [page, block(0, 'menu')],
    ),
    360,
    640,
    {
      long: layout({ scrollbarClass: 'bar' }, blocks(500, 500), { background: { styleClass: 'night' } }),
      short: layout({}, blocks(50)),
    },
  )
  const { element, container } = controller.GetContainer('maincontent') as Tile
  // Two blocks of 500 with a gap below each make 1010, so 439 px remain to scroll.
  expect([element?.offsetHeight, container?.scrollYMax, element?.className]).toEqual([
    571,
    1010 - 571,
    'msnry_outercontainer night bar scroll',
  ])
  const heard = vi.fn()
  const handle = onEvent('scroll', 'scroll', heard)
  element?.scrollTo(0, 300)
  // The browser sends scroll events some time after the call, so the test has to wait for one.
  await vi.waitFor(() => expect(heard).toHaveBeenCalled())
  handle.off()

  controller.UpdateContext({}, true)
  // A forced context update redraws the page in place and must keep the position, although the
  // blocks are empty for a moment. A transition, even to the same page, starts at the top unless a
  // position is passed last.
  expect([element?.scrollTop, container?.scrollYMax]).toEqual([300, 439])
  controller.transition('maincontent', 'long')
  expect(element?.scrollTop).toBe(0)
  controller.transition('maincontent', 'short')
  expect(element?.className).toBe('msnry_outercontainer scroll')
  controller.transition('maincontent', 'long', null, false, false, 200)
  expect(element?.scrollTop).toBe(200)
})

test('a background reaches the edges of the screen, or of the tile that it lies in, and all tiles keep their places', () => {
  const edges = (background?: LayoutBackground) => {
    const page = layout({ sideGutters: true }, blocks(10), { background })
    const root = show(layout({ sideGutters: true }, [{ content: 'page' }], { background }), 360, 640, { page }).element!
    const [inner, tile] = root.querySelectorAll('div')
    return [root, inner!, tile!].map((element) => element.getBoundingClientRect().left)
  }
  // Without a background the margins hold the root at 7 and the page 6 further in, at 13. With
  // one, both elements reach out to the edge of what surrounds them, while the innermost tile
  // stays at 13.
  expect(edges()).toEqual([7, 13, 13])
  expect(edges({ top: { image: 'a.png', position: 'center 20%' } })).toEqual([0, 7, 13])
  expect(controller.app?.element?.style.backgroundPosition).toBe('center 20%')
})

test('a background lies in the scrolled content, and goes with its page', () => {
  const picture = (image: string) => ({ image, width: 10, height: 10 })
  const background = { top: picture('a.png'), bottom: picture('b.png'), color: 'red' }
  show(layout({ layoutList: [[4, 4]] }, [{ id: 'maincontent', content: 'plain' }]), 360, 640, {
    plain: layout({}, blocks(10)),
    pictures: layout({}, blocks(10), { background }),
    classes: layout({}, blocks(10), { background: { ...background, styleClass: 'night sky' } }),
  })
  const { element } = controller.GetContainer('maincontent') as Tile
  const look = (page: string) => {
    controller.transition('maincontent', page)
    const { backgroundImage, backgroundPosition, backgroundAttachment, backgroundColor } = element?.style ?? {}
    return [backgroundImage, backgroundPosition, backgroundAttachment, backgroundColor, element?.className]
  }
  const place = 'msnry_outercontainer'
  // The pages are shown one after another in the same element, so each must also clear what the
  // last one set. With a `styleClass` the class stands in for the pictures, and only the colour is
  // still written to the style.
  expect(look('pictures')).toEqual([
    'url("a.png"), url("b.png")',
    'left top, left bottom',
    'local',
    'red',
    `${place} noscroll`,
  ])
  expect(look('classes')).toEqual(['', '', '', 'red', `${place} noscroll night sky`])
  expect(look('plain')).toEqual(['', '', '', '', `${place} noscroll`])
})

test.each([
  [550, '100%'],
  [600, '100%, 0px'],
])('below tiles of %i px a landscape at the foot has the size %s', (high, size) => {
  const landscape = { width: 400, height: 100, needsRoom: true } as const
  // At a width of 360 the 400 by 100 picture is 90 high. Tiles of 600 leave at most 40 of the 640
  // px, so the lower one gets size 0; the upper one keeps its size despite the same flag.
  const background = { top: { ...landscape, image: 'a.png' }, bottom: { ...landscape, image: 'b.png' } }
  const { element } = show(layout({}, blocks(high), { background }))
  // Not every browser writes it.
  expect(element?.style.backgroundSize.replaceAll(' auto', '')).toBe(size)
})

test('internal scrolling keeps to the range and to its setting', () => {
  const { container, element } = show(layout({ scrollbarClass: 'bar' }, blocks(1000)))
  container?.IncScroll(0, 50)
  expect(element?.scrollTop).toBe(0)
  AppConfig.useInternalScrolling = true
  const tops = [50, -100, 5000].map((dy) => {
    container?.IncScroll(0, dy)
    return element?.scrollTop
  })
  // The setting is shared by the whole module, so it is put back before the check, which may
  // throw.
  AppConfig.useInternalScrolling = false
  expect(tops).toEqual([50, 0, 1000 - 640])
})

test('when a tile has grown, the page that scrolls around it moves the others and scrolls further', () => {
  const page = { id: 'maincontent', content: 'page', allowscroll: true }
  show(layout({ layoutList: [[4, 4]] }, [page]), 360, 640, { page: layout({}, blocks(200, 100)) })
  const { container, element } = controller.GetContainer('maincontent') as Tile
  const [tile, next] = childrenOf(controller.GetContainer('maincontent'))
  // Four rows of 86 and three gaps make 359. The content, 200 + 5 + 100 + 5 = 310, fits, so there
  // is nothing to scroll.
  expect([element?.clientHeight, container?.scrollYMax, next?.element?.offsetTop]).toEqual([359, 0, 205])

  tile?.UpdateHTML('<div style="height:600px"></div>')
  // New markup alone does not move the neighbours; this event makes the grid around the tile lay
  // itself out again. The content is then 600 + 5 + 100 + 5 = 710, which leaves 351 to scroll.
  emit('global', { type: 'resize', tile, growing: true })
  expect([element?.clientHeight, container?.scrollYMax, next?.element?.offsetTop]).toEqual([359, 351, 605])
})

test('a container of fixed height keeps it over a redraw, one that may grow takes the height of its rows', () => {
  const root = show(layout({ layoutList: [[4, 1]] }, [{ content: 'fixed' }, { content: 'growing' }]), 360, 640, {
    fixed: layout({}, blocks(30, 30, 30)),
    growing: layout({ allowscroll: true }, blocks(30, 30, 30)),
  })
  const heights = () => placesOf(root).map(([, , , height]) => height)
  // Three blocks of 30 with a gap below each need 105. The fixed container stays at its single row
  // of 86.
  expect(heights()).toEqual([86, 105])
  controller.DoReRender(false)
  expect(heights()).toEqual([86, 105])
})

test('in a container as high as its content, what takes the rest of a pinned grid is as high as its own', () => {
  const operation = layout(
    {
      pinBottom: true,
      layoutList: [
        [4, 0.5],
        [4, '*'],
        [4, '*'],
      ],
    },
    [block(0), block(120), block(60)],
  )
  const root = show(layout({}, [{ content: 'operation' }, block(10)]), 360, 640, { operation })
  const [page, below] = childrenOf(root)
  // The container has no height of its own to share out, so the two '*' tiles fall back on their
  // content, 120 and 60. The first is half a row, 43.
  expect(placesOf(page!).map(([, , , height]) => height)).toEqual([43, 120, 60])
  expect(below?.element?.offsetTop).toBe(43 + 120 + 60 + 4 * 5)
})

test('a touched element belongs to the deepest tile around it', () => {
  const root = show(layout({}, [{ id: 'inner', content: 'inner' }]), 360, 640, { inner: layout({}, [block(10, 'x')]) })
  const inner = controller.GetContainer('inner') as Tile
  const [tile] = childrenOf(inner)
  // The block's markup bears no id, so the answer has to come from the tile around it.
  expect(root.FindTileByElementId(tile?.element?.firstElementChild as Element)).toBe(tile)
  expect(root.FindTileByElementId(inner.element as Element)).toBe(inner)
  expect(root.FindTileByElementId(root.element as Element)).toBe(root)
  expect(root.FindTileByElementId(document.body)).toBeNull()
})

test('the content area of a frame takes what the bars leave', () => {
  const frame = layout(
    {
      layoutList: [
        [4, '#'],
        [4, 2],
      ],
    },
    [block(70), { id: 'maincontent', content: 'page' }],
  )
  show(frame, 360, 640, { page: layout({}, blocks(10)) })
  // Its entry asks for two rows, 2 * 86 + 5 = 177, yet the area gets the whole 640 less the bar's
  // 70.
  expect(controller.GetContainer('maincontent')?.height).toBe(570)
})
