/** Outside work that the app is made with, and what its owners ask to be said about it. */
export interface Notice {
  /** Missing where the text goes on from the entry before. */
  name?: string
  /**
   * Missing where an entry has only terms to state, as with the licence text at the end of the
   * list.
   */
  rights?: string
  /**
   * With a link, this is the start of a sentence that the link's words complete: "Used under the"
   * goes on with 'Standard "No Charge" License'. Without a link it is complete and brings its own
   * full stop.
   */
  terms: string
  /** The words at the end that name the terms, and the setting that holds their address. */
  link?: { words: string; setting: string }
}

/**
 * Says "listed below", so it belongs above the notices wherever they are shown.
 */
export const introduction =
  'Portions of this software include copyrighted material, as listed below, the use of which is hereby acknowledged.'

/**
 * The order carries meaning. An entry without a name continues the one before it, so nothing may
 * be put between the two. The MIT License stands last with its full text, because the entries for
 * Sentry and flag-icons only mention it by name and have no link; it has to stay as long as one of
 * them does. A link holds the name of a setting such as "fontLicenseURL", not an address, so a new
 * link needs a setting of that name. The pieces of the long text are joined as they are, and each
 * but the last must end in a space.
 */
export const notices: readonly Notice[] = [
  {
    name: 'GSAP',
    rights: '© 2008-2026 GreenSock. All rights reserved.',
    terms: 'Used under the',
    link: { words: 'Standard "No Charge" License', setting: 'tweenLicenseURL' },
  },
  {
    name: 'DOMPurify',
    rights: '© Cure53 and other contributors',
    terms: 'Licensed under the',
    link: { words: 'Apache License, Version 2.0', setting: 'apacheLicenseURL' },
  },
  {
    name: 'Roboto, Roboto Condensed and Noto Emoji',
    rights: '© 2011 The Roboto Project Authors, © 2011 Google Inc., © 2013-2026 Google LLC',
    terms: 'Licensed under the',
    link: { words: 'SIL Open Font License, Version 1.1', setting: 'fontLicenseURL' },
  },
  {
    name: 'Game-icons.net',
    rights: 'Icons by Lorc, Delapouite and contributors, coloured and lit for this app',
    terms: 'Licensed under',
    link: { words: 'CC BY 3.0', setting: 'iconLicenseURL' },
  },
  {
    name: 'Google Analytics',
    terms: 'Used under its',
    link: { words: 'Terms of Service', setting: 'googleAnalyticsURL' },
  },
  { name: 'Sentry', rights: '© 2019 Functional Software, Inc. dba Sentry', terms: 'Licensed under the MIT License.' },
  { name: 'flag-icons', rights: '© 2013 Panayiotis Lipiridis', terms: 'Licensed under the MIT License.' },
  {
    name: 'MIT License',
    terms:
      'Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated ' +
      'documentation files (the "Software"), to deal in the Software without restriction, including without ' +
      'limitation the rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the ' +
      'Software, and to permit persons to whom the Software is furnished to do so, subject to the following ' +
      'conditions: The above copyright notice and this permission notice shall be included in all copies or ' +
      'substantial portions of the Software. THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS ' +
      'OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE ' +
      'AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR ' +
      'OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION ' +
      'WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.',
  },
]
