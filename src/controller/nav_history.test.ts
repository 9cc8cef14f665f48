/*
 * Drives a whole controller through back steps, resumes, errors and interruptions, and checks what
 * the user would see afterwards. A fresh app is built before each test from a small table of
 * layouts, whose pages print their own names, so the text on screen tells which page is shown. The
 * helpers below open pages, go back and read the page, its context and its scroll offset. A shared
 * spy counts how often page data is resolved, and a variable that tests may change midway names
 * the outer layout.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { column, createTestApp } from '../../test/support/testApp.ts'
import type { AppController } from '../appController.ts'
import { AppConfig } from '../config.ts'
import { DataResolver } from '../core/elementBase.ts'
import type { LayoutDefinition, LayoutElement, LayoutTable } from '../core/tilex/layout_types.ts'
import { sendTiming } from '../platform/analytics.ts'

// With `spy: true` the module keeps its real behaviour while its calls are recorded, which lets
// the first test read what `sendTiming` was given.
vi.mock('../platform/analytics.ts', { spy: true })

/**
 * Shared by the resolvers of all pages, so its calls list the names of the pages that were
 * resolved, in order.
 */
const Resolve = vi.fn()

class Noted_Resolver extends DataResolver {
  Resolve(callback: () => void): void {
    // The inner name is the spy, not this method. It is called before the callback, so a page
    // counts as soon as it asks for data.
    Resolve(this.tile?.data['page'])
    callback()
  }
}

class Title_Resolver extends DataResolver {
  Resolve(callback: () => void): void {
    // The trailing space separates this text from that of the tab: item 1 with tab b reads
    // "record1 b", and without an item it reads "record b".
    this.setDataValue('text', `record${this.getContextValue('item') ?? ''} `)
    callback()
  }
}

/** Three times as high as the room for it. */
const page = (name: string): LayoutTable[string] =>
  column(5, { renderer: 'Text', dataResolver: 'Noted', data: { text: name, page: name } })

const frame = (...elements: LayoutElement[]): LayoutDefinition => ({
  layout: { numColumns: 1, pinBottom: true, layoutList: [[1, '*']] },
  elements,
})

/**
 * The id is what history entries name as their target. With `content: 'home'` the frame brings its
 * first page along, without a transition of its own.
 */
const content: LayoutElement = { id: 'maincontent', content: 'home', touchHandler: 'Scroll', allowscroll: true }

/** The tabs themselves are left out: what the tests do is what a tap on one does. */
const record: LayoutTable[string] = column(
  '#',
  { renderer: 'Text', dataResolver: 'Title' },
  { id: 'details', content: { contextItem: 'tab', targetLayout: { b: 'tabB', c: 'tabC' }, defaultLayout: 'tabA' } },
)

/**
 * Some layouts differ by one property that the history reads: `pair` owns `choice` although that
 * key lasts elsewhere, `paying` and `paid` must not be refreshed, and `clan_Test` leads back to
 * its earlier visit. The login, error and video frames have no `maincontent`, so pages lose their
 * container while one of them is shown.
 */
const layouts: LayoutTable = {
  app: { default: frame(content) },
  record,
  pair: { default: { ...record.default!, ownContext: ['choice'] } },
  tabA: page('a'),
  tabB: page('b'),
  tabC: page('c'),
  loginScreen: { default: frame({ renderer: 'Text' }) },
  genErrorScreen: { default: frame({ renderer: 'Text' }) },
  fsvideo: { default: frame({ renderer: 'Text' }) },
  home: page('home'),
  list: page('list'),
  detail: page('detail'),
  paying: { default: { ...page('paying').default!, keepOnRefresh: true } },
  paid: { default: { ...page('paid').default!, keepOnRefresh: true } },
  clanHome: page('clanHome'),
  clan_Test: { default: { ...page('clan_Test').default!, returnsTo: 'clan_Test' } },
}

let controller: AppController
let outerLayout: string

beforeEach(() => {
  outerLayout = 'app'
  controller = createTestApp({
    layouts,
    resolvers: { Noted_Resolver, Title_Resolver },
    // A function, so that a test which assigns `outerLayout` later changes what the controller
    // finds the next time it asks.
    outerLayout: () => outerLayout,
    layoutOnResume: (layoutName) => (layoutName === 'clanHome' ? 'clan_Test' : undefined),
    lastingKeys: ['choice'],
  })
  // Comes after the app is built, so that pages resolved during the build don't count in the test.
  Resolve.mockClear()
})

