import { type Plugin, runnerImport } from 'vite'

const FOLDER = 'downloaded/js/compositelayouts'
const ADDRESS = new RegExp(`/${FOLDER}/([^?]+)`)

/** Read afresh each time, so that a reload of the page shows what was just written. */
async function readFiles() {
  const source = './src/compositelayouts/index.ts'
  const { module } = await runnerImport<typeof import('../src/compositelayouts/index.ts')>(source, {
    configFile: false,
  })
  return module.compositeFiles
}

/** Writes the composites and their palettes as the JSON files that the app loads. */
export function compositeLayouts(): Plugin {
  return {
    name: 'composite-layouts',

    configureServer({ middlewares }) {
      middlewares.use(async (request, response, next) => {
        const name = ADDRESS.exec(request.url ?? '')?.[1]
        if (!name) return next()
        try {
          const file = (await readFiles())[name]
          if (!file) return next()
          response.setHeader('Content-Type', 'application/json')
          response.end(JSON.stringify(file))
        } catch (error) {
          next(error)
        }
      })
    },

    async generateBundle() {
      for (const [name, file] of Object.entries(await readFiles())) {
        this.emitFile({ type: 'asset', fileName: `${FOLDER}/${name}`, source: JSON.stringify(file) })
      }
    },
  }
}
