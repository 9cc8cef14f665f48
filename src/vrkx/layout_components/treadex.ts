/*
 * Describes the vehicle encyclopedia: a selector with sorting and nations, and a page for one
 * vehicle. What the parts share is in the context: tank_id names the open vehicle, package_id its
 * package, and tanksort the order of the list. On the vehicle's page, ofTank asks for figures by
 * vehicle alone and ofPackage by both keys, so a row has to use the second if its value changes
 * with the package. The tabs write treadexConfig_tab, and the container below them picks its
 * layout from that key, with the statistics as default.
 */
import { tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutConfig, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { horizon } from './app.ts'
import { withThisVehicle } from './vehicle_figures.ts'

/** Of the vehicle whose page is open. */
const ofTank = (tankData: Record<string, string>) => ({
  resolver: 'TankStat',
  tankDataArray: [{ contextTank: 'tank_id', tankData }],
})

/** The same for what its package decides. */
const ofPackage = (tankData: Record<string, string>) => ({
  resolver: 'TankStat',
  tankDataArray: [{ contextTank: 'tank_id', contextPackage: 'package_id', tankData }],
})

/**
 * Stands at the top of both the selector and the vehicle's page, each of which gives it the first
 * tile, four columns wide and 1 high. Both refer to this one object, so a change shows on both.
 */
const header = {
  elementDef: 'pageHeader',
  data: { icon: 'treadexIcon', title: '::header_treadex', background: 'header_page_treadex' },
} satisfies LayoutElement

/** Sorts the list while it is lit; otherwise the vehicles stand by their class. */
const sortToggle = (title: string, tanksort: string): LayoutElement => ({
  renderer: 'Button',
  touchHandler: 'Button',
  data: {
    title,
    titleAlign: 'right',
    titlePct: 0.79,
    textAlign: 'left',
    imgTight: true,
    imgPct: 0.76,
    sideMargins: 1,
    fontEm: 1.4,
    fontGroup: 'tankSorting',
    img: 'gen_radiobutton',
    haslit: true,
    litState: 0,
    litClass: 'in_garage_lit',
    unlitClass: 'in_garage_unlit',
    contextToggle: { on: { tanksort }, off: { tanksort: 'bytype' } },
    buttonGroup: 'TankSortButtons',
  },
})

/**
 * The order follows the tiles of selectorGrid: the header, two sort switches and the comparison
 * button in one row, then the dotted line and the nations. The list comes last and is added by
 * each variant, since tablets give it four columns through listDataTemplate. Both switches write
 * the same key, tanksort: the first sets 'bytier' when turned on and 'bytype' when turned off, the
 * second 'byname' and 'bytype'. They share a buttonGroup for that reason.
 */
const selectorElements = [
  header,
  sortToggle('::label_by_tier', 'bytier'),
  sortToggle('::label_az', 'byname'),
  'treadexTankCompareButton',
  'pageDottedGreyLine',
  'treadexNationPicker',
]

/**
 * Seven tiles for the six selectorElements and the list after them. The widths of a row add up to
 * the four columns, as 1 + 1 + 2 do in the second, so an element put in or taken out needs its
 * tile changed as well, or those after it move into the wrong places. Tablets use this grid as it
 * is, while the default adds containerBorderSize: 0 to a copy.
 */
const selectorGrid = {
  numColumns: 4,
  sideGutters: true,
  borderSize: 0,
  // biome-ignore format: a line is a row of the screen
  layoutList: [
    [4, 1],
    [1, 0.3], [1, 0.3], [2, 0.3],
    [4, 0.06],
    [4, 0.6],
    [4, '#'],
  ],
} satisfies LayoutConfig

/**
 * Makes a titled list of what the vehicle can carry. The argument list is the name of the field to
 * ask for, not the entries themselves: inventory('::label_consumables', 'consumables_list') maps
 * consumables_list to the data field inventory, and the equipment tile maps equipment_list to the
 * same field of its own data. No contextPackage is given, so the request doesn't depend on the
 * package. Unlike ofTank and ofPackage, the resolver is marked optional.
 */
const inventory = (title: string, list: string): LayoutElement => ({
  renderer: 'TankInventory',
  touchHandler: 'TankInventory',
  dataResolver: {
    resolver: 'TankInventory',
    optional: true,
    tankDataArray: [{ contextTank: 'tank_id', tankData: { inventory: list } }],
  },
  data: {
    title,
    headerFontEm: 2.5,
    bodyFontEm: 1.5,
    topdivider: 'scanlight',
    dividerstyle: 'grey',
  },
})

/** The vehicle encyclopedia: the vehicles by nation, and a page for each. */
export const layoutdefs = {
  encyclopediaVehicleSelectorScreen: {
    default: {
      layout: { ...selectorGrid, containerBorderSize: 0 },
      background: horizon,
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [...selectorElements, 'treadexTankList'],
    },
    tablet_noNav: {
      layout: selectorGrid,
      background: horizon,
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [...selectorElements, { elementDef: 'treadexTankList', data: { listDataTemplate: { numColumns: 4 } } }],
    },
  },

  encyclopediaTankScreen: {
    default: {
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, sideGutters: true, borderSize: 1, containerBorderSize: 0 }, [
        [[4, 1], header],
        [
          [4, 0.5],
          {
            renderer: 'SimpleComposite',
            touchHandler: 'BackButton',
            dataResolver: ofTank({
              'components.TankName.text': 'name',
              'components.TankType.image': 'type',
              'components.TankTier.value': 'level',
              'components.TankImage.image': 'image',
            }),
            data: { compositeId: 'tankTitle' },
          },
        ],
        [[4, 1.5], { renderer: 'TankPicture', dataResolver: ofTank({ image: 'image' }) }],
        [
          [4, 1.75],
          {
            renderer: 'SimpleComposite',
            dataResolver: ofPackage({
              'components.PackageName.text': 'package_name',
              'components.NationImage.image': 'nation_flag',
              'components.NationName.text': 'nation_display_name',
              'components.WeightCurrent.value': 'package_weight',
              'components.WeightMax.value': 'package_max_weight',
              'components.HP.value': 'package_hp',
              'components.packageXP.value': 'package_price_xp',
              'components.packageCost.value': 'package_price_credit',
            }),
            data: { compositeId: 'tankPackageInfo' },
          },
        ],
        [[4, 0.05], 'pageSpacer'],
        [
          [4, 1],
          {
            renderer: 'PackagePicker',
            dataResolver: { resolver: 'TankModuleList', contextTank: 'tank_id' },
            data: { compositeId: 'PackageSelector', noBlankEntry: true },
          },
        ],
        [[4, 0.05], 'pageSpacer'],
        [[4, '#'], { id: 'encyclopediaTankTab', content: 'encyclopediaConfigTab_Sub' }],
      ]),
    },
  },

  encyclopediaConfigTab_Sub: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 1,
        containerBorderSize: 0,
        layoutList: [
          [4, 0.35],
          [4, 0.05],
          [4, '#'],
        ],
      },
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          renderer: 'TabDataSelector',
          touchHandler: 'TabDataSelector',
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'treadexConfig_tab' },
          data: {
            selectedItemId: 'one',
            target: 'treadexConfigurationDetails',
            tabs: ['label_statistics', 'label_configuration'],
            targetLayout: ['encyclopediaStatContainer_Sub', 'encyclopediaConfigContainer_Sub'],
            tabContext: [{ treadexConfig_tab: 'one' }, { treadexConfig_tab: 'two' }],
            styleClass: 'font1',
            fontEm: 1.5,
            selectedColor: '#FF3300',
            unselectedColor: '#666666',
          },
        },
        'pageSpacer',
        {
          id: 'treadexConfigurationDetails',
          content: {
            contextItem: 'treadexConfig_tab',
            defaultLayout: 'encyclopediaStatContainer_Sub',
            targetLayout: { one: 'encyclopediaStatContainer_Sub', two: 'encyclopediaConfigContainer_Sub' },
          },
        },
      ],
    },
  },

  /** Below both tabs: what doesn't depend on the package, and the way on to the comparison. */
  encyclopediaTankInventory_Sub: {
    default: {
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      ...tilesOnGrid({ numColumns: 4, borderSize: 1, containerBorderSize: 0 }, [
        [[4, '#'], inventory('::label_consumables', 'consumables_list')],
        [[4, '#'], inventory('::label_equipment', 'equipment_list')],
        [
          [4, 0.75],
          {
            renderer: 'TankPrice',
            dataResolver: ofTank({ price: 'price' }),
            data: {
              title: '::label_price',
              titlestyle: 'font1 color2',
              titleAlign: 'left',
              headerFontEm: 1.5,
              fontEm: 1.75,
              topdivider: 'scanlight',
              dividerstyle: 'grey',
            },
          },
        ],
        [
          [4, '#'],
          {
            renderer: 'Html',
            dataResolver: ofPackage({ html: 'description' }),
            data: {
              styleClass: 'tankdescription font2 color3',
              fontEm: 1.4,
              topdivider: 'scanlight',
              dividerstyle: 'grey',
            },
          },
        ],
        [[4, 0.1], 'pageSpacer'],
        [[1, 0.5], 'pageSpacer'],
        [[2, 0.5], { elementDef: 'treadexTankCompareButton', data: withThisVehicle }],
        [[1, 0.5], 'pageSpacer'],
      ]),
    },
  },
} satisfies LayoutTable