const open = (name: string, context = {}) => controller.transition('maincontent', name, context, true)
/**
 * The target is `content`, not `maincontent`: the video replaces the frame together with the page
 * in it.
 */
const playVideo = () => controller.transitionWithOrientationChange('landscape', 'content', 'fsvideo', {}, true)
const back = () => controller.handleBackButton()

/**
 * Falls back on the app itself when an error, a login or a video has replaced the frame, and then
 * gives the name of that whole screen.
 */
const shown = () => (controller.GetContainer('maincontent') ?? controller.app)?.container?.layoutName
const contentElement = () => controller.GetContainer('maincontent')?.element as HTMLElement

test('the time on a page is counted anew after a way back', () => {
  // Fakes the date alone; timers go on as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  onTestFinished(() => {
    vi.useRealTimers()
  })
  AppConfig.useRemoteLogging = true
  open('list')
  // Drops what was sent on the way to the list, so that the steps below account for every view
  // that is checked.
  vi.mocked(sendTiming).mockClear()
  // The seconds pass before the step, so they belong to the page that the step leaves. The list
  // gets 20, then 4 after the return, not 27 from its first opening.
  const steps: [seconds: number, step: () => void][] = [
    [20, () => open('detail')],
    [3, back],
    [4, () => open('record')],
    [5, () => controller.transition('details', 'tabB', {}, true)],
    [6, () => open('detail')],
    [7, back],
    [8, () => open('list')],
  ]
  for (const [seconds, step] of steps) {
    vi.setSystemTime(Date.now() + 1000 * seconds)
    step()
  }
  const views = vi.mocked(sendTiming).mock.calls.filter(([category]) => category === 'view')
  expect(views.map(([, layout, ms]) => [layout, ms / 1000])).toEqual([
    ['list', 20],
    ['detail', 3],
    ['list', 4],
    ['tabA', 5],
    ['record', 6],
    ['detail', 7],
    ['record', 8],
  ])
})

test('each page comes back as it was left', () => {
  // Two names in turn, so that neighbours differ while visits to the same page can be told apart
  // by context and scroll offset alone.
  const pages = Array.from({ length: 10 }, (_, index) => (index % 2 ? 'detail' : 'list'))
  for (const [index, name] of pages.entries()) {
    open(name, { item: index })
    controller.UpdateContext({ tab: index }, true)
    controller.UpdateContext({ passing: index })
    controller.UpdateNavContext({ expandedTileId: index })
    contentElement().scrollTop = 10 * index
  }
  // Checks before it goes back: the first round looks at page 9, still on show with offset 90, and
  // the last back step leaves page 0 for home.
  for (const [index, name] of [...pages.entries()].reverse()) {
    const { item, tab } = controller.context
    expect([shown(), item, tab, contentElement().scrollTop]).toEqual([name, index, index, 10 * index])
    expect(controller.GetNavContext()).toEqual({ expandedTileId: index })
    back()
  }
  // The restored context holds the lasting key `choice` with the value undefined, which `toEqual`
  // treats like a missing key.
  expect([shown(), controller.context]).toEqual(['home', {}])
  back()
  expect(shown()).toBe('home')
})

test('the first page, which came with the frame, is as far down as it was left', () => {
  contentElement().scrollTop = 70
  open('list')
  back()
  expect([shown(), contentElement().scrollTop]).toEqual(['home', 70])

  // A refresh builds the page anew, so the offset has to be noted before and set again afterwards.
  controller.refreshFromNavHistory()
  expect([shown(), contentElement().scrollTop]).toEqual(['home', 70])
})

