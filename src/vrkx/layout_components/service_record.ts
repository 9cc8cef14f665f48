import type { LayoutTable } from '../../core/tilex/layout_types.ts'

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
        {
          renderer: 'TabDataSelector',
          touchHandler: 'TabDataSelector',
          dataResolver: { resolver: 'ContextInitializer', contextItem: 'ServiceRecord_tab' },
          data: {
            selectedItemId: 'one',
            target: 'serviceRecordScreenDetails',
            tabs: ['label_stats', 'label_ratings', 'label_my_tanks', 'label_awards'],
            targetLayout: ['playerStatsContainer', 'ratingsContainer', 'playerVehicleList', 'awardSelector'],
            tabContext: [
              { ServiceRecord_tab: 'one' },
              { ServiceRecord_tab: 'two' },
              { ServiceRecord_tab: 'three' },
              { ServiceRecord_tab: 'four' },
            ],
            styleClass: 'font1',
            fontEm: 1.5,
            selectedColor: '#FF3300',
            unselectedColor: '#666666',
          },
        },
        {
          id: 'serviceRecordScreenDetails',
          content: {
            contextItem: 'ServiceRecord_tab',
            defaultLayout: 'playerStatsContainer',
            targetLayout: {
              one: 'playerStatsContainer',
              two: 'ratingsContainer',
              three: 'playerVehicleList',
              four: 'awardSelector',
            },
          },
        },
      ],
    },
  },
} satisfies LayoutTable
