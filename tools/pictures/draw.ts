/*
 * Turns one picture's description into a complete SVG document. The kind of picture is told by the
 * properties it has, the matching function returns a sheet, and the sheet is wrapped at the size
 * of its file. The start of the path decides which game's metals are used.
 */
import type { PictureFile } from '../../assets/index.ts'
import type { Fade } from '../../assets/picture.ts'
import { drawHeader } from './battlefields.ts'
import { drawings } from './drawings.ts'
import { drawBadge, drawCloth, drawFlag } from './flags.ts'
import { drawIcon, type Metals } from './icons.ts'
import { cover, gradient, type Sheet } from './paint.ts'

const tank: Metals = { plain: 'steel', lit: 'lit', disable: 'dim' }
const naval: Metals = { plain: 'foam', lit: 'litNaval', disable: 'dimNaval' }

/** Draws a picture as SVG of the size that its file is to have. */
export function drawPicture(path: string, file: PictureFile): string {
  const { width, height, content, fileWidth = width } = sheetOf(path, file)
  // The height follows the file's width while the viewBox keeps the drawing's own units: a sheet
  // of 256 by 89 with a file width of 768 becomes 768 by 267.
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${fileWidth}" height="${(fileWidth / width) * height}" viewBox="0 0 ${width} ${height}">${content}</svg>`
}

function sheetOf(path: string, { picture, state }: PictureFile): Sheet {
  const metals = path.startsWith('zeph') ? naval : tank
  if ('drawing' in picture) return drawings[picture.drawing]()
  if ('fade' in picture) return drawFade(picture)
  if ('left' in picture) return drawHeader(picture)
  if (!('as' in picture)) return drawIcon(picture, state, metals)
  if (picture.as === 'flag') return drawFlag(picture)
  if (picture.as === 'cloth') return drawCloth(picture)
  return drawBadge(picture, state, state ? metals.lit : metals.plain)
}

function drawFade({ fade }: Fade): Sheet {
  const [width, height] = fade === 'top' || fade === 'bottom' ? [160, 32] : [32, 160]
  // Giving just the start or just the end turns the gradient round, so that the black lies on the
  // named side.
  const line = { top: { y2: height }, bottom: { y1: height }, left: { x2: width }, right: { x1: width } }[fade]
  const content = gradient('fade', ['#000', '#000 .6', '#000 0'], line) + cover(width, height, 'url(#fade)')
  return { width, height, content }
}
