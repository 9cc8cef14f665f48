/*
 * Builds the gallery pages that show the composites filled with sample data. For each page the
 * composite tables are joined into definitions, and each definition is looked up by name twice:
 * for the sizes that the screens' layouts give it, and for the sample that fills it. Every size
 * becomes a note with the tile below it. A page has two versions, one for the default set of
 * layouts and one for tablets, since the sizes can differ between them.
 */
import type { CompositeDefinition } from '../../../src/common/composite/definitions.ts'
import { buttons } from '../../../src/compositelayouts/vrkx/buttons.ts'
import { clanMembers } from '../../../src/compositelayouts/vrkx/clan_members.ts'
import { clans } from '../../../src/compositelayouts/vrkx/clans.ts'
import { comparison } from '../../../src/compositelayouts/vrkx/comparison.ts'
import { comparisonRows } from '../../../src/compositelayouts/vrkx/comparison_rows.ts'
import { encyclopedia } from '../../../src/compositelayouts/vrkx/encyclopedia.ts'
import { frame } from '../../../src/compositelayouts/vrkx/frame.ts'
import { friends } from '../../../src/compositelayouts/vrkx/friends.ts'
import { home } from '../../../src/compositelayouts/vrkx/home.ts'
import { lines } from '../../../src/compositelayouts/vrkx/lines.ts'
import { modules } from '../../../src/compositelayouts/vrkx/modules.ts'
import { news } from '../../../src/compositelayouts/vrkx/news.ts'
import { playerRatings } from '../../../src/compositelayouts/vrkx/player_ratings.ts'
import { ratings } from '../../../src/compositelayouts/vrkx/ratings.ts'
import { serviceRecord } from '../../../src/compositelayouts/vrkx/service_record.ts'
import { trials } from '../../../src/compositelayouts/vrkx/trials.ts'
import { vehicleUsage } from '../../../src/compositelayouts/vrkx/vehicle_usage.ts'
import { vehicles } from '../../../src/compositelayouts/vrkx/vehicles.ts'
import { videos } from '../../../src/compositelayouts/vrkx/videos.ts'
import { type CompositeTable, compositeFile } from '../../../src/compositelayouts/written_composite.ts'
import { zeph } from '../../../src/compositelayouts/zeph/index.ts'
import type { DataRecord } from '../../../src/core/data.ts'
import type { ElementTable, LayoutDefinition, LayoutTable } from '../../../src/core/tilex/layout_types.ts'
import { layoutdefs } from '../../../src/vrkx/layout_config.ts'
import { elementdefs } from '../../../src/vrkx/vrkx_elementDefinitions.ts'
import { note } from './page.ts'
import { tankSamples } from './tank_samples.ts'
import { findTileSizes } from './tile_sizes.ts'

/**
 * Fills one side of the vehicle comparison. The nation becomes part of a picture's name: "usa"
 * gives "bg/bg_flag_usa".
 */
const card = (name: string, level: number, type: string, nation: string) => ({
  components: {
    TankName: { text: name },
    TankTier: { value: level },
    TankType: { image: type },
    TankBG: { image: `bg/bg_flag_${nation}` },
  },
})

/**
 * Unlike a card, this is a flat record with the raw type and nation, which have to match the ids
 * in the lists of the wheels.
 */
const vehicle = (tank_id: number, name: string, level: number, type: string, nation: string) => ({
  tank_id,
  name,
  level,
  type,
  nation,
})

/**
 * Each type and each nation listed has at least one vehicle, so no single choice comes up empty.
 * The first four share nation and level and differ in type alone, while the long German name shows
 * how a wheel copes with width and umlauts.
 */
