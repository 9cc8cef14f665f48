/*
 * Tests the page that follows a clan operation, in a test app whose server is a stub. Each call of
 * operationinfo puts its callback into `answers`, so a test decides when the server answers and
 * what it says. Only the interval functions are faked, and advancing them by hand drives the
 * polling. Every test starts with a new app and an empty list of answers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { column, createTestApp } from '../../../test/support/testApp.ts'
import type { AppController } from '../../appController.ts'
import type { DataRecord } from '../../core/data.ts'
import { locstrings } from '../../core/locstr.ts'
import { locstr } from '../locstr.ts'
import { ClanOperationResult_Renderer } from './clan_operation.ts'

type Answer = (error: unknown, answer?: unknown) => void

let controller: AppController
const answers: Answer[] = []

/**
 * Operation 5 unless the data say otherwise; the answers in the tests are keyed by the same
 * number.
 */
const page = (data: DataRecord) =>
  column('*', {
    id: 'result',
    renderer: 'ClanOperationResult',
    data: { operation_id: 5, failedText: 'failed', ...data },
  })

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  controller = createTestApp({
    layouts: {
      app: column('*', { id: 'content' }),
      running: page({ operation_state: 'running', pendingText: 'wait', successText: 'done' }),
      entry: column('#', { id: 'entry', content: 'running' }),
      unknown: page({}),
      refused: page({ operation_state: 'error', errorMsg: '' }),
      other: column('*'),
    },
    renderers: { ClanOperationResult_Renderer },
  })
  Object.assign(controller.applet, {
    papi: {
      account: { flush: () => {} },
      clans: {
        // The end of an operation flushes clan and account records, so both stubs need this
        // function.
        flush: () => {},
        operationinfo: (_token: unknown, _id: unknown, answer: Answer) => answers.push(answer),
      },
    },
    updateOperationId: () => {},
  })
  // Milliseconds between two questions; the times in the tests count on it.
  controller.context['clan_operation_retry_delay'] = 5000
  locstrings.locstr = locstr
})

afterEach(() => {
  vi.useRealTimers()
  answers.length = 0
  delete locstrings.locstr
})

const text = () => controller.elementMap['result']?.element?.textContent

test('the page asks until the change has ended; then it leads on, and all changes are forgotten', () => {
  controller.transition('content', 'running')
  // The first question comes at 5000 and the second at 10000, so 9999 holds just one. The single
  // millisecond further down brings the second.
  vi.advanceTimersByTime(9999)
  expect([answers.length, text()]).toEqual([1, 'wait'])
  // Neither an unchanged state nor the two errors after it end the waiting.
  answers[0]!(null, { 5: { state: 'running' } })
  answers[0]!(new Error('no network'))
  answers[0]!({ code: 'SOURCE_NOT_AVAILABLE' })
  expect(text()).toBe('wait')
  controller.context['clan_create_operation_id'] = 5
  vi.advanceTimersByTime(1)
  answers[1]!(null, { 5: { state: 'ready' } })
  // The text content joins the message and the button's label without a space.
  expect([text(), controller.context['clan_create_operation_id']]).toEqual(['doneNext', null])
  // A timer still running would ask twelve more times in this minute.
  vi.advanceTimersByTime(60_000)
  expect(answers).toHaveLength(2)
})

test('where the page stands within another one, that makes room for the button that leads on', () => {
  controller.transition('content', 'entry')
  vi.advanceTimersByTime(5000)
  answers[0]!(null, { 5: { state: 'ready' } })
  const [entry, result] = ['entry', 'result'].map(
    (id) => controller.elementMap[id]!.element!.getBoundingClientRect().bottom,
  )
  expect(entry).toBeGreaterThanOrEqual(result!)
})

test('a change that the server has not known at first is told as soon as it does', () => {
  controller.transition('content', 'unknown')
  // Without a state there is no message, but the operation's id is enough to start the polling.
  expect(text()).toBe('')
  vi.advanceTimersByTime(5000)
  answers[0]!(null, { 5: { type: 'alter_clan', state: 'running' } })
  expect(text()).toContain('is currently being processed')
})

test('an answer that comes when the page has gone leaves later changes alone', () => {
  controller.transition('content', 'running')
  vi.advanceTimersByTime(5000)
  // The question is already out, so stopping the timer can't keep its answer from coming.
  controller.transition('content', 'other')
  controller.context['clan_create_operation_id'] = 6
  answers[0]!(null, { 5: { state: 'ready' } })
  expect(controller.context['clan_create_operation_id']).toBe(6)
})

test('a failure is always told, also one that the server has no words for', () => {
  controller.transition('content', 'refused')
  // The empty message from the server gives way to the page's own text for a failure.
  expect(text()).toBe('failedNext')
  // No entry, an entry without a state and an empty state all count as a failure.
  for (const unknown of [{}, { 5: {} }, { 5: { state: '' } }]) {
    controller.transition('content', 'running')
    vi.advanceTimersByTime(30_000)
    // Thirty seconds bring six questions. The last callback belongs to the page now shown, while
    // older ones may remain from the round before.
    answers.pop()!(null, unknown)
    expect(text()).toBe('The request could not be completed, please try again later.Next')
  }
})
