/*
 * Drives page transitions and context updates through a test app whose plug-ins the test steers by
 * hand. A resolver that is run adds its name to a list and leaves its callback in a table, so a
 * test decides when and in which order data arrives, and compares the page's text after each step.
 * The list, the table and the hook that plug-ins call are shared by the whole module and therefore
 * reset before each test. One test builds a transition controller directly to count its wait
 * flags; the last ones check positions, clean-up and animation.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { pause } from '../../../test/support/pause.ts'
import { createTestApp } from '../../../test/support/testApp.ts'
import { app } from '../app.ts'
import { DataResolver, TileRenderer, TouchHandler } from '../elementBase.ts'
import type { LayoutDefinition, LayoutElement, LayoutTable, ResolverSpec } from './layout_types.ts'
import type { Tile } from './tile.ts'
import { TileTransitionController } from './transition_controller.ts'

/** The resolvers that have been started, and how to have them answer. */
let asked: string[] = []
let callbacks: Record<string, () => void> = {}
/** What a plug-in does beside its work. */
let whenAsked: (() => void) | undefined

/**
 * The order of steps matters: the name is noted first, then the hook runs, and the callback is
 * stored before the resolver fails or answers. A later run under the same name replaces the stored
 * callback, so an answer reaches the latest run.
 */
class Ask_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const name = String(this.getDefValue('name'))
    asked.push(name)
    whenAsked?.()
    // The data is fetched when the answer comes, not when the resolver starts, so a test can
    // change the object in between. It must be in the tile before the callback, which may draw the
    // tile at once.
    callbacks[name] = () => {
      Object.assign(this.tile.data, this.getDefValue('gives'))
      callback()
    }
    if (this.getDefValue('fails')) throw new Error('This resolver is broken.')
    // Calls back before Resolve returns, the case in which a transition has to finish
    // synchronously.
    if (this.getDefValue('atOnce')) callbacks[name]?.()
  }
}

/** Chooses its container's layout. */
class Choose_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    // The container's targetLayout maps this key to a layout name. Since the resolver runs again
    // in an update, a changed choice makes the key differ from the one noted when the layout was
    // chosen.
    this.setDataValue('contentKey', this.getContextValue('choice'))
    callback()
  }
}

/**
 * The text goes in as HTML, so '<br>' adds a line. A tile without text would show 'undefined',
 * which is why tiles that wait for their text start with an empty one.
 */
class Line_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    tile.UpdateHTML(`${tile.data['text']}`)
  }
}

/**
 * Gives a test a moment to step in while tiles are being drawn, as the Ask resolver does while
 * they are being built.
 */
class Plain_TouchHandler extends TouchHandler {
  override initializeTile(): void {
    whenAsked?.()
  }
}

/**
 * What is passed as more is spread last and replaces whole properties: a tile that passes its own
 * data must repeat the text in it.
 */
const text = (text: string, more?: LayoutElement): LayoutElement => ({ renderer: 'Line', data: { text }, ...more })
const ask = (name: string, more?: object): ResolverSpec => ({ resolver: 'Ask', name, ...more })
const layout = (elements: LayoutElement[], more?: Partial<LayoutDefinition>): { default: LayoutDefinition } => ({
  default: { layout: { numColumns: 1, layoutList: [[1, '#']] }, elements, ...more },
})

/**
 * The menu stands after the page, so the text of the whole app is that of the page followed by
 * 'menu'.
 */
const frame = layout([{ id: 'page', content: 'empty' }, text('menu')])
const open = (layouts: LayoutTable) =>
  createTestApp({
    layouts: { app: frame, empty: layout([]), loading: layout([text('Loading')]), ...layouts },
    renderers: { Line_Renderer },
    touchHandlers: { Plain_TouchHandler },
    resolvers: { Ask_Resolver, Choose_Resolver },
  })

/**
 * Looked up anew at each call, so that no test holds on to a tile that has been replaced.
 */
const pageTile = () => app.controller.GetContainer('page') as Tile
const shown = () => pageTile().element?.textContent
/**
 * The callback stays in the table, so a second answer without a new run calls the same one again.
 * An unknown name does nothing.
 */
const answer = (name: string) => callbacks[name]?.()

beforeEach(() => {
  asked = []
  callbacks = {}
  whenAsked = undefined
})
afterEach(() => {
  vi.restoreAllMocks()
})

