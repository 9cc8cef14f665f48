/*
 * Exercises pictures, buttons and checkboxes through whole composites: it builds one from
 * component data, sends taps, new data or channel events, and then checks pixels, callbacks or
 * state. The stubbed controller and the loaded colours are shared by the tests. Channels outlive a
 * composite, so tests that listen on one end their handles themselves.
 */
import { beforeAll, expect, test, vi } from 'vitest'
import {
  colorAt,
  component,
  drawn,
  loadColors,
  picture,
  showComposite,
  stubController,
} from '../../../test/support/composite.ts'
import { tap } from '../../../test/support/touch.ts'
import { sendTap } from '../../../test/support/touch_events.ts'
import type { DataRecord } from '../../core/data.ts'
import { emit, onEvent } from '../../core/groups.ts'
import type { CheckboxComponent, CheckboxEvent } from './checkbox.ts'
import type { ButtonController, ButtonGroupTapEvent } from './controllers.ts'

stubController()
beforeAll(() => loadColors('red', 'lime', 'blue'))

test('a picture is fitted, stretched or left as it is', async () => {
  // Twice as wide as high, so fitting it into a square leaves half the height free, and the
  // alignment becomes visible.
  const image = picture('red', 200, 100)
  const corners = async (data: DataRecord) => {
    const composite = showComposite([component('ImageComponent', { image, ...data })])
    await drawn(composite)
    // Samples four heights down the middle column, not the corners. A fitted picture covers 25 to
    // 75 when centred, which gives "-xx-", and 50 to 100 at "max", which gives "--xx".
    return [1, 30, 70, 98].map((y) => (colorAt(composite, 50, y) ? 'x' : '-')).join('')
  }
  expect(await corners({ scaleMode: 'fit', valign: 'center' })).toBe('-xx-')
  expect(await corners({ scaleMode: 'fit', valign: 'max' })).toBe('--xx')
  expect(await corners({ scaleMode: 'stretch' })).toBe('xxxx')
  expect(await corners({})).toBe('xxxx')
  expect(await corners({ scaleMode: 'fit', alpha: 0.5, pctAlpha: true })).toBe('----')
})

test('the picture always belongs to the latest name, and nobody waits for it', async () => {
  const composite = showComposite([component('ImageComponent', { scaleMode: 'fit' })], {
    data: { image: picture('red') },
  })
  await drawn(composite)
  const color = () => colorAt(composite, 50, 50)
  expect(color()).toBe('#ff0000')

  const ready = vi.fn()
  // The second name follows without waiting for the first picture, so blue must not end up on top,
  // in whatever order the two finish loading.
  for (const name of ['blue', 'lime']) composite.updateCompositeData({ image: picture(name) }, ready)
  // Checked at once, without awaiting anything: the callbacks must not depend on a picture having
  // loaded.
  expect(ready).toHaveBeenCalledTimes(2)
  await vi.waitFor(() => expect(color()).toBe('#00ff00'))

  composite.updateCompositeData({ image: 'missing.png' })
  await vi.waitFor(() => expect(color()).toBe(''))
  // Red has to come back first. Otherwise the empty canvas left by the missing file would let the
  // check of the empty name pass by itself.
  composite.updateCompositeData({ image: picture('red') })
  await vi.waitFor(() => expect(color()).toBe('#ff0000'))
  composite.updateCompositeData({ image: '' })
  await vi.waitFor(() => expect(color()).toBe(''))
})

test('a button shows its two looks, its label over its picture', async () => {
  // The label takes the left half and the picture the right half, so one sample at x 25 and one at
  // x 75 tell them apart. The full block character fills its area with the text colour.
  const design = {
    image: picture('red'),
    enabledImage: picture('blue'),
    image_w: 0.5,
    image_x: 1,
    label: '█',
    label_w: 0.5,
  }
  const button = {
    ...component('ButtonComponent', design),
    styles: { textColor: { id: 'lime' }, enabledColor: { id: 'red' } },
  }
  const composite = showComposite([button], { data: { enabled: false } })
  await drawn(composite)
  const colors = () => [colorAt(composite, 25, 50), colorAt(composite, 75, 50)]
  expect(colors()).toEqual(['#00ff00', '#ff0000'])
  ;(composite.getController('ButtonComponent') as ButtonController).enable(true)
  // enable() only changes the data, so without this request the new look would not be drawn.
  composite.requestDraw()
  await drawn(composite)
  expect(colors()).toEqual(['#ff0000', '#0000ff'])
})

/**
 * The controller sits on a plain ImageComponent here, as ButtonController works with a component
 * of any type.
 */
const button = (id: string, data: DataRecord = {}) =>
  component('ImageComponent', { id, controller: 'ButtonController', ...data })

test('a tapped button tells the composite and its channel', async () => {
  const [onTap, onGroupTap, onPageTouch] = [vi.fn(), vi.fn(), vi.fn()]
  const handle = onEvent<ButtonGroupTapEvent>('buttons', 'tap', onGroupTap)
  const composite = showComposite([button('play', { buttonGroup: 'buttons', eventData: 7 })])
  composite.onEvent('tap', onTap)
  document.body.addEventListener('touchend', onPageTouch, { once: true })
  // The button doesn't set buttonStopPropagation, so its listener returns false and leaves the
  // touch unclaimed. That is why the touchend still reaches the body below.
  await tap(composite.container!)
  const sender = composite.getController('play')
  expect(onTap).toHaveBeenCalledExactlyOnceWith({ type: 'tap', value: undefined, sender, eventData: 7 })
  expect(onGroupTap.mock.calls).toEqual([
    [{ type: 'tap', emitter: sender, componentId: 'play', owner: composite.getComponent('play'), eventData: 7 }],
  ])
  expect(onPageTouch).toHaveBeenCalledOnce()
  handle.off()
})

