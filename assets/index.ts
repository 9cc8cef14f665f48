import type { Picture, State } from './picture.ts'
import { vrkx } from './vrkx/index.ts'
import { zeph } from './zeph/index.ts'

export interface PictureFile {
  picture: Picture
  state?: State
}

/** Every picture of the app, by its path under "downloaded/assets/". */
export const pictureFiles: ReadonlyMap<string, PictureFile> = new Map(
  Object.entries({ ...vrkx, ...zeph }).flatMap(([folder, pictures]) =>
    Object.entries(pictures).flatMap(([name, picture]) => [
      [`${folder}/${name}.png`, { picture }] as const,
      ...statesOf(picture).map((state) => [`${folder}/${name}_${state}.png`, { picture, state }] as const),
    ]),
  ),
)

function statesOf(picture: Picture): readonly State[] {
  return ('states' in picture && picture.states) || []
}

const ROOT = 'downloaded/assets/'

/** Whether the app has the picture. The path may stand behind the address of the app's page. */
export function knownPicture(path: string): boolean {
  const start = path.lastIndexOf(ROOT)
  return start >= 0 && pictureFiles.has(path.slice(start + ROOT.length))
}
