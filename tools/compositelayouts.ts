import { type Plugin, runnerImport } from 'vite'

type LayoutsModule = typeof import('../src/compositelayouts/index.ts')

const SOURCE = 'src/compositelayouts/index.ts'
const FOLDER = 'downloaded/js/compositelayouts'
const ADDRESS = new RegExp(`/${FOLDER}/([^?]+)`)

/** Writes the composites and their palettes as the JSON files that the app loads. */
export function compositeLayouts(): Plugin {
  return {
    name: 'composite-layouts',

    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        const name = ADDRESS.exec(request.url ?? '')?.[1]
        if (!name) return next()
        try {
          // The server notices changes: a reload of the page shows what was just written.
          const { compositeFiles } = (await server.ssrLoadModule(`/${SOURCE}`)) as LayoutsModule
          const file = compositeFiles[name]
          if (!file) return next()
          response.setHeader('Content-Type', 'application/json')
          response.end(JSON.stringify(file))
        } catch (error) {
          next(error)
        }
      })
    },

    /** The page shows what comes of the server's own modules, without having loaded any: nobody else tells it. */
    hotUpdate({ modules, server: { environments } }) {
      if (this.environment !== environments.ssr || !modules.length) return
      environments.client.hot.send({ type: 'full-reload' })
    },

    async generateBundle() {
      const { module } = await runnerImport<LayoutsModule>(`./${SOURCE}`, { configFile: false })
      for (const [name, file] of Object.entries(module.compositeFiles)) {
        this.emitFile({ type: 'asset', fileName: `${FOLDER}/${name}`, source: JSON.stringify(file) })
      }
    },
  }
}
