import { styleSizeString } from '../../core/render/fonts.ts'

export interface BodyPos {
  left: number
  top: number
}

/** Where the element's inside begins on the page, px, with everything around it scrolled as it is. */
export const getBodyPos = (element: HTMLElement): BodyPos => sumOffsets(element, 1)

/** The same as if nothing were scrolled. */
export const getBodyPos_NoScroll = (element: HTMLElement): BodyPos => sumOffsets(element, 0)

function sumOffsets(element: HTMLElement, scrollShare: 0 | 1): BodyPos {
  const pos = { left: 0, top: 0 }
  for (let at: Element | null = element; at instanceof HTMLElement; at = at.offsetParent) {
    pos.left += at.offsetLeft + at.clientLeft - at.scrollLeft * scrollShare
    pos.top += at.offsetTop + at.clientTop - at.scrollTop * scrollShare
  }
  return pos
}

/** The height that the element has on the page, px; 0 for none. */
export const GetElementHeight = (htmlElement?: HTMLElement | null): number => htmlElement?.offsetHeight ?? 0

export const removeAllChildElements = (elem: Element): void => elem.replaceChildren()

/** Places the children side by side as one row in the middle of the parent. */
export function HorzCenterListOfElements(parent: HTMLElement, children: readonly HTMLElement[]): void {
  const { clientWidth, clientHeight } = parent
  const sizes = children.map((child) => ({ child, width: child.clientWidth, height: child.clientHeight }))
  let left = Math.floor((clientWidth - sizes.reduce((sum, { width }) => sum + width, 0)) / 2)
  for (const { child, width, height } of sizes) {
    child.style.position = 'absolute'
    child.style.left = styleSizeString(left, 'px')
    child.style.top = styleSizeString((clientHeight - height) / 2, 'px')
    left += width
  }
}
