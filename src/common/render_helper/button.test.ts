/*
 * Renders buttons through a test app and measures what came out: places in pixels, picture
 * sources, class names and group members. The tests mostly share one path: createButtons lays out
 * a page, stores its controller and returns the tiles, whose first render has already filled the
 * cache with the picture and title elements. Tests of later behaviour then change the context or
 * the element and call Render again. Because the controller is shared, a test must create its own
 * page before it reads the context, groups or element map.
 */
import { expect, test, vi } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import type { AppController } from '../../appController.ts'
import type { Tile } from '../../core/tilex/index.ts'
import type { ButtonCache, ButtonData } from './button.ts'

/**
 * A picture drawn here and passed as a data URL needs no image file, and its size is known to be
 * 10 x 10 px.
 */
const square = document.createElement('canvas')
square.width = square.height = 10
const image = square.toDataURL()

/**
 * Replaced by each page that is created, so it belongs to the page built last.
 */
let controller: AppController

/** A page of buttons, each 200 x 100 px. */
function createButtons(...buttons: ButtonData[]): Tile[] {
  // The ids follow the order of the arguments, which lets the tiles be found again as button0,
  // button1 and so on.
  const elements = buttons.map((data, index) => ({ renderer: 'Button', id: `button${index}`, data }))
  // At a width of 200 px, the ratio of 2 gives the height of 100 px on which the expected places
  // rest.
  const layout = { numColumns: 1, layoutList: [[1, 1]] as const, tileAspectRatio: 2 }
  controller = createTestApp({
    layouts: { app: { default: { layout, elements } } },
    width: 200,
  })
  return buttons.map((_, index) => controller.elementMap[`button${index}`] as Tile)
}

const createButton = (data: ButtonData) => createButtons(data)[0] as Tile
const cacheOf = (tile: Tile) => tile.cache as ButtonCache

/** left, top, width and height inside the tile, px. */
function placeIn(tile: Tile, element?: Element): number[] {
  const outer = (tile.element as HTMLElement).getBoundingClientRect()
  const { left, top, width, height } = (element as HTMLElement).getBoundingClientRect()
  // Subtracting the tile's own corner makes the numbers independent of where the tile stands on
  // the page; rounding removes fractions of a pixel.
  return [left - outer.left, top - outer.top, width, height].map(Math.round)
}

// Picture place first, then title place. Below: a titlePct of 0.4 leaves (1 - 0.4) * 100 = 60 px
// of height to the picture. At the left: the picture gets (1 - 0.75) * 200 = 50 px, the title 200
// - 50 - 2 * 20 = 110 px, and the margin of 20 px puts the picture at 200 - 20 - 50 = 130. At the
// right, the default share of 0.55 gives 90 and 110 px.
test.each<[string, ButtonData, number[], number[]]>([
  ['below the picture', { title: 'Go', titlePct: 0.4 }, [0, 0, 200, 60], [0, 60, 200, 40]],
  [
    'at the left',
    { title: 'Go', titleAlign: 'left', titlePct: 0.75, sideMargins: 20 },
    [130, 0, 50, 100],
    [20, 0, 110, 100],
  ],
  ['at the right', { title: 'Go', titleAlign: 'right' }, [0, 0, 90, 100], [90, 0, 110, 100]],
])('the title stands %s', (_name, data, picturePlace, titlePlace) => {
  const tile = createButton({ ...data, image })
  const { imgDiv, titleDiv } = cacheOf(tile)
  expect(placeIn(tile, imgDiv)).toEqual(picturePlace)
  expect(placeIn(tile, titleDiv)).toEqual(titlePlace)
})

test('the picture follows the lit state at every render, on the same elements', () => {
  const data = {
    img: 'gun',
    haslit: true,
    litClass: 'lit bright',
    unlitClass: 'dark',
    contextToggle: { on: { side: 1 } },
  }
  const tile = createButton(data)
  const { imgElem } = cacheOf(tile)
  const element = tile.element as HTMLElement
  expect([imgElem?.getAttribute('src'), element.className.trim()]).toEqual([
    expect.stringMatching(/gun\.png$/),
    expect.stringMatching(/dark$/),
  ])

  // The toggle holds the number 1 and the context the text '1': the comparison is loose, so this
  // lights the button.
  controller.context['side'] = '1'
  // The lit state is worked out only during a render; changing the context alone alters nothing on
  // the element.
  tile.Render()
  expect(cacheOf(tile).imgElem).toBe(imgElem)
  expect(element.querySelectorAll('img')).toHaveLength(1)
  expect(imgElem?.getAttribute('src')).toMatch(/gun_lit1\.png$/)
  expect([element.classList.contains('bright'), element.classList.contains('dark')]).toEqual([true, false])
  // Without a title and without an imgPct of its own, the button gets 0.7 written into its data
  // when it is first built.
  expect(tile.data['imgPct']).toBe(0.7)
})

