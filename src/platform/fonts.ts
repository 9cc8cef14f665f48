/** Loads the page's fonts, of each only the files that hold these letters. */
export async function loadFonts(letters: string): Promise<void> {
  const fonts = new Set([...document.fonts].map(({ style, weight, family }) => `${style} ${weight} 1em ${family}`))
  await Promise.allSettled([...fonts].map((font) => document.fonts.load(font, letters)))
}
