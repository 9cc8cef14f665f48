/*
 * Checks which frames the profiler records and how long messages are cut for the console. The
 * profiler is one shared object, so its fields are put back after each test; otherwise the numbers
 * in the frames' names would run on.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { app } from './app.ts'
import { appProfile, doLogMsg } from './profiler.ts'

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
})

afterEach(() => {
  Object.assign(appProfile, { doProfile: false, profileEntries: [], profileStack: [], profileCount: {} })
  vi.restoreAllMocks()
})

test('records frames with what they ran in, and only while it is switched on', () => {
  appProfile.startFrame('before')('ignored')
  appProfile.endFrame()
  appProfile.doProfile = true

  appProfile.startFrame('page')
  // Left off the stack, so the second page's stack is 'page_1' without 'layout_1', and two calls
  // of `endFrame` empty it.
  appProfile.startFrame('layout', true)
  const endSecondPage = appProfile.startFrame('page')
  appProfile.endFrame()
  appProfile.endFrame()
  expect(console.log).not.toHaveBeenCalled()
  appProfile.endFrame()
  expect(console.log).toHaveBeenCalledWith('Mismatched profile stack. Someone called endFrame twice.')

  endSecondPage('done')
  expect(appProfile.profileEntries.map(({ name, stack }) => [name, stack])).toEqual([
    ['page_1', ''],
    ['layout_1', 'page_1'],
    ['page_2', 'page_1'],
  ])
  expect(appProfile.profileEntries[2]).toMatchObject({ d: expect.any(Number), meta: 'done' })
})

test('breaks long messages into lines that a device console shows whole', () => {
  const { ripple } = app
  // `splice(0)` takes the calls out of the mock, so each check sees just the latest message.
  const lines = () =>
    vi
      .mocked(console.log)
      .mock.calls.splice(0)
      .map(([line]) => String(line).length)
  app.ripple = false
  doLogMsg('x'.repeat(2500))
  expect(lines()).toEqual([1000, 1000, 500])
  doLogMsg('x'.repeat(1000))
  expect(lines()).toEqual([1000])
  app.ripple = true
  doLogMsg('x'.repeat(2500))
  expect(lines()).toEqual([2500])
  app.ripple = ripple
})
