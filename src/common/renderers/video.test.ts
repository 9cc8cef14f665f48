/*
 * Taps a page whose data holds a video address and checks which frame the player page creates. The
 * tap changes the page and turns the screen; the player then locks back steps until its frame
 * reports that it can play, or a timeout ends.
 */
import { expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { AppController } from '../../appController.ts'
import type { DataRecord } from '../../core/data.ts'

const page = (renderer: string, id: string, data: DataRecord = {}) =>
  column('*', { renderer, touchHandler: 'EmbeddedVideo', id, data: { doNotAnimate: true, ...data } })

/** A list with one video. */
const open = (embeddedSrc: string): AppController =>
  createTestApp({
    layouts: {
      app: page('Text', 'guide', { text: 'Guide', embeddedSrc }),
      fsvideo: page('EmbeddedVideo', 'player'),
    },
  })

const address = new URL('/missing?v=1', location.href).href
const frames = () => [...document.querySelectorAll('iframe')].map(({ src }) => src)

test('a tap plays the video over the whole app; back steps wait until it can start', async () => {
  const controller = open(address)
  sendTap(controller.elementMap['guide']!.element!)
  controller.DoReRender()
  // Drawing again must keep the one frame and add the settings once, since they are put on the
  // original address each time.
  expect(frames()).toEqual([`${address}&html5=1&fs=0&rel=0`])
  expect(controller.orientation).toBe('landscape')

  controller.handleBackButton()
  // This back step is ignored: the lock is still on, so the frame stays.
  expect(frames()).toHaveLength(1)
  document.querySelector('iframe')!.dispatchEvent(new Event('canplay'))
  controller.handleBackButton()
  await vi.waitFor(() => expect(document.getElementById('outercontainer')?.textContent).toBe('Guide'))
  expect(controller.orientation).toBe('portrait')
})

test.each([
  ['?v=1#start', '?v=1&html5=1&fs=0&rel=0#start'],
  ['', '?html5=1&fs=0&rel=0'],
])('the player gets its settings with an address that ends in "%s"', (end, expected) => {
  const page = new URL('/missing', location.href).href
  const controller = open(page + end)
  sendTap(controller.elementMap['guide']!.element!)
  controller.DoReRender()
  // The settings belong to the query, so they go before "#start", and without a query they begin
  // with no "&".
  expect(frames()).toEqual([page + expected])
})

test.each(['', 'javascript:parent.ran = 1', 'https://'])('the address "%s" plays nothing', (embeddedSrc) => {
  const controller = open(embeddedSrc)
  sendTap(controller.elementMap['guide']!.element!)
  expect(frames()).toEqual([])
  // A refused address never reaches the player, so back steps aren't locked for a video that won't
  // start.
  expect(controller.prohibitBackButton).toBe(false)
})
