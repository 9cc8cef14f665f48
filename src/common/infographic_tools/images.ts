import { ImageLoadListener } from '../../core/image_resolver.ts'
import { createCanvas } from './canvas.ts'

/** Finds the address of an image name; see `ImageResolver`. */
export type ImageLookup = (name: string, hasLit?: boolean, litState?: string | number) => string | null

/**
 * Loads a picture and calls back once, with nothing when there is none. One that the browser still has is there before
 * this returns.
 */
export function loadImage(
  name: unknown,
  hasLit?: boolean,
  litState?: string | number,
  lookup?: ImageLookup,
  callback?: (image: HTMLImageElement | null) => void,
): void {
  const address = typeof name === 'string' && name ? (lookup ? lookup(name, hasLit, litState) : name) : null
  if (!address) {
    callback?.(null)
    return
  }
  const image = new Image()
  image.src = address
  if (image.complete) callback?.(image.naturalWidth ? image : null)
  else new ImageLoadListener(image, callback)
}

/** The address of a black picture that is the more opaque the darker the image is. */
export function generateAlpha(image: HTMLImageElement): string {
  const canvas = createCanvas(image.naturalWidth, image.naturalHeight)
  const ctx = canvas.getContext('2d')!
  ctx.drawImage(image, 0, 0)
  const pixels = ctx.getImageData(0, 0, canvas.width, canvas.height)
  const { data } = pixels
  for (let i = 0; i < data.length; i += 4) {
    const [red = 0, green = 0, blue = 0] = data.subarray(i, i + 3)
    data.set([0, 0, 0, 255 - Math.max(red, green, blue)], i)
  }
  ctx.putImageData(pixels, 0, 0)
  return canvas.toDataURL()
}
