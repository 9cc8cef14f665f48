import type { LayoutTable } from '../../core/tilex/layout_types.ts'

/** The awards tab of a player's record: the player's own or all that there are. */
export const layoutdefs = {
  awardSelector: {
    default: {
      layout: {
        numColumns: 4,
        layoutList: [
          [4, 0.1],
          [4, 0.5],
          [4, '#'],
        ],
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        'pageSpacer',
        {
          renderer: 'TabDataWheelSelector',
          data: {
            compositeId: 'TabTextWheel',
            TabText: 0,
            tabs: ['::label_my_awards', '::label_all_awards'],
            tabContext: [{ showAllAchievements: false }, { showAllAchievements: true }],
            bottomdivider: 'scanlight',
            dividerstyle: 'flat width:2',
          },
        },
        { id: 'awardTypeSelector', content: 'vrkAwards' },
      ],
    },
  },

  vrkAwards: {
    default: {
      layout: { numColumns: 3, containerBorderSize: 0, layoutList: [[3, '#']] },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        {
          id: 'achievementList',
          renderer: 'PlayerAchievement',
          touchHandler: 'PlayerAchievement',
          dataResolver: ['PlayerAchievement', { resolver: 'AllAchievements', group: true }],
          data: {
            account_idRef: 'stat_id',
            showAll: 'showAllAchievements',
            numColumns: 4,
            styleClass: 'font1 color2 tight',
            borderColor: '#000000',
            fontEm: 2,
            headerFontEm: 2.5,
            bodyFontEm: 1.25,
          },
        },
      ],
    },
  },
} satisfies LayoutTable
