import type { PictureFile } from '../../assets/index.ts'
import type { Fade } from '../../assets/picture.ts'
import { drawings, type Sheet } from './drawings.ts'
import { drawBadge, drawCloth, drawFlag } from './flags.ts'
import { drawIcon, type Metals } from './icons.ts'
import { BOX, gradient } from './paint.ts'
import { drawHeader, HEADER } from './scenes.ts'

const tank: Metals = { plain: 'steel', lit: 'lit', disable: 'dim' }
const naval: Metals = { plain: 'foam', lit: 'litNaval', disable: 'dimNaval' }

/** Sharp at pixel ratio 3 where an icon is drawn 64 px wide, and at 2 on the largest buttons. */
const ICON_PX = 192

/** Draws a picture as SVG of the size that its file is to have. */
export function drawPicture(path: string, file: PictureFile): string {
  const { width, height, content } = sheetOf(path, file)
  // Figures are drawn in a box larger than their file.
  const scale = width === BOX && height <= BOX ? ICON_PX / BOX : 1
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">${content}</svg>`
}

function sheetOf(path: string, { picture, state }: PictureFile): Sheet {
  const metals = path.startsWith('zeph') ? naval : tank
  if ('drawing' in picture) return drawings[picture.drawing]()
  if ('fade' in picture) return drawFade(picture)
  if ('left' in picture) return { ...HEADER, content: drawHeader(picture) }
  if (!('nation' in picture)) return { width: BOX, height: BOX, content: drawIcon(picture, state, metals) }
  if (picture.as === 'flag') return { width: BOX, height: BOX / 2, content: drawFlag(picture) }
  if (picture.as === 'cloth') return { width: 720, height: 360, content: drawCloth(picture, 720, 360) }
  return { width: BOX, height: BOX, content: drawBadge(picture, state, state ? metals.lit : metals.plain) }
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
