import { intelligentResolver } from '../../core/image_resolver.ts'
import { isLoaded, type PictureData, picturePath, ResizeImgToElement } from '../../core/render/picture.ts'

/**
 * Appends a picture to the parent, and while it loads another one in its place. `appendAfter` stays the parent's last
 * child.
 */
export function RenderImgElementWithLoadingAnim(
  parentElem: HTMLElement,
  data: PictureData,
  elemWidth: number,
  elemHeight: number,
  elementClass: string | null | undefined,
  appendAfter: HTMLElement | null | undefined,
  loadingImg: string,
): void {
  const appendBefore = (img: HTMLImageElement) => parentElem.append(img, ...(appendAfter ? [appendAfter] : []))
  const resize = () => ResizeImgToElement({ imgElem: picture, width: elemWidth, height: elemHeight, data })

  const picture = document.createElement('img')
  if (elementClass) picture.className = elementClass
  picture.src = picturePath(data) ?? data.imgSrc ?? ''
  if (isLoaded(picture)) {
    resize()
    appendBefore(picture)
    return
  }

  const placeholder = document.createElement('img')
  placeholder.src = intelligentResolver(loadingImg) ?? ''
  placeholder.width = elemWidth
  placeholder.height = elemHeight
  appendBefore(placeholder)
  picture.onload = () => {
    placeholder.remove()
    resize()
    appendBefore(picture)
  }
}
