import { SyncPromise } from '../../core/syncObject.ts'
import type { PAPI } from '../PAPI.ts'
import { PAPIGroupBase } from '../PAPIBase.ts'
import { PAPIDataView } from './data_view.ts'
import { inTimeForPage } from './in_time_for_page.ts'
import { type MethodDefinition, PAPIError, type PAPIRequest } from './method_definition.ts'

/** What the client keeps of one method's answers. */
class PAPIMethodStore {
  private dataView: PAPIDataView

  constructor(
    private readonly papi: PAPI,
    private readonly definition: MethodDefinition,
  ) {
    this.dataView = this.createView()
  }

  private createView(): PAPIDataView {
    const [key, ...subKeys] = this.definition.keys ?? []
    return new PAPIDataView(this.papi, this.definition, key, subKeys)
  }

  handleRequest(request: PAPIRequest): SyncPromise<unknown> {
    const { taskQueue } = this.papi
    const answer = () => {
      const { dataView } = this
      return dataView.requestData(request).then(() => dataView.buildResponse(request))
    }
    // A flush waits for the task, which must not go on for longer than there is a page that needs it.
    return request.params['prefetch'] === true
      ? taskQueue.queueBackgroundTask(answer)
      : taskQueue.queueTask(() => inTimeForPage(answer(), this.definition.name))
  }

  flush(key?: unknown): void {
    if (key !== undefined) {
      this.dataView.flush(key)
      return
    }
    // A prefetch may still be under way: what it brings is out of date.
    this.dataView.isReplaced = true
    this.dataView = this.createView()
  }
}

/** The cache of a client: a store for each method that may be cached, by group, "/" and method. */
export class PAPILocalStore {
  private readonly methods = new Map<string, PAPIMethodStore>()

  /** Called once the client has its method groups. */
  init(papi: PAPI): void {
    for (const [member, group] of Object.entries(papi)) {
      if (!(group instanceof PAPIGroupBase)) continue
      for (const [name, definition] of Object.entries(group.methods)) {
        if (definition.cache !== 'nocache') {
          this.methods.set(`${member}/${name}`, new PAPIMethodStore(papi, definition))
        }
      }
    }
  }

  request(request: PAPIRequest): SyncPromise<unknown> {
    const name = `${request.group}/${request.method}`
    const store = this.methods.get(name)
    return store?.handleRequest(request) ?? SyncPromise.reject(new PAPIError(`No such PAPI method ${name}`))
  }

  flush(names?: string | readonly string[], key?: unknown): void {
    if (names === undefined) {
      for (const store of this.methods.values()) store.flush(key)
      return
    }
    for (const name of [names].flat()) {
      const store = this.methods.get(name)
      if (store) store.flush(key)
      else console.log(`No such cached method:${name}`)
    }
  }
}
