/*
 * Checks how a message inside a page takes over values from the data of a tile around it. The
 * outer resolver holds back its callback until the test calls `answer`, so the inner one has to
 * wait for it. The tests then compare the message's data with what the page draws.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { DataResolver } from '../../core/elementBase.ts'

/** Answers with the next title when the test says so. */
class Title_Resolver extends DataResolver {
  /**
   * Each run replaces it, so a call ends the latest run only.
   */
  static answer: (title: string) => void
  override Resolve(callback: () => void): void {
    Title_Resolver.answer = (title) => {
      this.setValue('title', title)
      callback()
    }
  }
}

/** A message box that gets its title late, with a message in it that needs it. */
function open(parentTileId: string, dataNeeded: Record<string, string>) {
  const message = {
    renderer: 'Text',
    id: 'message',
    dataResolver: { resolver: 'ParentData', parentTileId, dataNeeded },
    data: { text: 'own', note: 'own' },
  }
  const controller = createTestApp({
    resolvers: { Title_Resolver },
    layouts: {
      app: column('*', { id: 'box', content: 'frame', dataResolver: 'Title', data: { count: 3 } }),
      frame: column('*', { content: 'page' }),
      page: column('*', message),
    },
  })
  Title_Resolver.answer('first')
  return controller
}

afterEach(() => {
  vi.restoreAllMocks()
})

test('the values come from the tile of that name around it, when they are there', () => {
  const controller = open('box', { text: 'title', note: 'count + 1' })
  const { data } = controller.elementMap['message']!
  // The box has a `count` of 3, so `count + 1` gives 4.
  expect(data).toMatchObject({ text: 'first', note: 4 })
  controller.UpdateContext({}, true)
  expect(data['text']).toBe('first')
  Title_Resolver.answer('second')
  expect(data['text']).toBe('second')
  expect(document.getElementById('outercontainer')?.textContent).toBe('second')
})

// The message's own id finds nothing, since the search begins at its parent tile. In the other row
// `title - 1` fails, and the sound `text` is dropped along with it.
test.each([
  ['without such a tile', 'message', { text: 'title' }],
  ['when one of the values fails', 'box', { text: 'title', note: 'title - 1' }],
])('%s nothing is copied, and the page goes on', (_name, parentTileId, dataNeeded) => {
  vi.spyOn(console, 'log').mockReturnValue()
  const { data } = open(parentTileId, dataNeeded).elementMap['message']!
  expect(data).toMatchObject({ text: 'own', note: 'own' })
  expect(document.getElementById('outercontainer')?.textContent).toBe('own')
})