test('each tab of a page comes back as it was left, with the page around it', () => {
  // Sets the layout and the context key together, `b` giving `tabB`, because a page that is built
  // again picks its tab from `tab` in the context.
  const choose = (tab: string) =>
    controller.transition('details', `tab${tab.toUpperCase()}`, { tab }, true, false, null, null, true)
  const state = () => [contentElement().textContent, controller.context['tab'], contentElement().scrollTop]
  open('record', { tab: 'a' })
  contentElement().scrollTop = 300
  choose('b')
  contentElement().scrollTop = 0
  choose('c')
  contentElement().scrollTop = 500
  controller.UpdateNavContext({ expandedTileId: 2 })
  open('detail')
  // The first step finds no `details` container, so it passes over tabs c and b down to the
  // record, then fills them in oldest first, which leaves c on show. The next two steps find the
  // container and change the tab in it.
  const steps = [1, 2, 3].map(() => {
    back()
    return [...state(), controller.GetNavContext()['expandedTileId']]
  })
  expect(steps).toEqual([
    ['record c', 'c', 500, 2],
    ['record b', 'b', 0, undefined],
    ['record a', 'a', 300, undefined],
  ])
  back()
  expect(shown()).toBe('home')

  open('record', { tab: 'a' })
  choose('b')
  contentElement().scrollTop = 200
  // The video removes both the page and its tab, so one back step has to bring back the two of
  // them with the frame.
  playVideo()
  back()
  expect(state()).toEqual(['record b', 'b', 200])
})

test('what stands around a tab goes back with it', () => {
  open('record', { item: 1 })
  controller.transition('details', 'tabB', { tab: 'b' }, true)
  controller.transition('details', 'tabC', { tab: 'c' }, true)
  controller.UpdateContext({ item: 2 }, true)
  // Item 2 was set while tab c was current. The entry of tab b still holds item 1, and the title
  // around the tab has to be resolved again to show it.
  expect(contentElement().textContent).toBe('record2 c')
  back()
  expect(contentElement().textContent).toBe('record1 b')
})

test.each([
  ['two pages', 'maincontent', 'list', 'detail', 'detail'],
  ['what stands within a page', 'details', 'record', 'tabB', 'record b'],
])(
  'tabs without an entry of their own that switch %s come back as they were left',
  (_, target, first, second, text) => {
    open(first, { tab: 'a' })
    // The fourth argument is false, so the switch adds no step. The second `back` below therefore
    // goes straight home instead of to the first tab.
    controller.transition(target, second, { tab: 'b' }, false, false, null, null, true)
    open('home')
    back()
    expect([contentElement().textContent, controller.context['tab']]).toEqual([text, 'b'])
    controller.refreshFromNavHistory()
    expect(contentElement().textContent).toBe(text)
    back()
    expect(shown()).toBe('home')
  },
)

test('a page that is asked for while its frame is being built comes when that stands', () => {
  const answers: (() => void)[] = []
  // Holds the callbacks back, which keeps the frame unfinished while the list is asked for.
  vi.spyOn(Noted_Resolver.prototype, 'Resolve').mockImplementation((callback) => void answers.push(callback))
  controller.transition('content', 'app', {})
  open('list')
  // Must come before the answers are given: pages built from then on resolve by themselves again.
  vi.restoreAllMocks()
  for (const answer of answers) answer()
  // The text of the whole app is compared, so a home page left beside the list would show up.
  expect([shown(), controller.app?.element?.textContent]).toEqual(['list', 'list'])
})

test('a page can keep what was chosen on it for the page before', () => {
  open('list', { battleType: 'all', filter: 'heavy' })
  open('detail', { saveContextOnBack: ['battleType', 'filter'] })
  controller.UpdateContext({ battleType: 'team', filter: undefined, item: 1 })
  back()
  // A key named in `saveContextOnBack` is carried over even when its value is undefined, so the
  // cleared filter replaces the earlier "heavy". `item` isn't named and stays behind.
  expect(controller.context).toMatchObject({ battleType: 'team', filter: undefined })
  expect(controller.context).not.toHaveProperty('item')
  expect(controller.GetNavContext()).toEqual({ battleType: 'team', filter: undefined })

  // The page before still has it when it comes back a second time.
  open('home')
  back()
  expect([shown(), controller.context['battleType']]).toEqual(['list', 'team'])
})

