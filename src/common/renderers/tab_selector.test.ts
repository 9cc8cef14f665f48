/*
 * Taps and measures a row of tabs inside a test app, in a document with real layout and canvas.
 * `openTabs` builds the app around one row and one container, `tabAt` finds a tab's element by the
 * end of its id, and `isPainted` reads pixels back from the row's canvas. The tests first cover
 * which tabs count as selected, then what a tap does to context, page and history, and finally the
 * three forms of drawing. Each test opens its own app, since the helpers query the whole document.
 */
import { expect, test } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import { tap } from '../../../test/support/touch.ts'
import type { DataRecord } from '../../core/data.ts'
import { DataResolver } from '../../core/elementBase.ts'
import type { LayoutDefinition, LayoutElement } from '../../core/tilex/layout_types.ts'
import { tabStatusOf } from './tab_state.ts'

/**
 * Does nothing when asked to resolve, so a tile that waits for it stays unfinished. The layout
 * `slow` depends on that.
 */
class Silent_Resolver extends DataResolver {
  override Resolve(): void {}
}

const layoutOf = (...elements: LayoutElement[]): LayoutDefinition => ({
  layout: { numColumns: 1, layoutList: [[1, 0.1]], noBottomMargin: true },
  elements,
})

/**
 * The given data is spread last, so a test can replace the defaults, even `tabContext`. There is
 * no `target` by default, and a tap then changes the context alone.
 */
const tabs = (data: DataRecord): LayoutElement => ({
  renderer: 'TabDataSelector',
  touchHandler: 'TabDataSelector',
  id: 'tabs',
  data: {
    tabs: ['first', 'second', 'third'],
    tabContext: [{ page: 'a' }, { page: 'b' }, { page: 'c' }],
    doNotAnimate: true,
    ...data,
  },
})

function openTabs(data: DataRecord = {}, context: DataRecord = { page: 'a' }) {
  const controller = createTestApp({
    layouts: {
      app: { default: layoutOf(tabs(data), { content: 'pageA', id: 'details' }) },
      pageA: { default: layoutOf({ renderer: 'Text', data: { text: 'A' } }) },
      pageB: { default: layoutOf({ renderer: 'Text', data: { text: 'B' } }) },
      slow: { default: layoutOf({ renderer: 'Text', dataResolver: 'Silent' }) },
    },
    resolvers: { Silent_Resolver },
  })
  controller.UpdateContext(context, true)
  return controller
}

/**
 * Matches only the end of the id, because `addTab` puts the tile's own element id in front.
 */
const tabAt = (index: number) => document.querySelector(`[id$="_tabElement_${index}"]`) as HTMLElement

/** Whether the row's canvas is painted around that point. */
function isPainted(x: number, y: number): boolean {
  const canvas = document.querySelector('canvas') as HTMLCanvasElement
  const scale = devicePixelRatio
  // Reads a square of 3 by 3 px around the point, scaled to device pixels. Around (100, 1) at a
  // ratio of 2 it starts at (198, 0) and is 6 by 6.
  const pixels = canvas.getContext('2d')!.getImageData((x - 1) * scale, (y - 1) * scale, 3 * scale, 3 * scale)
  // Cleared pixels are zero in all four channels. Opaque black still counts as painted through its
  // alpha.
  return pixels.data.some(Boolean)
}

test.each<[string, DataRecord, DataRecord, boolean]>([
  ['a number and the text that holds it', { page: 1 }, { page: '1' }, true],
  ['false and a key that is missing', { all: false }, {}, true],
  ['false and a key that is null', { all: false }, { all: null }, false],
  ['a text and a key that is missing', { page: 'a' }, {}, false],
  ['one of two keys', { page: 'a', all: true }, { page: 'a' }, false],
  ['no key at all', {}, { page: 'a' }, true],
])('a tab is selected by its whole update: %s', (_name, update, context, expected) => {
  // One entry in `tabContext` gives one entry in the status, although the row has three titles.
  const controller = openTabs({ tabContext: [update] }, context)
  expect(tabStatusOf(controller.elementMap['tabs']!)).toEqual([expected])
})

test('a tap chooses the value and its page, and remembers both', async () => {
  const controller = openTabs({ target: 'details', targetLayout: ['pageA', 'pageB', 'pageA'] })
  const before = controller.curNavEntry
  await tap(tabAt(1))
  expect(controller.context['page']).toBe('b')
  expect(controller.elementMap['details']?.element?.textContent).toBe('B')
  expect(controller.curNavEntry).not.toBe(before)
  expect(controller.curNavEntry?.context['page']).toBe('b')
})

