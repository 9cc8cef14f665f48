/*
 * Builds the page that sets two vehicles against each other, as layout data made by small
 * functions. The context holds a vehicle and a package for each side; the headers and pickers work
 * on those keys, and the rows below resolve their figures from the same keys, so both halves
 * follow one choice. The tabs write 'one' or 'two' to comparetype, and the container under them
 * reads it to show either the statistics or the modules. The names in the tab's targetLayout list
 * and in the container's map must therefore agree.
 */
import { type SizedElement, tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutConfig, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { comparisonKeys } from '../lasting_context.ts'
import { type ModuleFigure, moduleHeader, modules, type TankContext, vehicleFigures } from './vehicle_figures.ts'

/**
 * The context keys of each side, from which the headers, pickers and rows take theirs. The
 * property names count too: comparison uses left and right as the data fields it fills, and header
 * builds its filter names from them. Only the price row writes tank_left and tank_right out, so a
 * renamed key has to be changed there as well.
 */
const sides = {
  left: { contextTank: 'tank_left', contextPackage: 'tank_left_package' },
  right: { contextTank: 'tank_right', contextPackage: 'tank_right_package' },
} satisfies Record<string, TankContext>

/**
 * This is 'left' | 'right', because satisfies checks the shape of sides without widening its keys.
 * With a Record<string, TankContext> annotation it would be plain string, and a mistyped side
 * would compile.
 */
type Side = keyof typeof sides

/** When the server refuses a vehicle, this page must still open: only here can the player choose another one. */
const statistics = { resolver: 'TankStat', optional: true }

/**
 * Builds the tile that shows one vehicle and lets the player pick another. The value of otherSide
 * serves only to find the filter of the opposite list: the left header gets tankFilter_left as its
 * own and tankFilter_right to compare with, and the right header gets them crossed. The types also
 * accept the same side twice, so callers have to pass opposite ones.
 */
const header = (side: Side, compositeId: string, otherSide: Side): LayoutElement => {
  // The package is left out on purpose of the lookup below: name, type, tier and image are asked
  // for by vehicle alone.
  const { contextTank } = sides[side]
  // The first resolver is a pipeline because its steps depend on each other: TankStat puts the
  // nation into data.nation, and NationFetcher reads it from there to find the flag. In the other
  // order there would be no nation to look up yet. The three resolvers after it fill separate
  // fields of dropdownData, beside the contextId that tells which vehicle the choice belongs to.
  return {
    renderer: 'SimpleComposite',
    touchHandler: 'TankCompareDropDown',
    dataResolver: [
      {
        pipeline: [
          {
            ...statistics,
            hideZeroStats: false,
            tankDataArray: [
              {
                contextTank,
                tankData: {
                  'components.TankName.text': 'name',
                  'components.TankType.image': 'type',
                  'components.TankTier.value': 'level',
                  'components.TankImage.image': 'image',
                  nation: 'nation',
                },
              },
            ],
          },
          { resolver: 'NationFetcher', sourceRef: 'data.nation', saveToRef: { 'components.TankBG.image': 'flag' } },
        ],
      },
      {
        resolver: 'AllTanks',
        saveTo: 'dropdownData.allTanks',
        fieldMap: {
          tank_id: 'tank_id',
          tier: 'level',
          type: 'type',
          nation: 'nation',
          short_name: 'name',
          images: { big_icon: 'image' },
        },
      },
      { resolver: 'AllNations', saveTo: 'dropdownData.allNations' },
      { resolver: 'AllTypes', saveTo: 'dropdownData.allTypes' },
    ],
    data: {
      compositeId,
      selectorId: 'TankCompareSelector',
      filterRef: `tankFilter_${side}`,
      compareFilterRef: `tankFilter_${otherSide}`,
      dropdownData: { contextId: contextTank },
    },
  }
}

/**
 * Lets the player choose the package for one side. Its two keys have different parts: the
 * vehicle's key says whose modules to list and, through refreshOnContextChange, when to list them
 * anew, while the package's key is both the source of the current choice and the name given for
 * storing it. For the left side these are tank_left and tank_left_package. As with the statistics,
 * the list is optional, so that a refused vehicle doesn't keep the page from opening.
 */
const packagePicker = ({ contextTank, contextPackage }: TankContext): LayoutElement => ({
  renderer: 'PackagePicker',
  dataResolver: { resolver: 'TankModuleList', optional: true, contextTank },
  data: {
    compositeId: 'PackageSelector',
    package_idRef: contextPackage,
    package_id_context: contextPackage,
    refreshOnContextChange: contextTank,
    noBlankEntry: true,
  },
})

/**
 * Spreading chosenPackage hands over the vehicle and the package together, so the name belongs to
 * the package picked above it. The result goes to the field text, which has to match the one in
 * data.
 */
const packageName = (chosenPackage: TankContext): LayoutElement => ({
  renderer: 'Text',
  dataResolver: { ...statistics, tankDataArray: [{ ...chosenPackage, tankData: { text: 'package_name' } }] },
  data: { text: '', textAlign: 'center', styleClass: 'font2 color2', fontEm: 1.3 },
})

/**
 * The comparison function takes compositeId and ofPackage for itself and spreads whatever else is
 * set into the resolver. A field added here ends up in the resolver too, unless it is destructured
 * there first.
 */
interface RowSettings {
  /**
   * Left out, it falls back to TankStatComparisonSmall, the form for the rows under a leading one.
   */
  compositeId?: string
  /** The packages that the user has chosen count, not those that the vehicles come with. */
  ofPackage?: boolean
  /**
   * Reaches the TankStat resolver unchanged. When a row doesn't set it, the key is absent from the
   * resolver rather than false.
   */
  hideZeroStats?: boolean
}

/** A statistic of both vehicles as bars against each other. */
const comparison = (
  { stat, text, units }: { stat: string; text: string; units: string },
  image: string,
  { compositeId = 'TankStatComparisonSmall', ofPackage = false, ...settings }: RowSettings = {},
): LayoutElement => ({
  renderer: 'SimpleComposite',
  dataResolver: {
    ...statistics,
    ...settings,
    tankDataArray: Object.entries(sides).map(([side, { contextTank, contextPackage }]) => ({
      contextTank,
      ...(ofPackage && { contextPackage }),
      tankData: { [side]: stat },
    })),
  },
  // A vehicle's figures may come later than the page.
  data: { compositeId, image, units, text, left: '--', right: '--' },
})

/**
 * For the leading row of a section, which also has the higher tile in sectionGrid, 1 against 0.75,
 * and for the rows that stand alone in the body. It can be spread together with other settings, as
 * firepower does to add ofPackage.
 */
const large = { compositeId: 'TankStatComparison' }
/**
 * Shared by the six rows of hull and turret armor, which keep the small composite because no
 * compositeId is given.
 */
const armor = { hideZeroStats: true }

/**
 * Has the same shape as the entries of vehicleFigures, so comparison treats it alike. Traced
 * through, it gives two requests: tank_left with { left: 'hp_tankmax' } and tank_right with {
 * right: 'hp_tankmax' }. The answers replace the '--' of the same names in data, and no package is
 * sent, since ofPackage is false by default.
 */
const hitPoints = { stat: 'hp_tankmax', text: '::label_hit_points', units: ' ::measurement_hp' }

/**
 * Draws its divider above the text. The price heading has its divider below and is therefore
 * written out in place.
 */
const sectionTitle = (text: string): LayoutElement => ({
  renderer: 'Text',
  data: { text, styleClass: 'font1 color2', fontEm: 2, topdivider: 'scanlight' },
})

/** What a package's module does, on both sides of its name. */
const moduleFigure = ({ stat, text, isText, format }: ModuleFigure): LayoutElement => {
  // Makes the request for one side. The computed key decides where the answer lands: for valueLeft
  // it is components.valueLeft.text if the figure is text, and components.valueLeft.value
  // otherwise. Both context keys are spread in, so the figure is that of the chosen package.
  const ofSide = (chosenPackage: TankContext, component: string) => ({
    ...statistics,
    tankDataArray: [{ ...chosenPackage, tankData: { [`components.${component}.${isText ? 'text' : 'value'}`]: stat } }],
  })
  // The composite is picked by the same isText as the target path in ofSide, and the two must
  // change together, or the answer would go to a field meant for the other kind. The names
  // valueLeft and valueRight likewise have to match between the resolvers and components. A figure
  // without a format adds nothing to components but the label; with one, both sides share the same
  // object.
  return {
    renderer: 'SimpleComposite',
    dataResolver: [ofSide(sides.left, 'valueLeft'), ofSide(sides.right, 'valueRight')],
    data: {
      compositeId: isText ? 'moduleTextCompare' : 'moduleValueCompare',
      components: { label: { text }, ...(format && { valueLeft: format, valueRight: format }) },
    },
  }
}

/**
 * Object.keys returns string[], so the cast is what lets modules[name] type-check. The order of
 * the keys in modules becomes the order on the page. Each module yields a spacer, two headers of
 * half the width and one row per figure: with three figures that is six tiles, 0.2 + 0.8 + 3 ×
 * 0.18 = 1.54 in height before borders.
 */
const moduleNames = Object.keys(modules) as (keyof typeof modules)[]

/** The first row of a section is the highest. */
const sectionGrid: LayoutConfig = {
  numColumns: 4,
  layoutList: [
    [4, 1],
    [4, 0.75],
  ],
}

/**
 * Spread first in the layouts that use it, so that a key written after it would win. The module
 * comparison sets only the same childStyleClass and names no loading layout.
 */
const page = { childStyleClass: 'tilex', loadingLayout: 'genericLoadingScreen' }

/** Two vehicles of the encyclopedia side by side. */
export const layoutdefs = {
  tankComparisonScreen: {
    default: {
      ...page,
      ownContext: comparisonKeys,
      ...tilesOnGrid({ numColumns: 4 }, [
        [
          [4, 1],
          {
            elementDef: 'pageHeader',
            data: { icon: 'compareIcon', title: '::header_tank_comparison', background: 'header_page_comparison' },
          },
        ],
        [[2, 1.5], header('left', 'TankCompareLeft', 'right')],
        [[2, 1.5], header('right', 'TankCompareRight', 'left')],
        [[2, 0.7], packagePicker(sides.left)],
        [[2, 0.7], packagePicker(sides.right)],
        [[2, 0.3], packageName(sides.left)],
        [[2, 0.3], packageName(sides.right)],
        [
          [4, 0.4],
          {
            renderer: 'TabDataSelector',
            touchHandler: 'TabDataSelector',
            dataResolver: { resolver: 'ContextInitializer', contextItem: 'comparetype' },
            data: {
              selectedItemId: 'one',
              target: 'tankCompareScreen',
              tabs: ['label_statistics', 'label_configuration'],
              targetLayout: ['tankCompareBody_Sub', 'moduleAllStatCompare_Sub'],
              tabContext: [{ comparetype: 'one' }, { comparetype: 'two' }],
              styleClass: 'font1',
              fontEm: 1.5,
              selectedColor: '#FF3300',
              unselectedColor: '#666666',
            },
          },
        ],
        [
          [4, '#'],
          {
            id: 'tankCompareScreen',
            content: {
              contextItem: 'comparetype',
              defaultLayout: 'tankCompareBody_Sub',
              targetLayout: { one: 'tankCompareBody_Sub', two: 'moduleAllStatCompare_Sub' },
            },
          },
        ],
      ]),
    },
  },

  tankCompareBody_Sub: {
    default: {
      ...page,
      ...tilesOnGrid({ numColumns: 4, borderSize: 0, containerBorderSize: 0 }, [
        [[4, 0.6], sectionTitle('::label_overall')],
        [[4, 0.1], { renderer: 'Text', data: { text: '', topdivider: 'scanlight' } }],
        [[4, '#'], { content: 'tankCompareArmament_Sub' }],
        [[4, 0.1], 'pageGreySolid'],
        [[4, '#'], { content: 'tankCompareArmor_Sub' }],
        [[4, 0.1], 'pageGreySolid'],
        [[4, '#'], { content: 'tankCompareMobility_Sub' }],
        [[4, 0.1], 'pageGreySolid'],
        [[4, 1], comparison(vehicleFigures.view, 'gen_scout', large)],
        [[4, 1], comparison(vehicleFigures.radio, 'gen_signal', large)],
        [[4, 0.1], 'pageRedline'],
        [
          [4, 0.5],
          {
            renderer: 'Text',
            data: { text: '::label_price', styleClass: 'font1 color2', fontEm: 2, bottomdivider: 'scanlight' },
          },
        ],
        [
          [4, 0.5],
          {
            renderer: 'SimpleComposite',
            dataResolver: {
              ...statistics,
              hideZeroStats: true,
              tankDataArray: [
                {
                  contextTank: 'tank_left',
                  tankData: {
                    'components.LeftCoin.image': 'price_currency',
                    'components.LeftNumber.value': 'price_value',
                  },
                },
                {
                  contextTank: 'tank_right',
                  tankData: {
                    'components.RightCoin.image': 'price_currency',
                    'components.RightNumber.value': 'price_value',
                  },
                },
              ],
            },
            data: { compositeId: 'TankComparePrice' },
          },
        ],
      ]),
    },
  },

  tankCompareArmament_Sub: {
    default: {
      ...page,
      layout: { ...sectionGrid, borderSize: 0 },
      elements: [
        comparison(vehicleFigures.firepower, 'gen_attack', { ...large, ofPackage: true }),
        comparison(vehicleFigures.gunCaliber, 'gen_attack'),
        comparison(vehicleFigures.max_ammo, 'gen_attack'),
        comparison(vehicleFigures.damage, 'gen_attack'),
        comparison(vehicleFigures.armorpenn, 'gen_attack'),
        comparison(vehicleFigures.fireRate, 'gen_attack'),
      ],
    },
  },

  tankCompareArmor_Sub: {
    default: {
      ...page,
      layout: { ...sectionGrid, sideGutters: true },
      elements: [
        comparison(hitPoints, 'gen_health', large),
        comparison(vehicleFigures.hullFrontArmor, 'gen_defense', armor),
        comparison(vehicleFigures.hullSideArmor, 'gen_defense', armor),
        comparison(vehicleFigures.hullRearArmor, 'gen_defense', armor),
        comparison(vehicleFigures.turretFrontArmor, 'gen_defense', armor),
        comparison(vehicleFigures.turretSideArmor, 'gen_defense', armor),
        comparison(vehicleFigures.turretRearArmor, 'gen_defense', armor),
      ],
    },
  },

  tankCompareMobility_Sub: {
    default: {
      ...page,
      layout: { ...sectionGrid, borderSize: 0 },
      elements: [
        comparison(vehicleFigures.mobility, 'gen_mobility', large),
        comparison(vehicleFigures.horsepower, 'gen_mobility'),
        comparison(vehicleFigures.traverse, 'gen_mobility'),
        comparison(vehicleFigures.turret_traverse, 'gen_mobility'),
      ],
    },
  },

  moduleAllStatCompare_Sub: {
    default: {
      childStyleClass: 'tilex',
      ...tilesOnGrid(
        { numColumns: 4, borderSize: 0, sideGutters: true },
        moduleNames.flatMap((name): SizedElement[] => [
          [[4, 0.2], 'pageSpacer'],
          [[2, 0.8], moduleHeader(name, sides.left)],
          [[2, 0.8], moduleHeader(name, sides.right)],
          ...modules[name].figures.map((figure): SizedElement => [[4, 0.18], moduleFigure(figure)]),
        ]),
      ),
    },
  },
} satisfies LayoutTable