test('a page can come back with its own values of what lasts on all others', () => {
  const state = () => [contentElement().textContent, controller.context['choice']]
  open('pair', { choice: 1, tab: 'a' })
  controller.transition('details', 'tabB', { tab: 'b' }, true, false, null, null, true)
  controller.UpdateContext({ choice: 2 }, true)
  open('list', { choice: 3 })
  open('detail', { choice: 4 })
  controller.ShowError()
  back()
  // The list was opened with 3 but comes back with 4, since a lasting key takes its latest value
  // on pages that don't own it.
  expect(state()).toEqual(['list', 4])
  controller.ShowError()
  for (const text of ['record b', 'record a']) {
    back()
    // `pair` owns `choice`, so the 4 from outside doesn't reach it. Its own 2 goes along from tab
    // b to tab a, which was opened with 1.
    expect(state()).toEqual([text, 2])
  }
  open('detail', { choice: 4 })
  back()
  expect(state()).toEqual(['record a', 2])
  back()
  expect(state()).toEqual(['home', 2])
})

test('what lasts and what a page keeps survive a step back over several pages at once', () => {
  open('list', { choice: 1 })
  open('record', { tab: 'a' })
  controller.transition('details', 'tabB', { tab: 'b' }, true, false, null, null, true)
  // Here the key to save is a plain string instead of a list; `readList` takes both.
  open('detail', { saveContextOnBack: 'filter', filter: 'heavy' })
  controller.UpdateContext({ choice: 2 })
  back()
  // The page around the tab isn't on screen: two entries come back at once.
  expect(contentElement().textContent).toBe('record b')
  expect(controller.context).toMatchObject({ choice: 2, tab: 'b', filter: 'heavy' })
  expect(controller.GetNavContext()).toEqual({ filter: 'heavy' })

  // Clearing a lasting key has to last as well, or the list would bring back its old 1.
  controller.UpdateContext({ choice: undefined })
  back()
  back()
  expect([shown(), controller.context['choice']]).toEqual(['list', undefined])
})

test('a page to which a change leads back stands in the history where the user came to it first', () => {
  open('list')
  for (const name of ['clan_Test', 'record', 'detail']) open(name)
  // Takes up the earlier visit and drops the record and the detail page opened since, so the list
  // is next below it.
  controller.transition('maincontent', 'clan_Test')
  open('detail')
  back()
  expect(shown()).toBe('clan_Test')
  back()
  expect(shown()).toBe('list')

  // The change was the end of what the user could go back to.
  controller.clearNavHistory()
  controller.transition('maincontent', 'clan_Test')
  open('detail')
  back()
  expect(shown()).toBe('clan_Test')
  back()
  expect(shown()).toBe('home')
})

test('a video over the whole app leads back to its list, and the list home', () => {
  open('list', { tab: 'b' })
  contentElement().scrollTop = 70
  // Twice, because the first return must leave the history fit for another video.
  for (const _ of [1, 2]) {
    playVideo()
    expect([shown(), controller.orientation]).toEqual(['fsvideo', 'landscape'])
    back()
    expect([shown(), controller.orientation, contentElement().scrollTop]).toEqual(['list', 'portrait', 70])
    expect(controller.context['tab']).toBe('b')
  }
  back()
  expect(shown()).toBe('home')
  open('detail')
  back()
  expect(shown()).toBe('home')
})

test.each([
  ['the start', () => controller.goHome()],
  ['a login', () => controller.transition('content', 'app', null, true)],
])('from an error screen the way leads to the page before, or to the first one, since %s', (_, showFrame) => {
  controller.ShowError()
  expect(shown()).toBe('genErrorScreen')
  back()
  expect(shown()).toBe('home')

  showFrame()
  open('record')
  controller.UpdateNavContext({ expandedTileId: 2 })
  open('list')
  contentElement().scrollTop = 30
  open('detail', { item: 5 })
  controller.ShowError()
  back()
  // Back skips the detail page that the error replaced, and its item 5 goes with it.
  expect([shown(), contentElement().scrollTop, controller.context]).toEqual(['list', 30, {}])
  expect(controller.GetNavContext()).toEqual({})
  open('detail')
  back()
  expect(shown()).toBe('list')
  back()
  expect([shown(), controller.GetNavContext()]).toEqual(['record', { expandedTileId: 2 }])
  back()
  expect(shown()).toBe('home')

  open('list')
  open('detail')
  // The outer layout is asked for during the back step. The login frame has no `maincontent`, so
  // the list waiting in the history finds no place in it.
  outerLayout = 'loginScreen'
  controller.ShowError()
  back()
  expect(shown()).toBe('loginScreen')
})

