/** Why the pages of a failed test close. What still waits for them ends with this, and is no error of its own. */
export const CLOSED_BY_FAILURE = 'The test of this page has failed.'
