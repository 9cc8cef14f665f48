/*
 * Checks the record helpers on small literals: reading and writing at dotted addresses, copying,
 * merging, flattening, and turning lists into records and back. One test feeds random addresses to
 * the reader and the writer and compares the built-in prototypes before and after. The test on
 * blank values also takes in `objectSort` and `join_char`, which follow the same rule that a
 * missing list or record is no error.
 */
import fc from 'fast-check'
import { expect, test } from 'vitest'
import {
  arrayToObject,
  clearObject,
  copyObject,
  filterObject,
  flattenArray,
  flattenObjectStructure,
  getObjectValue,
  mapFields,
  mergeObjects,
  objectToArray,
  pseudoArrayToArray,
  setObjectValue,
} from './objects.ts'
import { objectSort } from './sorting.ts'
import { join_char } from './texts.ts'

// Own members count, list indexes among them. `nothing.wins` stops at the null and returns it. A
// text has an own `length`, yet the walk does not enter it.
test.each([
  ['info.wins', 7],
  ['list.1', 'b'],
  ['list.2', undefined],
  ['info.losses', undefined],
  ['nothing.wins', null],
  ['name.length', undefined],
  ['', undefined],
])('the value at "%s" is %s', (address, value) => {
  const data = { info: { wins: 7 }, list: ['a', 'b'], nothing: null, name: 'Ann' }
  expect(getObjectValue(data, address)).toBe(value)
})

test('writing makes what is missing on the way and keeps the rest', () => {
  // The null clan gives way to a new record, while `player` and `list[0]` are entered and changed
  // in place.
  const data = { player: { name: 'Ann' }, clan: null, list: [{ id: 1 }] }
  setObjectValue(data, 'player.stats.wins', 7)
  setObjectValue(data, 'clan.tag', 'ABC')
  setObjectValue(data, 'list.0.id', 2)
  expect(data).toEqual({ player: { name: 'Ann', stats: { wins: 7 } }, clan: { tag: 'ABC' }, list: [{ id: 2 }] })
})

test('no address leads to what all objects share', () => {
  const segment = fc.constantFrom('__proto__', 'constructor', 'prototype', 'toString', 'a', '0')
  // Reads through descriptors, because plain access would run getters, and some on
  // `Function.prototype` throw.
  const shared = () =>
    [Object, Array, Function, String].flatMap(({ prototype }) =>
      Reflect.ownKeys(prototype).map((key) => Reflect.getOwnPropertyDescriptor(prototype, key)?.value),
    )
  const before = shared()
  fc.assert(
    fc.property(fc.array(segment, { minLength: 1, maxLength: 5 }), fc.constantFrom([], {}, { a: {} }), (path, data) => {
      const address = path.join('.')
      expect(getObjectValue(structuredClone(data), address)).not.toBeInstanceOf(Function)
      // Writing mutates, and fast-check hands out the same constants again, so each run works on a
      // clone.
      const target = structuredClone(data)
      setObjectValue(target, address, 'mine')
      // If it were not refused, `__proto__.a` would put a new record in the place of the
      // prototype.
      expect(Object.getPrototypeOf(target)).toBe(Object.getPrototypeOf(data))
    }),
  )
  expect(shared()).toEqual(before)
})

test('a copy shares nothing but the callbacks at the top', () => {
  const onTap = () => {}
  // The callback sends this record through JSON, which turns NaN into null and drops both
  // callbacks; the top one is put back afterwards.
  const source = { onTap, list: [{ id: 1 }], share: Number.NaN, inner: { onTap }, gone: 1 }
  const copy = copyObject(source, { gone: undefined, added: 2 })
  expect(copy).toStrictEqual({ list: [{ id: 1 }], share: null, inner: {}, gone: undefined, onTap, added: 2 })
  expect(copy.list).not.toBe(source.list)
  expect(copyObject('text' as never)).toBe('text')
  const flat = { name: 'text', share: Number.NaN, gone: null }
  expect(copyObject(flat, { name: 'new' })).toStrictEqual({ name: 'new', share: null, gone: null })
  const scalars = { name: 'text', wins: 1 }
  expect(copyObject(scalars)).toEqual(scalars)
  expect(copyObject(scalars)).not.toBe(scalars)
})

