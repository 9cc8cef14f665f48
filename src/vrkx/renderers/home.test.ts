/*
 * Checks the tiles that tell players about their account: premium time, money and name. Each test
 * draws one tile through `show` and reduces it to its texts and the names of its icons, so that
 * most expectations are short strings. Where places matter, the tests measure the boxes that the
 * browser has laid out.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { useTexts } from '../../../test/support/texts.ts'
import type { DataRecord } from '../../core/data.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { VrkXImageResolver } from '../image_helper.ts'
import { en } from '../strings/en.ts'
import * as treadexRenderers from '../treadex_renderers.ts'

useTexts({ en }, {})

/** A tile of 300 by 100 px as a signed-in player sees it, unless the account is given. */
function show(renderer: string, data: DataRecord, account_id = '52'): Tile {
  const element = { renderer, id: 'tile', data }
  const controller = createTestApp({
    renderers: treadexRenderers,
    width: 300,
    height: 100,
  })
  // Set before the transition, as the tile is drawn during it. The nickname is percent-encoded,
  // and the last test expects it decoded.
  Object.assign(controller, {
    account_id,
    nickname: 'Iron%20Kettle',
    language: 'en',
    locale: 'en-US',
    imageResolver: new VrkXImageResolver(),
  })
  controller.layouts['test'] = column('*', element)
  controller.transition('content', 'test')
  return controller.elementMap['tile']!
}

const textOf = ({ element }: Tile) =>
  [...element!.querySelectorAll('p, span')].map(({ textContent }) => textContent).join(' ')
/**
 * Cuts off the path and the ending: `a/b/gen_icon_gold.png` becomes `gen_icon_gold`.
 */
const icons = ({ element }: Tile) =>
  [...element!.querySelectorAll('img')].map(({ src }) => src.replace(/.*\/|\.png/g, ''))

// Time is rounded up in the largest unit that it fills: 1441 minutes are just over one day and
// show as 2 days, 90 minutes as 2 hours.
test.each([
  [1441, '2 days'],
  [1440, '1 day'],
  [90, '2 hours'],
  [59, '59 minutes'],
])('a premium account with %i minutes left shows %s', (PremiumMinutesLeft, text) => {
  const tile = show('PremiumStatus', { AccountType: 'Premium', PremiumMinutesLeft })
  expect([textOf(tile), icons(tile)]).toEqual([text, ['gen_account_premium']])
})

test('what nobody knows of an account shows as dashes', () => {
  expect(textOf(show('PremiumStatus', {}))).toBe('--')
  expect(textOf(show('PlayerMoney', {}))).toBe('-- -- --')
})

test('any other account shows its sign alone', () => {
  const tile = show('PremiumStatus', { AccountType: 'normal', PremiumMinutesLeft: 0 })
  expect([textOf(tile), icons(tile)]).toEqual(['', ['gen_account_normal']])
})

// A third is floor(0.33 * 300) = 99 px. Icons and amounts alternate, so parts 0, 2 and 4 are
// icons, and each middle lies between an icon's left edge and its amount's right edge. The
// precision of -1 allows just under 5 px of difference.
test('amounts stand in the order of their keys, each in the middle of its third, also where one is unknown', () => {
  const tile = show('PlayerMoney', { fontEm: 1, gold: 12650, credit: '--', freexp: 0 })
  expect(textOf(tile)).toBe('12,650 -- 0')
  expect(icons(tile)).toEqual(['gen_icon_gold', 'gen_icon_silver', 'gen_icon_freexp'])
  const parts = [...tile.element!.querySelectorAll<HTMLElement>('img, p')].map((part) => part.getBoundingClientRect())
  const middles = [0, 2, 4].map((index) => (parts[index]!.left + parts[index + 1]!.right) / 2 - parts[0]!.left)
  expect(middles[1]! - middles[0]!).toBeCloseTo(99, -1)
  expect(middles[2]! - middles[1]!).toBeCloseTo(99, -1)
})

// A short and a long amount, because the end of the centred entry moves with its width.
test.each([7, 1_234_567])('%i gold at the right end stays in the tile', (gold) => {
  const { element } = show('PlayerMoney', { fontEm: 1, textAlign: 'right', gold })
  const end = element!.querySelector('p')!.getBoundingClientRect().right
  expect(element!.getBoundingClientRect().right - end).toBeCloseTo(0, -1)
})

test('drawing a tile again adds nothing', () => {
  const tile = show('PlayerMoney', { gold: 5 })
  tile.Render()
  expect(icons(tile)).toEqual(['gen_icon_gold'])
})

// A title goes before the nickname, which stands in for an empty one; without an account id
// neither is shown.
test.each([
  ['52', '[BOIL] IronKettle', '[BOIL] IronKettle'],
  ['52', '', 'Iron Kettle'],
  ['', '--', 'Not Logged In'],
])('the account "%s" with the title "%s" is called %s', (accountId, title, name) => {
  expect(textOf(show('User', { title }, accountId))).toBe(name)
})
