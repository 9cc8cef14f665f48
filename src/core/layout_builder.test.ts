/*
 * Checks how a layout entry is laid over the template it names, and how several layout tables
 * become one. Templates are read from `app.controller.elements`, which is installed before each
 * test. Both operations must leave their inputs as they were, because templates and tables are
 * shared.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { app, type Controller } from './app.ts'
import { LayoutDefGenerator, LookupElement } from './layout_builder.ts'
import type { ElementTable, LayoutDefinition, LayoutTable } from './tilex/layout_types.ts'

const { controller } = app
const elements: ElementTable = {
  button: {
    id: 'button',
    renderer: 'Button',
    touchHandler: 'Button',
    data: { title: 'old', components: { icon: { image: 'a', x: 1 }, text: { size: 2 } } },
  },
  bare: { renderer: 'Text' },
}

beforeEach(() => {
  app.controller = { elements } as Controller
})
afterEach(() => {
  app.controller = controller
  vi.restoreAllMocks()
})

test('an element lays its settings over a copy of its template', () => {
  // The templates are kept as text, so that the comparison at the end notices a change at any
  // depth.
  const before = JSON.stringify(elements)
  // The entry's `id` is not among the settings that are carried over, so the template's stays. The
  // icon takes `image` from the entry and keeps `x` from the template.
  const element = LookupElement({
    elementDef: 'button',
    id: 'other',
    touchHandler: 'Link',
    data: { title: 'new', components: { icon: { image: 'b' }, badge: { x: 5 } } },
  })
  expect(element).toEqual({
    id: 'button',
    renderer: 'Button',
    touchHandler: 'Link',
    data: { title: 'new', components: { icon: { image: 'b', x: 1 }, text: { size: 2 }, badge: { x: 5 } } },
  })
  // Only undefined counts as not given, so an empty class is still set. A template without data
  // takes the entry's data alone.
  expect(LookupElement({ elementDef: 'bare', styleClass: '', data: { a: 1 } })).toEqual({
    renderer: 'Text',
    styleClass: '',
    data: { a: 1 },
  })
  const named = LookupElement('button')
  expect(named).toEqual(elements['button'])
  if (named?.data) named.data['title'] = 'changed'
  expect(JSON.stringify(elements)).toBe(before)
})

test('an element without a template is itself, one with an unknown template nothing', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue()
  const element = { renderer: 'Text' }
  // This is the same object and not a copy: whoever changes the result changes the layout entry.
  expect(LookupElement(element)).toBe(element)
  expect(LookupElement({ elementDef: 'nowhere', renderer: 'Text' })).toBeNull()
  expect(log).toHaveBeenCalledExactlyOnceWith('WARNING, no element found for nowhere')
})

test('the first file wins for each layout and device set', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  // The layout name serves as a mark of the table that a definition came from.
  const definition = (layoutName: string) => ({ layoutName }) as LayoutDefinition
  const first: LayoutTable = { home: { default: definition('1') } }
  const second: LayoutTable = {
    home: { default: definition('2'), phone: definition('2') },
    news: { default: definition('2') },
  }
  expect(new LayoutDefGenerator().build([first, second])).toEqual({
    home: { default: definition('1'), phone: definition('2') },
    news: { default: definition('2') },
  })
  expect(warn).toHaveBeenCalledExactlyOnceWith('home default layout is duplicated.')
  // The phone layout of the second table must land in a new group, not in the first table's own.
  expect(first['home']).toEqual({ default: definition('1') })
})
