/*
 * Tests what components inherit from their base class, with `ImageComponent` as the example:
 * ending running tweens early, and reading `visible` from data.
 */
import { expect, test, vi } from 'vitest'
import { tween } from '../../platform/tween.ts'
import { ImageComponent } from './image.ts'

test("a component's running animations are brought to their end on demand, those to come are left alone", async () => {
  const component = new ImageComponent()
  expect(component.forceCompleteAnimations()).toBe(false)

  const [state, onComplete, onLaterComplete] = [{ x: 0, y: 0 }, vi.fn(), vi.fn()]
  const running = tween(state, { x: 1, duration: 10, onComplete })
  component.addTween(running)
  // Still waits out its delay when the animations are forced to their end, so `y` stays 0 and its
  // callback comes later.
  component.addTween(tween(state, { y: 1, duration: 0.01, delay: 1, onComplete: onLaterComplete }))
  // Only active tweens are brought to their end, so this one must have started first.
  await vi.waitFor(() => expect(running.isActive()).toBe(true))
  expect(component.forceCompleteAnimations()).toBe(true)
  expect(state).toEqual({ x: 1, y: 0 })
  expect(onComplete).toHaveBeenCalledOnce()
  expect(component.forceCompleteAnimations()).toBe(false)
  await vi.waitFor(() => expect(onLaterComplete).toHaveBeenCalledOnce())
})

// True compares loosely as the number 1, which '1' equals and 'true' doesn't.
test.each([
  [undefined, true],
  [1, true],
  ['1', true],
  ['true', false],
  [null, false],
  ['', false],
])('a component whose data says visible: %s shows: %s', (visible, expected) => {
  const component = new ImageComponent()
  component.setVisible(visible)
  expect(component.isVisible()).toBe(expected)
})
