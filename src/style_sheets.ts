import { loadTextFonts, loadTexts } from './core/locstr.ts'

const sheets = import.meta.glob(['./styles/*.css', '!./styles/base.css'])

/** Long enough for packaged files, too short to be taken for a hang, ms. */
const TIME_LIMIT = 2000

/**
 * Starts to load the applet's style sheets, the language's texts and the fonts in which the sheets show them. Waits for
 * them when the returned function is called: for the texts as long as it takes.
 */
export function loadLooks(sheetNames: readonly string[], language: string): () => Promise<void> {
  const texts = loadTexts(language)
  const fonts = Promise.all([texts, addSheets(sheetNames)]).then(() => loadTextFonts(language))
  return async () => {
    await texts
    await Promise.race([fonts, new Promise((resolve) => setTimeout(resolve, TIME_LIMIT))])
  }
}

async function addSheets(names: readonly string[]): Promise<void> {
  for (const name of names) {
    // One that is missing leaves its screens plain, nothing worse.
    await sheets[`./styles/${name}`]?.().catch(console.log)
  }
}
