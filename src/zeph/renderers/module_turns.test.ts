/*
 * Checks which wheels findTurns turns for a choice, and how far. Small trees of named modules are
 * made into wheels, and the turns found are read back as names.
 */
import { expect, test } from 'vitest'
import type { ShipModule } from '../data_resolvers/module_list.ts'
import { findTurns } from './module_turns.ts'

/** Module to the modules that lead to it. The first letter is the type; a type's modules stand in the order of research. */
type Tree = Record<string, string[]>

const ids: Record<string, number> = {}
/**
 * Numbers names from 1 as they first come up, so a need may be named before its module.
 */
const idOf = (name: string) => {
  ids[name] ??= Object.keys(ids).length + 1
  return ids[name]
}

function wheelsOf(tree: Tree, mounted: string) {
  const modules = Object.entries(tree).map(([name, needs]) => ({
    name,
    type: name[0],
    module_id: idOf(name),
    dependsOn: needs.map((needed) => ({ module_id: idOf(needed) })),
  })) as unknown as ShipModule[]
  const types = [...new Set(modules.map(({ type }) => type))]
  return types.map((type) => {
    const own = modules.filter((module) => module.type === type)
    // A type with nothing mounted would get the index -1.
    return { type, modules: own, index: own.findIndex(({ name }) => mounted.includes(name)) }
  })
}

// Hulls, guns and engines.
const ship: Tree = {
  H1: [],
  H2: ['H1', 'E2'],
  G1: [],
  G2: ['G1', 'H2'],
  G3: ['G2'],
  E1: [],
  E2: ['E1'],
}
/**
 * H2 and G2 need each other, so a search that didn't remember what it had found would go on for
 * ever.
 */
const circle: Tree = { H1: [], H2: ['G2'], G1: [], G2: ['H2'] }

// Choosing E1 under E2 sends H2 back, which needs E2, and G3, which needs it by way of G2 and H2.
test.each<[what: string, tree: Tree, mounted: string, chosen: string, turns: string[]]>([
  ['what fits needs nothing', ship, 'H2 G1 E2', 'G2', []],
  ['a need counts whatever stands before it, and so does what that needs', ship, 'H1 G1 E1', 'G2', ['H2', 'E2']],
  ['and what is needed on the way', ship, 'H1 G1 E1', 'G3', ['H2', 'E2']],
  ['less takes back what needs more, and what needs that', ship, 'H2 G3 E2', 'E1', ['H1', 'G1']],
  ['modules that lead to each other turn together', circle, 'H1 G1', 'G2', ['H2']],
  ['and back', circle, 'H2 G2', 'H1', ['G1']],
])('%s', (_, tree, mounted, chosen, turns) => {
  const wheels = wheelsOf(tree, mounted)
  const module = wheels.flatMap(({ modules }) => modules).find(({ name }) => name === chosen)!
  const found = [...findTurns(module, wheels)].map(([{ modules }, index]) => modules[index]?.name)
  // The order of the turns doesn't matter.
  expect(found.sort()).toEqual(turns.sort())
})
