/*
 * Checks that data which comes after a page has stopped waiting still gets into that page. The
 * Names resolver hands its answer to the test, which gives it once the page has been drawn without
 * it. The same late data goes through a pipeline into a tile, and through copied data into a list.
 */
import { expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { DataResolver, TileRenderer } from '../elementBase.ts'
import type { LayoutElement } from './layout_types.ts'
import type { Tile } from './tile.ts'

let answer: (names: readonly string[]) => void

class Names_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    answer = (names) => {
      this.setValue('names', names)
      callback()
    }
  }
}

class Greeting_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    // Nothing is there in the first run: the text becomes '', which the renderer shows as
    // 'nobody'.
    const names = (this.getValue('names') ?? []) as readonly string[]
    this.setValue('text', names.map((name) => `Hello ${name}`).join())
    callback()
  }
}

class Show_Renderer extends TileRenderer {
  override RenderHTML(tile: Tile): void {
    tile.UpdateHTML(String(tile.data['text'] || 'nobody'))
  }
}

const late = { resolver: 'Names', optional: true, patience: 0 }

/**
 * The fixed '.' behind the element shows that the page has been drawn, even where the element
 * itself is empty.
 */
function open(element: LayoutElement): () => string | undefined {
  const controller = createTestApp({
    layouts: {
      app: column('*', { id: 'page', content: 'blank' }),
      blank: column('*'),
      page: column('#', element, { renderer: 'Show', data: { text: '.' } }),
      list: column('#', {
        content: { list: true, listData: 'names', dataPropertyName: 'text', targetLayout: 'entry' },
      }),
      entry: column('#', { renderer: 'Show' }),
    },
    renderers: { Show_Renderer },
    resolvers: { Names_Resolver, Greeting_Resolver },
  })
  controller.transition('page', 'page')
  return () => controller.GetContainer('page')?.element?.textContent ?? undefined
}

test.each<[what: string, element: LayoutElement, before: string, after: string]>([
  [
    'a tile, with what is made of it',
    { renderer: 'Show', dataResolver: { pipeline: [late, 'Greeting'] } },
    'nobody.',
    'Hello Ann,Hello Bob.',
  ],
  [
    'a list of containers',
    { dataResolver: late, content: { targetLayout: 'list', copyDataToContent: { names: 'names' } } },
    '.',
    'AnnBob.',
  ],
])('what comes later than the page waits for is drawn into %s', async (_what, element, before, after) => {
  const shown = open(element)
  expect(shown()).toBe('')
  await vi.waitFor(() => expect(shown()).toBe(before))
  answer(['Ann', 'Bob'])
  // Read without waiting: a late answer runs the steps after it again and redraws the tile before
  // `answer` returns.
  expect(shown()).toBe(after)
})