test('a page whose data is at hand stands when the transition returns', () => {
  const controller = open({
    now: layout([text('title'), { content: 'inner', dataResolver: ask('inner', { atOnce: true }) }], {
      loadingLayout: 'loading',
    }),
    inner: layout([text(' and more', { dataResolver: ask('more', { atOnce: true }) })]),
  })
  // Each event adds two values, so the expected pair also proves that the event came once, after
  // the text was complete and the transition had been released.
  const seen: unknown[] = []
  const look = () => seen.push(shown(), controller.activeTransition)
  window.addEventListener('transitionEvent', look)
  controller.transition('page', 'now')
  expect(seen).toEqual(['title and more', null])
  window.removeEventListener('transitionEvent', look)
})

test('containers wait for their own data one after the other, tiles all together at the end', () => {
  const controller = open({
    example: layout(
      [
        { content: 'a', dataResolver: ask('rA') },
        text(' B', { dataResolver: ask('rB') }),
        { content: 'c', dataResolver: ask('rC') },
      ],
      { loadingLayout: 'loading' },
    ),
    a: layout([text('a1', { dataResolver: ask('ra1') })]),
    c: layout([text(' c1')]),
  })
  controller.transition('page', 'example')
  // Copies the list at each step, because the resolvers go on adding to the same array.
  const steps = [[...asked, shown()]]
  for (const name of ['rA', 'rC', 'rB', 'ra1']) {
    answer(name)
    steps.push([...asked, shown()])
  }
  // Resolving a container closes the current queue, so rC is not asked before rA has answered. The
  // tiles' resolvers wait in the final queue: after rC, both rB and ra1 are asked together. With
  // rB answered, ra1 still holds the page back, and its answer replaces 'Loading' by the finished
  // text.
  expect(steps).toEqual([
    ['rA', 'Loading'],
    ['rA', 'rC', 'Loading'],
    ['rA', 'rC', 'rB', 'ra1', 'Loading'],
    ['rA', 'rC', 'rB', 'ra1', 'Loading'],
    ['rA', 'rC', 'rB', 'ra1', 'a1 B c1'],
  ])
  expect(controller.GetContainer('page')).toBe(pageTile())
})

test('a transition started meanwhile wins, whatever the first one still gets', () => {
  const controller = open({
    slow: layout([{ content: 'inner', dataResolver: ask('slow') }], { loadingLayout: 'loading' }),
    inner: layout([text('too late')]),
    quick: layout([text('quick')]),
  })
  controller.transition('page', 'slow')
  controller.transition('page', 'quick')
  // The answer still reaches the first transition, but that one has been cancelled and runs no
  // further queue.
  answer('slow')
  expect(shown()).toBe('quick')
})

test('pages that come in containers side by side wait for their own data only', () => {
  const controller = open({
    both: layout([
      { id: 'left', content: 'empty' },
      { id: 'right', content: 'empty' },
    ]),
    a: layout([text('A', { dataResolver: ask('a') })], { loadingLayout: 'loading' }),
    b: layout([text('B', { dataResolver: ask('b') })], { loadingLayout: 'loading' }),
  })
  controller.transition('page', 'both')
  // The first two rounds open a page on the left and one on the right, the last two answer them.
  // Answering a fills the left side while the right keeps its loading text, hence 'ALoading'.
  const seen = ['a', 'b', 'a', 'b'].map((name, index) => {
    if (index < 2) controller.transition(index ? 'right' : 'left', name, {})
    else answer(name)
    return shown()
  })
  expect(seen).toEqual(['Loading', 'LoadingLoading', 'ALoading', 'AB'])
  expect(controller.activeTransition).toBeNull()
})

test.each([
  ['at hand', true],
  ['on the way', false],
])('a tab whose data is %s takes nothing from an update of the page around it', (_name, atOnce) => {
  const vehicle = { text: 'old ' }
  const controller = open({
    page: layout([text('', { dataResolver: ask('vehicle', { gives: vehicle }) }), { id: 'tab', content: 'first' }]),
    first: layout([text('first')]),
    second: layout([text('second', { dataResolver: ask('tab', { atOnce }) })]),
  })
  controller.transition('page', 'page')
  answer('vehicle')
  expect(shown()).toBe('old first')

  // The resolver's definition holds this object, so the next answer for the vehicle writes the new
  // text into the tile.
  vehicle.text = 'new '
  controller.UpdateContext({ vehicle: 2 }, true)
  controller.transition('tab', 'second', { tab: 2 })
  if (!atOnce) answer('tab')
  answer('vehicle')
  // The vehicle's answer may let work go on that asks for the tab's data again; this answers
  // whichever run is the latest.
  if (!atOnce) answer('tab')
  expect(shown()).toBe('new second')
})

