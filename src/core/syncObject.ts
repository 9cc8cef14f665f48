export { inTime } from './sync/in_time.ts'
export { SyncObject } from './sync/sync_object.ts'
export { SyncPromise, SyncPromise as Promise } from './sync/sync_promise.ts'
export { WAIT_LIMIT } from './sync/timeouts.ts'
