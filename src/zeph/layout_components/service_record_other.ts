/*
 * Lays out the record of another player by copying his id from `statId` to `stat_id`, where the
 * shared header, statistics and ship list look for the player. The screen leads to his name and a
 * check for battles, and from there to the statistics or ships that the own record shows too.
 * Parts that can be loaded without the screen around them copy the id again.
 */
import type { LayoutDefinition, LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { seaBackground } from './app.ts'
import {
  battleCheck,
  battleTypes,
  block,
  contentByBattles,
  nameHeader,
  playersBattles,
  randomBattlesFirst,
  recordTabs,
  statisticsOrShips,
} from './record_parts.ts'
import { always, alwaysFrom } from './title.ts'

/**
 * Has the name of the field, for the shorthand properties below.
 */
const loadingLayout = 'genericLoadingScreen'

/** Draws nothing. What the record shares with the own one reads the player from there. */
const choosePlayer = { renderer: 'Text', dataResolver: alwaysFrom('stat_id', 'statId') }

/**
 * The check asks for `statId` directly and so doesn't depend on the copy in `stat_id`. The
 * reference has to follow the spread, or that of `playersBattles` would win.
 */
const hisBattles = (id: string) =>
  ({
    id,
    dataResolver: {
      pipeline: [randomBattlesFirst, { ...playersBattles, account_idRef: 'statId', fields: battleCheck }],
    },
    content: contentByBattles('other_player_layout_check'),
  }) satisfies LayoutElement

/**
 * For layouts that a tab or a choice loads alone: the player is set in the same layout as the
 * element that needs him.
 */
const afterChoosing = (element: LayoutElement): LayoutDefinition => ({
  layout: {
    ...block,
    layoutList: [
      [1, '#'],
      [1, '#'],
    ],
  },
  loadingLayout,
  elements: [choosePlayer, element],
})

/** The record of another player, whose id stands in `statId`. */
export const layoutdefs = {
  serviceRecordOther: {
    default: {
      layout: {
        numColumns: 7,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [7, 0],
          [7, 0.15],
          [2, 0.9], [5, 0.9],
          [7, '*'],
        ],
        noBottomMargin: true,
      },
      scrolling: false,
      background: { color: seaBackground.color },
      loadingLayout,
      elements: [
        {
          renderer: 'Text',
          dataResolver: [
            always('TopTitle', '::button_label_players'),
            always('backButton', 1),
            alwaysFrom('stat_id', 'statId'),
            always('refreshButton', 1),
          ],
        },
        'pageSpacer',
        recordTabs('playerStat_other_check_Sub'),
        battleTypes({ payload: 'serviceRecordOther', labelTextAlign: 'center' }),
        { id: 'serviceRecord_other_body', content: 'serviceRecordOther_top_selector', allowscroll: true },
      ],
    },
  },

  serviceRecordOther_top_selector: {
    default: {
      layout: {
        numColumns: 7,
        layoutList: [
          [7, '#'],
          [7, '#'],
        ],
        noBottomMargin: true,
      },
      background: seaBackground,
      loadingLayout,
      elements: [
        choosePlayer,
        nameHeader('nameHeader', 'playerPrivateInfoGuest', { 'components.name.text': 'nickname' }),
        hisBattles('playerStatsSelect_sub'),
      ],
    },
  },

  playerStat_other_check_Sub: { default: afterChoosing(hisBattles('playerStatsSelect')) },
  other_player_layout_check: { default: afterChoosing(statisticsOrShips) },
} satisfies LayoutTable
