/** Loads the page's fonts, of each only the files that hold these letters. */
export async function loadFonts(letters: string): Promise<void> {
  const fonts = new Set([...document.fonts].map(({ style, weight, family }) => `${style} ${weight} 1em ${family}`))
  await Promise.allSettled([...fonts].map((font) => document.fonts.load(font, letters)))
}

let enlargement: number | undefined

/** How much larger than asked for all letters are, as the phone's owner has chosen. It stays while the page does. */
export function textEnlargement(): number {
  if (!enlargement) {
    const probe = document.createElement('div')
    probe.style.fontSize = '100px'
    document.body.append(probe)
    enlargement = Number.parseFloat(getComputedStyle(probe).fontSize) / 100
    probe.remove()
  }
  return enlargement
}

/** The font to give a canvas for letters of just this size: a drawing can't make room for larger ones. */
export const canvasFont = (font: string): string =>
  font.replace(/[\d.]+(?=px)/, (size) => String(Number(size) / textEnlargement()))
