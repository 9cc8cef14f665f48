import type { DataRecord } from '../data.ts'
import { iconResolveName } from '../image_resolver.ts'
import type { Tile } from '../tilex/index.ts'
import { styleSizeString } from './fonts.ts'

export interface Price {
  price_gold?: number
  price_credit?: number
}

/** What chooses a picture and fits it into its box. The first source present wins, in the order given here. */
export interface PictureData extends DataRecord, Price {
  /** An icon's name. */
  img?: string
  /** A path or address. */
  image?: string
  /** The web API's record of a picture. */
  images?: { big_icon?: string }
  /** Shows a price, this one or that of the data itself, beside the icon of its currency. */
  costImg?: boolean | Price
  imgSrc?: string

  haslit?: boolean
  hasLit?: boolean
  litState?: number | string
  /** The share of the box that the picture may use. */
  imgPct?: number
  /** An unlit picture is smaller. */
  sizeOnLit?: boolean
  leftAlign?: boolean
}

/** A picture and the box that it is fitted into, px. */
export interface PictureFit {
  imgElem: HTMLImageElement
  width: number
  height: number
  /** Keeps the picture at the box's left edge. */
  leftAlign?: boolean
  data: PictureData
}

export type PictureLoaded = (tile: Tile | null | undefined, imgElem: HTMLImageElement) => void

/** Shows the picture that the data names, fitted into the box. It stays hidden until it has loaded. */
export function RenderImgToElement(
  imgElem: HTMLImageElement,
  data: PictureData,
  elemWidth: number,
  elemHeight: number,
  tile?: Tile | null,
  onLoadedCallback?: PictureLoaded | null,
): void {
  const showsCost = !picturePath(data) && !!data.costImg
  const path = showsCost ? costIconPath(data) : (picturePath(data) ?? data.imgSrc)
  const width = showsCost ? Math.floor(elemWidth / 2) : elemWidth
  const show = () => {
    ResizeImgToElement({ imgElem, width, height: elemHeight, leftAlign: showsCost, data })
    imgElem.style.display = 'block'
    onLoadedCallback?.(tile, imgElem)
  }

  imgElem.onload = show
  if (!path) imgElem.removeAttribute('src')
  // Buttons come here at every render: loading the same picture again would only make it flicker.
  else if (imgElem.getAttribute('src') !== path || !isLoaded(imgElem)) imgElem.src = path
  if (isLoaded(imgElem)) show()
  else imgElem.style.display = 'none'
}

/** Gives the picture the largest size that keeps its shape and the box, and centres it there. */
export function ResizeImgToElement({ imgElem, width, height, leftAlign = false, data }: PictureFit): void {
  const { imgPct = 1, sizeOnLit, haslit, litState } = data
  const { naturalWidth, naturalHeight, style } = imgElem
  const pictureRatio = naturalHeight ? naturalWidth / naturalHeight : 1
  const boxRatio = width / height
  let usableHeight = Math.floor(imgPct * height)
  let usableWidth = Math.floor(imgPct * width)
  if (sizeOnLit && haslit && !litState) {
    usableHeight = Math.floor(usableHeight * 0.8)
    usableWidth = Math.floor(usableHeight * boxRatio)
  }

  const isNarrower = pictureRatio < boxRatio
  const fittedWidth = isNarrower ? usableHeight * pictureRatio : usableWidth
  const fittedHeight = isNarrower ? usableHeight : usableWidth / pictureRatio
  imgElem.setAttribute('width', styleSizeString(fittedWidth, 'px'))
  imgElem.setAttribute('height', styleSizeString(fittedHeight, 'px'))
  style.marginTop = styleSizeString((height - fittedHeight) / 2, 'px')
  style.marginLeft = (data.leftAlign ?? leftAlign) ? '' : styleSizeString((width - fittedWidth) / 2, 'px')
}

/** The path of the picture itself; a price's icon and `imgSrc` come after it. */
export function picturePath(data: PictureData): string | undefined {
  const { img, image, images, haslit, hasLit, litState } = data
  if (img) return iconResolveName(img, haslit || hasLit, litState) ?? undefined
  return image || images?.big_icon || undefined
}

/** The price that `costImg` asks for. */
export const priceOf = (data: PictureData): Price => (typeof data.costImg === 'object' ? data.costImg : data)

function costIconPath(data: PictureData): string | undefined {
  const { price_gold = 0, price_credit = 0 } = priceOf(data)
  if (price_gold > 0) return iconResolveName('gen_icon_gold') ?? undefined
  return (price_credit > 0 && iconResolveName('gen_icon_credit')) || undefined
}

export const isLoaded = (imgElem: HTMLImageElement): boolean => imgElem.complete && imgElem.naturalWidth > 0
