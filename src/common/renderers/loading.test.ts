/*
 * Measures real boxes on the page to see that a spinner in a short container is not cut off and
 * pushes down what follows. A resolver that never answers keeps the loading layout on the screen
 * meanwhile. The stylesheet is imported because the positions depend on it.
 */
import { expect, test } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { DataResolver } from '../../core/elementBase.ts'
import '../../styles/base.css'

class Slow_Resolver extends DataResolver {
  /**
   * Does nothing, so the tile goes on waiting for its data while the boxes are measured.
   */
  override Resolve(): void {}
}

test('the spinner is seen whole in a container that had little in it, and moves what stands below', () => {
  const slow = column('#', { renderer: 'Text', dataResolver: 'Slow', data: { text: 'at last' } })
  slow.default!.loadingLayout = 'loading'
  const loading = column('*', { renderer: 'LoadingAnim', data: { styleClass: 'loading' } })
  loading.default!.layout.pinBottom = true
  const controller = createTestApp({
    layouts: {
      app: column('#', { id: 'page', content: 'tabs' }),
      tabs: column('#', { id: 'tab', content: 'short' }, { renderer: 'Text', id: 'below', data: { text: 'below' } }),
      short: column('#', { renderer: 'Text', data: { text: 'short' } }),
      slow,
      loading,
    },
    resolvers: { Slow_Resolver },
  })
  controller.transition('tab', 'slow')
  // The class comes from the layout's `styleClass`, which the renderer writes on the spinner.
  const spinner = document.querySelector('.loading')!.getBoundingClientRect()
  const boxOf = (id: string) => controller.elementMap[id]!.element!.getBoundingClientRect()
  expect(spinner.top).toBeGreaterThanOrEqual(boxOf('tab').top)
  expect(boxOf('page').bottom).toBeGreaterThanOrEqual(spinner.bottom)
  expect(boxOf('below').top).toBeGreaterThanOrEqual(spinner.bottom)
})