test('the tab that shows already gets no second step back', async () => {
  const controller = openTabs({ target: 'details', targetLayout: ['pageA', 'pageB', 'pageA'] })
  await tap(tabAt(2))
  const entry = controller.curNavEntry
  // The container shows `pageA` and the context already holds `c`, so this tap adds no entry.
  await tap(tabAt(2))
  expect(controller.curNavEntry).toBe(entry)
  // The first tab has the same layout as the third, but its context differs (`a` against `c`).
  // That alone makes it a new step.
  await tap(tabAt(0))
  expect(controller.curNavEntry).not.toBe(entry)
})

test('a tapped tab is lit while its page is still on the way', async () => {
  openTabs({ target: 'details', targetLayout: ['pageA', 'slow', 'pageA'], selectedColor: 'rgb(255, 51, 0)' })
  await tap(tabAt(1))
  expect(tabAt(1).querySelector('p')!.style.color).toBe('rgb(255, 51, 0)')
})

test('without a page a tap changes the context alone; the row stays in its place', async () => {
  const controller = openTabs({ selectedColor: 'rgb(255, 51, 0)', unselectedColor: 'rgb(102, 102, 102)' })
  const colors = () => [0, 1, 2].map((index) => getComputedStyle(tabAt(index).querySelector('p')!).color)
  // Kept as text, so that the places before and after compare by their numbers.
  const place = () => JSON.stringify(tabAt(1).getBoundingClientRect())
  const [placeBefore, entryBefore] = [place(), controller.curNavEntry]
  expect(colors()).toEqual(['rgb(255, 51, 0)', 'rgb(102, 102, 102)', 'rgb(102, 102, 102)'])
  await tap(tabAt(2))
  expect(colors()).toEqual(['rgb(102, 102, 102)', 'rgb(102, 102, 102)', 'rgb(255, 51, 0)'])
  expect(place()).toBe(placeBefore)
  expect(controller.curNavEntry).toBe(entryBefore)
  expect(document.querySelectorAll('canvas')).toHaveLength(1)
})

test('the selected tab is raised, and its outline runs below the whole row', () => {
  openTabs({ borderColor: '#ff3300' }, { page: 'b' })
  const { width, height } = document.querySelector('canvas')!.getBoundingClientRect()
  const tabWidth = Math.floor(width / 3)
  // The selected tab's top line runs at y = 1 and that of the others at y = 5. With a width of 2
  // px they cover rows 0 to 1 and 4 to 5, so a probe at y = 1, which reads rows 0 to 2, meets only
  // the first.
  expect(isPainted(1.5 * tabWidth, 1)).toBe(true)
  expect(isPainted(0.5 * tabWidth, 1)).toBe(false)
  expect(isPainted(0.5 * tabWidth, 5)).toBe(true)
  expect([0.5, 2.5].map((tab) => isPainted(tab * tabWidth, height - 1))).toEqual([true, true])
  // The outline goes up and over the selected tab, which leaves its bottom open.
  expect(isPainted(1.5 * tabWidth, height - 1)).toBe(false)
})

test('rounded tabs stand in the middle, with gaps of 10 px', () => {
  // A divider width of 0 counts as not given, hence the gap of 10 px.
  openTabs({ roundedTabs: true, selectedColor: '#ff3300', unselectedColor: '#666666', dividerWidth: 0 })
  const [first, second, third] = [0, 1, 2].map((index) => tabAt(index).getBoundingClientRect())
  expect(second!.left - first!.right).toBe(10)
  expect(first!.left).toBeCloseTo(360 - third!.right, 0)
  // The probe falls into the corner that the first tab's rounding leaves empty. The second tab has
  // square corners and is painted there.
  expect(isPainted(first!.left + 1, 2)).toBe(false)
  expect(isPainted(second!.left + 2, 2)).toBe(true)
})

test('icon tabs light the icon of the selected tab', () => {
  openTabs({ icons: ['one', 'two', 'three'], selectedColor: '#19a5a5', underlineThickness: 4 })
  const sources = [...document.querySelectorAll('img')].map(({ src }) => src.split('/').at(-1))
  expect(sources).toEqual(['one_lit1.png', 'two.png', 'three.png'])
  const { height } = document.querySelector('canvas')!.getBoundingClientRect()
  // On a row of 360 px each tab takes 120, so 60 and 180 are the middles of the first two. The
  // second stays blank because no `unselectedColor` is given.
  expect([60, 180].map((x) => isPainted(x, height - 2))).toEqual([true, false])
})
