/**
 * Where the app finds the local services, relative to its page. The keys are those of the app's settings, so that these
 * records can stand in `settings.json` as they are. A path ends in "/" exactly where the app appends to it without one.
 */
const root = 'services/'

const shared = {
  metaJsonUri: `${root}version.json`,
  rssBaseUrl: `${root}portal/`,
  portalUrl: `${root}portal/`,
  forumURL: `${root}pages/forum`,
  analyticsUrl: `${root}analytics`,
  errorLogging: `${root}errors`,
  /** A video's player page is this address and the video's id. */
  videoPlayerUrl: `${root}video/embed/`,
}

const appId = '0123456789abcdef0123456789abcdef'

const consoleRealm = (provider: string, sandboxId: string) => {
  const host = root + provider
  return { api: host, appId, login: host, sandboxId }
}

export const tankAddresses = {
  ...shared,
  papiHost: `${root}xbox`,
  papiApplication: appId,
  loginHost: `${root}xbox`,
  providerDetails: {
    xbox: {
      realms: { default: consoleRealm('xbox', 'RETAIL') },
      supportURL: { en: `${root}pages/support/xbox` },
    },
    psn: {
      realms: { default: consoleRealm('psn', 'np') },
      supportURL: { en: `${root}pages/support/ps4` },
    },
  },
  /** The roots before "/user/authenticate", "/xsts/authorize" and "/users/...". */
  xboxUserAuthHost: `${root}xboxlive`,
  xboxXstsHost: `${root}xboxlive`,
  xboxProfileHost: `${root}xboxlive`,
  xboxPresenceHost: `${root}xboxlive`,
  /** The roots before "/asm/v1/..." and "/vl/api/...". */
  psnAccountHost: `${root}playstation`,
  psnUserInfoHost: `${root}playstation`,
}

const navalRealm = (country: string) => {
  const host = root + country
  const page = (name: string) => ({ default: `${root}pages/${name}/${country}` })
  return {
    country,
    api: host,
    appId,
    login: host,
    rssBaseUrl: `${root}portal/`,
    forumURL: `${root}pages/forum/${country}`,
    supportURL: page('support'),
    tosURL: page('terms_of_service'),
    eulaURL: page('user_agreement'),
    privacyURL: page('privacy_policy'),
  }
}

export const navalAddresses = {
  ...shared,
  errorLogging: null,
  papiHost: `${root}us`,
  papiApplication: appId,
  loginHost: `${root}us`,
  realmDetectionUrl: `${root}realm/detect/`,
  providerDetails: {
    pc: {
      realms: {
        us: navalRealm('us'),
        ru: navalRealm('ru'),
        eu: navalRealm('eu'),
        asia: navalRealm('asia'),
        default: navalRealm('us'),
      },
    },
  },
}
