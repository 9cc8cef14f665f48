/*
 * Serves the pictures from memory in development and writes them to the output folder in a build.
 * Both ways get their bytes from loadPicture in the store, which is imported only when a picture
 * is needed.
 */
import { mkdir, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import type { Plugin } from 'vite'
import { pictureFiles } from '../../assets/index.ts'

const FOLDER = 'downloaded/assets'
/**
 * Captures the path below the folder and stops before a query: "/downloaded/assets/a/b.png?v=1"
 * gives "a/b.png". Whatever precedes the folder is ignored.
 */
const ADDRESS = new RegExp(`/${FOLDER}/([^?]+\\.png)`)

/** Draws the app's pictures: each when the development server is asked for it, all of them in a build. */
export function pictures(): Plugin {
  return {
    name: 'pictures',

    configureServer({ middlewares }) {
      middlewares.use(async (request, response, next) => {
        const path = ADDRESS.exec(request.url ?? '')?.[1]
        if (!path) return next()
        try {
          const { loadPicture } = await import('./store.ts')
          const png = await loadPicture(path)
          // A path without a picture goes on to the next handler.
          if (!png) return next()
          response.setHeader('Content-Type', 'image/png')
          response.end(png)
        } catch (error) {
          next(error)
        }
      })
    },

    async writeBundle({ dir = 'dist' }) {
      const { loadPicture } = await import('./store.ts')
      await Promise.all(
        [...pictureFiles.keys()].map(async (path) => {
          const file = join(dir, FOLDER, path)
          const png = await loadPicture(path)
          await mkdir(dirname(file), { recursive: true })
          if (png) await writeFile(file, png)
        }),
      )
    },
  }
}
