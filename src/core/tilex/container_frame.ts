import type { BackgroundImage, LayoutBackground, LayoutConfig } from './layout_types.ts'

/** Border and paddings of a container's element. The tile has given it the border's width. */
export function drawFrame({ style }: HTMLElement, config: LayoutConfig): void {
  const { containerBorderSize, containerBorderColor, padding = 0, paddingTop, paddingBottom } = config
  style.borderStyle = containerBorderSize ? 'solid' : ''
  style.borderColor = containerBorderColor ?? ''
  style.padding = `${paddingTop || padding}px ${padding}px ${paddingBottom || padding}px`
}

/** Of a picture that needs room; of less, nobody could tell what it is. */
const SHARE_SHOWN = 0.45

/**
 * Takes the picture at the foot away where the tiles would cut it down to a strip.
 *
 * @param room px between the last tile and the foot
 */
export function fitBottomPicture({ style }: HTMLElement, picture: BackgroundImage, width: number, room: number): void {
  const { width: pictureWidth = 1, height: pictureHeight = 0 } = picture
  const isCut = room < (SHARE_SHOWN * width * pictureHeight) / pictureWidth
  style.backgroundSize = isCut ? '100% auto, 0' : '100% auto'
}

const isSized = (image?: BackgroundImage) => !!image?.width && !!image.height

/** A background's colour and pictures; its style class goes before the pictures. */
export function drawBackground({ style }: HTMLElement, background: LayoutBackground = {}, hasTiles: boolean): void {
  const { styleClass, top, bottom, color } = background
  const hasBoth = !styleClass && hasTiles && isSized(top) && isSized(bottom)
  const images = styleClass ? [] : [top, hasBoth ? bottom : undefined].filter((image) => image !== undefined)
  style.backgroundColor = color ?? ''
  style.backgroundImage = images.map(({ image }) => `url(${JSON.stringify(image)})`).join()
  style.backgroundSize = images.length ? '100% auto' : ''
  style.backgroundRepeat = images.length ? 'no-repeat' : ''
  style.backgroundPosition = hasBoth ? 'left top, left bottom' : (images[0]?.position ?? '')
  // With the content, which scrolls.
  style.backgroundAttachment = hasBoth ? 'local' : ''
}
