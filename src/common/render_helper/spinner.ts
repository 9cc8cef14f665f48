import { styleSizeString } from '../../core/render/fonts.ts'

/** Content that loads faster shows no spinner, ms. */
const SHOW_DELAY = 50

interface Spinner {
  timer: ReturnType<typeof setTimeout>
  /** What the spinner stands in front of, once it shows. */
  covered?: Element
}

const spinners = new WeakMap<Element, Spinner>()

/**
 * A spinner that takes the place of the parent's content while that loads.
 *
 * @param parentSize the parent's shorter side, px; whoever knows it spares the page a layout
 */
export function createLoadingDiv(parentDiv?: HTMLElement | null, parentSize?: number): HTMLElement | null {
  if (!parentDiv) return null
  const shorterSide = parentSize ?? Math.min(sideOf(parentDiv, 'width'), sideOf(parentDiv, 'height'))
  const loadingDiv = document.createElement('div')
  loadingDiv.className = 'spinner'
  const size = shorterSide < 60 ? 18 : 40
  loadingDiv.style.width = loadingDiv.style.height = styleSizeString(size, 'px')
  loadingDiv.style.marginTop = styleSizeString(Math.floor(shorterSide / 2) - size / 2, 'px')

  const spinner: Spinner = {
    timer: setTimeout(() => {
      const covered = parentDiv.firstElementChild
      if (!covered) return
      spinner.covered = covered
      covered.classList.add('fadeout')
      loadingDiv.classList.add('fadein')
      covered.before(loadingDiv)
    }, SHOW_DELAY),
  }
  spinners.set(loadingDiv, spinner)
  return loadingDiv
}

/** Shows the content again. The spinner leaves the page when it has faded out. */
export function removeLoadingDiv(loadingDiv?: HTMLElement | null): void {
  const spinner = loadingDiv && spinners.get(loadingDiv)
  if (!spinner) return
  spinners.delete(loadingDiv)
  clearTimeout(spinner.timer)
  spinner.covered?.classList.replace('fadeout', 'fadein')
  loadingDiv.classList.replace('fadein', 'fadeout')
  const fades = loadingDiv.getAnimations().filter((animation) => animation instanceof CSSTransition)
  if (fades.length) Promise.allSettled(fades.map(({ finished }) => finished)).then(() => loadingDiv.remove())
  else loadingDiv.remove()
}

/** The element's inline size where it has one: asking the page would lay it out for every spinner. */
function sideOf(element: HTMLElement, side: 'width' | 'height'): number {
  const inline = element.style[side]
  if (inline.endsWith('px')) return Number.parseInt(inline, 10)
  return side === 'width' ? element.clientWidth : element.clientHeight
}
