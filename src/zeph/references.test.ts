/*
 * Gathers the screens, templates, composites, strings, pictures and ship figures of the zeph app
 * and has expectNoLooseEnds check that their names lead somewhere. The table of exceptions goes
 * with them: its keys are reasons, its values the names excused, each with its kind in front.
 * Everything is collected at once in a single test, so one run covers the whole app.
 */
import { test } from 'vitest'
import { bareApplet, expectNoLooseEnds } from '../../test/support/references.ts'
import { findMissingShipFigures } from '../../test/support/ship_figures.ts'
import { zeph } from '../compositelayouts/zeph/index.ts'
import { AppConfig } from '../config.ts'
import { ZephImageResolver } from './image_helper.ts'
import { locstr } from './locstr.ts'
import { Applet } from './zeph.ts'

/** What may lead nowhere, by the reason. */
const onPurpose = {
  'The same in every language.': ['string ::All', 'string ::Premium', 'string ::Ships'],
  'There are no notifications yet, and so no button for them.': [
    'component appTopBar.notification',
    'component appTopBar_Tablet.notification',
    'component guest_appTopBar.notification',
  ],
  'No screen uses the template.': ['string ::CANCEL', 'string ::PURCHASE'],
  'Tabs with icons show no names.': ['string ::A', 'string ::B'],
  "Developers' tabs show their names as they are written.": ['string ::Avg', 'string ::Kill', 'string ::Victories'],
  'Developers try there what a missing screen does.': [
    'layout PremiumPurchase_EnterSMSCode_TEST',
    'layout PremiumShop_ItemList_TEST',
    'layout PremiumShop_Item_TEST',
    'layout myShipMainScreen',
    'layout purchaseTest',
    'layout shopMain_Guest',
    'layout team_battle_Test',
  ],
  'Nothing opens the screen.': ['picture downloaded/assets/zeph/bg/tablet_bg_bot.png'],
  'The app itself knows the name.': ['string ::__user_stated_country'],
  'An example in a comment.': ['string ::Wolves'],
  'The resolver adds it to the ship.': ['figure flag', 'figure label_color', 'figure ship_image', 'figure type_icon'],
  'It names the field that holds the picture.': ['picture img'],
  'The component shows its value.': ['string ::_o', 'string ::_x', 'string ::st'],
}

// A name that is meant to lead nowhere belongs in onPurpose, under a reason that holds for it.
test('every name in screens, templates and composites leads somewhere', async () => {
  // AppConfig is shared and isn't put back afterwards, so a test added below would still find this
  // path.
  AppConfig['imagePath'] = 'zeph'
  // The glob takes the sources as plain text and doesn't run them. Tests are left out, and with
  // them this file, whose exceptions would otherwise stand among the sources.
  const parts = {
    applet: bareApplet(Applet),
    composites: zeph.composites,
    strings: locstr,
    imageResolver: new ZephImageResolver(),
    sources: import.meta.glob<string>(['./**/*.ts', '../{core,common}/**/*.ts', '!./strings/*', '!../**/*.test.ts'], {
      query: '?raw',
      import: 'default',
      eager: true,
    }),
    missingFigures: await findMissingShipFigures(),
  }
  await expectNoLooseEnds(parts, onPurpose)
})