// The records are alternatives, while the values inside one record must hold together. A key
// missing from the context never matches, not even null, and an empty record does not count as
// fulfilled.
test.each<[string, ButtonData['enabledIf'], boolean]>([
  ['all values of a record match', [{ a: 1, b: 'x', c: true }], true],
  ['one of two records matches', [{ a: 2 }, { b: 'x' }], true],
  ['a value differs', [{ a: 1, b: 'y' }], false],
  ['a value is missing', [{ none: null }], false],
  ['a record is empty', [{}], false],
  ['there is no condition', undefined, false],
])('whether a button is enabled when %s', (_name, enabledIf, enabled) => {
  const tile = createButton({ enabledStyle: 'on', disabledStyle: 'off', disabledHideImg: true, image, enabledIf })
  // The first render ran before these values existed, so the second one has to bring the state up
  // to date. The text '1' for c must match true in the first case.
  Object.assign(controller.context, { a: 1, b: 'x', c: '1' })
  tile.Render()
  expect(tile.data['enabled']).toBe(enabled)
  expect(tile.element?.className).toMatch(enabled ? / on$/ : / off$/)
  expect(cacheOf(tile).imgDiv?.style.display).toBe(enabled ? 'inline-block' : 'none')
})

// The class text is compared with the one the last render wrote, not with what the element carries
// now. A class added in between therefore survives as long as the button's own classes stay the
// same.
test('a render in between leaves the tap feedback running', () => {
  const tile = createButton({ styleClass: 'tilex' })
  tile.element?.classList.add('uifeedback')
  tile.Render()
  expect(tile.element?.className).toMatch(/ tilex uifeedback$/)
})

test('a class with a border makes the border 1 px wide', () => {
  // The word border anywhere in the class text is enough, here as part of border2. The border is
  // set before the title is built, so the title's width already allows for it.
  const tile = createButton({ styleClass: 'tilex4 border2', title: 'Go' })
  expect([tile.borderSize, tile.element?.style.borderWidth]).toEqual([1, '1px'])
  // 2 px for the border of the tile, 2 px for the title's own.
  expect(cacheOf(tile).titleDiv?.getAttribute('useWidth')).toBe('196')
})

test('a group holds the buttons of the page that is shown', () => {
  const [first, second] = createButtons({ buttonGroup: 'sides' }, { buttonGroup: 'sides' }) as [Tile, Tile]
  // The tile is already in its group, so a further render must neither add it twice nor change the
  // order.
  first.Render()
  const group = controller.getButtonGroup('sides')
  expect(Object.values(group)).toEqual([first, second])
  // The group object fetched above is kept across the page change, so its entries have to be
  // replaced in place: destroyed tiles leave when a new one joins.
  controller.goHome()
  expect(Object.values(group)).toEqual([controller.elementMap['button0'], controller.elementMap['button1']])
})

test('items of a list that is built anew take the places of the old ones in their group', () => {
  const data = {
    listItemRenderer: 'Button',
    rerenderOnUpdate: true,
    listdata: [{ title: 'a', buttonGroup: 'rows' }],
  }
  const layout = { numColumns: 1, layoutList: [[1, 1]] as const, tileAspectRatio: 2 }
  const elements = [{ renderer: 'TileList', id: 'list', data }]
  controller = createTestApp({ layouts: { app: { default: { layout, elements } } }, width: 200 })
  const list = controller.elementMap['list'] as Tile
  controller.DoReRender(true, list)
  const [member] = Object.values(controller.getButtonGroup('rows'))
  // Compared by identity, since an old tile with equal contents must not pass. Comparing to a
  // boolean also keeps whole tiles out of a failure message.
  expect(member === list.container?.tileList[0]).toBe(true)
})

test('a tight button centres picture and title together', async () => {
  const tile = createButton({ image, title: 'Go', titleAlign: 'left', imgTight: true, imgPct: 0.25 })
  const { imgDiv, titleDiv } = cacheOf(tile)
  // The tight layout runs only once the picture's size is known, hence the wait. The default title
  // share leaves 90 px for the picture; a quarter of that is 22.5, and the box takes the whole
  // pixels.
  await vi.waitFor(() => expect(imgDiv?.style.width).toBe('22px'))
  const [titleLeft = 0, titleTop = 0, titleWidth = 0, titleHeight = 0] = placeIn(tile, titleDiv)
  const [pictureLeft = 0, , pictureWidth = 0] = placeIn(tile, imgDiv)
  expect(pictureLeft - titleLeft - titleWidth).toBeGreaterThanOrEqual(10)
  // Title and picture get the same outer margin, half of what remains after both widths and the
  // gap. One pixel is allowed because the places are rounded.
  expect(Math.abs(titleLeft - (200 - pictureLeft - pictureWidth))).toBeLessThanOrEqual(1)
  expect(Math.abs(titleTop - (100 - titleTop - titleHeight))).toBeLessThanOrEqual(1)
})

test('a button without its picture box gives the title the whole height', () => {
  const tile = createButton({ image, title: 'Go', hideImageDiv: true })
  const { imgDiv, titleDiv } = cacheOf(tile)
  // With the picture box shown, the default share would leave the title only 20 of the 100 px.
  expect([imgDiv?.style.display, titleDiv?.style.height]).toEqual(['none', '100px'])
})

test('a pattern lies behind the picture', () => {
  // Fill and stroke have the same colour, so the pixel read below is red whichever of the two
  // covers it.
  const { pattern, imgDiv } = cacheOf(
    createButton({ image, pattern: { fillColor: '#ff0000', strokeColor: '#ff0000' } }),
  )
  expect(pattern?.element.nextElementSibling).toBe(imgDiv)
  const colour = pattern?.element.getContext('2d')?.getImageData(5, 5, 1, 1).data
  expect([...(colour ?? [])]).toEqual([255, 0, 0, 255])
})
