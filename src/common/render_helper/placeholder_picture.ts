import { intelligentResolver } from '../../core/image_resolver.ts'
import { isLoaded, type PictureData, picturePath, ResizeImgToElement } from '../../core/render/picture.ts'

/**
 * Appends a picture to the parent, and while it loads another one in its place. `appendAfter` stays the parent's last
 * child. Pages hold hundreds of them: each is fetched when its place comes near the screen.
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
  const appendBefore = (...pictures: HTMLImageElement[]) =>
    parentElem.append(...pictures, ...(appendAfter ? [appendAfter] : []))
  const show = () => {
    // The style sheet has the boxes of lazy pictures reach above their places.
    picture.loading = 'eager'
    ResizeImgToElement({ imgElem: picture, width: elemWidth, height: elemHeight, data })
  }

  const picture = document.createElement('img')
  if (elementClass) picture.className = elementClass
  picture.loading = 'lazy'
  // What a page says comes first, also on the next one.
  picture.fetchPriority = 'low'
  picture.src = picturePath(data) ?? data.imgSrc ?? ''
  if (isLoaded(picture)) {
    show()
    appendBefore(picture)
    return
  }

  const placeholder = document.createElement('img')
  placeholder.src = intelligentResolver(loadingImg) ?? ''
  placeholder.width = elemWidth
  placeholder.height = elemHeight
  // It may go while a finger is down, which would take the end of the touch with it.
  placeholder.style.pointerEvents = 'none'
  // Unseen and without a width, but in its place: there the browser notices when it comes near.
  Object.assign(picture.style, { position: 'absolute', width: '0', height: `${elemHeight}px`, opacity: '0' })
  appendBefore(picture, placeholder)
  picture.onload = () => {
    placeholder.remove()
    picture.removeAttribute('style')
    show()
  }
}
