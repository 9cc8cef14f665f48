/*
 * Builds a rotating element from three entries, one without a renderer and one whose resolver
 * answers only on demand. The page's transition must stay open until that answer comes.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { DataResolver } from '../../core/elementBase.ts'
import type { Tile } from '../../core/tilex/index.ts'

test('the page waits for the data of the items', () => {
  let answer = () => {}
  class Ship_Resolver extends DataResolver {
    override Resolve(callback: () => void): void {
      answer = () => {
        this.setValue('text', 'Texas')
        callback()
      }
    }
  }
  const elements = [{ renderer: 'Text' }, { data: {} }, { renderer: 'Text', dataResolver: 'Ship' }]
  const rotating = { renderer: 'RotatingElement', id: 'ships', dataResolver: 'RotatingElement', data: { elements } }
  const controller = createTestApp({
    resolvers: { Ship_Resolver },
    layouts: { app: column('*', { content: 'home' }), home: column('*', rotating) },
  })
  expect(controller.activeTransition).not.toBe(null)
  answer()
  expect(controller.activeTransition).toBe(null)

  const { data, elementId } = controller.elementMap['ships']!
  const items = data['map'] as Tile[]
  // The entry without a renderer is dropped before the numbering, so the third entry becomes item
  // 2.
  expect(items.map((item) => item.elementId)).toEqual([`${elementId}_item_1`, `${elementId}_item_2`])
  // The late answer has to end up in the item's own data.
  expect(items[1]?.data).toEqual({ text: 'Texas' })
  controller.dispose()
})
