import { giveUp } from './setup.mjs'

/**
 * Starts a server on the port that `PORT` names and prints where to look.
 * @param {(options: { port: number, strictPort: true }) => Promise<{ resolvedUrls: import('vite').ResolvedServerUrls | null }>} start
 */
export async function serve(start) {
  const port = Number(process.env['PORT'] || 8080)
  if (!(port >= 0 && port < 65536)) giveUp(`PORT is "${process.env['PORT']}", but a port is a number below 65536.`)
  const { resolvedUrls } = await start({ port, strictPort: true }).catch(({ message }) =>
    giveUp(/in use/.test(message) ? `Port ${port} is in use. PORT names another one.` : message),
  )
  const address = resolvedUrls?.local[0]
  console.log(`
  The app in a phone   ${address}preview/
  The app alone        ${address}

  Ctrl+C ends it.`)
}

/**
 * Builds the app into a folder and serves it from there, with the local services beside it.
 * @param {string} outDir
 * @param {import('vite').PreviewOptions} options
 */
export async function serveBuiltApp(outDir, options) {
  const { build, preview } = await import('vite')
  // The server first: a port in use is known before the build.
  const server = await preview({ build: { outDir }, preview: options })
  // What lies in the folder stays: it may be somebody's work, or what another server has just built.
  await build({ build: { outDir, emptyOutDir: false }, logLevel: 'warn' })
  return server
}
