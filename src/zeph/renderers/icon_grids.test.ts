/*
 * Draws the medal grid in a test app and checks it as a player meets it: which medals are lit,
 * with what counts, and what a tap on one opens. Each test calls `show`, which builds a fresh app
 * with the same ten medals unless the test hands over other data. Taps are sent to the elements,
 * and the pop-up is then read from the document.
 */
import { expect, test } from 'vitest'
import { describeMedals, medal, popUp } from '../../../test/support/medals.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { useTexts } from '../../../test/support/texts.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import type { DataRecord } from '../../core/data.ts'
import { ZephImageResolver } from '../image_helper.ts'
import { en } from '../strings/en.ts'
import * as plugins from '../zeph_renderers.ts'

useTexts({ en }, {})

/**
 * A data URL loads without a server.
 */
const image = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='
/**
 * The last one, jib, has no picture and so must not turn up in any row.
 */
const achievements = Object.fromEntries(
  ['anchor', 'bell', 'compass', 'deck', 'ensign', 'fog', 'gale', 'hull', 'iron', 'jib'].map((id) => [
    id,
    { achievement_id: id, name: `The ${id}`, description: `Won\nby the ${id}.`, image: id === 'jib' ? null : image },
  ]),
)
/**
 * Three cases: a count long enough to need a separator, a plain one, and a medal held with a count
 * of 0.
 */
const playerAchievements = { battle: { anchor: 1500, deck: 2, hull: 0 } }

function show(data: DataRecord, size: { width?: number; height?: number } = {}): AppController {
  const controller = createTestApp({ renderers: plugins, touchHandlers: plugins, ...size })
  Object.assign(controller, { language: 'en', locale: 'en-US', imageResolver: new ZephImageResolver() })
  // The test's data come last, so they can replace any of these.
  const medals = { achievements, playerAchievements, doNotAnimate: true, ...data }
  controller.layouts['test'] = column('#', {
    id: 'medals',
    renderer: 'Achievements',
    touchHandler: 'Pop_Up',
    data: medals,
  })
  controller.transition('content', 'test')
  return controller
}

/**
 * The looks of the medals, one list for each row on the screen.
 */
const rows = () => {
  const byRow: Record<string, string[]> = {}
  for (const { row, looks } of describeMedals()) {
    byRow[row] ??= []
    byRow[row].push(looks)
  }
  return Object.values(byRow)
}

test('a player sees which medals he has, and how often', async () => {
  show({})
  // Pictures turn grey when they have loaded.
  await expect
    .poll(rows)
    .toEqual([
      ['anchor 1,500', 'bell grey', 'compass grey', 'deck 2'],
      ['ensign grey', 'fog grey', 'gale grey', 'hull'],
      ['iron grey'],
    ])
  // Only lit medals are left, so there is no grey to wait for. The hull stays, as its key is
  // there.
  show({ hideUnlit: true })
  expect(rows()).toEqual([['anchor 1,500', 'deck 2', 'hull']])
  // `showAll` lights everything, so `hideUnlit` finds nothing to leave out. Nine columns hold all
  // medals with a picture in one row.
  show({ hideUnlit: true, showAll: true, numColumns: 9 })
  expect(rows()).toEqual([['anchor 1,500', 'bell', 'compass', 'deck 2', 'ensign', 'fog', 'gale', 'hull', 'iron']])
})

// Expected are the pop-up's left edge, its width and the width of its picture. The left edge
// centres it: (768 - 362) / 2 = 203, and 48.5 is cut to 48.
test.each([
  [375, 667, ['48px', '278px', 67]],
  [300, 600, ['11px', '278px', 67]],
  [768, 1024, ['203px', '362px', 88]],
])('on a screen of %i x %i px the pop-up has its size', (width, height, expected) => {
  show({}, { width, height })
  sendTap(medal('anchor'))
  const { left, width: popUpWidth } = popUp()!.style
  expect([left, popUpWidth, popUp()!.querySelector<HTMLImageElement>('img[width]')!.width]).toEqual(expected)
  const { top, bottom } = popUp()!.getBoundingClientRect()
  // The sum is off by twice the distance between the middles of pop-up and screen, so they may lie
  // up to 40 px apart.
  expect(Math.abs(top + bottom - height)).toBeLessThan(80)
})

test('a tap on a medal tells of it, until it is closed', () => {
  const controller = show({ popUpHeaderSubText: '::label_number_awarded' })
  // The button is looked up only when it is tapped, since each round opens a new pop-up.
  const closings = [() => controller.handleBackButton(), () => sendTap(document.querySelector('[id$=_CloseButton]')!)]
  for (const close of closings) {
    sendTap(medal('anchor'))
    expect(popUp()!.textContent).toBe('The anchorNumber Awarded: 1,500Won\nby the anchor.CLOSE')
    // Neither a tap on the text nor one on another medal may close the pop-up or open a second.
    sendTap(document.querySelector('[id$=_detail_scrollingsection]')!)
    sendTap(medal('bell'))
    expect(document.querySelectorAll('#controlmask > div')).toHaveLength(1)
    close()
    expect(popUp()).toBeNull()
  }
  // A medal that the player lacks has the count 0, which the pop-up words as “None”.
  sendTap(medal('bell'))
  expect(popUp()!.textContent).toContain('Number Awarded: None')
  // Leaving the page has to take the open pop-up along.
  controller.transition('content', 'app')
  expect(popUp()).toBeNull()
})

// The long name takes room from the description, which must still keep 640 / 8 = 80 px, with the
// close button inside the pop-up.
test.each(['Anchor', 'The anchor that was lost and found again off the cape, twice in a single night'])(
  'a long text about “%s” scrolls inside the pop-up',
  (name) => {
    const description = 'All hands on deck.\n'.repeat(60)
    show({ achievements: { anchor: { achievement_id: 'anchor', name, description, image } } })
    sendTap(medal('anchor'))
    const text = document.querySelector('[id$=_detail_scrollingsection]')!
    const { top, bottom } = popUp()!.getBoundingClientRect()
    expect(text.scrollHeight).toBeGreaterThan(text.clientHeight)
    expect(text.clientHeight).toBeGreaterThanOrEqual(640 / 8)
    expect([top >= 0, bottom <= 640]).toEqual([true, true])
    expect(document.querySelector('[id$=_CloseButton]')!.getBoundingClientRect().bottom).toBeLessThanOrEqual(bottom)
  },
)
