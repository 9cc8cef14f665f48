/*
 * Checks the picture helpers against a real layout: prices beside icons, placeholders, positions
 * on the page and centred rows. Sizes exist only for elements in the document, so tests append to
 * the body, which is emptied after each one. A small canvas turned into a data URL gives a picture
 * that loads without the network.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import '../../platform/lazy_pictures.ts'
import { getBodyPos, getBodyPos_NoScroll, HorzCenterListOfElements } from './elements.ts'
import { createItemElement } from './item_element.ts'
import { RenderImgElementWithLoadingAnim } from './placeholder_picture.ts'

const square = document.createElement('canvas')
square.width = square.height = 64
const image = square.toDataURL()

beforeEach(() => void createTestApp())
afterEach(() => document.body.replaceChildren())

test('a price stands beside the icon of its currency, before and after that has loaded', async () => {
  const cache: { imgElem?: HTMLImageElement } = {}
  const item = createItemElement({ costImg: true, price_credit: 1500, fontEm: 1 }, 200, 40, null, null, cache)
  document.body.append(item)
  const text = item.querySelector('span') as HTMLElement
  expect([text.textContent, text.className]).toEqual(['1,500', 'color2 font1'])
  const icon = cache.imgElem as HTMLImageElement
  expect(icon.getAttribute('src')).toMatch(/gen_icon_credit\.png$/)
  icon.src = image
  await vi.waitFor(() => expect(icon.width).toBe(40))
  // The middle of 200 px is 100. The icon's right edge and the text's left edge both stand at 103,
  // so no gap is left whatever width the loaded icon has.
  expect(text.getBoundingClientRect().left - icon.getBoundingClientRect().right).toBe(0)

  // Gold wins over credits when both are set, and a price inside `costImg` wins over the item's
  // own.
  for (const data of [
    { costImg: true, price_gold: 2, price_credit: 9 },
    { costImg: { price_gold: 2 }, price_gold: 7 },
  ]) {
    const gold = createItemElement(data, 200, 40)
    expect(gold.querySelector('.color9')?.textContent).toBe('2')
    expect(gold.querySelector('img')?.getAttribute('src')).toMatch(/gen_icon_gold\.png$/)
  }
  const free = createItemElement({ costImg: true, price_gold: 0 }, 200, 40)
  expect([free.textContent, free.querySelector('img')?.hasAttribute('src')]).toEqual(['', false])
})

test('a placeholder keeps the place of a picture that loads', async () => {
  const parent = document.createElement('div')
  document.body.append(parent)
  const count = document.createElement('b')
  // The fragment makes the address differ from the one that the first test has loaded; a picture
  // that counts as loaded would get no placeholder.
  RenderImgElementWithLoadingAnim(parent, { image: `${image}#new` }, 50, 40, 'medal', count, 'ach_load_icon')
  // The first child, skipped here, is the picture itself, which waits unseen in front of its
  // placeholder.
  const [, placeholder, last] = parent.children
  expect([placeholder?.getAttribute('width'), last]).toEqual(['50', count])
  // A touch that begins on it would end with it.
  parent.scrollIntoView()
  const { x, y } = placeholder!.getBoundingClientRect()
  // This is the middle of the 50 x 40 placeholder. The parent is found there because the
  // placeholder lets touches through.
  expect(document.elementFromPoint(x + 25, y + 20)).toBe(parent)
  await vi.waitFor(() => expect(placeholder?.isConnected).toBe(false))
  expect([...parent.children]).toEqual([parent.querySelector('.medal'), count])
  expect(parent.querySelector('img')?.width).toBe(40)
})

test('a picture without an address asks for nothing, not even later', () => {
  vi.useFakeTimers()
  RenderImgElementWithLoadingAnim(document.body, { image: '' }, 50, 40, 'medal', null, 'ach_load_icon')
  const picture = document.querySelector('.medal')!
  // The error is sent by hand and the timers are run out, so a delayed second attempt would show
  // up in the address.
  picture.dispatchEvent(new Event('error'))
  vi.runAllTimers()
  vi.useRealTimers()
  expect(picture.getAttribute('src')).toBe('')
})

test('the place on the page counts what is scrolled, or not', () => {
  document.body.innerHTML = `
    <div style="position:absolute;left:10px;top:20px;width:100px;height:50px;overflow:auto;border:3px solid">
      <p style="margin:150px 5px;height:300px"></p>
    </div>`
  const scroller = document.body.firstElementChild as HTMLElement
  const element = scroller.querySelector('p') as HTMLElement
  scroller.scrollTop = 100
  // From the left 10 + 3 border + 5 margin make 18, from the top 20 + 3 + 150 make 173. The other
  // function takes off the 100 scrolled.
  expect(getBodyPos_NoScroll(element)).toEqual({ left: 18, top: 173 })
  expect(getBodyPos(element)).toEqual({ left: 18, top: 73 })
})

test('a row of elements stands in the middle of its parent', () => {
  document.body.innerHTML = '<div style="position:relative;width:100px;height:50px"><i></i><i></i></div>'
  const parent = document.body.firstElementChild as HTMLElement
  const children = [...parent.children] as HTMLElement[]
  for (const [index, child] of children.entries())
    child.style.cssText = `display:block;width:${20 + index * 10}px;height:10px`
  // The widths 20 and 30 leave 50 of 100 px, so the row starts at 25; the height leaves 20 above.
  HorzCenterListOfElements(parent, children)
  expect(children.map(({ style }) => [style.left, style.top])).toEqual([
    ['25px', '20px'],
    ['45px', '20px'],
  ])
})
