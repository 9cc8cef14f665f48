/** Language code to "::" key to text. The applet installs its own table here when it is loaded. */
export type StringTable = Record<string, Record<string, string>>

export const locstrings: { locstr?: StringTable } = {}
