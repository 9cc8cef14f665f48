import { expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import { DataResolver } from '../../core/elementBase.ts'
import { reportError } from './report_error.ts'

test.each([
  ['slow', 1],
  ['blank', 0],
])('with the page "%s" on show, the error that ends the wait of "slow" is reported %d times', (shown, reports) => {
  let fail = () => {}
  class Slow_Resolver extends DataResolver {
    override Resolve(callback: () => void): void {
      fail = () => {
        expect(reportError(this, new Error('refused'))).toBe(true)
        callback()
      }
    }
  }
  const controller = createTestApp({
    resolvers: { Slow_Resolver },
    layouts: {
      app: column('*', { id: 'page', content: 'blank' }),
      blank: column('*', { renderer: 'Text' }),
      slow: column('*', { renderer: 'Text', dataResolver: 'Slow' }),
    },
  })
  const handleError = vi.fn(() => true)
  Object.assign(controller.applet, { papi: { handleError } })
  controller.transition('page', 'slow')
  if (shown !== 'slow') controller.transition('page', shown)
  fail()
  expect(handleError).toHaveBeenCalledTimes(reports)
})