const wheels = {
  allTypes: ['lightTank', 'mediumTank', 'heavyTank', 'AT-SPG', 'SPG'].map((id) => ({ id })),
  allNations: ['usa', 'uk', 'fr', 'ussr', 'germany'].map((id) => ({ id })),
  allTanks: [
    vehicle(1, 'Lynx', 5, 'lightTank', 'usa'),
    vehicle(2, 'Bison', 5, 'mediumTank', 'usa'),
    vehicle(3, 'Grizzly', 5, 'heavyTank', 'usa'),
    vehicle(4, 'Wolverine', 5, 'AT-SPG', 'usa'),
    vehicle(5, 'Badger', 8, 'mediumTank', 'uk'),
    vehicle(6, 'Dachs Ausführung B mit 88 mm', 6, 'SPG', 'germany'),
    vehicle(7, 'Taiga', 10, 'heavyTank', 'ussr'),
    vehicle(8, 'Chamois', 7, 'lightTank', 'fr'),
  ],
}

/**
 * The outermost two values are fixed and the three between them vary: captain(1234, 1187, 53.4)
 * shows 1234, 1234, 1187, 53.4 and 1.4723 from left to right.
 */
const captain = (statValueLeft: number, statValueCenter: number, statValueRight: number) => ({
  components: {
    title: { text: 'My Ships' },
    userName: { text: 'SaltyKettle' },
    statValueLeftLeft: { value: 1234 },
    statValueLeft: { value: statValueLeft },
    statValueCenter: { value: statValueCenter },
    statValueRight: { value: statValueRight },
    statValueRightRight: { value: 1.4723 },
  },
})

/** What the screens give the composites. */
const samples: Record<string, DataRecord> = {
  ...tankSamples,
  TestComposite: {
    components: {
      MainText: { text: 'Main text' },
      BottomText: { text: 'Below it' },
      RightText: { text: 'To the right' },
    },
  },
  TankCompareLeft: card('Bison', 5, 'mediumTank', 'usa'),
  TankCompareRight: card('Dachs Ausführung B mit 88 mm', 8, 'heavyTank', 'germany'),
  TankCompareSelector: wheels,
  TestScroll: wheels,
  TankStatComparison: {
    text: '::label_view_range',
    units: ' ::measurement_m',
    image: 'gen_scout',
    left: 445,
    right: 380,
  },
  videoGuide: {
    components: {
      videoImage: { image: 'bg/bg_flag_uk' },
      videoName: { text: 'How to use the terrain' },
      videoDate: { text: '3 March 2015' },
    },
  },
  zeph_videoGuide: {
    components: {
      videoImage: { image: 'bg/bg_login' },
      videoName: { text: 'Torpedoes and how to avoid them' },
      videoDate: { text: '3 March 2015' },
    },
  },
  ratingIconGraph: {
    components: {
      rankAvgXValue: { text: '1,204' },
      rankAvgXLabel: { text: 'Average experience' },
      rankAvgXRank: { text: '12,345' },
      rankAvgXDelta: { text: '-27' },
    },
  },
  ratingCircleValueGraph: {
    components: { circleInfoGraph: { value: 0.53 }, rank: { value: 12345 }, delta: { value: -27 } },
  },
  errorMessage: {
    components: { error: { text: 'No connection' }, description: { text: 'Check your network, then try again.' } },
  },
  errorButton: { text: 'Reload' },
  MainPageStatsButton: { text: 'Stats' },
  xpElement: { text: '::label_avg_xp_per_battle', value: 1204, image: 'xp' },
  DebugMemoryDisplay: { components: { UsedMemory: { value: 120 }, FreeMemory: { value: 80 } } },
  appTopBar: { components: { header: { text: 'Home' } } },
  guest_appTopBar: { components: { header: { text: 'Home' } } },
  appTopBar_Tablet: {
    components: { header: { text: 'Next Ship' }, backButton: { enabledImage: 'icon_arrow_left_02' } },
  },
  drawMainButton: { components: { image: { image: 'ship_lg_ca' }, label: { text: 'Ships' } } },
  drawerListButton: { components: { image: { image: 'gen_account_normal' }, label: { text: 'Service Record' } } },
  genericButton: { text: 'Back' },
  homeSectionTitle: { components: { title: { text: 'News' } } },
  homeSectionTitle_Tablet: { components: { title: { text: 'Warship Stats' } } },
  homeStatBadge: captain(1234, 1187, 53.4),
  homeStatBadge_Tablet: captain(53.4, 1187, 41250),
  NewsComponentTextOnly: tankSamples['NewsComponent']!,
  NewsComponentTextOnly_tablet: tankSamples['NewsComponent']!,
  shipHeader: {
    components: {
      nation: { image: 'bg/bg_flag_usa' },
      name: { text: 'Aurora' },
      tier: { value: 5 },
      typeIcon: { image: 'ship_lg_ca' },
      xpValue: { value: 12345 },
      crValue: { value: 250000 },
    },
  },
  zeph_TestRotate1: { components: { label: { text: 'Destroyers' }, text1: { text: 'Fast and hard to see' } } },
  zeph_TestRotate2: { components: { label: { text: 'Battleships' }, text1: { text: 'Slow, with the largest guns' } } },
  zeph_Stats: { value: 87 },
  zeph_StatsIdent: { components: { label: { text: 'Hit points' }, value: { value: 28400 } } },
}

