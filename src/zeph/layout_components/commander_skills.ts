/*
 * Declares the skills screen as data: a title tile that takes no height, then one tile whose
 * resolver saves the skills under captain_skills and whose taps open a pop-up. The five-column
 * variant repeats none of that, but nests the first layout by its name between two fillers, so a
 * change to the list reaches both.
 */
import type { LayoutElement, LayoutTable } from '../../core/tilex/layout_types.ts'
import { iconPopUp, seaPage } from './app.ts'
import { always } from './title.ts'

/**
 * Stands first in both layouts because the first layoutList entry, [1, 0] or [5, 0], has height 0.
 * Further down it would take the place of a tile that needs room.
 */
const titleTile = {
  renderer: 'Text',
  dataResolver: [always('TopTitle', '::header_commander_skills')],
} satisfies LayoutElement

/** All that commanders can learn. */
export const layoutdefs = {
  commanderSkillsList: {
    default: {
      layout: {
        numColumns: 1,
        tileAspectRatio: 4,
        layoutList: [
          [1, 0],
          [1, '#'],
        ],
      },
      ...seaPage,
      elements: [
        titleTile,
        {
          renderer: 'Captain_Skills',
          touchHandler: 'Pop_Up',
          dataResolver: { resolver: 'Captain_Skills', saveToRef: 'captain_skills' },
          data: { ...iconPopUp, popUpHeaderSubText: '::label_training_cost' },
        },
      ],
    },
  },

  /** The same between two empty columns. Nothing opens it yet. */
  commanderSkillsList_Tablet: {
    default: {
      layout: {
        numColumns: 5,
        tileAspectRatio: 1,
        // biome-ignore format: a line is a row of the screen
        layoutList: [
          [5, 0],
          [1, '#'], [3, '#'], [1, '#'],
        ],
      },
      background: {
        color: '#0D3F51',
        top: { image: 'downloaded/assets/zeph/bg/tablet_bg_bot.png', width: 2732, height: 2048 },
        bottom: { image: 'downloaded/assets/zeph/bg/tablet_bg_bot.png', width: 2732, height: 2048 },
      },
      loadingLayout: 'genericLoadingScreen',
      elements: [
        titleTile,
        { content: 'homeSideFillers' },
        { content: 'commanderSkillsList' },
        { content: 'homeSideFillers' },
      ],
    },
  },
} satisfies LayoutTable
