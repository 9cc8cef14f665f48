import { appProfile } from '../../profiler.ts'
import { app } from '../app.ts'
import { isRecord } from '../data.ts'
import { SyncObject } from '../syncObject.ts'
import type { ResolverDefinition, ResolverSpec } from './layout_types.ts'
import { callPlugin } from './plugin_call.ts'
import type { Tile } from './tile.ts'
import type { TileTransitionController } from './transition_controller.ts'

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
    const run = new SyncObject(true, () => {
      endFrame()
      transController?.DecWaitFlag(tile)
    })
    this.start(this.resolvers, tile, run)
    appProfile.endFrame()
    run.wait()
  }

  private start(spec: ResolverSpec, tile: Tile, run: SyncObject): void {
    if (Array.isArray(spec)) {
      for (const entry of spec) this.start(entry, tile, run)
    } else if (typeof spec === 'string') {
      this.callResolver(spec, { resolver: spec }, tile, run)
    } else if (isRecord(spec)) {
      const { pipeline, resolver } = spec as ResolverDefinition
      if (Array.isArray(pipeline)) {
        this.startStep(pipeline, 0, tile, run.addCallback(undefined, pipeline))
      } else if (pipeline) {
        console.log('Pipeline element is not an array')
        this.start(pipeline as unknown as ResolverSpec, tile, run)
      } else if (resolver) {
        this.callResolver(resolver, spec as ResolverDefinition, tile, run)
      }
    }
  }

  /**
   * Each step starts when the one before has finished. A tile that is gone gets no further: the context is another
   * page's by then, and what a step asks with it would make no sense.
   */
  private startStep(steps: readonly ResolverSpec[], index: number, tile: Tile, done: () => void): void {
    const step = steps[index]
    if (step === undefined || tile.destroyed) {
      done()
      return
    }
    const run = new SyncObject(true, () => this.startStep(steps, index + 1, tile, done))
    this.start(step, tile, run)
    run.wait()
  }

  private callResolver(name: string, definition: ResolverDefinition, tile: Tile, run: SyncObject): void {
    const done = run.addCallback(undefined, name)
    const resolver = callPlugin(name, () => app.controller.getDataResolver(name))
    if (!resolver) {
      console.log(`Resolver '${name}' does not exist.`)
      done()
      return
    }
    const endFrame = appProfile.startFrame(`Resolver-${name}`)
    let isDone = false
    const finish = () => {
      if (isDone) return
      isDone = true
      endFrame()
      // What was written for the context must be there before anything goes on. A page that has gone writes no more: its
      // late title would stand over the next one.
      if (!tile.destroyed) callPlugin(resolver, () => resolver.final())
      done()
    }
    callPlugin(resolver, () => {
      try {
        resolver.configure(definition, tile, app.controller, this)
        resolver.Resolve(finish)
      } catch (error) {
        finish()
        throw error
      }
    })
    appProfile.endFrame()
  }
}
