import { expect, test } from 'vitest'
import { knownPicture } from '../../assets/index.ts'
import { findLooseEnds } from '../../test/support/references.ts'
import * as commonDataResolvers from '../common/common_data_resolvers.ts'
import * as commonRenderers from '../common/common_renderers.ts'
import * as infographic from '../common/infographic.ts'
import { vrkx } from '../compositelayouts/vrkx/index.ts'
import { AppConfig } from '../config.ts'
import { PluginRegistry } from '../controller/plugin_registry.ts'
import { VrkXImageResolver } from './image_helper.ts'
import { layoutdefs } from './layout_config.ts'
import { locstr } from './locstr.ts'
import { Applet } from './vrkx.ts'
import { elementdefs } from './vrkx_elementDefinitions.ts'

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
    'layout clanCommander',
    'layout newsSummaryScreen',
    'layout tankStatScreen',
    'picture downloaded/assets/icons/gen_icon_fight.png',
    'picture downloaded/assets/icons/gen_icon_flag.png',
    'picture downloaded/assets/icons/gen_icon_xp.png',
    'string ::XP',
  ],
  'The component shows its value.': ['string ::iv', 'string ::123456'],
  "The picker doesn't read it.": ['layout vehicleScreen'],
  'The login error screen shows a text of its own.': ['string ::logout_error'],
  'Its screens are not there yet. Take it off when they are.': [
    'layout clan_Test',
    'layout encyclopediaTankScreen',
    'layout encyclopediaVehicleSelectorScreen',
    'layout friendScreen',
    'layout newsScreen',
    'layout playerVehicleList',
    'layout ratingsContainer',
    'layout tankComparisonScreen',
    'layout videoGuideHomeScreen',
    'renderer NationPicker',
    'renderer TankPicker',
    'resolver PlayerClan',
    'touch handler TankPicker',
  ],
}

test('every name in screens, templates and composites leads somewhere', () => {
  AppConfig['imagePath'] = 'vrkx'
  const { getRenderers, getTouchHandlers, getResolvers } = Applet.prototype
  const renderers = new PluginRegistry('renderers', ['_Renderer'])
  const touchHandlers = new PluginRegistry('touchHandlers', ['_TouchHandler', '_Handler'])
  const dataResolvers = new PluginRegistry('dataResolvers', ['_Resolver', 'Resolver'])
  renderers.load([commonRenderers, infographic, ...getRenderers()])
  touchHandlers.load([commonRenderers, ...getTouchHandlers.call({ getRenderers } as Applet)])
  dataResolvers.load([commonDataResolvers, ...getResolvers()])

  const looseEnds = findLooseEnds({
    layouts: layoutdefs,
    elements: elementdefs,
    composites: vrkx.composites,
    strings: locstr,
    renderers: renderers.classes,
    touchHandlers: touchHandlers.classes,
    dataResolvers: dataResolvers.classes,
    imageResolver: new VrkXImageResolver(),
    hasPicture: knownPicture,
    sources: import.meta.glob(['./**/*.ts', '!./strings/*', '!./**/*.test.ts'], {
      query: '?raw',
      import: 'default',
      eager: true,
    }),
  })
  const expected = new Set(Object.values(onPurpose).flat())
  const unexpected = [...looseEnds].filter(([reference]) => !expected.has(reference))
  expect(Object.fromEntries(unexpected)).toEqual({})
  expect([...expected].filter((reference) => !looseEnds.has(reference))).toEqual([])
})
