import { LayoutDefGenerator, withPlugins } from '../core/layout_builder.ts'
import { layoutdefs as app } from './layout_components/app.ts'
import { layoutdefs as commanderSkills } from './layout_components/commander_skills.ts'
import { layoutdefs as drawer } from './layout_components/drawer_menu_hamburger.ts'
import { layoutdefs as goldShop } from './layout_components/gold_shop.ts'
import { layoutdefs as guest } from './layout_components/guest.ts'
import { layoutdefs as home } from './layout_components/home.ts'
import { layoutdefs as hullex } from './layout_components/hullex.ts'
import { layoutdefs as hullexTablet } from './layout_components/hullex_tablet.ts'
import { layoutdefs as languages } from './layout_components/languages.ts'
import { layoutdefs as licenseInfo } from './layout_components/license_info.ts'
import { layoutdefs as login } from './layout_components/login.ts'
import { layoutdefs as news } from './layout_components/news.ts'
import { layoutdefs as options } from './layout_components/options.ts'
import { layoutdefs as playerList } from './layout_components/player_list.ts'
import { layoutdefs as playerShip } from './layout_components/player_ship_stats_detail.ts'
import { layoutdefs as purchaseSteps } from './layout_components/purchase_steps.ts'
import { layoutdefs as purchasing } from './layout_components/purchasing.ts'
import { layoutdefs as serviceRecord } from './layout_components/service_record.ts'
import { layoutdefs as serviceRecordOther } from './layout_components/service_record_other.ts'
import { layoutdefs as shipList } from './layout_components/ship_list.ts'
import { layoutdefs as shop } from './layout_components/shop.ts'
import { layoutdefs as terms } from './layout_components/terms.ts'
import { layoutdefs as test } from './layout_components/test.ts'
import { layoutdefs as video } from './layout_components/video.ts'

/** All screens of the naval applet. */
export const layoutdefs = new LayoutDefGenerator().build([
  app,
  drawer,
  guest,
  home,
  login,
  terms,
  languages,
  options,
  licenseInfo,
  news,
  video,
  serviceRecord,
  shipList,
  hullex,
  hullexTablet,
  commanderSkills,
  serviceRecordOther,
  playerList,
  playerShip,
  ...[goldShop, shop, purchasing, purchaseSteps].map((table) => withPlugins('shop', table)),
  test,
])
