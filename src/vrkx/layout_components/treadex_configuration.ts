/*
 * Builds the layouts of the tab on a vehicle's chosen package and of the pop-ups it opens. On a
 * phone, four tiles each name their own pop-up by a key of the table at the end. With
 * `tablet_noNav`, a single composite shows all four modules and opens one joint pop-up. The
 * elements hold no figures: `ofPackage` and `moduleHeader` describe which statistics "TankStat" is
 * to fetch and into which component each goes. What a pop-up lists comes from `modules`, so a
 * figure added there appears in the phone and tablet pop-ups alike.
 */
import { type SizedElement, tilesOnGrid } from '../../common/tiles_on_grid.ts'
import type { LayoutElement, LayoutGroup, LayoutTable } from '../../core/tilex/layout_types.ts'
import { type ModuleFigure, moduleHeader, modules } from './vehicle_figures.ts'

/**
 * Taken from the keys of `modules`, so a misspelt module doesn't compile. The key is also spelled
 * into statistic names such as `package_gun.tier`; renaming one changes what the resolver is asked
 * for.
 */
type ModuleName = keyof typeof modules

/**
 * The values are names of context entries, not ids. `ofPackage` and `moduleHeader` both receive
 * this object, which keeps headers and figures on the same package.
 */
const chosenPackage = { contextTank: 'tank_id', contextPackage: 'package_id' }

/**
 * The keys of `tankData` say where a value goes, the values say which statistic it is: `{ text:
 * 'package_gun.name' }` puts the gun's name into the element's `text`. Each call makes a new
 * entry, so elements don't share one.
 */
const ofPackage = (tankData: Record<string, string>) => ({
  resolver: 'TankStat',
  tankDataArray: [{ ...chosenPackage, tankData }],
})

const popupData = { closeText: '::button_label_close' }

/**
 * The module decides the picture, name and tier, while the pop-up is passed separately as a plain
 * string. The compiler checks neither that `popUpLayout` is a key of the table nor that it fits
 * the module, so both arguments have to be changed together.
 */
const moduleTile = (module: ModuleName, popUpLayout: string): LayoutElement => ({
  renderer: 'SimpleComposite',
  touchHandler: 'PopUp',
  dataResolver: ofPackage({
    'components.moduleName.text': `package_${module}.name`,
    'components.moduleTier.value': `package_${module}.tier`,
  }),
  data: { compositeId: 'treadexModuleItem', image: modules[module].image, popUpLayout, popupData },
})

/** @param size the ending of the composites for tablets */
const figureLine = ({ stat, text, isText, format }: ModuleFigure, size = ''): LayoutElement => ({
  renderer: 'SimpleComposite',
  dataResolver: ofPackage({ [`components.value.${isText ? 'text' : 'value'}`]: stat }),
  data: {
    compositeId: `${isText ? 'moduleStatInfoText' : 'moduleStatInfo'}${size}`,
    components: { label: { text }, ...(format && { value: format }) },
  },
})

/**
 * The "Text" renderer is filled directly, so the key is `text` and not a path under `components`.
 * Phones pass a module's name here, the tablet pop-up passes `package_name`.
 */
const popupTitle = (stat: string): LayoutElement => ({
  renderer: 'Text',
  dataResolver: ofPackage({ text: stat }),
  data: { text: '', styleClass: 'font1 color2', fontEm: 2, verticalAlign: 'bottom' },
})

/**
 * One object stands in all five pop-ups; changing it at run time would change each of them.
 */
const redLine = { renderer: 'SimpleComposite', data: { compositeId: 'redGradientLine' } } satisfies LayoutElement

/** A phone's pop-up on one module. */
const modulePopup = (module: ModuleName): LayoutGroup => ({
  default: {
    layout: {
      numColumns: 4,
      sideGutters: true,
      borderSize: 0,
      layoutList: [
        [4, 0.4],
        [4, 0.05],
        [4, 0.05],
        [4, 0.9],
        [4, 0.25],
      ],
    },
    childStyleClass: 'tilex',
    elements: [
      popupTitle(`package_${module}.name`),
      redLine,
      'pageSpacer',
      {
        renderer: 'SimpleComposite',
        dataResolver: ofPackage({ 'components.moduleTier.value': `package_${module}.tier` }),
        data: { compositeId: 'moduleDetailPhone', components: { modulePic: { image: modules[module].image } } },
      },
      ...modules[module].figures.map((figure) => figureLine(figure)),
    ],
  },
})