test('component blocks blend one level deep, in the order of their members', () => {
  const template = { x: { a: 1, s: { k: 1 } }, y: { a: 1 }, z: [1, 2], t: 'text' }
  // `typeof null` is 'object', so the null `y` blends and adds nothing. Lists blend by index: [1,
  // 2] and [3] give { 0: 3, 1: 2 }. The inner `s` is replaced whole.
  const element = { x: { s: { m: 2 }, b: 2 }, y: null, z: [3], t: { a: 1 } }
  const blended = mergeObjects(template, element, true)
  expect(blended).toEqual({ x: { a: 1, s: { m: 2 }, b: 2 }, y: { a: 1 }, z: { 0: 3, 1: 2 }, t: { a: 1 } })
  // `toEqual` ignores key order, so the order is checked apart.
  expect(Object.keys(blended['x'] as object)).toEqual(['a', 's', 'b'])
  expect(mergeObjects(template, element)).toEqual(element)
  expect(template.x).toEqual({ a: 1, s: { k: 1 } })
})

test('lists and records turn into each other', () => {
  const players = [
    { id: 20, name: 'Ann' },
    { id: 3, name: 'Bob' },
    { id: 20, name: 'Cid' },
  ]
  const names = arrayToObject(players, 'id', 'name')
  expect(names).toEqual({ 3: 'Bob', 20: 'Cid' })
  // Integer-like keys are listed in ascending order, so 3 comes before 20.
  expect(objectToArray(names)).toEqual(['Bob', 'Cid'])
  expect(arrayToObject(['a', 'b'])).toEqual({ a: 'a', b: 'b' })
  expect(pseudoArrayToArray({ 0: 'a', 1: 'b', 3: 'd' })).toEqual(['a', 'b'])
})

test('a flat record has the address of every value', () => {
  const data = { a: { b: [1, { c: 2 }] }, none: null, empty: [], text: '' }
  expect(flattenObjectStructure(data)).toEqual({ 'a.b.0': 1, 'a.b.1.c': 2, text: '' })
  expect(flattenObjectStructure('text')).toBeUndefined()
})

test('fields move to other addresses', () => {
  // Keys are the destinations, values the addresses to read from.
  const mapping = { 'player.name': 'nickname', id: 'account.id' }
  const source = { nickname: 'Ann', account: { id: 7 } }
  expect(mapFields(source, mapping)).toEqual({ player: { name: 'Ann' }, id: 7 })
  expect(mapFields(source, mapping, true)).toEqual({ ...source, player: { name: 'Ann' }, id: 7 })
})

test.each<unknown>([undefined, null, '', 0, false])('%j in the place of a list or a record is no error', (blank) => {
  const none = blank as null
  expect(() => clearObject(none)).not.toThrow()
  const record = { a: 1 }
  clearObject(record, none)
  expect(record).toEqual({})
  // With nothing to copy the result is null, and writing to null does nothing.
  expect([copyObject(none), mapFields(none, { a: 'b' }, true)]).toEqual([null, null])
  expect([filterObject(['a'], none), filterObject(none, record)]).toEqual([{ a: undefined }, {}])
  expect([arrayToObject(none), flattenArray(none), mergeObjects(none, none, true)]).toEqual([{}, [], {}])
  expect(() => objectSort(none, 'a')).not.toThrow()
  const list = [{ a: 2 }, { a: 1 }]
  objectSort(list, none)
  expect(list).toEqual([{ a: 2 }, { a: 1 }])
  expect(join_char('-', none as never)).toBe('')
})

test('a record without the key of a list counts as one without a name', () => {
  // The missing key is turned into the text "undefined".
  expect(arrayToObject([null], 'id')).toEqual({ undefined: null })
})
