/*
 * Checks which entries the `contents` functions make from plain data, without building a wheel.
 * The table compares only the values, in order; spacers have a test of their own that looks at
 * pictures and at what can be selected. The vehicles and modules at the top are shared, so
 * changing one shifts several expected lists.
 */
import { expect, test } from 'vitest'
import { stubController } from '../../../../test/support/composite.ts'
import { type ContentData, contents } from './contents.ts'

stubController()

const vehicle = (tank_id: number, name: string, level = 5, type = 'SPG', nation = 'usa') => ({
  tank_id,
  name,
  level,
  type,
  nation,
})

/**
 * The names are out of order so that the sort shows: Adder, Bear, Crow, Wolf give 5, 4, 6, 3.
 */
const allTanks = [vehicle(3, 'Wolf'), vehicle(4, 'Bear', 8), vehicle(5, 'Adder'), vehicle(6, 'Crow', 5, 'SPG', 'uk')]
const packages = [{ package_id: 7, type: 'Recon' }]
const [gun, hull] = [{ image: 'gun' }, { image: 'hull' }]

test.each<[keyof typeof contents, ContentData, unknown[]]>([
  [
    'type',
    { allTypes: [{ id: 'SPG' }, { id: 'AT-SPG' }, { id: 'other' }, { id: 'lightTank' }] },
    ['', 'lightTank', 'AT-SPG', 'SPG', 'other'],
  ],
  ['type', { items: ['', 'SPG'] }, ['', 'SPG']],
  ['nation', { allNations: [{ id: 'usa' }, { id: 'fr' }] }, ['', 'usa', 'fr']],
  ['nation', { allNations: [{ id: 'usa' }], noBlankEntry: true }, ['usa']],
  ['package', { packages }, ['', 7]],
  ['tabtext', { tabs: ['::one', '::two'] }, [0, 1]],
  ['module', { modules: [gun, hull] }, [gun, hull]],
  ['generic', { items: [{ image: 'a', value: 'name' }] }, ['name']],
  ['tank', { allTanks }, [0, 5, 4, 6, 3]],
  ['tank', { allTanks, TankTier: '5', TankNation: 'usa', TankType: '' }, [0, 5, 3]],
  ['tank', { allTanks, TankTier: 8 }, [4]],
  ['tank', { allTanks, TankTier: 1 }, [0]],
])('a wheel of the class %s makes of %j the entries %j', (itemClass, data, expected) => {
  expect(contents[itemClass](data).map(({ value }) => value)).toEqual(expected)
})

test('spacers stand between modules only', () => {
  // A spacer goes before each module and the first is cut off: three modules make six entries,
  // then five.
  const entries = contents.module({ modules: [gun, hull, gun], spacerImage: 'line' })
  expect(entries.map(({ image, unselectable }) => [image, !!unselectable])).toEqual([
    ['gun', false],
    ['line', true],
    ['hull', false],
    ['line', true],
    ['gun', false],
  ])
})
