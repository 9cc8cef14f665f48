/*
 * Builds input grids on a minimal fake tile and reads the resulting table back as rows of text.
 * The content callback writes index, id and the size it was given into the cell, so one comparison
 * checks order, row breaks and cell sizes together.
 */
import { expect, test, vi } from 'vitest'
import { app, type Controller } from '../../core/app.ts'
import type { Tile } from '../../core/tilex/index.ts'
import { createInputGrid } from './input_grid.ts'

const items = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id }))
/**
 * The cache is passed in because the grid takes the aspect ratio of its items from there.
 */
const makeTile = (cache = {}) => ({ cache, RegisterTouchElementData: vi.fn() }) as unknown as Tile

function createGrid(tile: Tile, gridItems: typeof items, pyramid: boolean) {
  return createInputGrid(tile, gridItems, 41, 30, 3, 4, pyramid, '::label_none', (item, width, height, index) => {
    const content = document.createElement('i')
    content.textContent = `${index}${item.id} ${width}x${height}`
    return content
  })
}

const textsOf = (table: HTMLTableElement) =>
  [...table.rows].map((row) => [...row.cells].map((cell) => cell.textContent))

test('items fill rows of cells that answer touches', () => {
  const tile = makeTile({ itemAspectRatio: 1 })
  const table = createGrid(tile, items, false)
  expect(textsOf(table)).toEqual([
    ['0a 41x30', '1b 41x30', '2c 41x30'],
    ['3d 41x30', '4e 41x30'],
  ])
  // Two rows of 30 px.
  expect(table.style.height).toBe('60px')
  const cell = table.rows[1]?.cells[1] as HTMLElement
  expect(tile.RegisterTouchElementData).toHaveBeenLastCalledWith(cell, { id: 'e', item: items[4] })
  // The ratio takes 11 px off the width.
  expect([cell.id, cell.style.padding]).toEqual(['e', '4px 9px'])
})

test('a pyramid has one item on top, then two, then full rows', () => {
  const table = createGrid(makeTile(), items, true)
  expect(textsOf(table)).toEqual([['0a 120x45'], ['1b 60x37', '2c 60x37'], ['3d 41x30', '4e 41x30']])
  // Six columns divide evenly into one, two or three cells: 6, 3 + 3 and 2 + 2 + 2, of which the
  // last row fills two.
  expect([...table.querySelectorAll('td')].map(({ colSpan }) => colSpan)).toEqual([6, 3, 3, 2, 2])
  // The sum of the row heights: 45 + 37 + 30.
  expect(table.style.height).toBe('112px')
})

test('without items the grid says so', () => {
  const { controller } = app
  // The text for an empty grid is looked up by language, so a controller must exist. The former
  // one returns before the checks, so a failing check can't leave this one behind.
  app.controller = { language: 'en' } as Controller
  const table = createGrid(makeTile(), [], true)
  app.controller = controller
  expect(table.textContent).toMatch(/^— /)
  expect(table.style.height).toBe('0px')
})
