import { html, raw } from 'hono/html'

/**
 * Tells the app's window what a phone's in-app browser would tell it: this page can't be read from there. Every page
 * says "loadstart" with its own address; what a link names in `data-report` is said when the link is followed.
 */
const reporter = `
  const app = window.opener ?? (window.parent === window ? null : window.parent)
  const report = (type, url) => app?.postMessage({ type, url }, '*')
  report('loadstart', location.href)
  addEventListener('load', () => report('loadstop', location.href))
  addEventListener('click', ({ target }) => {
    const link = target.closest('a[data-report]')
    if (link) report(link.dataset.report, link.href)
  })
`

const style = `
  :root { color-scheme: dark; font: 16px/1.5 system-ui, sans-serif; background: #101214; color: #ccc }
  body { margin: 0 auto; padding: 2rem 1.25rem; max-width: 30rem }
  h1 { font-size: 1.4rem; color: #fff }
  a { color: #f80 }
  .button { display: block; margin: .75rem 0; padding: .8rem 1rem; border: 1px solid #3a3f44; border-radius: .5rem;
    background: #1b1f23; color: #eee; text-decoration: none }
  .button:hover { border-color: #f60 }
  .main { background: #f60; border-color: #f60; color: #000; font-weight: 600 }
`

/** A page of the services in the look that all of them share. */
export const page = (title: string, content: unknown) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>${title}</title>
    <style>${raw(style)}</style>
    <script>${raw(reporter)}</script>
  </head>
  <body>
    <h1>${title}</h1>
    ${content}
  </body>
</html>`
