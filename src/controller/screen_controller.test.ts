/*
 * Drives a test app through transitions, context updates, turns of the screen and history, and
 * judges it mainly by which tiles are drawn and in what order. Plug-ins made for the tests write
 * tile names into shared arrays, and a resolver holds its page back until the test answers, so a
 * page can be caught half way. The phone is faked by replacing globals and sending window events
 * by hand, all of which is undone after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../test/support/testApp.ts'
import type { AppController } from '../appController.ts'
import { DataResolver, TileRenderer } from '../core/elementBase.ts'
import { onEvent } from '../core/groups.ts'
import type { Tile } from '../core/tilex/index.ts'
import type { LayoutElement, LayoutTable, Orientation } from '../core/tilex/layout_types.ts'

const drawn: unknown[] = []
const heard: unknown[] = []

class Noted_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    drawn.push(tile.data['name'])
  }
  override OnContextUpdate(tile: Tile): void {
    heard.push(tile.data['name'])
  }
}

/**
 * The callback of the latest Late_Resolver run. A new run overwrites it, so a page that is rebuilt
 * has to be answered again.
 */
let answer: () => void

/** Draws for the choice in the context, and forgets it when it goes. */
class Choice_Renderer extends TileRenderer {
  /**
   * The last argument writes the null into the current history entry too, so a rebuild that
   * destroys this tile would lose the choice if it weren't kept elsewhere.
   */
  override Destroy(): void {
    controller.UpdateContext({ choice: null }, false, null, null, true)
  }
}

class Late_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    answer = callback
  }
}

const noted = (name: string): LayoutElement => ({
  renderer: 'Noted',
  id: name,
  data: { name, listenForContextChange: true },
})

/**
 * In 'app' the menu stands beside 'maincontent', so 'menu' among the drawn names shows that more
 * than the container was redrawn. A page put into 'content' replaces both.
 */
const layouts = {
  app: column(0.5, { id: 'maincontent', content: 'home' }, noted('menu')),
  home: column(0.5, noted('home')),
  list: column(0.5, noted('list')),
  video: column(0.5, noted('video')),
  late: column(0.5, { ...noted('late'), dataResolver: 'Late' }),
  form: column(
    0.5,
    { renderer: 'TextBox', data: { textType: 'search', updateContext: 'search', minLength: 3 } },
    { renderer: 'TextBox', data: { valueGroup: 'clan_name', value: 'The Owls' } },
    { renderer: 'TextBox', data: { textType: 'search', updateContext: 'untouched' } },
    { renderer: 'Choice', dataResolver: 'Late' },
  ),
  payment: { default: { ...column(0.5, noted('payment')).default!, keepOnRefresh: true } },
  code: { default: { ...column(0.5, noted('code')).default!, keepOnRefresh: true } },
} satisfies LayoutTable

let controller: AppController

