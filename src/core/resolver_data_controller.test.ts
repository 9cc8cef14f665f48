/*
 * Checks how named values are found and written across settings, tile data and the global context.
 * Controllers are built over a fake context that is made anew before each test, because applying
 * updates changes it in place. Writes to the context stay pending until final hands them to the
 * mocked UpdateContext, and a proxy can steer the other writes into records of its own.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Controller } from './app.ts'
import type { DataRecord } from './data.ts'
import type { DataResolver } from './elementBase.ts'
import { type Destination, ResolverDataController, ResolverDataControllerProxy } from './resolver_data_controller.ts'

let context: DataRecord
let UpdateContext: (updates: DataRecord, doTransition: boolean) => void

/**
 * Reads the two shared variables when called, so it has to run inside a test, after beforeEach has
 * filled them.
 */
const controllerOf = (def: DataRecord, tileData: DataRecord = {}) =>
  new ResolverDataController(def, tileData, { context, UpdateContext } as unknown as Controller)

beforeEach(() => {
  context = { title: 'context', clan: { name: 'Wolves', tag: null }, player_clan_id: 7, item: 1 }
  UpdateContext = vi.fn((updates: DataRecord) => Object.assign(context, updates))
})

// A key that is present wins even when it holds null. A reference in the settings comes before the
// tile data's own value, hence 7 and not 1. The name "round" refers to itself and is given up
// after 20 references. A dotted name without a store is read from the context.
test.each<[string, DataRecord, DataRecord, unknown]>([
  ['title', { title: 'setting' }, { title: 'data' }, 'setting'],
  ['title', {}, { title: 'data' }, 'data'],
  ['title', {}, { title: null }, null],
  ['title', {}, {}, 'context'],
  ['clan_id', { clan_idRef: 'context.player_clan_id' }, { clan_id: 1 }, 7],
  ['clan_id', {}, { clan_idRef: 'data.own.id', own: { id: 3 } }, 3],
  ['clan_id', { clan_idRef: 'clan_id2' }, { clan_id2Ref: 'context.item' }, 1],
  ['round', { roundRef: 'round' }, {}, undefined],
  ['many', { manyRef: { a: 'b' } }, {}, undefined],
  ['clan.name', {}, { clan: { name: 'data' } }, 'Wolves'],
  ['data.clan.name', {}, { clan: { name: 'data' } }, 'data'],
  ['context.clan.tag', {}, {}, null],
  ['context.clan.tag.color', {}, {}, undefined],
  ['context.clan.toString', {}, {}, undefined],
  ['', {}, { '': 1 }, undefined],
])('%s, settings %j, tile data %j: %j', (name, settings, data, expected) => {
  expect(controllerOf(settings, data).getValue(name)).toEqual(expected)
})

test('each getter looks into its own store first, but follows references of the settings', () => {
  const controller = controllerOf({ title: 'setting', nameRef: 'context.clan.name' }, { title: 'data' })
  expect([
    controller.getDefValue('title'),
    controller.getDataValue('title'),
    controller.getContextValue('title'),
  ]).toEqual(['setting', 'data', 'context'])
  expect(controller.getDataValue('name')).toBe('Wolves')
})

test('writes go to the tile data or wait for the context', () => {
  const data: DataRecord = { old: 1, empty: 1 }
  const controller = controllerOf({ saveToRef: 'context.result' }, data)
  controller.setValue('clan.name', 'Bears')
  controller.setValue('old', undefined)
  controller.setValue('empty', null)
  // Here the tile data stands in for both stores, so even a context address ends up in it.
  controller.setDataValue('context.kept', 2)
  controller.setContextValue('item', 5)
  controller.setValue('saveTo', [1])
  controller.setValue('__proto__.polluted', 1)
  expect(data).toEqual({ clan: { name: 'Bears' }, empty: null, kept: 2 })
  expect([controller.getContextValue('item'), ({} as DataRecord)['polluted']]).toEqual([1, undefined])

  controller.final()
  // The first call emptied the pending record and cleared its flag, so this one applies nothing.
  controller.final()
  expect(UpdateContext).toHaveBeenCalledExactlyOnceWith({ item: 5, result: [1] }, false)
  expect(controller.getValue('item')).toBe(5)
})

const player = { name: 'Ann', account_id: null, info: { last: 0, wins: '12' } }

// An empty field name makes the mapped value the whole item, so names becomes a plain list. Bob
// has no info, and an undefined result creates no target for him. A null value is written as null
// without evaluating the sources.
test.each<[string, Destination, unknown, unknown]>([
  [
    'sources of every kind',
    {
      'a.b': 'info.wins',
      text: '"name"',
      isNew: 'account_id==null',
      sum: 'info.last + 2',
      at: { data: 'info.last', format: 'tostring' },
    },
    player,
    { a: { b: '12' }, text: 'name', isNew: true, sum: 2, at: '0' },
  ],
  [
    'lists of items',
    { listdata: { title: 'name', 'target.id': 'info.wins' }, names: { '': 'name' } },
    [player, { name: 'Bob' }],
    { listdata: [{ title: 'Ann', target: { id: '12' } }, { title: 'Bob' }], names: ['Ann', 'Bob'] },
  ],
  ['no value', { title: 'name', wins: 'info.wins' }, null, { title: null, wins: null }],
])('a mapping writes %s', (_name, mapping, value, expected) => {
  const data: DataRecord = {}
  controllerOf({ saveToRef: mapping }, data).setValue('saveTo', value)
  expect(data).toEqual(expected)
})

test('a proxy fills one record after another; redirected writes keep to their address', () => {
  const data: DataRecord = {}
  const own = controllerOf({ totalRef: 'data.total', nameRef: 'context.clan.name' }, data)
  const resolver = { controller: own } as unknown as DataResolver
  const proxy = new ResolverDataControllerProxy(resolver)
  // Dropped, as the proxy has no target yet.
  resolver.controller.setValue('lost', 1)
  const targets: DataRecord[] = [{}, {}]
  for (const [index, target] of targets.entries()) {
    proxy.setTargetData(target)
    resolver.controller.setValue('ship.id', index)
    // The reference leads to the tile data, past the target, so the second round's 1 replaces the
    // 0.
    resolver.controller.setValue('total', index)
    resolver.controller.setValue('context.item', index)
  }
  expect([targets, data]).toEqual([[{ ship: { id: 0 } }, { ship: { id: 1 } }], { total: 1 }])
  expect(resolver.controller.getValue('name')).toBe('Wolves')
  proxy.finish()
  expect(resolver.controller).toBe(own)
  // The proxy passes its writes on to this controller and shares its pending record, so the item
  // written last, 1, is applied here.
  own.final()
  expect(context['item']).toBe(1)
})
