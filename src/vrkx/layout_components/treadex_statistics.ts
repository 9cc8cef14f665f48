/*
 * Lays out the statistics tab as a stack of panels, each a layout of its own. The container refers
 * to them by the strings in `content`, which have to equal the keys further down. A panel's bars
 * start from a key of `vehicleFigures`: it gives the label, the unit and the statistic for the
 * number, and `barValues` spells the names of the two ratios from it. The values come from
 * "TankStat"; only `maxValue` is fixed here, for each bar.
 */
import type { LayoutConfig, LayoutElement, LayoutGroup, LayoutTable } from '../../core/tilex/layout_types.ts'
import { type VehicleFigure, vehicleFigures } from './vehicle_figures.ts'

/** What the chosen package has, against the one that the vehicle comes with. */
const barValues = (figure: VehicleFigure, maxValue: number) => ({
  resolver: 'TankStat',
  tankDataArray: [
    {
      contextTank: 'tank_id',
      contextPackage: 'package_id',
      maxValue,
      tankData: {
        'components.graph.start': `${figure}Ratio_stock`,
        'components.graph.end': `${figure}Ratio_cur`,
        'components.graphValue.value': vehicleFigures[figure].stat,
      },
    },
  ],
})

/**
 * The key is used in two ways. `bar('turretFrontArmor', 298)` asks for
 * `turretFrontArmorRatio_stock` and `turretFrontArmorRatio_cur` as the ends of the graph, but for
 * `turret_front` as the number, which is looked up in `vehicleFigures`. Renaming a key therefore
 * changes the ratios that are asked for, though not the number. `maxValue` goes to the resolver
 * beside these names and not into `data`, so the composite isn't given it here.
 */
const bar = (figure: VehicleFigure, maxValue: number): LayoutElement => ({
  renderer: 'SimpleComposite',
  dataResolver: barValues(figure, maxValue),
  data: {
    compositeId: 'deltaBarGraph',
    components: {
      graphLabel: { text: vehicleFigures[figure].text },
      graphValue: { units: vehicleFigures[figure].units },
    },
  },
})

/** One that stands alone, with its own picture. */
const singleBar = (figure: VehicleFigure, maxValue: number, image: string): LayoutElement => ({
  renderer: 'SimpleComposite',
  dataResolver: barValues(figure, maxValue),
  data: {
    compositeId: 'treadexStatStandAlone',
    components: {
      label: { image },
      valueTop: { text: vehicleFigures[figure].text },
      graphValue: { units: vehicleFigures[figure].units },
    },
  },
})

/**
 * Needs no resolver, since text and picture are the same for every vehicle. Each call returns a
 * new object, so the container can spread the armor heading and add a `styleClass` without
 * affecting the headings inside the panels.
 */
const heading = (text: string, image: string): LayoutElement => ({
  renderer: 'SimpleComposite',
  data: { compositeId: 'treadexStatLabel', components: { valueTop: { text }, label: { image } } },
})

/**
 * `HULL` is the component's key in this composite, whichever part is meant: the turret's panel
 * puts its title there too.
 */
const armorHeading = (text: string): LayoutElement => ({
  renderer: 'SimpleComposite',
  data: { compositeId: 'armorDetailsTitle', components: { HULL: { text } } },
})

/**
 * Sizes and elements belong together by position, so an element put in near the top needs its size
 * at the same place. The list of sizes may be the shorter one: armament has 2 sizes for 9
 * elements, a heading and eight bars of one kind. Scouting gives all 5, because spacers and bars
 * alternate. The panels set no `sideGutters`; the container around them does.
 */
const panel = (layoutList: LayoutConfig['layoutList'], elements: (string | LayoutElement)[]): LayoutGroup => ({
  default: {
    layout: { numColumns: 4, borderSize: 1, containerBorderSize: 0, layoutList },
    childStyleClass: 'tilex',
    loadingLayout: 'genericLoadingScreen',
    elements,
  },
})

/** The statistics tab of a vehicle's page in the encyclopedia. */
export const layoutdefs = {
  encyclopediaStatContainer_Sub: {
    default: {
      layout: {
        numColumns: 4,
        sideGutters: true,
        borderSize: 1,
        containerBorderSize: 0,
        layoutList: [
          [4, '#'],
          [4, '#'],
          [4, '#'],
          [4, 0.36],
          [4, '#'],
          [4, '#'],
          [4, '#'],
        ],
      },
      childStyleClass: 'tilex',
      loadingLayout: 'genericLoadingScreen',
      elements: [
        { content: 'tankModuleArmament_Sub' },
        { content: 'tankModuleMobility_Sub' },
        { content: 'tankModuleScouting_Sub' },
        { ...heading('::label_armor', 'gen_defense'), styleClass: 'tilex panelheading' },
        { content: 'tankModuleArmorHull_Sub' },
        { content: 'tankModuleArmorTurret_Sub' },
        { id: 'encyclopediaTankBottom', content: 'encyclopediaTankInventory_Sub' },
      ],
    },
  },

  tankModuleArmament_Sub: panel(
    [
      [4, 0.4],
      [4, 0.5],
    ],
    [
      heading('::label_armament', 'gen_attack'),
      bar('firepower', 4500),
      bar('gunCaliber', 240),
      bar('max_ammo', 1800),
      bar('damage', 2500),
      bar('armorpenn', 500),
      bar('fireRate', 136),
      bar('accuracy', 1.1),
      bar('aimTime', 8.5),
    ],
  ),

  tankModuleMobility_Sub: panel(
    [
      [4, 0.4],
      [4, 0.5],
    ],
    [
      heading('::label_mobility', 'gen_mobility'),
      bar('mobility', 90),
      bar('horsepower', 1800),
      bar('traverse', 70),
      bar('turret_traverse', 60),
    ],
  ),

  tankModuleScouting_Sub: panel(
    [
      [4, 0.05],
      [4, 0.5],
      [4, 0.15],
      [4, 0.5],
      [4, 0.05],
    ],
    [
      'pageSpacer',
      singleBar('view', 600, 'gen_scout'),
      'pageSpacer',
      singleBar('radio', 1000, 'gen_signal'),
      'pageSpacer',
    ],
  ),

  tankModuleArmorHull_Sub: panel(
    [
      [4, 0.05],
      [4, 0.25],
      [4, 0.4],
    ],
    [
      'pageSpacer',
      armorHeading('::label_hull'),
      bar('hullFrontArmor', 305),
      bar('hullSideArmor', 185),
      bar('hullRearArmor', 160),
    ],
  ),

  tankModuleArmorTurret_Sub: panel(
    [
      [4, 0.05],
      [4, 0.25],
      [4, 0.4],
    ],
    [
      'pageSpacer',
      armorHeading('::label_turret'),
      bar('turretFrontArmor', 298),
      bar('turretSideArmor', 220),
      bar('turretRearArmor', 220),
    ],
  ),
} satisfies LayoutTable