beforeEach(() => {
  controller = createTestApp({ layouts, renderers: { Noted_Renderer, Choice_Renderer }, resolvers: { Late_Resolver } })
  drawn.length = heard.length = 0
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

// A null context leaves needsFullRerender off, and so does firstRender; an empty map without
// firstRender turns it on, so the menu is drawn after the page.
test.each([
  ['no context', null, false, ['list']],
  ['an empty context', {}, false, ['list', 'menu']],
  ['an empty context for its first showing', {}, true, ['list']],
])('a page that comes with %s draws what it must', (_, context, firstRender, expected) => {
  controller.transition('maincontent', 'list', context, true, firstRender)
  expect(drawn).toEqual(expected)
})

// The unknown container ends the transition before UpdateContext runs, so tab never gets in. The
// unknown layout gets further, but returns before an entry is pushed.
test('a way that leads nowhere leaves context and history as they are', () => {
  const { curNavEntry } = controller
  controller.transition('nowhere', 'list', { tab: 1 }, true)
  expect([controller.context, controller.curNavEntry, drawn, heard]).toEqual([{}, curNavEntry, [], []])
  controller.transition('content', 'no such page', null, true)
  expect([controller.curNavEntry, drawn]).toEqual([curNavEntry, []])
})

test('a message in the place of the frame leads back into a frame', () => {
  controller.transition('maincontent', 'list', null, true)
  controller.transition('content', 'video')
  expect(controller.GetContainer('maincontent')).toBeUndefined()
  // The maincontent tile went with the frame, so the current entry's target isn't found and the
  // transition falls back on popNavHistory.
  controller.transition('@curr', '@curr')
  expect(controller.GetContainer('maincontent')?.container?.layoutName).toBe('home')
})

test.each([
  ['nowhere', 'list'],
  ['maincontent', 'no such page'],
])('a page that waits for its data still comes after a way to %s, %s', (target, payload) => {
  controller.transition('maincontent', 'late')
  controller.transition(target, payload)
  answer()
  expect(drawn).toEqual(['late'])
})

test('a page that takes the place of one still on its way draws around it what that one was to draw', () => {
  controller.transition('maincontent', 'late', { tab: 1 })
  // Without a context this would draw just 'list'. It cancels the late page, which needed a full
  // redraw, and makeWayIn hands that need on.
  controller.transition('maincontent', 'list')
  expect(drawn).toEqual(['list', 'menu'])
})

test('a context update without a transition is told to those that listen, as often as they are there', () => {
  const menu = controller.GetContainer('menu')!
  // The menu listens already, so this raises its count to 2. The first removal leaves 1 and it
  // still hears the update; the second takes it off the map.
  controller.addTileListener(menu)
  controller.UpdateContext({})
  controller.removeTileListener(menu)
  controller.UpdateContext({})
  controller.removeTileListener(menu)
  controller.UpdateContext({})
  expect(heard).toEqual(['menu', 'home', 'menu', 'home', 'home'])
  expect(drawn).toEqual([])
})

test.each([
  [['default', 'phone'], 'phone'],
  [['default', 'phone', 'phone_withNav'], 'phone'],
  [['default', 'tablet_noNav'], 'default'],
] as const)('a device with the sets %j gets the layout for "%s"', (layoutSet, expected) => {
  controller.layoutSet = [...layoutSet]
  controller.layouts['both'] = { phone: column(0.5).default, default: column(0.5).default }
  expect(controller.getSelectedLayout('both')).toMatchObject({ debug: `both:${expected}`, layoutName: 'both' })
})

/** A phone that turns its screen, or refuses to. */
function stubPhone(version = '17', lock: Promise<void> = Promise.resolve()): void {
  vi.stubGlobal('cordova', {})
  vi.stubGlobal('device', { platform: 'iOS', version })
  vi.spyOn(screen.orientation, 'lock').mockReturnValue(lock)
  stubSize(360, 640)
}

function stubSize(width: number, height: number): void {
  vi.stubGlobal('innerWidth', width)
  vi.stubGlobal('innerHeight', height)
}

const send = (...events: string[]) => {
  for (const event of events) window.dispatchEvent(new Event(event))
}

function turn(orientation: Orientation): void {
  if (orientation === 'landscape') stubSize(640, 360)
  else stubSize(360, 640)
  send('orientationchange', 'resize')
}

const openVideo = () => controller.transitionWithOrientationChange('landscape', 'content', 'video')

test.each<[string, string, string[], string[]]>([
  ['has turned and been resized', '17', ['orientationchange'], ['resize']],
  ['has been resized and turned', '17', ['resize'], ['orientationchange']],
  ['has turned, on systems that tell no more', '7.1', [], ['orientationchange']],
])('a page for the other orientation is built when the screen %s', (_, version, first, last) => {
  stubPhone(version)
  openVideo()
  stubSize(640, 360)
  // One report alone must not draw the page. For 7.1 the list is empty, since there a single
  // orientationchange counts for both.
  send(...first)
  // The page must not get lost over it.
  controller.UpdateContext({ tab: 1 }, true)
  expect(drawn).toEqual([])
  send(...last)
  // Once for the page and once for the context update, which only set updateWhenFinished because
  // cancelling the page would have lost it.
  expect(drawn).toEqual(['video', 'video'])
  send('resize', 'orientationchange')
  expect(drawn).toHaveLength(2)
})

test('while the screen turns, the page that was asked for last waits for the right shape', () => {
  stubPhone()
  openVideo()
  controller.transitionWithOrientationChange('portrait', 'content', 'home')
  // Both events arrive, but the shape isn't the portrait asked for last, so the wait goes on. The
  // window was still 360 by 640 at that request; isTurning kept it from counting as done.
  turn('landscape')
  controller.transition('content', 'list')
  expect(drawn).toEqual([])
  turn('portrait')
  expect(drawn).toEqual(['list'])
  expect(controller.app?.width).toBe(360)
})

test('a screen that turns late gets its pages anew; the keyboard changes nothing', () => {
  vi.useFakeTimers()
  stubPhone()
  controller.updateSizeForOrientationChange()
  controller.transition('maincontent', 'list')
  drawn.length = 0
  // The width is unchanged and 300 is below the stored height of 640, so fitWindow leaves the page
  // alone.
  stubSize(360, 300)
  send('resize')
  expect(drawn).toEqual([])
  turn('landscape')
  expect(drawn).toEqual(['list', 'menu'])
  expect(controller.GetContainer('maincontent')?.width).toBe(640)

  turn('portrait')
  // A page that was made above the keyboard takes the whole screen when that goes.
  const height = controller.app?.height
  // Here the lower height gets stored as curHeight; going from 300 back to 640 is then growth,
  // which does rebuild the page.
  stubSize(360, 300)
  controller.updateSizeForOrientationChange()
  stubSize(360, 640)
  send('resize')
  expect(controller.app?.height).toBe(height)

  openVideo()
  // The time-out builds the video while the screen is still upright, so the turn that follows is
  // left to fitWindow.
  vi.advanceTimersByTime(2000)
  drawn.length = 0
  turn('landscape')
  expect(drawn).toEqual(['video'])
})

test.each([
  ['the screen has turned, and turned back', () => [turn('landscape'), turn('portrait')]],
  ['the app has slept', () => controller.refreshFromNavHistory()],
])('when %s, a page comes back with all that was typed and chosen there', (_, showAgain) => {
  stubPhone()
  controller.updateSizeForOrientationChange()
  controller.transition('maincontent', 'list', { vehicle: 1 }, true)
  controller.transition('maincontent', 'form', { vehicle: 2 }, true)
  answer()
  const boxes = () => [...document.querySelectorAll('input')]
  const value = vi.fn()
  const listener = onEvent('clan_name', 'value', value)
  for (const [index, text] of ['ru', 'Cold Water'].entries()) {
    Object.assign(boxes()[index]!, { value: text }).dispatchEvent(new Event('input'))
  }
  controller.UpdateContext({ choice: 'heavy' }, false, null, null, true)
  value.mockClear()
  showAgain()
  answer()
  const texts = ['ru', 'Cold Water', '\u{1F50D}']
  expect(boxes().map((box) => box.value)).toEqual(texts)
  expect(value).toHaveBeenCalledWith({ type: 'value', value: 'Cold Water', name: 'clan_name' })
  expect(controller.context).toMatchObject({ vehicle: 2, choice: 'heavy' })
  listener.off()

  controller.transition('maincontent', 'list', null, true)
  controller.handleBackButton()
  answer()
  expect(boxes().map((box) => box.value)).toEqual(texts)

  // Fresh data that the player has asked for come without the choice.
  controller.transition('@curr', '@curr')
  answer()
  expect(controller.context).toMatchObject({ vehicle: 2, choice: null })
})

test('a page that comes while the screen turns is there when it has turned back', () => {
  stubPhone()
  controller.updateSizeForOrientationChange()
  controller.transition('maincontent', 'late')
  answer()
  turn('landscape')
  // Put together on the way, like a page that comes back with its tab.
  controller.transition('maincontent', controller.storeTempLayout(controller.getSelectedLayout('list')))
  turn('portrait')
  answer()
  expect(controller.GetContainer('maincontent')?.container?.layoutName).toBe('list')
})

test('a page that must be left alone stays as it is until the user leaves it', () => {
  stubPhone()
  controller.updateSizeForOrientationChange()
  controller.transition('maincontent', 'payment', null, true)
  drawn.length = 0
  turn('landscape')
  expect(drawn).toEqual([])
  controller.transition('maincontent', 'list', null, true)
  // The first 'list' is the page itself. Its transitionEvent then runs the fitWindow put off
  // during the turn, which rebuilds the app at 640 and draws 'list' and 'menu'.
  expect(drawn).toEqual(['list', 'list', 'menu'])
  expect(controller.GetContainer('maincontent')?.width).toBe(640)
})

test('the end of a payment fits the screen also when that turns late, but the next page is left alone', () => {
  stubPhone()
  controller.updateSizeForOrientationChange()
  controller.interrupt('maincontent', 'payment')
  turn('landscape')
  expect(controller.GetContainer('maincontent')).toMatchObject({ width: 640, container: { layoutName: 'payment' } })
  // This adds no history entry, so the current entry is no longer what is on show, and its isOver
  // can't let fitWindow rebuild a page that must be kept.
  controller.transition('maincontent', 'code')
  drawn.length = 0
  turn('portrait')
  expect(drawn).toEqual([])
})

test.each([
  ['the screen turns', () => turn('landscape')],
  ['the app sleeps', () => controller.refreshFromNavHistory()],
])('a page comes also when %s while its plug-ins load', async (_, showAgain) => {
  stubPhone()
  controller.updateSizeForOrientationChange()
  controller.layouts['shop'] = { default: { ...column(0.5).default!, plugins: 'shop' } }
  // The transition stops while the plug-ins load and leaves its reopening in openWhenLoaded.
  // Showing the app again runs transitions that clear this, so showAgain puts it back; otherwise
  // the loaded page would never open.
  controller.transition('maincontent', 'shop', null, true)
  showAgain()
  await vi.waitFor(() => expect(controller.GetContainer('maincontent')?.container?.layoutName).toBe('shop'))
})

test('a phone that does not turn its screen delays the page no longer than it must', async () => {
  stubPhone('17', Promise.reject(new Error('This device can not turn.')))
  openVideo()
  // The limit of 200 ms is far below the 2000 ms wait, so the page must have come through the
  // refused lock.
  await vi.waitFor(() => expect(drawn).toEqual(['video']), { timeout: 200 })

  vi.useFakeTimers()
  stubPhone()
  // The window stays wide and no event is sent, so portrait isn't there at once and the timer has
  // to end the wait.
  stubSize(640, 360)
  controller.transitionWithOrientationChange('portrait', 'content', 'list')
  expect(drawn).toEqual(['video'])
  vi.advanceTimersByTime(2000)
  expect(drawn).toEqual(['video', 'list'])
})