/** Two modules' figures, side by side; the shorter list ends in spacers. */
function figuresBeside(left: ModuleName, right: ModuleName): SizedElement[] {
  const columns: ModuleFigure[][] = [modules[left].figures, modules[right].figures]
  // The longer list sets the number of rows: gun with 6 figures and turret with 5 give 6, engine
  // with 2 and suspension with 1 give 2.
  const rows = Math.max(...columns.map(({ length }) => length))
  // Goes row by row, because two tiles of 2 columns fill one row of 4: gun 1, turret 1, gun 2,
  // turret 2 and so on. In the sixth row the turret has nothing left and gets a spacer; without it
  // the next tile would move up into the gap. `flat()` removes one level only, so each pair of
  // size and element stays whole.
  return Array.from({ length: rows }, (_, row) =>
    columns.map(
      (figures): SizedElement => [[2, 0.18], figures[row] ? figureLine(figures[row], 'Tablet') : 'pageSpacer'],
    ),
  ).flat()
}

const configurationTab = { childStyleClass: 'tilex', loadingLayout: 'genericLoadingScreen' }
/**
 * Kept apart from `configurationTab` because it is spread one level deeper. Spreading is shallow:
 * a `layout` inside `configurationTab` would be replaced whole by the one that each variant
 * writes.
 */
const configurationGrid = {
  numColumns: 4,
  sideGutters: true,
  borderSize: 1,
  containerBorderSize: 0,
}
/**
 * Closes both variants, in the row of height '#'. Its content is not a key of this table, and the
 * statistics tab ends with the same id and content.
 */
const inventory = { id: 'encyclopediaTankBottom', content: 'encyclopediaTankInventory_Sub' }

/** The configuration tab of a vehicle's page in the encyclopedia, and the pop-ups on the modules. */
export const layoutdefs = {
  encyclopediaConfigContainer_Sub: {
    default: {
      ...configurationTab,
      layout: {
        ...configurationGrid,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [4, 0.25],
          [2, 1], [2, 1],
          [2, 1], [2, 1],
          [4, '#'],
        ],
      },
      elements: [
        { renderer: 'SimpleComposite', data: { compositeId: 'armorDetailsTitle', text: '::label_configuration' } },
        moduleTile('gun', 'moduleGunStat_Sub'),
        moduleTile('turret', 'moduleTurretStat_Sub'),
        moduleTile('engine', 'moduleEngineStat_Sub'),
        moduleTile('suspension', 'moduleSuspensionStat_Sub'),
        inventory,
      ],
    },
    tablet_noNav: {
      ...configurationTab,
      layout: {
        ...configurationGrid,
        layoutList: [
          [4, 2],
          [4, '#'],
        ],
      },
      elements: [
        {
          renderer: 'SimpleComposite',
          touchHandler: 'PopUp',
          dataResolver: ofPackage({
            'components.ConfigGunName.text': 'package_gun.name',
            'components.ConfigGunTier.value': 'package_gun.tier',
            'components.ConfigTurretName.text': 'package_turret.name',
            'components.ConfigTurretTier.value': 'package_turret.tier',
            'components.ConfigEngineName.text': 'package_engine.name',
            'components.ConfigEngineTier.value': 'package_engine.tier',
            'components.ConfigSuspensionName.text': 'package_suspension.name',
            'components.ConfigSuspensionTier.value': 'package_suspension.tier',
          }),
          data: { compositeId: 'TreadexConfig', popUpLayout: 'moduleAllStat_Sub', popupData },
        },
        inventory,
      ],
    },
  },

  moduleGunStat_Sub: modulePopup('gun'),
  moduleTurretStat_Sub: modulePopup('turret'),
  moduleEngineStat_Sub: modulePopup('engine'),
  moduleSuspensionStat_Sub: modulePopup('suspension'),

  /** A tablet's pop-up on all modules. */
  moduleAllStat_Sub: {
    default: {
      childStyleClass: 'tilex',
      ...tilesOnGrid({ numColumns: 4, sideGutters: true, borderSize: 0 }, [
        [[4, 0.5], popupTitle('package_name')],
        [[4, 0.08], redLine],
        [[4, 0.08], 'pageSpacer'],
        [[2, 0.9], moduleHeader('gun', chosenPackage)],
        [[2, 0.9], moduleHeader('turret', chosenPackage)],
        ...figuresBeside('gun', 'turret'),
        [[4, 0.08], 'pageSpacer'],
        [[2, 0.9], moduleHeader('engine', chosenPackage)],
        [[2, 0.9], moduleHeader('suspension', chosenPackage)],
        ...figuresBeside('engine', 'suspension'),
      ]),
    },
  },
} satisfies LayoutTable
