/*
 * Checks how export names become plug-in names, and what a lookup gives when a name comes twice,
 * holds nothing or was never added.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { PluginRegistry } from './plugin_registry.ts'

afterEach(() => vi.restoreAllMocks())

const names = ['Button_TouchHandler', 'Pop_Up_Handler', 'Button_Renderer', 'PlayerStatResolver', 'Config_Resolver']
const module = Object.fromEntries(
  [...names, 'Image_Resolution_Resolver', 'createButton'].map((name) => [name, class {}]),
)

// Endings are tried in order: 'Config_Resolver' matches '_Resolver' first and gives 'Config',
// while 'PlayerStatResolver' falls through to 'Resolver'. With the two swapped, 'Config_' would
// come out. 'createButton' matches none and is passed over.
test.each([
  [
    ['_TouchHandler', '_Handler'],
    ['Button', 'Pop_Up'],
  ],
  [['_Renderer'], ['Button']],
  [
    ['_Resolver', 'Resolver'],
    ['PlayerStat', 'Config', 'Image_Resolution'],
  ],
])('the plug-ins of a module with the ending %j', (endings, expected) => {
  const registry = new PluginRegistry('plug-ins', endings)
  registry.load([module])
  expect([...registry.classes.keys()]).toEqual(expected)
})

test('a later class takes the place of an earlier one, and each call gives a new instance', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  const registry = new PluginRegistry<object>('renderers', ['_Renderer'], 'duplicate ')
  class Text_Renderer {}
  // Img stays in the map with an undefined value, so its log line differs from that of Video,
  // which has no key.
  registry.load([{ Text_Renderer: class {}, Img_Renderer: undefined }, { Text_Renderer }])
  const [first, second] = [registry.tryCreateClass('Text'), registry.tryCreateClass('Text')]
  expect(first).toBeInstanceOf(Text_Renderer)
  expect(second).not.toBe(first)
  expect([registry.tryCreateClass('Img'), registry.tryCreateClass('Video')]).toEqual([null, null])
  expect(log.mock.calls.flat()).toEqual([
    'duplicate Text',
    "'Img' has no value in renderers",
    "'Video' does not exist in renderers",
  ])
})
