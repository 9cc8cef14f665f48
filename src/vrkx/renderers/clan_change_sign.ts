import { fontEmToPx } from '../../common/render_helper.ts'
import { app } from '../../core/app.ts'
import { textResolve } from '../../core/localization.ts'
import { isOnClanPage } from '../clan_helper.ts'

/** Between the sign and the menu, px. */
const MARGIN = 8

/**
 * Tells the player on the clan's pages that his change is under way, also over the question that it began with.
 *
 * @returns ends it
 */
export function showClanChangeSign(): () => void {
  const { access_token } = app.controller
  const sign = createSign()
  const listening = new AbortController()
  const place = () => {
    const page = app.controller.GetContainer('maincontent')?.element
    const pageEnd = page?.getBoundingClientRect().bottom ?? window.innerHeight
    sign.style.bottom = `${window.innerHeight - pageEnd + MARGIN}px`
    const isHis = access_token === app.controller.access_token
    sign.style.visibility = isHis && isOnClanPage() ? 'visible' : 'hidden'
  }
  place()
  document.body.append(sign)
  window.addEventListener('transitionEvent', place, { signal: listening.signal })
  return () => {
    sign.remove()
    listening.abort()
  }
}

function createSign(): HTMLElement {
  const wheel = document.createElement('div')
  wheel.className = 'loading'
  Object.assign(wheel.style, { flex: 'none', width: '18px', height: '18px' })
  const sign = document.createElement('div')
  sign.className = 'font2 color2'
  Object.assign(sign.style, {
    position: 'fixed',
    left: '0',
    right: '0',
    // Above the mask that a question lies on
    zIndex: '5',
    display: 'flex',
    alignItems: 'center',
    gap: '10px',
    width: 'fit-content',
    margin: '0 auto',
    padding: '8px 16px',
    border: '1px solid var(--edge)',
    background: 'var(--plate)',
    fontSize: `${fontEmToPx(1.5)}px`,
    pointerEvents: 'none',
  })
  sign.append(wheel, textResolve('::pendingop'))
  return sign
}
