/*
 * Builds a page of samples for one applet from two sources: the registered picture files and the
 * text of the base and applet style sheets. The style text is awaited and put into the head before
 * anything is appended to the page. Pictures are then grouped by folder and shown under headings,
 * the class samples follow, and links to both applets go into the nav.
 */
import { type PictureFile, pictureFiles } from '../../assets/index.ts'

/*
 * All pictures and style classes of an applet on one page: "?applet=zeph" shows the naval ones, "&folder=bg" the
 * pictures of one folder.
 */

const query = new URLSearchParams(location.search)
const applet = query.get('applet') === 'zeph' ? 'zeph' : 'vrkx'
const folder = query.get('folder')

/**
 * Each path maps to a loader, so only the sheets called below are fetched, and `?inline` gives
 * their text without applying it.
 */
const sheets = import.meta.glob<string>('../../src/styles/*.css', { query: '?inline', import: 'default' })

const element = <Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]>,
  ...children: (Node | string)[]
) => {
  const created = Object.assign(document.createElement(name), properties)
  created.append(...children)
  return created
}

function pictureFigure(path: string, { picture }: PictureFile): HTMLElement {
  const image = element('img', { src: `/downloaded/assets/${path}`, alt: picture.shows })
  image.onload = () => {
    // A third of the file's pixels, at most 480: 900 gives 300, 1800 gives 480. `naturalWidth` is
    // 0 until the picture has loaded.
    image.width = Math.min(image.naturalWidth / 3, 480)
  }
  // Dark edges don't show on the dark page.
  if ('fade' in picture) image.style.background = 'var(--accent)'
  const name = path.split('/').at(-1)?.replace('.png', '') ?? ''
  return element('figure', { title: picture.shows }, image, element('figcaption', {}, name))
}

/** Each class that the sheet names. */
function classSamples(css: string): HTMLElement[] {
  // Only a class at the start of a line is found: `.a .b` gives `a`. The set drops repeats.
  const names = new Set([...css.matchAll(/^\s*\.([\w-]+)/gm)].map(([, name]) => name ?? ''))
  return [...names].map((name) =>
    element('div', { className: 'cell' }, element('div', { className: `sample ${name}` }, name)),
  )
}

const main = document.querySelector('main')
const texts = ['base', applet].map((name) => sheets[`../../src/styles/${name}.css`]?.())
const css = (await Promise.all(texts)).join('\n')
document.head.append(element('style', { textContent: css }))

const folders = new Map<string, HTMLElement[]>()
for (const [path, file] of pictureFiles) {
  if (!path.startsWith(applet)) continue
  const name = path.slice(0, path.lastIndexOf('/'))
  folders.set(name, [...(folders.get(name) ?? []), pictureFigure(path, file)])
}
for (const [name, figures] of folders) {
  if (!folder || name.includes(folder)) main?.append(element('h2', {}, name), ...figures)
}
if (!folder || folder === 'styles') main?.append(element('h2', {}, 'styles'), ...classSamples(css))

const links = ['vrkx', 'zeph'].map((name) => element('a', { href: `?applet=${name}` }, name))
document.querySelector('nav')?.append(...links)
