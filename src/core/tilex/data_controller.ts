import { app } from '../app.ts'
import { isRecord } from '../data.ts'
import { appProfile } from '../profiler.ts'
import { inTime, SyncObject } from '../syncObject.ts'
import { drawIn } from './draw_in_time.ts'
import type { ResolverDefinition, ResolverSpec } from './layout_types.ts'
import { callPlugin } from './plugin_call.ts'
import type { Tile } from './tile.ts'
import type { TileTransitionController } from './transition_controller.ts'

/** A page that has once waited in vain hardly waits for anything else that it can do without, ms. */
const PATIENCE_AFTER_SILENCE = 500

/** Whom a run works for. */
interface Run {
  tile: Tile
  transController: TileTransitionController | null
  /** Its transition was given up, and the tile has asked anew since: late answers must not replace newer ones. */
  isOutdated(): boolean
  /** Something has come that the page has no longer waited for. */
  onLate(): void
}

/** Runs the data resolvers of a tile. Runs may overlap: an update can start one while another is under way. */
export class DataController {
  /** That of the latest run. A resolver reads it to have the transition wait for more. */
  transController: TileTransitionController | null = null

  constructor(readonly resolvers: ResolverSpec) {}

  /** The transition waits until every resolver has called back, but no longer than the time-out of `SyncObject`. */
  resolve(tile: Tile, transController: TileTransitionController | null = null): void {
    const endFrame = appProfile.startFrame('DataController')
    this.transController = transController
    transController?.IncWaitFlag(tile)
    const sync = new SyncObject(true, () => {
      endFrame()
      transController?.DecWaitFlag(tile)
    })
    const isOutdated = () => !!transController?.cancelled && transController !== this.transController
    this.start(this.resolvers, { tile, transController, isOutdated, onLate: () => drawIn(tile) }, sync)
    appProfile.endFrame()
    sync.wait()
  }

  private start(spec: ResolverSpec, run: Run, sync: SyncObject): void {
    if (Array.isArray(spec)) {
      for (const entry of spec) this.start(entry, run, sync)
    } else if (typeof spec === 'string') {
      this.callResolver(spec, { resolver: spec }, run, sync)
    } else if (isRecord(spec)) {
      const { pipeline, resolver } = spec as ResolverDefinition
      if (Array.isArray(pipeline)) {
        this.startStep(pipeline, 0, run, sync.addCallback(undefined, pipeline))
      } else if (pipeline) {
        console.log('Pipeline element is not an array')
        this.start(pipeline as unknown as ResolverSpec, run, sync)
      } else if (resolver) {
        this.callResolver(resolver, spec as ResolverDefinition, run, sync)
      }
    }
  }

  /**
   * Each step starts when the one before has finished. A tile that is gone gets no further: the context is another
   * page's by then, and what a step asks with it would make no sense. What comes late has the steps after it run again.
   */
  private startStep(steps: readonly ResolverSpec[], index: number, run: Run, done: () => void): void {
    const step = steps[index]
    if (step === undefined || run.tile.destroyed || run.isOutdated()) {
      done()
      return
    }
    const goOn = (done: () => void) => this.startStep(steps, index + 1, run, done)
    const sync = new SyncObject(true, () => goOn(done))
    this.start(step, { ...run, onLate: () => goOn(run.onLate) }, sync)
    sync.wait()
  }

  private callResolver(name: string, definition: ResolverDefinition, run: Run, sync: SyncObject): void {
    const { tile, transController, isOutdated, onLate } = run
    const done = sync.addCallback(undefined, name)
    const resolver = callPlugin(name, () => app.controller.getDataResolver(name))
    if (!resolver) {
      console.log(`Resolver '${name}' does not exist.`)
      done()
      return
    }
    const endFrame = appProfile.startFrame(`Resolver-${name}`)
    let isDone = false
    const { optional, patience } = definition
    const leaveOut = () => {
      if (!isDone && transController && patience === undefined) transController.patience = PATIENCE_AFTER_SILENCE
      done()
    }
    const mayBeLate = optional || patience !== undefined
    const goOn = mayBeLate ? inTime(leaveOut, patience ?? transController?.patience) : undefined
    const finish = () => {
      if (isDone) return
      isDone = true
      endFrame()
      // What was written for the context must be there before anything goes on. A page that has gone writes no more: its
      // late title would stand over the next one.
      if (!tile.destroyed) callPlugin(resolver, () => resolver.final())
      if (!goOn) done()
      else if (!goOn() && !isOutdated()) onLate()
    }
    callPlugin(resolver, () => {
      try {
        resolver.configure(definition, tile, app.controller, this)
        resolver.controller.isOutdated = isOutdated
        resolver.Resolve(finish)
      } catch (error) {
        finish()
        throw error
      }
    })
    appProfile.endFrame()
  }
}