// Only "disable", which is also the default, makes onTap return before it emits. With "darken" the
// tap is reported although enabled is false.
test.each<[string, DataRecord, number]>([
  ['acts', {}, 1],
  ['that is off does nothing', { enabled: false }, 0],
  ['that is off only looks so', { enabled: false, disableBehavior: 'darken' }, 1],
])('a button %s', (_, data, taps) => {
  const onTap = vi.fn()
  const composite = showComposite([button('play', data)])
  composite.onEvent('tap', onTap)
  sendTap(composite.container!)
  expect(onTap).toHaveBeenCalledTimes(taps)
})

// New data makes configure() compare channel names, leave the first channel and join the second.
// The second tap must therefore be heard once, on "second" alone; a button that stayed in both
// would add another "first".
test('a button follows the channel that its data names now', () => {
  const taps: string[] = []
  const handles = ['first', 'second'].map((name) => onEvent(name, 'tap', () => taps.push(name)))
  const composite = showComposite([button('filter')], { data: { buttonGroup: 'first' } })
  sendTap(composite.container!)
  composite.updateCompositeData({ buttonGroup: 'second' })
  sendTap(composite.container!)
  expect(taps).toEqual(['first', 'second'])
  composite.destroy()
  for (const handle of handles) handle.off()
})

// The prefix is put before the listened names with an underscore, so the channel event has to be
// "row_disable" rather than "disable".
test('a button is switched by events, and the tile remembers it', () => {
  const tile = { components: { play: { enabled: true } } }
  const events = { group: 'header', prefix: 'row', listen: { enable: '', disable: '' } }
  // The tile is given twice, spread at the top and under "data", and both lead to the same
  // components object. enable() looks up the entry under "data", so its write is also visible at
  // the top level and in the tile variable.
  const composite = showComposite([button('play', { events })], { data: { ...tile, data: tile } })
  emit('header', { type: 'row_disable' })
  expect(tile.components.play.enabled).toBe(false)
  expect(composite.getComponent('play')?.componentData['enabled']).toBe(false)
  emit('header', { type: 'row_enable' })
  expect(tile.components.play.enabled).toBe(true)
})

const checkbox = (id: string, data: DataRecord = {}) => ({
  ...component('CheckboxComponent', { id, margin: 0.05, lineWidth: 0.1, gapWidth: 0.2, group: 'boxes', ...data }),
  styles: { outerColor: { id: 'red' }, innerColor: { id: 'lime' } },
})

test.each(['box', 'circle'])('a %s shows its frame, and its mark when it is ticked', async (graphicStyle) => {
  const composite = showComposite([checkbox('tick', { graphicStyle })])
  // At half height the three points fall on the margin, the frame and the middle, where the mark
  // appears.
  const colors = () => [colorAt(composite, 1, 50), colorAt(composite, 5, 50), colorAt(composite, 50, 50)]
  await drawn(composite)
  expect(colors()).toEqual(['', '#ff0000', ''])
  sendTap(composite.container!)
  await drawn(composite)
  expect(colors()).toEqual(['', '#ff0000', '#00ff00'])
})

// What counts is a change in the data's own "selected", not a difference from the box. After the
// tap the box is ticked while the data still says false; repeating false keeps the tick. Only
// going to true and back to false takes it off.
test('new data keeps the tick unless it says something new', () => {
  const composite = showComposite([checkbox('tick')], { data: { selected: false } })
  const box = composite.getComponent('tick') as CheckboxComponent
  sendTap(composite.container!)
  composite.updateCompositeData({ selected: false, other: 1 })
  expect(box.selected).toBe(true)
  composite.updateCompositeData({ selected: true })
  composite.updateCompositeData({ selected: false })
  expect(box.selected).toBe(false)
})

test('of the radio boxes in a channel one is ticked at most', () => {
  const heard: string[] = []
  const handle = onEvent<CheckboxEvent>('boxes', 'checkbox', ({ id, checked }) => heard.push(`${id} ${checked}`))
  // Only the first box starts ticked, since !index is true for 0 alone.
  const boxes = ['a', 'b', 'c'].map((id, index) =>
    checkbox(id, { radio: true, x: index / 3, width: 1 / 3, selected: !index }),
  )
  const composite = showComposite(boxes, { width: 90 })
  const onPageTouch = vi.fn()
  document.body.addEventListener('touchend', onPageTouch)
  sendTap(composite.container!, { x: 45, y: 20 })
  // The tapped box reports first, then the others follow in order. The third reports false too,
  // though it was never ticked.
  expect(heard).toEqual(['b true', 'a false', 'c false'])
  // Its tick can't be taken off.
  sendTap(composite.container!, { x: 45, y: 20 })
  expect(heard).toHaveLength(3)
  // Both taps reach the page, including the one that changes nothing.
  expect(onPageTouch).toHaveBeenCalledTimes(2)
  document.body.removeEventListener('touchend', onPageTouch)
  handle.off()
})
