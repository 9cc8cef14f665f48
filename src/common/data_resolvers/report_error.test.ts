/*
 * Checks when `reportError` hands an error to the API's handler, when it only logs it and when it
 * drops it. The resolver here leaves one function per run in `answers`, in the order of the runs,
 * so a test decides which run ends, when, and whether with an error. The set-up already opens
 * `slow`, whose run is therefore `answers[0]`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import type { AppController } from '../../appController.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { reportError } from './report_error.ts'

/** Ends the wait of each time that the page has asked, with an error or without. */
let answers: ((error?: Error) => void)[] = []

class Slow_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    answers.push((error) => {
      // The result tells only whether there was an error, so it is true even where the report is
      // dropped.
      expect(reportError(this, error)).toBe(!!error)
      callback()
    })
  }
}

const handleError = vi.fn(Boolean)
let controller: AppController

beforeEach(() => {
  answers = []
  handleError.mockClear()
  controller = createTestApp({
    resolvers: { Slow_Resolver },
    layouts: {
      app: column('*', { id: 'page', content: 'blank' }),
      blank: column('*', { renderer: 'Text' }),
      slow: column('*', { renderer: 'Text', dataResolver: 'Slow' }),
      richer: column('*', { renderer: 'Text', dataResolver: { resolver: 'Slow', optional: true } }),
    },
  })
  Object.assign(controller.applet, { papi: { handleError } })
  controller.transition('page', 'slow')
})

test.each([
  ['slow', 1],
  ['blank', 0],
])('with the page "%s" on show, the error that ends the wait of "slow" is reported %d times', (shown, reports) => {
  if (shown !== 'slow') controller.transition('page', shown)
  answers[0]?.(new Error('refused'))
  expect(handleError).toHaveBeenCalledTimes(reports)
})

test('the error of an update is not reported when another one has asked anew since', () => {
  answers[0]?.()
  handleError.mockClear()
  // The two updates start the runs 1 and 2. The second outdates the first, whose error must then
  // go nowhere.
  controller.UpdateContext({}, true)
  controller.UpdateContext({}, true)
  answers[1]?.(new Error('refused'))
  expect(handleError).not.toHaveBeenCalled()
})

test.each([
  ['DATA_ERROR', 0, 1],
  // Only the error page leads to the login.
  ['INVALID_ACCESS_TOKEN', 1, 0],
])('of what a page can do without, the error %s is shown %d times and logged %d times', (code, shown, logged) => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  controller.transition('page', 'richer')
  // Run 0 belongs to the page of the set-up, so the optional tile is run 1.
  answers[1]?.(Object.assign(new Error(code), { code, meta: { method: 'clans/info' } }))
  expect(handleError).toHaveBeenCalledTimes(shown)
  expect(log.mock.calls.filter(([line]) => String(line).startsWith(`ERROR(PAPI): clans/info: `))).toHaveLength(logged)
  log.mockRestore()
})

test('a page that waits no longer reports no error after it has been left', () => {
  const { elementMap } = controller
  const page = elementMap['page']?.container?.tileList[0]
  vi.spyOn(console, 'log').mockReturnValue()
  // Ends the transition although the resolver has not answered. The page change below then finds
  // no active transition to cancel, and the late error has to be dropped all the same.
  controller.activeTransition?.DecWaitFlag(page)
  expect(controller.activeTransition).toBeNull()
  controller.transition('page', 'blank')
  answers[0]?.(new Error('refused'))
  expect(handleError).not.toHaveBeenCalled()
  vi.restoreAllMocks()
})
