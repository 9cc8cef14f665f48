import type { PictureFile } from '../../assets/index.ts'
import type { Fade } from '../../assets/picture.ts'
import { drawings } from './drawings.ts'
import { CLOTH, drawBadge, drawCloth, drawFlag } from './flags.ts'
import { drawIcon, type Metals } from './icons.ts'
import { BOX, gradient, type Sheet } from './paint.ts'
import { drawHeader, HEADER } from './scenes.ts'

const tank: Metals = { plain: 'steel', lit: 'lit', disable: 'dim' }
const naval: Metals = { plain: 'foam', lit: 'litNaval', disable: 'dimNaval' }

/** The largest icons are drawn some 100 px wide. */
const ICON_WIDTH = 256

/** Draws a picture as SVG of the size that its file is to have. */
export function drawPicture(path: string, file: PictureFile): string {
  const { width, height, content, fileWidth = width } = sheetOf(path, file)
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${fileWidth}" height="${(fileWidth / width) * height}" viewBox="0 0 ${width} ${height}">${content}</svg>`
}

const icon = { width: BOX, height: BOX, fileWidth: ICON_WIDTH }

function sheetOf(path: string, { picture, state }: PictureFile): Sheet {
  const metals = path.startsWith('zeph') ? naval : tank
  if ('drawing' in picture) return drawings[picture.drawing]()
  if ('fade' in picture) return drawFade(picture)
  if ('left' in picture) return { ...HEADER, content: drawHeader(picture) }
  if ('as' in picture && picture.as === 'flag') return { ...icon, height: BOX / 2, content: drawFlag(picture) }
  if ('as' in picture && picture.as === 'cloth') return { ...CLOTH, content: drawCloth(picture) }
  if ('as' in picture) return { ...icon, content: drawBadge(picture, state, state ? metals.lit : metals.plain) }
  return { ...icon, content: drawIcon(picture, state, metals) }
}

function drawFade({ fade }: Fade): Sheet {
  const upright = fade === 'top' || fade === 'bottom'
  const [width, height] = upright ? [160, 32] : [32, 160]
  const end = upright ? { y2: height } : { x2: width }
  const stops: [string, number, number][] = [
    ['#000', 0, 1],
    ['#000', 0.5, 0.6],
    ['#000', 1, 0],
  ]
  const fromStart = fade === 'top' || fade === 'left'
  const placed = fromStart
    ? stops
    : stops.map(([color, at, opacity]): [string, number, number] => [color, 1 - at, opacity]).reverse()
  return {
    width,
    height,
    content: `${gradient('fade', placed, end)}<path d="M0 0h${width}v${height}H0z" fill="url(#fade)"/>`,
  }
}
