/*
 * Measures a list of 400 tiles in a test app. Each round goes from the empty layout to the list,
 * taps one tile, empties the page and then writes the list's markup straight into it as a
 * yardstick. The medians of these times become one value in milliseconds and two ratios with
 * limits.
 */
import { pause } from '../support/pause.ts'
import { column, createTestApp } from '../support/testApp.ts'
import { type Measurement, median, timeLayout } from './measurement.ts'

const ROWS = 400
const ROUNDS = 20

const listdata = Array.from({ length: ROWS }, (_, index) => ({ text: `Vehicle ${index}` }))
const list = {
  renderer: 'TileList',
  id: 'list',
  data: {
    listdata,
    listItemRenderer: 'Accordion',
    listItemTouchHandler: 'Accordion',
    listDataTemplate: {
      headerElement: { renderer: 'Text', data: { fontEm: 1.5 } },
      bodyElement: { renderer: 'HtmlTemplate', data: { html: '<b>{{data.text}}</b>' } },
    },
    rerenderOnUpdate: true,
    collapseNonSelected: true,
  },
}

/** A long list whose items open and close. */
export async function bench(): Promise<Measurement[]> {
  const controller = createTestApp({
    layouts: {
      app: column('*', { id: 'maincontent', content: 'empty', allowscroll: true }),
      empty: column('#', { renderer: 'Text' }),
      list: column('#', list),
    },
  })
  const page = controller.GetContainer('maincontent')?.element as HTMLElement
  const time = (work: () => void) => timeLayout(page, work)

  const opened: number[] = []
  const written: number[] = []
  const tapped: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    controller.transition('maincontent', 'empty')
    await pause(5)
    opened.push(time(() => controller.transition('maincontent', 'list')))
    // Each round taps a different tile, 0 to 19, so ROUNDS must stay within ROWS. Past the end the
    // optional call would do nothing and still be counted as a very fast tap.
    const item = controller.GetContainer('list')?.container?.tileList[round]
    const touchController = controller.touchController!
    tapped.push(time(() => item?.OnTap(0, 0, touchController)))
    // Has to be read before the next transition empties the page.
    const markup = page.innerHTML
    controller.transition('maincontent', 'empty')
    await pause(5)
    written.push(
      time(() => {
        page.innerHTML = markup
      }),
    )
  }
  const what = `list of ${ROWS} items that open`
  // The ratios compare times from the same run, so their limits depend less on the speed of the
  // machine than milliseconds would.
  return [
    { name: what, value: median(opened), unit: 'ms' },
    { name: `${what}, to ready markup`, value: median(opened) / median(written), unit: 'x', limit: 3 },
    { name: 'a tap in it, to its first build', value: median(tapped) / median(opened), unit: 'x', limit: 0.1 },
  ]
}
