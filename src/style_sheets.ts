import { loadTextFonts } from './core/locstr.ts'

const sheets = import.meta.glob(['./styles/*.css', '!./styles/base.css'])

/** Long enough for packaged files, too short to be taken for a hang, ms. */
const TIME_LIMIT = 2000

/** Adds the applet's style sheets, then waits for the fonts in which they show the language's texts. */
export async function addStyleSheets(names: readonly string[], language: string): Promise<void> {
  const timeLimit = new Promise((resolve) => setTimeout(resolve, TIME_LIMIT))
  await Promise.race([timeLimit, addSheets(names).then(() => loadTextFonts(language))])
}

async function addSheets(names: readonly string[]): Promise<void> {
  for (const name of names) {
    // One that is missing leaves its screens plain, nothing worse.
    await sheets[`./styles/${name}`]?.().catch(console.log)
  }
}
