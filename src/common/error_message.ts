import type { LayoutElement } from '../core/tilex/layout_types.ts'

/** What has gone wrong, and what the user can do about it. Each game has a drawing of its own for this. */
export const errorMessage = (title: string, explanation: string) =>
  ({
    renderer: 'SimpleComposite',
    data: {
      compositeId: 'errorMessage',
      components: { error: { text: title }, description: { text: explanation } },
    },
  }) satisfies LayoutElement

/** The same for a login, with what `ShowLoginError` has been given to say. */
export const loginErrorMessage = {
  renderer: 'SimpleComposite',
  data: {
    compositeId: 'errorMessage',
    components: { error: { text: '::label_login_error' } },
    sourceDataRef: 'context',
    transforms: {
      transform: {
        'components.description.text': {
          expression:
            "loginerrormessage || '::text_there_was_an_error_accessing_the_quelmar_servers_tap_below_to_log_back_into_your_account_or_sign_in_as_a_guest'",
        },
      },
    },
  },
} satisfies LayoutElement
