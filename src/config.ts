import type { DataRecord } from './core/data.ts'

/** The settings that the app itself reads by name. Applets add keys of their own, and screens read any key by name. */
export interface Configuration extends DataRecord {
  /** Builds the elements marked `debug` and shows debug words ("!!word"). On for players too. */
  debugLayout: boolean
  /** Logs the frame rate. */
  trackFramerate: boolean
  /** Lets touch handlers scroll a container. */
  useInternalScrolling: boolean
  /** Sends error reports and analytics. */
  useRemoteLogging: boolean
  /** The applet's module: this chooses the game. */
  appFile: string
  papiShouldRetry: boolean
  papiTimesToRetry: number
  iosDragResistance: number
  iosEdgeResistance: number
  /** Names the layout of each container on its page element. Off, whatever the applets say: turn it on here. */
  debugLayoutInfoInDOM: boolean
  /** Hosts whose self-signed certificate the phone may accept: for development servers, none by default. */
  selfSignedHosts: string[]
  /** Hosts that may answer a login beside the realm's own login and API hosts. */
  loginResultHosts: string[]
}

/**
 * The one settings record. A value that stands here wins over the applet's value for the same key unless it is null;
 * the applet's constructor adds the rest. Read a key at the moment you need it: some are written while the app runs.
 */
export const AppConfig: Configuration = {
  debugLayout: true,
  trackFramerate: false,
  useInternalScrolling: false,
  useRemoteLogging: true,
  appFile: './vrkx/vrkx',
  apacheLicenseURL: 'https://www.apache.org/licenses/LICENSE-2.0',
  tweenLicenseURL: 'https://gsap.com/standard-license',
  fontLicenseURL: 'https://openfontlicense.org',
  iconLicenseURL: 'https://creativecommons.org/licenses/by/3.0/',
  googleAnalyticsURL: 'https://marketingplatform.google.com/about/analytics/terms/us/',
  papiShouldRetry: true,
  papiTimesToRetry: 4,
  iosDragResistance: 0,
  iosEdgeResistance: 0.75,
  debugLayoutInfoInDOM: false,
  selfSignedHosts: [],
  loginResultHosts: [],
}
