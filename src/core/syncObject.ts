export { SyncObject } from './sync/sync_object.ts'
export { SyncPromise, SyncPromise as Promise } from './sync/sync_promise.ts'
