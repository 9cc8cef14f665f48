// What the login service writes into the addresses of its pages. The names of its results are also those of the items
// that a login is stored under.
export const status_ok_name = 'status=ok'
export const access_token_name = 'access_token='
export const account_id_name = 'account_id='
export const nickname_name = 'nickname='
export const live_access_token_name = 'live_access_token='
export const status_auth_cancel = 'message=AUTH_CANCEL'
export const status_gamertagproblem = 'gamertagproblem'
export const status_error = 'status=error'
export const status_error_code = 'error_code='

/** The text behind a marker that begins a parameter of the address; undefined when none does. */
export const readParameter = (address: string, marker: string): string | undefined =>
  address.match(new RegExp(`[?#&]${marker}([^&]*)`))?.[1]

/** Some values are encoded in the address. One that isn't well encoded is taken as it stands. */
export function decodeParameter(value: string): string {
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}
