/*
 * Taps a tile twice and checks that a single pop-up opens, showing the tile's data, and that it
 * goes when the page is drawn anew.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { sendTap } from '../../../test/support/touch_events.ts'

test('a tile opens one pop-up with its data, which goes with the tile', () => {
  const data = { doNotAnimate: true, popUpLayoutRef: 'context.dialog', popupData: { text: 'Gun', closeText: 'Close' } }
  const controller = createTestApp({
    layouts: {
      app: column(0.5, { id: 'page', content: 'modules' }),
      modules: column(0.5, { renderer: 'Text', touchHandler: 'PopUp', id: 'gun', data }),
      details: column(0.5, { renderer: 'HtmlTemplate', dataResolver, data: { html: '{{data.text}}' } }),
    },
  })
  // The tile names the layout by way of the context, so this has to be there before the tap.
  controller.context['dialog'] = 'details'
  const { element } = controller.elementMap['gun']!
  sendTap(element!)
  sendTap(element!)
  const panels = () => [...controller.controlMask!.children].map(({ textContent }) => textContent)
  // One entry means one panel: "Gun" has come through the resolver, "Close" from `closeText`.
  expect(panels()).toEqual(['GunClose'])
  controller.transition('page', 'modules')
  expect(panels()).toEqual([])
})

/**
 * Fetches the text for the pop-up's content from the tile `_popupcontrol`. Standing below the test
 * is fine, as the test's body runs only after the whole module has.
 */
const dataResolver = { resolver: 'ParentData', parentTileId: '_popupcontrol', dataNeeded: { text: 'text' } }
