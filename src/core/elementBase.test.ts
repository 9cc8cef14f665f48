/*
 * Checks how renderers fill a tile, when a touch handler lets a tap act, and which account a
 * resolver settles on. Before each test a new test app is made and a style sheet with short real
 * animations goes into the page, because the tap tests wait for the events those animations send.
 * `tileWith` puts a sized tile into the document, and the tests drive it through `Render` or hand
 * it to a plug-in directly. Afterwards the sheet and the table of token strings are put back as
 * they were.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createTestApp } from '../../test/support/testApp.ts'
import { app } from './app.ts'
import { DataResolver, TileRenderer, TouchHandler } from './elementBase.ts'
import { locstrings } from './locstr.ts'
import { Tile } from './tilex/index.ts'
import type { TileData } from './tilex/layout_types.ts'

/**
 * Kept because one test replaces the whole table; `afterEach` puts this one back.
 */
const { locstr } = locstrings
const sheet = document.createElement('style')
sheet.textContent = `@keyframes flash { to { opacity: .5 } }
  .uifeedback, .slow { animation: flash 40ms } .own { animation: flash 40ms }`

beforeEach(() => {
  createTestApp()
  document.head.append(sheet)
})
afterEach(() => {
  sheet.remove()
  locstrings.locstr = locstr
})

function tileWith(data: TileData): Tile {
  const tile = new Tile('tile')
  tile.SetData(data)
  // With the 6 px of picture margins taken off, 100 by 50 px are left for a picture.
  tile.SetSize(106, 56)
  document.body.append(tile.EnsureElement())
  return tile
}

test('markup goes before a picture; a picture keeps its shape and stands in the middle', () => {
  // 100:20 is wider than 106:56, so the width decides: 106 - 6 = 100, height 100 / 5 = 20, top
  // margin (56 - 20) / 2 = 18. The quote in the name must survive the way through markup.
  const picture = { imgsrc: 'a"b.png', imgWidth: 100, imgHeight: 20 }
  const tile = tileWith(picture)
  tile.SetRenderer(new TileRenderer())
  tile.Render()
  const image = tile.element?.querySelector('img')
  expect(image?.getAttribute('style')).toBe('width:100px;height:20px;margin-top:18px')
  expect(image?.getAttribute('src')).toBe('a"b.png')

  // Now the height decides: 56 - 6 = 50, width floor(50 / 3) = 16, top margin (56 - 50) / 2 = 3.
  Object.assign(tile.data, { imgWidth: 30, imgHeight: 90 })
  expect(new TileRenderer().MakeImgHTML(tile)).toContain('width:16px;height:50px;margin-top:3px')
  tile.data['html'] = '<b>x</b>'
  tile.Render()
  expect(tile.element?.innerHTML).toBe('<b>x</b>')
})

test('token strings are resolved at the first render, in lists too', () => {
  locstrings.locstr = { en: { '::hi': 'Hello' } }
  app.controller.language = 'en'
  const renderer = new TileRenderer()
  renderer.lockeys = ['title', 'lines', 'none']
  const tile = tileWith({ title: '::hi', lines: ['::hi', 'plain', 3], other: '::hi' })
  tile.SetRenderer(renderer)
  tile.Render()
  expect(tile.data).toEqual({ title: 'Hello', lines: ['Hello', 'plain', 3], other: '::hi' })
  // The first render has set the `localizedStrings` flag in the tile's cache, so a token that
  // comes later stays as it is.
  tile.data['title'] = '::hi'
  tile.Render()
  expect(tile.data['title']).toBe('::hi')
})

test('dividers stay around the content however often that is drawn', () => {
  const tile = tileWith({ html: '<p></p>', topdivider: 'scanlight', bottomdivider: 'scanlight' })
  tile.SetRenderer(new TileRenderer())
  for (let round = 0; round < 3; round++) tile.Render()
  expect([...(tile.element?.children ?? [])].map(({ tagName }) => tagName)).toEqual(['DIV', 'P', 'DIV'])
})

test('a tap acts when its own feedback has ended, also where that of an earlier one was left over', async () => {
  const tile = tileWith({ html: '' })
  const element = tile.EnsureElement()
  element.innerHTML = '<i></i>'
  element.className = 'uifeedback'
  // The animation is over but its class is still there. Adding the class again would start
  // nothing, so the handler has to remove it and force a layout first.
  await new Promise((resolve) => element.addEventListener('animationend', resolve, { once: true }))
  const handler = new TouchHandler()
  for (let taps = 0; taps < 2; taps++) {
    const acted = vi.fn()
    handler.ShowUIFeedback(tile).then(acted)
    // Bubbles up from a child, so its target isn't the tile's element and the tap must not act
    // yet.
    element.firstElementChild?.dispatchEvent(new Event('animationend', { bubbles: true }))
    expect([acted.mock.calls.length, element.className]).toEqual([0, 'uifeedback'])
    await vi.waitFor(() => expect(acted).toHaveBeenCalledOnce())
    expect(element.className).toBe('')
  }
})

test('a double tap acts once', async () => {
  const tile = tileWith({ html: '' })
  const handler = new TouchHandler()
  const acted = vi.fn()
  // Both calls listen on the same element when the animation ends, but the second has raised the
  // tap counter, so the first promise is never accepted.
  for (const tap of ['first', 'second']) handler.ShowUIFeedback(tile).then(() => acted(tap))
  await vi.waitFor(() => expect(acted).toHaveBeenCalled())
  expect(acted.mock.calls).toEqual([['second']])
})

test.each<[string, TileData, number, look: string]>([
  ['at once without animation', { doNotAnimate: true }, 0, 'uifeedback'],
  ['at the start of a short one', { shortAnimation: true, uiFeedbackClass: 'own' }, 1, 'own'],
])('a tap acts %s', async (_name, data, waits, look) => {
  const tile = tileWith(data)
  // Returns the class at the moment of acting. The end of the feedback removes the class before it
  // accepts, so a class still present shows that the tap didn't wait for the end.
  const acted = vi.fn(() => tile.element?.className)
  new TouchHandler().ShowUIFeedback(tile).then(acted)
  expect([acted.mock.calls.length, tile.element?.className]).toEqual([1 - waits, look])
  await vi.waitFor(() => expect(acted).toHaveBeenCalledOnce())
  expect(acted).toHaveReturnedWith(look)
})

class Account_Resolver extends DataResolver {
  override Resolve(): void {}
}

// A context key goes before `account_id`, even when the context has no such entry: 'missing' gives
// the player's own 1, not 5.
test.each([
  [{}, 1],
  [{ account_id: 5 }, 5],
  [{ account_id: 5, account_id_context: 'other_id' }, 9],
  [{ account_id: 5, account_id_context: 'self_id' }, 1],
  [{ account_id: 5, account_id_context: 'missing' }, 1],
])('the account that %j asks about is %j', (settings, expected) => {
  const { controller } = app
  Object.assign(controller, { account_id: 1, context: { other_id: 9, self_id: 'LoggedInUser' } })
  const resolver = new Account_Resolver()
  resolver.configure({ resolver: 'Account', ...settings }, new Tile('tile'), controller, null as never)
  expect(resolver.getAccountId()).toBe(expected)
})
