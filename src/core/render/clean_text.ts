/** Stands in texts of the web API for characters that were lost on their way, bullets and apostrophes mostly. */
export const REPLACEMENT_CHARACTER = 0xfffd

/** Replaces every character of the code. The app's fonts lack some characters that the web API sends. */
export const replaceBulletChar = (inStr: string, charCode: number, newChar: string): string =>
  inStr.replaceAll(String.fromCharCode(charCode), newChar)

/** The web API writes line breaks as a backslash and an n. */
export const replaceSlashNwithNewline = (inStr: string): string => inStr.replaceAll('\\n', '\n')