/** Each composite in the sizes that the screens give it, or in its own while there is no such screen. */
function catalogue(composites: readonly CompositeDefinition[], layouts: LayoutTable, elements: ElementTable) {
  // Makes the page for one set of layouts: a list of pairs of size and element, taken apart again
  // at the end.
  const show = (set: 'default' | 'tablet_noNav'): LayoutDefinition => {
    const sizes = findTileSizes(layouts, elements, set)
    const tiles = composites.flatMap(({ name, tileSettings: { cols, rows } }) => {
      const width = Math.min(4, cols)
      // The own size is cut to the page's four columns and keeps its proportions: 8 columns by 2
      // rows become 4 × 1, while 3 by 2 stay as they are.
      const ownSize = [width, (width * rows) / cols] as const
      // A composite without a sample gets its id alone and is drawn with no data. The id comes
      // last, so that a sample can't replace it.
      const data = { ...samples[name], compositeId: name }
      // A composite that the screens use in three sizes appears three times, each with its own
      // note. The note rounds to two decimals and drops trailing zeros: 1.3333 reads 1.33, and
      // 1.50 reads 1.5. The own size steps in only if the name isn't in the map at all.
      return (sizes.get(name) ?? [ownSize]).flatMap((size) => [
        note(`${name}  ${size.map((side) => Number(side.toFixed(2))).join(' × ')}`),
        [size, { renderer: 'SimpleComposite', data }] as const,
      ])
    })
    // Sizes and elements are matched by position, so both lists must come from the same tiles in
    // the same order. The four columns here are also the limit for the own width above; change
    // them together.
    return {
      layout: { numColumns: 4, layoutList: tiles.map(([size]) => size), sideGutters: true },
      elements: tiles.map(([, element]) => element),
    }
  }
  return { default: show('default'), tablet_noNav: show('tablet_noNav') }
}

/**
 * Ties the pages of the tank applet to its layouts and elements. The naval page calls catalogue
 * directly with empty tables instead, so its composites appear in their own sizes.
 */
const tank = (...tables: readonly CompositeTable[]) => catalogue(compositeFile(...tables), layoutdefs, elementdefs)

/** All composites of both applets. */
export const cataloguePages = {
  'tank: home': tank(frame, buttons, home, lines),
  'tank: service record': tank(serviceRecord, vehicleUsage),
  'tank: friends and news': tank(friends, news, videos),
  'tank: ratings': tank(playerRatings, ratings),
  'tank: vehicles': tank(vehicles),
  'tank: encyclopedia': tank(encyclopedia, modules),
  'tank: comparison': tank(comparison, comparisonRows),
  'tank: clans': tank(clans, clanMembers),
  'tank: trials': tank(trials),
  'naval composites': catalogue(zeph.composites, {}, {}),
} satisfies LayoutTable
