import { toggleClasses } from '../render/classes.ts'
import { fontEmToPx, styleSizeString } from '../render/fonts.ts'
import { type PictureData, RenderImgToElement } from '../render/picture.ts'
import { onTap } from './mask.ts'

interface IconButton {
  id: string
  text: string
  textClass: string
  fontEm: number
  /** px */
  width: number
  height: number
  icon?: PictureData | null
  buttonClass?: string
  onTap?: () => void
}

/** The icon's size beside a text of the font size, px. */
export const iconSizeFor = (fontEm: number): number => Math.floor(0.8 * fontEmToPx(fontEm))

/** A button of a message box or pop-up: an icon and a text, centred together. */
export function createIconButton(button: IconButton): HTMLElement {
  const { id, text, textClass, fontEm, width, height, icon, buttonClass } = button
  const element = document.createElement('div')
  element.id = id
  toggleClasses(element, buttonClass, true)
  const iconSize = iconSizeFor(fontEm)
  Object.assign(element.style, {
    position: 'absolute',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    gap: styleSizeString(iconSize / 4, 'px'),
    width: styleSizeString(width, 'px'),
    height: styleSizeString(height, 'px'),
  })

  if (icon) {
    const picture = document.createElement('img')
    picture.className = 'title-shadow2'
    RenderImgToElement(picture, icon, iconSize, iconSize)
    // The text doesn't move when the picture has loaded.
    const box = document.createElement('div')
    box.style.width = box.style.height = styleSizeString(iconSize, 'px')
    box.append(picture)
    element.append(box)
  }
  const line = document.createElement('p')
  line.className = textClass
  line.textContent = text
  line.style.margin = '0px'
  line.style.fontSize = styleSizeString(fontEmToPx(fontEm), 'px')
  element.append(line)
  if (button.onTap) onTap(element, button.onTap)
  return element
}
