/*
 * Checks how DataController runs a tile's resolvers: side by side, step by step, too late, or for
 * a tile that is gone. Step resolvers leave their answers in `callbacks`, so each test decides
 * when they come. The transition's wait flags tell whether a run goes on, tile data and context
 * what it wrote.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createTestApp } from '../../../test/support/testApp.ts'
import { DataResolver } from '../elementBase.ts'
import { DataController } from './data_controller.ts'
import type { ResolverSpec } from './layout_types.ts'
import { Tile } from './tile.ts'
import { TileTransitionController } from './transition_controller.ts'

/**
 * Keyed by step name. A key shows that the step has started; a second run replaces the callback of
 * the first, so tests take the older one out beforehand.
 */
let callbacks: Record<string, () => void> = {}

/** Answers when the test says so, and counts its calls in the global context. */
class Step_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    const name = String(this.getDefValue('name'))
    callbacks[name] = () => {
      this.setValue('context.last', name)
      callback()
    }
  }
}

class Quick_Resolver extends DataResolver {
  override Resolve(callback: () => void): void {
    this.setValue('seen', this.getValue('context.last') ?? 'none')
    callback()
    // Too many calls must not end the run before its time.
    callback()
  }
}

const step = (name: string) => ({ resolver: 'Step', name })

/** Runs a tile's resolvers; the transition's wait is up as long as the run lasts. */
function run(spec: ResolverSpec) {
  const controller = createTestApp({ resolvers: { Step_Resolver, Quick_Resolver } })
  const transition = new TileTransitionController()
  const tile = new Tile('tile')
  const data = new DataController(spec)
  // Keeps the transition from ending.
  transition.IncWaitFlag()
  data.resolve(tile, transition)
  // `run` holds one flag itself and the resolvers' run adds another, so 2 means under way and 1
  // means done.
  return { controller, transition, tile, data, isRunning: () => transition.waitFlags > 1 }
}

beforeEach(() => {
  callbacks = {}
})

test('resolvers that answer at once are done when the call returns', () => {
  const { tile, isRunning } = run(['Quick', 'Quick'])
  expect([isRunning(), 'seen' in tile.data]).toEqual([false, true])
})

test('a list runs side by side, a pipeline step by step, each seeing what the step before wrote', () => {
  const pipeline = [step('A'), [step('B'), step('C'), 'Quick'], step('D')]
  const { controller, tile, isRunning } = run({ pipeline, resolver: 'Unused' })
  const started = [Object.keys(callbacks)]
  // C answers before B, yet D starts only after both. Quick ran as soon as A was done, so it saw
  // 'A'.
  for (const name of ['A', 'C', 'B', 'D']) {
    expect(isRunning()).toBe(true)
    callbacks[name]?.()
    started.push(Object.keys(callbacks))
  }
  expect(started).toEqual([['A'], ['A', 'B', 'C'], ['A', 'B', 'C'], ['A', 'B', 'C', 'D'], ['A', 'B', 'C', 'D']])
  expect([isRunning(), tile.data['seen'], controller.context['last']]).toEqual([false, 'A', 'D'])
})

test('a pipeline ends with its tile, and what it still learns stays out of the context', () => {
  const { controller, tile, isRunning } = run({ pipeline: [step('A'), step('B')] })
  tile.Destroy()
  // The answer still ends the step and frees the transition, but `final` isn't called and B
  // doesn't start.
  callbacks['A']?.()
  expect([isRunning(), Object.keys(callbacks), controller.context]).toEqual([false, ['A'], {}])
})

test('what a run that was given up still learns does not replace what the tile has asked since', () => {
  const { controller, transition, tile, data } = run({ pipeline: [step('A'), step('B')] })
  const answerLate = callbacks['A']
  // A run is outdated only when both hold: its transition is cancelled, and the DataController has
  // been given another one since.
  transition.cancel()
  data.resolve(tile, new TileTransitionController())
  answerLate?.()
  expect([controller.context, Object.keys(callbacks)]).toEqual([{}, ['A']])
  callbacks['A']?.()
  expect([controller.context, Object.keys(callbacks)]).toEqual([{ last: 'A' }, ['A', 'B']])
})

test('what is optional is waited for 9 s, and after that hardly for more of it', () => {
  vi.useFakeTimers()
  const { isRunning } = run({ pipeline: [step('A'), step('B')].map((one) => ({ ...one, optional: true })) })
  // Looks at 8900, 9100 and 9600 ms. A is given up between the first two, which cuts the patience
  // for B to 500 ms, so B is over by the third.
  const seen = [8900, 200, 500].map((ms) => {
    vi.advanceTimersByTime(ms)
    return [Object.keys(callbacks).join(), isRunning()]
  })
  vi.useRealTimers()
  expect(seen).toEqual([
    ['A', true],
    ['A,B', true],
    ['A,B', false],
  ])
})

test('what holds nothing to run ends at once', () => {
  vi.spyOn(console, 'log').mockReturnValue()
  for (const spec of [{ pipeline: [] }, {}, [], 'Unknown'] as ResolverSpec[]) expect(run(spec).isRunning()).toBe(false)
  vi.restoreAllMocks()
})

test('each of two overlapping runs holds the transition that started it', () => {
  const { transition, tile, data, isRunning } = run(step('first'))
  const { first } = callbacks
  const next = new TileTransitionController()
  next.IncWaitFlag()
  data.resolve(tile, next)
  first?.()
  // The first run must free its own transition, from 2 to 1, though `transController` is already
  // the next one. Freeing that instead would give true, 2 and 1.
  expect([isRunning(), transition.waitFlags, next.waitFlags]).toEqual([false, 1, 2])
})
