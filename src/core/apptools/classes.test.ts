/*
 * Checks that names and parameters are read from the source text of classes and functions, and
 * that classes are filed by them.
 */
import { expect, test } from 'vitest'
import { collateModules, getClassName, getFunctionSignature } from './classes.ts'

class Config_Resolver {
  constructor(
    readonly tile: string,
    readonly data: string,
  ) {}
}

test('a class is filed under its declared name, the later of two', () => {
  // The object literal gives a second class the same declared name without clashing with the outer
  // one; the later entry overwrites the earlier.
  const later = { Config_Resolver: class Config_Resolver {} }.Config_Resolver
  class Date_Resolver {}
  expect(collateModules([Config_Resolver, Date_Resolver, later])).toEqual({ Config_Resolver: later, Date_Resolver })
  // A class returned straight from an arrow function takes no name from a variable, so it can't be
  // filed.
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
