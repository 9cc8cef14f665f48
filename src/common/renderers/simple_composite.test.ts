/*
 * Checks how a tile hosts a composite: when it draws, where its data comes from, how its size is
 * found and how it ends. Most tests open a tile with the composite `label`, change the tile's data
 * or the context, and read the text that has reached the text component. They look at that
 * component's data and not at pixels. The table near the end tests on its own how values are
 * blended into data.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { component, definitionOf, drawn } from '../../../test/support/composite.ts'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import type { DataRecord } from '../../core/data.ts'
import { emit } from '../../core/groups.ts'
import type { HeightCode, LayoutElement } from '../../core/tilex/layout_types.ts'
import type { Composite } from '../composite/composite.ts'
import { definitions } from '../composite/library.ts'
import { blendValues } from './simple_composite.ts'

// The definitions are shared by all tests of this module, so `label` must not outlive the one that
// set it.
afterEach(() => definitions.clear())

/** Shows a tile with a composite that writes one text. */
function open(data: DataRecord = {}, element: LayoutElement = {}, height: HeightCode = 0.5) {
  definitions.set('label', definitionOf([component('TextComponent', { id: 'text', valueMode: 'text' })], { cols: 4 }))
  // The order of the spreads matters: `element` may replace the renderer or the id, but its `data`
  // would be lost, while the `data` argument may even replace `compositeId`.
  const tile = { renderer: 'SimpleComposite', id: 'tile', ...element, data: { compositeId: 'label', ...data } }
  const controller = createTestApp({
    layouts: { app: column(height, tile) },
  })
  const hosted = controller.elementMap['tile']!
  // `Reflect.get` reads the field by its name, without the type checker objecting to the access.
  const composite = Reflect.get(hosted.renderer!, 'composite') as Composite
  // `text` is a function, so that each call reads the present value and not the one at opening.
  return { controller, tile: hosted, composite, text: () => composite.getComponent('text')!.componentData['text'] }
}

test('a composite shows the data and the context of the moment, and draws again only when they have changed', async () => {
  const { controller, composite, tile, text } = open({
    listenForContextChange: true,
    text: '${context.title} ${data.count}',
    count: 1,
  })
  // The context has no title yet, which leaves an empty text and the space after it.
  expect(text()).toBe(' 1')
  // Loading has to be over before the spy is set, or its own drawing could be counted below.
  await vi.waitFor(() => expect(composite.loaded).toBe(true))
  const requestDraw = vi.spyOn(composite, 'requestDraw')
  controller.UpdateContext({ other: 1 }, false)
  // The text doesn't use `other`, so the data comes out the same and no drawing is asked for.
  expect(requestDraw).not.toHaveBeenCalled()
  controller.UpdateContext({ title: 'Ships' }, false)
  expect(requestDraw).toHaveBeenCalledOnce()
  expect(text()).toBe('Ships 1')

  const requestAnimation = vi.spyOn(composite, 'requestAnimation')
  tile.data['count'] = 2
  // A direct change of the data is taken up by a render, which must reuse the element that is
  // there: the tile still has one child.
  tile.Render()
  expect(text()).toBe('Ships 2')
  expect(requestAnimation).toHaveBeenCalledOnce()
  expect(tile.element!.childElementCount).toBe(1)
})

test('far below the screen a composite waits, and shows the latest data when the user comes near it', async () => {
  definitions.set('label', definitionOf([component('TextComponent', { id: 'text', valueMode: 'text' })]))
  const data = { compositeId: 'label', text: 'Early' }
  const label = { renderer: 'SimpleComposite', id: 'tile', data }
  const { elementMap } = createTestApp({ layouts: { app: column(10, { renderer: 'Text' }, label) } })
  const tile = elementMap['tile']!
  const composite = Reflect.get(tile.renderer!, 'composite') as Composite
  // Three frames give the composite the chance to load, so that the check below shows it is really
  // waiting.
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
  expect(composite.loaded).toBe(false)
  tile.data['text'] = 'Late'
  tile.Render()
  // Nothing scrolls in this test: the tile is moved to the top and the event makes the composite
  // look again at where it is.
  tile.element!.style.top = '0px'
  emit('scroll', { type: 'scroll' })
  expect(composite.canvas?.isConnected).toBe(true)
  // The text set while it waited, not the one it was opened with.
  expect(composite.getComponent('text')!.componentData['text']).toBe('Late')
})

test('values that resolvers find only at a second try show', () => {
  const { tile, text } = open()
  // The keys are ids of components. The tile was opened without any such values, so the whole
  // object is new to it.
  tile.data['components'] = { text: { text: 'Late' } }
  tile.Render()
  expect(text()).toBe('Late')
})

test('where the layout leaves the height open, the composite gives it', async () => {
  const { tile, composite } = open({ topdivider: 'scanlight' }, {}, '#')
  expect([composite.containerWidth, composite.containerHeight]).toEqual([360, 90])
  // The divider takes nothing away from the composite's 90 px.
  expect(tile.ContentHeight()).toBe(90)
  await drawn(composite)
})

test('transforms fill the data, from the second drawing on also out of that data itself', () => {
  const transforms = { transform: { 'components.text.text': '${name}' } }
  const { tile, text } = open({ name: 'Own', transforms, components: { text: { halign: 'max' } } })
  // The source is the tile's own data here, and that is not used for the first drawing.
  expect(text()).toBeUndefined()
  tile.Render()
  expect(text()).toBe('Own')
  // The transformed text joins what the component already had; `halign` is still there.
  expect(tile.data['components']).toEqual({ text: { halign: 'max', text: 'Own' } })

  // With a source of its own, named by `sourceDataRef`, the transform works from the first drawing
  // on.
  const { text: other } = open({ transforms, sourceDataRef: 'data.source', source: { name: 'Other' }, components: {} })
  expect(other()).toBe('Other')
})

// Objects are blended at every depth, so `b: 1` survives beside the new `c: 3`. A null or a text
// gives way to an object, and a key such as 1 replaces that place in an array. `JSON.parse` is
// needed in the last row: it makes `__proto__` an ordinary key, whereas a literal would set the
// prototype.
test.each([
  [{ a: { b: 1, c: 2 } }, { a: { c: 3 } }, { a: { b: 1, c: 3 } }],
  [
    { a: null, b: 'x' },
    { a: { c: 1 }, b: { c: 1 } },
    { a: { c: 1 }, b: { c: 1 } },
  ],
  [{ a: [1, 2] }, { a: { 1: 5 } }, { a: [1, 5] }],
  [{}, JSON.parse('{"__proto__": {"polluted": true}}'), {}],
])('%j takes up %j', (data, values, expected) => {
  // Works on `data` itself, which is why that is compared and no result.
  blendValues(data, values)
  expect(data).toEqual(expected)
  // A fresh object would show the property if it had reached the prototype that all objects share.
  expect({}).not.toHaveProperty('polluted')
})

test('a tile that goes takes its composite with it', () => {
  const { tile, composite } = open()
  // Kept from before the end, so that the last line can still call it.
  const { renderer } = tile
  tile.Destroy()
  expect(composite.destroyed).toBe(true)
  expect(tile.cache).not.toHaveProperty('compositeCanvas')
  // An update that comes after the end must not throw; an error here would fail the test without
  // any `expect`.
  renderer!.OnContextUpdate(tile)
})
