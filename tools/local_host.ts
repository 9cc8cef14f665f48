import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { getRequestListener, type HttpBindings } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { Hono } from 'hono'
import { type Connect, type Plugin, runnerImport } from 'vite'

type ServicesModule = typeof import('../services/index.ts')

/** The services' own modules are left to the development server: tests in the browser import them. */
const ownPaths = /^\/(services\/(?![^?]*\.ts\b)|preview\b|(index|phone)\.html|\?|$)/

/** The start page with a module of the preview, before the app's own: modules run in the page's order. */
const withModule = (startPage: string, name: 'finger' | 'phone') =>
  startPage.replace('<head>', `<head><script type="module" src="preview/${name}.js"></script>`)

/** What the page fetches early belongs to the configured game; another one has no use for it. */
function inPhone(startPage: string, game: string | undefined): string {
  const page = withModule(startPage, 'phone')
  return !game || page.includes(`/${game}-`) ? page : page.replace(/<link rel="(?:module)?preload"[^>]*>/g, '')
}

/** Puts the local services and the preview page on the app's own address, beside the built app as in development. */
export function localHost(): Plugin {
  function mount(
    middlewares: Connect.Server,
    startPage: () => Promise<string>,
    loadServices: () => Promise<ServicesModule>,
  ): void {
    let loaded: ServicesModule | undefined
    let services: ReturnType<ServicesModule['createServices']>

    const host = new Hono<{ Bindings: HttpBindings }>()
      .all('/services/*', async ({ req, env }) => {
        const module = await loadServices()
        if (module !== loaded) services = module.createServices()
        loaded = module
        const answer = await services.fetch(req.raw)
        if (answer.type === 'error') {
          env.outgoing.destroy()
          return RESPONSE_ALREADY_SENT
        }
        // The purchase host says there why it refuses.
        env.outgoing.statusMessage = answer.statusText
        return answer
      })
      .get('/preview', ({ redirect }) => redirect('/preview/'))
      .get('/preview/*', serveStatic({ root: 'tools' }))
      .on('GET', ['/', '/index.html'], async ({ html }) => html(withModule(await startPage(), 'finger')))
      .get('/phone.html', async ({ html, req }) => html(inPhone(await startPage(), req.query('game'))))

    const answer = getRequestListener(host.fetch)
    middlewares.use((request, response, next) => {
      if (ownPaths.test(request.url ?? '')) answer(request, response)
      else next()
    })
  }

  return {
    name: 'local-host',
    configureServer(server) {
      mount(
        server.middlewares,
        async () => server.transformIndexHtml('/', await readFile('index.html', 'utf8')),
        () => server.ssrLoadModule('/services/index.ts') as Promise<ServicesModule>,
      )
    },
    async configurePreviewServer({ middlewares, config }) {
      const { module } = await runnerImport<ServicesModule>('./services/index.ts', { configFile: false })
      mount(
        middlewares,
        () => readFile(join(config.build.outDir, 'index.html'), 'utf8'),
        async () => module,
      )
    },
  }
}
