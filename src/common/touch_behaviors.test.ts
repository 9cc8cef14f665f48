/*
 * Taps a refresh button in a small app of two pages, with a spy in place of the web API's cache.
 * Each row gives the button's data, the arguments expected of each flush, and the text left on the
 * screen.
 */
import { expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../test/support/testApp.ts'
import { tap } from '../../test/support/touch.ts'
import type { DataRecord } from '../core/data.ts'
import type { PAPI } from './PAPI.ts'

/**
 * The data is spread after the default text, so 'fresh' can show its own.
 */
const page = (data: DataRecord) =>
  column('*', { renderer: 'Text', touchHandler: 'ClearPAPICache', id: 'refresh', data: { text: 'Refresh', ...data } })

// In the map row, 'ship' leads through shipRef to context.shipId, hence 7, while the empty text
// gives undefined. In the last row debug wins over targetLayout, so 'fresh' never appears.
test.each<[DataRecord, unknown[][], string]>([
  [{}, [[undefined]], 'Refresh'],
  [{ methods: 'account/info', targetLayout: 'fresh' }, [['account/info']], 'Fresh'],
  [
    {
      methods: { 'account/info': '', 'ships/stats': 'ship' },
      shipRef: 'context.shipId',
      target: '@curr',
      targetLayout: 'fresh',
    },
    [
      ['account/info', undefined],
      ['ships/stats', 7],
    ],
    'Fresh',
  ],
  [{ methods: 'account/info', debug: true, targetLayout: 'fresh' }, [['account/info']], 'Cache Flushed.'],
])('a refresh button with %j drops the answers and shows the page again', async (data, flushed, text) => {
  const controller = createTestApp({ layouts: { app: page(data), fresh: page({ text: 'Fresh' }) } })
  const flush = vi.fn()
  controller.applet.papi = { flush } as unknown as PAPI
  controller.context['shipId'] = 7
  await tap(controller.elementMap['refresh']!.element!)
  expect(flush.mock.calls).toEqual(flushed)
  expect(document.getElementById('outercontainer')?.textContent).toBe(text)
})
