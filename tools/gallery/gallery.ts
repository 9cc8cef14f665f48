/*
 * Makes a link for each gallery page and loads the page that the address's hash names into all
 * iframes, at the start and whenever the hash changes.
 */
import { pages } from './pages/index.ts'

const links = Object.keys(pages).map((name) => {
  const link = document.createElement('a')
  link.href = `#${name}`
  link.textContent = name
  return link
})
document.querySelector('nav')?.append(...links)

function show(): void {
  // Without a hash, or with an unknown one, the first page is shown.
  const current = links.find(({ hash }) => hash === location.hash) ?? links[0]
  for (const link of links) link.toggleAttribute('aria-current', link === current)
  for (const frame of document.querySelectorAll('iframe')) {
    frame.contentWindow?.location.replace(`screen.html?page=${current?.textContent}`)
  }
}

addEventListener('hashchange', show)
show()
