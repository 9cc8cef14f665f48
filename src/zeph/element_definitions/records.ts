/*
 * Describes three accordions of an account's battle figures: overall, average per battle and
 * highest. Each joins a header tile with an HTML body whose lines pair a label with a placeholder
 * such as {{data.experience}}. Only the averages bring their own resolver, whose field names, made
 * by averageFigures, must match the placeholders; the other two rely on whoever uses them to write
 * the same names. The address 'statistics.${battleType}' is in single quotes on purpose: it stays
 * as text within the expressions and isn't filled in when the module loads.
 */
import type { ElementTable } from '../../core/tilex/layout_types.ts'
import { averageFigures } from './battle_figures.ts'

/** A title, and below it a line for each figure. All are open at first, and none closes another. */
const statistics = {
  renderer: 'Accordion',
  touchHandler: 'Accordion',
} as const

/**
 * The name in toggleComponent must be that of the component that has the toggleImage, here
 * dropArrow. Each call makes a new object, so the three accordions don't share one header.
 */
const header = (text: string) => ({
  renderer: 'SimpleComposite',
  toggleComponent: 'dropArrow',
  data: {
    compositeId: 'playerStatHeader',
    components: {
      header: { text },
      dropArrow: { toggleImage: { open: 'icon_arrow_down_02', close: 'icon_arrow_right_02' } },
    },
  },
})

/** @param lines label to figure */
const body = (lines: Record<string, string>) => {
  // For '::label_battles' and '{{data.battles}}' this gives
  // <div>{{locstr.::label_battles}}<span>{{data.battles}}</span></div>. Of the three closing
  // braces after label, the first ends the interpolation and the other two belong to the
  // placeholder. Lines keep the order in which they are written, and a figure may hold markup, as
  // the hit ratio does with its inner span.
  const rows = Object.entries(lines).map(([label, figure]) => `<div>{{locstr.${label}}}<span>${figure}</span></div>`)
  return { renderer: 'HtmlTemplate', data: { html: `<div class="font2 playerstat">${rows.join('')}</div>` } }
}

/** What the screens' resolvers write into these tiles stands in the lines. */
export const recordElements = {
  playerOverallStats: {
    ...statistics,
    data: {
      expanded: true,
      disableBodyTouch: true,
      accordionGroup: 'statA',
      headerElement: header('::text_overall'),
      bodyElement: body({
        '::label_battles': '{{data.battles}}',
        '::label_victories': '{{data.victories}} ({{data.victoriespct}}%)',
        '::label_battles_survived': '{{data.battlesurvived}}',
        '::label_hit_ratio': '<span class="percentage">{{data.hitratio}}</span>',
        '::label_damage_caused': '{{data.damagecaused}}',
        '::text_warships_destroyed': '{{data.warshipsdestroyed}}',
        '::text_aircraft_destroyed': '{{data.aircraftdestroyed}}',
        '::text_base_capture': '{{data.basecapture}}',
        '::text_base_defense': '{{data.basedefense}}',
        '::text_total_experience': '{{data.experience}}',
      }),
    },
  },
  playerAvgStats: {
    ...statistics,
    dataResolver: {
      resolver: 'Player_Stats',
      account_idRef: 'loggedInId',
      gameTypeRef: 'battleType',
      fields: averageFigures('statistics.${battleType}'),
    },
    data: {
      expanded: true,
      disableBodyTouch: true,
      accordionGroup: 'statA2',
      headerElement: header('::text_average_score_per_battle'),
      bodyElement: body({
        '::text_experience': '{{data.experience}}',
        '::label_damage_caused': '{{data.damagecaused}}',
        '::text_warships_destroyed': '{{data.warshipsdestroyed}}',
        '::text_aircraft_destroyed': '{{data.aircraftdestroyed}}',
        '::text_base_capture': '{{data.basecapture}}',
        '::text_base_defense': '{{data.basedefense}}',
      }),
    },
  },
  playerHighestStats: {
    ...statistics,
    data: {
      expanded: true,
      disableBodyTouch: true,
      accordionGroup: 'statA3',
      headerElement: header('::text_highest_score'),
      bodyElement: body({
        '::text_experience': '{{data.experience}}',
        '::label_damage_caused': '{{data.damagecaused}}',
        '::text_warships_destroyed': '{{data.warshipsdestroyed}}',
        '::text_aircraft_destroyed': '{{data.aircraftdestroyed}}',
      }),
    },
  },
} satisfies ElementTable
