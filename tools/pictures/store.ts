import { createHash, randomUUID } from 'node:crypto'
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { renderAsync } from '@resvg/resvg-js'
import sharp from 'sharp'
import { pictureFiles } from '../../assets/index.ts'
import { drawPicture } from './draw.ts'

const CACHE = '.cache/pictures'

/** At most 256 colours a picture, which take a quarter of the bytes. The eye sees a difference only at a lower quality. */
const ENCODING = { palette: true, quality: 98, compressionLevel: 9 }

/** The PNG of a picture's path; undefined when the app has no such picture. One that was drawn before is not drawn again. */
export async function loadPicture(path: string): Promise<Buffer | undefined> {
  const file = pictureFiles.get(path)
  if (!file) return undefined
  const svg = drawPicture(path, file)
  const recipe = createHash('sha1').update(JSON.stringify(ENCODING) + svg)
  const cached = join(CACHE, `${recipe.digest('hex')}.png`)
  try {
    return await readFile(cached)
  } catch {
    const drawing = await renderAsync(svg, { font: { loadSystemFonts: false } })
    const png = await sharp(drawing.asPng()).png(ENCODING).toBuffer()
    await mkdir(CACHE, { recursive: true })
    // The same may be drawn twice at this moment, and a reader must not find half of it.
    const draft = `${cached}.${randomUUID()}`
    await writeFile(draft, png)
    await rename(draft, cached)
    return png
  }
}
