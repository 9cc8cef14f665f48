import { LayoutDefGenerator, withPlugins } from '../core/layout_builder.ts'
import { layoutdefs as awards } from './layout_components/achievements_and_awards.ts'
import { layoutdefs as app } from './layout_components/app.ts'
import { layoutdefs as clans } from './layout_components/clans.ts'
import { layoutdefs as friends } from './layout_components/friends.ts'
import { layoutdefs as guest } from './layout_components/guest.ts'
import { layoutdefs as myTanks } from './layout_components/my_tanks.ts'
import { layoutdefs as news } from './layout_components/news.ts'
import { layoutdefs as playerStats } from './layout_components/player_stats.ts'
import { layoutdefs as ratings } from './layout_components/ratings.ts'
import { layoutdefs as serviceRecord } from './layout_components/service_record.ts'
import { layoutdefs as settings } from './layout_components/settings.ts'
import { layoutdefs as stubs } from './layout_components/stubs.ts'
import { layoutdefs as tankCompare } from './layout_components/tank_compare.ts'
import { layoutdefs as terms } from './layout_components/terms.ts'
import { layoutdefs as tests } from './layout_components/tests.ts'
import { layoutdefs as treadex } from './layout_components/treadex.ts'
import { layoutdefs as treadexConfiguration } from './layout_components/treadex_configuration.ts'
import { layoutdefs as treadexStatistics } from './layout_components/treadex_statistics.ts'
import { layoutdefs as video } from './layout_components/video.ts'

/** All screens of the tank applet. */
export const layoutdefs = new LayoutDefGenerator().build([
  app,
  awards,
  withPlugins('clans', clans),
  friends,
  guest,
  myTanks,
  news,
  playerStats,
  ratings,
  serviceRecord,
  settings,
  withPlugins('clans', stubs),
  tankCompare,
  terms,
  tests,
  treadex,
  treadexConfiguration,
  treadexStatistics,
  video,
])
