import { expect, test, vi } from 'vitest'
import { collateModules, createProxy, getClassName, getFunctionSignature } from './classes.ts'

class Config_Resolver {
  constructor(
    readonly tile: string,
    readonly data: string,
  ) {}
}

test('a class is filed under its declared name, the later of two', () => {
  const later = { Config_Resolver: class Config_Resolver {} }.Config_Resolver
  class Date_Resolver {}
  expect(collateModules([Config_Resolver, Date_Resolver, later])).toEqual({ Config_Resolver: later, Date_Resolver })
  expect(() => collateModules([(() => class {})()])).toThrow()
})

test('names come from classes, objects and functions', () => {
  function add(a: number, b: number) {
    return a + b
  }
  expect(getClassName(new Config_Resolver('', ''))).toBe('Config_Resolver')
  expect(getClassName(null)).toBeUndefined()
  expect(getFunctionSignature(Config_Resolver)).toEqual({ name: 'Config_Resolver', parameters: ['tile', 'data'] })
  expect(getFunctionSignature(add)).toEqual({ name: 'add', parameters: ['a', 'b'] })
  expect(() => getFunctionSignature(() => {})).toThrow()
})

test('a record tells when its members are set and read', () => {
  const onSet = vi.fn()
  const onGet = vi.fn()
  const record = createProxy({ x: 1, y: 2 }, onSet, onGet)
  record['x'] = 3
  expect(record['x']).toBe(3)
  expect(onSet.mock.calls).toEqual([
    ['x', 1],
    ['y', 2],
    ['x', 3],
  ])
  expect(onGet.mock.calls).toEqual([['x', 3]])
  expect(Object.keys(record)).toEqual(['x', 'y'])
})