test('an update that a tab cuts short still has its say in the layouts', () => {
  const content = { targetLayout: { one: 'one', two: 'two' } }
  const controller = open({
    page: layout([
      { content, dataResolver: 'Choose' },
      { id: 'tab', content: 'first' },
    ]),
    one: layout([text('1')]),
    two: layout([text('2')]),
    first: layout([text(' first', { dataResolver: ask('first') })]),
  })
  controller.transition('page', 'page', { choice: 'one' })
  answer('first')
  controller.UpdateContext({ choice: 'two' }, true)
  // Opens another page in the tab while the update still waits for 'first'. The new choice must
  // nevertheless exchange the layout of the container above, and the page built anew has its
  // original tab again.
  controller.transition('tab', 'empty', {})
  for (const _ of [1, 2]) answer('first')
  expect(shown()).toBe('2 first')
})

test('of two updates that wait for their data both are drawn', () => {
  const given = { text: 'old ' }
  const tile = (name: string) => text('', { id: name, dataResolver: ask(name, { gives: given }) })
  const controller = open({ page: layout([tile('a'), tile('b')]) })
  controller.transition('page', 'page')
  for (const name of ['a', 'b']) answer(name)
  given.text = 'new '
  // One update for each tile, the second started before the first has its data. If it displaced
  // the first, tile a would keep its old text on the screen.
  for (const name of ['a', 'b']) controller.UpdateContext({}, true, null, controller.GetContainer(name))
  for (const name of ['a', 'b']) answer(name)
  expect(shown()).toBe('new new ')
})

test('a resolver that fails delays nothing, one that never answers 20 s', async () => {
  const error = vi.spyOn(console, 'log').mockReturnValue()
  // One resolver throws and the other name is not registered; the tile has to appear without
  // either.
  const controller = open({
    broken: layout([text('shown', { dataResolver: [ask('broken', { fails: true }), 'Unknown'] })]),
    silent: layout([text('at last', { dataResolver: ask('silent') })], { loadingLayout: 'loading' }),
  })
  controller.transition('page', 'broken')
  expect(shown()).toBe('shown')
  expect(error).toHaveBeenCalledWith(expect.stringContaining('This resolver is broken.'))

  const now = performance.now()
  // Fixes the clock that the waiting time is measured by, while timers go on in real time. The
  // pause of 300 ms thus lets checks happen at 19.9 s without the limit being reached.
  const clock = vi.spyOn(performance, 'now').mockReturnValue(now)
  controller.transition('page', 'silent')
  clock.mockReturnValue(now + 19_900)
  await pause(300)
  expect(shown()).toBe('Loading')
  clock.mockReturnValue(now + 20_100)
  await vi.waitFor(() => expect(shown()).toBe('at last'))
})

test('a resolver can wait for those of another tile, and the page is finished once', () => {
  const controller = open({ empty: layout([]) })
  const finished = vi.fn()
  const transition = new TileTransitionController(finished)
  const tile = pageTile()
  // The listener gives back a wait of its own, as a resolver does that finishes as soon as the
  // other tile's data is there.
  const waiting = { OnOtherTileResolversComplete: vi.fn(() => transition.DecWaitFlag()) }
  const resolver = waiting as unknown as DataResolver
  expect(transition.ListenForTileResolverComplete(tile, resolver)).toBe(false)

  // Three waits are held, two of them for the tile. The first release leaves 2 and 1, so the
  // listener is not called. The second brings the tile to 0 and calls the listener, whose own
  // release takes the total from 2 to 1; only then does the outer release reach 0. The empty queue
  // opened by the constructor runs, and the transition finishes once.
  transition.IncWaitFlag(tile)
  transition.IncWaitFlag(tile)
  transition.IncWaitFlag()
  expect(transition.ListenForTileResolverComplete(tile, resolver)).toBe(true)
  transition.DecWaitFlag(tile)
  expect([transition.IsResolverRunningForTile(tile), waiting.OnOtherTileResolversComplete.mock.calls]).toEqual([
    true,
    [],
  ])
  transition.DecWaitFlag(tile)
  expect(waiting.OnOtherTileResolversComplete).toHaveBeenCalledExactlyOnceWith(tile)
  expect(finished).toHaveBeenCalledOnce()
  controller.dispose()
})

