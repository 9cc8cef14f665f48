import { ImageLoadListener } from '../../core/image_resolver.ts'
import { createCanvas } from './canvas.ts'

/** Finds the address of an image name; see `ImageResolver`. */
export type ImageLookup = (name: string, hasLit?: boolean, litState?: string | number) => string | null

type ImageCallback = (image: HTMLImageElement | null) => void

/** Lists show the same icons over and over. What nobody shows any more may go. */
const loaded = new Map<string, WeakRef<HTMLImageElement>>()
/** Those who wait for a picture, by its address. */
const waiting = new Map<string, ImageCallback[]>()

/**
 * Loads a picture and calls back once, with null when there is none. One that shows somewhere already is there before
 * this returns.
 */
export function loadImage(
  name: unknown,
  hasLit?: boolean,
  litState?: string | number,
  lookup?: ImageLookup,
  callback: ImageCallback = () => {},
): void {
  const address = typeof name === 'string' && name ? (lookup ? lookup(name, hasLit, litState) : name) : null
  const known = address ? loaded.get(address)?.deref() : null
  if (!address || known) {
    callback(known ?? null)
    return
  }
  const others = waiting.get(address)
  if (others) {
    others.push(callback)
    return
  }
  const callbacks = [callback]
  waiting.set(address, callbacks)
  const settle: ImageCallback = (image) => {
    waiting.delete(address)
    if (image) loaded.set(address, new WeakRef(image))
    for (const callback of callbacks) callback(image)
  }
  const image = new Image()
  image.src = address
  if (image.complete) settle(image.naturalWidth ? image : null)
  else new ImageLoadListener(image, settle)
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
