/*
 * Gathers the applet, the composites, the texts, an image resolver and the raw source text of the
 * game, and hands them to one shared check that looks for names leading nowhere. Exceptions are
 * kept in a table grouped by their reason, which goes to the check beside the parts. Which sources
 * are searched is decided by the glob patterns in the test.
 */
import { test } from 'vitest'
import { bareApplet, expectNoLooseEnds } from '../../test/support/references.ts'
import { findMissingVehicleFigures } from '../../test/support/vehicle_figures.ts'
import { vrkx } from '../compositelayouts/vrkx/index.ts'
import { AppConfig } from '../config.ts'
import { VrkXImageResolver } from './image_helper.ts'
import { locstr } from './locstr.ts'
import { Applet } from './vrkx.ts'

/** What may lead nowhere, by the reason. */
const onPurpose = {
  'Every use of the template gives its own.': [
    'string ::header_map_guide',
    'string ::label_log_out',
    // The icons of the sample groups, which the resolver replaces.
    'picture lt',
    'picture mt',
    'picture ht',
    'picture td',
    'picture spg',
  ],
  'No screen uses the template.': [
    'layout newsSummaryScreen',
    'picture downloaded/assets/icons/gen_icon_fight.png',
    'picture downloaded/assets/icons/gen_icon_flag.png',
    'picture downloaded/assets/icons/gen_icon_xp.png',
    'string ::XP',
  ],
  'The body of the row shows it.': [
    'component Clan_PersonnelHeader.avgXp',
    'component Clan_PersonnelHeader.battles',
    'component Clan_PersonnelHeader.rating',
    'component Clan_PersonnelHeader.victory',
  ],
  'The component shows its value.': ['string ::iv', 'string ::123456'],
  'It names the statistic or the field that holds the picture.': ['picture image', 'picture img'],
  'The app itself knows the name.': ['string ::__user_stated_country'],
  'An example in a comment.': ['string ::Wolves', 'string ::edit'],
  "Developers' samples are those of the naval game.": ['string ::text_armor', 'string ::text_survivability'],
  "The picker doesn't read it.": ['layout vehicleScreen'],
}

test('every name in screens, templates and composites leads somewhere', async () => {
  // A setting shared between modules, so it is put in place before the resolver is built and the
  // check runs.
  AppConfig['imagePath'] = 'vrkx'
  // With eager and the raw query the glob gives the source texts at once, keyed by path, instead
  // of functions that load them. Patterns with an exclamation mark take files out again. That
  // covers the tests too, so the names listed in onPurpose don't count as uses themselves.
  const parts = {
    applet: bareApplet(Applet),
    composites: vrkx.composites,
    strings: locstr,
    imageResolver: new VrkXImageResolver(),
    sources: import.meta.glob<string>(
      [
        './**/*.ts',
        '../{core,common}/**/*.ts',
        // Only the naval game sells, and speaks more languages.
        '!../core/{purchasing/*,localization/languages.ts}',
        '!../common/shop/*',
        '!./strings/*',
        '!../**/*.test.ts',
      ],
      {
        query: '?raw',
        import: 'default',
        eager: true,
      },
    ),
    missingFigures: await findMissingVehicleFigures(),
  }
  await expectNoLooseEnds(parts, onPurpose)
})