test('a second context update runs the resolvers that the first was still waiting for', () => {
  const controller = open({
    wheel: layout([{ content: 'inner' }]),
    inner: layout([text('wheel', { dataResolver: ask('data') })]),
  })
  controller.transition('page', 'wheel')
  answer('data')
  controller.UpdateContext({ choice: 1 }, true)
  controller.UpdateContext({ choice: 2 }, true)
  // One run for the building and one for each update, although the first update never got its
  // answer.
  expect(asked).toEqual(['data', 'data', 'data'])
})

test('a context update leaves a page that is being built alone and updates the app after it', () => {
  const controller = open({
    slow: layout([{ content: 'inner', dataResolver: ask('slow') }, text('page')]),
    inner: layout([text('inner ', { dataResolver: ask('tile') })]),
  })
  controller.transition('page', 'slow')
  controller.UpdateContext({ choice: 1 }, true)
  answer('slow')
  answer('tile')
  expect(shown()).toBe('inner page')
  // While the page is built, 'tile' has to wait for the answer of 'slow'. In the update that
  // follows both tiles exist already, so both are asked without an answer in between.
  expect(asked).toEqual(['slow', 'tile', 'slow', 'tile'])
})

test('a redraw of the app passes over a page that is being built', () => {
  const element = text('page', { dataResolver: ask('slow') })
  const controller = open({ slow: layout([element], { childStyleClass: 'line' }) })
  controller.transition('page', 'slow')
  controller.DoReRender(true)
  answer('slow')
  // The redraw must not start the resolver a second time, and the page must still be drawn with
  // its layout's class when the answer comes.
  expect(asked).toEqual(['slow'])
  expect(pageTile().element?.firstElementChild?.className).toBe('msnry_page line')
})

test('an update builds a page anew, once, when the keys that chose some of its layouts have changed', () => {
  const content = { targetLayout: { one: 'one', two: 'two' } }
  const controller = open({
    page: layout([
      { id: 'upper', content, dataResolver: 'Choose' },
      { id: 'lower', content, dataResolver: 'Choose' },
      text('!'),
    ]),
    one: layout([text('1')]),
    two: layout([text('2')]),
  })
  controller.transition('page', 'page', { choice: 'one' })
  const tile = controller.GetContainer('upper')
  // The key is still 'one', so the resolvers run but the container's tile stays the same object.
  controller.UpdateContext({}, true)
  expect([shown(), controller.GetContainer('upper') === tile]).toEqual(['11!', true])

  controller.UpdateContext({ choice: 'two' }, true)
  expect([shown(), controller.GetContainer('upper') === tile]).toEqual(['22!', false])
  // Both containers are out of date, yet the second finds the page already being rebuilt. Three
  // tiles, not more, show that it was filled once.
  expect(pageTile().container?.tileList.length).toBe(3)
  expect(document.getElementById('outercontainer')?.textContent).toBe('22!menu')
})

test.each([
  ['drawn', text('a', { touchHandler: 'Plain' })],
  ['built', { content: 'second', dataResolver: ask('redirect', { atOnce: true }) }],
])('a plug-in may open another page while one is being %s', (_when, element) => {
  const controller = open({ first: layout([element, text('b')]), second: layout([text('second')]) })
  const finished = vi.fn()
  window.addEventListener('transitionEvent', finished)
  whenAsked = () => {
    // Cleared before the transition starts, so that a plug-in run from within it does not open the
    // page again.
    whenAsked = undefined
    controller.transition('page', 'second')
  }
  controller.transition('page', 'first')
  window.removeEventListener('transitionEvent', finished)
  // The page that was given up must not announce itself: the one event belongs to the second page.
  expect([shown(), finished.mock.calls.length]).toEqual(['second', 1])
  expect(pageTile().container?.tileList.length).toBe(1)
  expect(document.getElementById('outercontainer')?.textContent).toBe('secondmenu')
})

