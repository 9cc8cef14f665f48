/*
 * Serves the version file in the variant that the state names. The same release data goes to the
 * three platforms, while `new agreements` changes only the agreement timestamp.
 */
import { Hono } from 'hono'
import { mayFail } from './faults.ts'
import type { Env } from './state.ts'

/** What the version file can say, beside the normal file. Outside a device the app is version 0.2.1 on iOS. */
const variants = {
  current: {},
  'forced upgrade': { latest: '1.0', oldestsupported: '1.0' },
  'forced upgrade, this version excepted': {
    latest: '1.0',
    oldestsupported: '1.0',
    exceptions: { '0.2.1': 'skipupdate' },
  },
  'new agreements': {},
}

export type VersionFileName = keyof typeof variants

export const versionFileNames = Object.keys(variants) as VersionFileName[]

export const versionFile = new Hono<Env>().get('/version.json', mayFail('version'), (context) => {
  const { state, root } = context.var
  // The variant is spread last so that its values replace the defaults: `current` keeps 0.2.1 and
  // 0.1, `forced upgrade` turns both into 1.0.
  const release = { latest: '0.2.1', oldestsupported: '0.1', ...variants[state.versionFile] }
  return context.json({
    updateDB: {
      iOS: { storeid: '100200300', ...release },
      Android: { storeid: 'app.local.test', ...release },
      'amazon-fireos': { storeid: 'app.local.test', ...release },
    },
    latestEulaTimestamp: state.versionFile === 'new agreements' ? state.versionFileSince : 1000,
    portalUrl: `${root}portal`,
  })
})
