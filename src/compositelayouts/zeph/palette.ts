/*
 * Builds the colours and gradients of one theme in two forms: a palette file that lists the
 * styles, and a lookup through which the layouts get a style by its name. Both are put together
 * from the same three lists when the module loads: common styles kept as they are, their
 * replacements, and additions. Replacing goes by id while layouts ask by name, so an entry's id
 * decides what it displaces and its name decides who finds it.
 */
import type { PaletteFile } from '../../common/composite/definitions.ts'
import { commonStyles, stylesByName, survivalColors } from '../styles.ts'

/** In place of common styles with the same ids. */
const changedStyles = [
  { id: 'u30uorjcao', name: '#666666', type: 'color', color: '#666666' },
  { id: '9a4shsnj0g', name: '#FFFFFF', type: 'color', color: '#FFFFFF' },
  { id: '96y454zv28', name: 'badge1st', type: 'color', color: '#898D91' },
  { id: 'x3j1km3ke8', name: 'badge2nd', type: 'color', color: '#825B4D' },
  { id: 'fpzz8eig3k', name: 'badge3rd', type: 'color', color: '#5E433E' },
  { id: 'x5x412vqww', name: '551800', type: 'color', color: '#551800' },
  { id: 's3fk4i2z28', name: 'deltaGreen', type: 'color', color: '#449944' },
  { id: '4aejulw5c0', name: 'deltaRed', type: 'color', color: '#990000' },
] as const

/**
 * Names are what the layouts ask for, as in style('#13313C'), so renaming an entry means changing
 * its callers too. Two names may share a colour and still be tuned apart: VehicleCarriers and
 * NationUSA both hold #134f90. An id used here must not occur among the common styles, because the
 * filter below doesn't look at this list and the palette would then hold that id twice.
 */
const ownStyles = [
  { id: '377utv8um8', name: '#FBB041', type: 'color', color: '#FBB041' },
  { id: 'lj8gq7jkzk', name: '#19A5A5', type: 'color', color: '#19A5A5' },
  { id: 'pyok9pv9q8', name: '#458497', type: 'color', color: '#458497' },
  { id: 'qz6lbinmkg', name: '#001E28', type: 'color', color: '#001E28' },
  { id: 'xok8x181rz', name: '#CCE5E2', type: 'color', color: '#CCE5E3' },
  { id: '13gqazav4sf', name: '#115159', type: 'color', color: '#115159' },
  { id: '37x94iwqgw', name: '#094C5F', type: 'color', color: '#094C5F' },
  { id: 'axp97xqm80', name: '#13313C', type: 'color', color: '#13313C' },
  { id: '14jcbv0px4v', name: 'blank', type: 'color' },
  { id: '3ogwi4meps', name: '#blank', type: 'color', color: '' },
  { id: 'a2fqoubrwg', name: 'VehicleBattleShip', type: 'color', color: '#606060' },
  { id: 'cv9v08nklc', name: 'VehicleCarriers', type: 'color', color: '#134f90' },
  { id: '9nvt4v1xq8', name: 'VehicleCruisers', type: 'color', color: '#7d6a2c' },
  { id: 'hi2a3z8cg', name: 'NationPoland', type: 'color', color: '#e32f21' },
  { id: 'qb0x101tkw', name: 'NationJapan', type: 'color', color: '#999999' },
  { id: 'ufuyg6d4w0', name: 'NationUSA', type: 'color', color: '#134f90' },
  { id: 'zpeif6ffun', name: 'NationUSSR', type: 'color', color: '#831818' },
  { id: 'yqgp4nd7un', name: 'VehicleDestroyer', type: 'color', color: '#2b591f' },
  { id: '1371emisqo', name: 'NationUK', type: 'color', color: '#2b591f' },
  { id: '12w6umfs8an', name: 'NationGermany', type: 'color', color: '#814f07' },
  { id: '15j2qd1nri7', name: 'graphSliceText', type: 'color', color: '#FFFFFF' },
  { id: 'tsw8fg86ps', name: '#0D3F51', type: 'color', color: '#0D3F51' },
  { id: 'aqtuid08hs', name: 'NationPanasia', type: 'color', color: '#471952' },
  { id: '1ek67lp6v4', name: '002f3e', type: 'color', color: '#002f3e' },
  { id: '24rvb0ftog', name: '0c4c5f', type: 'color', color: '#0c4c5f' },
  { id: 'rq92vg99wt', name: '#0F737F', type: 'color', color: '#0F737F' },
  { id: 'wrpa0ozhwo', name: '#0F2028', type: 'color', color: '#0F2028' },
  { id: 'qvx8p0bd3n', name: '#183a4b', type: 'color', color: '#183a4b' },

  {
    id: '16chqe9vlkv',
    name: 'cg_ltGreyline',
    type: 'canvasgradient',
    gradient: [
      { pct: 0, color: '#666666' },
      { pct: 0.25, color: '#999999' },
      { pct: 0.5, color: '#eeeeee' },
      { pct: 0.75, color: '#999999' },
      { pct: 1, color: '#666666' },
    ],
  },
  {
    id: '137dughp6v3',
    name: 'grad_Blue2Grey',
    type: 'canvasgradient',
    gradient: [
      { pct: 0, color: '#094c5f' },
      { pct: 0.25, color: '#094c5f' },
      { pct: 0.5, color: '#19a5a5' },
      { pct: 0.7, color: '#094c5f' },
      { pct: 1, color: '#094c5f' },
    ],
  },
  {
    id: '3qhq2l0w74',
    name: 'grad_ShipList',
    type: 'canvasgradient',
    gradient: [
      { pct: 0, color: '#114458' },
      { pct: 1, color: '#071f27' },
    ],
  },
  {
    id: 'd4uq5vzl38',
    name: 'selectedGradient',
    type: 'canvasgradient',
    gradient: [
      { pct: 0.25, color: '#000000' },
      { pct: 1, color: '#19a5a5' },
    ],
  },
  {
    id: 'vya7ct1kvn',
    name: 'Battles_Survived Canvas',
    type: 'canvasgradient',
    vertical: true,
    gradient: survivalColors,
  },
] as const

/**
 * Looks at ids alone. The id 4aejulw5c0 gives false, since deltaRed is replaced above; a common
 * style that merely shares a name with a replacement, under another id, gives true and stays.
 */
const isUnchanged = ({ id }: { id: string | number }) => !changedStyles.some((style) => style.id === id)

/**
 * A new array in the old order; the shared list itself is left as it was for its other importers.
 */
const unchangedStyles = commonStyles.filter(isUnchanged)

/**
 * With the replaced ids filtered out first, a replacement stands in the file without the common
 * style it displaces.
 */
export const palette: PaletteFile = { styles: [...unchangedStyles, ...changedStyles, ...ownStyles] }

/** A style of the naval applet, by its name. */
export const style = stylesByName([...changedStyles, ...ownStyles, ...unchangedStyles])
