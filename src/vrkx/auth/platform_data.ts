/** What the console platforms tell of the player: the controller's field to the stored item that it comes back from. */
export const platformItems = {
  live_access_token: 'live_access_token=',
  /** The tokens of the user and of the services, from the two steps of the Xbox Live login. */
  SToken: 'SToken',
  XToken: 'XToken',
  gamerTag: 'gt',
  userXID: 'xid',
  userHash: 'xuh',
  psn_access_token: 'psn_access_token=',
} as const

type PlatformField = keyof typeof platformItems

export const platformFields = Object.keys(platformItems) as PlatformField[]

export type PlatformData = { [field in PlatformField]?: string }

declare module '../../core/app.ts' {
  interface Controller extends PlatformData {
    /** Addresses of the player's PlayStation Network services. */
    psnUrls?: { userProfile: string }
    psnOnlineId?: string
  }
}