test('from an error the way back passes by the page that has failed, however often it was opened', () => {
  open('list')
  // The last 5 is current when the error comes. Both entries of 5 below it count as the same page,
  // although only the current one has `scrolled`, and are dropped; 4 differs and is shown.
  for (const item of [4, 5, 5, 5]) open('detail', { item })
  controller.UpdateContext({ scrolled: true })
  controller.ShowError()
  back()
  expect([shown(), controller.context['item']]).toEqual(['detail', 4])
  back()
  expect(shown()).toBe('list')
})

const pay = () => controller.transition('maincontent', 'paying')

// `before` is the page that back must reach. While `paying` is shown the current entry isn't
// stacked, so the detail page that led there is lost and the list comes next.
test.each<[cover: string, before: string, show: () => void]>([
  ['a page', 'detail', () => {}],
  ['a video', 'detail', playVideo],
  ['an error', 'detail', () => controller.ShowError()],
  ['the steps towards it', 'list', pay],
  ['an error over these', 'list', () => [pay(), controller.ShowError()]],
  [
    'a frame that is being built',
    'detail',
    () => {
      // This one call never answers, so the frame stays unfinished when the interruption comes.
      vi.spyOn(Noted_Resolver.prototype, 'Resolve').mockImplementationOnce(() => {})
      controller.transition('content', 'app', {})
    },
  ],
])(
  'what the user must not miss comes at once in the place of %s, and no step back finds it again',
  (_, before, show) => {
    // Leaves `paid` once by going back and once by opening another page; its entry is marked as
    // over, so the second way doesn't stack it either.
    for (const goOn of [() => {}, () => open('home')]) {
      open('list')
      open('detail')
      show()
      controller.interrupt('maincontent', 'paid')
      expect([shown(), controller.orientation]).toEqual(['paid', 'portrait'])
      goOn()
      back()
      expect(shown()).toBe(before)
      open('home')
      back()
      expect(shown()).toBe(before)
    }
  },
)

test('the first page follows the state of the app', () => {
  open('list')
  outerLayout = 'loginScreen'
  back()
  expect(shown()).toBe('loginScreen')

  controller.clearNavHistory()
  outerLayout = 'app'
  back()
  expect(shown()).toBe('home')
  // Its entry names no layout.
  for (const showAgain of [() => controller.refreshFromNavHistory(), () => controller.transition('@curr', '@curr')]) {
    Resolve.mockClear()
    showAgain()
    // Exactly one call: the page must be shown again without being resolved twice.
    expect([shown(), Resolve.mock.calls]).toEqual(['home', [['home']]])
  }
})

// The last row ends at home, not at the list, because a layout that replaces another on resume
// clears the history first.
test.each([
  ['a page', ['list', 'detail'], 'detail', 'list'],
  ['the first page', [], 'home', 'home'],
  ['a page of a clan', ['list', 'clanHome'], 'clan_Test', 'home'],
])('on resume %s shows fresh data, even in place of an error', (_, pages, expected, before) => {
  for (const name of pages) open(name)
  contentElement().scrollTop = 40
  for (const isUnderError of [false, true]) {
    if (isUnderError) controller.ShowError()
    Resolve.mockClear()
    controller.refreshFromNavHistory()
    expect([shown(), Resolve.mock.calls]).toEqual([expected, [[expected]]])
  }
  back()
  expect(shown()).toBe(before)
})

test('on resume a page without an entry of its own is shown again by the one that stands for it', () => {
  open('list')
  controller.clearNavHistory()
  // Adds no entry after the clearing, so the refresh can learn the page's name only from the
  // container on screen.
  controller.transition('maincontent', 'clanHome')
  controller.refreshFromNavHistory()
  expect(shown()).toBe('clan_Test')
  back()
  expect(shown()).toBe('home')
})

test('on resume the tabs of a page take the place of an error as they were chosen', () => {
  open('record', { tab: 'a' })
  controller.transition('details', 'tabB', { tab: 'b' }, true, false, null, null, true)
  controller.ShowError()
  // The tab's entry goes back on the stack and is then passed over like in a back step, so the
  // record returns with tab b and tab a stays one step below.
  controller.refreshFromNavHistory()
  expect(contentElement().textContent).toBe('record b')
  back()
  expect(contentElement().textContent).toBe('record a')
})
