import type { ElementTable } from '../../core/tilex/layout_types.ts'

/** The vehicle encyclopedia. */
export const treadexElements = {
  treadexTankCompareButton: {
    renderer: 'Text',
    touchHandler: 'Button',
    data: {
      text: '::button_label_compare_tanks',
      styleClass: 'border3 font1 color7',
      fontEm: 2,
      borderSize: 1,
      target: 'maincontent',
      targetLayout: 'tankComparisonScreen',
    },
  },
  treadexNationPicker: {
    renderer: 'NationPicker',
    // `AllTanks` isn't here for the vehicles: it loads the nations where the start has gone on without them.
    dataResolver: {
      pipeline: [
        { resolver: 'AllTanks', saveTo: '' },
        { resolver: 'AllNations', defaultNation: 'usa' },
      ],
    },
    data: {
      compositeId: 'NationSelector',
      TankNation: 'usa',
      noBlankEntry: true,
      target: 'maincontent',
      targetLayout: 'vehicleScreen',
    },
  },
  treadexTankList: {
    renderer: 'TileList',
    dataResolver: { pipeline: [{ resolver: 'AllTanks', saveTo: 'listDataTemplate.allTanks' }, 'TankSort'] },
    data: {
      rerenderOnUpdate: true,
      collapseNonSelected: true,
      autoscrollSelected: true,
      listItemRenderer: 'TankPicker',
      listItemTouchHandler: 'TankPicker',
      listItemStyleClass: 'tanktypelist',
      listItemBorderSize: 0,
      listItemPadding: 10,
      listDataTemplate: { numColumns: 3, fontEm: 1, headerFontEm: 1.3 },
      listdata: [
        { title: '::label_light_tanks', icon: 'lt', data: {} },
        { title: '::label_medium_tanks', icon: 'mt', data: {} },
        { title: '::label_heavy_tanks', icon: 'ht', data: {} },
        { title: '::label_tank_destroyers', icon: 'td', data: {} },
        { title: '::label_self_propelled_guns', icon: 'spg', data: {} },
      ],
    },
  },
} satisfies ElementTable
