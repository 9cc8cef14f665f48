/*
 * Checks how the values of one component are merged, which of its texts are filled as templates,
 * and how a view over several records follows them. The component under test has the id `name`, so
 * `components.name` is its own entry in the tile's data. A reduced controller stands in `app` for
 * the whole run and is swapped back at the end.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { app, type Controller } from '../../core/app.ts'
import { CompositeDataSource, configureComponentData } from './component_data.ts'

const { controller } = app

beforeAll(() => {
  app.controller = { language: 'en' } as Controller
})

afterAll(() => {
  app.controller = controller
})

const place = { id: 'name', type: 'TextComponent', x: 0, y: 0, width: 1, height: 1 }
/**
 * Passes no layout record, so a text from the tile shows as it came, while one from `runtime` or
 * `design` is filled as a template.
 */
const merge = (runtime: object, tile: object, design = {}) =>
  configureComponentData(
    { localeTexts: ['text'] },
    { design: { ...place, ...design }, runtime: { ...runtime } },
    {
      ...tile,
    },
  ).data

test("a component's own entry wins over the tile, the tile over the defaults, the design over all", () => {
  const components = { name: { a: 'own', b: 'own', c: undefined, fixed: 'own' }, other: { a: 'other' } }
  const data = merge(
    { a: 'default', b: 'default', c: 'default', d: 'default', styles: {} },
    { b: 'tile', c: 'tile', d: undefined, fixed: 'tile', components, styles: {} },
    { fixed: 'design' },
  )
  // `toEqual` passes over undefined values only, so a `styles` or `components` left in the result
  // would fail here.
  expect(data).toEqual({ ...place, a: 'own', b: 'own', c: 'tile', d: 'default', fixed: 'design' })
})

test('a style slot gets the reference closest to the component, as a whole', () => {
  const { styles } = configureComponentData(
    {},
    { design: place, styles: { a: { id: '1', fill: true }, b: { id: '1' }, c: { id: '1' } } },
    { styles: { b: { id: '2' }, c: { id: '2' } }, components: { name: { styles: { c: { id: '3' } } } } },
  )
  expect(styles).toEqual({ a: { id: '1', fill: true }, b: { id: '2' }, c: { id: '3' } })
})

test('texts are resolved against all values; one from outside shows as it came', () => {
  expect(merge({ text: '${clan.tag} ${n}' }, { clan: { tag: '[X]' }, n: 5 })['text']).toBe('[X] 5')
  const resolved = (text: unknown) => merge({}, { text })['text']
  // `null` counts as a value of the tile and shows as an empty text; `undefined` would let the
  // default through.
  expect([5, null, ['a'], 'Buy ${text} now'].map(resolved)).toEqual(['5', '', '', 'Buy ${text} now'])
  expect(merge({}, {})).not.toHaveProperty('text')

  // These values go in as literals: the outer text's own `${n}` becomes 5, but the one inside the
  // last name stays.
  const names = ['<b>${text}', '${name}', 'What??! ::label_new', '!!Wolves', '#1: ${n}']
  expect(names.map((name) => merge({ text: '??[${n}??] ${name}' }, { name, n: 5 })['text'])).toEqual(
    names.map((name) => `[5] ${name}`),
  )
  expect(resolved('What??! !!Wolves')).toBe('What??! !!Wolves')
})

test('a text in the data is a template only where the layout has written it', () => {
  const written = { title: '${name}', components: { name: { text: '${name} / ${n}' } } }
  const show = (data: object) =>
    configureComponentData(
      { localeTexts: ['text', 'title'] },
      { design: place },
      { name: 'Ann', n: 5, ...data },
      written,
    ).data
  // The tile holds the same strings as the layout record, so both are filled. Below, `Q${name}Q`
  // differs from the written `${name}` and stays.
  expect(show(written)).toMatchObject({ title: 'Ann', text: 'Ann / 5' })
  // An answer has taken the place of the layout's texts.
  expect(show({ title: 'Q${name}Q', components: { name: { text: '${n}' } } })).toMatchObject({
    title: 'Q${name}Q',
    text: '${n}',
  })
})

test('no name from outside changes the colour of a text, unless the screen says that it may', () => {
  const name = 'Red#{#ff0000}Baron'
  const isStyling = (tile: object, design = {}) => String(merge({}, tile, design)['text']).includes('#{#ff0000}')
  expect(isStyling({ text: name })).toBe(false)
  expect(isStyling({ name }, { text: 'Captain ${name}' })).toBe(false)
  expect(isStyling({}, { text: name })).toBe(true)
  expect(isStyling({ components: { name: { text: name, styled: true } } })).toBe(true)
})

test('a data source shows what its records hold at the moment, and only that of the first with a key', () => {
  const tile = { name: 'Ann', context: 'tile' }
  let context = 'old'
  const live = {
    data: tile,
    get context() {
      return context
    },
  }
  // `context` stays bound to `tile`, which comes first. The properties have a getter and no
  // setter, hence the throw on assignment.
  const source = new CompositeDataSource(tile, live)
  tile.name = 'Bob'
  context = 'new'
  expect({ ...source }).toEqual({ name: 'Bob', context: 'tile', data: tile })
  expect(new CompositeDataSource(live)['context']).toBe('new')
  expect(() => Object.assign(source, { name: 'Eve' })).toThrow()
})
