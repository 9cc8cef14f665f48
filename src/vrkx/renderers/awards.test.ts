/*
 * Draws the award lists in a test app and compares what can be read from the page: the titles, the
 * pictures with their badges, and the text of the pop-up. The sample data is shared, and show
 * merges what a test passes over it, so a test can replace the awards or add counts. The same
 * module serves as renderers and as touch handlers, so taps run through the real path from picture
 * to pop-up.
 */
import { expect, test } from 'vitest'
import { medal as award, describeMedals, popUp } from '../../../test/support/medals.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { useTexts } from '../../../test/support/texts.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import type { DataRecord } from '../../core/data.ts'
import type { AwardSection } from '../data_resolvers/all_achievements.ts'
import { VrkXImageResolver } from '../image_helper.ts'
import * as playerRenderers from '../player_renderers.ts'
import { en } from '../strings/en.ts'

useTexts({ en }, {})

const image = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw=='
/**
 * Keys run from 1, as the counts do: a count of 2 picks "Cross II".
 */
const stages = Object.fromEntries(
  ['I', 'II', 'III'].map((stage, index) => [index + 1, { name: `Cross ${stage}`, image }]),
)
/** What an award lacks, the server may also send empty. */
const medal = { category: 'achievements', image, options: {} }
/**
 * Each sample covers a case: boar has a description with a written line break and a replacement
 * character, markOfMastery is left out of the player's list, cross has an empty picture and takes
 * that of its class, and fire is a ribbon.
 */
const achievements: AwardSection[] = [
  {
    name: 'Heroes',
    medals: [
      { ...medal, id: 'boar', name: 'Boar', sectionName: 'Heroes', description: 'Wins.\\n\uFFFD Often.' },
      { ...medal, id: 'markOfMastery', name: 'Mastery' },
      { category: 'achievements', id: 'cross', name: 'Cross', image: '', options: stages },
    ],
  },
  { name: '::button_label_battle_ribbons', medals: [{ id: 'fire', name: 'Fire', category: 'ribbons', image }] },
]
/**
 * 1200 is large enough to show the separator, and there is no entry for fire, so its section stays
 * at 0.
 */
const playerAchievements = { achievements: { boar: 1200, cross: 2, markOfMastery: 1 } }

/**
 * Without an account_id the app shows the page as for a guest.
 */
function show(renderer: string, data: DataRecord, account_id?: string): AppController {
  const controller = createTestApp({ renderers: playerRenderers, touchHandlers: playerRenderers })
  Object.assign(controller, { account_id, language: 'en', locale: 'en-US', imageResolver: new VrkXImageResolver() })
  const element = { id: 'awards', renderer, touchHandler: 'PlayerAchievement', data: { achievements, ...data } }
  controller.layouts['test'] = column('#', element)
  controller.transition('content', 'test')
  return controller
}

/**
 * Finds the titles by their two colour classes, one for lists with something held and one for
 * those without.
 */
const titles = () => [...document.querySelectorAll('p.color2, p.color4')].map(({ textContent }) => textContent)
const drawn = () => describeMedals().map(({ looks }) => looks)

// The guest sees each award but no counts. The player's tile names a flag that isn't set, so fire
// is missing. The vehicle's list has one title for both sections and keeps markOfMastery.
test.each<[string, string, DataRecord, string | undefined, string[], string[]]>([
  ['a guest', 'PlayerAchievement', {}, undefined, ['Heroes (2)', 'Battle Ribbons (1)'], ['boar', 'cross', 'fire']],
  [
    'a player',
    'PlayerAchievement',
    { playerAchievements, showAll: 'all' },
    '52',
    ['Heroes (2)', 'Battle Ribbons (0)'],
    ['boar 1,200', 'cross II'],
  ],
  [
    'a vehicle',
    'PlayerTankAchievement',
    { playerAchievements, text: '::label_awards' },
    '52',
    ['Awards (3)'],
    ['boar 1,200', 'markOfMastery 1', 'cross II'],
  ],
])('%s has these awards', (_whose, renderer, data, account, expectedTitles, expectedAwards) => {
  show(renderer, data, account)
  expect([titles(), drawn()]).toEqual([expectedTitles, expectedAwards])
})

test('names that the server gives show as they came', () => {
  // Looks partly like a placeholder, and has to pass through the localization unchanged in the
  // title and in the pop-up.
  const name = 'Why ${none}??!'
  show('PlayerAchievement', {
    achievements: [{ name, medals: [{ ...achievements[0]?.medals[0], sectionName: name }] }],
  })
  expect(titles()).toEqual([`${name} (1)`])
  sendTap(award('boar'))
  expect(popUp()!.textContent).toContain(name)
})

test('a flag of the screen shows the awards that the player lacks', async () => {
  const controller = show('PlayerAchievement', { playerAchievements, showAll: 'all' }, '52')
  controller.UpdateContext({ all: true }, true)
  // Waits for the class of an unlit picture, the first sign that the list has been drawn again
  // with the flag set.
  await expect.poll(() => document.querySelector('.unownedMedal')).not.toBeNull()
  expect(titles()).toEqual(['Heroes (2/2)', 'Battle Ribbons (0/1)'])
  expect(drawn()).toEqual(['boar 1,200', 'cross II', 'fire grey'])
})

test('a tap on an award tells of it, until it is closed', () => {
  const controller = show('PlayerAchievement', { playerAchievements }, '52')
  sendTap(award('boar'))
  const text = popUp()!
  // The order is that of the elements, not of the eye: the count is added before the label that
  // stands to its left. The description shows the hyphen and the real line break.
  expect(text.textContent).toBe('BoarHeroes1,200Number Awarded:Wins.\n- Often.\n\nClose')
  expect([text.style.left, text.style.width]).toEqual(['11px', '338px'])

  // Functions, because the close button has to be looked up while a pop-up is open.
  const closings = [() => controller.handleBackButton(), () => sendTap(document.querySelector('[id$=_CloseButton]')!)]
  for (const close of closings) {
    // In the first round the pop-up from above is still open, and one closing must be enough all
    // the same.
    sendTap(award('boar'))
    // A tap on the text itself must not close it.
    sendTap(document.querySelector('[id$=_detail_scrollingsection]')!)
    expect(popUp()).not.toBeNull()
    close()
    expect(popUp()).toBeNull()
  }

  sendTap(award('cross'))
  expect(popUp()!.textContent).toContain('Cross II')
  // Leaving the page has to take the pop-up along, with no closing by the player.
  controller.transition('content', 'app')
  expect(popUp()).toBeNull()
})
