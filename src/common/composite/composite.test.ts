/*
 * Runs composites on a real page and checks their pixels, their canvases and what their host is
 * told. The tests follow a composite from its size through building, loading, drawing and
 * animation to new data and destruction. A draw that is asked for comes with a later frame, so
 * tests wait for `drawn` before they look at pixels, except where an event has to draw at once.
 * The controller, the palette and the silenced console are set up afresh for each test, and the
 * page is emptied after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { box, colorAt, component, definitionOf, drawn, showComposite } from '../../../test/support/composite.ts'
import { app, type Controller } from '../../core/app.ts'
import { emit } from '../../core/groups.ts'
import { ImageResolver } from '../../core/image_resolver.ts'
import { tween } from '../../platform/tween.ts'
import { TextComponent } from '../infographic_components/text.ts'
import { compositeScaleFactor } from '../infographic_tools.ts'
import { Composite } from './composite.ts'
import { palette } from './library.ts'

const { controller } = app

beforeEach(() => {
  app.controller = { language: 'en', locale: 'en-US', imageResolver: new ImageResolver() } as Controller
  const color = (color: string) => ({ id: color, name: color, type: 'color' as const, color })
  palette.loadStyles({ styles: ['red', 'lime', 'blue'].map(color) })
  vi.spyOn(console, 'log').mockReturnValue()
})

afterEach(() => {
  app.controller = controller
  document.body.replaceChildren()
  vi.restoreAllMocks()
})

test('a composite without a height gets one from its proportions or from those of the tile', () => {
  const size = (width: number | undefined, height: number | undefined, data?: object) => {
    const composite = showComposite([], { tileSettings: { cols: 4, rows: 1 } })
    return Object.values(composite.calcSize(width, height, { ...data }))
  }
  // The missing side follows from the tile settings: 400 / 4 columns * 1 row = 100. In the next
  // line the tile's own `numRows` replaces the 1 row, so 300 / 2 * 4 = 600.
  expect(size(400, undefined)).toEqual([400, 100])
  expect(size(undefined, 300, { numRows: 2 })).toEqual([600, 300])
  expect(size(99.5, 20.4)).toEqual([100, 20])
})

test('components are drawn in their order, each on its rectangle', async () => {
  const composite = showComposite([
    box('below', 'red'),
    box('above', 'lime', { x: 0.5, width: 0.5 }),
    // Moved back inside.
    box('corner', 'blue', { x: 1, y: 1, width: 0.1, height: 0.1 }),
  ])
  await drawn(composite)
  expect(composite.canvas?.width).toBe(100 * compositeScaleFactor)
  expect([colorAt(composite, 25, 50), colorAt(composite, 75, 50)]).toEqual(['#ff0000', '#00ff00'])
  expect([colorAt(composite, 95, 95), colorAt(composite, 85, 95)]).toEqual(['#0000ff', '#ff0000'])
})

test('one component that fails neither stops the others nor moves them', async () => {
  const logErrorMsg = vi.fn()
  const components = [component('TextComponent'), box('good', 'lime', { x: 0.5, width: 0.5 })]
  const composite = showComposite(components, { logging: { logErrorMsg } })
  vi.spyOn(TextComponent.prototype, 'update').mockImplementation(function (this: TextComponent) {
    // Leaves five saved states and a shift behind before it throws. The renderer has to undo all
    // of that, or `good` would be drawn 500 pixels off its place.
    for (let state = 0; state < 5; state++) this.ctx.save()
    this.ctx.translate(500, 500)
    throw new Error('broken')
  })
  await drawn(composite)
  expect([colorAt(composite, 25, 50), colorAt(composite, 75, 50)]).toEqual(['', '#00ff00'])
  expect(logErrorMsg).toHaveBeenCalledExactlyOnceWith('broken', 'CompositeRender', null, expect.any(String))
})

test('a component of an unknown type is left out, and one that fails to start holds up nothing', async () => {
  vi.spyOn(TextComponent.prototype, 'initialize').mockImplementation(() => {
    throw new Error('broken')
  })
  const composite = showComposite([component('Nothing'), component('TextComponent'), box('good', 'lime')])
  expect(composite.components.map(({ definition }) => definition.design.id)).toEqual(['TextComponent', 'good'])
  expect(console.log).toHaveBeenCalledWith('No such component Nothing')
  // An error thrown while a component starts counts as ready, so nothing is left to wait for and
  // the composite is loaded without any `await`.
  expect(composite.loaded).toBe(true)
})

test('values grow from 0 to 1 once the animation is asked for; draws are gathered into one a frame', async () => {
  const update = vi.spyOn(TextComponent.prototype, 'update').mockReturnValue()
  const composite = showComposite([component('TextComponent')])
  composite.requestDraw()
  await drawn(composite)
  // Loading asks for a draw and so does the call above, yet the component is updated once. Before
  // any animation is asked for it gets 0.
  expect(update.mock.calls).toEqual([[0]])

  composite.requestAnimation()
  await vi.waitFor(() => expect(update).toHaveBeenLastCalledWith(1), { timeout: 3000 })
  const values = update.mock.calls.map(([pct]) => pct)
  expect(values).toEqual(values.toSorted((a, b) => a - b))
  composite.requestDraw()
  await drawn(composite)
  expect(update).toHaveBeenLastCalledWith(1)
})

test('only composites near the screen have a canvas, and hand it on', async () => {
  const spacer = document.createElement('div')
  const above = showComposite([box('box', 'red')])
  document.body.append(spacer)
  spacer.style.height = '3000px'
  const below = showComposite([box('box', 'lime')])
  await drawn(above)
  expect(below.canvas).toBeUndefined()
  const { canvas } = above

  // `scrollTo` moves the page at once, but the browser sends its own scroll event later. Emitting
  // one by hand lets the checks follow without waiting.
  const scroll = (y: number) => {
    scrollTo(0, y)
    emit('scroll', { type: 'scroll' })
  }
  scroll(3000)
  expect(above.canvas).toBeUndefined()
  // Both composites have the same size and so the same key in the canvas cache. It can be the same
  // canvas only if the one leaving gives it back before the one arriving asks.
  expect(below.canvas).toBe(canvas)
  expect(colorAt(below, 50, 50)).toBe('#00ff00')
  scroll(0)
  expect(colorAt(above, 50, 50)).toBe('#ff0000')
})

test('a composite draws into the container of an earlier one, in place of its picture', async () => {
  const others = [showComposite([]), showComposite([])]
  await drawn(others[0]!)
  const { container } = others[0]!
  // The canvas freed last is another one's.
  for (const composite of others) composite.destroy()
  const composite = new Composite(definitionOf([box('box', 'lime')]), 'box')
  // Has to come before `create`, which makes a container of its own only where none is set.
  composite.setElement(container!)
  composite.create(100, 100)
  await drawn(composite)
  expect([...container!.children]).toEqual([composite.canvas])
  const [canvas, around] = [composite.canvas!, container!].map((element) => element.getBoundingClientRect())
  expect(canvas).toEqual(around)
  composite.destroy()
})

test.each([
  ['tiles have moved', 'transitionEvent'],
  ['the keyboard has uncovered', 'resize'],
])('a composite that %s is drawn without any scrolling', async (_, event) => {
  const spacer = document.createElement('div')
  spacer.style.height = '3000px'
  document.body.append(spacer)
  const composite = showComposite([box('box', 'red')])
  // Asked for while the composite is still 3000 px down the page. Once the spacer is gone it lies
  // in view, but no scroll event says so; only the event of this row does.
  composite.requestDraw()
  spacer.remove()
  window.dispatchEvent(new Event(event))
  expect(colorAt(composite, 50, 50)).toBe('#ff0000')
})

test('new data reaches the components, and the host learns whether there is anything to draw', () => {
  const tile = { list: [1], components: { text: { text: 'a' } } }
  const composite = showComposite([component('TextComponent', { id: 'text', valueMode: 'text' })], { data: tile })
  const update = () => {
    const callback = vi.fn()
    composite.updateCompositeData(tile, callback)
    return callback.mock.calls
  }
  expect(update()).toEqual([[false]])
  tile.components.text.text = 'b'
  expect(update()).toEqual([[true]])
  expect(composite.getComponent('text')).toMatchObject({ design: { text: 'b' } })
  // The list is the same object as before, so comparing the components' values finds no
  // difference. Only the text made of the whole data shows that [1] has become [1, 2].
  tile.list.push(2)
  expect(update()).toEqual([[true]])
  // The reverse case: the tile is unchanged, but the component's value has drifted from it. That
  // update reports a change and brings `b` back, so the next one finds none.
  composite.getComponent('text')!.componentData['text'] = 'c'
  expect(update()).toEqual([[true]])
  expect(update()).toEqual([[false]])
})

test('what has taken long to load is drawn when it comes', async () => {
  // Only the clock is faked, while timers and frames go on as usual. Moving it by 21 s passes the
  // 20 s limit for loading without the test having to wait.
  vi.useFakeTimers({ toFake: ['Date'] })
  const loading: (() => void)[] = []
  vi.spyOn(TextComponent.prototype, 'initialize').mockImplementation((_, ready) => {
    if (ready) loading.push(ready)
  })
  const composite = showComposite([component('TextComponent')])
  vi.advanceTimersByTime(21_000)
  await drawn(composite)
  loading.pop()?.()
  await drawn(composite)

  const onUpdated = vi.fn()
  composite.updateCompositeData({}, onUpdated)
  loading.pop()?.()
  // A component that is not ready at once counts as changed, whatever the data says, and the
  // callback waits until it is.
  expect(onUpdated).toHaveBeenCalledExactlyOnceWith(true)
  vi.useRealTimers()
})

test('a destroyed composite reports nothing, draws nothing and takes its spinner along', async () => {
  vi.spyOn(TextComponent.prototype, 'initialize').mockReturnValue()
  const parent = document.createElement('div')
  document.body.append(parent)
  const composite = new Composite(definitionOf([component('TextComponent')]), 'text')
  // The spinner goes into the parent of the container, so the container must be on the page before
  // `create` builds the components.
  parent.append(composite.createElement(100, 100))
  const [onLoaded, onData] = [vi.fn(), vi.fn()]
  composite.create(100, 100, {}, onLoaded)
  composite.onEvent('data', onData)
  const text = composite.getComponent('TextComponent')!
  // The end of this tween would report a value to the host. `destroy` drops the listeners before
  // it ends the components, so `onData` must stay silent.
  text.addTween(tween({ x: 0 }, { x: 1, duration: 10, onComplete: () => composite.onValueChanged('x', 1) }))
  await vi.waitFor(() => expect(parent.querySelector('.spinner')).not.toBeNull())

  composite.destroy()
  expect(parent.querySelector('.spinner')).toBeNull()
  composite.requestDraw()
  composite.requestAnimation()
  composite.forceCompleteAnimations()
  // The callback still comes, as there are no components left to wait for. A host that goes on
  // only after its update is therefore not left hanging.
  const updated = vi.fn()
  composite.updateCompositeData({}, updated)
  expect(updated).toHaveBeenCalledOnce()
  expect([onLoaded, onData].flatMap(({ mock }) => mock.calls)).toEqual([])
})
