import type { LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'

/**
 * The tabs of a player's record, and what the chosen one shows.
 *
 * @param contextItem the context key of the choice: another player's record opens on a tab of its own
 * @param vehicles the tab that differs between the two
 */
export function recordTabs(contextItem: string, vehicles: { label: string; layout: string }): LayoutElement[] {
  const layouts = {
    one: 'playerStatsContainer',
    two: 'ratingsContainer',
    three: vehicles.layout,
    four: 'awardSelector',
  }
  return [
    {
      renderer: 'TabDataSelector',
      touchHandler: 'TabDataSelector',
      dataResolver: { resolver: 'ContextInitializer', contextItem },
      data: {
        selectedItemId: 'one',
        target: 'serviceRecordScreenDetails',
        tabs: ['label_stats', 'label_ratings', vehicles.label, 'label_awards'],
        targetLayout: Object.values(layouts),
        tabContext: Object.keys(layouts).map((tab) => ({ [contextItem]: tab })),
        styleClass: 'font1',
        fontEm: 1.5,
        selectedColor: '#FF3300',
        unselectedColor: '#666666',
      },
    },
    {
      id: 'serviceRecordScreenDetails',
      content: { contextItem, defaultLayout: layouts.one, targetLayout: layouts },
    },
  ]
}

/** The player's record: a tab for each part of it. */
export const layoutdefs = {
  serviceRecordScreen: {
    default: {
      layout: {
        numColumns: 4,
        borderSize: 0,
        layoutList: [
          [4, 1],
          [4, 0.35],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          elementDef: 'pageHeader',
          data: {
            icon: 'peronalStatIcon',
            title: '::header_service_record',
            background: 'header_page_stats',
          },
        },
        ...recordTabs('ServiceRecord_tab', { label: 'label_my_tanks', layout: 'playerVehicleList' }),
      ],
    },
  },
} satisfies LayoutTable
