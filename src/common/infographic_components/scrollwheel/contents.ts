import { type DataRecord, looselyEqual } from '../../../core/data.ts'
import { iconResolve, intelligentResolver, typeIconResolve } from '../../../core/image_resolver.ts'
import { textResolve } from '../../../core/localization.ts'
import type { ImageLookup } from '../../infographic_tools.ts'
import type { TextData } from '../text.ts'

interface Vehicle {
  tank_id: number
  name: string
  level: number
  type: string
  nation: string
}

interface Picture extends DataRecord {
  image?: string
}

/** What the entries of a wheel are made from. Which of it counts depends on the wheel's `itemClass`. */
export interface ContentData {
  /** The entries themselves, where nothing below gives them. */
  items?: readonly unknown[]
  allTypes?: readonly { id: string }[]
  allNations?: readonly { id: string }[]
  packages?: readonly { package_id: number; type: string }[]
  /** Leaves out the empty entry before nations and packages. */
  noBlankEntry?: boolean
  /** Token strings. */
  tabs?: readonly string[]
  modules?: readonly Picture[]
  /** Stands between two modules. */
  spacerImage?: string
  spacerSelectable?: boolean

  allTanks?: readonly Vehicle[]
  /** The vehicles to show. Wheels with these names choose them. */
  TankTier?: number | string
  TankType?: string
  TankNation?: string
}

/** One entry of a wheel: a text, or a picture that has a lit variant. */
export interface Entry {
  /** What the wheel reports when the entry is chosen. */
  value: unknown
  text?: TextData
  image?: string
  lookup?: ImageLookup
  unselectable?: boolean
}

const vehicleTypes = ['lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG']

/** By `itemClass`. */
export const contents = {
  type: ({ allTypes, items }) =>
    icons(allTypes ? ['', ...inOrder(idsOf(allTypes), vehicleTypes)] : items, typeIconResolve),

  tier: ({ items = [] }) => items.map((value) => ({ value, text: { value, valueMode: 'romanize' } })),

  nation: ({ allNations, items, noBlankEntry }) =>
    icons(allNations ? afterBlank(idsOf(allNations), noBlankEntry) : items, iconResolve),

  package({ packages, items, noBlankEntry }) {
    if (!packages) return icons(items, iconResolve)
    const ids = packages.map(({ package_id }) => package_id)
    const typeOf = (id: unknown) => packages.find(({ package_id }) => package_id === id)?.type
    return afterBlank(ids, noBlankEntry).map((value) => ({ value, image: typeOf(value), lookup: iconResolve }))
  },

  module({ modules = [], spacerImage, spacerSelectable }) {
    const entries: Entry[] = modules.map((module) => ({
      value: module,
      image: module.image,
      lookup: intelligentResolver,
    }))
    if (!spacerImage) return entries
    const unselectable = !spacerSelectable
    const value = { image: spacerImage, unselectable }
    const spacer: Entry = { value, image: spacerImage, lookup: intelligentResolver, unselectable }
    return entries.flatMap((entry) => [spacer, entry]).slice(1)
  },

  generic: ({ items = [] }) =>
    (items as readonly Picture[]).map(({ value, image }) => ({ value, image, lookup: intelligentResolver })),

  tabtext: ({ tabs, items = [] }) =>
    tabs ? tabs.map((tab, index) => textEntry(index, textResolve(tab))) : items.map((item) => textEntry(item, item)),

  /** A single vehicle is chosen at once; before several stands an empty entry. */
  tank({ allTanks = [], TankTier, TankType, TankNation }) {
    const filters = { level: TankTier, type: TankType, nation: TankNation }
    const asked = Object.entries(filters).filter(([, value]) => value) as [keyof Vehicle, unknown][]
    const found = allTanks
      .filter((vehicle) => asked.every(([field, value]) => looselyEqual(vehicle[field], value)))
      .sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name)))
      .map(({ tank_id, name }) => textEntry(tank_id, name || `Missing ${tank_id}`))
    if (found.length === 1) return found
    return [textEntry(0, found.length ? ' ' : textResolve('::label_no_results')), ...found]
  },
} satisfies Record<string, (data: ContentData) => Entry[]>

const textEntry = (value: unknown, text: unknown): Entry => ({ value, text: { text, valueMode: 'text' } })

const icons = (names: readonly unknown[] = [], lookup: ImageLookup): Entry[] =>
  names.map((name) => ({ value: name, image: String(name ?? ''), lookup }))

const idsOf = (records: readonly { id: string }[]) => records.map(({ id }) => id)

const afterBlank = <T>(entries: readonly T[], noBlankEntry?: boolean) => (noBlankEntry ? entries : ['', ...entries])

/** What the order doesn't know comes last. */
const inOrder = (ids: readonly string[], order: readonly string[]) => [
  ...order.filter((id) => ids.includes(id)),
  ...ids.filter((id) => !order.includes(id)).sort(),
]