test('a menu that listens for pages hears of each once', () => {
  const controller = open({ next: layout([text('next')]) })
  const menu = controller.app?.container?.tileList[1] as Tile
  const changed = vi.spyOn(menu, 'OnContainerChange')
  pageTile().container?.AddReresolveListener(menu)
  controller.transition('page', 'next', {})
  expect(changed).toHaveBeenCalledOnce()
})

test('a page that gets another height moves what stands below it, however deep it lies', () => {
  const controller = open({
    outer: layout([{ id: 'inner', content: 'low' }, text('below', { id: 'below' })]),
    low: layout([text('1', { id: 'text' })]),
    high: layout([text('1<br>2<br>3')]),
  })
  controller.transition('page', 'outer')
  const menu = () => controller.app?.container?.tileList[1]?.element?.offsetTop ?? 0
  const tops = () => [controller.elementMap['below']?.element?.offsetTop ?? 0, menu()]
  const [below = 0, foot = 0] = tops()
  const line = controller.elementMap['text']?.element?.offsetHeight ?? 0
  controller.transition('inner', 'high')
  // The inner page grows from one line to three, so both the tile below it and the menu outside
  // the page move down by two lines.
  expect(tops()).toEqual([below + 2 * line, foot + 2 * line])

  controller.transition('inner', 'low')
  // The transition has built the tile anew, so it is looked up again here. The update then covers
  // the inner container alone, and its second line must still move what lies outside by one line.
  Object.assign(controller.elementMap['text']!.data, { text: '1<br>2' })
  controller.UpdateContext({}, true, null, controller.elementMap['inner'])
  expect(tops()).toEqual([below + line, foot + line])
})

test('pages leave nothing behind', () => {
  const controller = open({
    page: layout([{ content: 'inner', dataResolver: ask('data') }], { loadingLayout: 'loading' }),
    inner: layout([text('page', { id: 'text', data: { text: 'page', listenForContextChange: true } })]),
  })
  const addListener = vi.spyOn(controller, 'addTileListener')
  const removeListener = vi.spyOn(controller, 'removeTileListener')
  const ids = () => Object.keys(controller.elementMap).length
  const before = ids()
  for (let round = 0; round < 3; round++) {
    controller.transition('page', 'page')
    // The first round stays unanswered, so the second one interrupts a page that is half built;
    // its tiles and listeners have to go as well.
    if (round) answer('data')
  }
  controller.transition('page', 'empty')
  // Counted with the empty page before and after, so any difference is an element left over from
  // the rounds.
  expect(ids()).toBe(before)
  expect(removeListener.mock.calls.length).toBe(addListener.mock.calls.length)
})

// From its place at 10px 50px the page is shifted by 300 px vertically or 400 px sideways, while
// the other coordinate stays: the top gives 50 - 300 = -250, the right 10 + 400 = 410.
test.each([
  ['top', '10px -250px'],
  ['bottom', '10px 350px'],
  ['left', '-390px 50px'],
  ['right', '410px 50px'],
] as const)('a page that flies in from the %s starts outside and ends in its place', async (flyinFrom, start) => {
  const controller = open({ flying: layout([], { flyinFrom, flyinTime: 0.01 }) })
  const { style } = pageTile().element as HTMLElement
  vi.spyOn(pageTile(), 'placeAround').mockReturnValue()
  // Stands in for drawing with a known place and size. It runs before the animation, which
  // therefore starts from these values.
  vi.spyOn(controller, 'DoRender').mockImplementation(() => {
    Object.assign(style, { left: '10px', top: '50px', width: '300px', height: '200px' })
  })
  controller.transition('page', 'flying')
  expect(`${style.left} ${style.top}`).toBe(start)
  await vi.waitFor(() => expect(`${style.left} ${style.top}`).toBe('10px 50px'))
})

test('a page that comes while the last one still moves ends in its place, and opaque', async () => {
  const controller = open({ flying: layout([], { flyinFrom: 'left' }), fading: layout([]) })
  const { style } = pageTile().element as HTMLElement
  const place = style.left
  for (const page of ['flying', 'fading', 'flying']) {
    controller.transition('page', page)
    // Short enough for the next page to come while the last is still moving. An animation that
    // took the position or opacity of that moment as its goal would miss the place noted at the
    // start.
    await pause(120)
  }
  await vi.waitFor(() => expect([style.opacity, style.left]).toEqual(['1', place]))
})
