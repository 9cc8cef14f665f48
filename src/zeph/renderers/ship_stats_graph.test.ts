/*
 * Checks that the graph draws one tile for each gun of the secondary battery, with the gun's own
 * name and the distance that the guns share.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { TileRenderer } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { ShipStatsGraph_Renderer } from './ship_stats_graph.ts'

/**
 * Writes the components it was given as JSON, so that the test can read them back from the page.
 */
class Gun_Renderer extends TileRenderer {
  override RenderHTML({ element, data }: Tile): void {
    element!.textContent = JSON.stringify(data['components'])
  }
}

const guns = [{ name: 'Breaker' }, { name: 'Surge' }]

// The slots come as an array or as an object with the keys 0 and 1; both must give the same tiles
// in the same order.
test.each([{ slots: guns }, { slots: { ...guns } }])('each gun of %j has a drawing', ({ slots }) => {
  const template = { renderer: 'Gun', components: { header: { text: 'name' }, range: { value: 'distance' } } }
  const data = { shipStatType: 'atbas', saveTo: { atbas: { distance: 5, slots } }, atbas: template }
  const controller = createTestApp({ renderers: { ShipStatsGraph_Renderer, Gun_Renderer } })
  controller.layouts['test'] = column('#', { renderer: 'ShipStatsGraph', data })
  controller.transition('content', 'test')
  const drawings = [...document.querySelectorAll('[id*=_atbas_]')].map(({ textContent }) => JSON.parse(textContent))
  expect(drawings).toEqual(guns.map(({ name }) => ({ header: { text: name }, range: { value: 5 } })))
})
